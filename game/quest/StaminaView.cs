/*
 * Shows the player's stamina, money and drinks, and requests a refill when a button is tapped.
 * Init reads the player and the items and starts a timer that advances a local clock each second
 * and redraws the stamina. It runs again after a pause. Closing destroys the overlay and lets an
 * open quest scene update its quests.
 */
namespace MirelQuorin;

/// <summary>Refills the lamp oil (the stamina) with a bottle or for jewels. Meanwhile the oil also rises over time.</summary>
public sealed class StaminaView : Overlay<StaminaView>
{
    Label _StaminaCountText, _StaminaMaxText, _StaminaTimeText, _TotalMoneyText, _FreeMoneyText, _ChargeMoneyText;
    Label _Drink90Text, _Drink60Text, _Drink30Text;
    Label _StaminaMaxItemCountText, _StaminaDrink90CountText, _StaminaDrink60CountText, _StaminaDrink30CountText, _StaminaPriceText;

    /// <summary>How much each drink restores, the smallest first.</summary>
    List<Label> _GainList;

    /// <summary>One button for each drink, the smallest first, and the last one for jewels.</summary>
    List<Button> _UseList;
    Image _Oil;
    Figure _Keeper;
    /// <summary>
    /// Set in Init once there is a player. The timer starts only after that, so UpdateStamina can
    /// rely on it.
    /// </summary>
    StaminaClock _stamina;
    Timer? _staminaObject;

    protected override void OnCreate() => _Keeper.Load("02000020", CommonConstants.CHARA_02_KAGARO);

    public override void Init()
    {
        // Comes before the player is read, so that the clock starts from the updated stamina.
        Possessions.UpdateStamina();
        if (Possessions.Player is { } player)
        {
            _stamina = new(player);
            _StaminaMaxText.Text = _stamina.MaxText;
            ShowStamina();
            // Init can run many times. A timer left over would tick the clock twice a second.
            _staminaObject?.Stop();
            if (!_stamina.IsFull) _staminaObject = Every(1, UpdateStamina);
            _TotalMoneyText.Text = _StaminaMaxItemCountText.Text = $"{player.total_money:#,0}";
            _ChargeMoneyText.Text = $"{player.charge_money:#,0}";
            _FreeMoneyText.Text = $"{player.free_money:#,0}";
            _StaminaPriceText.Text = $"{player.stamina_price:#,0}";
            // Pairs are made by order alone, so the player's list must also begin with the
            // smallest drink. Surplus entries on either side are ignored.
            foreach (var (gain, points) in _GainList.Zip(player.stamina_drinks)) gain.Text = $"+{points:#,0}";
        }
        Count(CommonConstants.ITEM_STAMINA_L_ID, _Drink90Text, _StaminaDrink90CountText);
        Count(CommonConstants.ITEM_STAMINA_M_ID, _Drink60Text, _StaminaDrink60CountText);
        Count(CommonConstants.ITEM_STAMINA_S_ID, _Drink30Text, _StaminaDrink30CountText);
        // The pairs end with the last drink, so the button for jewels keeps the state that
        // ShowStamina gave it.
        foreach (var (use, drink) in _UseList.Zip(CommonConstants.STAMINA_DRINKS)) use.Enabled = Possessions.AmountOf(drink) > 0;
    }

    /// <summary>Shows how many bottles the player has. A bottle that isn't in the list is used up.</summary>
    static void Count(string drink, Label count, Label ofMost)
    {
        // With 3 bottles of at most 99 the labels read "3" and "3/99"; for a missing item they
        // read "0" and "0/0".
        var item = ApiCommonDto.userItemList?.Find(item => item.item_id == drink);
        count.Text = $"{item?.item_count ?? 0:#,0}";
        ofMost.Text = $"{item?.item_count ?? 0:#,0}/{item?.max_count ?? 0:#,0}";
    }

    /// <summary>
    /// Runs on each tick as well, so the button for jewels goes off as soon as the rising oil
    /// reaches the maximum.
    /// </summary>
    void ShowStamina()
    {
        (_StaminaCountText.Text, _StaminaTimeText.Text) = (_stamina.PointsText, _stamina.TimeText);
        _Oil.Fill = _stamina.Fill;
        // Jewels only refill up to the maximum.
        _UseList[^1].Enabled = !_stamina.IsFull;
    }

    void UpdateStamina()
    {
        _stamina.Tick();
        ShowStamina();
    }

    protected override void OnPause(bool paused)
    {
        // The clock advances only with the timer, so after a pause everything is read anew.
        if (!paused) Init();
    }

    public void OnClickStaminaMaxButton() => Recover(CommonConstants.ITEM_FREE_MONEY_ID);
    public void OnClickStaminaDrink90Button() => Recover(CommonConstants.ITEM_STAMINA_L_ID);
    public void OnClickStaminaDrink60Button() => Recover(CommonConstants.ITEM_STAMINA_M_ID);
    public void OnClickStaminaDrink30Button() => Recover(CommonConstants.ITEM_STAMINA_S_ID);

    /// <summary>
    /// Requests the use of one unit of the item. For jewels the money's id takes the place of a
    /// drink's. No label changes here.
    /// </summary>
    static void Recover(string item)
    {
        if (ClickManager.TryTap()) UserStaminaApi.Instance.PostData(item, "1");
    }

    public void OnClickCloseButton()
    {
        SoundManager.Tap();
        Object.Destroy();
        // The overlay can also be closed where no quest scene exists.
        if (QuestSceneManager.Exists) QuestSceneManager.Instance.RefreshStamina();
    }
}
