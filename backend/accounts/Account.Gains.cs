namespace MirelQuorin.Backend;

// Rewards and payments.
public partial class Account
{
    /// <summary>召喚の半券.</summary>
    public const string Stub = "100009";

    /// <summary>屋台の木札. The account also counts how many it has received in total.</summary>
    const string Medal = "110101";

    public int Count(string item) => Items.GetValueOrDefault(item);

    /// <summary>Returns an orb, or refuses the call if the player doesn't have it any more.</summary>
    public OwnedOrb Orb(string id) => Orbs.Find(orb => orb.UserOrbId == id) ?? throw new RefusedException("この宝珠は、もうありません。");

    /// <summary>
    /// Gives a reward to the player. Items go into the bag at once. Everything else goes to the present box, because the client learns of new
    /// Styles and equipment only when it opens presents or draws.
    /// </summary>
    public void Give(RewardEntity.RewardInfo reward, string title, DateTime now)
    {
        if (reward.reward_type_id is (int)RewardType.ITEM or (int)RewardType.EVENT_ITEM) Add(reward.reward_id, reward.reward_count);
        else Send(reward, title, now);
    }

    /// <summary>Replaces a Style that the player already has, or that waits in the present box, with ticket stubs, which can buy another one.</summary>
    public RewardEntity.RewardInfo ReplaceOwnedStyle(RewardEntity.RewardInfo reward, Master master)
    {
        if (reward.reward_type_id != (int)RewardType.STYLE) return reward;
        var waiting = Presents.Where(present => !present.Received && present.RewardType == (int)RewardType.STYLE);
        if (!Styles.Select(style => style.Id).Concat(waiting.Select(present => present.RewardId)).Contains(reward.reward_id)) return reward;
        return Stubs(master.Styles[reward.reward_id], master);
    }

    static RewardEntity.RewardInfo Stubs(Style style, Master master) =>
        master.ThingOf((int)RewardType.ITEM, Stub).ToReward(master.Rarities[style.rarity].stubs);

    /// <summary>Puts a reward into the present box.</summary>
    public void Send(RewardEntity.RewardInfo reward, string title, DateTime now) => Presents.Add(new()
    {
        Id = NewId(),
        Title = title,
        RewardType = reward.reward_type_id,
        RewardId = reward.reward_id,
        Count = reward.reward_count,
        Since = now,
    });

    /// <summary>Takes some pieces out of a present, as a present of their own.</summary>
    public Present Split(Present present, int count)
    {
        var part = new Present
        {
            Id = NewId(), Title = present.Title, RewardType = present.RewardType, RewardId = present.RewardId, Count = count, Since = present.Since,
        };
        present.Count -= count;
        // Beside the rest, because the history lists presents in this order.
        Presents.Insert(Presents.IndexOf(present), part);
        return part;
    }

    /// <summary>Takes a present out of the box, gives its content to the player and returns it.</summary>
    public List<RewardEntity.RewardInfo> Open(Present present, ServerContext context)
    {
        present.Received = true;
        var (type, id) = ((RewardType)present.RewardType, present.RewardId);
        if (type == RewardType.STYLE) return [.. Enumerable.Range(0, present.Count).Select(_ => ReceiveStyle(context.Master.Styles[id], context))];
        if (type is RewardType.ITEM or RewardType.EVENT_ITEM) Add(id, present.Count);
        else if (type == RewardType.FORMATION && !Formations.Contains(id)) Formations.Add(id);
        else
            for (var i = 0; i < present.Count; i++)
                if (type == RewardType.EQ) Equipment.Add(new() { UserEqId = NewId(), Id = id, Since = context.Now });
                else if (type == RewardType.SKILL_ORB) Orbs.Add(new() { UserOrbId = NewId(), Id = id });
                else if (type != RewardType.FORMATION) throw new InvalidOperationException($"no account keeps a {type}");
        return [context.Master.ThingOf(present.RewardType, id).ToReward(present.Count)];
    }

    RewardEntity.RewardInfo ReceiveStyle(Style style, ServerContext context)
    {
        // The player may have received the Style in another way since the present was sent.
        if (Styles.Exists(owned => owned.Id == style.style_id))
        {
            var stubs = Stubs(style, context.Master);
            Add(Stub, stubs.reward_count);
            return stubs;
        }
        AddStyle(style, context);
        return context.Master.ThingOf((int)RewardType.STYLE, style.style_id).ToReward(1);
    }

    /// <summary>Adds a Style. If the player already has it, the new one is a copy, which can only pass on a skill.</summary>
    public void AddStyle(Style style, ServerContext context)
    {
        Styles.Add(new()
        {
            Id = style.style_id,
            Copy = Styles.Exists(owned => owned.Id == style.style_id) ? NewId() : "0",
            Rarity = style.rarity,
            Since = context.Now,
        });
        Parties[0].Join(style, context.Master);
    }

    public void Add(string item, int count)
    {
        Items[item] = (int)Math.Min(int.MaxValue, (long)Count(item) + count);
        if (item == Medal) CountAction("medal", count);
    }

    /// <summary>Gives back what a fight has cost.</summary>
    public void Refund(Fight fight)
    {
        foreach (var (item, count) in fight.Paid)
            if (item == CommonConstants.ITEM_STAMINA_ID) Stamina.Points += count;
            else Add(item, count);
    }

    /// <summary>Pays with an item, or refuses the call if the player has too few. Free money is used before paid money.</summary>
    public void Pay(Master master, string item, int count)
    {
        var paid = item == CommonConstants.ITEM_FREE_MONEY_ID ? Math.Max(0, count - Count(item)) : 0;
        if (Count(item) < count - paid || paid > Count(CommonConstants.ITEM_CHARGE_MONEY_ID))
            throw new RefusedException($"{master.Items[item].item_name}が足りません。");
        Items[item] = Count(item) - (count - paid);
        if (paid > 0) Items[CommonConstants.ITEM_CHARGE_MONEY_ID] -= paid;
    }
}
