/*
 * Builds the animated lock for a chained door. Save registers the drawn parts with a rig, adds the
 * keys of two clips as text lines, and writes the result to the given archive. The part names link
 * the halves: a key line moves a part by the name it was registered under.
 */
using SkiaSharp;
using static MirelQuorin.Artist.Shapes;
using static MirelQuorin.Artist.Tint;

namespace MirelQuorin.Artist.Stages;

/// <summary>A padlock and four chains across a door: the clip "lock" shows them, "open" releases them.</summary>
static class DoorLock
{
    static readonly SKColor steel = Hex("b9b6c2");

    public static void Save(DrawnArchive archive)
    {
        using var rig = new EffectRig(700);
        foreach (var (name, side) in new[] { ("left", -1f), ("right", 1f) })
            rig.Part(name, paper =>
            {
                Chain(paper, side * 24, -12, side * 150, -68);
                Chain(paper, side * 24, 26, side * 150, 78);
            });
        rig.Part("lock", Lock, 0, -40);
        rig.Clip($"[lock 4 loop]");
        // The first and last keys are equal, so the sway repeats without a jump.
        rig.Clip($"lock.r 0:-1.2 2:1.2 4:-1.2");
        // The shackle springs up, the lock falls, the chains slide off to both sides.
        rig.Clip($"[open .9]");
        rig.Clip($"lock.y 0:0 .12:-16o .22:-10 .62:420i .9:420");
        rig.Clip($"lock.r 0:0 .2:-7 .62:34 .9:34");
        rig.Clip($"lock.a 0:1 .5:1 .62:0 .9:0");
        foreach (var (name, side) in new[] { ("left", -1f), ("right", 1f) })
        {
            // The side factor mirrors the motion: -210 for the left chains and 210 for the right.
            // They start at .24, once the lock has begun to tip.
            rig.Clip($"{name}.x 0:0 .24:0 .7:{side * 210}i .9:{side * 210}");
            rig.Clip($"{name}.a 0:1 .4:1 .66:0 .9:0");
        }
        rig.Save(archive, "door_lock");
    }

    static void Chain(Paper paper, float x1, float y1, float x2, float y2)
    {
        const int links = 7;
        var angle = MathF.Atan2(y2 - y1, x2 - x1) * 180 / MathF.PI;
        for (var i = 0; i < links; i++)
        {
            // Links sit at the middle of seven equal parts. A chain of about 138 puts them 19.7
            // apart, less than the half lengths 16 and 13 together, so neighbours overlap. Even
            // links show their face and odd ones their edge, with a face at both ends.
            var part = (i + .5f) / links;
            paper.At(x1 + (x2 - x1) * part, y1 + (y2 - y1) * part, () =>
            {
                if (i % 2 == 0)
                {
                    using var ring = Oval(0, 0, 16, 9).Without(Oval(0, 0, 9.5f, 3.6f));
                    paper.Lay(ring, steel.Lighter(.2f), steel.Darker(.2f), .8f, 1.2f);
                }
                else
                {
                    using var edge = Box(-13, -3, 26, 6, 3);
                    paper.Lay(edge, steel, steel.Darker(.3f), .8f, 1.2f);
                }
            }, angle);
        }
    }

    static void Lock(Paper paper)
    {
        // The legs reach down to -26 and the body starts at -30, so the body, laid next, hides
        // their ends.
        using (var bow = Svg("M-34 -26 V-62 A34 34 0 0 1 34 -62 V-26 H18 V-60 A18 18 0 0 0 -18 -60 V-26 Z"))
            paper.Lay(bow, steel.Lighter(.24f), steel.Darker(.16f), 1.2f, 1.7f);
        using (var body = Ticket(-46, -30, 92, 78, 11)) paper.Lay(body, Palette.LightGold, Hex("c4873c"), 1.6f, 1.9f);
        using (var line = Ticket(-38, -22, 76, 62, 9)) paper.Line(line, Hex("fff0cc").Fade(.5f), 1.6f);
        using (var hole = Disc(0, 2, 11)) paper.Flat(hole, Hex("4a2c28"));
        using var slit = Polygon(new(-5, 6), new(5, 6), new(9, 32), new(-9, 32));
        paper.Flat(slit, Hex("4a2c28"));
    }
}
