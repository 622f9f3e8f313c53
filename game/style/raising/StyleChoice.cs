namespace MirelQuorin;

/// <summary>The Style that a view was about last. It comes back to it by itself.</summary>
public sealed class StyleChoice(string styleKey, string copyKey)
{
    const string None = "0";

    public void Remember(StyleEntity.StyleInfo style)
    {
        Settings.Player.Set(styleKey, style.style_id);
        Settings.Player.Set(copyKey, style.user_style_id);
        Settings.Player.Save();
    }

    /// <summary>
    /// Makes it the current one if the view offers it. Otherwise another copy of the same Style takes its place, or the first of all.
    /// </summary>
    public StyleEntity.StyleInfo? Recall(List<StyleEntity.StyleInfo> offered)
    {
        var (id, copy) = (Settings.Player.Get(styleKey, None), Settings.Player.Get(copyKey, None));
        var style = offered.Find(style => style.style_id == id && style.user_style_id == copy)
            ?? offered.Find(style => style.style_id == id) ?? offered.FirstOrDefault();
        StyleSceneManager.CurrentStyleInfo = style;
        return style;
    }
}
