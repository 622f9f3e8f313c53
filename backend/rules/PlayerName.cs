using System.Globalization;
using System.Text;

namespace MirelQuorin.Backend;

/// <summary>What a player may be called: a name that others can see, and that turns no line around.</summary>
static class PlayerName
{
    const int Shortest = 2, Longest = 12;

    /// <summary>Letters by their kind, yet nothing is drawn for them.</summary>
    static readonly HashSet<int> blanks = [0x034f, 0x115f, 0x1160, 0x17b4, 0x17b5, 0x2800, 0x3164, 0xffa0, Rune.ReplacementChar.Value];

    /// <summary>As it was typed, without space around it.</summary>
    public static string Check(string typed)
    {
        var name = typed.Trim();
        if (Seen(name) != name) throw new Refusal("見えない文字は、お名前に使えません。\n\nべつの文字でお願いします。");
        return new StringInfo(name).LengthInTextElements is >= Shortest and <= Longest ? name : throw new Refusal("2文字以上12文字以内で\n入力してください。");
    }

    /// <summary>The next best to one that was chosen by other rules, where nobody can type another.</summary>
    public static string Fit(string chosen)
    {
        var letters = new StringInfo(Seen(chosen).Trim());
        return letters.LengthInTextElements switch
        {
            < Shortest => letters.String + "座長",
            > Longest => letters.SubstringByTextElements(0, Longest),
            _ => letters.String,
        };
    }

    /// <summary>What is left of it for the eye. A mark needs a letter before it.</summary>
    static string Seen(string name) => string.Concat(name.EnumerateRunes().Where(letter => !IsUnseen(letter)).SkipWhile(IsMark));

    static bool IsUnseen(Rune letter) => blanks.Contains(letter.Value) || Rune.GetUnicodeCategory(letter) is UnicodeCategory.Control
        or UnicodeCategory.Format or UnicodeCategory.LineSeparator or UnicodeCategory.ParagraphSeparator or UnicodeCategory.OtherNotAssigned;

    static bool IsMark(Rune letter) =>
        Rune.GetUnicodeCategory(letter) is UnicodeCategory.NonSpacingMark or UnicodeCategory.SpacingCombiningMark or UnicodeCategory.EnclosingMark;
}
