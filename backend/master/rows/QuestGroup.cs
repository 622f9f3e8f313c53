using System.ComponentModel.DataAnnotations;

namespace MirelQuorin.Backend;

/// <summary>Quests that belong together, and the cost and the rewards of each fight.</summary>
public class QuestGroup
{
    public required string quest_group_id;
    public required string quest_group_name;

    /// <summary>1 story, 2 the stages of the Styles, 3 event, 4 the door of a weekday, 5 forest, 9 tutorial.</summary>
    public required int quest_type_id;
    public int mode_id;

    /// <summary>The place whose pictures it uses.</summary>
    [AllowedValues("harbour", "festival", "forest", "cave", "snow", "library")] public required string image_id;

    /// <summary>Its weekday; empty if it is open every day.</summary>
    [AllowedValues("月", "火", "水", "木", "金", "土", "日")] public string open_schedule = "";

    /// <summary>The quest that opens it, and the text that tells this to players.</summary>
    [IdOf(typeof(Quest))] public string after = "";
    public string open_name = "";

    /// <summary>At which visit of the player it opens.</summary>
    public int visit;
    public int stamina, player_exp, style_exp;
    public List<Reward> rewards = [], first_rewards = [];

    /// <summary>Numbers of aims that must be reached in its fights, each for one of the rewards.</summary>
    public List<int> mission_points = [];
    public List<Reward> mission_rewards = [], complete_rewards = [];

    public bool IsHard => mode_id == (int)QuestMode.HARD;

    public QuestType Type => (QuestType)quest_type_id;

    /// <summary>Whether it is open on a day. Most groups have no weekday and are always open.</summary>
    public bool OpensOn(DateTime day) => open_schedule is "" || open_schedule[0] == "日月火水木金土"[(int)day.DayOfWeek];
}
