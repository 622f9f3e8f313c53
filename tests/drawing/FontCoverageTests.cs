/*
 * Collects the characters of the screen files and the backend's text data, and fails if the medium
 * or bold font lacks one of them.
 */
using System.Text;
using Engine;
using MirelQuorin.Desktop;

namespace MirelQuorin.Tests;

public class FontCoverageTests
{
    [Theory]
    [InlineData(FontWeight.Medium)]
    [InlineData(FontWeight.Bold)]
    public void Every_letter_of_the_games_texts_can_be_drawn(FontWeight weight) => Offscreen.Do(_ =>
    {
        var files = Directory.EnumerateFiles(Installation.Screens, "*.xml", SearchOption.AllDirectories)
            .Concat(Directory.EnumerateFiles(Path.Combine(Installation.Root, "backend", "data"), "*.txt", SearchOption.AllDirectories));
        // Runes keep a surrogate pair together as one code point; line breaks and other control
        // characters need no glyph.
        var letters = files.SelectMany(file => File.ReadAllText(file).EnumerateRunes()).Where(letter => !Rune.IsControl(letter)).ToHashSet();
        Assert.All(letters, letter => Assert.True(Fonts.Get(weight).Has(letter.Value)));
    });
}
