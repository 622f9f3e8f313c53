namespace MirelQuorin.Backend;

/// <summary>What reading and checking need of a table, whatever its rows are.</summary>
interface ITable
{
    Type Kind { get; }
    IEnumerable<(object Row, Place Place)> Rows { get; }
    int Count { get; }

    /// <summary>Its file had rows, good or not.</summary>
    bool IsThere { get; }
    bool Has(string id);
    object? Row(string id);

    /// <summary>It has a row of that id, with a mistake that has been told: what needs it is left out without a word.</summary>
    bool Lacks(string id);

    /// <summary>Goes on without a row that can't be used.</summary>
    void LeaveOut(object row);
    void Read(string folder, string name, Mistakes mistakes);
}
