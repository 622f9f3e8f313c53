namespace MirelQuorin.Backend;

/// <summary>A tab of the item box.</summary>
public class ItemTab
{
    public required string tab_id;
    public required string name;
    public required List<int> item_type_ids;
}
