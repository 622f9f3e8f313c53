namespace MirelQuorin.Backend;

/// <summary>The draws that a player can make, and their prices. Some are paid in a storefront's own currency, and exist only there.</summary>
public sealed partial class GachaBook(ServerContext context, Account player, PlatformType platform = 0)
{
    /// <summary>The limit of the draw that exists only in the tutorial.</summary>
    public const string Tutorial = "tutorial";

    /// <summary>Returns the groups to show. Draws of the tutorial, and draws that can be made only once, disappear afterwards.</summary>
    public IEnumerable<GachaGroup> Groups(bool omikuzi) => context.Master.GachaGroups.Where(group =>
        (group.gacha_type_id == CommonConstants.GACHA_TYPE_ID_OMIKUJI) == omikuzi
        && Buttons(group).Any(button => !IsOver(button)));

    public IEnumerable<GachaButton> Buttons(GachaGroup group) =>
        context.Master.GachaButtons.Where(button => button.gacha_group_id == group.gacha_group_id);

    /// <summary>Returns all buttons in the same group as this one.</summary>
    public IEnumerable<GachaButton> Buttons(GachaButton button) => Buttons(context.Master.GachaGroups[button.gacha_group_id]);

    /// <summary>Returns all draws that can be made now.</summary>
    public IEnumerable<GachaButton> Buttons() => context.Master.GachaButtons.Where(button => !IsOver(button) && !IsUsedToday(button));

    /// <summary>Returns everything that a draw can give of one rarity, all equally likely.</summary>
    public List<RewardEntity.RewardInfo> Entries(GachaGroup group, int rarity)
    {
        if (group.pool != "prizes") return [.. context.Master.Pool(group, rarity).Select(thing => thing.ToReward(1))];
        var prizes = context.Master.GachaPrizes.Where(prize => prize.gacha_group_id == group.gacha_group_id && prize.rarity == rarity);
        return
        [
            .. from prize in prizes
            from thing in prize.reward.Choices
            // The animation of a draw depends on the rarity of the prize, not on that of the thing.
            select (thing with { Rarity = rarity }).ToReward(prize.reward.Count),
        ];
    }

    public bool IsOver(GachaButton button) => button.limit switch
    {
        Tutorial => player.TutorialDone,
        "once" => player.Ever[Key(button)] > 0,
        _ => button.price?.Choices[0].Id == CommonConstants.ITEM_MONEY_ID && platform is not (PlatformType.DMM or PlatformType.Niji),
    };

    /// <summary>Returns the tutorial's draw if it was already made, so that a player who was interrupted sees the same result again.</summary>
    public Draw? FindTutorialDraw(GachaButton button) =>
        button.limit == Tutorial ? player.Draws.Find(draw => draw.Group == button.gacha_group_id) : null;

    public bool IsUsedToday(GachaButton button) => button.limit == "daily" && player.Today[Key(button)] > 0;

    public bool CanPay(Reward price) => player.Count(price.Choices[0].Id) >= price.Count;

    public int HalfPriceDraws(GachaGroup group) => group.half_price && player.Today[HalfKey(group.gacha_group_id)] == 0 ? 1 : 0;

    /// <summary>Returns the name of the counter for the uses of a button.</summary>
    public static string Key(GachaButton button) => "draw " + button.gacha_id;
}
