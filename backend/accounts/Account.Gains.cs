namespace MirelQuorin.Backend;

// Getting and paying.
public partial class Account
{
    public int Count(string item) => Items.GetValueOrDefault(item);

    /// <summary>
    /// Hands a reward over. What is counted goes into the bag at once. Everything else waits in the present box, since the client
    /// learns of new Styles and equipment only when it opens presents or draws.
    /// </summary>
    public void Give(RewardEntity.RewardInfo reward, string title, DateTime now)
    {
        if (reward.reward_type_id is (int)RewardType.ITEM or (int)RewardType.EVENT_ITEM) Add(reward.reward_id, reward.reward_count);
        else Send(reward, title, now);
    }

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

    public void Add(string item, int count) => Items[item] = (int)Math.Min(int.MaxValue, (long)Count(item) + count);

    /// <summary>Pays with an item; too few of it end the call. Free money goes before paid money.</summary>
    public void Pay(Master master, string item, int count)
    {
        var paid = item == CommonConstants.ITEM_FREE_MONEY_ID ? Math.Max(0, count - Count(item)) : 0;
        if (Count(item) < count - paid || paid > Count(CommonConstants.ITEM_CHARGE_MONEY_ID))
            throw new Refusal($"{master.Items[item].item_name}が足りません。");
        Items[item] = Count(item) - (count - paid);
        if (paid > 0) Items[CommonConstants.ITEM_CHARGE_MONEY_ID] -= paid;
    }

    public string NewId() => PlayerRecords.Text(NextId++);
}
