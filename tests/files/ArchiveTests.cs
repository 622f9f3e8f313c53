/*
 * Checks that archives return what was written and that broken or misleading ones are refused.
 * Sound archives come from ArchiveWriter, the others from Zip, which accepts entries of any name,
 * or from changing bytes of a finished file. A refusal has to be a null from Archive.Open or Read,
 * because an exception would fail the test.
 */
using System.Buffers.Binary;
using System.IO.Compression;
using Engine;

using File = System.IO.File;

namespace MirelQuorin.Tests;

public sealed class ArchiveTests : IDisposable
{
    /// <summary>
    /// xUnit creates a new instance for each case, so no case sees the files of another.
    /// </summary>
    readonly string folder = Directory.CreateTempSubdirectory("archive").FullName;

    public void Dispose() => Directory.Delete(folder, true);

    string At(string name) => Path.Combine(folder, name);

    string Zip(params (string Name, byte[] Content)[] entries)
    {
        var path = At(Guid.NewGuid() + ".aba");
        // The directory of a ZIP file is written on disposal, which happens as the method returns,
        // so the caller gets a complete file.
        using var zip = ZipFile.Open(path, ZipArchiveMode.Create);
        foreach (var (name, content) in entries)
        {
            // Each entry is closed at the end of its round, as a new archive can have just one
            // open for writing.
            using var to = zip.CreateEntry(name).Open();
            to.Write(content);
        }
        return path;
    }

    [Fact]
    public void GivesBackWhatWasWritten_AndTheSameBytesInAnyOrder()
    {
        var picture = Enumerable.Range(0, 5000).Select(i => (byte)(i * 7)).ToArray();
        new ArchiveWriter().Add("ミレル.png", picture).Add("pictures.json", "{}").Save(At("a.aba"));
        new ArchiveWriter().Add("pictures.json", "{}").Add("ミレル.png", picture).Save(At("b.aba"));

        Assert.Equal(File.ReadAllBytes(At("a.aba")), File.ReadAllBytes(At("b.aba")));
        using var archive = Archive.Open(At("a.aba"))!;
        Assert.Equal(picture, archive.Read("ミレル.png"));
        Assert.Null(archive.Read("other.png"));
    }

    /// <summary>
    /// Each name comes with a harmless entry, and still the whole archive is refused.
    /// </summary>
    [Theory]
    [InlineData("../evil.png")]
    [InlineData("/etc/evil.png")]
    [InlineData("C:\\evil.png")]
    [InlineData("a/../../evil.png")]
    public void Refuses_names_that_lead_out(string name) => Assert.Null(Archive.Open(Zip(("good.png", [1]), (name, [1]))));

    [Fact]
    public void Refuses_two_entries_of_one_name() => Assert.Null(Archive.Open(Zip(("a.png", [1]), ("a.png", [2]))));

    [Theory]
    [InlineData(100u)] // shorter than it is
    [InlineData(90_000u)] // longer than it is
    [InlineData(0x7fffffffu)] // would fill the memory
    public void Refuses_lying_lengths(uint length)
    {
        var path = Zip(("a.json", new byte[5000]));
        var file = File.ReadAllBytes(path);
        // This is the signature of an entry in the ZIP directory, where the uncompressed length is
        // at offset 24. The data itself still unpacks to 5000 bytes.
        var directory = file.AsSpan().LastIndexOf("PK\x01\x02"u8);
        BinaryPrimitives.WriteUInt32LittleEndian(file.AsSpan(directory + 24), length);
        File.WriteAllBytes(path, file);

        using var archive = Archive.Open(path);
        Assert.Null(archive?.Read("a.json"));
    }

    [Fact]
    public void Survives_any_damage()
    {
        var content = Enumerable.Range(0, 300).Select(i => (byte)i).ToArray();
        new ArchiveWriter().Add("a.png", content).Add("b.json", new string('x', 300)).Save(At("good.aba"));
        var good = File.ReadAllBytes(At("good.aba"));
        var random = new Random(5);
        for (var round = 0; round < 400; round++)
        {
            // Every fourth round cuts the file short, perhaps to nothing. The others work on a
            // clone, so that good stays whole for later rounds.
            var bad = round % 4 == 0 ? good[..random.Next(good.Length)] : (byte[])good.Clone();
            for (var i = 0; i < 3 && bad.Length > 0; i++) bad[random.Next(bad.Length)] = (byte)random.Next(256);
            File.WriteAllBytes(At("bad.aba"), bad);
            using var archive = Archive.Open(At("bad.aba"));
            // Damage may go unnoticed where it doesn't matter, but what is read must then be
            // right.
            if (archive?.Read("a.png") is { } read) Assert.Equal(content, read);
        }
    }
}
