/*
 * Runs the gift screen, which either lists Styles to choose from or shows the page where the
 * current one receives presents. Init selects the state from ApiCommonDto._styleViewType.
 * PostGiftInfo requests the gift data of the chosen Style, and UpdateData needs that data in
 * ApiCommonDto.userStyleGiftInfo. PostGift sends one present; ResultApi then animates it and calls
 * UpdateData, which recognises a new level by comparing it with _BeforeGiftLv.
 */
namespace MirelQuorin;

/// <summary>Gives presents to a Style. They raise its closeness to the player, which unlocks voices and a story.</summary>
public sealed class StyleGiftView : SingletonComponentFast<StyleGiftView>, IStyleView
{
    public const int GiftMaxLevel = CommonConstants.GIFT_MAX_LV;

    /// <summary>
    /// Matched by position with the cells of _GiftItemList, so it needs at least as many ids as
    /// there are cells.
    /// </summary>
    static readonly string[] giftItemID = CommonConstants.GIFT_IDS;

    /// <summary>Levels with a larger heart. It is golden if the Style has a story.</summary>
    static readonly int[] largeHeartLevels = [CommonConstants.GIFT_STORY_LV, 7, GiftMaxLevel];

    /// <summary>Seconds that a present takes to fly to the table.</summary>
    const float Flight = .35f;

    CommonStyleSelectPanel _StyleListPanel;
    SceneObject _StyleSelectPanel, _EquipSettingPanel;
    StyleParameterList _StyleParam;
    Figure _ImageChara;
    Image _Type;
    Label _StyleAndCharaName, _GiftLevelValue, _GiftExpValue;
    Gauge _GiftExpGauge;
    List<StyleMaterialItem> _GiftItemList;
    List<Label> _Hearts;
    CommonImage _Gift;
    SceneObject _Heart;
    /// <summary>
    /// Set by PostGift so that ResultApi knows where the flight starts. It is null if no cell holds
    /// the item, and then nothing flies.
    /// </summary>
    StyleMaterialItem? givenItem;
    /// <summary>
    /// The level shown last. UpdateData reads it to detect a rise and only then overwrites it.
    /// </summary>
    int _BeforeGiftLv;

    /// <summary>
    /// The gift page and the requests need a current Style. Only RefreshViewStyleList copes with
    /// having none.
    /// </summary>
    static StyleEntity.StyleInfo Style => StyleSceneManager.CurrentStyleInfo!;

    public void Init()
    {
        var chooses = ApiCommonDto._styleViewType == StyleViewType.STYLE_GIFT;
        (_StyleSelectPanel.Shown, _EquipSettingPanel.Shown) = (chooses, !chooses);
        if (chooses) RefreshViewStyleList();
        else RefreshVieMaterialSelect();
    }

    void IStyleView.Renew() => Init();

    public void RefreshViewStyleList()
    {
        CommonView.Instance.OnTutorial("tutorial_popup_present");
        if (StyleSceneManager.CurrentStyleInfo is { } style)
        {
            // Releases the voices that RefreshVieMaterialSelect registered for this Style.
            SoundManager.Instance.RemoveCueSheet(SoundConstants.CUESHEET_UNIT + style.image_id);
            _StyleParam.Init(style);
        }
        _StyleListPanel.Init(ApiCommonDto.userStyleInfo!.style_list, FileConstants.FILE_OPTION_XS, PostGiftInfo, "");
    }

    public static List<StyleEntity.StyleInfo> StyleFilterSort(int filter, int sort) => StyleSorting.FilterAndSort(StyleViewType.STYLE_GIFT, filter, sort);

    public void PostGiftInfo()
    {
        // If the request fails, the list stays open with this Style beside it.
        _StyleParam.Init(Style);
        UserStyleGiftInfoApi.Instance.PostData(Style.style_id);
    }

    /// <summary>Opens the gift page of the Style that is already marked.</summary>
    public void OnButtonVisit()
    {
        if (ClickManager.TryTap()) PostGiftInfo();
    }

    public void RefreshVieMaterialSelect()
    {
        // PlayThanks plays its voice from this cue sheet, so it is registered before any present
        // can be given.
        SoundManager.Instance.RegisterCueSheet(SoundConstants.CUESHEET_UNIT + Style.image_id);
        _ImageChara.Load(Style.image_id, Style.chara_id);
        _Type.Picture = StyleColour.PictureOf("mark", Style.style_type_id);
        _StyleAndCharaName.Text = $"{Style.style_name}<size=29><color={Rgba.Parse("gold_light")}>  {Style.chara_name}</color></size>";
        // The player may have left while the last Style still received a present.
        _Gift.Hide();
        _Heart.Get<Fade>()!.Finish();
        CommonView.Instance.ShowItemCount(CommonConstants.ITEM_GOLD_ID);
        // Set before UpdateData, because the old value may belong to another Style and would look
        // like a change of level.
        _BeforeGiftLv = Style.gift_lv.ToInt();
        UpdateData(true);
    }

    /// <summary>
    /// With isInit the gauge jumps to its value and no thanks are played; otherwise it fills
    /// visibly and a new level is celebrated.
    /// </summary>
    public void UpdateData(bool isInit)
    {
        var level = Style.gift_lv.ToInt();
        // The span is the experience of the whole level: with 30 gathered and 70 still needed it
        // is 100, and the gauge goes to 0.3. At the highest level, or with a span of 0, the gauge
        // is full, which also avoids dividing by zero.
        var (full, span) = (level >= GiftMaxLevel, Style.gift_exp + Style.gift_need_exp);
        _GiftLevelValue.Text = $"{level}<size=40>/{GiftMaxLevel}</size>";
        _GiftExpValue.Text = full ? "" : $"{Style.gift_exp:#,0}/{span:#,0}";
        // After a rise in level the gauge starts from empty, as its old fill belonged to the level
        // before.
        var pour = _GiftExpGauge.Get<Pour>()!;
        (pour.From, pour.To) = (level > _BeforeGiftLv ? 0 : _GiftExpGauge.Fill, full || span == 0 ? 1 : (float)Style.gift_exp / span);
        if (isInit) pour.Finish();
        else pour.Replay();
        if (!isInit && level > _BeforeGiftLv) PlayThanks(level);
        _BeforeGiftLv = level;
        for (var i = 0; i < _Hearts.Count; i++) ShowHeart(_Hearts[i], i + 1, level);
        for (var i = 0; i < _GiftItemList.Count; i++)
            if (ApiCommonDto.userStyleGiftInfo!.gift_item_list.Find(gift => gift.item_id == giftItemID[i]) is { } gift)
                _GiftItemList[i].InitGift(gift, Possessions.AmountOf(gift.item_id), full);
    }

    /// <summary>Shows what a level of closeness unlocks: voices or, at one of the levels, the Style's story.</summary>
    static void ShowHeart(Label heart, int number, int level)
    {
        // A large heart is golden only if the Style has a story; without one, even the heart at
        // GIFT_STORY_LV offers a voice.
        var golden = largeHeartLevels.Contains(number) && !string.IsNullOrEmpty(Style.story_id);
        var story = golden && number == CommonConstants.GIFT_STORY_LV;
        heart.Object.Parent!.State = (number > level, golden) switch
        {
            (true, true) => "closed_golden",
            (true, false) => "closed",
            (false, true) => story ? "story" : "golden",
            _ => "",
        };
        heart.Text = story ? "物語" : "ボイス";
    }

    void PlayThanks(int level)
    {
        // A cue of 0 means that this level has no voice of its own. The victory pose is played for
        // each rise regardless.
        var cue = level switch { 3 or 7 => SoundConstants.STYLE_LIKE, GiftMaxLevel => SoundConstants.STYLE_LOVE, _ => 0 };
        if (cue > 0) SoundManager.Instance.PlayCue((int)SoundManager.PlayType.VOICE, SoundConstants.CUESHEET_UNIT + Style.image_id, cue);
        _ImageChara.PlayVictory();
    }

    public void PostGift(string item_id)
    {
        givenItem = _GiftItemList.Find(cell => cell.ItemID == item_id);
        UserStyleGiftApi.Instance.PostData(Style.style_id, item_id);
    }

    /// <summary>Shows the present that was given, and the new closeness.</summary>
    public void ResultApi()
    {
        SoundManager.Instance.PlayCue((int)SoundManager.PlayType.SE, SoundConstants.CUESHEET_STYLE_EQ, SoundConstants.SYSTEM_GIFT);
        if (givenItem) Fly(givenItem!);
        UpdateData(false);
    }

    void Fly(StyleMaterialItem cell)
    {
        _Gift.SetImage((int)FileType.Item, cell.ItemID, $"{(int)ItemType.GIFT}", FileConstants.FILE_OPTION_S, true);
        _Gift.Show();
        // The start is the middle of the tapped cell, converted to the coordinates of the
        // picture's parent. It must be set before "fly" is played. The heart waits for the same
        // Flight seconds, so it rises when the present lands.
        var flight = _Gift.Object.Find<Move>()!;
        (flight.From, flight.Seconds) = (_Gift.Object.Parent!.ToLocal(cell.Object.Middle), Flight);
        _Gift.Object.Play("fly");
        After(Flight, () => _Heart.Play("rise"), Clock.Real);
    }

    protected override void OnHide() => _StyleListPanel.Hide();
}
