namespace MirelQuorin;

/// <summary>
/// Places the names of figures that stand in lanes one behind the other, so that they cover as little as possible of faces, of what the figures hold,
/// and of other names.
/// </summary>
public sealed class NamePlaces
{
    /// <summary>The height up to which a figure is drawn, in its own points.</summary>
    const float FigureHigh = 900;

    /// <summary>
    /// The areas that names should not cover, and their weights. Relative to a figure's height, from its feet; on the party's stage all figures face
    /// right.
    /// </summary>
    static readonly (Area Area, float Weight)[] seen = [(new(-.17f, .5f, .17f, 1), 2), (new(.13f, .38f, .44f, .82f), 1), (new(-.18f, .04f, .18f, .5f), 1)];

    /// <summary>The weight of names that cover each other, and the covered area that must be saved to prefer the next possible place.</summary>
    const float Name = 4, Worth = 120;

    readonly List<(SceneObject Who, Area Area, float Weight)> kept = [];
    readonly List<(SceneObject Name, Area[] Places, float[] Costs, Vector2[] Ways)> names = [];
    int[] now = [], best = [];
    float least;

    /// <param name="who">The object whose middle is at the figure's feet.</param>
    public void Keep(SceneObject who, Figure figure)
    {
        var (feet, high) = (who.Middle, figure.Object.Scale.Y * who.Scale.Y * FigureHigh);
        foreach (var (area, weight) in seen) kept.Add((who, new(feet + area.Min * high, feet + area.Max * high), weight));
    }

    /// <param name="who">The figure that the name belongs to. The name may cover its own figure.</param>
    /// <param name="ways">The possible offsets from the name's place on the screen, the best one first.</param>
    public void Add(SceneObject name, SceneObject who, params Vector2[] ways)
    {
        name.Position = default;
        var (low, high) = (name.Middle - name.Size / 2, name.Middle + name.Size / 2);
        Area[] places = [.. ways.Select(way => new Area(low + way, high + way))];
        float Hidden(Area place) => kept.Where(one => one.Who != who).Sum(one => one.Weight * Shared(one.Area, place));
        names.Add((name, places, [.. places.Select((place, i) => i * Worth + Hidden(place))], ways));
    }

    /// <summary>Moves all names to the best places. Must be called after all figures and names were added.</summary>
    public void Settle()
    {
        (now, best, least) = (new int[names.Count], new int[names.Count], float.MaxValue);
        Choose(0, 0);
        foreach (var (i, one) in names.Index()) one.Name.Position = one.Ways[best[i]];
    }

    void Choose(int next, float cost)
    {
        if (cost >= least) return;
        if (next == names.Count)
        {
            least = cost;
            now.CopyTo(best, 0);
            return;
        }
        var (_, places, costs, _) = names[next];
        for (var i = 0; i < places.Length; i++)
        {
            now[next] = i;
            var more = costs[i];
            for (var other = 0; other < next; other++) more += Name * Shared(names[other].Places[now[other]], places[i]);
            Choose(next + 1, cost + more);
        }
    }

    static float Shared(Area one, Area other) => one.Intersect(other) is { Empty: false, Size: var size } ? size.X * size.Y : 0;
}
