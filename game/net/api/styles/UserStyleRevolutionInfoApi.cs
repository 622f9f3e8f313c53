/*
 * Loads the terms for remaking a Style and tells the popup when they are stored. It extends
 * StyleChange but changes no Style: OnAnswer never calls Replace.
 */
namespace MirelQuorin;

public sealed class UserStyleRevolutionInfoApi : StyleChange<UserStyleRevolutionInfoApi, UserStyleDto.UserStyleRevolutionInfo>
{
    protected override string ApiName => ApiConstants.API_USER_STYLE_REVOLUTION_INFO;
    protected override int Retries => 0;

    public void PostData(string styleId) => Post((ApiConstants.STYLE_ID, styleId));

    protected override void OnAnswer(UserStyleDto.UserStyleRevolutionInfo record)
    {
        ApiCommonDto.userStyleRevolutionInfo = record;
        StyleRevolutionPopupView.Instance.CallbackApi();
    }

    /// <summary>Closes the popup: an empty one would block the scene.</summary>
    protected override void AfterError()
    {
        // The popup is hidden before the base class handles the error.
        StyleRevolutionPopupView.Instance.Hide();
        base.AfterError();
    }
}
