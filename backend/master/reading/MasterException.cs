namespace MirelQuorin.Backend;

/// <summary>The master data can't be used. The message lists every mistake, one a line.</summary>
public sealed class MasterException(IReadOnlyList<string> mistakes) : Exception(string.Join('\n', mistakes))
{
    public IReadOnlyList<string> Mistakes { get; } = mistakes;
}
