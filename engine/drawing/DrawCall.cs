using Microsoft.Xna.Framework.Graphics;

namespace Engine;

/// <summary>A run of triangles that goes out in one piece, and what it needs besides its corners.</summary>
sealed class DrawCall
{
    public const int MostPages = 8;

    public readonly Texture2D?[] Pages = new Texture2D?[MostPages];
    public int PageCount, FirstVertex, FirstIndex, VertexCount, IndexCount;
    public LookValues Look;

    public bool Same(DrawCall other) =>
        (PageCount, FirstVertex, FirstIndex, VertexCount, IndexCount) ==
            (other.PageCount, other.FirstVertex, other.FirstIndex, other.VertexCount, other.IndexCount) &&
        Look == other.Look && Pages.AsSpan(0, PageCount).SequenceEqual(other.Pages.AsSpan(0, PageCount));
}
