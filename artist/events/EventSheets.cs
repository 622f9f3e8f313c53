using SkiaSharp;

namespace MirelQuorin.Artist;

/// <summary>What the ranking of an event hangs on and is written on.</summary>
static class EventSheets
{
    public static IEnumerable<ThemePicture> All()
    {
        yield return Row("row_place", Tint.Hex("dccfbc"));
        yield return Row("row_gold", Tint.Hex("f3dca6"));
        yield return Row("row_silver", Tint.Hex("dfdbe2"));
        yield return Row("row_bronze", Tint.Hex("ecc9ac"));
        yield return ThemePicture.Fixed("peg", 20, 62, .7f, paper =>
        {
            using (var peg = Shapes.Box(0, 0, 20, 62, 4)) paper.Cut(peg, new Sheet(Tint.Hex("d0a05c")) { Height = .7f, Grain = .3f });
            using var spring = Shapes.Box(0, 30, 20, 5);
            paper.Flat(spring, Tint.Hex("8a5f30"));
        });
    }

    static ThemePicture Row(string name, SKColor color) => ThemePicture.Sliced(name, 26, .8f, (paper, width, height) =>
    {
        using var shape = Shapes.Ticket(0, 0, width, height, 11);
        paper.Cut(shape, Buttons.Flat(color, .8f, 24, .6f));
    }, 256);
}
