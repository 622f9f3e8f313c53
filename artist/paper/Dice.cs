namespace MirelQuorin.Artist;

/// <summary>Random numbers that are the same for the same seed, so that a picture is the same on every machine.</summary>
public sealed class Dice(uint seed)
{
    uint state = seed * 2654435761u + 0x9e3779b9u;

    public Dice(string seed) : this(Seed(seed)) { }

    /// <summary>Returns a number from 0 up to, but not including, 1.</summary>
    public float Next()
    {
        state += 0x9e3779b9u;
        var x = state;
        x = (x ^ x >> 16) * 0x85ebca6bu;
        x = (x ^ x >> 13) * 0xc2b2ae35u;
        return ((x ^ x >> 16) >> 8) / 16777216f;
    }

    public float Between(float low, float high) => low + (high - low) * Next();
    public int Below(int limit) => (int)(Next() * limit);
    public T Pick<T>(params ReadOnlySpan<T> list) => list[Below(list.Length)];

    static uint Seed(string text)
    {
        var hash = 2166136261u;
        foreach (var c in text) hash = (hash ^ c) * 16777619u;
        return hash;
    }
}
