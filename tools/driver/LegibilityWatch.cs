using Engine;

namespace MirelQuorin.Tools;

/// <summary>Looks for unreadable texts, and for buttons that only seem to be covered, on every screen that is at rest.</summary>
sealed class LegibilityWatch
{
    /// <summary>Frames between two checks, and how many checks must find the same texts. They may move: signs can sway all the time.</summary>
    const int Pause = 3, Still = 2;
    const double PicturesWait = 5;

    readonly HashSet<string> reported = [];
    List<string> suspected = [];
    int last, still;

    /// <summary>Returns newly found faults. Must be called once per frame.</summary>
    public IEnumerable<string> Check()
    {
        // The picture books may cut off names.
        if (Frame.Count % Pause != 0 || Stage.SceneName is "BOOK" or "PLAYBILL") return [];
        var now = HashTexts();
        if (now != last || !ClickManager.CanTap) still = 0;
        last = now;
        if (++still == Still) suspected = Faults();
        if (suspected.Count == 0 || still < 2 * Still) return [];
        // Check again: a moving text may have crossed another one only for a moment, or a picture that was still loading may cover one of them.
        for (var deadline = new Deadline(PicturesWait); Pictures.Busy && !deadline.IsOver; Pictures.Update()) Thread.Sleep(1);
        var faults = Faults().Intersect(suspected).Where(reported.Add).ToList();
        suspected.Clear();
        return faults;
    }

    static List<string> Faults() => [.. Legibility.Faults(), .. ButtonsBelowBackgrounds()];

    /// <summary>A view that opens over another one covers it with its background, but players can tap through it unless it has <c>blocks="true"</c>.</summary>
    static IEnumerable<string> ButtonsBelowBackgrounds()
    {
        var shown = ScreenQuery.Shown().ToList();
        var cover = shown.FindLastIndex(thing => thing.Get<ContentPicture>() != null && thing.Size is { X: >= Canvas.Width, Y: >= Canvas.Height });
        return from thing in shown.Take(cover).Except(ScreenQuery.Around(shown.ElementAtOrDefault(cover)))
               where thing.TakesTaps && ScreenQuery.OnCanvas(thing) && SceneObject.HitTest(thing.Middle) == thing
               select $"{thing.Path} can be tapped through {shown[cover].Path}";
    }

    /// <summary>Returns a hash of all texts on the screen, which changes when other texts are shown.</summary>
    static int HashTexts()
    {
        var sum = new HashCode();
        foreach (var thing in ScreenQuery.Shown())
            if (thing.Get<Label>() is { } label)
            {
                sum.Add(label.Text);
                sum.Add(label.Letters);
            }
        return sum.ToHashCode();
    }
}
