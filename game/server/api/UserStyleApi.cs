/*
 * Fetches the Style record without fields of its own and keeps it in ApiCommonDto.userStyleInfo.
 */
namespace MirelQuorin;

public sealed class UserStyleApi : SceneEndpoint<UserStyleApi, UserStyleDto.LocalStyleInfo>
{
    protected override string ApiName => ApiConstants.API_USER_STYLE;

    public void PostData() => Post();

    protected override void Keep(UserStyleDto.LocalStyleInfo record) => ApiCommonDto.userStyleInfo = record;
}
