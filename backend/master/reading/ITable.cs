namespace MirelQuorin.Backend;

/// <summary>What reading and checking need of a table, whatever the type of its rows.</summary>
interface ITable
{
    Type Kind { get; }
    IEnumerable<(object Row, RowLocation Location)> Rows { get; }
    int Count { get; }
    object? Row(string id);
    void Read(string folder, string name, Mistakes mistakes);
}
