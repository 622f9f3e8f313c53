namespace MirelQuorin.Tests;

/// <summary>The roads to other fights than those of the story, played on the real screens.</summary>
public class QuestRoadTests
{
    [Theory]
    [InlineData("doors")]
    [InlineData("stages")]
    [InlineData("events")]
    [InlineData("changed")]
    public void A_player_finds_the_way_to(string script)
    {
        var folder = Directory.CreateTempSubdirectory("mirelquorin-quest-").FullName;
        try
        {
            var (code, errors) = DrivenGame.Play($"tests/quest/{script}.txt --data \"{folder}\" --scene SCENE_QUEST --speed 6 --seed 5");
            Assert.True(code == 0, errors);
        }
        finally
        {
            Directory.Delete(folder, true);
        }
    }
}
