using Microsoft.Xna.Framework.Graphics;

namespace Engine;

/// <summary>Checks a frame for texts that overlap or are cut. Runs only on request; normal frames aren't affected.</summary>
sealed class Legibility
{
    /// <summary>Two texts overlap if two letters share more than this part of the smaller one. They may touch.</summary>
    const float Shared = 1 / 3f;

    /// <summary>Letters with less alpha than Faint are fading in or out and don't count. Pictures with less than Solid don't cover anything.</summary>
    const byte Faint = 90, Solid = 190;

    /// <summary>The part of a letter that must be visible at the edge of a list for it to count.</summary>
    const float Seen = .5f;

    readonly record struct Written(TextBlock Text, Area Around, int FirstLetter, int LastLetter, int From, int To);

    readonly Batch batch = new();
    readonly List<Written> texts = [];
    readonly List<Area> letters = [];

    /// <summary>Returns a sentence for each text of the frame that can't be read.</summary>
    public static List<string> Faults()
    {
        var legibility = new Legibility();
        legibility.batch.Legibility = legibility;
        do
        {
            legibility.texts.Clear();
            legibility.letters.Clear();
            legibility.batch.Begin(Canvas.Area);
            Frame.Draw(legibility.batch);
        }
        while (PictureQueue.FetchMissed());
        legibility.batch.End();
        return [.. legibility.Cuts(), .. legibility.Clashes()];
    }

    /// <summary>Adds a text that was drawn between two indices of the frame. <paramref name="corners"/> are those of its letters without rims.</summary>
    internal void Add(TextBlock text, ReadOnlySpan<VertexPositionColorTexture> corners, in Area clip, int from, int to)
    {
        var first = letters.Count;
        var (min, max) = (new Vector2(float.MaxValue), new Vector2(float.MinValue));
        for (var i = 0; i + 4 <= corners.Length; i += 4)
        {
            if (corners[i].Color.A < Faint) continue;
            var letter = Around(corners.Slice(i, 4));
            var left = letter.Intersect(clip);
            if (left.Empty || SurfaceOf(left) < Seen * SurfaceOf(letter)) continue;
            letters.Add(left);
            (min, max) = (Vector2.Min(min, left.Min), Vector2.Max(max, left.Max));
        }
        if (letters.Count > first) texts.Add(new(text, new(min, max), first, letters.Count, from, to));
    }

    static Area Around(ReadOnlySpan<VertexPositionColorTexture> corners)
    {
        var area = new Area(new(float.MaxValue), new(float.MinValue));
        foreach (ref readonly var corner in corners)
        {
            var at = new Vector2(corner.Position.X, corner.Position.Y);
            area = new(Vector2.Min(area.Min, at), Vector2.Max(area.Max, at));
        }
        return area;
    }

    static float SurfaceOf(in Area area) => area.Size.X * area.Size.Y;

    IEnumerable<string> Cuts() => texts
        .Where(written => written.Text.IsTruncated && LabelOf(written.Text) is not { Excerpt: true })
        .Select(written => $"{Name(written.Text)} is cut");

    IEnumerable<string> Clashes()
    {
        for (var i = 0; i < texts.Count; i++)
            for (var j = i + 1; j < texts.Count; j++)
                if (!texts[i].Around.Intersect(texts[j].Around).Empty && Clash(texts[i], texts[j]))
                    yield return $"{Name(texts[j].Text)} lies over {Name(texts[i].Text)}";
    }

    bool Clash(in Written below, in Written above)
    {
        for (var i = below.FirstLetter; i < below.LastLetter; i++)
            for (var j = above.FirstLetter; j < above.LastLetter; j++)
            {
                var shared = letters[i].Intersect(letters[j]);
                if (!shared.Empty && SurfaceOf(shared) > Shared * Math.Min(SurfaceOf(letters[i]), SurfaceOf(letters[j])) &&
                    !IsCovered(shared.Middle, below.To, above.From)) return true;
            }
        return false;
    }

    /// <summary>Whether a picture that was drawn between two indices of the frame hides this point.</summary>
    bool IsCovered(Vector2 point, int from, int to)
    {
        var drawn = batch.Drawn;
        var text = 0;
        foreach (var call in drawn.Calls)
            for (var i = Math.Max(from, call.FirstIndex); i < Math.Min(to, call.FirstIndex + call.IndexCount); i += 3)
            {
                while (text < texts.Count && texts[text].To <= i) text++;
                if (text < texts.Count && texts[text].From <= i) continue;
                var (a, b, c) = (Corner(i), Corner(i + 1), Corner(i + 2));
                if (a.Color.A >= Solid && Side(a, b) is var side && side == Side(b, c) && side == Side(c, a)) return true;

                VertexPositionColorTexture Corner(int index) => drawn.Vertices[call.FirstVertex + (ushort)drawn.Indices[index]];
            }
        return false;

        bool Side(in VertexPositionColorTexture a, in VertexPositionColorTexture b) =>
            (b.Position.X - a.Position.X) * (point.Y - a.Position.Y) > (b.Position.Y - a.Position.Y) * (point.X - a.Position.X);
    }

    static Label? LabelOf(TextBlock text) => Stage.Root.FindAll<Label>().FirstOrDefault(label => label.Shows(text));

    static string Name(TextBlock text) => $"「{text.Text.Replace("\n", "")}」{(LabelOf(text) is { } label ? $" ({label.Object.Path})" : "")}";
}
