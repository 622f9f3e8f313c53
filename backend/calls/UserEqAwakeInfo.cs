/*
 * Tells the client what the next awakening of an owned piece costs and brings, and which rates
 * apply. Terms and Rates are static because UserEqAwake sends the same data again after an
 * attempt.
 */
namespace MirelQuorin.Backend;

/// <summary>Returns the cost and the result of a piece's next awakening.</summary>
sealed class UserEqAwakeInfo : Call
{
    public override string Name => ApiConstants.API_USER_EQ_AWAKE_INFO;

    public override object Answer(Account player, Request request)
    {
        var target = EquipmentRaising.Find(player, request.Text(ApiConstants.USER_EQ_ID));
        return new UserEqDto.UserEqAwakeInfo
        {
            eq_id = target.Id,
            user_eq_id = target.UserEqId,
            eq_awake_info = Terms(Context, player, target),
            eq_awake_rate_list = Rates(Context.Master),
        };
    }

    /// <summary>
    /// Describes the awakening after the ones the piece already has. For example, with eq_max_lv
    /// 10, eq_comp_lv 15 and 2 awakenings, max_lv is 10 + 2 + 1 = 13; with 5 awakenings the sum is
    /// 16 and is capped at 15. A piece without skills gets null as skill_info.
    /// </summary>
    public static EquipmentEntity.EqAwakeInfo Terms(ServerContext context, Account player, OwnedEquipment target)
    {
        var rules = context.Master.Rules;
        return new()
        {
            eq_id = target.Id,
            max_lv = Text(Math.Min(rules.eq_comp_lv, rules.eq_max_lv + target.Awakenings + 1)),
            use_gold = EquipmentRaising.Price(context.Master, target),
            skill_info = new PlayerRecords(context, player).Describe(target).skill_list.FirstOrDefault(),
        };
    }

    /// <summary>
    /// Lists the rates of each rarity, for materials of the same colour and of another.
    /// </summary>
    public static List<EquipmentEntity.EqAwakeRateInfo> Rates(Master master) =>
    [
        .. master.Rarities.Select(rarity => new EquipmentEntity.EqAwakeRateInfo
        {
            rarity = rarity.rarity, style_same_info = Rate(rarity.same_colour), style_other_info = Rate(rarity.other_colour),
        }),
    ];

    /// <summary>
    /// The list must hold at least two numbers: the default rate first, then the maximum.
    /// </summary>
    static EquipmentEntity.AwakeRateInfo Rate(List<int> rates) => new() { default_rate = Text(rates[0]), max_rate = Text(rates[1]) };
}
