using System.Reflection.Metadata;
using System.Reflection.Metadata.Ecma335;
using System.Reflection.PortableExecutable;
using System.Text.RegularExpressions;
using MirelQuorin.Backend;

namespace MirelQuorin.Tests;

/// <summary>Error messages are hardly ever seen in development, so their texts are checked here.</summary>
public sealed partial class MessageTextTests
{
    [Theory]
    [InlineData(typeof(StartView))]
    [InlineData(typeof(ServerContext))]
    public void No_text_contains_an_escape_or_an_unfilled_placeholder(Type neighbour)
    {
        using var file = new PEReader(File.OpenRead(neighbour.Assembly.Location));
        var texts = Texts(file.GetMetadataReader()).Where(text => text.Any(letter => letter is >= 'ぁ' and <= '鿿')).ToList();
        Assert.NotEmpty(texts);
        // An escaped line break, or a placeholder that was never filled; "{0}" is filled in later.
        Assert.DoesNotContain(texts, PlaceholderPattern().IsMatch);
    }

    [GeneratedRegex(@"\\|\{[^0-9]")]
    private static partial Regex PlaceholderPattern();

    static IEnumerable<string> Texts(MetadataReader code)
    {
        for (var text = MetadataTokens.UserStringHandle(1); !text.IsNil; text = code.GetNextHandle(text)) yield return code.GetUserString(text);
    }
}
