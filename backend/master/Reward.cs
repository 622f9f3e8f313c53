using System.Text.RegularExpressions;

namespace MirelQuorin.Backend;

/// <summary>A reward in the tables, written "GOLD×200": the name of a thing or a <see cref="Bundle"/>, and how many. Without a number it is one.</summary>
public sealed partial class Reward
{
    public string Name { get; private init; }
    public int Count { get; private init; }

    /// <summary>The things that the name stands for. If there are several, <see cref="Draw"/> chooses one of them.</summary>
    public IReadOnlyList<Thing> Choices { get; internal set; } = [];

    /// <summary>Returns what a player gets this time. Things of this colour are preferred.</summary>
    public RewardEntity.RewardInfo Draw(Random random, int colour = 0)
    {
        var fitting = Choices.Where(thing => thing.Colour == colour).ToList();
        var choices = fitting.Count > 0 ? fitting : Choices;
        return choices[random.Next(choices.Count)].ToReward(Count);
    }

    internal Reward Of(Thing thing) => Of(thing, Count);

    public static Reward Of(Thing thing, int count) => new() { Name = thing.Name, Count = count, Choices = [thing] };

    public override string ToString() => Count == 1 ? Name : $"{Name}×{Count}";

    public static Reward Parse(string text) => Written().Match(text) is { Success: true } match
        ? new() { Name = match.Groups[1].Value, Count = match.Groups[2].Success ? int.Parse(match.Groups[2].Value) : 1 }
        : throw new FormatException($"\"{text}\" isn't written like \"GOLD×200\"");

    [GeneratedRegex(@"^([^×]+?)(?:×([1-9]\d{0,6}))?$")]
    private static partial Regex Written();
}
