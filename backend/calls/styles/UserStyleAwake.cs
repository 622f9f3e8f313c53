namespace MirelQuorin.Backend;

/// <summary>Raises the highest level of a Style with patterns, by one or more steps.</summary>
sealed class UserStyleAwake : StyleChange
{
    const int MostSteps = 4;

    public override string Name => ApiConstants.API_USER_STYLE_AWAKE;

    protected override OwnedStyle Apply(StyleRaising raising, Request request)
    {
        var style = raising.Style(request);
        raising.Awaken(style, request.Number(ApiConstants.AWAKE_COUNT, 1, MostSteps), raising.Materials(request, ItemType.STYLE_AWAKE));
        return style;
    }
}
