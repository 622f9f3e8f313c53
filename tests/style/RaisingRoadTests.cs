namespace MirelQuorin.Tests;

public class RaisingRoadTests
{
    [Fact]
    public void A_Style_is_raised_over_lost_answers_and_is_the_same_the_next_evening()
    {
        var folder = Directory.CreateTempSubdirectory("mirelquorin-style-").FullName;
        try
        {
            foreach (var script in new[] { "raising", "next-evening" })
            {
                var (code, errors) = DrivenGame.Play($"tests/style/{script}.txt --data \"{folder}\" --scene SCENE_STYLE --speed 4");
                Assert.True(code == 0, errors);
            }
        }
        finally
        {
            Directory.Delete(folder, true);
        }
    }
}
