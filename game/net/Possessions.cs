using System.Reflection;
using System.Runtime.CompilerServices;

namespace MirelQuorin;

/// <summary>
/// What the player owns, stored in one place. Every answer updates it, and the answer's own user record is replaced by <see cref="Player"/>, so that
/// no stored answer contains outdated values.
/// </summary>
public static class Possessions
{
    static readonly FieldInfo[] fields = typeof(UserInfoEntity.UserInfo).GetFields();

    /// <summary>For each answer: the value of <see cref="ChangeCount"/> and the date when it arrived.</summary>
    static readonly ConditionalWeakTable<object, object> versions = [];

    /// <summary>
    /// The time up to which stamina has been counted, by two clocks: the first may stop while the machine sleeps, the second may be set back.
    /// </summary>
    static (long Ticks, DateTime Time) since;

    /// <summary>The number of calls since the start of the game that have changed something.</summary>
    public static int ChangeCount { get; private set; }

    /// <summary>Null until the server has sent it.</summary>
    public static UserInfoEntity.UserInfo? Player { get; private set; }

    /// <summary>Returns how much the player has of an item or a currency. Free money includes bought money, which can pay the same prices.</summary>
    public static int AmountOf(string item) => item switch
    {
        CommonConstants.ITEM_CHARGE_MONEY_ID => Player?.charge_money ?? 0,
        CommonConstants.ITEM_FREE_MONEY_ID => Player?.total_money ?? 0,
        CommonConstants.ITEM_GOLD_ID => Player?.gold ?? 0,
        // An item that is used up is no longer in the list.
        _ => ApiCommonDto.userItemList?.Find(owned => owned?.item_id == item)?.item_count ?? 0,
    };

    /// <summary>Updates the possessions from an answer.</summary>
    /// <param name="changes">Whether the call changed something, so that answers for other screens may be outdated.</param>
    public static void Update(object answer, bool changes)
    {
        if (changes) ChangeCount++;
        versions.AddOrUpdate(answer, CurrentVersion);
        foreach (var field in answer.GetType().GetFields())
            switch (field.Name, field.GetValue(answer))
            {
                case (nameof(UserQuestDto.UserStamina.user_info), UserInfoEntity.UserInfo player):
                    Update(player);
                    field.SetValue(answer, Player);
                    break;
                case (nameof(UserQuestDto.UserStamina.item_list), List<ItemEntity.ItemInfo> items):
                    ApiCommonDto.userItemList = items;
                    // The list of a stored answer would soon be outdated. Only skipped quests and shops keep theirs.
                    if (answer is not (UserQuestDto.QuestSkipInfo or UserShopDto.UserShopInfo)) field.SetValue(answer, null);
                    break;
            }
    }

    public static void Update(UserInfoEntity.UserInfo player)
    {
        since = (Environment.TickCount64, ServerClock.Utc);
        Player ??= new();
        if (player == Player) return;
        foreach (var field in fields) field.SetValue(Player, field.GetValue(player));
    }

    /// <summary>Adds the stamina that has recovered since the last count.</summary>
    public static void UpdateStamina()
    {
        if (Player == null) return;
        var clock = new StaminaClock(Player);
        var (ticks, time) = (Environment.TickCount64, ServerClock.Utc);
        var passed = Math.Max(ticks - since.Ticks, (long)(time - since.Time).TotalMilliseconds);
        for (var seconds = passed / 1000; seconds > 0 && !clock.IsStopped; seconds--) clock.Tick();
        since = (ticks - passed % 1000, time.AddMilliseconds(-(passed % 1000)));
        clock.WriteTo(Player);
    }

    static (int Deeds, DateTime Day) CurrentVersion => (ChangeCount, ServerClock.Now.Date);

    /// <summary>
    /// Whether an answer is still valid: it is from today, and nothing was changed since it arrived. An invalid one is requested again where it is
    /// shown next.
    /// </summary>
    public static bool IsCurrent(object? answer) => answer != null && (!versions.TryGetValue(answer, out var at) || at.Equals(CurrentVersion));
}
