namespace MirelQuorin;

/// <summary>Extensions for optional parts of a screen, and for numbers and texts.</summary>
static class ViewExtensions
{
    public static void SetText(this Label? label, string? text)
    {
        if (label) label!.Text = text ?? "";
    }

    public static void Show(this Component? part, bool shown)
    {
        if (part) part!.Shown = shown;
    }

    public static void Show(this SceneObject? part, bool shown)
    {
        if (part) part!.Shown = shown;
    }

    /// <summary>Parses a level or a score, which travel as texts. Returns 0 if it can't be read.</summary>
    public static int ToInt(this string? text) => int.TryParse(text, out var number) ? number : 0;

    /// <summary>Formats a count with separators for thousands. Returns a dash for a score or a price that is still 0.</summary>
    public static string WithCommasOrDash(this string? text) => text.ToInt() is > 0 and var number ? $"{number:#,0}" : "-";

    /// <summary>The same for values that are shown even if they are 0. A text that isn't a whole number is returned unchanged.</summary>
    public static string WithCommas(this string? text) => int.TryParse(text, out var number) ? $"{number:#,0}" : text ?? "";

    /// <summary>
    /// Breaks a text that is too long for one line: between two sentences if both fit, otherwise after the comma that is nearest to its middle.
    /// </summary>
    public static string BreakInTwo(this string text, int longest)
    {
        if (text.Length <= longest || text.Contains('\n')) return text;
        var ends = Enumerable.Range(1, text.Length - 1).OrderBy(end => Math.Abs(2 * end - text.Length)).ToList();
        var end = ends.Find(end => text[end - 1] == '。' && Math.Max(end, text.Length - end) <= longest);
        if (end == 0) end = ends.Find(end => text[end - 1] == '、');
        return end == 0 ? text : text.Insert(end, "\n");
    }

    /// <summary>Puts each sentence on a line of its own.</summary>
    public static string BreakSentences(this string text) => text.Replace("。", "。\n").Replace("。\n」", "。」").Replace("\n\n", "\n").TrimEnd();
}
