using System.Numerics;
using Microsoft.Xna.Framework.Graphics;

namespace Engine;

/// <summary>Hard edges are cut into the triangles, soft ones are left to the shader.</summary>
readonly record struct Clip(Area Hard, Area Mask, Border Softness);

// Clips cut triangles instead of using the scissor, which would take a draw call for each clip.
public sealed partial class Batch
{
    readonly Stack<Clip> clips = new();
    Clip clip;
    bool pending;
    Texture2D pendingPage;
    int pendingVertex, pendingIndex;
    VertexPositionColorTexture[] aside = new VertexPositionColorTexture[1024];
    short[] asideIndices = new short[2048];
    VertexPositionColorTexture[] cut = new VertexPositionColorTexture[16], cutNext = new VertexPositionColorTexture[16];

    /// <summary>Shows only what lies in this rectangle of the canvas and in those around it, until <see cref="PopClip"/>.</summary>
    public void PushClip(in Area area) => Push(new(area.Cut(clip.Hard), clip.Mask, clip.Softness));

    /// <summary>As the other, with edges that fade over so many points inwards. Of soft masks in one another the inner one counts.</summary>
    public void PushClip(in Area area, in Border softness) => Push(new(area.Cut(clip.Hard), area, softness));

    public void PopClip()
    {
        if (pending)
            SettleMesh();
        clip = clips.Pop();
        ChangeValues();
    }

    void Push(Clip next)
    {
        if (pending)
            SettleMesh();
        clips.Push(clip);
        clip = next;
        ChangeValues();
    }

    /// <summary>The caller has written the last mesh by now: drop it, keep it, or cut it triangle by triangle.</summary>
    void SettleMesh()
    {
        pending = false;
        var hard = clip.Hard;
        var written = vertices.AsSpan(pendingVertex, vertexCount - pendingVertex);
        float left = float.MaxValue, right = float.MinValue, bottom = float.MaxValue, top = float.MinValue;
        foreach (ref readonly var vertex in written)
        {
            left = MathF.Min(left, vertex.Position.X);
            right = MathF.Max(right, vertex.Position.X);
            bottom = MathF.Min(bottom, vertex.Position.Y);
            top = MathF.Max(top, vertex.Position.Y);
        }
        if (left >= hard.Left && right <= hard.Right && bottom >= hard.Bottom && top <= hard.Top)
            return;

        var meshIndices = indices.AsSpan(pendingIndex, indexCount - pendingIndex);
        var first = pendingVertex - call.FirstVertex;
        var outside = !(left < hard.Right && right > hard.Left && bottom < hard.Top && top > hard.Bottom);
        if (!outside)
        {
            if (aside.Length < written.Length)
                aside = new VertexPositionColorTexture[written.Length * 2];
            if (asideIndices.Length < meshIndices.Length)
                asideIndices = new short[meshIndices.Length * 2];
            written.CopyTo(aside);
            meshIndices.CopyTo(asideIndices);
        }
        var count = meshIndices.Length;
        vertexCount = pendingVertex;
        indexCount = pendingIndex;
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
        var hard = clip.Hard;
        corners.CopyTo(cut);
        var count = CutSide(corners.Length, 1, 0, -hard.Left);
        count = CutSide(count, -1, 0, hard.Right);
        count = CutSide(count, 0, 1, -hard.Bottom);
        count = CutSide(count, 0, -1, hard.Top);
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
            if (here >= 0 != there >= 0)
                cutNext[kept++] = Between(from, to, here / (here - there));
        }
        (cut, cutNext) = (cutNext, cut);
        return kept;
    }

    static VertexPositionColorTexture Between(in VertexPositionColorTexture from, in VertexPositionColorTexture to, float part) => new(
        Microsoft.Xna.Framework.Vector3.Lerp(from.Position, to.Position, part),
        from.Color == to.Color ? from.Color : Microsoft.Xna.Framework.Color.Lerp(from.Color, to.Color, part),
        Microsoft.Xna.Framework.Vector2.Lerp(from.TextureCoordinate, to.TextureCoordinate, part));
}
