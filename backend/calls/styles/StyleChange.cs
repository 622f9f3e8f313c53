namespace MirelQuorin.Backend;

/// <summary>Base of calls that change one Style. They answer with the Style, the bag and the gold as they are now.</summary>
abstract class StyleChange : Call
{
    /// <summary>Makes the change and returns the Style.</summary>
    protected abstract OwnedStyle Apply(StyleRaising raising, Request request);

    public sealed override object Answer(Account player, Request request)
    {
        var style = Apply(new StyleRaising(Context, player), request);
        return new UserStyleDto.UserStyleUpdateInfo { style_info = RecordsOf(player).Describe(style) };
    }
}
