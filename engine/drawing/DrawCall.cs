/*
 * Marks a range of a DrawList's vertices and indices; the list reuses these objects after it is
 * cleared and fills in the counts when the call ends.
 */
using Microsoft.Xna.Framework.Graphics;

namespace Engine;

/// <summary>Triangles that are drawn in one call, with their textures and effects.</summary>
sealed class DrawCall
{
    public const int MostPages = 8;

    public readonly Texture2D?[] Pages = new Texture2D?[MostPages];
    public int PageCount, FirstVertex, FirstIndex, VertexCount, IndexCount;
    public EffectValues Effects;

    public bool Same(DrawCall other)
    {
        // Begin resets only PageCount, so entries beyond it may be left over from earlier use and
        // must not count.
        for (var i = 0; i < PageCount; i++)
            if (Pages[i] != other.Pages[i])
                return false;
        return PageCount == other.PageCount && FirstVertex == other.FirstVertex && FirstIndex == other.FirstIndex &&
            VertexCount == other.VertexCount && IndexCount == other.IndexCount && Effects.Same(other.Effects);
    }
}
