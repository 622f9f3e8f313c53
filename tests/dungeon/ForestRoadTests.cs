namespace MirelQuorin.Tests;

public class ForestRoadTests
{
    [Fact]
    public void A_climb_through_the_forest_outlives_the_game()
    {
        var folder = Directory.CreateTempSubdirectory("mirelquorin-forest-").FullName;
        try
        {
            foreach (var script in new[] { "climbing", "next-day" })
            {
                var (code, errors) = DrivenGame.Play($"tests/dungeon/{script}.txt --data \"{folder}\" --scene SCENE_HOME --speed 8");
                Assert.True(code == 0, errors);
            }
        }
        finally
        {
            Directory.Delete(folder, true);
        }
    }
}
