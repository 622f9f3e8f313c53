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

    /// <summary>A text that is too long for one line breaks after the comma that is nearest to its middle.</summary>
    public static string InTwo(this string text, int longest)
    {
        if (text.Length <= longest || text.Contains('\n')) return text;
        var comma = Enumerable.Range(0, text.Length).Where(i => text[i] == '、').OrderBy(i => Math.Abs(2 * i - text.Length)).FirstOrDefault(-1);
        return comma < 0 ? text : text.Insert(comma + 1, "\n");
    }

    /// <summary>A short text reads better when each sentence has its line.</summary>
    public static string BySentence(this string text) => text.Contains('\n') ? text : text.Replace("。", "。\n").Replace("。\n」", "。」").TrimEnd();
}
