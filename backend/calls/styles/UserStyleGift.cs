namespace MirelQuorin.Backend;

/// <summary>Gives a present to a Style, which raises its friendship.</summary>
sealed class UserStyleGift : StyleChange
{
    public override string Name => ApiConstants.API_USER_STYLE_GIFT;

    protected override OwnedStyle Do(StyleRoom room, Request request)
    {
        var style = room.Style(request);
        room.Give(style, request.Text(ApiConstants.ITEM_ID));
        return style;
    }
}
