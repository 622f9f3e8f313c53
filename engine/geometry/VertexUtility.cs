/*
 * Supplies the calculations for cutting and triangulating: signed areas and containment in the XY
 * plane, weighted blending of vertices, and the nearest points of two edges in space. Lerp and
 * Pickup work out weights and leave the blending to WeightedAverage. The nearest-point methods go
 * through GetProgressOfNearestPoint, which returns a fraction along each edge, and turn the
 * fractions into points or distances.
 */
using System.Numerics;

namespace UIExtention;

/// <summary>Functions for triangles: areas, interpolation of vertices and nearest points of edges.</summary>
public static partial class VertexUtility
{
    /// <summary>
    /// The smallest float above zero, not a tolerance: a value below it is zero or negative, and an
    /// absolute value below it is exactly 0.
    /// </summary>
    const float Epsilon = float.Epsilon;

    public struct Array2<T>(T a, T b)
    {
        public T a = a, b = b;
        public readonly IEnumerable<T> GetEnumerable() => [a, b];
    }

    public struct Array3<T>(T a, T b, T c)
    {
        public T a = a, b = b, c = c;
        public readonly IEnumerable<T> GetEnumerable() => [a, b, c];
    }

    /// <summary>An indexed mesh, starting at one of its triangles.</summary>
    public struct IndexedVerticesOffset(List<UIVertex> vertices, List<int> indices, int start)
    {
        public List<UIVertex> vertices = vertices;
        public List<int> indices = indices;
        public int start = start;

        /// <summary>
        /// Reads lazily to the end of the list, not just one triangle. start is a position in
        /// indices, not the index of a vertex.
        /// </summary>
        public readonly IEnumerable<UIVertex> GetEnumerable()
        {
            for (var k = start; k < indices.Count; k++) yield return vertices[indices[k]];
        }
    }

    /// <summary>A list of triangles without indices, starting at one of them.</summary>
    public struct VerticesOffset(List<UIVertex> vertices, int start)
    {
        public List<UIVertex> vertices = vertices;
        public int start = start;

        public readonly IEnumerable<UIVertex> GetEnumerable()
        {
            for (var k = start; k < vertices.Count; k++) yield return vertices[k];
        }
    }

    /// <summary>
    /// Positive if rhs lies counterclockwise of lhs, with y pointing up. The amount is twice the
    /// area of their triangle: (4, 0) and (0, 3) give 12, an area of 6.
    /// </summary>
    public static float Vector2Cross(Vector2 lhs, Vector2 rhs) => lhs.X * rhs.Y - lhs.Y * rhs.X;

    public static float GetAreaOfTriangle(Vector2 vertex0, Vector2 vertex1, Vector2 vertex2) =>
        Math.Abs(Vector2Cross(vertex1 - vertex0, vertex2 - vertex0)) * .5f;

    /// <summary>True for triangles without area and for clockwise ones.</summary>
    public static bool IsDegeneracy(Vector2 vertex0, Vector2 vertex1, Vector2 vertex2) => Vector2Cross(vertex1 - vertex0, vertex2 - vertex0) < Epsilon;

    /// <summary>True only for triangles without area.</summary>
    public static bool IsDegeneracy(Vector2[] vertices) =>
        Math.Abs(Vector2Cross(vertices[1] - vertices[0], vertices[2] - vertices[0])) < Epsilon;

    /// <summary>
    /// The point must be on the same side of each edge, whatever the winding. For (0, 0), (4, 0),
    /// (0, 4), the point (1, 1) gives 4, 4 and 8, so it is inside; (5, 1) gives 20, 4 and -8, so it
    /// isn't.
    /// </summary>
    public static bool ContainsInConvexHull(IReadOnlyList<Vector2> vertices, Vector2 point)
    {
        var side = Vector2Cross(vertices[0] - vertices[^1], point - vertices[^1]);
        for (var i = 0; i < vertices.Count - 1; i++)
        {
            var next = Vector2Cross(vertices[i + 1] - vertices[i], point - vertices[i]);
            if (side * next < 0) return false;
            // A point on the line of an edge gives 0 and decides nothing, so a later edge sets the
            // sign. Points on the border thus count as inside.
            if (side == 0) side = next;
        }
        return true;
    }

    public static UIVertex Lerp(in UIVertex a, in UIVertex b, float f)
    {
        Lerp(a, b, f, out var result);
        return result;
    }

    public static void Lerp(in UIVertex a, in UIVertex b, float f, out UIVertex result)
    {
        f = Math.Clamp(f, 0, 1);
        result = WeightedAverage([a, b], [1 - f, f]);
    }

    public static UIVertex WeightedAverage(IEnumerable<UIVertex> vertices, IReadOnlyList<float> weights)
    {
        WeightedAverage(vertices, weights, out var result);
        return result;
    }

    /// <summary>
    /// The weights have to sum to 1, because the result isn't divided by their sum. Surplus
    /// vertices or weights are ignored.
    /// </summary>
    public static void WeightedAverage(IEnumerable<UIVertex> vertices, IReadOnlyList<float> weights, out UIVertex result)
    {
        result = default;
        // Colours are summed as floats and rounded once, since bytes would lose a fraction at each
        // step. Black and white at .5 each give 127.5, which becomes 128.
        var colour = Vector4.Zero;
        var i = 0;
        foreach (var vertex in vertices)
        {
            if (i == weights.Count) break;
            var weight = weights[i++];
            result.position += vertex.position * weight;
            result.normal += vertex.normal * weight;
            result.tangent += vertex.tangent * weight;
            result.uv0 += vertex.uv0 * weight;
            result.uv1 += vertex.uv1 * weight;
            colour += new Vector4(vertex.r, vertex.g, vertex.b, vertex.a) * weight;
        }
        (result.r, result.g, result.b, result.a) = (Byte(colour.X), Byte(colour.Y), Byte(colour.Z), Byte(colour.W));
    }

    static byte Byte(float value) => (byte)Math.Clamp(MathF.Round(value), 0, 255);

    /// <summary>
    /// 255 stands for 1, and the integer division rounds down: 128 * 128 / 255 gives 64. a is a
    /// copy, so the caller's vertex doesn't change; the result keeps everything but the colour from
    /// it.
    /// </summary>
    public static UIVertex MultiplyVertexColor(UIVertex a, UIVertex b)
    {
        a.r = (byte)(a.r * b.r / 255);
        a.g = (byte)(a.g * b.g / 255);
        a.b = (byte)(a.b * b.b / 255);
        a.a = (byte)(a.a * b.a / 255);
        return a;
    }

    public static Array2<float> GetProgressOfNearestPoint(Vector3 aStart, Vector3 aEnd, Vector3 bStart, Vector3 bEnd)
    {
        Vector3 d1 = aEnd - aStart, d2 = bEnd - bStart, r = aStart - bStart;
        float a = Vector3.Dot(d1, d1), e = Vector3.Dot(d2, d2);
        if (a == 0 || e == 0) return new(0, 0);
        float b = Vector3.Dot(d1, d2), c = Vector3.Dot(d1, r), f = Vector3.Dot(d2, r), denom = a * e - b * b;
        // denom is 0 for parallel edges, where no single point is nearest, so s starts at 0. For a
        // from (0, 0, 0) to (2, 0, 0) and b from (1, -1, 0) to (1, 1, 0), s is 8 / 16 = .5.
        var s = denom != 0 ? Math.Clamp((b * f - c * e) / denom, 0, 1) : 0;
        var t = b * s + f;
        // t isn't divided by e yet, so its range is 0 to e. Beyond it, b is held at one end and
        // the fraction on a is computed afresh for that end.
        if (t < 0) return new(Math.Clamp(-c / a, 0, 1), 0);
        return t > e ? new(Math.Clamp((b - c) / a, 0, 1), 1) : new(s, t / e);
    }

    public static Array2<float> GetProgressOfNearestPoint(in UIVertex aStart, in UIVertex aEnd, in UIVertex bStart, in UIVertex bEnd) =>
        GetProgressOfNearestPoint(aStart.position, aEnd.position, bStart.position, bEnd.position);

    public static Array2<Vector3> GetNearestPoint(Vector3 aStart, Vector3 aEnd, Vector3 bStart, Vector3 bEnd)
    {
        var part = GetProgressOfNearestPoint(aStart, aEnd, bStart, bEnd);
        return new(Vector3.Lerp(aStart, aEnd, part.a), Vector3.Lerp(bStart, bEnd, part.b));
    }

    public static Array2<UIVertex> GetNearestPoint(in UIVertex aStart, in UIVertex aEnd, in UIVertex bStart, in UIVertex bEnd)
    {
        var part = GetProgressOfNearestPoint(aStart, aEnd, bStart, bEnd);
        return new(Lerp(aStart, aEnd, part.a), Lerp(bStart, bEnd, part.b));
    }

    public static float GetSqrDistance(Vector3 aStart, Vector3 aEnd, Vector3 bStart, Vector3 bEnd)
    {
        var points = GetNearestPoint(aStart, aEnd, bStart, bEnd);
        return Vector3.DistanceSquared(points.a, points.b);
    }

    public static float GetSqrDistance(in UIVertex aStart, in UIVertex aEnd, in UIVertex bStart, in UIVertex bEnd) =>
        GetSqrDistance(aStart.position, aEnd.position, bStart.position, bEnd.position);

    /// <summary>Returns the point where two edges cross, or null if they don't cross or only touch at an end.</summary>
    public static UIVertex? GetCrossPointWithoutPoint(
        in UIVertex aStart, in UIVertex aEnd, in UIVertex bStart, in UIVertex bEnd, Func<UIVertex, UIVertex, UIVertex> blend)
    {
        var part = GetProgressOfNearestPoint(aStart, aEnd, bStart, bEnd);
        // Besides crossings at the ends, this drops exactly parallel edges, for which one of the
        // fractions is 0 or 1.
        if (part.a < Epsilon || 1 - part.a < Epsilon || part.b < Epsilon || 1 - part.b < Epsilon) return null;
        var a = Lerp(aStart, aEnd, part.a);
        var b = Lerp(bStart, bEnd, part.b);
        // The limit is a squared distance, so the points may be about .003 units apart.
        return Vector2.DistanceSquared(a.Flat, b.Flat) < .00001f ? blend(a, b) : null;
    }

    public static UIVertex PickupUIVertexFromTriangle(Vector2 pickupPosition, IndexedVerticesOffset vertexPack, Vector2[] vertices2d) =>
        Pickup(pickupPosition, vertexPack.GetEnumerable(), vertices2d);

    public static UIVertex PickupUIVertexFromTriangle(Vector2 pickupPosition, VerticesOffset vertexPack, Vector2[] vertices2d) =>
        Pickup(pickupPosition, vertexPack.GetEnumerable(), vertices2d);

    /// <summary>
    /// Weights each corner by the area of the triangle that the point forms with the other two: on
    /// p[0] itself the weights are 1, 0 and 0. They sum to 1 only for a point inside or on the
    /// border. p must list the corners in the order of pack, and its triangle needs an area, or
    /// whole is 0.
    /// </summary>
    static UIVertex Pickup(Vector2 at, IEnumerable<UIVertex> pack, Vector2[] p)
    {
        var whole = GetAreaOfTriangle(p[0], p[1], p[2]);
        return WeightedAverage(pack.Take(3),
            [GetAreaOfTriangle(at, p[1], p[2]) / whole, GetAreaOfTriangle(p[0], at, p[2]) / whole, GetAreaOfTriangle(p[0], p[1], at) / whole]);
    }
}
