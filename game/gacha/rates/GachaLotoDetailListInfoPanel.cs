/*
 * Fills a row with a reward's name, rate and icon, and opens the details if it is a Style. The
 * public Init overloads reduce a Style, a piece of equipment or an item to names for the private
 * one, which does the display.
 */
namespace MirelQuorin;

/// <summary>A row for a possible reward.</summary>
public sealed class GachaLotoDetailListInfoPanel : Component
{
    CommonImage _imageIconObject;
    Label _name, _itemName, _rate;
    SceneObject _detailButton;
    UserGachaDto.GachaLotoInfo _info;
    StyleEntity.StyleInfo? _styleInfo;

    public void Init(UserGachaDto.GachaLotoInfo lot, StyleEntity.StyleInfo style)
    {
        // Only this overload keeps its object. In rows for equipment and items the field stays
        // null, so OnDetailButton does nothing there.
        _styleInfo = style;
        Init(lot, style.style_name, style.chara_name);
    }

    public void Init(UserGachaDto.GachaLotoInfo lot, EquipmentEntity.EqInfo eq) => Init(lot, eq.eq_name, "");
    public void Init(UserGachaDto.GachaLotoInfo lot, ItemEntity.ItemInfo item) => Init(lot, item.item_name, "");

    void Init(UserGachaDto.GachaLotoInfo lot, string name, string charaName)
    {
        _info = lot;
        (_name.Text, _itemName.Text, _rate.Text) = (name, charaName, lot.rate + "%");
        Object.State = "";
        _itemName.Shown = charaName != "";
        _imageIconObject.SetImage(lot.reward_info.reward_type_id, lot.reward_info.reward_id, FileConstants.FILE_OPTION_SS, true);
        _detailButton.Shown = lot.reward_info.reward_type_id == (int)RewardType.STYLE;
    }

    internal bool IsOf(StyleEntity.StyleInfo style) => _styleInfo == style;

    public void OnDetailButton()
    {
        // The null check comes first, so a row without a Style never calls TryTap.
        if (_styleInfo != null && ClickManager.TryTap()) GachaView.Instance.OpenGachaStylePanel(_styleInfo);
    }
}
