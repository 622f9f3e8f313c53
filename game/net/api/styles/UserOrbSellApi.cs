namespace MirelQuorin;

public sealed class UserOrbSellApi : StyleOrder<UserOrbSellApi, UserOrbDto.UserOrbSellInfo>
{
    protected override string ApiName => ApiConstants.API_USER_ORB_SELL;
    protected override string Deed => "売却";
    protected override int Retries => 1;

    public void PostData(List<string> userOrbIds) => Post((ApiConstants.USER_ORB_IDS, Json.Write(userOrbIds)));

    protected override void Take(UserOrbDto.UserOrbSellInfo record)
    {
        var known = ApiCommonDto.userStyleInfo!;
        (known.user_orb_list, known.user_info) = (record.user_orb_list, record.user_info);
        CommonView.Instance.SetHeader(record.user_info);
        SkillJewelView.Instance.OrbSellApiCallBack();
    }
}
