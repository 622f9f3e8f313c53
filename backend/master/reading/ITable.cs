namespace MirelQuorin.Backend;

/// <summary>What reading and checking need of a table, whatever its rows are.</summary>
interface ITable
{
    Type Kind { get; }
    IEnumerable<(object Row, Place Place)> Rows { get; }
    bool Has(string id);
    void Read(string folder, string name, Mistakes mistakes);
}
