/*
 * Reads the books from the request as materials of type STYLE_STR and spends them through
 * StyleRaising.Strengthen; StyleChange builds the answer from the returned Style.
 */
namespace MirelQuorin.Backend;

/// <summary>Raises the level of a Style with books.</summary>
sealed class UserStyleStrength : StyleChange
{
    public override string Name => ApiConstants.API_USER_STYLE_STRENGTH;

    protected override OwnedStyle Apply(StyleRaising raising, Request request)
    {
        var style = raising.Style(request);
        raising.Strengthen(style, raising.Materials(request, ItemType.STYLE_STR));
        return style;
    }
}
