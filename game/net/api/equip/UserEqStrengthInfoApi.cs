/*
 * Asks for the strengthening terms by eqId alone, without a userEqId, and stores them before the
 * material view opens.
 */
namespace MirelQuorin;

public sealed class UserEqStrengthInfoApi : Endpoint<UserEqStrengthInfoApi, UserEqDto.UserEqStrengthInfo>
{
    protected override string ApiName => ApiConstants.API_USER_EQ_STRENGTH_INFO;

    public void PostData(string eqId) => Post((ApiConstants.EQ_ID, eqId));

    protected override void OnAnswer(UserEqDto.UserEqStrengthInfo record)
    {
        ApiCommonDto.userEqStrengthInfo = record;
        EqSceneManager.Instance.OpenMaterials(EqViewType.EQ_STR_ITEM);
    }
}
