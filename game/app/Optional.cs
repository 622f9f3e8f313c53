namespace MirelQuorin;

/// <summary>For parts that not every screen has: what is missing is passed over.</summary>
static class Optional
{
    public static void Say(this Label? label, string? text)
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

    /// <summary>Levels and scores travel as texts. One that can't be read is 0.</summary>
    public static int Number(this string? text) => int.TryParse(text, out var number) ? number : 0;

    /// <summary>Thousands are parted wherever something is counted. A score or a price that is nothing yet is a dash.</summary>
    public static string Told(this string? text) => text.Number() is > 0 and var number ? $"{number:#,0}" : "-";

    /// <summary>The same for what travels as a text and is shown even if it is nothing. What is no whole number stays as it came.</summary>
    public static string Parted(this string? text) => int.TryParse(text, out var number) ? $"{number:#,0}" : text ?? "";

    /// <summary>
    /// A text that is too long for one line breaks between two sentences if both fit, and else after the comma that is nearest to its
    /// middle.
    /// </summary>
    public static string InTwo(this string text, int longest)
    {
        if (text.Length <= longest || text.Contains('\n')) return text;
        var ends = Enumerable.Range(1, text.Length - 1).OrderBy(end => Math.Abs(2 * end - text.Length)).ToList();
        var end = ends.Find(end => text[end - 1] == '。' && Math.Max(end, text.Length - end) <= longest);
        if (end == 0) end = ends.Find(end => text[end - 1] == '、');
        return end == 0 ? text : text.Insert(end, "\n");
    }

    /// <summary>A short text reads better when each sentence has its line.</summary>
    public static string BySentence(this string text) => text.Replace("。", "。\n").Replace("。\n」", "。」").Replace("\n\n", "\n").TrimEnd();
}
