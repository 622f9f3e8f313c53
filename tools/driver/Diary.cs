using Engine;

namespace MirelQuorin.Tools;

/// <summary>Writes down what changes on the screen and which sounds play after each step, once the screen is at rest.</summary>
sealed class Diary(string path, IdleDetector idle)
{
    /// <summary>Parts that change without any action of the player.</summary>
    static readonly string[] turning = ["_LargeBanner", "_SmallBanner", "_Lamps", "_Stamina", "_StaminaCountText", "_Oil"];

    /// <summary>The rewards of a quest are left out here, because they depend on its table; they appear at the end of the fight.</summary>
    const string Promised = "_ClearRewardCountList[]";

    readonly List<string> pages = [];
    readonly List<PlayingSound> sounding = [];
    readonly SortedSet<string> heard = new(StringComparer.Ordinal);
    readonly BalanceDiff balance = new();
    Dictionary<SceneObject, string> before = [];

    /// <summary>Must be called once per frame.</summary>
    public void RecordSounds()
    {
        // The sounds of a fight depend on the exact moment of each action, so they are left out.
        if (Fights) heard.Clear();
        else heard.UnionWith(Sounds.Playing.Except(sounding).Select(sound => $"♪ {sound.Sheet.Name}/{sound.Cue.Name}"));
        sounding.Clear();
        sounding.AddRange(Sounds.Playing);
    }

    /// <summary>Whether a fight is going on. The screen is never at rest before its end.</summary>
    static bool Fights => BattleSceneManager.Exists && BattleSceneManager.Instance.finishTime == 0;

    /// <summary>Writes down the last step. Must be called before the next one until it returns true.</summary>
    public bool Write(string step)
    {
        if (Fights) return true;
        if (!idle.IsAtRest()) return false;
        AddPage(step, idle.Shown().Where(seen => !IsIgnored(seen.Key)).ToDictionary());
        idle.BeginStep();
        return true;
    }

    /// <summary>The letters of an upright text are already included in the text itself.</summary>
    static bool IsIgnored(SceneObject thing) =>
        thing.Parent?.Get<VerticalText>() != null || ScreenQuery.Around(thing).Any(part => turning.Contains(part.Name));

    void AddPage(string step, Dictionary<SceneObject, string> now)
    {
        balance.Open();
        var descriptions = now.ToDictionary(seen => seen.Key, seen => seen.Key.Name == Promised ? "" : balance.Describe(seen.Key, seen.Value));
        var page = new List<string>();
        foreach (var thing in before.Keys)
            if (!now.ContainsKey(thing) && (thing.Parent == null || now.ContainsKey(thing.Parent))) page.Add("- " + thing.Name);
        foreach (var (thing, facts) in now)
            if (!before.TryGetValue(thing, out var known))
            {
                if (thing.Parent is { } parent && now.ContainsKey(parent) && !before.ContainsKey(parent)) continue;
                page.Add($"+ {thing.Name} {string.Join(" | ", Inside(thing, descriptions).Where(fact => fact != ""))}".TrimEnd());
            }
            else if (known != facts && (descriptions[thing] != "" || facts == "")) page.Add($"{thing.Name} {descriptions[thing]}");
        before = now;
        page.AddRange(heard);
        heard.Clear();
        pages.Add(step);
        pages.AddRange(page.GroupBy(line => line).Select(line => $"  {line.Key.Replace("\n", "\\n")}{(line.Count() > 1 ? $" ×{line.Count()}" : "")}"));
    }

    static IEnumerable<string> Inside(SceneObject thing, Dictionary<SceneObject, string> descriptions) =>
        thing.Children.Where(descriptions.ContainsKey).SelectMany(child => Inside(child, descriptions)).Prepend(descriptions[thing]);

    public void Save()
    {
        Directory.CreateDirectory(Path.GetDirectoryName(path)!);
        File.WriteAllLines(path, pages);
    }
}
