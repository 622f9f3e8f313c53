/*
 * Asks for the awakening terms of one piece and stores them before the material view opens.
 * UserEqAwakeApi later updates the same object.
 */
namespace MirelQuorin;

public sealed class UserEqAwakeInfoApi : Endpoint<UserEqAwakeInfoApi, UserEqDto.UserEqAwakeInfo>
{
    protected override string ApiName => ApiConstants.API_USER_EQ_AWAKE_INFO;

    public void PostData(string eqId, string userEqId) => Post((ApiConstants.EQ_ID, eqId), (ApiConstants.USER_EQ_ID, userEqId));

    protected override void OnAnswer(UserEqDto.UserEqAwakeInfo record)
    {
        ApiCommonDto.userEqAwakeInfo = record;
        EqSceneManager.Instance.OpenMaterials(EqViewType.EQ_AWAKE_ITEM);
    }
}
