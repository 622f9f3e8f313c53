namespace MirelQuorin.Backend;

/// <summary>Which draws a player can make, and at what price. Some are paid for in a storefront's own currency, if it has one.</summary>
public sealed partial class GachaBook(World world, Account player, PlatformType platform = 0)
{
    /// <summary>The limit of the draw that only the first evening has.</summary>
    public const string Tutorial = "tutorial";

    /// <summary>The groups to show. What belongs to the tutorial, or was there only once, is gone afterwards.</summary>
    public IEnumerable<GachaGroup> Groups(bool omikuzi) => world.Master.GachaGroups.Where(group =>
        (group.gacha_type_id == CommonConstants.GACHA_TYPE_ID_OMIKUJI) == omikuzi
        && Buttons(group).Any(button => !IsOver(button)));

    public IEnumerable<GachaButton> Buttons(GachaGroup group) =>
        world.Master.GachaButtons.Where(button => button.gacha_group_id == group.gacha_group_id);

    /// <summary>The draws that stand beside this one.</summary>
    public IEnumerable<GachaButton> Buttons(GachaButton button) => Buttons(world.Master.GachaGroups[button.gacha_group_id]);

    /// <summary>All draws that can be made now.</summary>
    public IEnumerable<GachaButton> Buttons() => world.Master.GachaButtons.Where(button => !IsOver(button) && !IsUsedToday(button));

    /// <summary>All that a draw can bring of one rarity, each as likely as the others.</summary>
    public List<RewardEntity.RewardInfo> Entries(GachaGroup group, int rarity)
    {
        if (group.pool != "prizes") return [.. world.Master.Pool(group, rarity).Select(thing => thing.Times(1))];
        var prizes = world.Master.GachaPrizes.Where(prize => prize.gacha_group_id == group.gacha_group_id && prize.rarity == rarity);
        return
        [
            .. from prize in prizes
            from thing in prize.reward.Choices
            // The staging of a draw follows how rare the prize is, not the thing.
            select (thing with { Rarity = rarity }).Times(prize.reward.Count),
        ];
    }

    public bool IsOver(GachaButton button) => button.limit switch
    {
        Tutorial => player.TutorialDone,
        "once" => player.Ever[Key(button)] > 0,
        _ => button.price?.Choices[0].Id == CommonConstants.ITEM_MONEY_ID && platform is not (PlatformType.DMM or PlatformType.Niji),
    };

    /// <summary>The draw of the first evening is made once. Who was interrupted sees it again.</summary>
    public Draw? FirstDraw(GachaButton button) =>
        button.limit == Tutorial ? player.Draws.Find(draw => draw.Group == button.gacha_group_id) : null;

    public bool IsUsedToday(GachaButton button) => button.limit == "daily" && player.Today[Key(button)] > 0;

    public int HalfPriceDraws(GachaGroup group) => group.half_price && player.Today[HalfKey(group.gacha_group_id)] == 0 ? 1 : 0;

    /// <summary>The name under which the uses of a button are counted.</summary>
    public static string Key(GachaButton button) => "draw " + button.gacha_id;
}
