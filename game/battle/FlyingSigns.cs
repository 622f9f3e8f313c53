namespace MirelQuorin;

/// <summary>
/// Numbers and signs that fly above those who fight. In a crowd each finds a place where it can be read and isn't taken for a neighbour's.
/// </summary>
public sealed class FlyingSigns
{
    /// <summary>Where those of somebody begin, and from one to the next above it.</summary>
    public const float NumberX = 50, NumberY = 120, NumberStep = 60;

    /// <summary>How high a sign is, how far those of neighbours lie above each other, and where the field ends at both sides.</summary>
    public const float SignHeight = 45, Brick = 30, Edge = 950;

    const float Gap = 12;

    /// <summary>So much of its lower half, or of its width, stays clear where it has to touch another.</summary>
    const float Touching = .4f;

    /// <summary>Where it has its middle and how far it reaches, upwards from NumberY.</summary>
    /// <param name="Over">Hangs over the head of its owner and carries all that is told of them.</param>
    public readonly record struct Sign(SceneObject Over, SceneObject Object, float Middle, float Half, float From, float To)
    {
        public Sign At(float place) => this with { From = From + place, To = To + place };
    }

    readonly List<Sign> flying = [];

    /// <summary>What is told from this frame on, and has no place yet.</summary>
    readonly List<(SceneObject Over, Action Place)> news = [];

    public void Hang(SceneObject over, Action place) => news.Add((over, place));

    /// <summary>Of many who are struck at once those in front come first: what finds no room rises, and is still above its owner.</summary>
    public void HangNews()
    {
        if (news.Count == 0) return;
        flying.RemoveAll(sign => !sign.Object.Alive);
        foreach (var (_, place) in news.OrderBy(one => one.Over.Position.Y)) place();
        news.Clear();
    }

    /// <summary>So far up something is told of somebody.</summary>
    public float UpTo(SceneObject over) =>
        flying.Where(sign => sign.Over == over && sign.Object.Alive).Select(sign => sign.To).Append(-NumberStep / 2).Max();

    /// <summary>What is told of those at the edge is still read whole.</summary>
    public static float Inside(SceneObject over, float half) =>
        Math.Clamp(over.Position.X + NumberX, half - Edge, Edge - half) - over.Position.X;

    /// <summary>At the left the name of the quest begins there, and at the right the switches: above that a sign would leave the field.</summary>
    static float HighestOf(Sign sign) => (sign.Over.Position.X < 0 ? 390 : 420) - sign.To - NumberY - sign.Over.Position.Y;

    /// <summary>The lowest place where nothing else is told, of this one or a neighbour. None: the field ends before.</summary>
    public float? PlaceAbove(Sign sign, float from, float step)
    {
        var most = HighestOf(sign);
        for (var place = Math.Min(from, most); place <= most; place += step)
            if (IsClear(sign.At(place))) return place;
        return null;
    }

    /// <summary>What lies in one row needs some room between, or both are read as one: those of a whole troupe stand like bricks.</summary>
    bool IsClear(Sign sign) => flying.TrueForAll(other =>
    {
        var way = other.Over.Position - sign.Over.Position;
        var apart = Math.Max(way.Y + other.From - sign.To, sign.From - way.Y - other.To);
        var beside = Math.Abs(way.X + other.Middle - sign.Middle) - other.Half - sign.Half;
        return apart >= 0 || other.Over != sign.Over && (beside >= Gap || beside >= 0 && apart >= Brick - SignHeight);
    });

    float PlaceBelow(Sign sign, float step)
    {
        var place = Math.Min(0, HighestOf(sign));
        while (!IsClear(sign.At(place) with { Half = Touching * sign.Half })) place -= step;
        return place;
    }

    /// <summary>
    /// Finds a place for a sign: above, even if it has to touch another one there, or else as near below as others leave its middle clear.
    /// Farther down it would be taken for a neighbour's.
    /// </summary>
    /// <param name="from">Lower ones are taken only if there is nothing above.</param>
    public void Place(Sign sign, float from, float step)
    {
        var place = PlaceAbove(sign, from, step) ?? PlaceAbove(sign with { From = Touching * sign.From }, from, step) ?? PlaceBelow(sign, step);
        flying.Add(sign.At(place));
        sign.Object.Position = new(sign.Middle, NumberY + place);
    }
}
