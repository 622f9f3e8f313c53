using SkiaSharp;

namespace MirelQuorin.Artist;

/// <summary>
/// The rig before a great skill: a torn strip across the stage, and the one who is about to do it. The name of the skill fits between
/// x -150 and 900 (mirrored for enemies) from the event txt_in to txt_out. Played at half speed.
/// </summary>
static class CutIn
{
    const float Tile = 490, High = 150;
    static readonly int[] sides = [-3, -2, -1, 1, 2, 3];

    public static void Save(Archive archive, string name, Doll doll, SKColor color)
    {
        using var rig = new EffectRig(1300, .72f);
        rig.Bone("band");
        rig.Bone("front", 0, 0, "band");
        var back = rig.Slot("back0", "band", paper => Torn(paper, color.Darker(.55f), High + 26, 3));
        foreach (var i in sides) rig.Like("back" + i, "band", back, i * Tile);
        var front = rig.Slot("front0", "front", paper => Torn(paper, color.Darker(.16f), High, 11));
        foreach (var i in sides) rig.Like("front" + i, "front", front, i * Tile);

        rig.Part("rays", paper => paper.Pleats(0, 40, 60, 340, 186, 354, 11, color.Lighter(.26f), color.Lighter(.06f), .8f), 0, 0, "band");
        rig.Part("figure", paper =>
        {
            // Free above the strip, cut off at its foot.
            paper.Canvas.ClipRect(new SKRect(-640, -640, 640, High - 4));
            paper.Canvas.Translate(-30, -28);
            paper.Canvas.Scale(-1.5f, 1.5f);
            paper.Canvas.Translate(-Doll.MiddleX, -doll.EyeLine);
            doll.Draw(paper, doll.Face.Mood("cry"));
        }, 0, 0, "band", rim: true);
        rig.Bone("rail", 0, 0, "band");
        var rail = rig.Slot("rail0", "rail", paper => paper.Fill(Shapes.Box(-Tile / 2 - 1, High - 14, Tile + 2, 13),
            new Sheet(Palette.Gold) { Grain = .4f }), true);
        foreach (var i in sides) rig.Like("rail" + i, "rail", rail, i * Tile);
        foreach (var (spark, x, y, r) in new[] { ("spark1", 330f, -170f, 30f), ("spark2", 400, -40, 18), ("spark3", -330, -210, 24) })
            rig.Part(spark, paper => paper.Cut(Shapes.Spark(x, y, r), new Sheet(Tint.Hex("fff0cc")) { Height = .5f, Grain = .2f }), x, y,
                "figure");

        rig.Clip($"[skill_cutin 1]");
        rig.Clip($"event .16:txt_in .84:txt_out");
        rig.Clip($"band.sy 0:0 .07:1.06o .1:1 .88:1 .96:0i 1:0");
        rig.Clip($"band.r 0:-4 1:-4");
        rig.Clip($"front.x 0:60 1:-60l");
        rig.Clip($"rays.x 0:-1500 .12:-600o .86:-570l 1:900i");
        rig.Clip($"rays.sx 0:.2 .12:.2 .2:1b 1:1");
        rig.Clip($"figure.x 0:-1700 .13:-600o .86:-530l 1:1300i");
        for (var i = 1; i < 4; i++)
        {
            var on = .12f + .05f * i;
            rig.Clip($"spark{i}.sx 0:0 {on}:0 {on + .06f}:1b .8:1 .86:0i 1:0");
            rig.Clip($"spark{i}.r 0:-40 {on}:-40 {on + .1f}:0o 1:30l");
        }
        rig.Save(archive, name);
    }

    // One tile of a strip; it ends as high as it begins, so that tiles join.
    static void Torn(Paper paper, SKColor color, float half, uint seed)
    {
        var dice = new Dice(seed);
        const int steps = 16;
        var points = new List<SKPoint>();
        for (var side = -1; side <= 1; side += 2)
        {
            var edge = Enumerable.Range(0, steps + 1).Select(_ => dice.Between(-7, 7)).ToArray();
            edge[steps] = edge[0];
            for (var i = 0; i <= steps; i++)
            {
                var k = side < 0 ? i : steps - i;
                // A little longer than its place, or the seams would show.
                points.Add(new(-Tile / 2 + Tile * k / steps + (k == 0 ? -1.5f : k == steps ? 1.5f : 0), side * half + edge[k]));
            }
        }
        paper.Fill(Shapes.Polygon([.. points]), new Sheet(color.Lighter(.04f), color.Darker(.1f)) { Grain = .6f });
    }
}
