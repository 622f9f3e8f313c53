using Engine;
using MirelQuorin.Artist;

namespace MirelQuorin.Tests.Artist;

public class StyleTests
{
    /// <summary>A fight waits for the end of each of these, and for one blow in an attack: none hangs it, two hurt twice.</summary>
    [Fact]
    public void All_can_fight_and_tell_stories() => Parallel.ForEach(Cast.Styles, new() { MaxDegreeOfParallelism = 3 }, style =>
    {
        var (drawn, texture) = DollRig.Make(style.Value(), .1f);
        texture.Dispose();
        var rig = RigReader.Read(RigWriter.Write(drawn), style.Key);

        foreach (var clip in new[] { "wait", "Move", "attack", "damage", "down", "victory", "abnormality", "sleep", "skill_1", "skill_2", "wait_laugh" })
            Assert.NotEmpty(rig.Clips[clip].Keys);
        Assert.Single(rig.Clips["attack"].Events);
        Assert.True(rig.Slots.Find(slot => slot.Name == "face")!.Pics.Count > 11, style.Key);
    });
}
