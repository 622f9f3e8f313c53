namespace MirelQuorin.Tests;

public class LiningUpTests
{
    [Fact]
    public void Parties_are_changed_over_any_scene_and_kept()
    {
        var folder = Directory.CreateTempSubdirectory("mirelquorin-party-").FullName;
        try
        {
            foreach (var script in new[] { "lining-up", "next-day" })
            {
                var (code, errors) = DrivenGame.Play($"tests/party/{script}.txt --data \"{folder}\" --scene SCENE_EQ --speed 4");
                Assert.True(code == 0, errors);
            }
        }
        finally
        {
            Directory.Delete(folder, true);
        }
    }
}
