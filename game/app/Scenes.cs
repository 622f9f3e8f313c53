/*
 * Keeps one table that tells the code for changing scenes how each scene behaves. NextSceneManager
 * looks an entry up with Of to correct the view that is being left, to compare views and to decide
 * whether the history is emptied. SceneLoadManager then takes the request from Call, or opens the
 * scene at once if that is null. The entries hold functions instead of values: they read the
 * static fields of ApiCommonDto when they run, so their answers follow the state at that moment.
 * ForgetOthers sets the answers stored in those fields back to null.
 */
using static MirelQuorin.ApiCommonDto;

namespace MirelQuorin;

/// <summary>All scenes of the game. A new scene needs an entry here and a file for its screen.</summary>
public static class Scenes
{
    /// <summary>
    /// Stage.Load receives these names, and Stage.SceneName and the history are compared with them,
    /// so an entry must carry exactly the same text or Of won't find it. They must stay constants,
    /// because SceneLoadManager uses them in patterns.
    /// </summary>
    public const string Start = "SCENE_START", Opening = "SCENE_OPENING", Download = "SCENE_DOWNLOAD", Home = "SCENE_HOME",
        Friend = "SCENE_FRIEND", Mission = "SCENE_MISSION", Style = "SCENE_STYLE", Equipment = "SCENE_EQ", Quest = "SCENE_QUEST",
        Battle = "SCENE_BATTLE", Story = "SCENE_STORY", Gacha = "SCENE_GACHA", Royale = "SCENE_PVP", Dungeon = "SCENE_DUNGEON";

    /// <summary>
    /// The number that View returns goes into the history, and SelectView casts it back, so both
    /// must use the same enum. ReturnView changes the number first: a player who leaves EQ_STR_ITEM
    /// comes back to EQ_STR. Call gets the name of the scene being left and returns the request
    /// without sending it; Download returns null while _tutorialLoad is set, and then opens without
    /// a request. FightCall also clears _directRankupBattle, so asking Battle twice for its call
    /// can give two different requests.
    /// </summary>
    static readonly GameScene[] all =
    [
        new(Start) { ClearsHistory = true },
        new(Opening) { ClearsHistory = true },
        new(Download)
        {
            ClearsHistory = true,
            Call = _ => DownloadSceneManager._tutorialLoad ? null : UserDownloadContentsApi.Instance.PostData,
            Forget = () => downloadInfo = null,
        },
        new(Home)
        {
            Frame = () => _homeViewType switch
            {
                HomeViewType.HOME => new(Header.Status),
                HomeViewType.PROFILE => ViewFrame.Full("プロフィール"),
                HomeViewType.SHOP => ViewFrame.Shop,
                HomeViewType.PRESENT => ViewFrame.Full("プレゼント"),
                HomeViewType.ITEM => ViewFrame.Full("アイテム", true),
                _ => null,
            },
            View = () => (int)_homeViewType,
            SelectView = view => _homeViewType = (HomeViewType)view,
            ClearsHistory = true,
            Call = _ => UserHomeApi.Instance.PostData,
            Forget = () => (userHomeInfo, userPresentInfo) = (null, null),
        },
        new(Friend)
        {
            Frame = () => ViewFrame.Full("フレンド"),
            SelectView = view => _friendViewType = (FriendViewType)view,
            Call = _ => UserFriendApi.Instance.PostData,
            Forget = () => (userFriendInfo, userFriendSearch, userFriendDetail) = (null, null, null),
        },
        new(Mission)
        {
            Frame = () => ViewFrame.Full("ミッション"),
            IsOneView = true,
            Call = _ => UserMissionApi.Instance.PostData,
            Forget = () => (userMissionInfo, userMissionReward) = (null, null),
        },
        new(Style)
        {
            Frame = () => _styleViewType switch
            {
                StyleViewType.CHARA_LIST => new(Header.Title, "ミレル", Back: true, MenuButton: true),
                StyleViewType.CHARA_DETAIL => new(Header.Title, "ミレル詳細", Back: true, MenuButton: true),
                StyleViewType.STYLE_LIST_A or StyleViewType.STYLE_LIST_B => ViewFrame.Full("イデア一覧"),
                StyleViewType.STYLE_DETAIL => new(Header.Title, "イデア詳細", Back: true, MenuButton: true),
                StyleViewType.STYLE_STR => ViewFrame.Full("イデア強化", true),
                StyleViewType.STYLE_AWAKE or StyleViewType.STYLE_AWAKE_ITEM => ViewFrame.Full("イデア覚醒", true),
                StyleViewType.STYLE_GIFT => ViewFrame.Full("イデアへ贈り物"),
                StyleViewType.STYLE_GIFT_ITEM => new(Header.None, Counter: true, Back: true, MenuButton: true),
                StyleViewType.STYLE_EQUIPMENT => ViewFrame.Full("イデア装備"),
                StyleViewType.STYLE_EQUIPMENT_ITEM => new(Header.Title, "イデア装備", Back: true, MenuButton: true),
                StyleViewType.STYLE_JEWEL_SELL => ViewFrame.Full("宝珠", true),
                StyleViewType.STYLE_JEWEL_EQUIPMENT => ViewFrame.Full("宝珠"),
                _ => null,
            },
            View = () => (int)_styleViewType,
            SelectView = view => _styleViewType = (StyleViewType)view,
            Call = _ => UserStyleApi.Instance.PostData,
            Forget = () => (userStyleInfo, userStyleStrengthInfo, userStyleAwakeInfo, userStyleGiftInfo) = (null, null, null, null),
        },
        new(Equipment)
        {
            Frame = () => ViewFrame.Full(_eqViewType == EqViewType.EQ_SELL ? "装備品売却" : "装備品", true),
            View = () => (int)_eqViewType,
            SelectView = view => _eqViewType = (EqViewType)view,
            // From the choice of materials the back button leads to the list of equipment.
            ReturnView = view => (int)((EqViewType)view switch
            {
                EqViewType.EQ_AWAKE_ITEM => EqViewType.EQ_AWAKE,
                EqViewType.EQ_STR_ITEM => EqViewType.EQ_STR,
                var other => other,
            }),
            Call = _ => UserEqApi.Instance.PostData,
            Forget = () => (userEqInfo, userEqStrengthInfo, userEqAwakeInfo) = (null, null, null),
        },
        new(Quest)
        {
            Frame = () => _questViewType switch
            {
                QuestViewType.QUEST_TYPE_SELECT or QuestViewType.STYLE_LIST or QuestViewType.EVENT_LIST or QuestViewType.EVENT_BOSS
                    or QuestViewType.DAILY_GROUPLIST or QuestViewType.LANDING_PAGE => new(Header.Stamina, MenuButton: true),
                QuestViewType.MAP or QuestViewType.QUEST_LIST => new(Header.Stamina, Back: true, MenuButton: true),
                QuestViewType.STORY or QuestViewType.PARTY_LIST => new(Header.Stamina, Back: true),
                QuestViewType.CHARA_LIST => new(Header.Title, "ミレル", MenuButton: true),
                QuestViewType.CHARA_DETAIL => new(Header.Title, "ミレル詳細", Back: true, MenuButton: true),
                QuestViewType.QUEST_SHOP => ViewFrame.Shop,
                _ => null,
            },
            View = () => (int)_questViewType,
            // From the list of one kind of quests, the back button leads to the choice of kinds. A player who returns from another scene sees the
            // view that was open last: the quests for another view may no longer be loaded.
            SelectView = view => _questViewType = Stage.SceneName != Quest ? _questViewType : _questViewType
                is QuestViewType.MAP or QuestViewType.CHARA_LIST or QuestViewType.DAILY_GROUPLIST or QuestViewType.LANDING_PAGE
                ? QuestViewType.QUEST_TYPE_SELECT : (QuestViewType)view,
            LeadsToFights = true,
            // Kept as long as the back button can lead back to this scene.
            Forget = () =>
            {
                // The history is read when this runs, so it must already be up to date. With Quest
                // and Style in it, both answers stay; after a scene that clears the history they
                // go, since All is true for an empty list. An entry with an open party counts too,
                // because only the scene's name is compared.
                if (NextSceneManager._beforeSceneList.All(view => view.SceneName != Quest)) (userQuestMainInfo, userQuestInfo) = (null, null);
            },
        },
        new(Battle)
        {
            ClearsHistory = true,
            Call = SceneLoadManager.FightCall,
            Forget = () => (userQuestStartInfo, userQuestEndInfo) = (null, null),
        },
        new(Story)
        {
            ClearsHistory = true,
            Call = _ => () =>
            {
                // Runs only when the returned action is invoked, not when the call is merely
                // looked up. The sheet is registered before the request is sent, so this doesn't
                // depend on when the answer arrives.
                SoundManager.Instance.RegisterCueSheet(SoundConstants.CUESHEET_BGM_STORY);
                UserStoryApi.Instance.PostData();
            },
            Forget = () => userStoryInfo = null,
        },
        new(Gacha)
        {
            Frame = () => new(Header.Title, "召喚", true),
            Call = _ => UserGachaApi.Instance.PostData,
            Forget = () => (userGachaInfo, userGachaExec) = (null, null),
        },
        new(Royale)
        {
            Frame = () => new(Header.Title, "ミレルロワイヤル"),
            IsOneView = true,
            LeadsToFights = true,
            Call = _ => UserBattleApi.Instance.PostData,
            Forget = () => (userBattle, userBattleRanking) = (null, null),
        },
        new(Dungeon)
        {
            Frame = () => _dungeonViewType switch
            {
                DungeonViewType.DUNGEON_SELECT => new(Header.Status),
                DungeonViewType.DUNGEON_QUEST => ViewFrame.None,
                DungeonViewType.SHOP => ViewFrame.Shop,
                _ => null,
            },
            View = () => (int)_dungeonViewType,
            SelectView = view => _dungeonViewType = (DungeonViewType)view,
            LeadsToFights = true,
            Call = _ => UserQuestDungeonApi.Instance.PostData,
            Forget = () => userDungeonInfo = null,
        },
    ];

    /// <summary>
    /// Shared by all names without an entry, so callers can use the result of Of without a null
    /// check. An empty name ends here as well; ApiToLoadScene replaces it with Start only
    /// afterwards.
    /// </summary>
    static readonly GameScene unknown = new("");

    /// <summary>Scenes for developers have no entry, and no header or menus.</summary>
    public static GameScene Of(string name) => Array.Find(all, scene => scene.Name == name) ?? unknown;

    /// <summary>Drops the answers of all other scenes, which request them again next time.</summary>
    public static void ForgetOthers(string name)
    {
        // Forget is called without a check, also for Start and Opening, which set none, so
        // GameScene's default must be callable. With Battle as the name, the start and end of the
        // fight stay while the data of Home or Gacha goes; a name without an entry spares no
        // scene. Quest may still keep its data by its own condition.
        foreach (var scene in all)
            if (scene.Name != name) scene.Forget();
    }
}
