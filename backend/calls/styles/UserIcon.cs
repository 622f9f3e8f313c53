namespace MirelQuorin.Backend;

/// <summary>Chooses the Style that is shown on the home screen.</summary>
sealed class UserIcon : Call
{
    public override string Name => ApiConstants.API_USER_ICON;

    public override object Answer(Account player, Request request)
    {
        player.IconStyle = new StyleRaising(Context, player).Style(request.Text(ApiConstants.STYLE_ID)).Id;
        return new ApiRecords.BaseInfo();
    }
}
