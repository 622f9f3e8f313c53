using System.Text.RegularExpressions;
using MirelQuorin.Desktop;

namespace MirelQuorin.Tests;

/// <summary>Every path that the pages for newcomers name exists.</summary>
public partial class DocumentationLinkTests
{
    [Fact]
    public void Every_path_on_a_page_leads_somewhere() => Assert.Empty(
        from page in Directory.EnumerateFiles(Installation.Root, "*.md", SearchOption.AllDirectories)
        where !page.StartsWith(Path.Combine(Installation.Root, "out") + Path.DirectorySeparatorChar)
        from match in PathPattern().Matches(File.ReadAllText(page))
        let path = match.Groups["path"].Value
        where match.Value[0] == ']' ? !PathExists(Path.GetDirectoryName(page)!, path) : IsBroken(Path.GetDirectoryName(page)!, path)
        select $"{Path.GetRelativePath(Installation.Root, page)}: {path}");

    /// <summary>Words with a slash count as paths if they begin with an existing folder. Files below out/ are made at the first start.</summary>
    static bool IsBroken(string folder, string path)
    {
        var first = path[..path.IndexOf('/')];
        return first != "out" && new[] { folder, Installation.Root }.Where(from => PathExists(from, first)).ToList() is { Count: > 0 } roots
            && !roots.Exists(root => PathExists(root, path));
    }

    static bool PathExists(string folder, string path) => Path.Exists(Path.Combine(folder, path));

    [GeneratedRegex(@"\]\((?!https?:|#)(?<path>[^)#]+)[^)]*\)|`(\./)?(?<path>[\w.-]+/[\w./-]*)`")]
    private static partial Regex PathPattern();
}
