/*
 * Requests the missions for their scene and stores them in ApiCommonDto.userMissionInfo, which
 * UserMissionAgainApi also replaces.
 */
namespace MirelQuorin;

public sealed class UserMissionApi : SceneEndpoint<UserMissionApi, UserMissionDto.UserMissionInfo>
{
    protected override string ApiName => ApiConstants.API_USER_MISSION;

    public void PostData() => Post();

    protected override void Store(UserMissionDto.UserMissionInfo record) => ApiCommonDto.userMissionInfo = record;
}
