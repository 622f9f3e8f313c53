/*
 * Describes rectangles by centre, half extents and rotation, and tests them against each other.
 * The constructors and setters bring their input down to these three fields, from which the other
 * properties are computed on demand. Corner and edge properties leave the rotation out: they give
 * the bounds of the unrotated rectangle. Overlaps works on the rotated rectangles, with AxisPack3
 * supplying their directions and half edges.
 */
using System.Numerics;
using Engine;

namespace UIExtention;

/// <summary>A rectangle with a centre, half extents and a rotation.</summary>
public struct OrientedRect2D(Vector2 position, Vector2 size, Quaternion rotation)
{
    public Vector2 position = position;
    public Vector2 extents = size * .5f;
    public Quaternion rotation = rotation;

    public OrientedRect2D(in OrientedRect2D source) : this(source.position, source.size, source.rotation) { }
    public OrientedRect2D(in Area rect, Quaternion rotation) : this((rect.Min + rect.Max) * .5f, rect.Size, rotation) { }
    /// <summary>
    /// x and y are the centre, not a corner.
    /// </summary>
    public OrientedRect2D(float x, float y, float width, float height, Quaternion rotation) : this(new(x, y), new(width, height), rotation) { }

    /// <summary>The rectangle of an object on the canvas.</summary>
    public OrientedRect2D(SceneObject rectTransform) : this(rectTransform, rectTransform.Area) { }

    internal OrientedRect2D(SceneObject on, in Area local) : this(default, default, on.WorldRotation)
    {
        var scale = on.WorldScale;
        position = on.CanvasPosition + (local.Min + local.Max) * .5f * scale;
        // Scaled, then halved: a local size of 100 by 40 at scale 2 gives extents of 100 and 40.
        extents = local.Size * scale * .5f;
    }

    public Vector2 center { readonly get => position; set => position = value; }
    public float x { readonly get => position.X; set => position.X = value; }
    public float y { readonly get => position.Y; set => position.Y = value; }
    /// <summary>
    /// The setter keeps the centre, so opposite edges move by the same amount.
    /// </summary>
    public Vector2 size { readonly get => extents * 2; set => extents = value * .5f; }
    public float width { readonly get => extents.X * 2; set => extents.X = value * .5f; }
    public float height { readonly get => extents.Y * 2; set => extents.Y = value * .5f; }

    /// <summary>
    /// Setting one corner keeps the opposite one in place, so centre and extents both change.
    /// </summary>
    public Vector2 max { readonly get => position + extents; set => Span(min, value); }
    public Vector2 min { readonly get => position - extents; set => Span(value, max); }
    public readonly float xMax => max.X;
    public readonly float xMin => min.X;
    public readonly float yMax => max.Y;
    public readonly float yMin => min.Y;

    /// <summary>
    /// Abs keeps the extents from going negative when the corners come in reverse: (4, 2) and (0,
    /// 0) give the centre (2, 1) and the extents (2, 1).
    /// </summary>
    void Span(Vector2 one, Vector2 other)
    {
        position = (one + other) * .5f;
        extents = Vector2.Abs(other - one) * .5f;
    }

    public static OrientedRect2D MinMaxOrientedRect(float xmin, float ymin, float xmax, float ymax, Quaternion rotation) =>
        new((xmin + xmax) * .5f, (ymin + ymax) * .5f, Math.Abs(xmax - xmin), Math.Abs(ymax - ymin), rotation);

    public readonly bool Contains(Vector2 point) => Contains(new Vector3(point, 0));

    public readonly bool Contains(Vector3 point)
    {
        var local = Vector3.Transform(point, Quaternion.Inverse(rotation));
        return Math.Abs(local.X - position.X) <= extents.X && Math.Abs(local.Y - position.Y) <= extents.Y;
    }

    /// <summary>Tests for an overlap by looking for an axis that separates the rectangles.</summary>
    public readonly bool Overlaps(in OrientedRect2D other)
    {
        var offset = new Vector3(position - other.position, 0);
        var a = new AxisPack3(rotation);
        var b = new AxisPack3(other.rotation);
        // Half edges: the axes scaled by the extents. Their forward is zero, as a rectangle has no
        // thickness.
        var aHalf = new AxisPack3(new Vector3(extents, 0), rotation);
        var bHalf = new AxisPack3(new Vector3(other.extents, 0), other.rotation);
        for (var i = 0; i < 2; i++)
        {
            // Along a's own unit axis its half width is extents[i], while b's is the sum of its
            // projected half edges. Unrotated squares of size 2 with centres 3 apart give 3 - 1 -
            // 1 = 1, a gap; 2 apart gives 0, so touching counts as overlapping.
            if (GetVectorLengthOfProjection(offset, a[i]) - extents[i] - GetVectorLengthOfProjection(bHalf, a[i]) > 0) return false;
            if (GetVectorLengthOfProjection(offset, b[i]) - GetVectorLengthOfProjection(aHalf, b[i]) - other.extents[i] > 0) return false;
        }
        for (var i = 0; i < 2; i++)
            for (var j = 0; j < 2; j++)
            {
                // With rotations about Z alone, this axis points along Z or is zero, so each term
                // is 0; it can separate only rectangles tilted out of the plane. Its length
                // doesn't matter, because it scales all three terms alike.
                var axis = Vector3.Cross(a[i], b[j]);
                if (GetVectorLengthOfProjection(offset, axis) - GetVectorLengthOfProjection(aHalf, axis) - GetVectorLengthOfProjection(bHalf, axis) > 0)
                    return false;
            }
        return true;
    }

    public static float GetVectorLengthOfProjection(Vector3 src, Vector3 projection) => Math.Abs(Vector3.Dot(projection, src));

    public static float GetVectorLengthOfProjection(AxisPack3 axis, Vector3 projection) =>
        Math.Abs(Vector3.Dot(axis[0], projection)) + Math.Abs(Vector3.Dot(axis[1], projection)) + Math.Abs(Vector3.Dot(axis[2], projection));

    /// <summary>Three axes: right, up, forward.</summary>
    public sealed class AxisPack3(Vector3 right, Vector3 up, Vector3 forward)
    {
        public Vector3[] axis = [right, up, forward];

        public AxisPack3() : this(Vector3.One, Quaternion.Identity) { }
        public AxisPack3(Vector3 scale) : this(scale, Quaternion.Identity) { }
        public AxisPack3(Quaternion rotation) : this(Vector3.One, rotation) { }
        /// <summary>
        /// Scales before rotating, so that scale.X stretches along the rotated right axis, not
        /// along the world's X.
        /// </summary>
        public AxisPack3(Vector3 scale, Quaternion rotation) : this(
            Vector3.Transform(Vector3.UnitX * scale.X, rotation),
            Vector3.Transform(Vector3.UnitY * scale.Y, rotation),
            Vector3.Transform(Vector3.UnitZ * scale.Z, rotation))
        { }

        public Vector3 this[int i] { get => axis[i]; set => axis[i] = value; }
        public Vector3 right => axis[0];
        public Vector3 up => axis[1];
        public Vector3 forward => axis[2];
    }
}
