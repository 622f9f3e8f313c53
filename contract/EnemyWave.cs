using System.Text.RegularExpressions;

namespace MirelQuorin;

/// <summary>
/// Enemies that appear together, written "2!@5 1@3": the number of the enemy, "+" for the strong form, "!" for a boss, and the cell after "@".
/// </summary>
public sealed partial class EnemyWave
{
    public List<Foe> Foes { get; private init; } = [];

    public readonly record struct Foe(string Enemy, bool Strong, bool Boss, int Cell)
    {
        /// <summary>Each form has an id of its own, because the client distinguishes enemies only by their ids.</summary>
        public string StyleId => ContentPath.EnemyId(int.Parse(Enemy), (Boss ? 2 : 0) + (Strong ? 1 : 0));

        /// <summary>A boss has the same picture as the plain enemy, only larger.</summary>
        public string ImageId => ContentPath.EnemyId(int.Parse(Enemy), Strong ? 1 : 0);
    }

    public static EnemyWave Parse(string text)
    {
        var foes = text.Split(' ').Select(foe => Pattern().Match(foe) is { Success: true } match
            ? new Foe(match.Groups[1].Value, match.Groups[2].Success, match.Groups[3].Success, int.Parse(match.Groups[4].Value))
            : throw new FormatException($"\"{foe}\" isn't written like \"2@5\", \"2+@5\" or \"2!@5\"")).ToList();
        if (foes.DistinctBy(foe => foe.Cell).Count() < foes.Count) throw new FormatException($"in \"{text}\" two stand on one cell");
        return new() { Foes = foes };
    }

    [GeneratedRegex(@"^([1-9]\d{0,2})(\+)?(!)?@([1-9])$")]
    private static partial Regex Pattern();
}
