namespace MirelQuorin;

/// <summary>The three colours, by which pictures of the theme are named: mark_red, card_blue, skill_green …</summary>
static class StyleColour
{
    static readonly string[] names = ["red", "blue", "green"];

    public static string Name(int styleTypeId) => names[Math.Clamp(styleTypeId, 1, names.Length) - 1];

    public static Picture? Sheet(string kind, int styleTypeId) => Resources.GetSprite(ResourcesConstants.TEXTURE_ATLAS_PARTS, $"{kind}_{Name(styleTypeId)}");

    /// <summary>Of a filter: all, or one colour.</summary>
    public static int Choices => 1 + names.Length;

    /// <summary>What a filter lets pass: 0 all, 1 to 3 one colour.</summary>
    public static bool Passes(int filter, int styleTypeId) => filter == 0 || filter <= names.Length && styleTypeId == filter;

    /// <summary>The ids of Styles carry their colour; 0 for anything else.</summary>
    public static int OfStyle(string? styleId) => styleId is { Length: 8 } ? styleId[6] - '0' : 0;
}
