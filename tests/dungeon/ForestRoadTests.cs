/*
 * Plays the climbing script, then the next-day script, through DrivenGame.Evenings.
 */
namespace MirelQuorin.Tests;

public class ForestRoadTests
{
    [Fact]
    public void A_climb_through_the_forest_outlives_the_game() =>
        DrivenGame.Evenings("--scene SCENE_HOME --speed 8", "dungeon/climbing", "dungeon/next-day");
}
