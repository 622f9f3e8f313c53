using System.Globalization;

namespace MirelQuorin.Backend;

/// <summary>What a player may be called: a name that others can read.</summary>
static class PlayerName
{
    const int Shortest = 2, Longest = 12;

    /// <summary>As it was typed, without space around it.</summary>
    public static string Check(string typed)
    {
        var name = typed.Trim();
        if (Letters.Seen(name) != name) throw new Refusal("見えない文字は、お名前に使えません。\n\nべつの文字でお願いします。");
        return new StringInfo(name).LengthInTextElements is >= Shortest and <= Longest ? name : throw new Refusal("2文字以上12文字以内で\n入力してください。");
    }

    /// <summary>The next best to one that was chosen by other rules, where nobody can type another.</summary>
    public static string Fit(string chosen)
    {
        var letters = new StringInfo(Letters.Seen(chosen).Trim());
        return letters.LengthInTextElements switch
        {
            < Shortest => letters.String + "座長",
            > Longest => letters.SubstringByTextElements(0, Longest),
            _ => letters.String,
        };
    }
}
