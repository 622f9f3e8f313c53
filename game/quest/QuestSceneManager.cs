namespace MirelQuorin;

/// <summary>The scene in which the player chooses a quest: from the story, a Style, an event or the doors of the day. One view is open at a time.</summary>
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

    /// <summary>The back button for views in which the common header has none.</summary>
    SceneObject _SelectBack;

    /// <summary>Whether the list of groups was already built during this visit.</summary>
    public bool DoInitDailyView { get; set; }

    public static UserQuestDto.UserQuestInfo? CurrentUserQuestInfo => ApiCommonDto.userQuestInfo;

    /// <summary>The chosen quest; null if it isn't in the loaded group.</summary>
    public static UserQuestDto.QuestInfo? CurrentQuestInfo =>
        ApiCommonDto.userQuestInfo?.quest_list?.Find(quest => quest.quest_id == ApiCommonDto._questId);

    /// <summary>The items that decide which boss comes; null if there are none or the chosen quest has no boss.</summary>
    public static List<string>? SummonItems => CurrentQuestInfo?.IsBoss == true && ApiCommonDto._itemIds is { Count: > 0 } items ? items : null;

    /// <summary>Whether this is an event in which a Style is raised. That Style always comes along as the lent member.</summary>
    public static bool IsGrowEvent => ApiCommonDto.userQuestInfo is { quest_type_id: (int)QuestType.EVENT, event_type_id: (int)QuestEventType.GROW };

    /// <summary>A Style of the player, by its id.</summary>
    public static StyleEntity.StyleInfo? GetStyleInfo(string styleId) => ApiCommonDto.userQuestInfo?.style_list?.Find(style => style.style_id == styleId);

    /// <summary>Whether the quests of this group are loaded and up to date. If not, the view must request them.</summary>
    public static bool HasQuests(QuestType type, string? group) =>
        ApiCommonDto.userQuestInfo is { } held && Possessions.IsCurrent(held) && held.quest_type_id == (int)type && held.quest_group_id == group;

    /// <summary>Whether the groups of this type are loaded and up to date. The first view's list doesn't count: it has groups of all types.</summary>
    public static bool HasGroups(QuestType type) => Possessions.IsCurrent(ApiCommonDto.userQuestMainInfo)
        && ApiCommonDto.userQuestMainInfo?.quest_group_list is { Count: > 0 } held && held.TrueForAll(group => group.quest_type_id == (int)type);

    /// <summary>Returns to the home scene if this scene is open, but its data could not be loaded.</summary>
    public static void LeaveIfEmpty()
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

    /// <summary>The title in the header. A view can set another one in its Init.</summary>
    public string Title { set => CommonView.Instance.SetStaminaTitle(value); }

    static string DefaultTitle => ApiCommonDto._questViewType switch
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
        Title = DefaultTitle;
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

    protected override bool ShowsDailyData => true;

    /// <summary>If a view was opened meanwhile, it has requested new data already.</summary>
    protected override void ReloadData()
    {
        if (!Possessions.IsCurrent(ApiCommonDto.userQuestInfo) && !Possessions.IsCurrent(ApiCommonDto.userQuestMainInfo)) SceneLoadManager.Reload(Open?.Load);
    }

    public override void Renew() => Open?.Renew();

    public void RefreshStamina() => Open?.RefreshStamina();

    /// <summary>Opens another view. The back button returns to this one.</summary>
    public void OpenView(int viewType)
    {
        NextSceneManager.Instance.SaveNowView();
        ApiCommonDto._questViewType = (QuestViewType)viewType;
        NextSceneManager.Instance.SaveView();
        ViewType();
    }

    public void OpenView(QuestViewType view) => OpenView((int)view);

    public void OpenMapView() => OpenView(QuestViewType.MAP);

    /// <summary>Changes from the doors to the party (1) or back, without adding a step for the back button.</summary>
    public void NextViewFromDaily(int forward)
    {
        var party = forward == 1;
        ApiCommonDto._questViewType = party ? QuestViewType.PARTY_LIST : QuestViewType.DAILY_GROUPLIST;
        (_QuestDailyView.Shown, _QuestStoryView.Shown) = (!party, party);
        if (party) _QuestStoryView.Init();
    }

    /// <param name="panelID">1: the ranking, 2: its rewards.</param>
    public void ShowEventRankingPopupPanel(int panelID, string questGroupId) => _QuestEventRankingPopupPanel.Init(panelID, questGroupId);

    public void ResetDoInitView() => DoInitDailyView = false;

    /// <summary>Loads the figure of a Style or an enemy, unless there is one already. If that fails, the figure stays hidden.</summary>
    public static void LoadRig(Figure figure, string style_id, string chara_id, bool flip)
    {
        if (figure.Data != null)
        {
            figure.Show();
            return;
        }
        figure.Flip = flip;
        figure.Load(style_id, chara_id, worn => figure.Shown = worn);
    }
}
