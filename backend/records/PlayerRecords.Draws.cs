namespace MirelQuorin.Backend;

public sealed partial class PlayerRecords
{
    /// <summary>Returns the results of a draw, in the order of the cards. Things that are missing in the tables are left out.</summary>
    public List<UserGachaDto.GachaLotoInfo> Describe(Draw draw) =>
    [
        .. from thing in draw.Things
        where master.HasThing(thing.Type, thing.Id)
        select new UserGachaDto.GachaLotoInfo
        {
            reward_info = (master.ThingOf(thing.Type, thing.Id) with { Rarity = thing.Rarity }).ToReward(thing.Count),
            change_reward_info = thing.Change != null && master.HasThing((int)RewardType.ITEM, thing.Change)
                ? master.ThingOf((int)RewardType.ITEM, thing.Change).ToReward(thing.ChangeCount) : null,
            new_flag = Flag(thing.Change == null),
            rate = "",
        },
    ];
}
