/*
 * Fills one row for a product, and makes it the chosen one when it is tapped. The tap stores the
 * product's id in ShopView, opens its details there and moves the select frame to this row.
 */
namespace MirelQuorin;

/// <summary>A product, on the shelf or on the bill of the confirmation.</summary>
public sealed class ShopIconPanel : Component
{
    CommonImage _iconImageObject;
    CommonImage? _itemNumIconImageObject;
    SceneObject _selectFrameImage;
    Label _nameText;
    Label? _numText, _buyNumText;
    UserShopDto.ShopInfo? _shopInfo;

    public void Init(UserShopDto.ShopInfo product)
    {
        _shopInfo = product;
        _nameText.Text = product.item_name;
        // A limit of "0" means sold out; an empty limit means there is none.
        _iconImageObject.Object.Grey = product.limit_count == "0";
        Object.State = product.limit_count == "0" ? "sold" : "";
        // The template decides the kind of row: one with a count label shows the chosen count,
        // otherwise the price.
        if (_buyNumText) _buyNumText.SetText("×" + ShopView.Instance._buyCount.WithCommas());
        else if (_numText)
        {
            _numText.SetText(product.price.WithCommas());
            // Compares the price of one piece: 50 held against 80 is dark red. If either number
            // can't be read, the colour stays normal.
            var tooExpensive = int.TryParse(product.item_count, out var held) && int.TryParse(product.price, out var price) && held < price;
            _numText!.Color = Rgba.Parse(tooExpensive ? CommonConstants.COLORCODE_DARKRED : CommonConstants.COLORCODE_WHITESMOKE);
        }
        if (_itemNumIconImageObject)
            _itemNumIconImageObject!.SetImage((int)FileType.Item, product.item_id, $"{product.item_type_id}", FileConstants.FILE_OPTION_S, true);
        _iconImageObject.SetImage(product.file_type_id, product.image_id, product.target_type_id, FileConstants.FILE_OPTION_SS, true);
        _selectFrameImage.Shown = ShopView.Instance._current_shop_id != "" && ShopView.Instance._current_shop_id == product.shop_id;
    }

    public void TapThis()
    {
        if (_shopInfo == null) return;
        SoundManager.Tap();
        ShopView.Instance._current_shop_id = _shopInfo.shop_id;
        ShopView.Instance.DetailPanelInit(_shopInfo);
        // Clears the frames of all rows, this one too, so it must come before Show.
        ShopView.Instance.ResetAllIconSelectFrame();
        _selectFrameImage.Show();
        Object.Play("rise");
    }

    public void OffSelectFrameImage() => _selectFrameImage.Hide();
}
