using System.Reflection.Metadata;
using System.Reflection.Metadata.Ecma335;
using System.Reflection.PortableExecutable;
using System.Text.RegularExpressions;
using MirelQuorin.Backend;

namespace MirelQuorin.Tests;

/// <summary>What the code says when something goes wrong is seldom seen by anybody but the player whom it befalls.</summary>
public sealed partial class WordsTests
{
    [Theory]
    [InlineData(typeof(StartView))]
    [InlineData(typeof(World))]
    public void No_text_shows_how_it_was_written(Type neighbour)
    {
        using var file = new PEReader(File.OpenRead(neighbour.Assembly.Location));
        var texts = Texts(file.GetMetadataReader()).Where(text => text.Any(letter => letter is >= 'ぁ' and <= '鿿')).ToList();
        Assert.NotEmpty(texts);
        // A break that came as letters, or a figure that never came; "{0}" is filled in later.
        Assert.DoesNotContain(texts, Written().IsMatch);
    }

    [GeneratedRegex(@"\\|\{[^0-9]")]
    private static partial Regex Written();

    static IEnumerable<string> Texts(MetadataReader code)
    {
        for (var text = MetadataTokens.UserStringHandle(1); !text.IsNil; text = code.GetNextHandle(text)) yield return code.GetUserString(text);
    }
}
