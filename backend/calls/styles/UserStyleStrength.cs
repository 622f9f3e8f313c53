namespace MirelQuorin.Backend;

/// <summary>Raises the level of a Style with books.</summary>
sealed class UserStyleStrength : StyleChange
{
    public override string Name => ApiConstants.API_USER_STYLE_STRENGTH;

    protected override OwnedStyle Do(StyleRoom room, Request request)
    {
        var style = room.Style(request);
        room.Strengthen(style, room.Materials(request, ItemType.STYLE_STR));
        return style;
    }
}
