using SkiaSharp;
using static MirelQuorin.Artist.Shapes;
using static MirelQuorin.Artist.Tint;
using static MirelQuorin.Artist.Stages.Scenery;

namespace MirelQuorin.Artist.Stages;

/// <summary>The ground of a chapter seen from above: steps of paper round the clearing in which the path will lie.</summary>
sealed class ChapterMap(string place) : Stage
{
    /// <summary>Where the screen lays the medals of ten quests, from the first to the boss.</summary>
    public static readonly SKPoint[] Medals = [new(149, 841), new(330, 773), new(520, 826), new(716, 768), new(621, 553),
        new(384, 546), new(520, 398), new(683, 298), new(861, 373), new(1010, 302)];

    static readonly (float X, float Y, float Width)[] River = [(-200, 640, 92), (60, 642, 92), (330, 668, 92), (640, 692, 88),
        (840, 640, 92), (1060, 560, 92), (1300, 488, 96), (1620, 380, 100), (2100, 300, 110)];

    static readonly List<(SKPoint At, SKPoint Side, float Width)> flow = Walk(River);

    sealed record Look(string Clearing, string Outside, string Water, string Tree, string Other, string House);

    readonly Look look = place switch
    {
        "harbour" => new("a9998c", "2c2a48", "4479ae", "6b7f78", "5f6f86", "9a6270"),
        "festival" => new("b08c86", "2a2046", "6a5a9c", "8a5f80", "6b5a8c", "a45a5e"),
        "cave" => new("8d86a6", "211c3c", "4ba0b8", "6a62a0", "4d7a9a", "7a5a8c"),
        "snow" => new("d9d2e0", "3a3664", "8fb0d4", "5f7f90", "8088ac", "94626c"),
        "library" => new("a08a86", "2c1f3a", "6f5a8a", "7a6a5c", "6d5270", "8c5560"),
        _ => new("93a398", "25304a", "44739f", "5c8a78", "5a6f84", "85566c")
    };

    public override IEnumerable<Layer> Layers()
    {
        yield return new("ground", 1, Ground);
        yield return new("trees", 1, Growth);
        yield return new("vignette", 0, paper => Vignette(paper, .36f), Scale: .25f);
    }

    void Ground(Paper paper)
    {
        var (clearing, outside) = (Hex(look.Clearing), Hex(look.Outside));
        using var all = Box(Whole.Left, Whole.Top, Whole.Width, Whole.Height);
        paper.Fill(all, clearing.Lighter(.05f), clearing.Darker(.08f));
        using var river = Tube(River);
        using var sand = Tube(Array.ConvertAll(River, p => (p.X, p.Y, p.Width + 26)));
        paper.Lay(sand, clearing.Lighter(.22f), clearing.Lighter(.1f), .3f, 1.5f);
        paper.Fill(river, Hex(look.Water).Lighter(.04f), Hex(look.Water).Darker(.16f));
        paper.Rim(river, Hex("16283c").Fade(.6f), 3);
        using var ripple = new SKPaint
        {
            IsAntialias = true, Color = Hex("cfe4f4").Fade(.5f), StrokeWidth = 2.4f,
            Style = SKPaintStyle.Stroke, StrokeCap = SKStrokeCap.Round
        };
        for (var i = 3; i < flow.Count; i += 5)
        {
            var (at, side, width) = flow[i];
            var off = (i % 3 - 1) * width * .26f;
            using var wave = Svg($"M{at.X + side.X * off - 11} {at.Y + side.Y * off} q5 -6 11 0 q5 6 11 0");
            paper.Canvas.DrawPath(wave, ripple);
        }

        using var line = Open(Array.ConvertAll(Medals, at => new Pin(at.X, at.Y)));
        using var whole = Box(Whole.Left, Whole.Top, Whole.Width, Whole.Height);
        float[] widths = [250, 330, 440, 590];
        for (var i = 0; i < widths.Length; i++)
        {
            using var stroke = new SKPaint
            {
                Style = SKPaintStyle.Stroke, StrokeWidth = widths[i], StrokeCap = SKStrokeCap.Round,
                StrokeJoin = SKStrokeJoin.Round
            };
            using var wide = stroke.GetFillPath(line)!;
            using var banks = Tube(Array.ConvertAll(River, p => (p.X, p.Y, p.Width + 40 + i * 34)));
            using var open = wide.Op(banks, SKPathOp.Union)!;
            using var ragged = Ragged(open, i);
            using var step = whole.Op(ragged, SKPathOp.Difference)!;
            var color = clearing.Mix(outside, .42f + i * .19f);
            if (place == "forest") color = color.Mix(Hex("3f6a60"), .34f - i * .07f);
            paper.Drop(step, 6, 9, .45f);
            paper.Fill(step, color.Lighter(.02f), color.Darker(.08f));
            paper.Rim(step, color.Lighter(.24f), 1.6f);
        }
    }

    static SKPath Ragged(SKPath path, int seed)
    {
        using var wobble = SKPathEffect.CreateDiscrete(90, 16, (uint)(seed + 3));
        using var round = SKPathEffect.CreateCorner(60);
        using var both = SKPathEffect.CreateCompose(round, wobble);
        using var paint = new SKPaint { PathEffect = both };
        return paint.GetFillPath(path)!;
    }

    void Growth(Paper paper)
    {
        var dice = new Dice(place);
        var things = new List<(float X, float Y, int Kind, float Size)>();
        for (var tries = 0; tries < 2600 && things.Count < 210; tries++)
        {
            float x = dice.Next() * 2060 - 70, y = dice.Next() * 1160 - 10;
            var free = Distance(x, y);
            if (free < 118 || free < 200 && dice.Below(4) > 0 || InRiver(x, y)) continue;
            if (things.Exists(o => MathF.Abs(o.X - x) < 46 && MathF.Abs(o.Y - y) < 34)) continue;
            if (MathF.Abs(x - 1038) < 150 && MathF.Abs(y - 830) < 130 || MathF.Abs(x - 1180) < 120 && MathF.Abs(y - 290) < 100) continue;
            things.Add((x, y, dice.Below(100), .8f + dice.Next() * .5f));
        }
        things.Add((220, 430, 200, 1)); things.Add((272, 442, 200, .84f));
        // Behind the boss lies what the place is known by, or a village.
        if (WorldMap.Landmark(place) is { } landmark) WorldMap.Placed(paper, 1180, 336, 1.15f, () => landmark(paper));
        else things.AddRange([(1112, 336, 200, 1), (1166, 328, 201, 1), (1218, 342, 200, .9f)]);
        things.Sort((a, b) => a.Y.CompareTo(b.Y));
        foreach (var (x, y, kind, size) in things)
        {
            var deep = Math.Clamp((Distance(x, y) - 150) / 420, 0, .5f);
            if (kind >= 200) House(paper, x, y, size, kind == 201);
            else Thing(paper, x, y, size, kind, deep);
        }
        Wagon.Draw(paper, 1038, 846, 190);
        Bridge(paper);
    }

    void Thing(Paper paper, float x, float y, float size, int kind, float deep)
    {
        SKColor tree = Hex(look.Tree).Mix(Hex(look.Outside), deep), other = Hex(look.Other).Mix(Hex(look.Outside), deep);
        FloorShadow(paper, x, y, 48 * size, .4f);
        switch (place)
        {
            case "cave" when kind < 46:
                Rock(paper, x, y, 46 * size, kind % 2 == 0 ? tree : other);
                break;
            case "cave" or "library" when kind < 60:
                RoundTree(paper, x, y, 66 * size, other);
                break;
            case "festival" when kind < 14:
                paper.Glow(x, y - 40 * size, 70, Hex("ffc46a"), .3f);
                Lantern(paper, x, y - 34 * size, 17 * size, kind % 2 == 0 ? Hex("e07056") : Hex("e9a94e"));
                break;
            default:
                if (kind < 54) Fir(paper, x, y, 84 * size, kind % 3 == 0 ? other : tree, place == "snow");
                else RoundTree(paper, x, y, 72 * size, kind % 2 == 0 ? other : tree);
                break;
        }
    }

    public static void Fir(Paper paper, float x, float y, float h, SKColor color, bool snow)
    {
        using var stem = Box(x - h * .05f, y - h * .14f, h * .1f, h * .14f);
        paper.Fill(stem, Hex("4a3040"), Hex("3a2434"));
        for (var i = 0; i < 4; i++)
        {
            float low = y - h * (.1f + i * .21f), w = h * (.3f - i * .055f), up = h * .34f;
            using var bough = Svg($"M{x} {low - up} Q{x + w * .35f} {low - up * .4f} {x + w} {low} Q{x} {low + h * .06f} {x - w} {low} " +
                $"Q{x - w * .35f} {low - up * .4f} {x} {low - up} Z");
            paper.Lay(bough, i == 3 && snow ? Hex("f0ebf0") : color.Lighter(i * .03f), .5f, 1.2f);
        }
    }

    public static void RoundTree(Paper paper, float x, float y, float h, SKColor color)
    {
        using var stem = Box(x - h * .06f, y - h * .5f, h * .12f, h * .5f);
        paper.Fill(stem, Hex("4a3040"), Hex("3a2434"));
        using var crown = Oval(x, y - h * .76f, h * .42f, h * .42f);
        paper.Lay(crown, color, .9f, 1.4f);
        using var light = Oval(x + h * .08f, y - h * .84f, h * .24f, h * .24f);
        paper.Lay(light, color.Lighter(.1f), .3f, 1.2f);
    }

    public static void Rock(Paper paper, float x, float y, float h, SKColor color)
    {
        foreach (var (dx, s, angle) in new[] { (-.3f, .7f, -12f), (.32f, .62f, 14), (0, 1.1f, 2) })
        {
            paper.Canvas.Save();
            paper.Canvas.Translate(x + dx * h, y);
            paper.Canvas.RotateDegrees(angle);
            float w = h * .2f * s, t = h * s;
            using var prism = Polygon(new(-w, 0), new(-w, -t * .76f), new(0, -t), new(w, -t * .76f), new(w, 0));
            paper.Lay(prism, color.Lighter(.1f), .6f, 1.3f);
            using var side = Polygon(new(w * .1f, 0), new(w * .1f, -t * .7f), new(0, -t), new(w, -t * .76f), new(w, 0));
            paper.Fill(side, color.Darker(.06f), color.Darker(.16f));
            paper.Canvas.Restore();
        }
    }

    void House(Paper paper, float x, float y, float s, bool tower)
    {
        var color = Hex(look.House);
        float h = (tower ? 116 : 56) * s, w = (tower ? 32 : 44) * s;
        paper.Glow(x, y - 30 * s, 74 * s, Hex("ffc46a"), .3f);
        FloorShadow(paper, x, y, w * 1.3f, .45f);
        using var wall = Box(x - w / 2, y - h, w, h);
        paper.Lay(wall, color.Darker(.16f), .7f, 1.3f);
        using var roof = tower
            ? Polygon(new(x - w * .7f, y - h + 2), new(x, y - h - 62 * s), new(x + w * .7f, y - h + 2))
            : Polygon(new(x - w * .66f, y - h + 2), new(x - w * .36f, y - h - 32 * s), new(x + w * .36f, y - h - 32 * s),
                new(x + w * .66f, y - h + 2));
        paper.Lay(roof, color, .8f, 1.4f);
        if (tower) Theatre.Window(paper, x - 5 * s, y - h + 22 * s, 10 * s, 17 * s, 4);
        else
        {
            Theatre.Window(paper, x - 15 * s, y - 36 * s, 11 * s, 14 * s, 1.5f);
            Theatre.Window(paper, x + 4 * s, y - 36 * s, 11 * s, 14 * s, 1.5f);
        }
    }

    static void Bridge(Paper paper)
    {
        paper.Canvas.Save();
        paper.Canvas.Translate(700, 668);
        paper.Canvas.RotateDegrees(-18);
        for (var i = 0; i < 9; i++)
        {
            using var plank = Box(-31, -62 + i * 13.6f, 62, 13);
            paper.Lay(plank, Hex("a5754e"), i == 0 ? .2f : .6f, 1.2f);
        }
        foreach (var x in new[] { -34f, 34 })
        {
            using var rail = Box(x - 3, -64, 6, 126, 3);
            paper.Lay(rail, Hex("c99a62"), .9f, 1.2f);
            foreach (var y in new[] { -64f, 0, 62 })
            {
                using var post = Oval(x, y, 7.5f, 7.5f);
                paper.Lay(post, Hex("e9c48c"), .8f, 1.3f);
            }
        }
        paper.Canvas.Restore();
    }

    static float Distance(float x, float y)
    {
        var best = float.MaxValue;
        for (var i = 1; i < Medals.Length; i++)
        {
            SKPoint a = Medals[i - 1], d = Medals[i] - a;
            var t = Math.Clamp(((x - a.X) * d.X + (y - a.Y) * d.Y) / (d.X * d.X + d.Y * d.Y), 0, 1);
            best = MathF.Min(best, SKPoint.Distance(new(x, y), new(a.X + d.X * t, a.Y + d.Y * t)));
        }
        return best;
    }

    static bool InRiver(float x, float y) =>
        flow.Exists(step => MathF.Abs(step.At.X - x) < 30 && y > step.At.Y - step.Width * .62f && y < step.At.Y + step.Width * .6f + 74);
}
