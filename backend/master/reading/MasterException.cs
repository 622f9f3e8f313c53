namespace MirelQuorin.Backend;

/// <summary>
/// Nobody can play by the master data: a whole table is missing, or one of the rules. A mistake in a single row doesn't lead here.
/// The message lists every mistake, one a line.
/// </summary>
public sealed class MasterException(IReadOnlyList<string> mistakes) : Exception(string.Join('\n', mistakes))
{
    public IReadOnlyList<string> Mistakes { get; } = mistakes;
}
