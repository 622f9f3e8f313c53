namespace MirelQuorin.Tests;

/// <summary>
/// Dice that give the same result for all draws in percent: events with a higher chance happen, all others don't. The order of turns stays random.
/// </summary>
sealed class FixedRandom(float percent) : Random(1)
{
    const int PercentRange = 1_000_001;

    /// <summary>The random part of a blow's damage.</summary>
    public float Spread => (percent / 50 - 1) / 100;

    public override int Next(int from, int to) => to == PercentRange ? (int)(percent * 10_000) : base.Next(from, to);
    public override int Next(int count) => count == 100 ? (int)percent : base.Next(count);
}
