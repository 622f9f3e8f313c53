/*
 * Connects points into triangles, starting from one big triangle around them whose corners have
 * the indices -1, -2 and -3. PlungeVertex splits the triangles that contain the new point and
 * stacks their edges; an edge is flipped if the corner beyond it lies inside the neighbour's
 * circumscribed circle, which puts the surrounding edges in doubt too. RemoveOuterTriangle finally
 * drops what hangs on the extra corners. The local functions share one list, in which Triangle
 * objects are replaced, never changed.
 */
namespace UIExtention;

/// <summary>Delaunay triangulation: inserts the points one by one and flips edges where necessary.</summary>
public static partial class VertexUtility
{
    /// <summary>Limit in case rounding makes two edges flip each other for ever.</summary>
    const int MostFlipsPerPoint = 256;

    public sealed class Triangle
    {
        public readonly int[] indices;
        public readonly Vector2[] vertices;
        public readonly Vector2 center;
        public readonly float sqrRadius;

        public Triangle(int[] indices, Vector2[] vertices)
        {
            this.indices = indices;
            this.vertices = vertices;
            var (p0, p1, p2) = (vertices[0], vertices[1], vertices[2]);
            // Points in a line make the divisor 0 and k infinite, so sqrRadius isn't finite and
            // Valid is false. For (0, 0), (2, 0) and (0, 2), k is 1/8, the centre (1, 1) and
            // sqrRadius 2.
            var k = 1 / (2 * ((p1.X - p0.X) * (p2.Y - p0.Y) - (p1.Y - p0.Y) * (p2.X - p0.X)));
            var one = p1.LengthSquared() - p0.LengthSquared();
            var two = p2.LengthSquared() - p0.LengthSquared();
            center = new(k * ((p2.Y - p0.Y) * one + (p0.Y - p1.Y) * two), k * ((p0.X - p2.X) * one + (p1.X - p0.X) * two));
            sqrRadius = Vector2.DistanceSquared(p0, center);
        }

        public bool Valid => float.IsFinite(sqrRadius);
        public bool ContainsInCircumscribedCircle(Vector2 point) => Vector2.DistanceSquared(point, center) <= sqrRadius;
        public bool ContainsInCircumscribedCircleWithoutEdge(Vector2 point) => Vector2.DistanceSquared(point, center) < sqrRadius;
        public bool HasSide(Side side) => indices.Contains(side.indices[0]) && indices.Contains(side.indices[1]);
        public int GetOtherIndex(Side side) => indices.First(i => !side.indices.Contains(i));
    }

    public sealed class Side(int[] indices, Vector2[] vertices)
    {
        public readonly int[] indices = indices;
        public readonly Vector2[] vertices = vertices;
    }

    public sealed class DoubtSideEqualityComparer : IEqualityComparer<Side>
    {
        public bool Equals(Side? x, Side? y) => x != null && y != null && x.indices.All(y.indices.Contains) && y.indices.All(x.indices.Contains);
        /// <summary>
        /// XOR ignores the order, as Equals does: sides 3-7 and 7-3 both give 4.
        /// </summary>
        public int GetHashCode(Side side) => side.indices[0] ^ side.indices[1];
    }

    static readonly DoubtSideEqualityComparer sameSide = new();

    /// <summary>Returns three indices for each triangle; an empty list for fewer than three points.</summary>
    public static List<int> Triangulation(IReadOnlyList<Vector2> vertices)
    {
        if (vertices.Count < 3) return [];
        var outer = GetVerticesOfOuterTriangle(vertices);
        Vector2 At(int index) => GetVertices(index, vertices, outer);
        Triangle Make(int a, int b, int c) => new([a, b, c], [At(a), At(b), At(c)]);
        Side Edge(int a, int b) => new([a, b], [At(a), At(b)]);

        var triangles = new List<Triangle> { Make(-1, -2, -3) };
        for (var k = 0; k < vertices.Count; k++) PlungeVertex(k);
        RemoveOuterTriangle();
        return [.. triangles.SelectMany(t => t.indices)];

        void PlungeVertex(int k)
        {
            var doubtful = new Stack<Side>();
            // Counts down, because the parts of a split triangle join at the end of the list,
            // where the loop no longer gets.
            for (var t = triangles.Count - 1; t >= 0; t--)
            {
                var old = triangles[t];
                if (!ContainsInConvexHull(old.vertices, vertices[k])) continue;
                triangles.RemoveAt(t);
                for (var i = 0; i < 3; i++)
                {
                    var (a, b) = (old.indices[i], old.indices[(i + 1) % 3]);
                    // A point on an edge makes a part without area, which is dropped. The triangle
                    // across that edge contains the point too and is split as well.
                    if (Make(a, b, k) is { Valid: true } valid) triangles.Add(valid);
                    var side = Edge(a, b);
                    if (!doubtful.Contains(side, sameSide)) doubtful.Push(side);
                }
            }
            for (var flips = 0; doubtful.TryPop(out var side) && flips < MostFlipsPerPoint;)
            {
                var both = triangles.FindAll(t => t.HasSide(side));
                // An edge on the border has one triangle, and one that was flipped away has none.
                if (both.Count != 2) continue;
                var (o0, o1) = (both[0].GetOtherIndex(side), both[1].GetOtherIndex(side));
                // Strictly inside, so that four points on one circle, such as the corners of a
                // square, don't flip back and forth.
                if (!both[0].ContainsInCircumscribedCircleWithoutEdge(At(o1))) continue;
                flips++;
                Flip(both, side, o1, o0);
                foreach (var other in new[] { o1, o0 })
                    foreach (var end in side.indices) doubtful.Push(Edge(other, end));
            }
        }

        void Flip(List<Triangle> both, Side side, int one, int other)
        {
            triangles.Remove(both[0]);
            triangles.Remove(both[1]);
            // The new triangles lie on opposite sides of their common edge, so their indices run
            // in opposite directions. The circle and containment tests accept both.
            triangles.Add(Make(one, other, side.indices[0]));
            triangles.Add(Make(one, other, side.indices[1]));
        }

        void RemoveOuterTriangle()
        {
            var sides = new Stack<Side>();
            foreach (var triangle in triangles.Where(t => t.indices.Count(i => i < 0) == 1))
            {
                // Sorting puts the one negative index first, so both sides run from the outer
                // corner to a real point: -2, 4, 7 gives -2 to 4 and -2 to 7.
                var sorted = triangle.indices.Order().ToArray();
                sides.Push(Edge(sorted[0], sorted[1]));
                sides.Push(Edge(sorted[0], sorted[2]));
            }
            while (sides.TryPop(out var side))
            {
                var both = triangles.FindAll(t => t.HasSide(side));
                if (both.Count != 2) continue;
                var (a0, a1) = (both[0].GetOtherIndex(side), both[1].GetOtherIndex(side));
                // If the real point lies outside the triangle of the other three corners, the flip
                // joins a0 and a1 instead, which can fill a hollow in the border with a triangle
                // of real points.
                if (!ContainsInConvexHull([side.vertices[0], At(a0), At(a1)], side.vertices[1])) Flip(both, side, a0, a1);
            }
            triangles.RemoveAll(t => t.indices.Any(i => i < 0));
        }
    }

    static Vector2[] GetVerticesOfOuterTriangle(IReadOnlyList<Vector2> vertices)
    {
        var min = vertices.Aggregate(Vector2.Min);
        var max = vertices.Aggregate(Vector2.Max);
        // The box fits if its width plus height isn't more than d, and that sum is at most √2
        // times the diagonal. A box of 3 by 4 has the diagonal 5, so d is about 7.07 and the sum
        // 7.
        var d = (max - min).Length() * 1.41422f;
        return [max, new(max.X, max.Y - d), new(max.X - d, max.Y)];
    }

    static Vector2 GetVertices(int index, IReadOnlyList<Vector2> vertices, Vector2[] outerVertices) =>
        index < 0 ? outerVertices[-index - 1] : vertices[index];
}
