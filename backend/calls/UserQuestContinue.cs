/*
 * Charges for continuing the current fight and marks it as continued, which later costs the player
 * one of the aims in UserQuestEnd. A fight whose end was already reported is refused.
 */
namespace MirelQuorin.Backend;

/// <summary>Continues a lost fight, for a price.</summary>
sealed class UserQuestContinue : Call
{
    public override string Name => ApiConstants.API_USER_QUEST_CONTINUE;

    public override object Answer(Account player, Request request)
    {
        if (player.Fight is not { Told: "" } fight || fight.Quest != request.Text(ApiConstants.QUEST_ID)) throw new RefusedException("この戦いは、もう終わっています。");
        // This copy must be made before the payment, so that the cost shows as a difference.
        var before = player.Items.ToDictionary();
        player.Pay(Context.Master, CommonConstants.ITEM_FREE_MONEY_ID, Context.Master.Rules.continue_price);
        fight.RecordCosts(before, player);
        fight.Continued = true;
        return new ApiRecords.BaseInfo();
    }
}
