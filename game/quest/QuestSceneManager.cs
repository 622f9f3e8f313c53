namespace MirelQuorin;

/// <summary>All that can be played: the story, the stages of the Styles, events, the doors of the day. One view at a time is open.</summary>
public sealed class QuestSceneManager : SceneManager<QuestSceneManager>
{
    QuestTypeSelectView _QuestTypeSelectView;
    QuestMapView _QuestMapView;
    QuestStoryView _QuestStoryView;
    QuestCharaListView _QuestCharaView;
    QuestCharaDetailView _QuestCharaDetailView;
    QuestStyleListView _QuestStyleView;
    QuestDailyView _QuestDailyView;
    QuestEventView _QuestEventView;
    QuestLandingPageView _QuestLandingPageView;
    QuestEventBossView _QuestBossView;
    QuestShopView _QuestShopView;
    QuestEventRankingPopupPanel _QuestEventRankingPopupPanel;

    /// <summary>For views that the common frame gives no way back.</summary>
    SceneObject _SelectBack;

    /// <summary>The list of groups has been built during this visit and needn't be built again.</summary>
    public bool DoInitDailyView { get; set; }

    public static UserQuestDto.UserQuestInfo? CurrentUserQuestInfo => ApiCommonDto.userQuestInfo;

    /// <summary>The quest that is chosen, if the group that is held has it.</summary>
    public static UserQuestDto.QuestInfo? CurrentQuestInfo =>
        ApiCommonDto.userQuestInfo?.quest_list?.Find(quest => quest.quest_id == ApiCommonDto._questId);

    /// <summary>Items are to decide which boss comes. Chosen ones are kept when the player goes to other quests, and mean nothing there.</summary>
    public static List<string>? Summons => CurrentQuestInfo?.IsBoss == true && ApiCommonDto._itemIds is { Count: > 0 } items ? items : null;

    /// <summary>An event in which one Mirel grows: it comes along with everybody.</summary>
    public static bool IsGrowing => ApiCommonDto.userQuestInfo is { quest_type_id: (int)QuestType.EVENT, event_type_id: (int)QuestEventType.GROW };

    /// <summary>A Style of the player, by its id.</summary>
    public static StyleEntity.StyleInfo? GetStyleInfo(string styleId) => ApiCommonDto.userQuestInfo?.style_list?.Find(style => style.style_id == styleId);

    /// <summary>The quests that are held are those of the group that is asked for. A view that finds others asks the server.</summary>
    public static bool Holds(QuestType type, string? group) =>
        ApiCommonDto.userQuestInfo is { } held && Possessions.Hold(held) && held.quest_type_id == (int)type && held.quest_group_id == group;

    /// <summary>The same for groups. Those of all kinds belong to the first view.</summary>
    public static bool HoldsGroups(QuestType type) => Possessions.Hold(ApiCommonDto.userQuestMainInfo)
        && ApiCommonDto.userQuestMainInfo?.quest_group_list is { Count: > 0 } held && held.TrueForAll(group => group.quest_type_id == (int)type);

    /// <summary>The scene asks for what it shows when it is there already. If nothing comes, it leads home.</summary>
    public static void LeaveIfBare()
    {
        if (Exists && ApiCommonDto.userQuestInfo == null && ApiCommonDto.userQuestMainInfo == null) NextSceneManager.Go(Scenes.Home);
    }

    IEnumerable<IQuestView> Views =>
    [
        _QuestTypeSelectView, _QuestMapView, _QuestStoryView, _QuestCharaView, _QuestCharaDetailView, _QuestStyleView, _QuestDailyView,
        _QuestEventView, _QuestLandingPageView, _QuestBossView, _QuestShopView,
    ];

    IQuestView? Open => ApiCommonDto._questViewType switch
    {
        QuestViewType.QUEST_TYPE_SELECT => _QuestTypeSelectView,
        QuestViewType.MAP => _QuestMapView,
        QuestViewType.STORY or QuestViewType.PARTY_LIST => _QuestStoryView,
        QuestViewType.CHARA_LIST => _QuestCharaView,
        QuestViewType.CHARA_DETAIL => _QuestCharaDetailView,
        QuestViewType.STYLE_LIST => _QuestStyleView,
        QuestViewType.EVENT_LIST => _QuestEventView,
        QuestViewType.EVENT_BOSS => _QuestBossView,
        QuestViewType.DAILY_GROUPLIST or QuestViewType.DAILY_QUESTLIST => _QuestDailyView,
        QuestViewType.LANDING_PAGE => _QuestLandingPageView,
        QuestViewType.QUEST_SHOP => _QuestShopView,
        _ => null,
    };

    /// <summary>What the header calls the view. One with a better name says it in its Init.</summary>
    public string Title { set => CommonView.Instance.SetStaminaTitle(value); }

    static string UsualTitle => ApiCommonDto._questViewType switch
    {
        QuestViewType.QUEST_TYPE_SELECT => "クエスト",
        QuestViewType.MAP => QuestNames.Story,
        QuestViewType.STYLE_LIST => "イデアの舞台",
        QuestViewType.DAILY_GROUPLIST or QuestViewType.DAILY_QUESTLIST => QuestNames.Doors,
        QuestViewType.EVENT_LIST or QuestViewType.EVENT_BOSS or QuestViewType.LANDING_PAGE => "イベント",
        // Their header has a title of its own.
        QuestViewType.CHARA_LIST or QuestViewType.CHARA_DETAIL or QuestViewType.QUEST_SHOP => "",
        _ => "クエスト",
    };

    protected override void Begin()
    {
        ViewType();
        SoundManager.Instance.PlayCue((int)SoundManager.PlayType.BGM, SoundConstants.CUESHEET_BGM, SoundConstants.BGM_QUEST);
    }

    public override void ViewType()
    {
        var open = Open;
        foreach (var view in Views)
            if (view != open) ((Component)view).Hide();
        Title = UsualTitle;
        if (open != null)
        {
            ((Component)open).Show();
            open.Init();
        }
        CommonView.Instance.MenuSetting();
        _SelectBack.Shown = ApiCommonDto._questViewType is QuestViewType.QUEST_TYPE_SELECT or QuestViewType.CHARA_LIST
            or QuestViewType.STYLE_LIST or QuestViewType.EVENT_LIST or QuestViewType.EVENT_BOSS or QuestViewType.DAILY_GROUPLIST
            or QuestViewType.LANDING_PAGE;
    }

    public override bool StepBack() => Open?.OnButtonBack() == true;

    protected override bool TellsOfToday => true;

    /// <summary>A view that has opened since then has asked already.</summary>
    protected override void AskAgain()
    {
        if (!Possessions.Hold(ApiCommonDto.userQuestInfo) && !Possessions.Hold(ApiCommonDto.userQuestMainInfo)) SceneLoadManager.AskAgain(Open?.Call);
    }

    public override void Renew() => Open?.Renew();

    public void RefreshStamina() => Open?.RefreshStamina();

    /// <summary>Goes on to another view. The back button returns to this one.</summary>
    public void OpenView(int viewType)
    {
        NextSceneManager.Instance.SaveNowView();
        ApiCommonDto._questViewType = (QuestViewType)viewType;
        NextSceneManager.Instance.SaveView();
        ViewType();
    }

    public void OpenView(QuestViewType view) => OpenView((int)view);

    public void OpenMapView() => OpenView(QuestViewType.MAP);

    /// <summary>From the doors to the party (1) or back, without a step for the back button.</summary>
    public void NextViewFromDaily(int forward)
    {
        var party = forward == 1;
        ApiCommonDto._questViewType = party ? QuestViewType.PARTY_LIST : QuestViewType.DAILY_GROUPLIST;
        (_QuestDailyView.Shown, _QuestStoryView.Shown) = (!party, party);
        if (party) _QuestStoryView.Init();
    }

    /// <param name="panelID">1 the ranking, 2 its rewards.</param>
    public void ShowEventRankingPopupPanel(int panelID, string questGroupId) => _QuestEventRankingPopupPanel.Init(panelID, questGroupId);

    public void ResetDoInitView() => DoInitDailyView = false;

    /// <summary>Brings the figure of a Style or an enemy on. One that stands there already stays; one that can't be had stays hidden.</summary>
    public static void LoadRig(Figure figure, string style_id, string chara_id, bool flip)
    {
        if (figure.Data != null)
        {
            figure.Show();
            return;
        }
        figure.Flip = flip;
        figure.Wear(style_id, chara_id, worn => figure.Shown = worn);
    }
}
