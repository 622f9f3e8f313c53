/*
 * Cuts geometry to the current clip rectangle before it reaches the graphics device. Mesh returns
 * its vertices unfilled, so it can only mark the mesh as pending; the next step that adds
 * geometry, changes the clip or effects, or reads or ends the frame calls ClipPendingMesh first.
 * Quads that cross the clip's edge go straight to CutPolygon. Both ways end in Polygon, which
 * appends the remaining corners to the list.
 */
using Microsoft.Xna.Framework.Graphics;

namespace Engine;

// Clips cut triangles instead of using the scissor, which would take a draw call for each clip.
public sealed partial class Batch
{
    readonly FastList<Area> clips = new();
    Area clip;
    bool pending;
    Texture2D pendingPage = null!;
    int pendingVertex, pendingIndex;
    VertexPositionColorTexture[] aside = new VertexPositionColorTexture[1024];
    short[] asideIndices = new short[2048];
    /// <summary>
    /// Each of the four sides adds at most one corner to a convex polygon, so a quad ends with at
    /// most 8.
    /// </summary>
    VertexPositionColorTexture[] cut = new VertexPositionColorTexture[16], cutNext = new VertexPositionColorTexture[16];

    /// <summary>Limits drawing to this rectangle of the canvas, in addition to the current clips, until <see cref="PopClip"/>.</summary>
    public void PushClip(in Area area)
    {
        // The pending mesh belongs to the old clip, so it must be cut before the clip changes.
        if (pending)
            ClipPendingMesh();
        clips.Add(clip);
        clip = clip.Intersect(area);
    }

    public void PopClip()
    {
        if (pending)
            ClipPendingMesh();
        clip = clips.Take();
    }

    /// <summary>Clips the last mesh, which the caller has filled by now: drops it, keeps it, or cuts it triangle by triangle.</summary>
    void ClipPendingMesh()
    {
        pending = false;
        var (min, max) = clip;
        var written = list.Vertices.AsSpan(pendingVertex, list.VertexCount - pendingVertex);
        float left = float.MaxValue, right = float.MinValue, bottom = float.MaxValue, top = float.MinValue;
        foreach (ref readonly var vertex in written)
        {
            left = MathF.Min(left, vertex.Position.X);
            right = MathF.Max(right, vertex.Position.X);
            bottom = MathF.Min(bottom, vertex.Position.Y);
            top = MathF.Max(top, vertex.Position.Y);
        }
        // An empty mesh also returns here, because its bounds are still reversed.
        if (left >= min.X && right <= max.X && bottom >= min.Y && top <= max.Y)
            return;

        var meshIndices = list.Indices.AsSpan(pendingIndex, list.IndexCount - pendingIndex);
        // Stored indices count from the call's first vertex, but the copy starts at the mesh: with
        // the call at 100 and the mesh at 130, index 32 is aside[2]. This is read before cutting,
        // since Polygon may begin another call.
        var first = pendingVertex - call.FirstVertex;
        // Negated so that NaN bounds count as outside.
        var outside = !(left < max.X && right > min.X && bottom < max.Y && top > min.Y);
        if (!outside)
        {
            // The pieces are written over the mesh's own place in the list, so they must be cut
            // from a copy.
            if (aside.Length < written.Length)
                aside = new VertexPositionColorTexture[written.Length * 2];
            if (asideIndices.Length < meshIndices.Length)
                asideIndices = new short[meshIndices.Length * 2];
            written.CopyTo(aside);
            meshIndices.CopyTo(asideIndices);
        }
        var count = meshIndices.Length;
        (list.VertexCount, list.IndexCount) = (pendingVertex, pendingIndex);
        if (outside)
            return;
        Span<VertexPositionColorTexture> triangle = stackalloc VertexPositionColorTexture[3];
        for (var i = 0; i + 3 <= count; i += 3)
        {
            for (var j = 0; j < 3; j++)
                triangle[j] = aside[(ushort)asideIndices[i + j] - first];
            CutPolygon(pendingPage, triangle);
        }
    }

    void CutPolygon(Texture2D page, ReadOnlySpan<VertexPositionColorTexture> corners)
    {
        var (min, max) = clip;
        corners.CopyTo(cut);
        // Keeps x - min.X >= 0; each pass leaves its result in cut for the next.
        var count = CutSide(corners.Length, 1, 0, -min.X);
        count = CutSide(count, -1, 0, max.X);
        count = CutSide(count, 0, 1, -min.Y);
        count = CutSide(count, 0, -1, max.Y);
        if (count >= 3)
            Polygon(page, cut.AsSpan(0, count));
    }

    /// <summary>Keeps the part of the polygon where x * a + y * b + c is not negative.</summary>
    int CutSide(int count, float a, float b, float c)
    {
        var kept = 0;
        for (var i = 0; i < count; i++)
        {
            ref readonly var from = ref cut[i];
            ref readonly var to = ref cut[i + 1 < count ? i + 1 : 0];
            var here = from.Position.X * a + from.Position.Y * b + c;
            var there = to.Position.X * a + to.Position.Y * b + c;
            if (here >= 0)
                cutNext[kept++] = from;
            // The signs differ here, so the divisor isn't zero: 3 and -1 give 3 / 4 of the way.
            if (here >= 0 != there >= 0)
                cutNext[kept++] = Between(from, to, here / (here - there));
        }
        (cut, cutNext) = (cutNext, cut);
        return kept;
    }

    static VertexPositionColorTexture Between(in VertexPositionColorTexture from, in VertexPositionColorTexture to, float part) => new(
        Microsoft.Xna.Framework.Vector3.Lerp(from.Position, to.Position, part),
        from.Color == to.Color ? from.Color : Color.Lerp(from.Color, to.Color, part),
        Microsoft.Xna.Framework.Vector2.Lerp(from.TextureCoordinate, to.TextureCoordinate, part));
}
