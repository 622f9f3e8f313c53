namespace MirelQuorin.Tests;

/// <summary>All draws in percent come out alike: what has a better chance happens, all else doesn't. Who comes first is still left to luck.</summary>
sealed class LoadedDice(float percent) : Random(1)
{
    const int Hundred = 1_000_001;

    /// <summary>The part of a blow that luck adds to it, or takes.</summary>
    public float Spread => (percent / 50 - 1) / 100;

    public override int Next(int from, int to) => to == Hundred ? (int)(percent * 10_000) : base.Next(from, to);
    public override int Next(int count) => count == 100 ? (int)percent : base.Next(count);
}
