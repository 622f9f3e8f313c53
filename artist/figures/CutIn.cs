using SkiaSharp;

namespace MirelQuorin.Artist;

/// <summary>
/// The rig before a great skill: a playbill tears open over half the stage, and its role leans out of it. 0,0 is the middle of the
/// screen. The skill's name stands on the bill from the event txt_in to txt_out. Played at half speed.
/// </summary>
static class CutIn
{
    const float EyeX = -468, EyeY = -172, Size = 1.44f;

    static readonly SKPoint[] bill = [new(-1010, -367), new(0, -428), new(-114, 176), new(-1010, 214)];

    public static void Save(DrawnArchive archive, string name, Doll doll, SKColor color)
    {
        using var rig = new EffectRig(2060, .7f);
        using var torn = Torn(0, 5);
        using var inner = Torn(-23, 9);
        rig.Bone("all");
        rig.Part("bill", paper =>
        {
            paper.Cut(torn, new Sheet(Tint.Hex("fbf3e6"), Tint.Hex("e4d6c8")) { Height = 3.4f });
            paper.Cut(inner, new Sheet(color.Darker(.12f)) { Height = 0, EdgeWidth = 2 }, () => Rays(paper, color));
        }, -960, 0, "all");
        rig.Part("figure", paper =>
        {
            // Free at the top and at the right, cut off at the foot of the bill.
            using var room = Shapes.Polygon(new(-1010, -424), new(60, -424), new(60, 130), bill[2] + new SKPoint(10, -30), bill[3] + new SKPoint(0, -30));
            paper.Canvas.ClipPath(room, SKClipOperation.Intersect, true);
            paper.Canvas.Translate(EyeX, EyeY);
            paper.Canvas.Scale(-Size, Size);
            paper.Canvas.Translate(-Doll.MiddleX, -doll.EyeLine);
            doll.Draw(paper, doll.Face.Mood("cry"));
        }, -960, 0, "all", rim: true);
        foreach (var (spark, x, y, r) in new[] { ("spark1", -70f, -250f, 32f), ("spark2", -130, 40, 22), ("spark3", -860, -290, 26) })
            rig.Part(spark, paper =>
            {
                using var light = Shapes.Spark(x, y, r);
                paper.Cut(light, new Sheet(Tint.Hex("fff0cc")) { Height = .5f, Grain = .2f });
            }, x, y, "all");

        rig.Clip($"[skill_cutin 1.1]");
        rig.Clip($"event .08:txt_in 1:txt_out");
        rig.Clip($"bill.x 0:-1060 .06:12o .09:0 1:0 1.09:-1080i 1.1:-1080");
        rig.Clip($"bill.r 0:3 .06:0o 1:0 1.1:2");
        rig.Clip($"figure.x 0:-1300 .025:-1300 .1:26o .14:0 1:18l 1.09:-1110i 1.1:-1110");
        for (var i = 1; i < 4; i++)
        {
            var on = .1f + .03f * i;
            rig.Clip($"spark{i}.size 0:0 {on}:0 {on + .05f}:1b .94:1 1:0i 1.1:0");
            rig.Clip($"spark{i}.r 0:-40 {on}:-40 {on + .1f}:0o 1.1:30l");
        }
        rig.Save(archive, name);
    }

    /// <summary>A sun of pleated paper behind the head.</summary>
    static void Rays(Paper paper, SKColor color)
    {
        SKColor second = color.Mix(Tint.Hex("f6b04e"), .62f), sun = color.Mix(Tint.Hex("ffe6a0"), .82f);
        for (var i = 0; i < 22; i++)
        {
            using var ray = Shapes.Polygon(new(EyeX, EyeY), Shapes.Round(EyeX, EyeY, 1000, i * 360 / 22f), Shapes.Round(EyeX, EyeY, 1000, (i + 1) * 360 / 22f));
            paper.Fill(ray, new Sheet(color.Mix(second, i % 2 == 0 ? .2f : .05f)) { Grain = .5f });
        }
        using (var ring = Shapes.Star(EyeX + 20, EyeY + 30, 420, 396, 11))
            paper.Cut(ring, new Sheet(second) { Height = 1.6f }, () =>
            {
                for (var i = 0; i < 22; i += 2)
                {
                    using var ray = Shapes.Polygon(new(EyeX, EyeY), Shapes.Round(EyeX, EyeY, 700, i * 360 / 22f),
                        Shapes.Round(EyeX, EyeY, 700, (i + 1) * 360 / 22f));
                    paper.Flat(ray, second.Lighter(.2f).Fade(.6f));
                }
            });
        using var disc = Shapes.Disc(EyeX + 30, EyeY + 30, 282);
        paper.Cut(disc, new Sheet(sun) { Height = 1.6f });
    }

    /// <summary>The bill, smaller by some points, with the edges of paper that was torn by hand.</summary>
    static SKPath Torn(float grown, uint seed)
    {
        var dice = new Dice(seed);
        var points = new List<SKPoint>();
        for (var side = 0; side < 4; side++)
        {
            var (from, to) = (bill[side], bill[(side + 1) % 4]);
            var way = to - from;
            var outside = new SKPoint(way.Y / way.Length, -way.X / way.Length);
            // The side beyond the screen's edge needs no care.
            var steps = side == 3 ? 1 : (int)(way.Length / 26);
            for (var i = 0; i < steps; i++)
            {
                var far = grown + (i == 0 ? 0 : dice.Between(-8, 8));
                points.Add(new(from.X + way.X * i / steps + outside.X * far, from.Y + way.Y * i / steps + outside.Y * far));
            }
        }
        return Shapes.Polygon([.. points]);
    }
}
