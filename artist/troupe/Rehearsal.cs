/*
 * Paints the backgrounds of three party screens from one shared scene. The table All pairs each
 * picture name with a drawing method, which TroupeWork runs on a canvas of 1920 by 1080. All three
 * end in Scene, which paints from back to front and calls back for what stands on the stage: a
 * grid of boards or a revolving disc. TroupeWork also makes the lit boards from Floor and
 * LargeFloor, so a change to either alters the background and the highlights together.
 */
using MirelQuorin.Artist.Stages;
using SkiaSharp;
using static MirelQuorin.Artist.Shapes;
using static MirelQuorin.Artist.Tint;
using static MirelQuorin.Artist.Stages.Scenery;

namespace MirelQuorin.Artist;

/// <summary>The rehearsal stage: the background of the parties, of their formations, and of the exchange of a member.</summary>
static class Rehearsal
{
    /// <summary>The boards on which the screens place the figures.</summary>
    public static readonly BattleFloor Floor = new(480, 722, 256, 152, 56), LargeFloor = new(728, 724, 306, 186, 62);

    static readonly SKColor wood = Hex("684643"), below = Hex("3d2630"), hill = Hex("5c4269"), gold = Palette.Gold;
    public static readonly SKColor LitWood = Hex("8f6857");

    public static readonly (string Name, Action<Paper> Draw)[] All =
    [
        ("party_bg", paper => Scene(paper, 48, 948, 517, 400, 172, 498, () => Boards(paper, Floor))),
        ("party_formation_bg", paper => Scene(paper, 196, 1276, 728, 262, 150, 392, () => Boards(paper, LargeFloor))),
        ("party_member_bg", Change),
    ];

    /// <summary>Draws the scene. left and right: the inner edges of the curtains; x, y, r: the moon; floor: the foot of the floor.</summary>
    static void Scene(Paper paper, float left, float right, float x, float y, float r, float floor, Action play)
    {
        Theatre.Sky(paper, new(-20, -20, 1960, floor + 30), x, y, r, Hex("6c4f74"), Hex("2a1f34"), .34f);
        using (var hills = Hill(new(-20, 0, 1960, floor + 20), floor - 22, 10, x * .01f)) paper.Lay(hills, hill.Darker(.1f), hill.Darker(.2f), .7f, 1.5f);
        // Measured from the curtains' inner edges, so the trees follow the opening: with 48 and
        // 948 they stand at 118, 178, 818 and 886.
        foreach (var (at, high) in new[] { (left + 70, 118f), (left + 130, 84), (right - 130, 96), (right - 62, 150) })
            Theatre.Cypress(paper, at, floor + 6, high, hill.Darker(.24f));
        // Shares of the opening's width and of the height between 105 and the floor. In party_bg
        // the first spark is at x = 48 + 900 × .115 = 151.5, y = 105 + 393 × .5 = 301.5.
        foreach (var (at, low) in new[] { (.115f, .5f), (.33f, .38f), (.79f, .42f), (.93f, .48f) })
            HangingSpark(paper, left + (right - left) * at, 105 + (floor - 105) * low, 11);
        Theatre.Boards(paper, floor, Hex("573a40"));
        // Must come before the curtains and the vignette, which are laid over it.
        play();
        Curtain(paper, left, false);
        Curtain(paper, right, true);
        Vignette(paper, .3f, 0);
    }

    static void Boards(Paper paper, BattleFloor floor)
    {
        floor.Draw(paper, wood, below);
        // The front edge is 1.5 lanes below the floor's centre. The slant shifts its middle by 1.5
        // slants, and half of the three columns goes to the left.
        float foot = floor.Y + 1.5f * floor.Lane, left = floor.X + 1.5f * (floor.Slant - floor.Column);
        using var apron = Box(left - 2, foot + 1, 3 * floor.Column + 8, 22, 3);
        paper.Lay(apron, Hex("5f3a40"), Hex("3d242c"), 1.4f, 1.6f);
        using var line = Open((left + 14, foot + 12), (left + 3 * floor.Column - 10, foot + 12));
        paper.Line(line, gold.Fade(.55f), 1.8f);
    }

    static void Curtain(Paper paper, float edge, bool right)
    {
        paper.Canvas.Save();
        // Mirrors about the middle, x = 960, so one drawing serves both sides: a right edge of 948
        // becomes a width of 972.
        if (right) paper.Canvas.Scale(-1, 1, 960, 0);
        var width = right ? 1920 - edge : edge;
        Theatre.Curtain(paper, width + 6, width - 6, width - 22, 620, (int)MathF.Ceiling((width + 130) / 84), false, .3f);
        paper.Canvas.Restore();
    }

    /// <summary>Draws a revolving stage: the leaving member is in half shadow, the new one in the light.</summary>
    static void Change(Paper paper) => Scene(paper, 40, 930, 664, 302, 150, 460, () =>
    {
        const float x = 474, y = 540, rx = 414, ry = 84, thick = 40;
        // Both arcs follow the lower half of the ellipse, 40 apart, which leaves just the front
        // rim of the disc.
        using (var side = Svg($"M{x - rx} {y} A{rx} {ry} 0 0 0 {x + rx} {y} V{y + thick} A{rx} {ry} 0 0 1 {x - rx} {y + thick} Z"))
            paper.Lay(side, Hex("6b4238"), Hex("3c2226"), 2, 1.8f);
        using (var top = Oval(x, y, rx, ry)) paper.Lay(top, Hex("7c5348"), Hex("5c3a39"), 0, 2);
        using var dark = new SKPaint { IsAntialias = true, Color = Hex("1c0f18").Fade(.35f), StrokeWidth = 1.8f };
        for (var i = 0; i < 14; i++)
        {
            var (sin, cos) = MathF.SinCos(i * MathF.Tau / 14 + .1f);
            paper.Canvas.DrawLine(x, y, x + cos * (rx - 4), y + sin * (ry - 2), dark);
        }
        using (var ring = Oval(x, y, rx - 24, ry - 11)) paper.Line(ring, gold.Fade(.8f), 3);
        for (var i = 0; i < 25; i++)
        {
            // The half step keeps the lamps off the rim's ends: they run from 3.6° to 176.4°,
            // where the sine is positive, so all are in front.
            var (sin, cos) = MathF.SinCos(MathF.PI * (i + .5f) / 25);
            using var lamp = Disc(x + cos * (rx - 2), y + 17 + sin * ry, 6.5f);
            paper.Lay(lamp, Hex("f6d79a"), Palette.Gold, .3f, 1);
        }
        foreach (var facing in new[] { 1, -1 })
        {
            // Two arrows show in which direction the stage turns.
            paper.Canvas.Save();
            paper.Canvas.Translate(x - 10 * facing, y);
            // A negative scale on both axes is a half turn: the back arrow points right, the front
            // one left.
            paper.Canvas.Scale(facing, facing);
            using (var path = Svg("M-152 -46 Q0 -62 132 -44")) paper.Line(path, Hex("f6e6cc").Fade(.88f), 9);
            using (var tip = Svg("M128 -60 L166 -38 L124 -28 Z")) paper.Flat(tip, Hex("f6e6cc").Fade(.88f));
            paper.Canvas.Restore();
        }
        // The foot of the cone, 470 to 888, matches the pool below, 680 ± 208, so only the right
        // part of the disc is lit.
        using (var cone = Polygon(new(600, 100), new(736, 100), new(888, y + 4), new(470, y + 4)))
        using (var light = new SKPaint { IsAntialias = true, IsDither = true })
        {
            light.Shader = SKShader.CreateLinearGradient(new(0, 100), new(0, y), [Hex("ffe6b4").Fade(.05f), Hex("ffe6b4").Fade(.17f)], SKShaderTileMode.Clamp);
            paper.Canvas.DrawPath(cone, light);
        }
        using var pool = Oval(680, y + 4, 208, 52);
        paper.Flat(pool, Hex("ffe2ac").Fade(.22f));
    });
}
