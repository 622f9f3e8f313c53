/*
 * Builds the log of skipped runs as text with colour tags. Write gives the plain text of a run,
 * and Paint then colours it by the form of each line, so the wording in one and the tests in the
 * other must change together. WriteEnd brings its own tags and is added after painting.
 */
using System.Text;

namespace MirelQuorin;

/// <summary>The text of the log for each run.</summary>
public static class QuestSkipLog
{
    const string Line = "---------------------\n";

    /// <summary>Colours the text: the headings of runs red, numbers brown, new levels green.</summary>
    public static string Paint(string text) => string.Join('\n', text.Split('\n').Select(line =>
        line.EndsWith("戦目") ? $"<color=#9c2f33><size=38>{line}</size></color>"
        : line.Contains('→') ? $"<color=#2f7d4f>{line}</color>"
        : int.TryParse(line, out _) ? $"<color=#9a5a2c><size=34>{line}</size></color>"
        : line));

    public static string Write(int number, UserQuestDto.QuestSkipInfo run)
    {
        // The experience stands alone on its line, because Paint finds numbers with int.TryParse:
        // in run 3 with 120 points, "3戦目" turns red and "120" brown.
        var text = new StringBuilder($"//////////////////////\n{number}戦目\n{Line}プレイヤー経験値獲得\n{run.quest_result_info.player_exp}\n");
        if (run.player_info is { } player && player.after_lv > player.before_lv)
            text.Append($"プレイヤーランク上昇\n{player.before_lv}→{player.after_lv}\n");
        text.Append($"{Line}イデア経験値獲得\n{run.quest_result_info.style_exp}\n");
        foreach (var member in run.party_exp_list.Where(member => member.after_lv > member.before_lv))
            text.Append($"イデアレベルアップ\n{member.chara_name} : {member.before_lv}→{member.after_lv}\n");
        // Members without a chara_id in their chara_info are left out, and the heading goes too if
        // nobody remains.
        var grown = run.party_exp_list.FindAll(member => !string.IsNullOrEmpty(member.chara_info?.chara_id));
        if (grown.Count > 0) text.Append($"{Line}ミレルステータスアップ\n");
        foreach (var member in grown) text.Append($"{member.chara_name}\n");
        return text.Append('\n').ToString();
    }

    /// <summary>The end of the log: whether a rare quest or a boss has appeared.</summary>
    public static string WriteEnd(UserQuestDto.QuestSkipInfo run)
    {
        var rare = run.quest_list?.Exists(quest => quest.rare_quest_flag == "1") == true;
        // The boss is looked up in the loaded quest list, not in the run; it must be neither
        // closed nor cleared.
        var boss = ApiCommonDto.userQuestInfo is { summon_flag: "2" } quests
            && quests.quest_list.Exists(quest => quest is { IsBoss: true, status: not ((int)QuestStatus.NO_OPEN or (int)QuestStatus.CLEAR) });
        return (rare ? $"{Line}<color=orange>レアクエスト出現中!!</color>\n\n" : "") + (boss ? $"{Line}<color=orange>邪鬼出現中!!</color>\n\n" : "");
    }
}
