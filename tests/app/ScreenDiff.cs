using System.Text.RegularExpressions;
using Engine;

namespace MirelQuorin.Tests;

/// <summary>Reads what a player sees of the objects on a screen, and finds what has changed.</summary>
static partial class ScreenDiff
{
    public static IEnumerable<SceneObject> WithDescendants(SceneObject thing) => thing.Children.SelectMany(WithDescendants).Prepend(thing);

    public static Dictionary<SceneObject, List<string>> Capture(SceneObject root) => WithDescendants(root).ToDictionary(thing => thing, ScreenQuery.Describe);

    /// <summary>Returns the names of the objects that changed, with their texts and pictures. "+" means shown, "-" hidden.</summary>
    /// <param name="before">The earlier result of <see cref="Capture"/>.</param>
    /// <param name="known">Names the parts within of which only the texts matter.</param>
    public static IEnumerable<string> Changes(SceneObject thing, Dictionary<SceneObject, List<string>> before, Func<SceneObject, string?>? known = null)
    {
        var was = before.GetValueOrDefault(thing);
        if (string.Join(' ', ScreenQuery.Describe(thing).Skip(1).Where(fact => was == null ? fact[0] != '#' : !was.Contains(fact))) is { Length: > 0 } news)
            yield return $"{thing.Name} {news}";
        // The single letters of an upright text say nothing more.
        foreach (var child in thing.Get<VerticalText>() == null ? thing.Children : [])
        {
            List<string> changes = [];
            var there = child.Shown ? "+" : "-";
            if (there != (before.GetValueOrDefault(child)?[0] ?? "+")) changes.Add(there + child.Name);
            if (child.Shown) changes.AddRange(Changes(child, before, known));
            if (known?.Invoke(child) is not { } name)
                foreach (var change in changes) yield return change;
            else if (changes.Count > 0) yield return $"{name}({string.Join(' ', changes.SelectMany(change => QuotedText().Matches(change)).Distinct())})";
        }
    }

    [GeneratedRegex("\"[^\"]+\"")]
    private static partial Regex QuotedText();
}
