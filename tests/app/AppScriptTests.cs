/*
 * Plays scripts from tests/app through DrivenGame, in single sessions or in several that follow
 * each other.
 */
namespace MirelQuorin.Tests;

/// <summary>What surrounds the scenes: the first questions, menus, ways back, connection errors.</summary>
public class AppScriptTests
{
    /// <summary>
    /// The name and the options are joined into one line, so "menus" plays "tests/app/menus.txt
    /// --scene SCENE_MISSION".
    /// </summary>
    [Theory]
    [InlineData("first-questions", "--speed 6")]
    [InlineData("menus", "--scene SCENE_MISSION")]
    [InlineData("loading-errors", "--scene SCENE_MISSION --speed 6")]
    [InlineData("opened-again", "--scene SCENE_HOME --speed 8")]
    [InlineData("refusals", "--scene SCENE_MISSION --speed 8 --environment Development")]
    [InlineData("lists", "--scene SCENE_STYLE --speed 8")]
    [InlineData("buttons", "--scene SCENE_HOME --speed 8")]
    public void A_new_players_script_plays_without_errors(string script, string options) =>
        DrivenGame.Play($"tests/app/{script}.txt {options}");

    /// <summary>
    /// Needs two sessions in this order, since the choice has to outlast the one in which it was
    /// made.
    /// </summary>
    [Fact]
    public void Music_that_was_switched_off_stays_off() =>
        DrivenGame.PlaySessions("", "app/music-off", "app/music-still-off");
}
