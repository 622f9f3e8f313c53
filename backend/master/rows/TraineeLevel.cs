namespace MirelQuorin.Backend;

/// <summary>The rewards when a trained character reaches a level, and the scene that this opens, if any.</summary>
public class TraineeLevel
{
    public required string level_id;
    [IdOf(typeof(Trainee))] public required string quest_group_id;
    public required int lv;
    [IdOf(typeof(Quest))] public string quest_id = "";
    public required List<Reward> rewards;
}
