namespace MirelQuorin;

/// <summary>A tab of the exchange with the name and currency of its products.</summary>
public sealed class ShopTab : Component
{
    Toggle _cloth;
    Label _caption;
    CommonImage _currency;

    public bool IsOn => _cloth.On;

    public void Init(UserShopDto.ShopGroupInfo group, bool isOn)
    {
        _caption.Text = group.shop_group_name;
        _currency.SetImage((int)FileType.Item, group.item_id, $"{group.item_type_id}", FileConstants.FILE_OPTION_S, true);
        _cloth.On = isOn;
    }

    /// <summary>Sets the colour of the caption. The open tab doesn't show its currency, because the header does.</summary>
    public void ChangeCaptionColor(Rgba color)
    {
        _caption.Color = color;
        _currency.Shown = !IsOn;
    }

    public void OnChange(bool on) => ShopView.Instance.OnSelectTab(this);
}
