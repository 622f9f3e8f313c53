/*
 * Exchanges items for gold. An item without a selling price, or a count above what the player
 * owns, is refused before anything is taken.
 */
namespace MirelQuorin.Backend;

sealed class UserItemSell : Call
{
    public override string Name => ApiConstants.API_USER_ITEM_SELL;

    public override object Answer(Account player, Request request)
    {
        if (Context.Master.Items.Find(request.Text(ApiConstants.ITEM_ID)) is not { sell_gold: > 0 } item) throw new RefusedException("このアイテムは売れません。");
        var (count, owned) = (request.Number(ApiConstants.ITEM_COUNT, 1, int.MaxValue), player.Count(item.item_id));
        if (count > owned) throw new RefusedException($"{item.item_name}は、\nいま{owned}個しかありません。");
        player.Pay(Context.Master, item.item_id, count);
        // Multiplies as long, then caps: 50,000 items at 50,000 gold make 2,500,000,000, which is
        // paid as 2,147,483,647.
        player.Add(CommonConstants.ITEM_GOLD_ID, (int)Math.Min((long)count * item.sell_gold, int.MaxValue));
        return new UserHomeDto.UserItemSellInfo { gold = $"{player.Count(CommonConstants.ITEM_GOLD_ID)}" };
    }
}
