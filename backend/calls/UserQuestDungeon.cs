namespace MirelQuorin.Backend;

/// <summary>The forest opens: either its entrances, or the run that is under way.</summary>
sealed class UserQuestDungeon : Call
{
    const string Paint = "110102";
    const string Tries = "forest try";
    const string HelpPage = "tutorial_popup_dungeon_";

    public override string Name => ApiConstants.API_USER_QUEST_DUNGEON;

    public override object Answer(Account player, Request request)
    {
        var rules = World.Master.Rules;
        new AbandonedFight(World, player).Settle();
        if (player.Forest is { } late && World.Now >= late.Started.AddSeconds(rules.forest_seconds)) player.Forest = null;

        var run = player.Forest;
        var group = World.Master.QuestGroups.Find(run?.Group);
        var floors = group == null ? [] : new QuestBook(World, player).Quests(QuestBook.Forest, group.quest_group_id);
        var done = run != null && floors.All(floor => run.Floors.Contains(floor.quest_id));
        var rewards = done ? Finish(player, group!) : [];

        var records = Tell(player);
        return new UserQuestDto.UserDungeonInfo
        {
            quest_group_id = run?.Group ?? "",
            popup_count = Math.Max(1, World.Contents.Names(FileType.CpBanner).Count(name => name.StartsWith(HelpPage))),
            item_id = Paint,
            max_count = Text(rules.forest_count),
            play_count = Text(Math.Max(0, rules.forest_count - player.Today[Tries])),
            play_flag = Flag(run != null),
            stamina = Text(player.Today[Tries] == 0 ? 0 : rules.forest_stamina),
            result_flag = Flag(done),
            last_play_time = run == null ? 0 : (int)(run.Started.AddSeconds(rules.forest_seconds) - World.Now).TotalSeconds,
            quest_group_list = [.. records.Book.Groups(QuestBook.Forest).Select(records.Describe)],
            quest_list = [.. floors.Select(floor => Tell(floor, floors, run!, records))],
            reward_list = rewards,
            quest_style_list =
                run == null ? [] : [.. records.Styles().Where(style => style.user_style_id == "0").Select(style => Tell(style, run))],
            item_list = records.Items(),
            formation_list = records.Formations(),
            // The client takes the Styles from its file.
            style_list = [],
        };
    }

    /// <summary>The top is reached: pays for the whole run, once, and ends it.</summary>
    List<UserQuestDto.QuestRewardInfo> Finish(Account player, QuestGroup group)
    {
        player.Forest = null;
        player.Did("forest");
        var given = new List<UserQuestDto.QuestRewardInfo>();
        foreach (var reward in group.complete_rewards.Select(reward => reward.Draw(World.Dice)))
        {
            player.Give(reward, group.quest_group_name, World.Now);
            given.Add(PlayerRecords.Tell(reward, QuestRewardType.DROP));
        }
        return given;
    }

    static UserQuestDto.QuestInfo Tell(Quest floor, List<Quest> floors, ForestRun run, PlayerRecords records)
    {
        var info = records.Describe(floor);
        var next = floors.Find(other => !run.Floors.Contains(other.quest_id));
        var status = run.Floors.Contains(floor.quest_id) ? QuestStatus.CLEAR : floor == next ? QuestStatus.NEW : QuestStatus.NO_OPEN;
        info.status = (int)status;
        return info;
    }

    static StyleEntity.QuestStyleInfo Tell(StyleEntity.StyleInfo style, ForestRun run) => new()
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
