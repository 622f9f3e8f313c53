namespace MirelQuorin.Backend;

/// <summary>Returns the products of a shop: 1 for money, 2 for items.</summary>
sealed class UserShop : Call
{
    public override string Name => ApiConstants.API_USER_SHOP;

    public override object Answer(Account player, Request request) =>
        RecordsOf(player).Shop((BuyType)request.Number(ApiConstants.BUY_TYPE_ID, (int)BuyType.MONEY, (int)BuyType.ITEM));
}
