/*
 * Finds the Style with FindRaisable instead of the plain lookup, and lets StyleRaising raise its
 * rarity. The answer carries the full lists of Styles and equipment, not just the raised Style.
 */
namespace MirelQuorin.Backend;

/// <summary>Adds a star to a Style.</summary>
sealed class UserStyleRevolution : Call
{
    public override string Name => ApiConstants.API_USER_STYLE_REVOLUTION;

    public override object Answer(Account player, Request request)
    {
        var raising = new StyleRaising(Context, player);
        var style = raising.FindRaisable(request.Text(ApiConstants.STYLE_ID));
        raising.RaiseRarity(style);
        var records = RecordsOf(player);
        return new UserStyleDto.UserStyleRevolution { style_id = style.Id, user_style_list = records.Styles(), user_eq_list = records.Equipment() };
    }
}
