namespace MirelQuorin.Backend;

/// <summary>What each level takes and gives, and what the books are worth.</summary>
sealed class UserStyleStrengthInfo : StyleQuestion
{
    public override string Name => ApiConstants.API_USER_STYLE_STRENGTH_INFO;

    protected override UserStyleDto.OfStyle Describe(OwnedStyle style, StyleRoom room, PlayerRecords records) =>
        new UserStyleDto.UserStyleStrengthInfo { style_lv_list = records.Levels(style), material_item_list = records.Books() };
}
