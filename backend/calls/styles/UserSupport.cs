/*
 * Stores the ID of the Style that StyleRaising finds, not the text of the request, and answers
 * with a bare BaseInfo.
 */
namespace MirelQuorin.Backend;

/// <summary>Chooses the Style that friends can borrow.</summary>
sealed class UserSupport : Call
{
    public override string Name => ApiConstants.API_USER_SUPPORT;

    public override object Answer(Account player, Request request)
    {
        player.SupportStyle = new StyleRaising(Context, player).Style(request.Text(ApiConstants.STYLE_ID)).Id;
        return new ApiRecords.BaseInfo();
    }
}
