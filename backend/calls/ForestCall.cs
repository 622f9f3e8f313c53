namespace MirelQuorin.Backend;

/// <summary>Base of the forest's calls. They answer with its entrances, or with the current run.</summary>
abstract class ForestCall : Call
{
    const string PaintItemId = "110102";
    const string HelpPage = "tutorial_popup_dungeon_";

    /// <summary>Ends an abandoned fight. A run whose time is over stays until the player leaves the forest.</summary>
    protected void EndAbandonedFight(Account player) => new AbandonedFight(Context, player).End();

    /// <summary>
    /// Returns the remaining seconds, rounded up so that the client's countdown never ends first. If the clock was set back, it is the full time.
    /// </summary>
    int SecondsLeft(ForestRun run) => (int)Math.Ceiling(
        Math.Min(Context.Master.Rules.forest_seconds, (run.Started.AddSeconds(Context.Master.Rules.forest_seconds) - Context.UtcNow).TotalSeconds));

    protected int TriesLeft(Account player) => Math.Max(0, Context.Master.Rules.forest_count - player.Today[ForestRun.Tries]);
    protected int Price(Account player) => player.Today[ForestRun.Tries] == 0 ? 0 : Context.Master.Rules.forest_stamina;

    protected UserQuestDto.UserDungeonInfo Show(Account player)
    {
        var rules = Context.Master.Rules;
        var run = player.Forest;
        var group = Context.Master.QuestGroups.Find(run?.Group);
        var floors = group == null ? [] : new QuestBook(Context, player).Quests(QuestType.DUNGEON, group.quest_group_id);
        var done = run != null && floors.All(floor => run.Floors.Contains(floor.quest_id));
        var rewards = done ? Finish(player, group!, floors[^1]) : [];

        var records = RecordsOf(player);
        return new UserQuestDto.UserDungeonInfo
        {
            quest_group_id = run?.Group ?? "",
            popup_count = Math.Max(1, Context.Contents.Names(FileType.CpBanner).Count(name => name.StartsWith(HelpPage))),
            item_id = PaintItemId,
            max_count = Text(rules.forest_count),
            play_count = Text(TriesLeft(player)),
            play_flag = Flag(run != null),
            stamina = Text(Price(player)),
            result_flag = Flag(done),
            last_play_time = run == null ? 0 : Math.Max(0, SecondsLeft(run)),
            quest_group_list = [.. records.Book.Groups(QuestType.DUNGEON).Select(records.Describe)],
            quest_list = [.. floors.Select(floor => Describe(floor, floors, run!, records))],
            reward_list = rewards,
            quest_style_list =
                run == null ? [] : [.. records.Styles().Where(style => style.user_style_id == "0").Select(style => Describe(style, run))],
            formation_list = records.Formations().FindAll(formation => formation.open_flag == "1"),
            // The client reads the Styles from its file.
            style_list = [],
        };
    }

    /// <summary>Ends a run whose top floor was reached, and gives the rewards for all of it.</summary>
    List<UserQuestDto.QuestRewardInfo> Finish(Account player, QuestGroup group, Quest top)
    {
        player.Forest = null;
        player.CountAction("forest");
        var given = new List<UserQuestDto.QuestRewardInfo>();
        foreach (var reward in group.complete_rewards.Select(reward => reward.Draw(Context.Random)))
        {
            player.Give(reward, group.quest_group_name, Context.Now);
            given.Add(PlayerRecords.Describe(reward, QuestRewardType.DROP));
        }
        // The client shows only the last reward of each kind. It must be the best one, which comes first in the table.
        if (player.Quests[top.quest_id].Clears == 1) given[0].quest_reward_type_id = (int)QuestRewardType.CLEAR;
        else given.Reverse();
        return given;
    }

    static UserQuestDto.QuestInfo Describe(Quest floor, List<Quest> floors, ForestRun run, PlayerRecords records)
    {
        var info = records.Describe(floor);
        var next = floors.Find(other => !run.Floors.Contains(other.quest_id));
        var now = run.Out == null ? QuestStatus.NEW : QuestStatus.PLAY;
        var status = run.Floors.Contains(floor.quest_id) ? QuestStatus.CLEAR : floor == next ? now : QuestStatus.NO_OPEN;
        info.status = (int)status;
        // The enemies keep the damage of a fight that was given up.
        if (floor == next)
            foreach (var foe in info.monster_list)
                if (run.Foes.TryGetValue(foe.style_id, out var hp)) foe.hp = Math.Min(hp, foe.max_hp);
        return info;
    }

    static StyleEntity.QuestStyleInfo Describe(StyleEntity.StyleInfo style, ForestRun run) => new()
    {
        user_id = style.user_id,
        style_id = style.style_id,
        hp = Math.Min(run.Hp.GetValueOrDefault(style.style_id, int.MaxValue), style.total_param_info.hp),
        max_hp = style.total_param_info.hp,
        rarity = style.rarity,
        total_score = int.Parse(style.total_score),
        chara_id = style.chara_id,
    };
}
