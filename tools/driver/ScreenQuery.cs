/*
 * Walks the scene tree under Stage.Root so that a script can name things on the screen, tap them
 * and read their state. Find turns a string into one object or null; Aim builds on Find, looks for
 * the object that takes the tap and checks the point by a hit test, throwing StepFailedException
 * where this fails. Describe and Tree turn state into text. The table of picture names is the only
 * state kept between calls.
 */
using System.Text;
using Engine;
using Vector2 = System.Numerics.Vector2;

namespace MirelQuorin.Tools;

/// <summary>Finds and describes what is on the screen, by texts, names and handlers.</summary>
static class ScreenQuery
{
    /// <summary>
    /// Maps a theme picture back to its name; NameOf fills it on demand.
    /// </summary>
    static readonly Dictionary<Picture, string> pictures = [];

    public static IEnumerable<SceneObject> Shown() => Below(Stage.Root);

    /// <summary>
    /// Goes depth first and yields a parent before its children. A hidden or fully transparent
    /// child drops its whole subtree; the starting object is neither tested nor yielded.
    /// </summary>
    static IEnumerable<SceneObject> Below(SceneObject thing)
    {
        foreach (var child in thing.Children)
        {
            if (!child.Shown || child.Alpha <= 0) continue;
            yield return child;
            foreach (var inner in Below(child)) yield return inner;
        }
    }

    /// <summary>Returns the text of something, or the hint of an empty input field.</summary>
    public static string? TextOf(SceneObject thing) =>
        thing.Get<Label>()?.Text is { Length: > 0 } text ? text : thing.Get<Input>() is { Text: "", Hint: { Length: > 0 } hint } ? hint : null;

    /// <summary>
    /// Returns the topmost match: by its whole text, its name, its handler, or part of its text, in this order. "StyleListItem#2" is the second
    /// thing of that name.
    /// </summary>
    public static SceneObject? Find(string asked)
    {
        var shown = Shown().Where(OnCanvas).ToList();
        var handler = asked.Replace(" ", "");
        // Counts from the front of the walk, not from the top: "StyleListItem#2" takes index 1.
        // "#0" or a number too high gives null, without trying the searches below.
        if (asked.Split('#') is [{ Length: > 0 } name, var place] && int.TryParse(place, out var number))
            return shown.Where(t => t.Name == name).ElementAtOrDefault(number - 1);
        // Each search covers the whole list before the next starts, so a full text match lower
        // down beats a partial one on top. Among handlers, enabled widgets come before disabled
        // ones.
        return shown.FindLast(t => TextOf(t) is { } text && Plain(text) == Plain(asked))
            ?? shown.FindLast(t => t.Name == asked)
            ?? shown.FindLast(t => Calls(t) && (t.WidgetFlags & WidgetState.Disabled) == 0) ?? shown.FindLast(Calls)
            ?? shown.FindLast(t => TextOf(t) is { } text && Plain(text).Contains(Plain(asked)));

        // "OnRow" matches the handler "GalleryLists.OnRow", since only what follows a dot may
        // stand alone.
        bool Calls(SceneObject t) => t.Handler?.Replace(" ", "") is { } own && (own == handler || own.EndsWith("." + handler));
    }

    /// <summary>
    /// Lets a text broken over several lines be asked for in one line.
    /// </summary>
    static string Plain(string text) => text.Replace("\n", "");

    /// <summary>
    /// Judges by the middle alone. It must lie within half the canvas size of the centre and inside
    /// each clipping ancestor, so a row scrolled out of its list doesn't count.
    /// </summary>
    public static bool OnCanvas(SceneObject thing)
    {
        var middle = thing.Middle;
        if (Math.Abs(middle.X) > Canvas.Width / 2 || Math.Abs(middle.Y) > Canvas.Height / 2) return false;
        for (var at = thing.Parent; at != null; at = at.Parent)
            if (at.Clips && !at.Area.Contains(at.ToLocal(middle))) return false;
        return true;
    }

    /// <summary>Returns the point to tap so that this thing receives the tap.</summary>
    public static Vector2 Aim(string asked)
    {
        var thing = Find(asked) ?? throw new StepFailedException($"{asked} isn't shown");
        // The thing itself or its nearest ancestor comes first, so a label leads to the button
        // around it; only then is a descendant tried.
        var taker = Around(thing).FirstOrDefault(t => t.TakesTaps) ?? Below(thing).FirstOrDefault(t => t.TakesTaps)
            ?? throw new StepFailedException($"{asked} takes no tap");
        // Keeps the tap on the asked thing if its own middle lies inside the taker.
        var place = Around(thing).Contains(taker) && taker.Area.Contains(taker.ToLocal(thing.Middle)) ? thing.Middle : taker.Middle;
        var hit = SceneObject.HitTest(place);
        if ((taker.WidgetFlags & WidgetState.Disabled) != 0) throw new StepFailedException($"{taker.Path} is disabled");
        // Where something else takes the first point, the taker's middle is tried. The assignment
        // inside the condition makes that second point the one returned.
        if (hit != taker && SceneObject.HitTest(place = taker.Middle) is var second && second != taker)
            throw new StepFailedException($"{second?.Path ?? "nothing"} would take the tap, not {taker.Path}");
        return place;
    }

    /// <summary>
    /// Starts with the thing itself and climbs to the root; null gives an empty sequence.
    /// </summary>
    public static IEnumerable<SceneObject> Around(SceneObject? thing)
    {
        for (; thing != null; thing = thing.Parent) yield return thing;
    }

    /// <summary>Returns first whether the thing is shown, then its state, pictures and texts.</summary>
    public static List<string> Describe(SceneObject thing)
    {
        List<string> seen = [thing.Shown ? "+" : "-"];
        if (thing.State != "") seen.Add(":" + thing.State);
        // Over is masked out, so a button with no other flag adds nothing here.
        if (thing.Get<Button>() != null && (thing.WidgetFlags & ~WidgetState.Over) is not WidgetState.None and var widget) seen.Add($":{widget}");
        if (thing.Grey) seen.Add(":grey");
        if (thing.Get<Gauge>() is { } gauge) seen.Add($"{gauge.Fill:0%}");
        else if (thing.Get<Image>() is { Fill: < 1 } part) seen.Add($"{part.Fill:0%}");
        if (thing.Get<CommonImage>() is { Wanted: not "" and var wanted }) seen.Add(wanted);
        else if (thing.Get<Image>() is { Picture: { } picture } && NameOf(picture) is { } name) seen.Add(name);
        if (thing.Get<VerticalText>() is { Text: not "" and var upright }) seen.Add($"\"{upright}\"");
        if (thing.Get<Label>() is not { } label) return seen;
        seen.Add($"#{label.Color.R:x2}{label.Color.G:x2}{label.Color.B:x2}");
        if (label.Text != "") seen.Add($"\"{label.Text}\"");
        return seen;
    }

    /// <summary>Only pictures of the theme have names. The theme may have been reloaded.</summary>
    static string? NameOf(Picture picture)
    {
        // The picture of "panel" is the probe: if it isn't a key, the table is rebuilt. TryAdd
        // keeps the first name when two names share a picture.
        if (!pictures.ContainsKey(Pictures.Get("panel")))
        {
            pictures.Clear();
            foreach (var name in Pictures.ThemeNames) pictures.TryAdd(Pictures.Get(name), name);
        }
        return pictures.GetValueOrDefault(picture);
    }

    public static string Tree()
    {
        var text = new StringBuilder();
        Write(Stage.Root, 0);
        return text.ToString();

        // Skips the same subtrees as Below, but starts with the root itself and keeps things that
        // lie off the canvas.
        void Write(SceneObject thing, int depth)
        {
            if (!thing.Shown || thing.Alpha <= 0) return;
            var middle = thing.Middle;
            var size = thing.Size;
            text.Append(' ', depth * 2).Append(thing.Name);
            if (TextOf(thing) is { } words) text.Append($" \"{words.Replace("\n", "\\n")}\"");
            if (thing.Handler != null) text.Append($" → {thing.Handler}");
            // A middle of 100,50 and a size of 40×20 give [80,40 40×20].
            text.AppendLine($"  [{middle.X - size.X / 2:0},{middle.Y - size.Y / 2:0} {size.X:0}×{size.Y:0}]");
            foreach (var child in thing.Children) Write(child, depth + 1);
        }
    }
}
