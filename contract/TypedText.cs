using System.Globalization;
using System.Text;

namespace MirelQuorin;

/// <summary>
/// Letters that nobody sees, or that turn a line around, have no place in a name; wide ones are as good as others in a code.
/// </summary>
public static class TypedText
{
    /// <summary>Letters by their kind, yet nothing is drawn for them.</summary>
    static readonly HashSet<int> blanks = [0x034f, 0x115f, 0x1160, 0x17b4, 0x17b5, 0x2800, 0x3164, 0xffa0, Rune.ReplacementChar.Value];

    /// <summary>What is left of a name for the eye. A mark needs a letter before it.</summary>
    public static string Seen(string name) => string.Concat(name.EnumerateRunes().Where(letter => !IsUnseen(letter)).SkipWhile(IsMark));

    /// <summary>Wide letters and digits, as a Japanese keyboard gives them, in the form in which codes and numbers are written.</summary>
    public static string Narrow(string typed) =>
        string.Concat(typed.Select(letter => letter is >= '！' and <= '～' ? (char)(letter - '！' + '!') : letter)).Trim();

    static bool IsUnseen(Rune letter) => blanks.Contains(letter.Value) || Rune.GetUnicodeCategory(letter) is UnicodeCategory.Control
        or UnicodeCategory.Format or UnicodeCategory.LineSeparator or UnicodeCategory.ParagraphSeparator or UnicodeCategory.OtherNotAssigned;

    static bool IsMark(Rune letter) =>
        Rune.GetUnicodeCategory(letter) is UnicodeCategory.NonSpacingMark or UnicodeCategory.SpacingCombiningMark or UnicodeCategory.EnclosingMark;
}
