using System.Text.RegularExpressions;
using Engine;

namespace MirelQuorin.Tools;

/// <summary>What something on the screen shows, with everything inside it. Used to compare a screen with the same screen at another time.</summary>
/// <param name="Facts">Null if it never comes to rest.</param>
sealed partial record Page(string Name, string? Facts, List<Page> Inside)
{
    /// <summary>Parts that change at random or with time.</summary>
    static readonly string[] turning = ["_LargeBanner", "_SmallBanner", "_Lamps", "_VoiceText"];

    /// <summary>Describes everything, independent of the position of lists.</summary>
    public static Page Of(SceneObject thing, IdleDetector idle) => Of(thing, idle, FactsOf, _ => true);

    /// <summary>Describes only what is in sight, including the position of lists. Numbers are left out, because they may have changed since.</summary>
    public static Page AsLeft(SceneObject thing, IdleDetector idle) => Of(thing, idle, thing =>
        Figures().Replace(FactsOf(thing), "…") + (thing.Get<Scroll>() is { } list ? $" at {list.Offset.X:0},{list.Offset.Y:0}" : ""), IsInSight);

    static bool IsInSight(SceneObject thing) => ScreenQuery.OnCanvas(thing) || thing.Children.Any(child => child.Shown && IsInSight(child));

    /// <summary>Matches numbers in texts, and the level of gauges.</summary>
    [GeneratedRegex("""\d[\d,.:]*(?=[^"]*"(?:[^"]*"[^"]*")*[^"]*$)|\d+%""")]
    private static partial Regex Figures();

    static Page Of(SceneObject thing, IdleDetector idle, Func<SceneObject, string> tell, Func<SceneObject, bool> counts) =>
        new(thing.Name, idle.IsRestless(thing) ? null : tell(thing),
        [
            .. from child in thing.Children
            where child.Shown && child.Alpha > 0 && !turning.Contains(child.Name) && counts(child)
            select Of(child, idle, tell, counts),
        ]);

    static string FactsOf(SceneObject thing) =>
        thing.Get<Figure>() is { Wanted: not "" and var figure } ? figure : IdleDetector.HideChanging(string.Join(' ', ScreenQuery.Describe(thing).Skip(1)));

    /// <summary>Returns a line for each difference: where it is, what was shown first, and what is shown now.</summary>
    public IEnumerable<string> Differences(Page now, string place = "")
    {
        // Containers without a meaning of their own aren't named.
        if (Name is not ("Root" or "Scene" or "Box" or "Row" or "Column" or "Grid")) place = place == "" ? Name : $"{place}/{Name}";
        if (Facts != null && now.Facts != null && Facts != now.Facts) yield return $"{place}: {Or(Facts)}, now {Or(now.Facts)}";
        foreach (var name in Inside.Concat(now.Inside).Select(page => page.Name).Distinct())
        {
            var (before, after) = (Named(Inside, name), Named(now.Inside, name));
            // Entries that were added or removed have moved all that follow, so equal ones at both ends are ignored.
            if (before.Count != after.Count)
            {
                while (before.Count > 0 && after.Count > 0 && before[0].Text == after[0].Text) Drop(0, 0);
                while (before.Count > 0 && after.Count > 0 && before[^1].Text == after[^1].Text) Drop(before.Count - 1, after.Count - 1);
            }
            foreach (var (first, second) in before.Zip(after))
                foreach (var line in first.Differences(second, place)) yield return line;
            foreach (var gone in before.Skip(after.Count)) yield return $"{place}: {gone.Text}, now without";
            foreach (var come in after.Skip(before.Count)) yield return $"{place}: without, now {come.Text}";

            void Drop(int first, int second)
            {
                before.RemoveAt(first);
                after.RemoveAt(second);
            }
        }
    }

    static List<Page> Named(List<Page> pages, string name) => [.. pages.Where(page => page.Name == name)];

    static string Or(string facts) => facts == "" ? "nothing" : facts;

    string Text => $"{Name} {string.Join(" | ", All.Where(facts => !string.IsNullOrEmpty(facts)))}".TrimEnd();

    IEnumerable<string?> All => Inside.SelectMany(page => page.All).Prepend(Facts);
}
