/*
 * Sets up a button from a draw and its group, then decides on a tap how the draw is paid. Init has
 * to run first, because it stores the draw, the price and the half-price flag that the tap
 * handlers read. A tap leads to PurchaseBuy for ITEM_MONEY_ID and otherwise to ConfirmDraw, which
 * compares the price with what the player holds. Popups then lead on to the draw, the shop or a
 * cancel.
 */
namespace MirelQuorin;

/// <summary>A button to draw, with the number of rewards and the price. If the player can't pay, no request is sent to the server.</summary>
public sealed partial class GachaExecButtonObject : Component
{
    const string Atlas = "Texture/Gacha/AtlasGachaButton";

    SceneObject _DrawButton, _ButtonImage, _ButtonFinImage, _PriceFree, _DmmPoint, _HalfPrice;
    Label _ExecCount, _PriceText;
    CommonImage _CostIcon;
    Image _NijiCoin;

    /// <summary>The picture of the button. Special draws append a suffix of their own.</summary>
    public string _SpriteImage { get; set; } = "gacha_btn_blue_s";

    /// <summary>Null if the draw at half price is used up.</summary>
    UserGachaDto.GachaInfo? _gachaInfo;
    UserGachaDto.GachaGroupInfo _gachaGroupInfo;
    int _price;

    /// <summary>Whether this is the draw at half price.</summary>
    bool half;

    public void Init(UserGachaDto.GachaGroupInfo group, UserGachaDto.GachaInfo gacha, bool harfFlag)
    {
        (_gachaGroupInfo, half) = (group, harfFlag);
        // In the tutorial this is the only button, so the Enter key presses it.
        _DrawButton.Key = GachaSceneManager.IsTutorial ? Key.Enter : Key.None;
        // Only the default blue picture turns red for several draws; a picture set from outside
        // keeps its own colour.
        var many = _SpriteImage == "gacha_btn_blue_s" && gacha.exec_count != 1;
        // A button_file takes precedence over the red picture and is appended to _SpriteImage as a
        // suffix.
        var spriteName = !string.IsNullOrEmpty(gacha.button_file) ? _SpriteImage + gacha.button_file : many ? "gacha_btn_red_s" : _SpriteImage;
        if (Resources.GetSprite(Atlas, spriteName) is { } sprite) _ButtonImage.Background = new(null, sprite);
        _ButtonImage.State = spriteName == "gacha_btn_red_s" ? "gold" : "";
        _ButtonFinImage.Shown = harfFlag && group.harf_ticket_count <= 0;
        _HalfPrice.Shown = harfFlag && !_ButtonFinImage.Shown;
        // Null makes later taps end after the sound. The early return below leaves price and texts
        // as they were.
        _gachaInfo = _ButtonFinImage.Shown ? null : gacha;
        if (_ButtonFinImage.Shown) return;

        ShowCurrency(gacha);
        _ButtonImage.Grey = gacha.disable_flag == "1";
        _ExecCount.Text = $"{gacha.exec_count}連召喚";
        // Integer division rounds down: 5 becomes 2, and 1 becomes 0, which then counts as free.
        _price = harfFlag ? gacha.price / 2 : gacha.price;
        _PriceText.Text = _price == 0 ? "" : $"{_price}";
        _PriceFree.Shown = _price == 0;
    }

    void ShowCurrency(UserGachaDto.GachaInfo gacha)
    {
        var isPlatformCurrency = gacha.item_id == CommonConstants.ITEM_MONEY_ID;
        _DmmPoint.Shown = isPlatformCurrency && EnvironmentManager.PlatformId == PlatformType.DMM;
        _NijiCoin.Shown = isPlatformCurrency && EnvironmentManager.PlatformId == PlatformType.Niji;
        _CostIcon.Shown = !isPlatformCurrency;
        if (!isPlatformCurrency) _CostIcon.SetImage((int)FileType.Item, gacha.item_id, $"{gacha.item_type_id}", FileConstants.FILE_OPTION_S, true);
    }

    public void OnGachaExecButton()
    {
        SoundManager.Tap();
        if (_gachaInfo is not { } gacha) return;
        if (gacha.disable_flag == "1") CommonLoading.Instance.Notice(gacha.disable_message);
        else if (gacha.item_id == CommonConstants.ITEM_MONEY_ID)
        {
            // Remembered here because this path doesn't go through GachaExecution, which sets it
            // for other currencies. GachaView.Init reads it to show the same draw again.
            GachaView._gachaGroupId = gacha.gacha_group_id;
            // Only Niji on Android asks for confirmation here; other combinations go straight to
            // PurchaseBuy.
            if (EnvironmentManager.PlatformId == PlatformType.Niji && EnvironmentManager.PlayerType == PlayerType.Android)
                ShowPopup($"{gacha.exec_count}連召喚\n\nにじコイン\n消費数：{_price}", PurchaseBuy, GachaExecCancel);
            else PurchaseBuy();
        }
        else ConfirmDraw(gacha, Possessions.AmountOf(gacha.item_id));
    }

    void ConfirmDraw(UserGachaDto.GachaInfo gacha, int held)
    {
        // Holding exactly the price is enough: with 300 held and a price of 300, the last popup
        // shows 300 → 0.
        if (held < _price)
        {
            const string missing = $"<color={SystemPopup.Shortage}>必要な所持数が不足しています。</color>";
            var few = $"<color={CommonConstants.COLORCODE_DARKRED}>{held}</color>";
            var body = $"{gacha.exec_count}連召喚\n\n{gacha.item_name}\n消費数：{_price}\n所持数：{few}\n\n{missing}";
            // Only the two money items offer the way to the shop; for others the popup just
            // reports the shortage.
            if (gacha.item_id is CommonConstants.ITEM_CHARGE_MONEY_ID or CommonConstants.ITEM_FREE_MONEY_ID)
                ShowPopup(body + "\nショップにて購入しますか？", ShopOpen, GachaExecCancel);
            else ShowPopup(body, GachaExecCancel);
        }
        else if (_price == 0)
        {
            // A free draw starts without a popup, so the arrow pointing at the button is hidden
            // here.
            if (GachaSceneManager.IsTutorial) GachaSceneManager.Instance.Arrow.Hide();
            GachaView.Instance.GachaExecution(gacha, half);
        }
        else ShowPopup($"{gacha.exec_count}連召喚\n\n{gacha.item_name}\n消費数：{_price}\n\n{held}  →  {held - _price}\n\n召喚しますか？", GachaExecOK, GachaExecCancel);
    }

    static void ShowPopup(string body, Action main, Action? sub = null) => CommonLoading.Instance.SystemPopup("確認", body, main, sub);

    public void GachaExecOK()
    {
        // The request carries the half flag but not _price, which serves only the display and the
        // check made before.
        if (ClickManager.TryTap()) GachaView.Instance.GachaExecution(_gachaInfo!, half);
    }

    public void GachaExecCancel() => SoundManager.Tap();

    public void ShopOpen()
    {
        if (ClickManager.TryTap()) CommonView.Instance.OpenPurchaseView();
    }
}
