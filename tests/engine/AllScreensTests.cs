using System.Xml.Linq;
using Engine;
using MirelQuorin.Desktop;

namespace MirelQuorin.Tests;

public class AllScreensTests
{
    /// <summary>Wrong names never reach a player.</summary>
    [Fact]
    public void Every_screen_names_only_what_there_is() => Offscreen.Do(_ =>
    {
        var pictures = Path.Combine(House.Content, "ui");
        Assert.True(Directory.Exists(pictures), "The pictures aren't drawn yet: ./test draws them, and so does the artist alone.");
        foreach (var archive in Directory.GetFiles(pictures, "*.aba")) Pictures.AddTheme(archive);
        SoundManager.BuiltInFolder = House.Content;

        using var check = new ScreenCheck();
        Screens.Open(House.Screens, typeof(EnvironmentManager).Assembly, typeof(Launcher).Assembly, typeof(Gallery).Assembly);
        Screens.Include(Path.Combine(House.Root, "desktop"));
        foreach (var folder in new[] { "gallery", "book" }) Screens.Include(Path.Combine(House.Root, "tools", folder));
        var parts = Screens.Files.Values.SelectMany(path => XDocument.Load(path).Root!.Descendants()).Select(element => element.Name.LocalName).ToHashSet();
        foreach (var screen in Screens.Files.Keys.Where(screen => !parts.Contains(screen)).Order().ToList()) check.Build(screen);
        Assert.True(check.Faults.Count == 0, string.Join('\n', check.Faults));
    });
}
