namespace MirelQuorin;

/// <summary>All that chance decides on this machine. Begun with the same number, it decides alike.</summary>
public static class Chance
{
    /// <summary>For looks, words and games.</summary>
    public static Random Any { get; private set; } = new();

    /// <summary>For the rules of a fight, which are not to change with what happens beside them.</summary>
    public static Random Fight { get; private set; } = new();

    /// <summary>Sounds have a stream of their own, too: whether there is a device to hear them changes nothing else.</summary>
    public static void Begin(int seed) => (Any, Fight, SoundSource.Chance) = (new(seed), new(seed), new(seed));

    /// <summary>Begins the stream of a fight anew.</summary>
    public static void BeginFight(Random dice) => Fight = dice;
}
