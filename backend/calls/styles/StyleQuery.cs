namespace MirelQuorin.Backend;

/// <summary>Base of calls that ask about one Style. The answer names the Style, so that no screen shows it for another one.</summary>
abstract class StyleQuery : Call
{
    protected abstract UserStyleDto.StyleAnswer Describe(OwnedStyle style, StyleRaising raising, PlayerRecords records);

    public sealed override object Answer(Account player, Request request)
    {
        var raising = new StyleRaising(Context, player);
        var style = raising.Style(request);
        var answer = Describe(style, raising, RecordsOf(player));
        (answer.style_id, answer.user_style_id, answer.rarity) = (style.Id, style.Copy, style.Rarity);
        return answer;
    }
}
