namespace MirelQuorin;

/// <summary>Random numbers for the rules of a fight only. They have a source of their own, so that nothing else changes how a fight goes.</summary>
static class Dice
{
    /// <summary>0 to 100, both possible.</summary>
    public static float Percent() => GameRandom.Fight.Next(0, 1_000_001) / 10_000f;

    /// <summary>Draws whether an event of this probability, in percent, happens. 100 never fails.</summary>
    public static bool Succeeds(float rate) => Percent() < rate || rate == 100;

    public static int Below(int count) => GameRandom.Fight.Next(count);

    /// <summary>From -1 to 1, both possible.</summary>
    public static float Spread() => Percent() / 50 - 1;

    public static List<T> Shuffled<T>(IEnumerable<T> things)
    {
        T[] all = [.. things];
        GameRandom.Fight.Shuffle(all);
        return [.. all];
    }
}
