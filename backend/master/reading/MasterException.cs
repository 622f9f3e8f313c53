namespace MirelQuorin.Backend;

/// <summary>
/// The game can't be played with the master data, because a whole table or one of the rules is missing. A mistake in a single row doesn't cause
/// this. The message lists all mistakes, one per line.
/// </summary>
public sealed class MasterException(IReadOnlyList<string> mistakes) : Exception(string.Join('\n', mistakes))
{
    public IReadOnlyList<string> Mistakes { get; } = mistakes;
}
