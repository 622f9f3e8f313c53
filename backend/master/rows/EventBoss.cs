namespace MirelQuorin.Backend;

/// <summary>A boss that is called with three masks.</summary>
public class EventBoss
{
    public required string monster_id;
    [IdOf(typeof(QuestEvent))] public required string quest_group_id;
    public required string monster_name;

    /// <summary>The mask that calls this boss. Each one among the three adds the rate to the chance. Without a mask, the chance is always the rate.</summary>
    [IdOf(typeof(Item))] public string mask = "";
    public required int rate;
    public required int lv;
    public required EnemyWave wave;

    /// <summary>Factor for the medals that the fight gives.</summary>
    public int medals = 1;

    /// <summary>Returns the chance that these three masks call it, in percent.</summary>
    public int RateOf(IEnumerable<string> masks) => mask == "" ? rate : rate * masks.Count(one => one == mask);
}
