/*
 * Hands the lining-up and next-day scripts, in this order, to DrivenGame.Evenings.
 */
namespace MirelQuorin.Tests;

public class LiningUpTests
{
    [Fact]
    public void Parties_are_changed_over_any_scene_and_kept() =>
        DrivenGame.Evenings("--scene SCENE_EQ --speed 4", "party/lining-up", "party/next-day");
}
