/*
 * Plays the raising of Styles in the driven game. Most tests only name scripts for
 * DrivenGame.PlaySessions, in the order in which they build on each other. The test of the full
 * disk puts its run together itself, in a temporary data folder.
 */
using MirelQuorin.Desktop;
using File = System.IO.File;

namespace MirelQuorin.Tests;

public class RaisingScriptTests
{
    [Fact]
    public void A_Style_is_raised_over_lost_answers_and_is_the_same_the_next_evening() =>
        DrivenGame.PlaySessions("--scene SCENE_STYLE --speed 4", "style/raising", "style/next-evening");

    [Fact]
    public void Books_can_be_chosen_while_a_level_up_is_shown() => DrivenGame.PlaySessions("--scene SCENE_STYLE --speed 4", "style/second-choice");

    /// <summary>The server has saved the change. A player who read of a failure would pay for it again.</summary>
    [Fact]
    public void A_Style_is_raised_although_the_disk_takes_nothing_more()
    {
        var folder = Directory.CreateTempSubdirectory("mirelquorin-full-").FullName;
        var raising = File.ReadAllText(Path.Combine(Installation.Root, "tests/style/raising.txt"));
        string[] lists = [FileConstants.LOCAL_USER_CHARA_LIST, FileConstants.LOCAL_USER_STYLE_LIST, FileConstants.LOCAL_USER_EQ_LIST];
        // The wait comes first because Fill needs the saved lists to exist. Only then does the
        // raising start, cut off before "# Her weapon"; without that mark in the script the range
        // would throw.
        DrivenGame.Play($"- --data \"{folder}\" --scene SCENE_STYLE --speed 4",
            ("wait ティルネ 60\nframes\n", Fill), (raising[..raising.IndexOf("# Her weapon", StringComparison.Ordinal)], null));
        Directory.Delete(folder, true);

        // Writing fails where a folder takes the place of the file.
        void Fill()
        {
            // Single makes the test fail if a list has no file or several.
            foreach (var list in lists.Select(list => Directory.GetFiles(folder, $"*{list}.txt").Single()))
            {
                File.Delete(list);
                Directory.CreateDirectory(list);
            }
        }
    }

    [Fact]
    public void A_revolution_happens_once_although_the_answer_is_lost() =>
        DrivenGame.PlaySessions("--scene SCENE_STYLE --speed 4", "style/max-level", "style/revolution");

    [Fact]
    public void The_views_of_one_Style_are_never_open_for_another() => DrivenGame.PlaySessions("--scene SCENE_STYLE --speed 4", "style/other-tables");
}
