namespace MirelQuorin;

/// <summary>Sets the Style that appears on the home screen and as the player's icon.</summary>
public sealed class UserIconApi : Endpoint<UserIconApi, ApiCommonDto.BaseInfo>
{
    protected override string ApiName => ApiConstants.API_USER_ICON;
    protected override string ActionName => "";

    public void PostData(string styleId) => Post((ApiConstants.STYLE_ID, styleId));

    protected override void OnAnswer(ApiCommonDto.BaseInfo record) => StyleDetailView.Instance.RefreshHomeIcon();
}
