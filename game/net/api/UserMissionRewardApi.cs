/*
 * Collects rewards for missions of one type, stores the answer and opens the reward panel. Before
 * that, OnAnswer updates the matching tab in the stored mission info.
 */
namespace MirelQuorin;

/// <summary>Collects the rewards of missions.</summary>
public sealed class UserMissionRewardApi : Endpoint<UserMissionRewardApi, UserMissionDto.UserMissionReward>
{
    protected override string ApiName => ApiConstants.API_USER_MISSION_REWARD;
    protected override string ActionName => "報酬の受け取り";

    public void PostData(string missionTypeId, List<string> missionIds) =>
        Post((ApiConstants.MISSION_TYPE_ID, missionTypeId), (ApiConstants.MISSION_IDS, Json.Write(missionIds)));

    protected override void OnAnswer(UserMissionDto.UserMissionReward record)
    {
        ApiCommonDto.userMissionReward = record;
        var tabs = ApiCommonDto.userMissionInfo?.mission_type_list;
        // With tabs 1, 2 and 3, an answer for tab 2 replaces index 1 and is then removed from the
        // record. Without a list, a tab or a match nothing changes, since neither null nor -1
        // passes the test.
        if (record.mission_type_info is { } tab && tabs?.FindIndex(old => old.mission_type_id == tab.mission_type_id) is >= 0 and var index)
            (tabs[index], record.mission_type_info) = (tab, null);
        MissionView.Instance.InitGetRewardPanel();
    }

    /// <summary>A new day has begun, so the scene is reloaded with its missions.</summary>
    protected override void AfterRefusal() => NextSceneManager.Go(Scenes.Mission);
}
