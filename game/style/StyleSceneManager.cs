namespace MirelQuorin;

/// <summary>The scene of the troupe and its Styles. The current Style is kept in StyleSceneManager.Current.cs.</summary>
public sealed partial class StyleSceneManager : SceneManager<StyleSceneManager>
{
    StyleListView _StyleListView;
    StyleDetailView _StyleDetailView;
    StyleCharaListView _StyleCharaListView;
    StyleCharaDetailView _StyleCharaDetailView;
    StyleEquipView _StyleEquipView;
    StyleStrengthView _StyleStrengthView;
    StyleAwakeView _StyleAwakeView;
    StyleGiftView _StyleGiftView;
    StyleRevolutionPopupView _PopUpRevolutionView;
    SkillJewelView _jewelView;

    public StyleViewType CurrentStyleViewType { get => ApiCommonDto._styleViewType; set => ApiCommonDto._styleViewType = value; }

    protected override void Begin()
    {
        SoundManager.Instance.RegisterCueSheet(SoundConstants.CUESHEET_STYLE_EQ);
        SoundManager.Instance.PlayCue((int)SoundManager.PlayType.BGM, SoundConstants.CUESHEET_BGM, SoundConstants.BGM_BASE);
        if (ApiCommonDto.userStyleInfo != null) Refresh();
        else CommonLoading.Instance.SystemPopup("通信確認", UserStyleApi.Failure, ApiCommonDto.DataLoadError);
    }

    public override void ViewType() => Refresh();

    /// <summary>Shows only the view that is set in <see cref="CurrentStyleViewType"/>.</summary>
    public void Refresh()
    {
        CloseView();
        // The detail page needs a Style.
        if (CurrentStyleViewType == StyleViewType.STYLE_DETAIL && CurrentStyleInfo == null) CurrentStyleViewType = StyleViewType.STYLE_LIST_A;
        // The pages of the characters may leave no Style selected.
        if (CurrentStyleViewType > StyleViewType.CHARA_DETAIL) CurrentStyleInfo ??= Owned.Find(style => style.skill_flag != "1");
        // Copies can only teach a skill, be strengthened and be awakened. All other views are about the Style itself.
        if (CurrentStyleViewType is not (StyleViewType.STYLE_STR or StyleViewType.STYLE_AWAKE or StyleViewType.STYLE_AWAKE_ITEM)) userStyleId = "0";
        if (ViewWithCurrentData(CurrentStyleViewType) is var list && list != CurrentStyleViewType)
        {
            NextSceneManager.RemoveFromHistory((int)CurrentStyleViewType, (int)list);
            CurrentStyleViewType = list;
        }
        CommonView.Instance.MenuSetting();
        switch (CurrentStyleViewType)
        {
            case StyleViewType.CHARA_LIST: Open(_StyleCharaListView).Init(); break;
            case StyleViewType.CHARA_DETAIL: Open(_StyleCharaDetailView).Init(); break;
            case StyleViewType.STYLE_LIST_A: Open(_StyleListView).Init(); break;
            case StyleViewType.STYLE_DETAIL: Open(_StyleDetailView).Init(); break;
            case StyleViewType.STYLE_STR: Open(_StyleStrengthView).Init(); break;
            case StyleViewType.STYLE_AWAKE or StyleViewType.STYLE_AWAKE_ITEM: Open(_StyleAwakeView).Init(); break;
            case StyleViewType.STYLE_GIFT or StyleViewType.STYLE_GIFT_ITEM: Open(_StyleGiftView).Init(); break;
            case StyleViewType.STYLE_EQUIPMENT or StyleViewType.STYLE_EQUIPMENT_ITEM: Open(_StyleEquipView).Init(); break;
            case StyleViewType.STYLE_JEWEL_SELL: Open(_jewelView).OpenSellPanel(); break;
            case StyleViewType.STYLE_JEWEL_EQUIPMENT: Open(_jewelView).OpenEquipmentPanel(); break;
        }
    }

    /// <summary>Returns the view to open. If the data of a materials view was loaded for another Style, that is the view's list of Styles.</summary>
    static StyleViewType ViewWithCurrentData(StyleViewType view) => view switch
    {
        StyleViewType.STYLE_AWAKE_ITEM when ApiCommonDto.userStyleAwakeInfo?.IsFor(CurrentStyleInfo) != true => StyleViewType.STYLE_AWAKE,
        StyleViewType.STYLE_GIFT_ITEM when ApiCommonDto.userStyleGiftInfo?.IsFor(CurrentStyleInfo) != true => StyleViewType.STYLE_GIFT,
        _ => view,
    };

    static T Open<T>(T view) where T : Component
    {
        view.Show();
        return view;
    }

    public void CloseView()
    {
        foreach (var view in new Component[]
        {
            _StyleListView, _StyleDetailView, _StyleCharaListView, _StyleCharaDetailView, _StyleEquipView, _StyleStrengthView, _StyleAwakeView,
            _StyleGiftView, _PopUpRevolutionView, _jewelView,
        }) view.Hide();
    }

    /// <summary>Goes to another view; the back button returns to this one.</summary>
    public void OpenView(int viewType)
    {
        NextSceneManager.Instance.SaveNowView();
        CurrentStyleViewType = (StyleViewType)viewType;
        NextSceneManager.Instance.SaveView();
        Refresh();
    }

    void OpenView(StyleViewType view) => OpenView((int)view);

    public void OpenCharaListView() => OpenView(StyleViewType.CHARA_LIST);
    public void OpenCharaDetailView() => OpenView(StyleViewType.CHARA_DETAIL);
    public void OpenStyleListAView() => OpenView(StyleViewType.STYLE_LIST_A);
    public void OpenStyleListBView() => OpenView(StyleViewType.STYLE_LIST_B);
    public void OpenStyleDetailView() => OpenView(StyleViewType.STYLE_DETAIL);
    public void OpenStyleStrength() => OpenView(StyleViewType.STYLE_STR);
    public void OpenStyleAwake() => OpenView(StyleViewType.STYLE_AWAKE);
    public void OpenStyleAwakeItem() => OpenView(StyleViewType.STYLE_AWAKE_ITEM);
    public void OpenStyleGift() => OpenView(StyleViewType.STYLE_GIFT);
    public void OpenStyleGiftItem() => OpenView(StyleViewType.STYLE_GIFT_ITEM);
    public void OpenStyleEquip() => OpenView(StyleViewType.STYLE_EQUIPMENT);
    public void OpenStyleEquipItem() => OpenView(StyleViewType.STYLE_EQUIPMENT_ITEM);
    public void OpenJewelSell() => OpenView(StyleViewType.STYLE_JEWEL_SELL);
    public void OpenJewelEquipment() => OpenView(StyleViewType.STYLE_JEWEL_EQUIPMENT);

    // These open over the current view, and the back button closes them again.

    public void OpenSkillSuccession() => Open(_StyleDetailView).OpenSkillSuccessionPanel();
    public void OpenStyleStrengthItem() => Open(_StyleStrengthView).RefreshViewSelectMaterial();
    public void OpenStyleEquipItemSet() => Open(_StyleEquipView).OpenEquipSelectPanel();
    public void OnRevolutionView() => Open(_PopUpRevolutionView).Init();

    /// <summary>Closes what is open over the current view. Returns false if nothing is.</summary>
    public override bool StepBack() => Views.Any(view => view.StepBack());

    public override void Renew()
    {
        if (ViewWithCurrentData(CurrentStyleViewType) != CurrentStyleViewType) Refresh();
        else
            foreach (var view in Views) view.Renew();
    }

    /// <summary>The open views, the topmost first.</summary>
    IEnumerable<IStyleView> Views => Object.FindAll<IStyleView>(hidden: false).Reverse<IStyleView>().ToList();
}
