/*
 * Shows one product with the total for the count in ShopView, and hands the answer back to
 * ShopView, which closes the panel and sends the purchase.
 */
namespace MirelQuorin;

/// <summary>Asks for confirmation before something is exchanged, with the product on a bill.</summary>
public sealed class ShopConfirmPanel : SingletonComponentFast<ShopConfirmPanel>
{
    Template _ObjectListPanelTemplate;
    Label _total;
    CommonImage _currency;

    public void Init(UserShopDto.ShopInfo product)
    {
        _ObjectListPanelTemplate.Fill([product], (ShopIconPanel row, UserShopDto.ShopInfo one) => row.Init(one));
        // The cast comes before the multiplication, because 3,000,000 * 1,000 would overflow an
        // int.
        _total.Text = $"{(long)product.price.ToInt() * ShopView.Instance._buyCount.ToInt():#,0}";
        _currency.SetImage((int)FileType.Item, product.item_id, $"{product.item_type_id}", FileConstants.FILE_OPTION_S, true);
    }

    public void OKButton() => ShopView.Instance.OnClickConfirmPanelOK();
    public void CancelButton() => ShopView.Instance.OnClickConfirmPanelCancel();
}
