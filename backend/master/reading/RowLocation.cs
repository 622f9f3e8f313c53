namespace MirelQuorin.Backend;

/// <summary>Where a row of a table is: its file, line and id.</summary>
public readonly record struct RowLocation(string File, int Line, string Id)
{
    public override string ToString() => $"{File}, line {Line} ({Id})";
}
