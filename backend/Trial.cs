using System.Globalization;

namespace MirelQuorin.Backend;

/// <summary>Brings about what play takes long for: possessions, and days that have gone by.</summary>
public sealed class Trial(World world)
{
    const double LongestPass = 36_500;

    IEnumerable<SavedAccount> Players => world.Accounts.Playing.Any() ? world.Accounts.Playing : throw new ArgumentException("nobody plays yet");

    /// <summary>Puts rewards, written as in the tables ("GOLD×100000, 月夜の召喚チケット×3"), into the hands of every player, beyond any limit.</summary>
    public void Give(string rewards) => ForEverybody(rewards, Give);

    /// <summary>Everybody owns all that there is, and much of it: no screen gets any fuller.</summary>
    public void GiveEverything()
    {
        const int many = 98_765, pieces = 8;
        var master = world.Master;
        foreach (var saved in Players) saved.Account.Name = new('月', Limits.LongestName);
        var singly = master.Equipment.Select(eq => eq.eq_name).Concat(master.Orbs.Select(orb => orb.name));
        Give(string.Join(", ", [
            .. master.Styles.Select(style => style.style_name), .. singly.Select(name => $"{name}×{pieces}"),
            .. master.Items.Select(item => $"{item.item_name}×{many}"),
        ]));
    }

    /// <summary>The same, but into the present box.</summary>
    public void Send(string rewards) => ForEverybody(rewards, (player, thing) => player.Send(thing, "一座から", world.Now));

    void ForEverybody(string rewards, Action<Account, RewardEntity.RewardInfo> hand)
    {
        lock (world)
        {
            var things = world.Master.Rewards(rewards);
            foreach (var saved in Players)
            {
                foreach (var thing in things) hand(saved.Account, thing);
                saved.Keep();
            }
        }
    }

    void Give(Account player, RewardEntity.RewardInfo thing)
    {
        if (thing.reward_type_id == (int)RewardType.STYLE)
            for (var i = 0; i < thing.reward_count; i++) player.Own(world.Master.Styles[thing.reward_id], world);
        else player.Open(new() { RewardType = thing.reward_type_id, RewardId = thing.reward_id, Count = thing.reward_count }, world);
    }

    /// <summary>Puts Styles on stage, written like rewards ("火の鳥の歌姫, 月灯りの占い師"), all of that level and with the best that there is to wear.</summary>
    public void Cast(int level, string styles)
    {
        lock (world)
        {
            var cast = world.Master.Rewards(styles).FindAll(thing => thing.reward_type_id == (int)RewardType.STYLE);
            if (cast.Count == 0 || level < 1) throw new ArgumentException("somebody has to be on stage, on level 1 at least");
            foreach (var saved in Players)
            {
                var player = saved.Account;
                Array.Clear(player.Parties[0].Styles);
                foreach (var (place, role) in cast.Take(player.Parties[0].Styles.Length).Index())
                {
                    if (!player.Styles.Exists(style => style.Id == role.reward_id)) Give(player, role);
                    var style = player.Styles.Find(style => style.Id == role.reward_id)!;
                    (style.Exp, style.Awakenings) = (world.Master.Rules.style_need_exp.Total(level), world.Master.Rarities[style.Rarity].use_gold.Count);
                    player.Parties[0].Styles[place] = style.Id;
                    new Outfitter(world, player).Choose(style);
                }
                saved.Keep();
            }
        }
    }

    /// <summary>Everybody has that many friends.</summary>
    public void Friends(int count)
    {
        ArgumentOutOfRangeException.ThrowIfNegative(count);
        lock (world)
            foreach (var saved in Players)
            {
                foreach (var other in world.Master.Players.Take(count)) saved.Account.Friends[other.player_id] = FriendStatus.EACH;
                saved.Keep();
            }
    }

    /// <summary>Everybody stands in that rank of ミレルロワイヤル, with so many points.</summary>
    public void Rank(int rank, int points)
    {
        lock (world)
            foreach (var saved in Players)
            {
                (saved.Account.Royale.Rank, saved.Account.Royale.Exp, saved.Account.Royale.IsIdle) =
                    (Math.Clamp(rank, 1, world.Master.BattleRanks.Count), points, false);
                saved.Keep();
            }
    }

    /// <summary>Opens a quest, or a story by its own number: all that it waits for counts as done.</summary>
    public void Open(string id)
    {
        lock (world)
        {
            var quest = world.Master.Quests.Find(id) ?? world.Master.Quests.FirstOrDefault(other => other.story_id == id);
            if (quest == null && world.Master.Stories.Find(id) != null)
            {
                Befriend(id);
                return;
            }
            if (quest == null) throw new ArgumentException($"there is no quest and no story {id}");
            foreach (var saved in Players)
            {
                // With the last of its days the next quests would still wait for theirs.
                saved.Account.Visits = Math.Max(saved.Account.Visits, 100);
                new QuestBook(world, saved.Account).Open(quest);
                saved.Keep();
            }
        }
    }

    /// <summary>What a quest still waits for.</summary>
    public string Why(string id)
    {
        lock (world)
        {
            var quest = world.Master.Quests.Find(id) ?? throw new ArgumentException($"there is no quest {id}");
            return string.Join('\n', Players.Select(saved => new QuestBook(world, saved.Account).Why(quest)?.Replace("\n", "") ?? "open"));
        }
    }

    /// <summary>Stories that belong to no quest are open to everybody, but for those that a Style tells its friends.</summary>
    void Befriend(string story)
    {
        if (world.Master.Styles.FirstOrDefault(style => style.story_id == story) is not { } teller) return;
        foreach (var saved in Players)
        {
            if (!saved.Account.Styles.Exists(style => style.Id == teller.style_id))
                Give(saved.Account, new() { reward_type_id = (int)RewardType.STYLE, reward_id = teller.style_id, reward_count = 1 });
            foreach (var style in saved.Account.Styles.Where(style => style.Id == teller.style_id)) style.GiftExp = Math.Max(style.GiftExp, 100_000);
            saved.Keep();
        }
    }

    /// <summary>From now on whoever starts the game has the first evening behind them, with all that it brings.</summary>
    public void SkipFirstEvening()
    {
        lock (world) world.SkipsFirstEvening = true;
    }

    /// <summary>Lets time go by for the server: "1d", "12h", "30m" or "10s".</summary>
    public void Pass(string time)
    {
        if (time.Length < 2 || !double.TryParse(time[..^1], CultureInfo.InvariantCulture, out var count) || Unit(time[^1]) is not { } unit
            || !(count >= 0 && count * unit.TotalDays <= LongestPass))
            throw new ArgumentException($"\"{time}\" is no time like 1d, 12h, 30m or 10s.");
        lock (world) world.Passed += count * unit;
    }

    static TimeSpan? Unit(char letter) => letter switch
    {
        'd' => TimeSpan.FromDays(1),
        'h' => TimeSpan.FromHours(1),
        'm' => TimeSpan.FromMinutes(1),
        's' => TimeSpan.FromSeconds(1),
        _ => null,
    };
}
