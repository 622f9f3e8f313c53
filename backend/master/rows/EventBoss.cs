namespace MirelQuorin.Backend;

/// <summary>A boss that three masks call.</summary>
public class EventBoss
{
    public required string monster_id;
    [Of(typeof(QuestEvent))] public required string quest_group_id;
    public required string monster_name;

    /// <summary>Each mask with its face adds the rate. One without a mask always has it.</summary>
    [Of(typeof(Item))] public string mask = "";
    public required int rate;
    public required int lv;
    public required EnemyWave wave;

    /// <summary>It brings so many times the usual medals.</summary>
    public int medals = 1;

    /// <summary>How likely these three masks are to call it, in percent.</summary>
    public int RateOf(IEnumerable<string> masks) => mask == "" ? rate : rate * masks.Count(one => one == mask);
}
