/*
 * Supplies the Style answer's equipment list to the equipment scene, and joins equipment, items
 * and gold into one text that stands for its state.
 */
namespace MirelQuorin;

public sealed class UserEqAgainApi : AgainApi<UserEqAgainApi>
{
    protected override void Keep(UserStyleDto.LocalStyleInfo record) =>
        ApiCommonDto.userEqInfo!.eq_list = record.eq_list;

    protected override string State() =>
        Json.Write(ApiCommonDto.userEqInfo!.eq_list) + Json.Write(ApiCommonDto.userItemList) + Possessions.Held(CommonConstants.ITEM_GOLD_ID);

    protected override void Renew() => EqSceneManager.Instance.ViewType();
}
