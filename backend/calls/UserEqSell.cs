/*
 * Sells the requested pieces for gold, at a price set by their rarity, and returns the equipment
 * that remains. Locked pieces and pieces that someone wears are refused.
 */
namespace MirelQuorin.Backend;

/// <summary>Sells the named pieces of equipment: all of them, or none.</summary>
sealed class UserEqSell : Call
{
    public override string Name => ApiConstants.API_USER_EQ_SELL;

    public override object Answer(Account player, Request request)
    {
        // ToList finds every piece before the loop starts, so no lookup runs on a list that a sale
        // has already changed.
        foreach (var piece in request.Ids(ApiConstants.USER_EQ_IDS).Select(id => EquipmentRaising.Find(player, id)).ToList())
        {
            if (piece.Locked || piece.Wearer != null) throw new RefusedException("保護中のものと、だれかが着けているものは\n売れません。");
            // The price takes two steps: the piece's Id leads to its kind, and the kind's rarity
            // to the gold.
            player.Add(CommonConstants.ITEM_GOLD_ID, Context.Master.Rarities[Context.Master.Equipment[piece.Id].rarity].eq_sell_gold);
            player.Equipment.Remove(piece);
        }
        var records = RecordsOf(player);
        return new UserEqDto.UserEqSellInfo { user_eq_list = records.Equipment() };
    }
}
