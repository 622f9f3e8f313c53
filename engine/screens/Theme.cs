using System.Xml;
using System.Xml.Linq;

namespace Engine;

/// <summary>The colours and looks that all screens share, from <c>theme.xml</c>.</summary>
public static class Theme
{
    public static Dictionary<string, Ink> Colors { get; } = [];
    internal static Dictionary<string, List<(string Word, string Value)>> Looks { get; } = [];

    internal static void Read(string path)
    {
        Colors.Clear();
        Looks.Clear();
        if (!File.Exists(path)) return;
        try
        {
            foreach (var element in XDocument.Load(path, LoadOptions.SetLineInfo).Root!.Elements())
                if (element.Name.LocalName == "colors")
                    foreach (var colour in element.Attributes()) Colors[colour.Name.LocalName] = Ink.Parse(colour.Value);
                else if (!Looks.TryAdd(element.Name.LocalName, [.. Words(element)]))
                    Screens.Fault($"theme.xml:{((IXmlLineInfo)element).LineNumber}", $"{element.Name} is there twice");
        }
        catch (Exception fault) when (fault is XmlException or FormatException or IOException)
        {
            Screens.Fault("theme.xml", fault.Message);
        }
    }

    /// <summary>A look may build on others: <c>style="primary"</c>.</summary>
    static IEnumerable<(string, string)> Words(XElement element)
    {
        foreach (var attribute in element.Attributes())
            if (attribute.Name.LocalName != "style") yield return (attribute.Name.LocalName, attribute.Value);
            else foreach (var style in attribute.Value.Split(' '))
                if (Looks.TryGetValue(style, out var look)) foreach (var word in look) yield return word;
                else Screens.Fault($"theme.xml:{((IXmlLineInfo)element).LineNumber}", $"no look {style} above this one");
    }
}
