/*
 * Supplies only the list of awakenings and the item IDs from raising.Patterns; StyleQuery finds
 * the Style beforehand and adds its identity to the answer.
 */
namespace MirelQuorin.Backend;

/// <summary>Returns the cost of a Style's awakenings.</summary>
sealed class UserStyleAwakeInfo : StyleQuery
{
    public override string Name => ApiConstants.API_USER_STYLE_AWAKE_INFO;

    protected override UserStyleDto.StyleAnswer Describe(OwnedStyle style, StyleRaising raising, PlayerRecords records) =>
        new UserStyleDto.UserStyleAwakeInfo { style_awake_list = records.Awakenings(style), item_ids = raising.Patterns(style) };
}
