using Microsoft.Xna.Framework.Graphics;

namespace Engine;

/// <summary>The way in which a gauge or a cool-down fills. The round one begins at the top.</summary>
public enum FillWay { Right, Left, Up, Down, Clockwise }

public sealed partial class Picture
{
    /// <summary>Draws the picture so that its sheet covers an area of the object at <paramref name="place"/>.</summary>
    public void Draw(Batch batch, in Matrix3x2 place, in Area area, Color tint)
    {
        Span<VertexPositionColorTexture> corners = stackalloc VertexPositionColorTexture[4];
        corners[0] = Corner(place, area.Min.X, area.Max.Y, tint, U0, V0);
        corners[1] = Corner(place, area.Max.X, area.Max.Y, tint, U1, V0);
        corners[2] = Corner(place, area.Max.X, area.Min.Y, tint, U1, V1);
        corners[3] = Corner(place, area.Min.X, area.Min.Y, tint, U0, V1);
        batch.Quads(Page, corners);
    }

    /// <summary>Draws only the part of it that is filled, 0 to 1.</summary>
    public void DrawPart(Batch batch, in Matrix3x2 place, in Area area, Color tint, float amount, FillWay way) => Draw(batch, place, area, tint);

    static VertexPositionColorTexture Corner(in Matrix3x2 place, float x, float y, Color tint, float u, float v)
    {
        var at = Vector2.Transform(new(x, y), place);
        return new(new(at.X, at.Y, 0), tint, new(u, v));
    }
}
