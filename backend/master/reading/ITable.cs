namespace MirelQuorin.Backend;

/// <summary>What reading and checking need of a table, whatever the type of its rows.</summary>
interface ITable
{
    Type Kind { get; }
    IEnumerable<(object Row, RowLocation Location)> Rows { get; }
    int Count { get; }

    /// <summary>Whether its file had any rows, valid or not.</summary>
    bool HasRows { get; }
    bool Has(string id);
    object? Row(string id);

    /// <summary>Whether a row with this id was left out for a reported mistake. Rows that refer to it are then left out without a message.</summary>
    bool WasLeftOut(string id);

    /// <summary>Removes a row that can't be used.</summary>
    void LeaveOut(object row);
    void Read(string folder, string name, Mistakes mistakes);
}
