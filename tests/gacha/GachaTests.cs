/*
 * Plays the scripts in tests/gacha with the real game: draws, purchases and their delivery on
 * several platforms. Play runs its scripts as sessions in the given order, so that a later one
 * finds what an earlier one has left, such as a pack that was bought and then arrives.
 */
namespace MirelQuorin.Tests;

/// <summary>A player who has opened today's calendar, and then draws and buys.</summary>
public class GachaTests
{
    static void Play(string platform, params string[] scripts) =>
        DrivenGame.PlaySessions($"--scene SCENE_HOME --speed 4 --seed 4 --platform {platform}", [.. scripts.Select(script => "gacha/" + script)]);

    /// <summary>
    /// The text after the platform's name is simply more of the command line.
    /// </summary>
    [Theory]
    [InlineData("Google")]
    [InlineData("DMM")]
    [InlineData("Niji")]
    public void Whatever_is_paid_arrives(string platform) => Play(platform + " --environment Development", "calendar", "pack", "pack-arrives");

    [Theory]
    [InlineData("draws")]
    [InlineData("halves")]
    public void A_draw_can_be_played_to_its_end(string script) =>
        DrivenGame.Play($"tests/gacha/{script}.txt --scene SCENE_GACHA --speed 4 --seed 4");

    /// <summary>Niji's phones ask for another confirmation before they show the page.</summary>
    [Theory]
    [InlineData("DMM", "")]
    [InlineData("Niji", "wait にじコイン\nwait 0.6\ntap はい\n")]
    public void Each_storefront_takes_its_own_currency(string platform, string question)
    {
        const string ring = "tap 10連召喚\n";
        // The extra steps follow each tap on the draw button, as the question appears there. With
        // an empty question the script stays as it is.
        var steps = System.IO.File.ReadAllText(Path.Combine(Desktop.Installation.Root, "tests/gacha/points.txt")).Replace(ring, ring + question);
        DrivenGame.Play($"- --scene SCENE_GACHA --speed 4 --platform {platform}", steps);
    }

    [Fact]
    public void A_pass_a_chosen_role_and_a_code_are_had_once() => Play("Google", "calendar", "shopping");
}
