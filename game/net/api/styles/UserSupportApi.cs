/*
 * Sends the chosen Style's ID and refreshes the detail view after the answer, of which nothing is
 * read or stored here.
 */
namespace MirelQuorin;

/// <summary>Sets the Style that friends can borrow.</summary>
public sealed class UserSupportApi : Endpoint<UserSupportApi, ApiCommonDto.BaseInfo>
{
    protected override string ApiName => ApiConstants.API_USER_SUPPORT;
    protected override string ActionName => "";

    public void PostData(string style_id) => Post((ApiConstants.STYLE_ID, style_id));

    protected override void OnAnswer(ApiCommonDto.BaseInfo record) => StyleDetailView.Instance.RefreshFirend();
}
