namespace MirelQuorin.Backend;

/// <summary>What a shop has: 1 for money, 2 for things.</summary>
sealed class UserShop : Call
{
    public override string Name => ApiConstants.API_USER_SHOP;

    public override object Answer(Account player, Request request) =>
        RecordsOf(player).Shop((BuyType)request.Number(ApiConstants.BUY_TYPE_ID, (int)BuyType.MONEY, (int)BuyType.ITEM));
}
