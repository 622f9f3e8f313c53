namespace MirelQuorin.Backend;

/// <summary>What each level takes and gives, and what the books are worth.</summary>
sealed class UserStyleStrengthInfo : Call
{
    public override string Name => ApiConstants.API_USER_STYLE_STRENGTH_INFO;

    public override object Answer(Account player, Request request)
    {
        var records = Tell(player);
        return new UserStyleDto.UserStyleStrengthInfo
        {
            style_lv_list = records.Levels(new StyleRoom(World, player).Style(request)),
            material_item_list = records.Books(),
        };
    }
}
