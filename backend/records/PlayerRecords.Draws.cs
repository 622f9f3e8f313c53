namespace MirelQuorin.Backend;

public sealed partial class PlayerRecords
{
    /// <summary>What a draw has brought, in the order of the cards. What the tables don't know any more is left out.</summary>
    public List<UserGachaDto.GachaLotoInfo> Describe(Draw draw) =>
    [
        .. from thing in draw.Things
        where master.Knows(thing.Type, thing.Id)
        select new UserGachaDto.GachaLotoInfo
        {
            reward_info = (master.ThingOf(thing.Type, thing.Id) with { Rarity = thing.Rarity }).Times(thing.Count),
            change_reward_info = thing.Change != null && master.Knows((int)RewardType.ITEM, thing.Change)
                ? master.ThingOf((int)RewardType.ITEM, thing.Change).Times(thing.ChangeCount) : null,
            new_flag = Flag(thing.Change == null),
            rate = "",
        },
    ];
}
