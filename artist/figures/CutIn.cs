using SkiaSharp;

namespace MirelQuorin.Artist;

/// <summary>
/// The rig before a great skill: a torn strip across the stage, and the one who is about to do it. The name of the skill fits between
/// x -330 and 880 (mirrored for enemies) from the event txt_in to txt_out. Played at half speed.
/// </summary>
static class CutIn
{
    const float Tile = 490, High = 150;

    public static void Save(Archive archive, string name, Doll doll, SKColor color)
    {
        using var rig = new EffectRig(1300, .72f);
        rig.Bone("band");
        rig.Bone("front", 0, 0, "band");
        var back = rig.Slot("back0", "band", paper => Torn(paper, color.Darker(.55f), High + 26, 3));
        for (var i = -1; i < 3; i++) if (i != 0) rig.Like("back" + (i + 1) + "b", "band", back, (i - .5f) * Tile - Tile / 2);
        var front = rig.Slot("front0", "front", paper => Torn(paper, color.Darker(.16f), High, 11));
        for (var i = -1; i < 3; i++) if (i != 0) rig.Like("front" + (i + 1) + "b", "front", front, (i - .5f) * Tile - Tile / 2);

        rig.Part("rays", paper =>
        {
            for (var i = 0; i < 9; i++)
                paper.Cut(Shapes.Fold(-40, 10, 60, 300, 190, 350, 9, i, 0), new Sheet(i % 2 == 0 ? color.Lighter(.2f) : color) { Height = 0, Grain = .4f, EdgeWidth = 1 });
        });
        rig.Part("figure", paper =>
        {
            // Cut off where the strip ends, but free above it.
            paper.Canvas.ClipRect(new SKRect(-640, -640, 640, High - 8));
            paper.Canvas.Translate(-30, 40);
            paper.Canvas.Scale(-1.24f, 1.24f);
            paper.Canvas.Translate(-Doll.MiddleX, -doll.EyeLine - 66);
            doll.Draw(paper, doll.Face.Mood("cry"));
        }, rim: true);
        rig.Part("edge", paper => paper.Cut(Shapes.Closed("^-330,136 -200,144 0,138 200,145 ^330,138 ^330,160 200,164 0,158 -200,165 ^-330,158"),
            new Sheet(Palette.Gold) { Height = .6f, Grain = .4f }));
        foreach (var (spark, x, y, r) in new[] { ("spark1", 240f, -120f, 26f), ("spark2", 300, 60, 16), ("spark3", -290, -150, 20) })
            rig.Part(spark, paper => paper.Cut(Shapes.Spark(x, y, r), new Sheet(Tint.Hex("fff0cc")) { Height = .5f, Grain = .2f }), x, y, "figure");

        rig.Clip($"[skill_cutin 1]");
        rig.Clip($"event .16:txt_in .84:txt_out");
        rig.Clip($"band.sy 0:0 .07:1.06o .1:1 .88:1 .96:0i 1:0");
        rig.Clip($"band.r 0:-4 1:-4");
        rig.Clip($"front.x 0:60 1:-60l");
        rig.Clip($"rays.x 0:-1500 .12:-640o .88:-600l 1:700i");
        rig.Clip($"figure.x 0:-1700 .13:-650o .86:-600l 1:900i");
        rig.Clip($"figure.r 0:-8 .13:2o .2:0 1:0");
        rig.Clip($"edge.x 0:-1700 .15:-660o .86:-590l 1:900i");
        rig.Clip($"edge.r 0:-4 1:-4");
        for (var i = 1; i < 4; i++)
        {
            float on = .12f + .05f * i;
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
                points.Add(new(-Tile / 2 + Tile * k / steps, side * half + edge[k]));
            }
        }
        paper.Fill(Shapes.Polygon([.. points]), new Sheet(color.Lighter(.04f), color.Darker(.1f)) { Grain = .6f });
    }
}
