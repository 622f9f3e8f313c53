namespace MirelQuorin;

/// <summary>
/// Places the names of figures that stand in lanes one behind the other, so that they cover as little as possible of faces, of what the figures hold,
/// and of other names.
/// </summary>
public sealed class NameLayout
{
    /// <summary>The height up to which a figure is drawn, in its own points.</summary>
    const float FigureHeight = 900;

    /// <summary>
    /// The areas that names should not cover, and their weights. Relative to a figure's height, from its feet; on the party's stage all figures face
    /// right.
    /// </summary>
    static readonly (Area Area, float Weight)[] bodyAreas = [(new(-.17f, .5f, .17f, 1), 2), (new(.13f, .38f, .44f, .82f), 1), (new(-.18f, .04f, .18f, .5f), 1)];

    /// <summary>The weight of names that cover each other, and the covered area that must be saved to prefer the next possible place.</summary>
    const float OverlapWeight = 4, MinSaving = 120;

    /// <summary>So high that a name is cut off only if it would be everywhere.</summary>
    const float CoverWeight = 100;

    readonly List<(SceneObject Owner, Area Area, float Weight)> figureAreas = [];
    readonly List<(SceneObject Name, Area[] Places, float[] Costs, Vector2[] Offsets)> names = [];
    int[] current = [], best = [];
    float lowestCost;

    /// <param name="feetObject">The object whose middle is at the figure's feet.</param>
    public void AddFigure(SceneObject feetObject, Figure figure)
    {
        var (feet, high) = (feetObject.Middle, figure.Object.Scale.Y * feetObject.Scale.Y * FigureHeight);
        foreach (var (area, weight) in bodyAreas) figureAreas.Add((feetObject, new(feet + area.Min * high, feet + area.Max * high), weight));
    }

    /// <summary>Adds something that lies over the stage and would hide a part of a name.</summary>
    public void AddCover(SceneObject cover) => figureAreas.Add((cover, new(cover.Middle - cover.Size / 2, cover.Middle + cover.Size / 2), CoverWeight));

    /// <param name="owner">The figure that the name belongs to. The name may cover its own figure.</param>
    /// <param name="offsets">The possible offsets from the name's place on the screen, the best one first.</param>
    public void AddName(SceneObject name, SceneObject owner, params Vector2[] offsets)
    {
        name.Position = default;
        var (low, high) = (name.Middle - name.Size / 2, name.Middle + name.Size / 2);
        Area[] places = [.. offsets.Select(offset => new Area(low + offset, high + offset))];
        float Hidden(Area place) => figureAreas.Where(one => one.Owner != owner).Sum(one => one.Weight * OverlapOf(one.Area, place));
        names.Add((name, places, [.. places.Select((place, i) => i * MinSaving + Hidden(place))], offsets));
    }

    /// <summary>Moves all names to the best places. Must be called after all figures and names were added.</summary>
    public void Apply()
    {
        (current, best, lowestCost) = (new int[names.Count], new int[names.Count], float.MaxValue);
        Search(0, 0);
        foreach (var (i, one) in names.Index()) one.Name.Position = one.Offsets[best[i]];
    }

    void Search(int next, float cost)
    {
        if (cost >= lowestCost) return;
        if (next == names.Count)
        {
            lowestCost = cost;
            current.CopyTo(best, 0);
            return;
        }
        var (_, places, costs, _) = names[next];
        for (var i = 0; i < places.Length; i++)
        {
            current[next] = i;
            var more = costs[i];
            for (var other = 0; other < next; other++) more += OverlapWeight * OverlapOf(names[other].Places[current[other]], places[i]);
            Search(next + 1, cost + more);
        }
    }

    static float OverlapOf(Area one, Area other) => one.Intersect(other) is { Empty: false, Size: var size } ? size.X * size.Y : 0;
}
