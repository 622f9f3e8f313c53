using System.ComponentModel.DataAnnotations;

namespace MirelQuorin.Backend;

/// <summary>A tab of the item box.</summary>
public class ItemTab
{
    [RegularExpression("[1-9][0-9]?")] public required string tab_id;
    public required string name;
    public required List<int> item_type_ids;
}
