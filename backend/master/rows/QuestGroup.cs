using System.ComponentModel.DataAnnotations;

namespace MirelQuorin.Backend;

/// <summary>Quests that belong together, and what each of their fights costs and gives.</summary>
public class QuestGroup
{
    public required string quest_group_id;
    public required string quest_group_name;

    /// <summary>1 story, 2 the stages of the Styles, 3 event, 4 a day's door, 5 forest, 9 tutorial.</summary>
    public required int quest_type_id;
    public int mode_id;

    /// <summary>The place whose pictures it uses.</summary>
    [AllowedValues("harbour", "festival", "forest", "cave", "snow", "library")] public required string image_id;

    /// <summary>Its day of the week.</summary>
    [AllowedValues("月", "火", "水", "木", "金", "土", "日")] public string open_schedule = "";

    /// <summary>The quest that opens it, and how players are told.</summary>
    [Of(typeof(Quest))] public string after = "";
    public string open_name = "";

    /// <summary>The visit of a player with which it opens.</summary>
    public int visit;
    public int stamina, player_exp, style_exp;
    public List<Reward> rewards = [], first_rewards = [];

    /// <summary>So many aims reached in its fights bring a reward each.</summary>
    public List<int> mission_points = [];
    public List<Reward> mission_rewards = [], complete_rewards = [];

    public bool IsHard => mode_id == (int)QuestMode.HARD;

    public QuestType Type => (QuestType)quest_type_id;

    /// <summary>Whether a day is its day. Most groups have none and are always there.</summary>
    public bool OpensOn(DateTime day) => open_schedule is "" || open_schedule[0] == "日月火水木金土"[(int)day.DayOfWeek];
}
