namespace MirelQuorin.Backend;

/// <summary>Returns the cost and the stats of each level, and the experience that the books give.</summary>
sealed class UserStyleStrengthInfo : StyleQuery
{
    public override string Name => ApiConstants.API_USER_STYLE_STRENGTH_INFO;

    protected override UserStyleDto.StyleAnswer Describe(OwnedStyle style, StyleRaising raising, PlayerRecords records) =>
        new UserStyleDto.UserStyleStrengthInfo { style_lv_list = records.Levels(style), material_item_list = records.Books() };
}
