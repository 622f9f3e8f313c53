namespace MirelQuorin.Backend;

/// <summary>What comes of it when somebody who is raised reaches a level: rewards, and perhaps a scene that opens.</summary>
public class TraineeLevel
{
    public required string level_id;
    [Of(typeof(Trainee))] public required string quest_group_id;
    public required int lv;
    [Of(typeof(Quest))] public string quest_id = "";
    public required List<Reward> rewards;
}
