using System.Reflection;
using System.Runtime.CompilerServices;

namespace MirelQuorin;

/// <summary>
/// What the player has, known once. Every answer brings it up to date, and its record looks here from then on: nothing that is kept has a copy
/// of its own that could grow old.
/// </summary>
public static class Possessions
{
    static readonly FieldInfo[] figures = typeof(UserInfoEntity.UserInfo).GetFields();

    /// <summary>How many of the deeds each answer knows of, and its day.</summary>
    static readonly ConditionalWeakTable<object, object> known = [];

    /// <summary>Until when stamina has been counted. The first clock may stand still while the machine sleeps, the second may be set back.</summary>
    static (long Ticks, DateTime Time) since;

    /// <summary>How often the player has changed something since the game began.</summary>
    public static int Deeds { get; private set; }

    /// <summary>Null until the server has told.</summary>
    public static UserInfoEntity.UserInfo? Player { get; private set; }

    /// <summary>What a price is paid with. Free money can be paid with either kind.</summary>
    public static int Held(string item) => item switch
    {
        CommonConstants.ITEM_CHARGE_MONEY_ID => Player?.charge_money ?? 0,
        CommonConstants.ITEM_FREE_MONEY_ID => Player?.total_money ?? 0,
        CommonConstants.ITEM_GOLD_ID => Player?.gold ?? 0,
        // What was spent to nothing isn't in the list of things any more.
        _ => ApiCommonDto.userItemList?.Find(owned => owned?.item_id == item)?.item_count ?? 0,
    };

    /// <summary>An answer has come.</summary>
    /// <param name="changes">The call has changed something: what the server worked out for the screens before may not be so any more.</param>
    public static void Learn(object answer, bool changes)
    {
        if (changes) Deeds++;
        known.AddOrUpdate(answer, Now);
        foreach (var field in answer.GetType().GetFields())
            switch (field.Name, field.GetValue(answer))
            {
                case (nameof(UserQuestDto.UserStamina.user_info), UserInfoEntity.UserInfo player):
                    Learn(player);
                    field.SetValue(answer, Player);
                    break;
                case (nameof(UserQuestDto.UserStamina.item_list), List<ItemEntity.ItemInfo> items): ApiCommonDto.userItemList = items; break;
            }
    }

    public static void Learn(UserInfoEntity.UserInfo player)
    {
        since = (Environment.TickCount64, DateTime.UtcNow);
        Player ??= new();
        if (player == Player) return;
        foreach (var figure in figures) figure.SetValue(Player, figure.GetValue(player));
    }

    /// <summary>Stamina comes back by itself, also while no header tells of it.</summary>
    public static void CatchUp()
    {
        if (Player == null) return;
        var clock = new StaminaClock(Player);
        var (ticks, time) = (Environment.TickCount64, DateTime.UtcNow);
        var passed = Math.Max(ticks - since.Ticks, (long)(time - since.Time).TotalMilliseconds);
        for (var seconds = passed / 1000; seconds > 0 && !clock.IsOver; seconds--) clock.Tick();
        since = (ticks - passed % 1000, time.AddMilliseconds(-(passed % 1000)));
        clock.Tell(Player);
    }

    static (int Deeds, DateTime Day) Now => (Deeds, ServerClock.Now.Date);

    /// <summary>Nothing was changed since this answer came, and it is of today. One that isn't so any more is asked for again where it is shown next.</summary>
    public static bool Hold(object? answer) => answer != null && (!known.TryGetValue(answer, out var at) || at.Equals(Now));
}
