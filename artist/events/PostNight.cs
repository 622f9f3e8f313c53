/*
 * Paints a night sky with a clock in place of the moon and a shower of letters, and supplies the
 * rabbit as an animated rig. Back layers sky, clock, hills, trees, letters and sparks from far to
 * near. EventWork calls Save for this scene only, right after writing the cast, so that the image
 * the cast names lies in the same archive.
 */
using MirelQuorin.Artist.Stages;
using static MirelQuorin.Artist.Shapes;
using static MirelQuorin.Artist.Tint;

namespace MirelQuorin.Artist;

/// <summary>迷兎、まにあう: the moon is a clock that strikes, and the rabbit stands at the door.</summary>
sealed class PostNight() : EventScene("迷兎、まにあう", "返事、先ニ届ク", "3f5f86")
{
    /// <summary>
    /// Links the performer's image, the rig's part and the saved skeleton's name. The clips spell
    /// the part out as rabbit, so a new value has to be carried over to them.
    /// </summary>
    public const string Rabbit = "rabbit";

    const float X = 640, Y = 400, R = 250;

    public override string LaterWords => "少々、遅レテ";

    public override IEnumerable<Performer> Performers => [new(Rabbit, "", X, 850)];

    public override void Back(Paper paper)
    {
        Theatre.Sky(paper, new(-80, -20, 2000, 1100), X, Y, R * .8f, Hex("7fa0c4"), Hex("1f2748"));
        Clock(paper);
        foreach (var (y, color, phase) in new[] { (700f, "44527c", 0f), (752, "38456c", 2), (800, "2c365a", 4) })
        {
            using var hill = Scenery.Hill(new(-80, -20, 2000, 1100), y, 22, phase);
            paper.Lay(hill, Hex(color), Hex(color).Darker(.2f), 1.4f, 1.8f, .2f);
        }
        foreach (var (x, foot, high) in new[] { (90f, 790f, 210f), (180, 800, 160), (1120, 796, 190), (1210, 806, 240), (1420, 800, 180), (1770, 796, 220) })
            Theatre.Cypress(paper, x, foot, high, Hex("263050"));
        foreach (var (x, y, size, turn) in new[] { (120f, 250f, 130f, -16f), (250, 150, 104, 9), (196, 450, 150, 12), (330, 350, 92, -8), (1000, 160, 108, 14),
            (1120, 300, 140, -10), (1010, 470, 150, 8), (900, 300, 84, -14) })
            Letter(paper, x, y, size, turn);
        foreach (var (x, y, r) in new[] { (420f, 190f, 12f), (860, 150, 13), (1180, 180, 10), (60, 150, 9) }) Scenery.HangingSpark(paper, x, y, r);
    }

    static void Clock(Paper paper)
    {
        using (var rim = Disc(X, Y, R + 26)) paper.Lay(rim, Gold.Lighter(.1f), Gold.Darker(.24f), 2.4f, 2.2f);
        using (var face = Disc(X, Y, R)) paper.Lay(face, Hex("f7ecd6"), Hex("e8d3ac"), 0, 2.4f, .5f);
        for (var hour = 0; hour < 12; hour++)
        {
            // The marks are 30 degrees apart. Taking off 90 puts hour 0 at the top, where the
            // hands point, and hour 3 at 0 degrees on the right.
            var at = Polar(X, Y, R * .82f, hour * 30 - 90);
            using var mark = hour % 3 == 0 ? Spark(at.X, at.Y, 26) : Disc(at.X, at.Y, 8);
            paper.Lay(mark, Hex("8a5a3c"), .3f, 1.2f);
        }
        // The hands show exactly the hour.
        using var hands = Closed($"^{X - 9},{Y} ^{X},{Y - R * .72f} ^{X + 9},{Y}");
        paper.Lay(hands, Hex("3a3250"), .8f, 1.6f);
    }

    /// <summary>
    /// Draws around the origin and leaves place and turn to At. For a width of 150, h is 49.5, so
    /// the sheet measures 150 by 99, the flap's tip lies 14.9 below the middle and the seal sits on
    /// the flap at 6.9.
    /// </summary>
    static void Letter(Paper paper, float x, float y, float wide, float turn) => paper.At(x, y, () =>
    {
        float w = wide / 2, h = wide * .33f;
        using (var sheet = Box(-w, -h, w * 2, h * 2)) paper.Lay(sheet, Hex("f8efe0"), Hex("e2d3c4"), 1.6f, 1.6f);
        using (var flap = Polygon(new(-w, -h), new(w, -h), new(0, h * .3f))) paper.Lay(flap, Hex("fdf6ea"), Hex("eadcc8"), .7f, 1.4f);
        using var wax = Disc(0, h * .14f, wide * .09f);
        paper.Lay(wax, Hex("b23b40"), .5f, 1.3f);
    }, turn);

    /// <summary>Saves the rabbit, who breathes and holds fluttering letters.</summary>
    public static void Save(DrawnArchive archive)
    {
        // Large enough for his ears.
        using var rig = new EffectRig(1400);
        // His feet are at 0,0.
        rig.Part(Rabbit, paper => paper.At(-480 * .7f, -950 * .7f, () => Animals.Rabbit(paper), 0, .7f), 0, 0, rim: true);
        // A line in brackets opens a clip and the lines after it fill it. The first and last value
        // of each track agree, so the loop has no jump; two breaths of 2.4 go with one sway of
        // 4.8.
        rig.Clip($"[wait 4.8 loop]");
        rig.Clip($"rabbit.sy 0:1 1.2:1.014 2.4:1 3.6:1.014 4.8:1");
        rig.Clip($"rabbit.r 0:-.8 2.4:.9 4.8:-.8");
        rig.Clip($"[victory 1]");
        rig.Clip($"rabbit.y 0:0 .2:-44o .4:0i .6:-30o .8:0i 1:0");
        rig.Clip($"rabbit.r 0:0 .2:-4 .6:4 1:0");
        rig.Save(archive, $"{Rabbit}_style_SkeletonData");
    }
}
