namespace MirelQuorin;

/// <summary>Refills the lamp oil, with a bottle or for jewels. The oil rises by itself meanwhile.</summary>
public sealed class StaminaView : Overlay<StaminaView>
{
    const int CYCLE_TIME = 180;
    const string NoTime = "-- : --";

    Label _StaminaCountText, _StaminaMaxText, _StaminaTimeText, _TotalMoneyText, _FreeMoneyText, _ChargeMoneyText;
    Label _Drink90Text, _Drink60Text, _Drink30Text;
    Label _StaminaMaxItemCountText, _StaminaDrink90CountText, _StaminaDrink60CountText, _StaminaDrink30CountText, _StaminaPriceText;
    Image _Oil;
    Figure _Keeper;
    int _stamina, _staminaMax, _staminaTime, _staminaFullTime;
    Timer? _staminaObject;

    static UserInfoEntity.UserInfo? Player =>
        ApiCommonDto.userQuestInfo?.user_info ?? ApiCommonDto.userQuestMainInfo?.user_info ?? ApiCommonDto.userHomeInfo?.user_info;

    protected override void OnCreate() => _Keeper.Wear("02000020", CommonConstants.CHARA_02_KAGARO);

    public override void Init()
    {
        if (Player is { } player)
        {
            // The header counts all the time; the records only know what the server said last.
            if (CommonView.Instance.GetHeader() is { MaxStamina: > 0 } header)
                (_stamina, _staminaMax, _staminaTime, _staminaFullTime) = (header.Stamina, header.MaxStamina, header.StaminaTime, header.StaminaFullTime);
            else (_stamina, _staminaMax, _staminaTime, _staminaFullTime) = (player.stamina, player.stamina_max, player.stamina_time, player.stamina_full_time);
            (_staminaTime, _staminaFullTime) = (Math.Max(0, _staminaTime), Math.Max(0, _staminaFullTime));
            _StaminaMaxText.Text = $"/{_staminaMax:#,0}";
            ShowStamina();
            _staminaObject?.Stop();
            if (_stamina < _staminaMax) _staminaObject = Every(1, UpdateStamina);
            _TotalMoneyText.Text = _StaminaMaxItemCountText.Text = $"{player.total_money:#,0}";
            _ChargeMoneyText.Text = $"{player.charge_money:#,0}";
            _FreeMoneyText.Text = $"{player.free_money:#,0}";
            _StaminaPriceText.Text = $"{player.stamina_price:#,0}";
        }
        Count(CommonConstants.ITEM_STAMINA_L_ID, _Drink90Text, _StaminaDrink90CountText);
        Count(CommonConstants.ITEM_STAMINA_M_ID, _Drink60Text, _StaminaDrink60CountText);
        Count(CommonConstants.ITEM_STAMINA_S_ID, _Drink30Text, _StaminaDrink30CountText);
    }

    /// <summary>A bottle that isn't listed is used up.</summary>
    static void Count(string drink, Label count, Label ofMost)
    {
        var item = ApiCommonDto.userItemList?.Find(item => item.item_id == drink);
        count.Text = $"{item?.item_count ?? 0:#,0}";
        ofMost.Text = $"{item?.item_count ?? 0:#,0}/{item?.max_count ?? 0:#,0}";
    }

    void ShowStamina()
    {
        _StaminaCountText.Text = $"{_stamina:#,0}";
        _StaminaTimeText.Text = _stamina >= _staminaMax || _staminaTime < 1 ? NoTime : $"{_staminaTime / 60:D2}:{_staminaTime % 60:D2}";
        _Oil.Fill = GaugeHelper.GaugeSize(1, Math.Min(_stamina, _staminaMax), _staminaMax);
    }

    void UpdateStamina()
    {
        if (_staminaFullTime == 0)
        {
            _staminaObject?.Stop();
            return;
        }
        _staminaTime--;
        _staminaFullTime--;
        if (_staminaTime < 1)
        {
            _stamina++;
            if (_stamina < _staminaMax) _staminaTime = CYCLE_TIME;
            else _staminaObject?.Stop();
        }
        ShowStamina();
    }

    public void OnClickStaminaMaxButton() => Recover(CommonConstants.ITEM_FREE_MONEY_ID);
    public void OnClickStaminaDrink90Button() => Recover(CommonConstants.ITEM_STAMINA_L_ID);
    public void OnClickStaminaDrink60Button() => Recover(CommonConstants.ITEM_STAMINA_M_ID);
    public void OnClickStaminaDrink30Button() => Recover(CommonConstants.ITEM_STAMINA_S_ID);

    static void Recover(string item)
    {
        SoundManager.Tap();
        UserStaminaApi.Instance.PostData(item, "1");
    }

    public void OnClickCloseButton()
    {
        SoundManager.Tap();
        Object.Destroy();
        if (Stage.SceneName != Scenes.Quest) return;
        switch (ApiCommonDto._questViewType)
        {
            case QuestViewType.STORY or QuestViewType.PARTY_LIST: QuestStoryView.Instance.RefreshStamina(); break;
            case QuestViewType.DAILY_GROUPLIST: QuestDailyView.Instance.RefreshStamina(); break;
            case QuestViewType.STYLE_LIST: QuestStyleListView.Instance.RefreshStamina(); break;
            case QuestViewType.EVENT_LIST: QuestEventView.Instance.RefreshStamina(); break;
        }
    }
}
