using System.Text.RegularExpressions;
using Engine;

namespace MirelQuorin.Tools;

/// <summary>Writes down what a player sees change and hears after each step, once the screen has come to rest.</summary>
sealed partial class Diary(string path)
{
    /// <summary>Frames between two looks.</summary>
    const int Pause = 3;

    /// <summary>Looks in which nothing may change. What has changed for so many is never still.</summary>
    const int Still = 10, Restless = 60;

    /// <summary>Seconds for a screen that never rests, or that waits for the very next step.</summary>
    const double Longest = 10;

    /// <summary>They change by themselves, sooner or later.</summary>
    static readonly string[] turning = ["_LargeBanner", "_SmallBanner", "_Lamps", "_Stamina", "_StaminaCountText"];

    /// <summary>At home nobody stands still.</summary>
    const string Strolling = "_StyleAnimation";

    readonly List<string> pages = [];
    readonly List<Sounding> sounding = [];
    readonly SortedSet<string> heard = new(StringComparer.Ordinal);
    readonly Dictionary<SceneObject, (string Facts, int First, int Last)> seen = [];
    Dictionary<SceneObject, string> before = [];
    int looks, count, locked, changed;

    /// <summary>How many looks there were when the next step wanted to begin: something may have come since the last one.</summary>
    (int Looks, Patience Patience)? asked;

    /// <summary>To be asked once a frame.</summary>
    public void Look()
    {
        Listen();
        if (Frame.Count % Pause != 0 || Stage.SceneName == "") return;
        looks++;
        var shown = Sight.Shown().ToList();
        if (Pictures.Busy || Http.Busy || CueSheet.Busy || CommonLoading.Exists && !CommonLoading.Instance.IsFree && !shown.Exists(IsQuestion)) locked = looks;
        // Something may follow the end of a clip.
        if (shown.Count != count || shown.Any(thing => thing.Get<Rig>() is { Enabled: true } rig && rig.State.Playing(0) is { Loop: false, Ended: false }))
            (count, changed) = (shown.Count, looks);
        foreach (var thing in shown)
        {
            var facts = Changing().Replace(Facts(thing), "…");
            if (!seen.TryGetValue(thing, out var known)) known = ("", looks, 0);
            else if (known.Facts == facts) continue;
            // After a rest something else has set it going.
            seen[thing] = (facts, looks - known.Last < Still ? known.First : looks, looks);
            if (!IsRestless(thing)) changed = looks;
        }
    }

    /// <summary>The game waits for the player, who can answer.</summary>
    static bool IsQuestion(SceneObject thing) => thing.Get<SystemPopup>() != null || thing.Get<PaymentPage>() != null;

    void Listen()
    {
        // What is heard in a fight hangs on the moment at which a player did something.
        if (Fights) heard.Clear();
        else heard.UnionWith(Sounds.Now.Except(sounding).Select(sound => $"♪ {sound.Sheet.Name}/{sound.Cue.Name}"));
        sounding.Clear();
        sounding.AddRange(Sounds.Now);
    }

    bool IsRestless(SceneObject thing) => seen[thing] is var (_, first, last) && last - first >= Restless;

    /// <summary>A fight has no rest before its end.</summary>
    static bool Fights => BattleSceneManager.Exists && BattleSceneManager.Instance.finishTime == 0;

    /// <summary>To be asked before the next step, until the last one was written down.</summary>
    public bool Write(string step)
    {
        if (Fights) return true;
        asked ??= (looks, new(Longest));
        if (!asked.Value.Patience.IsOver && (looks == asked.Value.Looks || looks - Math.Max(locked, changed) < Still)) return false;
        asked = null;
        Note(step, [.. Sight.Shown().Where(thing => seen.ContainsKey(thing) && !Sight.Around(thing).Any(part => turning.Contains(part.Name)))]);
        changed = looks;
        foreach (var thing in seen.Keys.Where(thing => !thing.Alive || !IsRestless(thing)).ToList()) seen.Remove(thing);
        return true;
    }

    /// <summary>Of figures also where they stand, and which way they look.</summary>
    static string Facts(SceneObject thing)
    {
        var facts = Sight.Look(thing).Skip(1).Where(fact => fact[0] != '#');
        if (thing.Get<Figure>() is { Wanted: not "" } figure)
            return $"{figure.Wanted}{(figure.State.Flip ? " turned" : "")}{(thing.Name == Strolling ? "" : $" {thing.Middle.X:0},{thing.Middle.Y:0}")}";
        // Further down a list there is more than anybody sees.
        return facts.Any() && Sight.OnCanvas(thing) ? string.Join(' ', facts) : "";
    }

    void Note(string step, List<SceneObject> shown)
    {
        // What moves all the time says something else each time.
        var now = shown.ToDictionary(thing => thing, thing => IsRestless(thing) ? "…" : seen[thing].Facts);
        var page = new List<string>();
        foreach (var thing in before.Keys)
            if (!now.ContainsKey(thing) && (thing.Parent == null || now.ContainsKey(thing.Parent))) page.Add("- " + thing.Name);
        foreach (var (thing, facts) in now)
            if (!before.TryGetValue(thing, out var known))
            {
                if (thing.Parent is { } parent && now.ContainsKey(parent) && !before.ContainsKey(parent)) continue;
                page.Add($"+ {thing.Name} {string.Join(" | ", Inside(thing, now).Where(fact => fact != ""))}".TrimEnd());
            }
            else if (known != facts) page.Add($"{thing.Name} {facts}");
        before = now;
        page.AddRange(heard);
        heard.Clear();
        pages.Add(step);
        pages.AddRange(page.GroupBy(line => line).Select(line => $"  {line.Key.Replace("\n", "\\n")}{(line.Count() > 1 ? $" ×{line.Count()}" : "")}"));
    }

    static IEnumerable<string> Inside(SceneObject thing, Dictionary<SceneObject, string> now) =>
        thing.Children.Where(now.ContainsKey).SelectMany(child => Inside(child, now)).Prepend(now[thing]);

    public void Save()
    {
        Directory.CreateDirectory(Path.GetDirectoryName(path)!);
        File.WriteAllLines(path, pages);
    }

    /// <summary>Times that run down, the player's number and code, and how much there is to fetch.</summary>
    [GeneratedRegex("""(?<=")\d+:\d\d(:\d\d)?(?=")|[\d.]+MB|\b\d{9}\b|(?<=")[0-9A-Z]{12}(?=")""")]
    private static partial Regex Changing();
}
