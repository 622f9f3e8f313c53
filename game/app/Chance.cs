namespace MirelQuorin;

/// <summary>All that chance decides on this machine. Begun with the same number, it decides alike.</summary>
public static class Chance
{
    /// <summary>For looks, words and games.</summary>
    public static Random Any { get; private set; } = new();

    /// <summary>For the rules of a fight, which are not to change with what happens beside them.</summary>
    public static Random Fight { get; private set; } = new();

    public static void Begin(int seed) => (Any, Fight) = (new(seed), new(seed));

    /// <summary>Begins the stream of a fight anew.</summary>
    public static void BeginFight(int seed) => Fight = new(seed);
}
