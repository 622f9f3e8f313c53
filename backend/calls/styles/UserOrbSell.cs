/*
 * Pays each named orb's sell_gold from the master into the player's gold and removes it, then
 * answers with the remaining orbs and the new gold total.
 */
namespace MirelQuorin.Backend;

/// <summary>Sells the named orbs: all of them, or none.</summary>
sealed class UserOrbSell : Call
{
    public override string Name => ApiConstants.API_USER_ORB_SELL;

    public override object Answer(Account player, Request request)
    {
        foreach (var id in request.Ids(ApiConstants.USER_ORB_IDS))
        {
            var orb = player.Orb(id);
            // An orb on a skill must first be returned to the box, which UserOrbSkill does.
            if (orb.Style != null) throw new RefusedException("スキルについている宝珠は、\n売れません。");
            player.Add(CommonConstants.ITEM_GOLD_ID, Context.Master.Orbs[orb.Id].sell_gold);
            player.Orbs.Remove(orb);
        }
        return new UserOrbDto.UserOrbSellInfo { user_orb_list = RecordsOf(player).Orbs(), gold = $"{player.Count(CommonConstants.ITEM_GOLD_ID)}" };
    }
}
