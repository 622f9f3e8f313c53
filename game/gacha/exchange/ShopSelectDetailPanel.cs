/*
 * Shows one product and lets the player set how many to buy. Init and the long-tap buttons change
 * _tapCount, and SetCounterValues turns it into a valid count, the total and the state of the buy
 * button. It also writes the count to ShopView, where the confirmation and the purchase read it.
 */
namespace MirelQuorin;

/// <summary>The details of the chosen product, with its count and total price.</summary>
public sealed class ShopSelectDetailPanel : SingletonComponentFast<ShopSelectDetailPanel>
{
    CommonImage _iconObject, _itemPriceIconImage, _itemStockIconImage;
    Label _itemNameText, _itemPriceText, _itemDueText, _itemDueLimitText, _descriptionText, _setCountText, _stockText;
    /// <summary>
    /// A fraction, since the buttons add float steps; the whole part is what counts, so 2.6 buys 2.
    /// </summary>
    float _tapCount = 1;
    UserShopDto.ShopInfo? _shopInfo;
    LongTapCheck _downButton, _upButton;
    SceneObject _BuyButton;

    public UserShopDto.ShopInfo? Product => _shopInfo;

    public void Init(UserShopDto.ShopInfo product)
    {
        _shopInfo = product;
        (_itemNameText.Text, _itemPriceText.Text) = (product.item_name, product.price.WithCommas());
        _itemDueLimitText.Text = string.IsNullOrEmpty(product.limit_count) ? "無制限"
            : $"あと<color={CommonConstants.COLORCODE_DARKORANGE}>{product.limit_count.WithCommas()}</color>個";
        (_itemDueText.Text, _descriptionText.Text) = (product.period_text, product.description.BreakSentences());
        _downButton._longTapDelegate = _upButton._longTapDelegate = CountDelta;
        // Hidden first, because SetCounterValues returns early if the price or the stock can't be
        // read, and the button must then stay hidden.
        _BuyButton.Hide();
        _tapCount = 1;
        SetCounterValues();
        _iconObject.SetImage(product.file_type_id, product.image_id, product.target_type_id, FileConstants.FILE_OPTION_SS, true);
        foreach (var currency in new[] { _itemPriceIconImage, _itemStockIconImage })
            currency.SetImage((int)FileType.Item, product.item_id, $"{product.item_type_id}", FileConstants.FILE_OPTION_S, true);
        CommonView.Instance.ShowItemCount(product.item_id, product.item_type_id);
    }

    /// <summary>Shows an empty panel, if no product is chosen.</summary>
    public void InitEmpty()
    {
        _shopInfo = null;
        _itemNameText.Text = _itemPriceText.Text = _itemDueText.Text = _descriptionText.Text = "";
        _itemDueLimitText.Text = "無制限";
        _tapCount = 1;
        SetCounterValues();
    }

    public void SetCounterValues()
    {
        // Going below 1 returns to 1. The texts set here remain if the method returns early below;
        // otherwise they are overwritten.
        if (_tapCount < 1)
        {
            _tapCount = 1;
            (_stockText.Text, _setCountText.Text) = ($"<color={CommonConstants.COLORCODE_DARKRED}>0</color>", "1");
            _BuyButton.Hide();
        }
        _tapCount = Math.Min(_tapCount, Limits.MaxPurchase);
        // A missing, unreadable or negative limit counts as no limit of its own, which leaves
        // MaxPurchase.
        var limit = int.TryParse(_shopInfo?.limit_count, out var left) && left >= 0 ? left : Limits.MaxPurchase;
        // With 3 left, 5.4 becomes 3, while 3.7 stays, as its whole part fits. With 0 left the
        // count becomes 0, which is never affordable.
        if (limit < (int)_tapCount) _tapCount = limit;
        if (_shopInfo == null || !int.TryParse(_shopInfo.item_count, out var held) || !int.TryParse(_shopInfo.price, out var price)) return;
        var count = (int)_tapCount;
        // The total can be too large for an int.
        var total = (long)price * count;
        var affordable = count > 0 && total <= held;
        _setCountText.Text = $"{count:#,0}";
        _stockText.Text = affordable ? $"{total:#,0}" : $"<color={CommonConstants.COLORCODE_DARKRED}>{total:#,0}</color>";
        _BuyButton.Shown = affordable;
        ShopView.Instance._buyCount = $"{count}";
    }

    public void CountDelta(float step)
    {
        _tapCount += step;
        SetCounterValues();
    }

    public void ClearCountAndDisableBuyButton()
    {
        _tapCount = 1;
        SetCounterValues();
        // Must follow SetCounterValues, which may show the button again.
        _BuyButton.Hide();
        Object.Play("next");
    }

    public void OnBuyButton()
    {
        if (_shopInfo != null && ClickManager.TryTap()) ShopView.Instance.ConfirmPanelInit(_shopInfo);
    }
}
