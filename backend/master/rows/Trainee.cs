namespace MirelQuorin.Backend;

/// <summary>Somebody whom an event raises. He fights beside the party, and whoever is chosen as his teacher decides what he learns.</summary>
public class Trainee
{
    [Of(typeof(QuestEvent))] public required string quest_group_id;
    public required string chara_name;
    public required string style_name;

    /// <summary>His number among the figures of the enemies.</summary>
    public required int figure;
    public required int style_type_id, style_role_id, total_mp;
    [Of(typeof(Skill))] public required List<string> skill_ids;

    /// <summary>Lessons from each level to the next, and the highest one.</summary>
    public required Growth need_exp;
    public required int max_lv;

    /// <summary>So many lessons with one teacher make the figures full that he teaches.</summary>
    public required int full;

    /// <summary>The levels that bring a star more.</summary>
    public required List<int> star_lv;

    public string StyleId => ContentPath.EnemyId(figure);
}
