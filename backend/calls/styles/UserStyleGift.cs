namespace MirelQuorin.Backend;

/// <summary>Gives a present to a Style, which raises its friendship.</summary>
sealed class UserStyleGift : StyleChange
{
    public override string Name => ApiConstants.API_USER_STYLE_GIFT;

    protected override OwnedStyle Apply(StyleRaising raising, Request request)
    {
        var style = raising.Style(request);
        raising.Give(style, request.Text(ApiConstants.ITEM_ID));
        return style;
    }
}
