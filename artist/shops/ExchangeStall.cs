using SkiaSharp;
using static MirelQuorin.Artist.Shapes;
using static MirelQuorin.Artist.Tint;

namespace MirelQuorin.Artist;

/// <summary>A stall at the fair: shelves, strips of cloth for the currencies, the bill, and アケボノ at the till.</summary>
static class ExchangeStall
{
    const float Cell = 384, Cloth = 274;

    static readonly SKColor wood = Hex("8f5b47"), cream = Hex("ece2d5");

    public static IEnumerable<ThemePicture> All()
    {
        yield return ThemePicture.Fixed("stall_case", 1170, 872, 2, Case);
        yield return ThemePicture.Fixed("stall_shelf", Cell, 176, 0, Shelf);
        yield return ThemePicture.Fixed("stall_rod", 1226, 30, .8f, Rod);
        yield return ThemePicture.Fixed("cloth_cream", Cloth, 112, 1, paper => Strip(paper, Hex("d9cdbd"), Hex("a99c90")));
        yield return ThemePicture.Fixed("cloth_wine", Cloth, 112, 1, paper => Strip(paper, Hex("a83540"), Hex("8a2a36")));
        yield return ThemePicture.Fixed("bill", 584, 286, 1.4f, paper => Bill(paper, 584, 286, 70, 188));
        yield return ThemePicture.Fixed("bill_asks", 760, 520, 2, paper => Bill(paper, 760, 520, 118, 408));
        yield return ThemePicture.Fixed("akebono", 470, 226, 0, paper => paper.At(-100, 10, () => Monsters.Rooster.Draw(paper), 0, .48f));
    }

    static void Case(Paper paper)
    {
        using (var frame = Box(0, 0, 1170, 872, 12)) paper.Cut(frame, new Sheet(wood.Darker(.1f), wood.Darker(.24f)) { Height = 1.6f });
        using var inside = Box(22, 22, 1126, 824, 4);
        paper.Cut(inside, new Sheet(Hex("4a3540"), Hex("33232d")) { Height = 0, EdgeWidth = 1.4f }, () =>
        {
            for (var x = 22f; x < 1148; x += 113)
            {
                using var seam = Box(x, 0, 2, 872);
                paper.Flat(seam, Hex("1d1218").Fade(.4f));
            }
            foreach (var x in new[] { 200f, 585, 970 }) paper.Glow(x, 230, 260, Hex("d9a06a"), .14f);
            using var shade = SKShader.CreateLinearGradient(new(0, 22), new(0, 140), [Hex("120a10").Fade(.6f), Hex("120a10").Fade(0)], SKShaderTileMode.Clamp);
            using var paint = new SKPaint { Shader = shade };
            paper.Canvas.DrawRect(0, 0, 1170, 140, paint);
        });
    }

    /// <summary>Draws one cell of a shelf. Neighbouring cells join without a gap.</summary>
    static void Shelf(Paper paper)
    {
        using (var shade = SKShader.CreateLinearGradient(new(0, 122), new(0, 170), [Hex("120a10").Fade(.55f), Hex("120a10").Fade(0)], SKShaderTileMode.Clamp))
        using (var paint = new SKPaint { Shader = shade }) paper.Canvas.DrawRect(-4, 122, Cell + 8, 54, paint);
        using (var front = Box(-20, 10, Cell + 40, 114)) paper.Cut(front, new Sheet(wood, wood.Darker(.16f)) { Height = 0, EdgeWidth = 1.4f });
        using (var board = Box(-20, 0, Cell + 40, 16)) paper.Cut(board, new Sheet(Hex("c08a68"), Hex("a87052")) { Height = .3f, EdgeWidth = 1.4f });
        foreach (var x in new[] { -1f, Cell - 1 })
        {
            using var joint = Box(x, 30, 2, 78);
            paper.Flat(joint, Hex("3a2020").Fade(.5f));
        }
    }

    static void Rod(Paper paper)
    {
        using (var rod = Box(10, 8, 1206, 14, 7)) paper.Lay(rod, Hex("d9a256"), Hex("a8703a"), .6f, 1.4f);
        foreach (var x in new[] { 15f, 1211 })
        {
            using var knob = Disc(x, 15, 14);
            paper.Lay(knob, Palette.LightGold, Hex("b87c3a"), .7f, 1.4f);
        }
    }

    static void Strip(Paper paper, SKColor color, SKColor clip)
    {
        using var cloth = Svg($"M0 8 H{Cloth} V98 Q{Cloth * .8f} 114 {Cloth * .58f} 104 T{Cloth * .2f} 102 Q{Cloth * .08f} 98 0 104 Z");
        paper.Cut(cloth, new Sheet(color.Lighter(.03f), color.Darker(.06f)) { Height = 1, EdgeWidth = 1.3f }, () =>
        {
            foreach (var x in new[] { 38f, 136, 236 })
            {
                using var fold = Polygon(new(x - 4, 8), new(x + 4, 8), new(x + 22, 116), new(x - 20, 116));
                paper.Flat(fold, color.Darker(.4f).Fade(.13f));
            }
        });
        foreach (var x in new[] { 38f, 137, 236 })
        {
            using var hook = Box(x - 9, 0, 18, 24, 4);
            paper.Lay(hook, clip, .6f, 1.2f);
        }
    }

    /// <summary>Draws a bill with a torn lower edge and dashed lines between its parts.</summary>
    static void Bill(Paper paper, float wide, float high, params ReadOnlySpan<float> lines)
    {
        using var path = new SKPathBuilder();
        path.MoveTo(0, 0);
        path.LineTo(wide, 0);
        var teeth = (int)(wide / 38);
        for (var i = 0; i <= teeth * 2; i++) path.LineTo(wide - wide * i / (teeth * 2), i % 2 == 0 ? high - 14 : high);
        path.Close();
        using var sheet = path.Detach();
        paper.Cut(sheet, new Sheet(cream, cream.Darker(.04f)) { Height = 1.2f, EdgeWidth = 1.4f });
        foreach (var y in lines)
            for (var x = 32f; x < wide - 34; x += 16)
            {
                using var dash = Box(x, y, 9, 2.4f);
                paper.Flat(dash, Hex("7d6a63").Fade(.6f));
            }
    }
}
