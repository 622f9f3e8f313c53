namespace MirelQuorin.Tests;

/// <summary>The ways to fights outside the story, played on the real screens.</summary>
public class QuestScriptTests
{
    [Theory]
    [InlineData("doors")]
    [InlineData("stages")]
    [InlineData("events")]
    [InlineData("changed")]
    [InlineData("home")]
    public void A_player_finds_the_way_to(string script) =>
        DrivenGame.PlaySessions("--scene SCENE_QUEST --speed 6 --seed 5", "quest/" + script);
}
