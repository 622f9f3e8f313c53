using System.ComponentModel.DataAnnotations;

namespace MirelQuorin.Backend;

/// <summary>A scene to read, a fight, or a floor of the forest.</summary>
public class Quest
{
    public required string quest_id;
    [Of(typeof(QuestGroup))] public required string quest_group_id;
    public required string quest_no;
    [StringLength(12)] public required string quest_name;
    [Of(typeof(Story))] public string story_id = "";

    /// <summary>Whose it is: that Style's stage, or the story of a character.</summary>
    [Of(typeof(Style))] public string style_id = "";
    [Of(typeof(Chara))] public string chara_id = "";

    /// <summary>The visit of a player with which it opens.</summary>
    public int visit;

    /// <summary>In an event: 1, or 2 for its boss; and the half of the event that it belongs to.</summary>
    [Range(1, 2)] public int event_group_id, event_half;
    public required string stage_file_option;

    /// <summary>Where the fight takes place.</summary>
    [AllowedValues("harbour", "festival", "forest", "cave", "snow", "library")] public string place = "";
    public int enemy_lv;

    /// <summary>The enemies' atk and skt are multiplied by it.</summary>
    public float enemy_atk = 1;

    /// <summary>The level that it is made for.</summary>
    public int party_lv;

    /// <summary>The time in which it should be won.</summary>
    public int seconds;
    public List<EnemyWave> waves = [];

    /// <summary>Whom its event raises learns so much in it.</summary>
    public int lessons;

    /// <summary>It is there only now and then: each other win in its group brings it with so many percent, and winning it ends it.</summary>
    [Range(1, 100)] public int rare;

    /// <summary>What it gives beyond its group.</summary>
    public List<Reward> rewards = [], first_rewards = [];

    public bool IsFight => waves.Count > 0;

    /// <summary>The boss of an event. Where items call it, several share this quest.</summary>
    public bool IsBoss => event_group_id == (int)EventUse.BOSS;

    /// <summary>Whom masks have called to it.</summary>
    public EventBoss? Called { get; private set; }

    /// <summary>The same quest with the boss that was called.</summary>
    public Quest Against(EventBoss boss)
    {
        var quest = (Quest)MemberwiseClone();
        quest.Called = boss;
        (quest.quest_name, quest.enemy_lv, quest.waves) = (boss.monster_name, boss.lv, [boss.wave]);
        return quest;
    }
}
