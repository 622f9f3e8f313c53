namespace MirelQuorin.Backend;

/// <summary>Something is done to one Style. The answer tells the Style, the bag and the gold as they are now.</summary>
abstract class StyleChange : Call
{
    /// <summary>Carries it out, and names the Style that it was done to.</summary>
    protected abstract OwnedStyle Do(StyleRoom room, Request request);

    public sealed override object Answer(Account player, Request request)
    {
        var style = Do(new StyleRoom(World, player), request);
        return new UserStyleDto.UserStyleUpdateInfo { style_info = RecordsOf(player).Describe(style) };
    }
}
