/*
 * Requests one page of one kind of present, puts it in place of that kind's entry in the stored
 * present box, and then lets an existing present view show it.
 */
namespace MirelQuorin;

public sealed class UserPresentPageApi : Endpoint<UserPresentPageApi, UserPresentDto.UserPresentTypeInfo>
{
    protected override string ApiName => ApiConstants.API_USER_PRESENT_PAGE;

    public void PostData(string presentTypeId, string pageNo) => Post((ApiConstants.PRESENT_TYPE_ID, presentTypeId), (ApiConstants.PAGE_NO, pageNo));

    protected override void OnAnswer(UserPresentDto.UserPresentTypeInfo record)
    {
        var types = ApiCommonDto.userPresentInfo?.present_type_list;
        // The index is -1 if no box is stored or the box has no such kind. The page is then
        // dropped, but the view is still called.
        var index = types?.FindIndex(type => type.present_type_id == record.present_type_info.present_type_id) ?? -1;
        if (index >= 0) types![index] = record.present_type_info;
        if (PresentView.Exists) PresentView.Instance.InitApiCallback();
    }
}
