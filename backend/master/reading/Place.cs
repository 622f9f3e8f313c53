namespace MirelQuorin.Backend;

/// <summary>Where a row is written.</summary>
public readonly record struct Place(string File, int Line, string Id)
{
    public override string ToString() => $"{File}, line {Line} ({Id})";
}
