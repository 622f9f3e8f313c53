using System.ComponentModel.DataAnnotations;

namespace MirelQuorin.Backend;

/// <summary>A scene to read, a fight, or a floor of the forest.</summary>
public class Quest
{
    public required string quest_id;
    [IdOf(typeof(QuestGroup))] public required string quest_group_id;
    public required string quest_no;
    [StringLength(12)] public required string quest_name;
    [IdOf(typeof(Story))] public string story_id = "";

    /// <summary>The Style whose stage this is, or the character whose story this is.</summary>
    [IdOf(typeof(Style))] public string style_id = "";
    [IdOf(typeof(Chara))] public string chara_id = "";

    /// <summary>At which visit of the player it opens.</summary>
    public int visit;

    /// <summary>In an event: 2 for its boss, 1 for all other quests.</summary>
    [Range(1, 2)] public int event_group_id;

    /// <summary>The half of the event to which it belongs.</summary>
    [Range(1, 2)] public int event_half;
    public required string stage_file_option;

    /// <summary>Where the fight takes place.</summary>
    [AllowedValues("harbour", "festival", "forest", "cave", "snow", "library")] public string place = "";
    public int enemy_lv;

    /// <summary>Factor for the enemies' atk and skt.</summary>
    public float enemy_atk = 1;

    /// <summary>The level of the party for which it is made.</summary>
    public int party_lv;

    /// <summary>Seconds in which it should be won.</summary>
    public int seconds;
    public List<EnemyWave> waves = [];

    /// <summary>Number of lessons for the character whom its event trains.</summary>
    public int lessons;

    /// <summary>The chance in percent that a rare quest appears after another win in its group. It disappears when it is won.</summary>
    [Range(1, 100)] public int rare;

    /// <summary>Rewards in addition to those of its group.</summary>
    public List<Reward> rewards = [], first_rewards = [];

    public bool IsFight => waves.Count > 0;

    /// <summary>Whether this is the fight against a boss of an event. Bosses that are called with masks share one quest.</summary>
    public bool IsBoss => event_group_id == (int)EventUse.BOSS;

    /// <summary>The boss that was called with masks, or null.</summary>
    public EventBoss? SummonedBoss { get; private set; }

    /// <summary>Returns a copy of the quest with the boss that was called.</summary>
    public Quest WithBoss(EventBoss boss)
    {
        var quest = (Quest)MemberwiseClone();
        quest.SummonedBoss = boss;
        (quest.quest_name, quest.enemy_lv, quest.waves) = (boss.monster_name, boss.lv, [boss.wave]);
        return quest;
    }
}
