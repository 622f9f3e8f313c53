namespace MirelQuorin;

// Which header and which menus belong to each view of each scene.
public sealed partial class CommonView
{
    enum Header { None, Status, Title, Stamina }

    /// <param name="Counter">The number of a thing or a currency in the title header.</param>
    /// <param name="Menus">The buttons beside the menu.</param>
    sealed record ViewFrame(
        Header Header, string Title = "", bool Counter = false, bool Menus = false, bool Back = false, bool Side = false)
    {
        public static ViewFrame Whole(string title, bool counter = false) => new(Header.Title, title, counter, true, true, true);
    }

    static readonly ViewFrame shop = ViewFrame.Whole("交換所", true);

    /// <summary>What isn't listed leaves the frame as it was.</summary>
    static ViewFrame? FrameOf(string scene) => scene switch
    {
        "SCENE_HOME" => ApiCommonDto._homeViewType switch
        {
            HomeViewType.HOME => new(Header.Status),
            HomeViewType.PROFILE => ViewFrame.Whole("プロフィール"),
            HomeViewType.SHOP => shop,
            HomeViewType.PRESENT => ViewFrame.Whole("プレゼント"),
            HomeViewType.ITEM => ViewFrame.Whole("アイテム", true),
            _ => null,
        },
        "SCENE_FRIEND" => ViewFrame.Whole("フレンド"),
        "SCENE_MISSION" => ViewFrame.Whole("ミッション"),
        "SCENE_QUEST" => ApiCommonDto._questViewType switch
        {
            QuestViewType.QUEST_TYPE_SELECT or QuestViewType.STYLE_LIST or QuestViewType.EVENT_LIST or QuestViewType.EVENT_BOSS
                or QuestViewType.DAILY_GROUPLIST or QuestViewType.LANDING_PAGE => new(Header.Stamina, Side: true),
            QuestViewType.MAP or QuestViewType.QUEST_LIST => new(Header.Stamina, Back: true, Side: true),
            QuestViewType.STORY or QuestViewType.PARTY_LIST => new(Header.Stamina, Back: true),
            QuestViewType.CHARA_LIST => new(Header.Title, "ミレル", Side: true),
            QuestViewType.CHARA_DETAIL => new(Header.Title, "ミレル詳細", Back: true, Side: true),
            QuestViewType.QUEST_SHOP => shop,
            _ => null,
        },
        "SCENE_STYLE" => ApiCommonDto._styleViewType switch
        {
            StyleViewType.CHARA_LIST => new(Header.Title, "ミレル", Back: true, Side: true),
            StyleViewType.CHARA_DETAIL => new(Header.Title, "ミレル詳細", Back: true, Side: true),
            StyleViewType.STYLE_LIST_A or StyleViewType.STYLE_LIST_B => ViewFrame.Whole("イデア一覧"),
            StyleViewType.STYLE_DETAIL => new(Header.Title, "イデア詳細", Back: true, Side: true),
            StyleViewType.STYLE_STR => ViewFrame.Whole("イデア強化", true),
            StyleViewType.STYLE_AWAKE or StyleViewType.STYLE_AWAKE_ITEM => ViewFrame.Whole("イデア覚醒", true),
            StyleViewType.STYLE_GIFT => ViewFrame.Whole("イデアへ贈り物"),
            StyleViewType.STYLE_GIFT_ITEM => new(Header.None, Back: true, Side: true),
            StyleViewType.STYLE_EQUIPMENT => ViewFrame.Whole("イデア装備"),
            StyleViewType.STYLE_EQUIPMENT_ITEM => new(Header.Title, "イデア装備", Back: true, Side: true),
            StyleViewType.STYLE_JEWEL_SELL => ViewFrame.Whole("宝珠", true),
            StyleViewType.STYLE_JEWEL_EQUIPMENT => ViewFrame.Whole("宝珠"),
            _ => null,
        },
        "SCENE_EQ" => ViewFrame.Whole(ApiCommonDto._eqViewType == EqViewType.EQ_SELL ? "装備品売却" : "装備品", true),
        "SCENE_GACHA" => new(Header.Title, "召喚", true),
        "SCENE_PVP" => new(Header.Title, "ミレルロワイヤル"),
        "SCENE_DUNGEON" => ApiCommonDto._dungeonViewType switch
        {
            DungeonViewType.DUNGEON_SELECT => new(Header.Status),
            DungeonViewType.DUNGEON_QUEST => new(Header.None),
            DungeonViewType.SHOP => shop,
            _ => null,
        },
        _ => new(Header.None),
    };

    /// <summary>Fits header and menus to the view that is open. Scenes call it after opening one.</summary>
    public void MenuSetting()
    {
        _SerialButton.Shown = ApiCommonDto.serialFlag;
        var scene = Stage.SceneName;
        _UpdateButton.Shown = scene == "SCENE_HOME";
        if (FrameOf(scene) is { } frame)
        {
            Use(frame);
            var home = scene == "SCENE_HOME" && ApiCommonDto._homeViewType == HomeViewType.HOME;
            if (home) _HomeButton.Hide();
            else if (scene == "SCENE_HOME" || frame == shop) _HomeButton.Show();
            _ProfileIcon.Shown = home;
            _HeaderStatus.Object.State = home ? "" : "plain";
            if (home && ApiCommonDto.userHomeInfo is { } info) ShowProfileIcon(info.user_info);
        }
        if (GetHeader() is not { } header) return;
        header.Init();
        if (!header.IsFilled) ShowKnown(header);
    }

    void Use(ViewFrame frame)
    {
        _HeaderStatus.Shown = frame.Header == Header.Status;
        _HeaderTitle.Shown = frame.Header == Header.Title;
        _HeaderStamina.Shown = frame.Header == Header.Stamina;
        _HeaderStamina.Object.State = frame.Side ? "" : "alone";
        if (frame.Title != "") SetHeaderTilte(frame.Title);
        _ItemGroup.Shown = frame.Counter;
        _ItemGroup.Object.State = frame.Menus ? "" : "alone";
        _MenuGroup.Shown = frame.Menus;
        _BackButton.Shown = frame.Back;
        _SideMenuView.Shown = frame.Side;
    }

    /// <summary>What lies over a view has a title of its own, and may count something. <see cref="MenuSetting"/> ends it.</summary>
    public void Cover(string title, bool counter)
    {
        SetHeaderTilte(title);
        _ItemGroup.Shown = counter;
        _ItemGroup.Object.State = _MenuGroup.Shown ? "" : "alone";
    }

    void ShowProfileIcon(UserInfoEntity.UserInfo player)
    {
        if (_ProfileIcon.IsSeen) return;
        _ProfileIcon.SetImage((int)FileType.Unit, player.icon_style_id, player.icon_chara_id, FileConstants.FILE_OPTION_ICON, true);
    }
}
