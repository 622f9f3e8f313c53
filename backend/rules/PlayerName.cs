using System.Globalization;

namespace MirelQuorin.Backend;

/// <summary>The rules for players' names, which other players must be able to read.</summary>
static class PlayerName
{
    /// <summary>Returns a typed name without surrounding space, or refuses it.</summary>
    public static string Check(string typed)
    {
        var name = typed.Trim();
        if (TypedText.Seen(name) != name) throw new RefusedException("見えない文字は、お名前に使えません。\n\n別の文字でお願いします。");
        return new StringInfo(name).LengthInTextElements is >= Limits.ShortestName and <= Limits.LongestName
            ? name : throw new RefusedException(Limits.NameMessage);
    }

    /// <summary>Returns the closest valid name. For names that were chosen at a storefront and can't be changed in the game.</summary>
    public static string MakeValid(string chosen)
    {
        var letters = new StringInfo(TypedText.Seen(chosen).Trim());
        return letters.LengthInTextElements switch
        {
            < Limits.ShortestName => letters.String + "座長",
            > Limits.LongestName => letters.SubstringByTextElements(0, Limits.LongestName),
            _ => letters.String,
        };
    }
}
