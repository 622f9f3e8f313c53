/*
 * Checks how font files are found and whether fixed symbols can be drawn. The search tests fill a
 * temporary folder with font files and pass it to FontFiles in place of the usual folders.
 * Collection wraps a single face so that the search can be tried on a .ttc file without having one
 * at hand.
 */
using System.Buffers.Binary;
using System.Numerics;
using Engine;
using FontStashSharp.Rasterizers.StbTrueTypeSharp;
using Microsoft.Xna.Framework;

namespace MirelQuorin.Tests;

public sealed class FontTests : IDisposable
{
    /// <summary>
    /// xUnit creates a new instance for each test, so tests don't see each other's font files, and
    /// Dispose removes the folder afterwards.
    /// </summary>
    readonly string folder = Directory.CreateTempSubdirectory("fonts").FullName;

    public void Dispose() => Directory.Delete(folder, true);

    [Fact]
    public void A_missing_font_is_reported_with_the_package_to_install()
    {
        var fault = Assert.Throws<NoFontException>(() => FontFiles.Read(FontWeight.Bold, [folder, "/nowhere"]));
        Assert.Contains("fonts-mplus", fault.Message);
    }

    [Fact]
    public void The_nearest_weight_is_used_even_from_a_font_collection()
    {
        File.WriteAllBytes(Path.Combine(folder, "NotoSansCJK-Bold.ttc"), Collection(FontFiles.Read(FontWeight.Bold)));
        // Three bytes are no font: if Thin were chosen for Black instead of the nearer Bold,
        // loading would not give the glyph.
        File.WriteAllBytes(Path.Combine(folder, "NotoSansCJK-Thin.ttc"), [1, 2, 3]);
        var font = new StbTrueTypeSharpLoader(default).Load(FontFiles.Read(FontWeight.Black, [folder]));
        Assert.NotNull(font.GetGlyphId('旅'));
    }

    [Fact]
    public void The_font_for_arrows_and_stars_is_found_in_any_folder()
    {
        // Only a regular file is there, so the request for bold has to accept it.
        File.WriteAllBytes(Path.Combine(folder, "migmix-1p-regular.ttf"), FontFiles.ReadFallback(bold: false)!);
        Assert.NotNull(FontFiles.ReadFallback(bold: true, [folder]));
    }

    /// <summary>Fixed texts use characters that the game's own font lacks.</summary>
    [Fact]
    public void Arrows_and_stars_are_drawn() => Offscreen.Do(canvas =>
    {
        Assert.Null(Fonts.Missing("→★"));
        Assert.NotNull(Fonts.Missing("\U0001F000"));
        var text = new TextBlock { Text = "→", Size = 100 };
        var picture = canvas.Draw(batch => text.Draw(batch, Matrix3x2.Identity, Color.White));
        Assert.Contains(picture.Colors, color => color.R > 200);
    });

    /// <summary>Makes a font collection of one face: a header in front of it, and offsets that count from the new beginning.</summary>
    static byte[] Collection(byte[] face)
    {
        const int Head = 16;
        // The header is four fields of four bytes: tag, version, number of faces, and the offset
        // of the first face, which is 16.
        byte[] file = [.. "ttcf"u8, 0, 1, 0, 0, 0, 0, 0, 1, 0, 0, 0, Head, .. face];
        for (var i = 0; i < BinaryPrimitives.ReadUInt16BigEndian(face.AsSpan(4)); i++)
        {
            // Table records start 12 bytes into the face, take 16 bytes each and hold their offset
            // at byte 8, so the first one is at 36 in the new file.
            var place = file.AsSpan(Head + 12 + 16 * i + 8);
            BinaryPrimitives.WriteInt32BigEndian(place, BinaryPrimitives.ReadInt32BigEndian(place) + Head);
        }
        return file;
    }
}
