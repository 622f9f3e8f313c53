using System.Text.RegularExpressions;
using Engine;

namespace MirelQuorin.Tools;

/// <summary>Finds out when the screen is at rest, and which parts of it never are.</summary>
sealed partial class IdleDetector
{
    /// <summary>Number of frames between two checks.</summary>
    const int Pause = 3;

    /// <summary>Number of checks without a change after which the screen is at rest, and with changes after which a part counts as always moving.</summary>
    const int Still = 10, Restless = 60;

    /// <summary>Longest time in seconds to wait, for screens that are never at rest or that need the next step to continue.</summary>
    const double Longest = 10;

    /// <summary>This figure walks around all the time.</summary>
    const string Strolling = "_StyleAnimation";

    readonly Dictionary<SceneObject, (string Facts, int First, int Last)> seen = [];
    int checks, count, locked, changed;

    /// <summary>Number of checks when the wait began. At least one more is needed, because something may have changed since the last one.</summary>
    (int Checks, Deadline Deadline)? asked;

    /// <summary>Must be called once per frame.</summary>
    public void Check()
    {
        if (Frame.Count % Pause != 0 || Stage.SceneName == "") return;
        checks++;
        var shown = ScreenQuery.Shown().ToList();
        if (Pictures.Busy || Http.Busy || CueSheet.Busy || CommonLoading.Exists && !CommonLoading.Instance.CanTap && !shown.Exists(IsQuestion)) locked = checks;
        // Another animation or change may follow the end of a clip.
        if (shown.Count != count || shown.Any(thing => thing.Get<Rig>() is { Enabled: true } rig && rig.State.Playing(0) is { Loop: false, Ended: false }))
            (count, changed) = (shown.Count, checks);
        foreach (var thing in shown)
        {
            var facts = HideChanging(Facts(thing));
            if (!seen.TryGetValue(thing, out var known)) known = ("", checks, 0);
            else if (known.Facts == facts) continue;
            // It was at rest before, so something else has set it in motion.
            seen[thing] = (facts, checks - known.Last < Still ? known.First : checks, checks);
            if (!IsRestless(thing)) changed = checks;
        }
    }

    /// <summary>Whether the game waits for an answer of the player.</summary>
    static bool IsQuestion(SceneObject thing) => thing.Get<SystemPopup>() != null || thing.Get<PaymentPage>() != null;

    public bool IsRestless(SceneObject thing) => seen.TryGetValue(thing, out var known) && known.Last - known.First >= Restless;

    /// <summary>Returns whether the screen is at rest. Must be called until it is.</summary>
    public bool IsAtRest()
    {
        asked ??= (checks, new(Longest));
        // These always finish, but may take long on a busy machine, so they don't count towards the longest time.
        if (Pictures.Busy || CueSheet.Busy) return false;
        if (!asked.Value.Deadline.IsOver && (checks == asked.Value.Checks || checks - Math.Max(locked, changed) < Still)) return false;
        asked = null;
        return true;
    }

    /// <summary>Returns what the last check has seen. Parts that move all the time are replaced with "…".</summary>
    public Dictionary<SceneObject, string> Shown() =>
        ScreenQuery.Shown().Where(seen.ContainsKey).ToDictionary(thing => thing, thing => IsRestless(thing) ? "…" : seen[thing].Facts);

    /// <summary>Begins a new step, which may change everything.</summary>
    public void BeginStep()
    {
        changed = checks;
        foreach (var thing in seen.Keys.Where(thing => !thing.Alive || !IsRestless(thing)).ToList()) seen.Remove(thing);
    }

    /// <summary>Describes what an object shows; for figures, also their position and direction.</summary>
    static string Facts(SceneObject thing)
    {
        var facts = ScreenQuery.Describe(thing).Skip(1).Where(fact => fact[0] != '#');
        if (thing.Get<Figure>() is { Wanted: not "" } figure)
            return $"{figure.Wanted}{(figure.State.Flip ? " turned" : "")}{(thing.Name == Strolling ? "" : $" {thing.Middle.X:0},{thing.Middle.Y:0}")}";
        // Parts of a list that are scrolled out of sight don't count.
        return facts.Any() && ScreenQuery.OnCanvas(thing) ? string.Join(' ', facts) : "";
    }

    public static string HideChanging(string facts) => Changing().Replace(facts, "…");

    /// <summary>Matches texts that differ each time: countdowns, the player's number and code, and the size of the download.</summary>
    [GeneratedRegex("""(?<=")\d+:\d\d(:\d\d)?(?=")|[\d.]+MB|\b\d{9}\b|(?<=")[0-9A-Z]{12}(?=")""")]
    private static partial Regex Changing();
}
