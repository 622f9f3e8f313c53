using System.Runtime.InteropServices;
using Microsoft.Xna.Framework.Graphics;

namespace Engine;

/// <summary>All triangles of a frame. The batch keeps two lists and compares them to see whether anything has changed.</summary>
sealed class DrawList
{
    /// <summary>Limit for a draw call: 16-bit indices can't address many more.</summary>
    public const int MostVertices = 65_000;

    public VertexPositionColorTexture[] Vertices = new VertexPositionColorTexture[16_384];
    public short[] Indices = new short[24_576];
    public int VertexCount, IndexCount, CallCount;
    readonly List<DrawCall> calls = [];

    public ReadOnlySpan<DrawCall> Calls => CollectionsMarshal.AsSpan(calls)[..CallCount];

    public void Clear() => VertexCount = IndexCount = CallCount = 0;

    /// <summary>Ends the previous draw call, which is dropped if it is empty, and begins another one.</summary>
    public DrawCall Begin(in EffectValues effects)
    {
        End();
        if (CallCount == calls.Count)
            calls.Add(new());
        var call = calls[CallCount++];
        call.PageCount = 0;
        (call.FirstVertex, call.FirstIndex, call.Effects) = (VertexCount, IndexCount, effects);
        return call;
    }

    public void End()
    {
        if (CallCount == 0)
            return;
        var call = calls[CallCount - 1];
        (call.VertexCount, call.IndexCount) = (VertexCount - call.FirstVertex, IndexCount - call.FirstIndex);
        if (call.IndexCount == 0)
            CallCount--;
    }

    public void Reserve(int moreVertices, int moreIndices)
    {
        if (VertexCount + moreVertices > Vertices.Length)
            Array.Resize(ref Vertices, Math.Max(Vertices.Length * 2, VertexCount + moreVertices));
        if (IndexCount + moreIndices > Indices.Length)
            Array.Resize(ref Indices, Math.Max(Indices.Length * 2, IndexCount + moreIndices));
    }

    public bool Same(DrawList other)
    {
        if ((VertexCount, IndexCount, CallCount) != (other.VertexCount, other.IndexCount, other.CallCount))
            return false;
        for (var i = 0; i < CallCount; i++)
            if (!calls[i].Same(other.calls[i]))
                return false;
        return Indices.AsSpan(0, IndexCount).SequenceEqual(other.Indices.AsSpan(0, IndexCount)) &&
            Bytes().SequenceEqual(other.Bytes());
    }

    Span<byte> Bytes() => MemoryMarshal.AsBytes(Vertices.AsSpan(0, VertexCount));
}
