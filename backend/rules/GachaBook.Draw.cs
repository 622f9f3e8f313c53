namespace MirelQuorin.Backend;

// Making a draw.
public sealed partial class GachaBook
{
    const int MaxHistory = 50;

    readonly Dictionary<(string, int), List<RewardEntity.RewardInfo>> entries = [];

    /// <summary>Returns a random thing: first a rarity is chosen, with the chances that players see, then one of its entries, all equally likely.</summary>
    public RewardEntity.RewardInfo Roll(GachaGroup group)
    {
        var roll = context.Random.NextDouble() * 100;
        var rarity = 0;
        foreach (var (stars, rate) in group.Rates)
        {
            if (rate <= 0) continue;
            rarity = stars;
            if ((roll -= rate) < 0) break;
        }
        if (!entries.TryGetValue((group.gacha_group_id, rarity), out var pool))
            pool = entries[(group.gacha_group_id, rarity)] = Entries(group, rarity);
        return pool[context.Random.Next(pool.Count)];
    }

    /// <summary>Takes the price of a draw. Half the price is accepted only as often as it is offered.</summary>
    public void Pay(GachaButton button, bool half)
    {
        if (half && HalfPriceDraws(context.Master.GachaGroups[button.gacha_group_id]) < 1) throw new RefusedException("今日の半額は、もう使いました。\n明日、また半額で引けます。");
        if (button.price is not { } price) return;
        player.Pay(context.Master, price.Choices[0].Id, half ? price.Count / 2 : price.Count);
        if (half) player.CountAction(HalfKey(button.gacha_group_id));
    }

    /// <summary>Makes as many draws as the button says.</summary>
    /// <param name="sends">Sends the results to the present box, because the player won't see the draw.</param>
    public Draw Draw(GachaButton button, bool sends = false)
    {
        var group = context.Master.GachaGroups[button.gacha_group_id];
        var draw = new Draw { Group = group.gacha_group_id, Since = context.Now };
        for (var i = 0; i < button.exec_count; i++) draw.Things.Add(Receive(Roll(group), sends ? group.gacha_title : null));
        player.CountAction(Key(button));
        if (group.gacha_type_id == CommonConstants.GACHA_TYPE_ID_OMIKUJI) return draw;
        player.CountAction("draw", button.exec_count);
        if (group.pool == "styles") player.Add(Account.Stub, button.exec_count);
        player.Draws.Insert(0, draw);
        if (player.Draws.Count > MaxHistory) player.Draws.RemoveAt(MaxHistory);
        return draw;
    }

    /// <summary>Gives a drawn thing to the player. A Style that the player already has is exchanged for something else.</summary>
    DrawnThing Receive(RewardEntity.RewardInfo drawn, string? sentAs)
    {
        var thing = new DrawnThing
        {
            Type = drawn.reward_type_id, Id = drawn.reward_id, Count = drawn.reward_count, Rarity = int.Parse(drawn.rarity),
        };
        var waits = sentAs != null && player.Presents.Exists(present => !present.Received && present.RewardId == thing.Id);
        if (thing.Type == (int)RewardType.STYLE && (waits || player.Styles.Exists(style => style.Id == thing.Id)))
        {
            var style = context.Master.Styles[thing.Id];
            drawn = context.Master.Rarities[style.rarity].change.Draw(context.Random, style.style_type_id);
            (thing.Change, thing.ChangeCount) = (drawn.reward_id, drawn.reward_count);
        }
        if (sentAs != null) player.Send(drawn, sentAs, context.Now);
        else player.Open(new() { RewardType = drawn.reward_type_id, RewardId = drawn.reward_id, Count = drawn.reward_count }, context);
        return thing;
    }

    static string HalfKey(string group) => "half " + group;
}
