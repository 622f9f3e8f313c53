using System.Text.RegularExpressions;
using Engine;

namespace MirelQuorin.Tools;

/// <summary>Finds its own way: of all that can be tapped now it takes what it has tapped least. Ways out come last.</summary>
sealed partial class Explorer
{
    readonly Dictionary<string, int> tapped = [];
    readonly Random random = new(1);

    /// <summary>What to tap next, or null where nothing answers.</summary>
    public SceneObject? Next()
    {
        var choices = Sight.Shown().Where(thing => thing is { Handler: not null, TakesTaps: true } && (thing.Widget & WidgetState.Disabled) == 0 &&
            SceneObject.Under(thing.Middle) == thing).ToList();
        if (choices.Count == 0) return null;
        var least = choices.Min(Times);
        choices.RemoveAll(thing => Times(thing) > least);
        var next = choices[random.Next(choices.Count)];
        tapped[NameOf(next)] = tapped.GetValueOrDefault(NameOf(next)) + 1;
        return next;
    }

    int Times(SceneObject thing) => tapped.GetValueOrDefault(NameOf(thing)) + (WaysOut().IsMatch(thing.Handler!) ? 2 : 0);

    /// <summary>The rows of a list count as one.</summary>
    static string NameOf(SceneObject thing) => Numbers().Replace(thing.Path, "") + thing.Handler;

    [GeneratedRegex(@"/\d+(?=/|$)")]
    private static partial Regex Numbers();

    [GeneratedRegex("Close|Cancel|Back|OnHome|OnTitle")]
    private static partial Regex WaysOut();
}
