namespace MirelQuorin;

/// <summary>Says who stands there: stars, colour, role and name.</summary>
public sealed class StylePlate : Component
{
    static readonly string[] marks = ["mark_red", "mark_blue", "mark_green"];

    Image _stars, _mark;
    Label _styleName, _charaName;

    /// <summary>Nobody: there is no plate.</summary>
    public void Init(StyleEntity.StyleInfo? style)
    {
        Object.Shown = style != null;
        if (style == null) return;
        _stars.Picture = Resources.LoadSprite("Texture/Gacha/AtlasGacha", $"gacha_rare_{style.rarity}");
        _mark.Picture = Resources.LoadSprite("Texture/Common/AtlasParts", marks[Math.Clamp(style.style_type_id, 1, 3) - 1]);
        (_styleName.Text, _charaName.Text) = (style.style_name, style.chara_name);
    }
}
