using MirelQuorin.Artist;
using MirelQuorin.Artist.Stories;
using MirelQuorin.Stories;

namespace MirelQuorin.Tests;

public class StoryTextTests
{
    [Fact]
    public void Every_scene_that_is_written_can_be_played()
    {
        foreach (var story in Sources.Rows("data/stories.txt").Select(row => row["story_id"]).Where(id => Sources.Has($"stories/{id}.txt")))
            Assert.NotEmpty(StoryText.Read(story, Sources.Text($"stories/{story}.txt")).Commands);
    }

    [Fact]
    public void The_demonstration_uses_every_kind_of_command() =>
        Assert.Equal(Enum.GetValues<ScriptDataManager.SCRIPT_ID>(),
            StoryText.Read("", Sources.Text("stories/demonstration.txt")).Commands.Select(command => command.Kind).Distinct().Order());

    [Fact]
    public void A_writer_reads_of_all_mistakes_at_once()
    {
        var told = Assert.Throws<FormatException>(() => StoryText.Read("7", """
            place road
            entr ティルネ
            enter ティルネ lft
            ティルネ happy　えっと。
            music 5001 loud
            if baker
            """));
        Assert.Equal(["7.txt:2", "7.txt:3", "7.txt:4", "7.txt:5", "7.txt:6"], told.Message.Split('\n').Select(line => line[..line.IndexOf(':', 6)]));
    }

    /// <summary>Whoever comes by the other way has not heard them, but the next voice is the same for all.</summary>
    [Fact]
    public void Voices_are_counted_on_every_way_through_a_story()
    {
        var scene = StoryText.Read("", """
            ティルネ　一。
            if baker
            カガロ　二。
            ポコト　三。
            end
            ティルネ　四。
            """);
        Assert.Equal(4, scene.Voices.Count);
        Assert.Equal(4, scene.Commands.OfType<SoundVoiceCountChangeData>().Single()._charaSetCount);
    }
}
