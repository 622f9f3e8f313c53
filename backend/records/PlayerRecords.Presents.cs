namespace MirelQuorin.Backend;

public sealed partial class PlayerRecords
{
    public const int PresentTabs = 5;
    const int Received = 5, PresentsOfPage = 20;

    /// <summary>Returns the first page of each tab: all, items, equipment, Styles, and presents that were already received.</summary>
    public List<UserPresentDto.PresentTypeInfo> Presents() => [.. Enumerable.Range(1, PresentTabs).Select(tab => Presents(tab, 1))];

    /// <summary>Returns a page of a tab, the latest first; the last page if the tab has fewer.</summary>
    public UserPresentDto.PresentTypeInfo Presents(int tab, int page)
    {
        var all = player.Presents.FindAll(present => present.Received == (tab == Received) && (tab is 1 or Received || Tab(present) == tab));
        all.Reverse();
        // Sorted by the time when they were received, not when they were sent.
        if (tab == Received) all = [.. all.OrderByDescending(present => present.Taken)];
        page = Math.Clamp(page, 1, Math.Max(1, (all.Count + PresentsOfPage - 1) / PresentsOfPage));
        var first = (page - 1) * PresentsOfPage;
        var shown = all.Skip(first).Take(PresentsOfPage).ToList();
        return new()
        {
            present_type_id = Text(tab),
            page_no = Text(page),
            start_count = Text(Math.Min(first + 1, all.Count)),
            end_count = Text(first + shown.Count),
            total_count = Text(all.Count),
            present_list = shown.ConvertAll(Describe),
        };
    }

    static int Tab(Present present) => (RewardType)present.RewardType switch { RewardType.EQ => 3, RewardType.STYLE => 4, _ => 2 };

    public UserPresentDto.PresentInfo Describe(Present present) =>
        Describe(present, master.ThingOf(present.RewardType, present.RewardId).ToReward(present.Count));

    /// <summary>Describes a present and what it contained.</summary>
    public UserPresentDto.PresentInfo Describe(Present present, RewardEntity.RewardInfo reward)
    {
        var day = present.Taken > present.Since ? present.Taken : present.Since;
        return new()
        {
            present_id = present.Id,
            receive_flag = Flag(present.Received),
            reward_type_id = reward.reward_type_id,
            reward_id = reward.reward_id,
            reward_count = reward.reward_count,
            title = present.Title,
            item_name = reward.reward_name,
            regist_date = (day.Year == context.Now.Year ? "" : $"{day.Year}/") + $"{day.Month}/{day.Day}",
        };
    }
}
