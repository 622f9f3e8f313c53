using System.Xml.Linq;

namespace MirelQuorin.Artist;

/// <summary>The colours in theme.xml, which the artist shares with the screens, by their names: "#gold".</summary>
static class ThemeColors
{
    public static readonly Dictionary<string, string> All = XElement.Load(Path.Combine(GameFolder.Root, "screens", "theme.xml"))
        .Element("colors")!.Attributes().ToDictionary(color => "#" + color.Name.LocalName, color => color.Value);
}
