/*
 * Builds the game's screens offscreen and collects what they name in vain, then compares colours
 * in code with those of the theme. Both tests open the screens first, because names are looked up
 * in what has been opened. Faults are gathered and reported together, so that one run shows the
 * whole list.
 */
using System.Xml.Linq;
using Engine;
using MirelQuorin.Desktop;

namespace MirelQuorin.Tests;

public class AllScreensTests
{
    /// <summary>Finds wrong names in screens before a player does.</summary>
    [Fact]
    public void Every_screen_names_only_what_there_is() => Offscreen.Do(_ =>
    {
        var pictures = Path.Combine(Installation.Content, "ui");
        Assert.True(Directory.Exists(pictures), "The pictures aren't drawn yet: ./test draws them, and so does the artist alone.");
        // The themes and the sound folder are set before a screen is built, as screens may name
        // pictures and sounds from them.
        foreach (var archive in Directory.GetFiles(pictures, "*.aba")) Pictures.AddTheme(archive);
        SoundManager.BuiltInFolder = Installation.Content;

        using var check = new ScreenCheck();
        Screens.Open(Installation.Screens, typeof(EnvironmentManager).Assembly, typeof(Launcher).Assembly, typeof(Gallery).Assembly);
        Screens.AddFolder(Path.Combine(Installation.Root, "desktop"));
        foreach (var folder in new[] { "gallery", "book" }) Screens.AddFolder(Path.Combine(Installation.Root, "tools", folder));
        // An element that has the name of a screen file uses that screen as a part. Such parts are
        // left out below and are built within the screens that contain them.
        var parts = Screens.Files.Values.SelectMany(path => XDocument.Load(path).Root!.Descendants()).Select(element => element.Name.LocalName).ToHashSet();
        foreach (var screen in Screens.Files.Keys.Where(screen => !parts.Contains(screen)).Order().ToList()) check.Build(screen);
        Assert.True(check.Faults.Count == 0, string.Join('\n', check.Faults));
    });

    /// <summary>Code has colours of its own for values that are too low or have grown. They must match those of the theme.</summary>
    [Fact]
    public void Code_and_theme_mean_the_same_colours() => Offscreen.Do(_ =>
    {
        Screens.Open(Installation.Screens, typeof(EnvironmentManager).Assembly);
        // The query yields a message for each pair that differs, so an empty result means that the
        // colours match.
        Assert.Empty(
            from pair in new (string Name, string Code)[]
            {
                ("up", CommonConstants.COLORCODE_SKYBLUE), ("ivory", CommonConstants.COLORCODE_WHITESMOKE), ("red", CommonConstants.COLORCODE_DARKRED),
                ("gold", CommonConstants.COLORCODE_DARKORANGE), ("wheat", CommonConstants.COLORCODE_WHEAT), ("wine", CommonConstants.COLORCODE_INDIGO),
            }
            where Rgba.Parse(pair.Name) != Rgba.Parse(pair.Code)
            select $"theme.xml: {pair.Name} has to be {pair.Code}, as the COLORCODEs of contract/CommonConstants.cs say");
    });
}
