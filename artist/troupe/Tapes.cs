/*
 * Draws the small pictures that TroupeWork packs together with the lit boards: tape, numbered
 * labels, a glowing stitch and three states of a flag. All yields them one by one under their
 * names. Tape and Number share Strip, which cuts the toothed outline for whatever size it is
 * given, while the stitch and the flags have fixed shapes.
 */
using SkiaSharp;

namespace MirelQuorin.Artist;

/// <summary>Stage tape with names and numbers, and the flags of the parties.</summary>
static class Tapes
{
    /// <summary>
    /// The height that Strip aims at for one tooth. Tape also takes its slicing margins and its
    /// base size of 4 × 8 = 32 from it, so these stay whole teeth.
    /// </summary>
    const float Tooth = 8;

    public static IEnumerable<ThemePicture> All()
    {
        yield return Tape("tape", Tint.Hex("eee4d8"), .6f);
        yield return Tape("tape_gold", Palette.LightGold, .7f);
        // Yields 15 pictures, from party_number_01 to party_formation_position_05. The zero is
        // literal, so a tenth number would end in 010.
        for (var i = 1; i <= 5; i++)
            foreach (var family in new[] { "party_number", "party_formation_numb", "party_formation_position" }) yield return Number($"{family}_0{i}", $"{i}");
        yield return Stitch();
        yield return Flag("flag", Tint.Hex("54434c"), Tint.Hex("8d7a80"));
        yield return Flag("flag_hover", Tint.Hex("54434c").Lighter(.12f), Tint.Hex("a9949a"));
        yield return Flag("flag_on", Palette.Gold, Tint.Hex("fbe3b8"));
    }

    /// <summary>Tape that was torn by hand, with teeth at both ends.</summary>
    static ThemePicture Tape(string name, SKColor color, float height) => ThemePicture.Sliced(name, new Sides(12, Tooth, 12, Tooth), height,
        (paper, width, high) => Strip(paper, width, high, color, height), 64, 4 * (int)Tooth);

    static void Strip(Paper paper, float width, float high, SKColor color, float height)
    {
        // Rounds to whole teeth, then stretches them to fill the height exactly: 40 gives 5 teeth
        // of 8, and 36 gives 4 of 9.
        var teeth = (int)MathF.Round(high / Tooth);
        using var path = new SKPathBuilder();
        var step = high / teeth;
        path.MoveTo(0, 0);
        path.LineTo(width, 0);
        for (var i = 0; i < teeth; i++)
        {
            path.LineTo(width - 5, (i + .5f) * step);
            path.LineTo(width, (i + 1) * step);
        }
        path.LineTo(0, high);
        // Runs upwards because the outline arrives from the bottom right. Counting up would make
        // it cross itself.
        for (var i = teeth - 1; i >= 0; i--)
        {
            path.LineTo(5, (i + .5f) * step);
            path.LineTo(0, i * step);
        }
        path.Close();
        using var shape = path.Detach();
        paper.Cut(shape, Buttons.Flat(color, height, Tooth, .6f));
    }

    /// <summary>The number of a position, which is shown on the figure there.</summary>
    static ThemePicture Number(string name, string number) => ThemePicture.Fixed(name, 48, 40, .7f, paper =>
    {
        Strip(paper, 48, 40, Palette.LightGold, .7f);
        using var letters = Letters.Outline(number, 33, "ExtraBold");
        // Moves the middle of the digit's own bounds to (24, 20), the centre of the label.
        using var placed = letters.Placed(24 - letters.Bounds.MidX, 20 - letters.Bounds.MidY);
        paper.Flat(placed, Palette.Ink);
    });

    static ThemePicture Stitch() => new("stitch", 44, 32, paper =>
    {
        using (var halo = new SKPaint { IsAntialias = true, Color = Tint.Hex("ffdca8").Fade(.5f), MaskFilter = SKMaskFilter.CreateBlur(SKBlurStyle.Normal, 5) })
            paper.Canvas.DrawRoundRect(12, 11, 20, 10, 5, 5, halo);
        using var thread = Shapes.Box(12, 13, 20, 6, 3);
        paper.Flat(thread, Tint.Hex("fdecc8"));
    });

    /// <summary>A flag that hangs from the header, so its upper edge is never visible.</summary>
    static ThemePicture Flag(string name, SKColor color, SKColor line) => ThemePicture.Fixed(name, 84, 104, 1.2f, paper =>
    {
        // The top corners lie 20 above the picture, so the outline there is cut off. The tip, at
        // 103, just fits into the height of 104.
        using (var flag = Shapes.Polygon(new(0, -20), new(84, -20), new(84, 82), new(42, 103), new(0, 82)))
            paper.Cut(flag, new Sheet(color) { Height = 1.2f });
        using var inner = Shapes.Polygon(new(7, -20), new(77, -20), new(77, 77), new(42, 95), new(7, 77));
        paper.Line(inner, line.Fade(.7f), 1.6f);
    });
}
