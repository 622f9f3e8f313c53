namespace MirelQuorin.Backend;

/// <summary>Where a row stands.</summary>
public readonly record struct Place(string File, int Line, string Id)
{
    public override string ToString() => $"{File}, line {Line} ({Id})";
}
