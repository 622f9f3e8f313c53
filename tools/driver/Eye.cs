using Engine;

namespace MirelQuorin.Tools;

/// <summary>Looks at every screen that has come to rest, and tells of texts that nobody could read there.</summary>
sealed class Eye
{
    /// <summary>Frames between two glances, and so many of them must show the same texts: a sign may sway all the time.</summary>
    const int Pause = 3, Still = 2;
    const double PicturesWait = 5;

    readonly HashSet<string> told = [];
    List<string> suspected = [];
    int last, still;

    /// <summary>To be asked once a frame: what is new.</summary>
    public IEnumerable<string> Look()
    {
        // In the picture books names may end early.
        if (Frame.Count % Pause != 0 || Stage.SceneName is "BOOK" or "PLAYBILL") return [];
        var now = Glance();
        if (now != last || !ClickManager.IsOpen) still = 0;
        last = now;
        if (++still == Still) suspected = Legibility.Faults();
        if (suspected.Count == 0 || still < 2 * Still) return [];
        // What passes by another text for a moment is gone at the second look, and a picture that is still read may cover one of them.
        for (var patience = new Patience(PicturesWait); Pictures.Busy && !patience.IsOver; Pictures.Update()) Thread.Sleep(1);
        var faults = Legibility.Faults().Intersect(suspected).Where(told.Add).ToList();
        suspected.Clear();
        return faults;
    }

    /// <summary>Another number as soon as other texts are shown.</summary>
    static int Glance()
    {
        var sum = new HashCode();
        foreach (var thing in Sight.Shown())
            if (thing.Get<Label>() is { } label)
            {
                sum.Add(label.Text);
                sum.Add(label.Letters);
            }
        return sum.ToHashCode();
    }
}
