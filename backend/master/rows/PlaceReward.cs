namespace MirelQuorin.Backend;

/// <summary>What some places of a ranking bring.</summary>
public class PlaceReward
{
    public required string first;
    public required int last;
    public required string name;
    public required List<Reward> rewards;

    public int First => int.Parse(first);
}
