namespace MirelQuorin;

public sealed class UserStyleSkillApi : StyleChange<UserStyleSkillApi, UserStyleDto.UserStyleSkillInfo>
{
    protected override string ApiName => ApiConstants.API_USER_STYLE_SKILL;
    protected override string ActionName => "スキルの継承";

    /// <param name="set_style_id">The Style that passes the skill on.</param>
    /// <param name="userStyleId">The copy of that Style. It is used up, except for "0".</param>
    public void PostData(string styleId, string set_style_id, string userStyleId, string skill_id) => Post(
        (ApiConstants.STYLE_ID, styleId), (ApiConstants.SET_STYLE_ID, set_style_id), (ApiConstants.USER_STYLE_ID, userStyleId),
        (ApiConstants.SKILL_ID, skill_id));

    protected override void OnAnswer(UserStyleDto.UserStyleSkillInfo record)
    {
        var known = ApiCommonDto.userStyleInfo!;
        (known.style_list, known.user_orb_list) = (record.style_list, record.user_orb_list);
        LocalTextHelper.SaveList(FileConstants.LOCAL_USER_STYLE_LIST, record.style_list);
        StyleDetailView.Instance.CloseSkillSuccessioPanel();
    }
}
