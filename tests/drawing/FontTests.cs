using System.Buffers.Binary;
using Engine;
using FontStashSharp.Rasterizers.StbTrueTypeSharp;

namespace MirelQuorin.Tests;

public class FontTests
{
    readonly string folder = Directory.CreateTempSubdirectory().FullName;

    [Fact]
    public void Without_a_font_the_player_reads_what_to_install()
    {
        var fault = Assert.Throws<NoFontException>(() => FontFiles.Read(FontWeight.Bold, [folder, "/nowhere"]));
        Assert.Contains("fonts-mplus", fault.Message);
    }

    [Fact]
    public void The_nearest_weight_stands_in_and_is_taken_out_of_a_collection()
    {
        File.WriteAllBytes(Path.Combine(folder, "NotoSansCJK-Bold.ttc"), Collection(FontFiles.Read(FontWeight.Bold)));
        File.WriteAllBytes(Path.Combine(folder, "NotoSansCJK-Thin.ttc"), [1, 2, 3]);
        var font = new StbTrueTypeSharpLoader(default).Load(FontFiles.Read(FontWeight.Black, [folder]));
        Assert.NotNull(font.GetGlyphId('旅'));
    }

    /// <summary>A collection of one face: a head in front of it, and places that count from the new beginning.</summary>
    static byte[] Collection(byte[] face)
    {
        const int Head = 16;
        byte[] file = [.. "ttcf"u8, 0, 1, 0, 0, 0, 0, 0, 1, 0, 0, 0, Head, .. face];
        for (var i = 0; i < BinaryPrimitives.ReadUInt16BigEndian(face.AsSpan(4)); i++)
        {
            var place = file.AsSpan(Head + 12 + 16 * i + 8);
            BinaryPrimitives.WriteInt32BigEndian(place, BinaryPrimitives.ReadInt32BigEndian(place) + Head);
        }
        return file;
    }
}
