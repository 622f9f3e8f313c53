/*
 * Keeps answers in static fields that are shared by the screens and outlive a single view. Null
 * means that no answer is held, so readers supply a fallback, as DataPassView does, or do nothing,
 * as RecommendView.UpdateList does. DeleteJsonData expects the name of the scene being entered: it
 * resets the home view for the start scene, lets Scenes forget the answers of others, and then
 * clears four fields whatever the scene.
 */
namespace MirelQuorin;

// The last successful answer of each kind. Screens read them directly; a scene change drops those of other scenes.
public partial class ApiCommonDto
{
    /// <summary>
    /// Source of the transfer code and password in DataPassView; while it is null, both are shown
    /// as empty text.
    /// </summary>
    public static UserDeviceDto.UserDeviceInfo? userDeviceInfo;
    public static UserDeviceDto.GameStartInfo? userGameStartInfo;
    public static UserDownloadDto.DownloadContentsInfo? downloadInfo;
    public static ApiCommonDto.UserPaymentLog? userPaymentLog;
    public static UserHomeDto.UserHomeInfo? userHomeInfo;
    public static UserHomeDto.UserNewsInfo? userNewsInfo;
    /// <summary>
    /// Read anew at each use by RecommendView and RecommendPanel, so a newly stored answer shows
    /// after the next UpdateList.
    /// </summary>
    public static UserHomeDto.UserCharaRecomend? userCharaRecommend;
    public static List<ItemEntity.ItemInfo>? userItemList;
    public static UserPresentDto.UserPresentInfo? userPresentInfo;
    public static UserFriendDto.UserFriendInfo? userFriendInfo;
    /// <summary>
    /// Same type as userFriendInfo but a separate field, so a search result and the friend list can
    /// be held together.
    /// </summary>
    public static UserFriendDto.UserFriendInfo? userFriendSearch;
    public static UserFriendDto.UserFriendDetail? userFriendDetail;
    public static UserMissionDto.UserMissionInfo? userMissionInfo;
    public static UserMissionDto.UserMissionReward? userMissionReward;
    public static UserMissionDto.UserPanelMissionInfo? userPanelMissionInfo;
    public static UserShopDto.UserShopInfo? userShopInfo;
    public static UserShopDto.UserShopInfo? userExechangeInfo;
    public static UserGachaDto.UserGachaInfo? userGachaInfo;
    public static UserGachaDto.UserGachaExec? userGachaExec;
    public static UserGachaDto.UserGachaLog? userGachaLog;
    /// <summary>
    /// Shares its type with userGachaInfo, so the compiler won't notice if the two are swapped.
    /// </summary>
    public static UserGachaDto.UserGachaInfo? userOmikuziInfo;
    public static UserGachaDto.UserGachaExec? userOmikuziExec;
    public static UserPartyDto.UserPartyInfo? userPartyInfo;
    public static UserStoryDto.UserStoryInfo? userStoryInfo;
    public static UserQuestDto.UserQuestMainInfo? userQuestMainInfo;
    public static UserQuestDto.UserQuestInfo? userQuestInfo;
    public static UserQuestDto.UserBattleRankingInfo? userQuestBattleRankingInfo;
    public static UserQuestDto.UserQuestStartInfo? userQuestStartInfo;
    public static UserQuestDto.UserQuestEndInfo? userQuestEndInfo;
    public static UserQuestDto.QuestSkipInfo? userQuestSkipInfo;
    public static UserQuestDto.UserDungeonInfo? userDungeonInfo;
    public static UserStyleDto.LocalStyleInfo? userStyleInfo;
    public static UserStyleDto.UserStyleStrengthInfo? userStyleStrengthInfo;
    public static UserStyleDto.UserStyleAwakeInfo? userStyleAwakeInfo;
    public static UserStyleDto.UserStyleGiftInfo? userStyleGiftInfo;
    public static UserStyleDto.UserStyleRevolutionInfo? userStyleRevolutionInfo;
    public static UserEqDto.LocalEqInfo? userEqInfo;
    public static UserEqDto.UserEqStrengthInfo? userEqStrengthInfo;
    public static UserEqDto.UserEqAwakeInfo? userEqAwakeInfo;
    public static UserBattleDto.UserBattleInfo? userBattle;
    public static UserBattleDto.UserBattleRankingInfo? userBattleRanking;
    public static UserBattleDto.UserBattleEndInfo? userBattleEndInfo;
    public static UserOrbDto.UserOrbSellInfo? userOrbSellInfo;
    public static UserOrbDto.UserOrbSkillInfo? userOrbSkillInfo;

    /// <summary>Drops the answers that don't belong to the scene that is being entered.</summary>
    public static void DeleteJsonData(string sceneName)
    {
        // Only the home view is reset here; _questViewType and the other view choices keep their
        // values.
        if (sceneName == Scenes.Start) _homeViewType = HomeViewType.HOME;
        Scenes.ForgetOthers(sceneName);
        // The party and the shop open over any scene, and load their data each time.
        (userPartyInfo, userShopInfo, userExechangeInfo, userPaymentLog) = (null, null, null, null);
    }
}
