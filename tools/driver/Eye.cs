using Engine;

namespace MirelQuorin.Tools;

/// <summary>Looks at every screen that has come to rest, and tells of texts that nobody could read there.</summary>
sealed class Eye
{
    /// <summary>Frames between two glances, and so many of them must be alike.</summary>
    const int Pause = 3, Still = 2;

    readonly HashSet<string> told = [];
    int last, read, still;

    /// <summary>To be asked once a frame: what is new.</summary>
    public IEnumerable<string> Look()
    {
        // In the picture books names may end early.
        if (Frame.Count % Pause != 0 || Stage.SceneName is "BOOK" or "PLAYBILL") return [];
        var now = Glance();
        still = now == last ? still + 1 : 0;
        last = now;
        if (still < Still || now == read || !ClickManager.IsOpen || Pictures.Busy) return [];
        read = now;
        return Legibility.Faults().Where(told.Add);
    }

    /// <summary>Another number as soon as a text has changed or moved.</summary>
    static int Glance()
    {
        var sum = new HashCode();
        foreach (var thing in Sight.Shown())
            if (thing.Get<Label>() is { } label)
            {
                sum.Add(label.Text);
                sum.Add(label.Letters);
                sum.Add(thing.Alpha);
                sum.Add(thing.World);
            }
        return sum.ToHashCode();
    }
}
