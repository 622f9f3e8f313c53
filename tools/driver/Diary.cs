using Engine;

namespace MirelQuorin.Tools;

/// <summary>Writes down what a player sees change and hears after each step, once the screen has come to rest.</summary>
sealed class Diary(string path, Rest rest)
{
    /// <summary>They change by themselves, sooner or later.</summary>
    static readonly string[] turning = ["_LargeBanner", "_SmallBanner", "_Lamps", "_Stamina", "_StaminaCountText", "_Oil"];

    /// <summary>What a quest brings stands in its table, and comes true at the end of a fight.</summary>
    const string Promised = "_ClearRewardCountList[]";

    readonly List<string> pages = [];
    readonly List<Sounding> sounding = [];
    readonly SortedSet<string> heard = new(StringComparer.Ordinal);
    readonly Purse purse = new();
    Dictionary<SceneObject, string> before = [];

    /// <summary>To be asked once a frame.</summary>
    public void Listen()
    {
        // What is heard in a fight hangs on the moment at which a player did something.
        if (Fights) heard.Clear();
        else heard.UnionWith(Sounds.Now.Except(sounding).Select(sound => $"♪ {sound.Sheet.Name}/{sound.Cue.Name}"));
        sounding.Clear();
        sounding.AddRange(Sounds.Now);
    }

    /// <summary>A fight has no rest before its end.</summary>
    static bool Fights => BattleSceneManager.Exists && BattleSceneManager.Instance.finishTime == 0;

    /// <summary>To be asked before the next step, until the last one was written down.</summary>
    public bool Write(string step)
    {
        if (Fights) return true;
        if (!rest.Came()) return false;
        Note(step, rest.Shown().Where(seen => !IsPassedOver(seen.Key)).ToDictionary());
        rest.End();
        return true;
    }

    /// <summary>An upright text tells of its letters itself.</summary>
    static bool IsPassedOver(SceneObject thing) =>
        thing.Parent?.Get<UprightText>() != null || Sight.Around(thing).Any(part => turning.Contains(part.Name));

    void Note(string step, Dictionary<SceneObject, string> now)
    {
        purse.Open();
        var told = now.ToDictionary(seen => seen.Key, seen => seen.Key.Name == Promised ? "" : purse.Tell(seen.Key, seen.Value));
        var page = new List<string>();
        foreach (var thing in before.Keys)
            if (!now.ContainsKey(thing) && (thing.Parent == null || now.ContainsKey(thing.Parent))) page.Add("- " + thing.Name);
        foreach (var (thing, facts) in now)
            if (!before.TryGetValue(thing, out var known))
            {
                if (thing.Parent is { } parent && now.ContainsKey(parent) && !before.ContainsKey(parent)) continue;
                page.Add($"+ {thing.Name} {string.Join(" | ", Inside(thing, told).Where(fact => fact != ""))}".TrimEnd());
            }
            else if (known != facts && (told[thing] != "" || facts == "")) page.Add($"{thing.Name} {told[thing]}");
        before = now;
        page.AddRange(heard);
        heard.Clear();
        pages.Add(step);
        pages.AddRange(page.GroupBy(line => line).Select(line => $"  {line.Key.Replace("\n", "\\n")}{(line.Count() > 1 ? $" ×{line.Count()}" : "")}"));
    }

    static IEnumerable<string> Inside(SceneObject thing, Dictionary<SceneObject, string> told) =>
        thing.Children.Where(told.ContainsKey).SelectMany(child => Inside(child, told)).Prepend(told[thing]);

    public void Save()
    {
        Directory.CreateDirectory(Path.GetDirectoryName(path)!);
        File.WriteAllLines(path, pages);
    }
}
