namespace MirelQuorin;

/// <summary>A name plate for a Style: stars, colour, Style and character.</summary>
public sealed class StylePlate : Component
{
    Image _stars, _mark;
    Label _styleName, _charaName;

    /// <summary>Shows a Style, or hides the plate if there is none.</summary>
    public void Init(StyleEntity.StyleInfo? style)
    {
        Object.Shown = style != null;
        if (style == null) return;
        _stars.Picture = RarityStars.Small($"{style.rarity}");
        _mark.Picture = StyleColour.PictureOf("mark", style.style_type_id);
        (_styleName.Text, _charaName.Text) = (style.style_name, style.chara_name);
    }
}
