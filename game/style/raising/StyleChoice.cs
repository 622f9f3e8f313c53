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

    /// <summary>Makes it the current one, or the first of all if there is no such Style any more.</summary>
    public StyleEntity.StyleInfo? Recall()
    {
        var (id, copy) = (Settings.Player.Get(styleKey, None), Settings.Player.Get(copyKey, None));
        var styles = ApiCommonDto.userStyleInfo!.style_list;
        var style = styles.Find(style => style.style_id == id && style.user_style_id == copy) ?? styles.FirstOrDefault();
        StyleSceneManager.CurrentStyleInfo = style;
        return style;
    }
}
