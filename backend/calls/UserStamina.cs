namespace MirelQuorin.Backend;

/// <summary>Fills the lamp: to its brim for money, or by what a bottle holds, which may be more.</summary>
sealed class UserStamina : Call
{
    static readonly Dictionary<string, int> drinks = new()
    {
        [CommonConstants.ITEM_STAMINA_S_ID] = 30, [CommonConstants.ITEM_STAMINA_M_ID] = 60, [CommonConstants.ITEM_STAMINA_L_ID] = 90,
    };

    public override string Name => ApiConstants.API_USER_STAMINA;

    public override object Answer(Account player, Request request)
    {
        var (item, rules) = (request.Text(ApiConstants.ITEM_ID), World.Master.Rules);
        var count = request.Number(ApiConstants.ITEM_COUNT, 1, 999);
        var full = rules.stamina_max.Of(player.Rank(World.Master).Level);
        player.Stamina.Refill(full, rules.stamina_seconds, World.Utc);
        if (drinks.TryGetValue(item, out var points))
        {
            player.Pay(World.Master, item, count);
            player.Stamina.Points += points * count;
        }
        else if (item != CommonConstants.ITEM_FREE_MONEY_ID) throw new Refusal("このアイテムでは回復できません。");
        else if (player.Stamina.Points >= full) throw new Refusal("スタミナは満タンです。");
        else
        {
            player.Pay(World.Master, item, rules.stamina_price);
            player.Stamina.Points = full;
        }
        return new UserQuestDto.UserStamina { item_list = RecordsOf(player).Items() };
    }
}
