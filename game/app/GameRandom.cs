namespace MirelQuorin;

/// <summary>The random numbers of the game. With the same seed they are the same.</summary>
public static class GameRandom
{
    /// <summary>For visual effects, texts and minigames.</summary>
    public static Random Any { get; private set; } = new();

    /// <summary>For the rules of a fight, so that nothing else changes its course.</summary>
    public static Random Fight { get; private set; } = new();

    /// <summary>Sets the seed. Sounds have a generator of their own, so that a missing sound device changes nothing else.</summary>
    public static void Seed(int seed) => (Any, Fight, SoundSource.Random) = (new(seed), new(seed), new(seed));

    /// <summary>Sets the random numbers for the next fight.</summary>
    public static void UseForFight(Random dice) => Fight = dice;
}
