namespace MirelQuorin.Backend;

/// <summary>A character whom an event trains. He fights beside the party, and the player chooses his teacher, who decides what he learns.</summary>
public class Trainee
{
    [IdOf(typeof(QuestEvent))] public required string quest_group_id;
    public required string chara_name;
    public required string style_name;

    /// <summary>His number among the drawn enemies.</summary>
    public required int figure;
    public required int style_type_id, style_role_id, total_mp;
    [IdOf(typeof(Skill))] public required List<string> skill_ids;

    /// <summary>Number of lessons for each level, and the highest level.</summary>
    public required Growth need_exp;
    public required int max_lv;

    /// <summary>Number of lessons with one teacher until the stats that he teaches have their final values.</summary>
    public required int full;

    /// <summary>The levels that bring another star.</summary>
    public required List<int> star_lv;

    public string StyleId => ContentPath.EnemyId(figure);
}
