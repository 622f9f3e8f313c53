/*
 * Replaces the triangles of a mesh with the parts of them that lie under the triangles of a mask,
 * seen in the XY plane. The Intersect overloads lead to the one that pairs the triangles;
 * MaskTriangles then collects the corners of each overlap, sorts them around their mean and cuts
 * the polygon into a fan. Results are appended to the same lists that are being read, so the old
 * entries go only at the end.
 */
namespace UIExtention;

/// <summary>Cuts a mesh by the triangles of another one.</summary>
public static partial class VertexUtility
{
    /// <summary>Sorts vertices counterclockwise around a centre.</summary>
    public sealed class CounterClockWiseUIVertex(List<UIVertex> vertices, Vector2 center) : IComparer<int>
    {
        readonly List<UIVertex> m_vertices = vertices;
        readonly Vector2 m_center = center;

        /// <summary>
        /// Atan2 gives -π to π, so the order begins left of the centre. Math.Sign throws on NaN, so
        /// positions must be finite.
        /// </summary>
        public int Compare(int x, int y) => Math.Sign(Angle(x) - Angle(y));

        float Angle(int index)
        {
            var offset = m_vertices[index].Flat - m_center;
            return MathF.Atan2(offset.Y, offset.X);
        }
    }

    public static void Intersect(List<UIVertex> vertices, List<UIVertex> mask) => Intersect(vertices, mask, MultiplyVertexColor);

    public static void Intersect(List<UIVertex> vertices, List<UIVertex> mask, Func<UIVertex, UIVertex, UIVertex> blend)
    {
        var indices = Enumerable.Range(0, vertices.Count).ToList();
        Intersect(vertices, indices, mask, blend);
        // Cutting leaves vertices that no index uses. Copying by index and then dropping
        // everything before the copies leaves exactly three vertices per triangle.
        var before = vertices.Count;
        foreach (var index in indices) vertices.Add(vertices[index]);
        vertices.RemoveRange(0, before);
    }

    public static void Intersect(List<UIVertex> vertices, List<int> indices, List<UIVertex> mask) =>
        Intersect(vertices, indices, mask, MultiplyVertexColor);

    public static void Intersect(List<UIVertex> vertices, List<int> indices, List<UIVertex> mask, Func<UIVertex, UIVertex, UIVertex> blend)
    {
        // Fixes the range to read, so that pieces cut by one mask triangle aren't cut again by the
        // next.
        var incoming = indices.Count;
        for (var m = 0; m + 2 < mask.Count; m += 3)
        {
            Vector2[] mask2d = [mask[m].Flat, mask[m + 1].Flat, mask[m + 2].Flat];
            if (IsDegeneracy(mask2d)) continue;
            for (var t = 0; t + 2 < incoming; t += 3)
            {
                Vector2[] vertices2d = [vertices[indices[t]].Flat, vertices[indices[t + 1]].Flat, vertices[indices[t + 2]].Flat];
                if (!IsDegeneracy(vertices2d)) MaskTriangles(new(vertices, indices, t), vertices2d, new(mask, m), mask2d, blend);
            }
        }
        indices.RemoveRange(0, incoming);
    }

    public static void MaskTriangles(
        IndexedVerticesOffset vertexPack, Vector2[] vertices2d, VerticesOffset maskPack, Vector2[] mask2d, Func<UIVertex, UIVertex, UIVertex> blend)
    {
        var (vertices, indices) = (vertexPack.vertices, vertexPack.indices);
        var from = indices.Count;
        // GetEnumerable runs to the end of its list, so Take(3) limits it to one triangle.
        var triangle = vertexPack.GetEnumerable().Take(3).ToArray();
        var mask = maskPack.GetEnumerable().Take(3).ToArray();

        AddContainsVertex();
        // All three corners are inside, so the triangle stays whole; going on could add a shared
        // corner twice.
        if (indices.Count - from == 3) return;
        AddContainsMask();
        AddCrossPoint();

        var count = indices.Count - from;
        if (count is 0 or 3) return;
        if (count > 3)
        {
            var run = indices.GetRange(from, count);
            var middle = run.Aggregate(Vector2.Zero, (sum, i) => sum + vertices[i].Flat) / count;
            indices.Sort(from, count, new CounterClockWiseUIVertex(vertices, middle));
            for (var i = 0; i < count - 2; i++) indices.AddRange([indices[from], indices[from + i + 1], indices[from + i + 2]]);
        }
        // The fan was read from this run and appended behind it, so the run can go only now: five
        // corners leave three triangles. One or two corners enclose no area and leave nothing.
        indices.RemoveRange(from, count);

        void AddContainsVertex()
        {
            for (var i = 0; i < 3; i++)
                if (ContainsInConvexHull(mask2d, vertices2d[i])) Append(blend(triangle[i], Pickup(vertices2d[i], mask, mask2d)));
        }

        void AddContainsMask()
        {
            for (var i = 0; i < 3; i++)
                if (ContainsInConvexHull(vertices2d, mask2d[i])) Append(blend(Pickup(mask2d[i], triangle, vertices2d), mask[i]));
        }

        void AddCrossPoint()
        {
            // Crossings at the end of an edge are left out, because the two steps before already
            // take corners that lie on an edge.
            for (var i = 0; i < 3; i++)
                for (var j = 0; j < 3; j++)
                    if (GetCrossPointWithoutPoint(triangle[i], triangle[(i + 1) % 3], mask[j], mask[(j + 1) % 3], blend) is { } cross) Append(cross);
        }

        void Append(UIVertex vertex)
        {
            indices.Add(vertices.Count);
            vertices.Add(vertex);
        }
    }
}
