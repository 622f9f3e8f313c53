/*
 * Paints a fair stall in front of the Festival stage and leaves its rod empty, since the masks
 * come as pictures of their own. Back works from far to near: the darkened fair, the lit room,
 * posts, rod, striped awning, and the lanterns last so that they hang in front of the awning.
 * EventWork calls the static Hanging once for each mask id when it draws the boss pictures,
 * independent of the scene object.
 */
using MirelQuorin.Artist.Stages;
using SkiaSharp;
using static MirelQuorin.Artist.Shapes;
using static MirelQuorin.Artist.Tint;

namespace MirelQuorin.Artist;

/// <summary>お面屋の三つの面: the stall at the fair. The masks on its rod are separate pictures, each with a tag for its count.</summary>
sealed class MaskStall() : EventScene("お面屋の三つの面", "悪役、募集中", "8f3840")
{
    const float Rod = 322;

    public override IEnumerable<Performer> Performers => [new("0C000010", "0C", 378, 1112, .91f, true, "wait_laugh")];

    public override void Back(Paper paper)
    {
        Behind(paper, new Festival());
        using (var room = Box(64, -20, 1172, 860))
            paper.Cut(room, new Sheet(Hex("4a2846"), Hex("331c36")) { Height = 2 }, () =>
            {
                Light(paper, 390, 540, 860, Hex("c47a54"), Hex("4a2846"));
                using var near = Wavy(438, 566, 262, 11, 11, 8);
                paper.Lay(near, Hex("dc9a6c"), Hex("cf8a5e"), 1.4f, 1.7f, .24f);
                paper.Glow(420, 420, 420, Lighting.Lamp, .22f);
            });
        foreach (var x in new[] { 62f, 1196 })
        {
            using var post = Box(x, -20, 40, 860);
            paper.Lay(post, Wood, Wood.Darker(.2f), 1.4f, 1.8f);
        }
        using (var rod = Box(650, Rod - 8, 548, 13, 6)) paper.Lay(rod, Wood.Lighter(.1f), Wood.Darker(.1f), 1.4f, 1.6f);
        // Stripes are 116 wide and their arc has half of that as radius, so each ends in a half
        // circle that reaches down to 182 + 58 = 240. Eleven of them run from 12 to 1288.
        for (var i = 0; i < 11; i++)
        {
            float x = 12 + i * 116, r = 58;
            using var stripe = Svg($"M{x} -20 H{x + 116} V182 A{r} {r} 0 0 1 {x} 182 Z");
            paper.Lay(stripe, i % 2 == 0 ? Hex("a63c44") : Hex("eadfd0"), i % 2 == 0 ? Hex("8c3038") : Hex("cfc0b2"), 1.5f, 1.8f);
        }
        foreach (var x in new[] { 150f, 600 })
        {
            paper.Glow(x, 262, 150, Hex("ffca7a"), .5f);
            Scenery.Lantern(paper, x, 262, 30, Hex("f0c060"));
        }
    }

    /// <summary>Draws a mask on its string, from the rod to the tag.</summary>
    public static SKBitmap Hanging(string mask) => Bitmaps.Draw(220, 380, paper =>
    {
        using (var left = Open((78, 0), (84, 58), (110, 88)))
        using (var right = Open((142, 0), (136, 58), (110, 88)))
        {
            paper.Line(left, Gold.Lighter(.2f), 4.5f);
            paper.Line(right, Gold.Lighter(.2f), 4.5f);
        }
        // Drawn before the tag, whose upper edge at 288 then covers the string's end at 300.
        using (var string1 = Open((110, 240), (110, 300))) paper.Line(string1, Gold.Lighter(.2f), 4);
        Gifts.All().First(gift => gift.Id == mask).Draw(new Cutter(paper, 14, 76, 192));
        using (var tag = Closed("^62,288 ^158,288 ^178,306 ^178,352 ^42,352 ^42,306")) paper.Lay(tag, Hex("f2e7d6"), Hex("ddcdb8"), 1, 1.6f, .7f);
        using var hole = Disc(110, 302, 6);
        // The last character of the id is the seed, for example '1' (49) for 120001, so each of
        // the three masks gets a seed of its own that stays the same in every run.
        paper.Flat(hole, Hex("5a4038"));
    }, seed: (uint)mask[^1]);
}
