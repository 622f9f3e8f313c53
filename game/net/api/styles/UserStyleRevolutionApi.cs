/*
 * Remakes a Style and takes over the whole Style and equipment lists from the answer instead of
 * replacing one entry.
 */
namespace MirelQuorin;

public sealed class UserStyleRevolutionApi : StyleChange<UserStyleRevolutionApi, UserStyleDto.UserStyleRevolution>
{
    protected override string ApiName => ApiConstants.API_USER_STYLE_REVOLUTION;
    protected override string ActionName => "仕立て直し";

    public void PostData(string styleId) => Post((ApiConstants.STYLE_ID, styleId));

    protected override void OnAnswer(UserStyleDto.UserStyleRevolution record)
    {
        // The current Style's ID comes from the answer, not from the request.
        ApiCommonDto._styleId = record.style_id;
        var info = ApiCommonDto.userStyleInfo!;
        (info.style_list, info.eq_list) = (record.user_style_list, record.user_eq_list);
        // Both lists are saved before the effect starts.
        LocalTextHelper.SaveList(FileConstants.LOCAL_USER_STYLE_LIST, info.style_list);
        LocalTextHelper.SaveList(FileConstants.LOCAL_USER_EQ_LIST, info.eq_list);
        StyleRevolutionPopupView.Instance.OnRevolutionEffect();
    }
}
