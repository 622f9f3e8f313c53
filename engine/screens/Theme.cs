/*
 * Rebuilds two shared tables from the theme's XML: colours by name, and styles as flat attribute
 * lists. Read goes through the elements once, in file order, and ReadAttributes copies from styles
 * already stored, so a base style must stand above its users.
 */
using System.Xml;
using System.Xml.Linq;

namespace Engine;

/// <summary>The colours and styles that all screens share, read from <c>theme.xml</c>.</summary>
public static class Theme
{
    public static Dictionary<string, Rgba> Colors { get; } = [];
    internal static Dictionary<string, List<(string Word, string Value)>> Styles { get; } = [];

    internal static void Read(XElement? theme)
    {
        Colors.Clear();
        Styles.Clear();
        // The list is built before TryAdd, so a style can't be based on itself. Of two with the
        // same name, the first stays.
        foreach (var element in theme?.Elements() ?? [])
            if (element.Name.LocalName == "colors") ReadColors(element);
            else if (!Styles.TryAdd(element.Name.LocalName, [.. ReadAttributes(element)])) Fault(element, $"{element.Name} is defined twice");
    }

    static void ReadColors(XElement element)
    {
        foreach (var colour in element.Attributes())
            try
            {
                Colors[colour.Name.LocalName] = Rgba.Parse(colour.Value);
            }
            catch (FormatException fault)
            {
                Fault(colour, fault.Message);
            }
    }

    /// <summary>Attributes of a style, with those of the styles it is based on: <c>style="primary"</c>.</summary>
    static IEnumerable<(string, string)> ReadAttributes(XElement element)
    {
        // Inherited words take the place of the style attribute, and duplicates stay: if a holds
        // size 1, style="a" size="2" yields size 1, then size 2.
        foreach (var attribute in element.Attributes())
            if (attribute.Name.LocalName != "style") yield return (attribute.Name.LocalName, attribute.Value);
            else foreach (var style in attribute.Value.Split(' '))
                if (Styles.TryGetValue(style, out var known)) foreach (var word in known) yield return word;
                else Fault(element, $"no style {style} above this one");
    }

    /// <summary>
    /// The line is 0 unless the XML was loaded with LoadOptions.SetLineInfo.
    /// </summary>
    static void Fault(IXmlLineInfo place, string what) => Screens.LogError($"theme.xml:{place.LineNumber}", what);
}
