/*
 * Fills whichever header controls exist with values from the server's user data or from
 * Possessions, and keeps the stamina display running between updates. Init loads the fixed icons;
 * SetHeader then writes the player's values, or the count of one chosen item, which Recount can
 * refresh later. SetStamina builds a clock and a one-second timer that advances it until it stops.
 * When the clock reports a change, or the game resumes, CommonView is asked to show the
 * possessions again.
 */
namespace MirelQuorin;

/// <summary>The header with the player's name and possessions. Each variant shows some of them.</summary>
public sealed class CommonHeader : Component
{
    Label? _Title, _Stamina, _MaxStamina, _StaminaTime, _UserName, _PlayerLv;
    AnimatedNumber? _Gold, _Money, _ItemCount;
    CommonImage? _StaminaIcon, _GoldIcon, _MoneyIcon, _ItemIcon;
    Gauge? _Exp;
    SceneObject? _ItemButton;
    LimitedView? _limitedView;

    /// <summary>The id of the item whose count is shown; "" until one is set.</summary>
    string item = "";

    Timer? _staminaObject;

    public void Init()
    {
        SetIcon(_MoneyIcon, CommonConstants.ITEM_FREE_MONEY_ID, FileConstants.FILE_OPTION_PLUS);
        SetIcon(_GoldIcon, CommonConstants.ITEM_GOLD_ID, FileConstants.FILE_OPTION_S);
        SetIcon(_StaminaIcon, CommonConstants.ITEM_STAMINA_ID, FileConstants.FILE_OPTION_PLUS);
    }

    static void SetIcon(CommonImage? icon, string itemId, string option)
    {
        // For items the "1" is the picture's subfolder. A variant without this icon is skipped.
        if (icon) icon!.SetImage((int)FileType.Item, itemId, "1", option, true);
    }

    public void SetTitle(string title) => _Title.SetText(title);

    /// <summary>The icon beside the item's count.</summary>
    public SceneObject Icon => _ItemIcon!.Object;

    /// <summary>
    /// Null until SetStamina has run, so UpdateStamina checks it before ticking.
    /// </summary>
    StaminaClock? clock;

    public void SetHeader(UserInfoEntity.UserInfo userInfo)
    {
        _UserName.SetText(userInfo.user_name);
        _PlayerLv.SetText(userInfo.player_lv);
        // The server sends the points still missing, so the whole level is exp + need: 30 gained
        // and 70 missing give 30 of 100. Nothing missing shows a full bar, and text that isn't a
        // number leaves the bar as it was.
        if (_Exp && int.TryParse(userInfo.exp, out var exp) && int.TryParse(userInfo.need_exp, out var need))
            _Exp!.Fill = need == 0 ? 1 : GaugeHelper.GaugeSize(1, exp, exp + need);
        if (_Gold) _Gold!.Show(userInfo.gold);
        if (_Money) _Money!.Show(userInfo.total_money);
        if (_Stamina) SetStamina(userInfo);
        // The limited view opens only at home, and only once the home data has arrived.
        if (!_limitedView || Stage.SceneName != Scenes.Home || ApiCommonDto.userHomeInfo == null) return;
        _limitedView.Show(true);
        _limitedView!.Init();
    }

    /// <summary>Shows the count of an item. The button for buying more appears only for money.</summary>
    public void SetHeader(string itemId, int itemTypeId, int itemCount)
    {
        if (_ItemIcon)
        {
            // SetImage alone clears only when a different picture is requested; this removes the
            // old one in every case.
            _ItemIcon!.Clear();
            _ItemIcon.SetImage((int)FileType.Item, itemId, $"{itemTypeId}", FileConstants.FILE_OPTION_S, true);
        }
        // Runs before Show, and only when the item changes, so that a new count of the same item
        // keeps the number's state.
        if (itemId != item) _ItemCount?.Forget();
        item = itemId;
        _ItemCount?.Show(itemCount);
        if (_ItemButton) _ItemButton!.Shown = itemId is CommonConstants.ITEM_CHARGE_MONEY_ID or CommonConstants.ITEM_FREE_MONEY_ID;
    }

    public void Recount()
    {
        // With no item chosen yet, this picks free money through SetHeader, which also stores the
        // id; later calls then only update the number.
        if (item == "") SetHeader(CommonConstants.ITEM_FREE_MONEY_ID, 1, Possessions.AmountOf(CommonConstants.ITEM_FREE_MONEY_ID));
        else _ItemCount!.Show(Possessions.AmountOf(item));
    }

    public void SetStamina(UserInfoEntity.UserInfo userInfo)
    {
        clock = new(userInfo);
        // Without this, a second call would leave two timers ticking the same clock, and stamina
        // would count twice as fast.
        _staminaObject?.Stop();
        _MaxStamina.SetText(clock.MaxText);
        ShowStamina();
        if (!clock.IsFull) _staminaObject = Every(1, UpdateStamina);
    }

    void ShowStamina()
    {
        _Stamina.SetText(clock!.PointsText);
        _StaminaTime.SetText(clock.TimeText);
    }

    public void UpdateStamina()
    {
        if (clock == null) return;
        if (clock.Tick() && Shown) CommonView.Instance.ShowPossessions();
        if (clock.IsStopped) _staminaObject?.Stop();
        ShowStamina();
    }

    /// <summary>Updates the stamina, which has recovered while the player was away.</summary>
    protected override void OnPause(bool paused)
    {
        if (!paused && Shown) CommonView.Instance.ShowPossessions();
    }

    public void OnBuyMoney() => CommonView.Instance.OnBuyMoney();

    public void OnBuyStamina() { }
}
