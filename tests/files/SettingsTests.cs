/*
 * Checks that settings survive a save and a new start, and that trouble with the file never costs
 * the player more than the last change. Each test has its own folder and reopens the file with
 * Settings.Open to see what is really on disk. Besides settings.json, a save leaves a second file
 * ending in .copy, from which a damaged one is replaced.
 */
using Engine;

using File = System.IO.File;

namespace MirelQuorin.Tests;

public sealed class SettingsTests : IDisposable
{
    readonly string folder = Directory.CreateTempSubdirectory("settings").FullName;

    string At => Path.Combine(folder, "settings.json");

    public void Dispose() => Directory.Delete(folder, true);

    [Fact]
    public void Keeps_a_number_and_a_text_of_one_name()
    {
        var settings = Settings.Open(At);
        settings.Set("quest_deck_id", "1");
        settings.Set("quest_deck_id", 3);
        // Neither an empty name nor NaN, for which plain JSON has no number, may spoil the file.
        settings.Set("", float.NaN);
        Assert.True(settings.Save());

        var again = Settings.Open(At);
        Assert.Equal("1", again.Get("quest_deck_id", ""));
        Assert.Equal(3, again.Get("quest_deck_id", 0));
        // The type of the fallback is part of the question: the integer 3 of this name is no
        // answer for a float, so the fallback comes back.
        Assert.Equal(.7f, again.Get("quest_deck_id", .7f));
        Assert.Equal(float.NaN, again.Get("", 0f));
    }

    [Theory]
    [InlineData("")]
    [InlineData("null")]
    [InlineData("{\"Numbers\":null}")]
    [InlineData("{\"Mumbers\":{\"a\":1}}")]
    [InlineData("{\"Numbers\":{\"a\":1}, \"Texts\":{\"b\"")]
    public void Keeps_a_damaged_file_aside_and_goes_on_from_its_copy(string damaged)
    {
        var before = Settings.Open(At);
        before.Set("volume", .3f);
        before.Save();
        // Just the main file is overwritten. The copy still has .3, and a result of 1 would mean
        // that Open had started from nothing.
        File.WriteAllText(At, damaged);
        var settings = Settings.Open(At);
        Assert.Equal(.3f, settings.Get("volume", 1f));
        settings.Set("a", 2);
        settings.Save();

        // The damaged text has to survive the later save unchanged, under its own name.
        Assert.Equal(damaged, File.ReadAllText(At + ".damaged-1"));
        Assert.Equal(2, Settings.Open(At).Get("a", 0));
    }

    /// <summary>Even if its first line break is where that of a checksum would be.</summary>
    [Fact]
    public void Reads_the_first_players_files_which_have_no_checksum()
    {
        File.WriteAllText(At, "{\"Numbers\":{\"a\":1},".PadRight(64) + "\n\"Texts\":{}}");
        Assert.Equal(1, Settings.Open(At).Get("a", 0));
    }

    /// <summary>Otherwise an empty file would take its place. As in a folder that may not be entered, File.Exists returns false here.</summary>
    [Fact]
    public void A_file_that_cannot_be_read_does_not_count_as_missing()
    {
        Directory.CreateDirectory(At);
        // Assert.Throws wants exactly this type, so an UnauthorizedAccessException would fail the
        // test.
        Assert.Throws<IOException>(() => Settings.Open(At));
    }

    [Fact]
    public void An_interrupted_save_leaves_the_old_file()
    {
        var settings = Settings.Open(At);
        settings.Set("a", 1);
        settings.Save();

        // The failure comes after part of the text is written. It has to reach the caller, and the
        // half-written file must be neither in place of the old one nor left in the folder.
        Assert.Throws<IOException>(() => AtomicFile.Write(At, stream =>
        {
            stream.Write("{\"Numbers\""u8);
            throw new IOException("the disk is full");
        }));

        Assert.Equal(1, Settings.Open(At).Get("a", 0));
        Assert.Equal([At, At + ".copy"], Directory.GetFiles(folder).Order());
    }
}
