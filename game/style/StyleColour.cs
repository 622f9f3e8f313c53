namespace MirelQuorin;

/// <summary>The three colours of Styles, which are also part of the names of theme pictures: mark_red, card_blue, skill_green …</summary>
static class StyleColour
{
    static readonly string[] names = ["red", "blue", "green"];

    public static string Name(int styleTypeId) => names[Math.Clamp(styleTypeId, 1, names.Length) - 1];

    public static Picture? PictureOf(string kind, int styleTypeId) => Resources.GetSprite(ResourcesConstants.TEXTURE_ATLAS_PARTS, $"{kind}_{Name(styleTypeId)}");

    /// <summary>Whether a filter shows a colour: 0 shows all, 1 to 3 one colour.</summary>
    public static bool MatchesFilter(int filter, int styleTypeId) => filter == 0 || styleTypeId == filter;

    /// <summary>The colour in a Style's id; 0 for any other id.</summary>
    public static int OfStyle(string? styleId) => styleId is { Length: 8 } ? styleId[6] - '0' : 0;
}
