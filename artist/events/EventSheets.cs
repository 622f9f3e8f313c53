/*
 * Lists the small pictures that EventWork.All passes to SheetWork.Write for the events.aba
 * archive. The list is an iterator, so a picture's description is only made when the caller asks
 * for the next one, and its drawing waits in a callback. Row and Disc keep the common shapes in
 * one place, which leaves the name and colours, and for discs the size, to the entries.
 */
using SkiaSharp;

namespace MirelQuorin.Artist;

/// <summary>The panels of an event's ranking.</summary>
static class EventSheets
{
    public static IEnumerable<ThemePicture> All()
    {
        yield return Row("row_place", Tint.Hex("dccfbc"));
        yield return Row("row_gold", Tint.Hex("f3dca6"));
        yield return Row("row_silver", Tint.Hex("dfdbe2"));
        yield return Row("row_bronze", Tint.Hex("ecc9ac"));
        foreach (var dial in Dial()) yield return dial;
        yield return ThemePicture.Fixed("chance_rosette", 124, 124, 1, paper =>
        {
            using (var star = Shapes.Star(62, 62, 62, 53, 28)) paper.Cut(star, new Sheet(Tint.Hex("c8363c")) { Height = 1 });
            using var line = Shapes.Disc(62, 62, 45);
            paper.Line(line, Tint.Hex("ffe9cc").Fade(.8f), 2);
        });
        yield return ThemePicture.Fixed("peg", 20, 62, .7f, paper =>
        {
            using (var peg = Shapes.Box(0, 0, 20, 62, 4)) paper.Cut(peg, new Sheet(Tint.Hex("d0a05c")) { Height = .7f, Grain = .3f });
            using var spring = Shapes.Box(0, 30, 20, 5);
            paper.Flat(spring, Tint.Hex("8a5f30"));
        });
    }

    /// <summary>Lists the parts of a dial: its scale, the part that is reached, and the face for the number.</summary>
    static IEnumerable<ThemePicture> Dial()
    {
        // Scale and reached part share the size 118 so that one can lie exactly on the other. The
        // face of 82, when centred, leaves a ring of (118 - 82) / 2 = 18 around the number.
        yield return Disc("dial", 118, Tint.Hex("17101b"), Tint.Hex("6d7c90"));
        yield return Disc("dial_on", 118, Palette.Gold, Palette.LightGold);
        yield return Disc("dial_face", 82, Tint.Hex("3d4657"), Tint.Hex("8d9cb0"));
    }

    static ThemePicture Disc(string name, float size, SKColor color, SKColor edge) => ThemePicture.Fixed(name, size, size, 0, paper =>
    {
        using var disc = Shapes.Disc(size / 2, size / 2, size / 2);
        paper.Cut(disc, new Sheet(color) { Height = 0, Edge = edge, EdgeWidth = 2 });
    });

    /// <summary>
    /// The shape is built from the width and height that the callback receives, not from constants,
    /// so it follows whatever size is asked for.
    /// </summary>
    static ThemePicture Row(string name, SKColor color) => ThemePicture.Sliced(name, 26, .8f, (paper, width, height) =>
    {
        using var shape = Shapes.Ticket(0, 0, width, height, 11);
        paper.Cut(shape, Buttons.Flat(color, .8f, 24, .6f));
    }, 256);
}
