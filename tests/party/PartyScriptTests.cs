/*
 * Hands the members and next-day scripts, in this order, to DrivenGame.PlaySessions.
 */
namespace MirelQuorin.Tests;

public class PartyScriptTests
{
    [Fact]
    public void Parties_are_changed_over_any_scene_and_kept() =>
        DrivenGame.PlaySessions("--scene SCENE_EQ --speed 4", "party/members", "party/next-day");
}
