using System.ComponentModel.DataAnnotations;

namespace MirelQuorin.Backend;

/// <summary>The rewards for a range of places in a ranking.</summary>
public class RankingReward
{
    [RegularExpression("[1-9][0-9]{0,5}")] public required string first;
    public required int last;
    public required string name;
    public required List<Reward> rewards;

    /// <summary>Used instead if a ranking has two halves: rewards for the place in each half, and in both together.</summary>
    public required List<Reward> first_half, second_half, both_halves;

    public int First => int.Parse(first);
}
