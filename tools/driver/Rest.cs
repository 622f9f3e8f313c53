using System.Text.RegularExpressions;
using Engine;

namespace MirelQuorin.Tools;

/// <summary>Knows when the screen has come to rest, and what on it never does.</summary>
sealed partial class Rest
{
    /// <summary>Frames between two looks.</summary>
    const int Pause = 3;

    /// <summary>Looks in which nothing may change. What has changed for so many is never still.</summary>
    const int Still = 10, Restless = 60;

    /// <summary>Seconds for a screen that never rests, or that waits for the very next step.</summary>
    const double Longest = 10;

    /// <summary>At home nobody stands still.</summary>
    const string Strolling = "_StyleAnimation";

    readonly Dictionary<SceneObject, (string Facts, int First, int Last)> seen = [];
    int looks, count, locked, changed;

    /// <summary>How many looks there were when it was wanted: something may have come since the last one.</summary>
    (int Looks, Patience Patience)? asked;

    /// <summary>To be asked once a frame.</summary>
    public void Look()
    {
        if (Frame.Count % Pause != 0 || Stage.SceneName == "") return;
        looks++;
        var shown = Sight.Shown().ToList();
        if (Pictures.Busy || Http.Busy || CueSheet.Busy || CommonLoading.Exists && !CommonLoading.Instance.IsFree && !shown.Exists(IsQuestion)) locked = looks;
        // Something may follow the end of a clip.
        if (shown.Count != count || shown.Any(thing => thing.Get<Rig>() is { Enabled: true } rig && rig.State.Playing(0) is { Loop: false, Ended: false }))
            (count, changed) = (shown.Count, looks);
        foreach (var thing in shown)
        {
            var facts = Steady(Facts(thing));
            if (!seen.TryGetValue(thing, out var known)) known = ("", looks, 0);
            else if (known.Facts == facts) continue;
            // After a rest something else has set it going.
            seen[thing] = (facts, looks - known.Last < Still ? known.First : looks, looks);
            if (!IsRestless(thing)) changed = looks;
        }
    }

    /// <summary>The game waits for the player, who can answer.</summary>
    static bool IsQuestion(SceneObject thing) => thing.Get<SystemPopup>() != null || thing.Get<PaymentPage>() != null;

    public bool IsRestless(SceneObject thing) => seen.TryGetValue(thing, out var known) && known.Last - known.First >= Restless;

    /// <summary>To be asked until it has come.</summary>
    public bool Came()
    {
        asked ??= (looks, new(Longest));
        // They come by themselves, and a busy machine takes its time for them.
        if (Pictures.Busy || CueSheet.Busy) return false;
        if (!asked.Value.Patience.IsOver && (looks == asked.Value.Looks || looks - Math.Max(locked, changed) < Still)) return false;
        asked = null;
        return true;
    }

    /// <summary>What was seen at the last look. What moves all the time says something else each time.</summary>
    public Dictionary<SceneObject, string> Shown() =>
        Sight.Shown().Where(seen.ContainsKey).ToDictionary(thing => thing, thing => IsRestless(thing) ? "…" : seen[thing].Facts);

    /// <summary>Something begins that may set everything in motion.</summary>
    public void End()
    {
        changed = looks;
        foreach (var thing in seen.Keys.Where(thing => !thing.Alive || !IsRestless(thing)).ToList()) seen.Remove(thing);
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

    public static string Steady(string facts) => Changing().Replace(facts, "…");

    /// <summary>Times that run down, the player's number and code, and how much there is to fetch.</summary>
    [GeneratedRegex("""(?<=")\d+:\d\d(:\d\d)?(?=")|[\d.]+MB|\b\d{9}\b|(?<=")[0-9A-Z]{12}(?=")""")]
    private static partial Regex Changing();
}
