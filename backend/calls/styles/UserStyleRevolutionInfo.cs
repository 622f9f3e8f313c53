namespace MirelQuorin.Backend;

/// <summary>Returns what a Style would be with one more star: at first, and fully grown.</summary>
sealed class UserStyleRevolutionInfo : Call
{
    public override string Name => ApiConstants.API_USER_STYLE_REVOLUTION_INFO;

    public override object Answer(Account player, Request request)
    {
        var raising = new StyleRaising(Context, player);
        var style = raising.FindRaisable(request.Text(ApiConstants.STYLE_ID));
        var records = RecordsOf(player);
        return new UserStyleDto.UserStyleRevolutionInfo
        {
            style_info_defult = records.Describe(raising.WithNextRarity(style)), style_info_max = records.Describe(raising.WithNextRarity(style, grown: true)),
        };
    }
}
