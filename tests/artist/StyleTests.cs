using Engine;
using MirelQuorin.Artist;
using MirelQuorin.Desktop;
using SkiaSharp;

namespace MirelQuorin.Tests.Artist;

public class StyleTests
{
    /// <summary>
    /// A fight waits for the end of each of these clips, and for one hit in an attack: without a hit the fight would hang, and two would hurt twice.
    /// </summary>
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

    /// <summary>
    /// Before a great skill the Style leans out of a playbill: hat and hands must stay on the screen, and must not hide an enemy in the first line.
    /// </summary>
    [Fact]
    public void Hats_and_hands_stay_on_the_screen_and_hide_no_enemy()
    {
        // The screen ends at -540, and a figure that comes out of the bill first overshoots by some points.
        const float highest = -510;
        var firstEnemy = new SKRect(40, -86, 300, 190);
        var faults = new List<string>();
        foreach (var name in Cast.Styles.Keys)
        {
            using var archive = Archive.Open(Path.Combine(Installation.Content, "files", "31", name[..2], name.ToLowerInvariant() + "_style.aba"))!;
            var rig = RigReader.Read(archive.Read(name + "_cut_SkeletonData.rig.json"), name);
            using var texture = SKBitmap.Decode(archive.Read(name + "_cut_SkeletonData.png"));
            foreach (var slot in rig.Slots)
            {
                // Not every figure fills every slot: some have no tail.
                if (slot.Pic == null) continue;
                var picture = slot.Pics[slot.Pic];
                if (picture.Top < highest) faults.Add($"{name}: {slot.Name} ends at {picture.Top}");
                if (CountVisiblePixels(texture, picture, rig.Scale, firstEnemy) is > 100 and var points) faults.Add($"{name}: {slot.Name} hides {points} pixels of the first enemy");
            }
        }
        Assert.Empty(faults);
    }

    /// <summary>Counts the visible pixels of a picture within a box of the frame.</summary>
    static int CountVisiblePixels(SKBitmap texture, RigPic picture, float scale, SKRect box)
    {
        var count = 0;
        for (var y = 0; y < picture.Height; y++)
            for (var x = 0; x < picture.Width; x++)
                if (box.Contains(picture.Left + x / scale, picture.Top + y / scale)
                    && texture.GetPixel((int)picture.X + x, (int)picture.Y + y).Alpha > 200) count++;
        return count;
    }
}
