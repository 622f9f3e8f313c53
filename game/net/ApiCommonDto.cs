namespace MirelQuorin;

/// <summary>The state of the client's session: values that one screen passes to the next. It lives as long as the process.</summary>
public abstract partial class ApiCommonDto : ApiRecords
{
    /// <summary>When the title's start button was pressed, as "yyyyMMddHHmmss".</summary>
    public static string sessionTime = "";

    /// <summary>When the content list arrived, as "yyyyMMddHHmm": part of every content address.</summary>
    public static string contentsTime = "";

    /// <summary>Whether the content list was requested while files were still being made, so that it may lack some of them.</summary>
    public static bool contentsEarly;

    /// <summary>Whether the global menu offers serial codes.</summary>
    public static bool serialFlag = true;

    /// <summary>The factor by which equipment is worth more to a Style of its own type.</summary>
    public static float _styleTypeRate = 1.2f;
    public static string _styleRevolutionFlag = "1";
    public static string _styleSkillFlag = "1";

    // The view that each scene opens when it is entered.
    public static HomeViewType _homeViewType = HomeViewType.HOME;
    public static QuestViewType _questViewType = QuestViewType.QUEST_TYPE_SELECT;
    public static StyleViewType _styleViewType = StyleViewType.CHARA_LIST;
    public static EqViewType _eqViewType = EqViewType.EQ_LIST;
    public static FriendViewType _friendViewType = FriendViewType.FRIEND_SELECT;
    public static PartyViewType _partyViewType = PartyViewType.PARTY_LIST;
    public static MissionViewType _missionViewType = MissionViewType.DAILY;
    public static DungeonViewType _dungeonViewType = DungeonViewType.DUNGEON_SELECT;

    /// <summary>The quest view to reopen after a battle.</summary>
    public static QuestViewType _battleToQuestViewType = QuestViewType.QUEST_TYPE_SELECT;

    /// <summary>1 main story, 2 characters, 3 events, 4 daily.</summary>
    public static int _questTypeId;
    public static string? _questId;
    public static string? _questGroupId;

    /// <summary>Items chosen to summon an event's boss.</summary>
    public static List<string>? _itemIds;
    public static int _totalQuestCount;
    public static string _partyId = "1";

    // The members and the formation chosen for a dungeon floor.
    public static List<StyleEntity.QuestStylePosInfo>? _questStyleIds;
    public static string? _formationId;

    // The support player and Style chosen for a quest; "0": none.
    public static string _friendUserId = "0";
    public static string _friendStyleId = "0";

    /// <summary>Above 0 if the battle scene must skip the fight. Never set at present: <see cref="UserQuestSkipApi"/> doesn't open that scene.</summary>
    public static int _questSkipCount;

    /// <summary>The group of an event's quests that is listed. 0: the group of the chosen quest.</summary>
    public static int _eventGroupId = 1;

    // The notice that a new map has opened: stored when the answer arrives, and shown with the next list of quests.
    public static string _nextMapFlag = "0";
    public static string _nextMapText = "";

    /// <summary>Whether the next list of quests is requested for developers.</summary>
    public static bool _questDebug;

    public static string? _battleUserId;
    public static string _battlePvpPartyIndex = "1";

    /// <summary>Whether the next battle decides on a new rank.</summary>
    public static bool _directRankupBattle;

    public static string? _storyId;

    /// <summary>The scene to return to when the story ends.</summary>
    public static string? _storyToSceneName;
    public static string? _styleId;
    public static string? _charaId;
    public static string? _helpId;

    /// <summary>Returns to the title. Used by the popups of screens whose data is missing.</summary>
    public static void DataLoadError() => NextSceneManager.Go(Scenes.Start);

    /// <summary>Only plays the tap sound, for the second button of a question.</summary>
    public static void PopupCancel() => SoundManager.Tap();
}
