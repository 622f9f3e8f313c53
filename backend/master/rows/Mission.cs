/*
 * Adds an id, a type and a name to the count and rewards inherited from Goal.
 */
using System.ComponentModel.DataAnnotations;

namespace MirelQuorin.Backend;

public class Mission : Goal
{
    public required string mission_id;

    /// <summary>1 daily, 2 weekly, 3 permanent, 4 event.</summary>
    [Range(1, 4)] public required int mission_type_id;

    public required string mission_name;
}
