using System.ComponentModel.DataAnnotations;

namespace MirelQuorin.Backend;

/// <summary>What some places of a ranking bring.</summary>
public class PlaceReward
{
    [RegularExpression("[1-9][0-9]{0,5}")] public required string first;
    public required int last;
    public required string name;
    public required List<Reward> rewards;

    /// <summary>In place of these, where a ranking has two halves: for the place in each of them, and in both together.</summary>
    public required List<Reward> first_half, second_half, both_halves;

    public int First => int.Parse(first);
}
