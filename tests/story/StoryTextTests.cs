/*
 * Checks how StoryText.Read turns the plain text of a scene into commands, with no window and no
 * running game. Two tests read scenes from the source folders and look at the commands they get;
 * the others pass in short scripts and look at the voices or at the message of the
 * FormatException. The tests share no state.
 */
using MirelQuorin.Artist;
using MirelQuorin.Artist.Stories;
using MirelQuorin.Stories;

namespace MirelQuorin.Tests;

public class StoryTextTests
{
    /// <summary>A choice must lead to a part of its own, or it would have no effect.</summary>
    [Fact]
    public void Every_scene_that_is_written_can_be_played()
    {
        // OfType drops a row for which no path was found, so only scenes that have a text are
        // checked. Assert.All also passes on an empty list, which is why the count is checked
        // first.
        var scenes = Sources.Rows("data/stories.txt").Select(row => Sources.Find("stories/", row["story_id"])).OfType<string>().ToList();
        Assert.True(scenes.Count >= 20);
        Assert.All(scenes, path =>
        {
            var commands = StoryText.Read(path, Sources.Text(path)).Commands;
            // Labels are gathered from the whole scene before the choices are checked, so a choice
            // may lead forwards or backwards.
            var labels = commands.OfType<LabelComparisonData>().Select(part => part._labelName).ToHashSet();
            foreach (var choice in commands.OfType<BranchMessageData>().SelectMany(choice => choice._branchList))
                Assert.Contains(choice._labelName, labels);
        });
    }

    /// <summary>
    /// Both sides are in the order of the enum's values, so a new SCRIPT_ID fails here until the
    /// demonstration uses it.
    /// </summary>
    [Fact]
    public void The_demonstration_uses_every_kind_of_command() =>
        Assert.Equal(Enum.GetValues<ScriptDataManager.SCRIPT_ID>(),
            StoryText.Read("", Sources.Text("stories/demonstration.txt")).Commands.Select(command => command.Kind).Distinct().Order());

    [Fact]
    public void All_mistakes_in_a_text_are_reported_at_once()
    {
        var exception = Assert.Throws<FormatException>(() => StoryText.Read("7", """
            place road
            entr ティルネ
            enter ティルネ lft
            ティルネ happy　えっと。
            music 5001 loud
            if baker
            """));
        // The search starts at index 6 to pass over the colon in "7.txt:", which has index 5. Each
        // message is so cut down to its place, such as "7.txt:2".
        var places = exception.Message.Split('\n').Select(line => line[..line.IndexOf(':', 6)]);
        Assert.Equal(["7.txt:2", "7.txt:3", "7.txt:4", "7.txt:5", "7.txt:6"], places);
    }

    [Theory]
    [InlineData("enter ティルネ left sleepy", "look sleepy")]
    [InlineData("enter マル男爵 left smile", "look smile")]
    [InlineData("enter だれか", "no figure of だれか")]
    [InlineData("カガロ smile　……。", "カガロ isn't there")]
    [InlineData("exit カガロ", "カガロ isn't there")]
    [InlineData("place moon", "no picture moon")]
    [InlineData("music 5009", "no sound 5009")]
    [InlineData("sound 104 sheet=CS-SE", "no sound 104")]
    [InlineData("if baker\nend", "noted baker")]
    [InlineData("choice\n  go　どこまでも歩いて行こうよ", "10 letters")]
    [InlineData("―　一\n　二\n　三", "2 lines")]
    [InlineData("note a\nif a", "the end of \"if a\"")]
    [InlineData("jump", "no word jump")]
    public void Unknown_names_are_reported_with_their_line(string text, string fault)
    {
        var error = Assert.Throws<FormatException>(() => StoryText.Read("scene", "place wagon\n" + text)).Message;
        Assert.StartsWith("scene.txt:", error);
        Assert.Contains(fault, error);
    }

    /// <summary>A reader who took the other way hasn't heard these voices, but the next one has the same number on both ways.</summary>
    [Fact]
    public void Voices_are_counted_on_every_way_through_a_story()
    {
        var scene = StoryText.Read("", """
            note baker
            ティルネ　一。
            if baker
            カガロ　二。
            ポコト　三。
            end
            ティルネ　四。
            """);
        // A reader without the note would hear only 一 and 四. All four lines count nevertheless,
        // and the one count change carries 4, the place of 四 on both ways.
        Assert.Equal(4, scene.Voices.Count);
        Assert.Equal(4, scene.Commands.OfType<SoundVoiceCountChangeData>().Single()._charaSetCount);
    }
}
