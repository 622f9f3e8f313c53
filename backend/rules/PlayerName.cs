using System.Globalization;

namespace MirelQuorin.Backend;

/// <summary>What a player may be called: a name that others can read.</summary>
static class PlayerName
{
    /// <summary>As it was typed, without space around it.</summary>
    public static string Check(string typed)
    {
        var name = typed.Trim();
        if (TypedText.Seen(name) != name) throw new Refusal("見えない文字は、お名前に使えません。\n\n別の文字でお願いします。");
        return new StringInfo(name).LengthInTextElements is >= Limits.ShortestName and <= Limits.LongestName ? name : throw new Refusal(Limits.NameWanted);
    }

    /// <summary>The next best to one that was chosen by other rules, where nobody can type another.</summary>
    public static string Fit(string chosen)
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
