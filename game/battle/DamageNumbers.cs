namespace MirelQuorin;

/// <summary>Places the numbers and signs that appear above fighters, so that each can be read and isn't taken for a neighbour's.</summary>
public sealed class DamageNumbers
{
    /// <summary>Where the first sign of a fighter stands, and the distance to the next one above it.</summary>
    public const float NumberX = 50, NumberY = 120, NumberStep = 60;

    /// <summary>The height of a sign, the offset in height between signs of neighbours, and the X of the field's left and right edge.</summary>
    public const float SignHeight = 45, Stagger = 30, Edge = 950;

    const float Gap = 12;

    /// <summary>If a sign has to overlap another one, this part of its lower half, or of its width, stays free.</summary>
    const float Touching = .4f;

    /// <summary>A sign with the X of its middle, half its width, and its lower and upper end above NumberY.</summary>
    /// <param name="Anchor">The object above the owner's head to which all signs of this fighter belong.</param>
    public readonly record struct Sign(SceneObject Anchor, SceneObject Object, float Middle, float Half, float From, float To)
    {
        public Sign At(float place) => this with { From = From + place, To = To + place };
    }

    readonly List<Sign> placed = [];

    /// <summary>New signs of this frame, which have no place yet.</summary>
    readonly List<(SceneObject Anchor, Action Place)> pending = [];

    public void Enqueue(SceneObject anchor, Action place) => pending.Add((anchor, place));

    /// <summary>Places the new signs, those of fighters in front first: the later ones may have to move up, and are still above their owner then.</summary>
    public void PlacePending()
    {
        if (pending.Count == 0) return;
        placed.RemoveAll(sign => !sign.Object.Alive);
        foreach (var (_, place) in pending.OrderBy(one => one.Anchor.Position.Y)) place();
        pending.Clear();
    }

    /// <summary>Returns the upper end of the highest sign above a fighter.</summary>
    public float TopOf(SceneObject anchor) =>
        placed.Where(sign => sign.Anchor == anchor && sign.Object.Alive).Select(sign => sign.To).Append(-NumberStep / 2).Max();

    /// <summary>Returns the X of a sign, moved inwards if it would leave the field.</summary>
    public static float ClampX(SceneObject anchor, float half) =>
        Math.Clamp(anchor.Position.X + NumberX, half - Edge, Edge - half) - anchor.Position.X;

    /// <summary>How far up a sign can move: above that are the name of the quest at the left and the buttons at the right.</summary>
    static float HighestOf(Sign sign) => (sign.Anchor.Position.X < 0 ? 390 : 420) - sign.To - NumberY - sign.Anchor.Position.Y;

    /// <summary>Returns the lowest free place from <paramref name="from"/> on; null if there is none on the field.</summary>
    public float? FindPlaceAbove(Sign sign, float from, float step)
    {
        var most = HighestOf(sign);
        for (var place = Math.Min(from, most); place <= most; place += step)
            if (IsClear(sign.At(place))) return place;
        return null;
    }

    /// <summary>Whether a place is free. Signs side by side need a gap, or an offset in height like bricks: otherwise they are read as one.</summary>
    bool IsClear(Sign sign) => placed.TrueForAll(other =>
    {
        var offset = other.Anchor.Position - sign.Anchor.Position;
        var apart = Math.Max(offset.Y + other.From - sign.To, sign.From - offset.Y - other.To);
        var beside = Math.Abs(offset.X + other.Middle - sign.Middle) - other.Half - sign.Half;
        return apart >= 0 || other.Anchor != sign.Anchor && (beside >= Gap || beside >= 0 && apart >= Stagger - SignHeight);
    });

    float FindPlaceBelow(Sign sign, float step)
    {
        var place = Math.Min(0, HighestOf(sign));
        while (!IsClear(sign.At(place) with { Half = Touching * sign.Half })) place -= step;
        return place;
    }

    /// <summary>
    /// Places a sign above its owner, where it may overlap another one a little. If there is no room, places it below, only as far down as its middle
    /// needs to stay free: farther down it would be taken for a neighbour's.
    /// </summary>
    /// <param name="from">The lowest place to try. Lower ones are used only if nothing above is free.</param>
    public void Place(Sign sign, float from, float step)
    {
        var place = FindPlaceAbove(sign, from, step) ?? FindPlaceAbove(sign with { From = Touching * sign.From }, from, step) ?? FindPlaceBelow(sign, step);
        placed.Add(sign.At(place));
        sign.Object.Position = new(sign.Middle, NumberY + place);
    }
}
