using System.ComponentModel.DataAnnotations;

namespace MirelQuorin.Backend;

public class Mission : Goal
{
    public required string mission_id;

    /// <summary>1 daily, 2 weekly, 3 for good, 4 event.</summary>
    [Range(1, 4)] public required int mission_type_id;

    /// <summary>"{n}" stands for the number to reach.</summary>
    public required string mission_name;

    public string Name => mission_name.Replace("{n}", $"{complete_count:#,0}");
}
