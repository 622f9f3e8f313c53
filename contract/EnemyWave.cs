using System.Text.RegularExpressions;

namespace MirelQuorin;

/// <summary>Enemies that come together, written "2!@5 1@3": which one, "+" the strong form, "!" as a boss, and its cell.</summary>
public sealed partial class EnemyWave
{
    public List<Foe> Foes { get; private init; } = [];

    public readonly record struct Foe(string Enemy, bool Strong, bool Boss, int Cell)
    {
        /// <summary>Each form has an id of its own, for the client tells enemies apart by nothing else.</summary>
        public string StyleId => ContentPath.EnemyId(int.Parse(Enemy), (Boss ? 2 : 0) + (Strong ? 1 : 0));

        /// <summary>Bosses look like the others, only greater.</summary>
        public string ImageId => ContentPath.EnemyId(int.Parse(Enemy), Strong ? 1 : 0);
    }

    public static EnemyWave Parse(string text)
    {
        var foes = text.Split(' ').Select(foe => Written().Match(foe) is { Success: true } match
            ? new Foe(match.Groups[1].Value, match.Groups[2].Success, match.Groups[3].Success, int.Parse(match.Groups[4].Value))
            : throw new FormatException($"\"{foe}\" isn't written like \"2@5\", \"2+@5\" or \"2!@5\"")).ToList();
        if (foes.DistinctBy(foe => foe.Cell).Count() < foes.Count) throw new FormatException($"in \"{text}\" two stand on one cell");
        return new() { Foes = foes };
    }

    [GeneratedRegex(@"^([1-9]\d{0,2})(\+)?(!)?@([1-9])$")]
    private static partial Regex Written();
}
