namespace MirelQuorin.Backend;

/// <summary>The master data have mistakes. The message lists them, one per line.</summary>
public sealed class MasterException(IReadOnlyList<string> mistakes) : Exception(string.Join('\n', mistakes))
{
    public IReadOnlyList<string> Mistakes { get; } = mistakes;
}
