using System.Globalization;

namespace MirelQuorin.Backend;

/// <summary>Lets testers skip what takes long to play: gives possessions, opens quests and advances the clock.</summary>
public sealed class Cheats(ServerContext context)
{
    const double MaxDays = 36_500;

    IEnumerable<SavedAccount> Players => context.Accounts.Playing.Any() ? context.Accounts.Playing : throw new ArgumentException("nobody plays yet");

    /// <summary>Gives rewards to every player, beyond any limit. They are written as in the tables: "GOLD×100000, 月夜の召喚チケット×3".</summary>
    public void Give(string rewards) => ForEverybody(rewards, Give);

    /// <summary>Gives every player all there is, in large numbers, to test screens at their fullest.</summary>
    public void GiveEverything()
    {
        const int many = 98_765, pieces = 8;
        var master = context.Master;
        foreach (var saved in Players) saved.Account.Name = new('月', Limits.LongestName);
        var singly = master.Equipment.Select(eq => eq.eq_name).Concat(master.Orbs.Select(orb => orb.name));
        Give(string.Join(", ", [
            .. master.Styles.Select(style => style.style_name), .. singly.Select(name => $"{name}×{pieces}"),
            .. master.Items.Select(item => $"{item.item_name}×{many}"),
        ]));
    }

    /// <summary>Sends rewards to the present box of every player.</summary>
    public void Send(string rewards) => ForEverybody(rewards, (player, thing) => player.Send(thing, "一座から", context.Now));

    void ForEverybody(string rewards, Action<Account, RewardEntity.RewardInfo> hand)
    {
        lock (context)
        {
            var things = context.Master.Rewards(rewards);
            foreach (var saved in Players)
            {
                foreach (var thing in things) hand(saved.Account, thing);
                saved.Save();
            }
        }
    }

    void Give(Account player, RewardEntity.RewardInfo thing)
    {
        if (thing.reward_type_id == (int)RewardType.STYLE)
            for (var i = 0; i < thing.reward_count; i++) player.AddStyle(context.Master.Styles[thing.reward_id], context);
        else player.Open(new() { RewardType = thing.reward_type_id, RewardId = thing.reward_id, Count = thing.reward_count }, context);
    }

    /// <summary>
    /// Puts Styles into every player's first party, written like rewards ("火の鳥の歌姫, 月灯りの占い師"), at this level and with the best equipment available.
    /// </summary>
    public void SetParty(int level, string styles)
    {
        lock (context)
        {
            var cast = context.Master.Rewards(styles).FindAll(thing => thing.reward_type_id == (int)RewardType.STYLE);
            if (cast.Count == 0 || level < 1) throw new ArgumentException("there must be at least one Style, and the level must be at least 1");
            foreach (var saved in Players)
            {
                var player = saved.Account;
                Array.Clear(player.Parties[0].Styles);
                foreach (var (place, role) in cast.Take(player.Parties[0].Styles.Length).Index())
                {
                    if (!player.Styles.Exists(style => style.Id == role.reward_id)) Give(player, role);
                    var style = player.Styles.Find(style => style.Id == role.reward_id)!;
                    (style.Exp, style.Awakenings) = (context.Master.Rules.style_need_exp.Total(level), context.Master.Rarities[style.Rarity].use_gold.Count);
                    player.Parties[0].Styles[place] = style.Id;
                    new Outfitter(context, player).EquipBest(style);
                }
                saved.Save();
            }
        }
    }

    /// <summary>Gives every player this many friends.</summary>
    public void AddFriends(int count)
    {
        ArgumentOutOfRangeException.ThrowIfNegative(count);
        lock (context)
            foreach (var saved in Players)
            {
                foreach (var other in context.Master.Players.Take(count)) saved.Account.Friends[other.player_id] = FriendStatus.EACH;
                saved.Save();
            }
    }

    /// <summary>Sets the rank and the points of every player in ミレルロワイヤル.</summary>
    public void SetRank(int rank, int points)
    {
        lock (context)
            foreach (var saved in Players)
            {
                (saved.Account.Royale.Rank, saved.Account.Royale.Exp, saved.Account.Royale.IsIdle) =
                    (Math.Clamp(rank, 1, context.Master.BattleRanks.Count), points, false);
                saved.Save();
            }
    }

    /// <summary>Opens a quest by its id, or a story by its own id. All conditions for it count as met.</summary>
    public void Open(string id)
    {
        lock (context)
        {
            var quest = context.Master.Quests.Find(id) ?? context.Master.Quests.FirstOrDefault(other => other.story_id == id);
            if (quest == null && context.Master.Stories.Find(id) != null)
            {
                UnlockStyleStory(id);
                return;
            }
            if (quest == null) throw new ArgumentException($"there is no quest and no story {id}");
            foreach (var saved in Players)
            {
                // Enough visits for all quests: otherwise those after this one would still wait for their days.
                saved.Account.Visits = Math.Max(saved.Account.Visits, 100);
                new QuestBook(context, saved.Account).Open(quest);
                saved.Save();
            }
        }
    }

    /// <summary>Returns what a quest still waits for, for each player, or "open".</summary>
    public string WhyClosed(string id)
    {
        lock (context)
        {
            var quest = context.Master.Quests.Find(id) ?? throw new ArgumentException($"there is no quest {id}");
            return string.Join('\n', Players.Select(saved => new QuestBook(context, saved.Account).WhyClosed(quest)?.Replace("\n", "") ?? "open"));
        }
    }

    /// <summary>Raises the friendship with the Style that tells this story. Other stories without a quest are open to everybody.</summary>
    void UnlockStyleStory(string story)
    {
        if (context.Master.Styles.FirstOrDefault(style => style.story_id == story) is not { } teller) return;
        foreach (var saved in Players)
        {
            if (!saved.Account.Styles.Exists(style => style.Id == teller.style_id))
                Give(saved.Account, new() { reward_type_id = (int)RewardType.STYLE, reward_id = teller.style_id, reward_count = 1 });
            foreach (var style in saved.Account.Styles.Where(style => style.Id == teller.style_id)) style.GiftExp = Math.Max(style.GiftExp, 100_000);
            saved.Save();
        }
    }

    /// <summary>Lets players who start the game from now on skip the first evening (the tutorial). They receive all that it gives.</summary>
    public void SkipTutorial()
    {
        lock (context) context.SkipsTutorial = true;
    }

    /// <summary>Advances the server's clock by "1d", "12h", "30m" or "10s", for example.</summary>
    public void Pass(string time)
    {
        if (time.Length < 2 || !double.TryParse(time[..^1], CultureInfo.InvariantCulture, out var count) || Unit(time[^1]) is not { } unit
            || !(count >= 0 && count * unit.TotalDays <= MaxDays))
            throw new ArgumentException($"\"{time}\" isn't a time like 1d, 12h, 30m or 10s.");
        lock (context) context.ClockOffset += count * unit;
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
