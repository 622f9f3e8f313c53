namespace MirelQuorin;

/// <summary>Asks for the missions of a new day, without leaving the scene.</summary>
public sealed class UserMissionAgainApi : Endpoint<UserMissionAgainApi, UserMissionDto.UserMissionInfo>
{
    protected override string ApiName => ApiConstants.API_USER_MISSION;

    public void PostData() => Post();

    protected override void Take(UserMissionDto.UserMissionInfo record)
    {
        ApiCommonDto.userMissionInfo = record;
        MissionView.Instance.Init();
    }
}
