using System.Globalization;
using System.Text;

namespace MirelQuorin;

/// <summary>
/// Checks and converts text that players type. Names mustn't contain invisible letters, or letters that reverse a line; full-width letters are
/// accepted in codes.
/// </summary>
public static class TypedText
{
    /// <summary>Characters that count as letters but are invisible.</summary>
    static readonly HashSet<int> blanks = [0x034f, 0x115f, 0x1160, 0x17b4, 0x17b5, 0x2800, 0x3164, 0xffa0, Rune.ReplacementChar.Value];

    /// <summary>Returns the visible part of a name. A combining mark needs a letter before it.</summary>
    public static string Seen(string name) => string.Concat(name.EnumerateRunes().Where(letter => !IsInvisible(letter)).SkipWhile(IsMark));

    /// <summary>Converts full-width letters and digits, which a Japanese keyboard produces, to ASCII, and removes invisible letters of a copied code.</summary>
    public static string ToHalfWidth(string typed) =>
        string.Concat(Seen(typed).Select(letter => letter is >= '！' and <= '～' ? (char)(letter - '！' + '!') : letter)).Trim();

    static bool IsInvisible(Rune letter) => blanks.Contains(letter.Value) || Rune.GetUnicodeCategory(letter) is UnicodeCategory.Control
        or UnicodeCategory.Format or UnicodeCategory.LineSeparator or UnicodeCategory.ParagraphSeparator or UnicodeCategory.OtherNotAssigned;

    static bool IsMark(Rune letter) =>
        Rune.GetUnicodeCategory(letter) is UnicodeCategory.NonSpacingMark or UnicodeCategory.SpacingCombiningMark or UnicodeCategory.EnclosingMark;
}
