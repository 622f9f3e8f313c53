namespace MirelQuorin;

/// <summary>Attaches an orb to a skill, or removes it.</summary>
public sealed class UserOrbSkillApi : StyleChange<UserOrbSkillApi, UserOrbDto.UserOrbSkillInfo>
{
    protected override string ApiName => ApiConstants.API_USER_ORB_SKILL;
    protected override string ActionName => "";

    /// <param name="skillId">"0" removes the orb, as does "0" for the Style.</param>
    public void PostData(string styleId, string skillId, string userOrbId) =>
        Post((ApiConstants.STYLE_ID, styleId), (ApiConstants.SKILL_ID, skillId), (ApiConstants.USER_ORB_ID, userOrbId));

    protected override void OnAnswer(UserOrbDto.UserOrbSkillInfo record)
    {
        ApiCommonDto.userOrbSkillInfo = record;
        var known = ApiCommonDto.userStyleInfo!;
        (known.user_orb_list, known.style_list) = (record.user_orb_list, record.style_list);
        LocalTextHelper.SaveList(FileConstants.LOCAL_USER_STYLE_LIST, record.style_list);
        SkillJewelView.Instance.OrbEquipmentApiCallBack();
    }
}
