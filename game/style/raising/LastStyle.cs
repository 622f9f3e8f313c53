namespace MirelQuorin;

/// <summary>Remembers the Style that a view showed last.</summary>
public sealed class LastStyle(string styleKey, string copyKey)
{
    const string None = "0";

    public void Remember(StyleEntity.StyleInfo style)
    {
        Settings.Player.Set(styleKey, style.style_id);
        Settings.Player.Set(copyKey, style.user_style_id);
        Settings.Player.Save();
    }

    /// <summary>
    /// Makes the remembered Style the current one. If it isn't offered, another copy of the same Style takes its place, or else the first one
    /// offered.
    /// </summary>
    public StyleEntity.StyleInfo? Restore(List<StyleEntity.StyleInfo> offered)
    {
        var (id, copy) = (Settings.Player.Get(styleKey, None), Settings.Player.Get(copyKey, None));
        var style = offered.Find(style => style.style_id == id && style.user_style_id == copy)
            ?? offered.Find(style => style.style_id == id) ?? offered.FirstOrDefault();
        StyleSceneManager.CurrentStyleInfo = style;
        return style;
    }
}
