/*
 * Brings the player's stamina up to date and then adds to it, either with drinks or with money.
 * Other items are refused.
 */
namespace MirelQuorin.Backend;

/// <summary>Restores stamina: up to the maximum for money, or by the amount of a drink, which may exceed the maximum.</summary>
sealed class UserStamina : Call
{
    public override string Name => ApiConstants.API_USER_STAMINA;

    public override object Answer(Account player, Request request)
    {
        var (item, rules) = (request.Text(ApiConstants.ITEM_ID), Context.Master.Rules);
        var count = request.Number(ApiConstants.ITEM_COUNT, 1, 999);
        var full = rules.stamina_max.ValueAt(player.Rank(Context.Master).Level);
        // Stamina regained over time must be counted first, as both the test for a full bar and
        // the sum for a drink start from it.
        player.Stamina.Refill(full, rules.stamina_seconds, Context.UtcNow);
        if (CommonConstants.STAMINA_DRINKS.Contains(item))
        {
            player.Pay(Context.Master, item, count);
            // There is no upper limit here: 90 points and two drinks of 50 give 190, even if the
            // maximum is 100.
            player.Stamina.Points += Context.Master.Items[item].exp_default * count;
        }
        else if (item != CommonConstants.ITEM_FREE_MONEY_ID) throw new RefusedException("このアイテムでは回復できません。");
        else if (player.Stamina.Points >= full) throw new RefusedException("スタミナは満タンです。");
        else
        {
            // The price is the same however many points are missing, and the requested count plays
            // no part.
            player.Pay(Context.Master, item, rules.stamina_price);
            player.Stamina.Points = full;
        }
        return new UserQuestDto.UserStamina();
    }
}
