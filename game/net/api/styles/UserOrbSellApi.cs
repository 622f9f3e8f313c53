/*
 * Sells orbs, then stores the answer and replaces the shared orb list before the view's callback
 * runs.
 */
namespace MirelQuorin;

public sealed class UserOrbSellApi : StyleChange<UserOrbSellApi, UserOrbDto.UserOrbSellInfo>
{
    protected override string ApiName => ApiConstants.API_USER_ORB_SELL;
    protected override string ActionName => "売却";
    protected override int Retries => 1;

    public void PostData(List<string> userOrbIds) => Post((ApiConstants.USER_ORB_IDS, Json.Write(userOrbIds)));

    protected override void OnAnswer(UserOrbDto.UserOrbSellInfo record)
    {
        ApiCommonDto.userOrbSellInfo = record;
        // The orb list is replaced only in memory here; no file is written.
        ApiCommonDto.userStyleInfo!.user_orb_list = record.user_orb_list;
        SkillJewelView.Instance.OrbSellApiCallBack();
    }
}
