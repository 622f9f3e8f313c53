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

    /// <summary>A short text reads better when each sentence has its line.</summary>
    public static string BySentence(this string text) => text.Contains('\n') ? text : text.Replace("。", "。\n").Replace("。\n」", "。」").TrimEnd();
}
