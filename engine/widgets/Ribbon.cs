using Microsoft.Xna.Framework.Graphics;

namespace Engine;

/// <summary>Draws copies of a picture one after the other along a curve, for example a road or a thread.</summary>
public sealed class Ribbon : Component
{
    /// <summary>Number of straight pieces that make up one copy.</summary>
    const int Pieces = 4;
    const int Measures = 32;

    Vector2 from, leaving, arriving, to;
    VertexPositionColorTexture[] corners = [];

    [XmlName("src")] public Picture? Picture { get; set; }

    /// <summary>Sets the end points of the curve and its direction at each of them.</summary>
    public void Lay(Vector2 from, Vector2 leaving, Vector2 to, Vector2 arriving) =>
        (this.from, this.leaving, this.arriving, this.to) = (from, from + leaving / 3, to - arriving / 3, to);

    Vector2 At(float part)
    {
        var left = 1 - part;
        return left * left * left * from + 3 * left * left * part * leaving + 3 * left * part * part * arriving + part * part * part * to;
    }

    protected internal override void OnDraw(Batch batch, in Matrix3x2 place, float alpha)
    {
        if (Picture is not { } picture || from == to) return;
        // Must come first: reading Texture loads the picture.
        var page = picture.Texture;
        var length = 0f;
        for (var i = 1; i <= Measures; i++) length += Vector2.Distance(At((i - 1f) / Measures), At((float)i / Measures));
        var count = Math.Max(1, (int)MathF.Round(length / picture.Size.X)) * Pieces;
        if (corners.Length != count * 4) corners = new VertexPositionColorTexture[count * 4];
        var (top, bottom) = Sides(picture, 0, count);
        for (var i = 0; i < count; i++)
        {
            var (nextTop, nextBottom) = Sides(picture, i + 1, count);
            var u = picture.U0 + (picture.U1 - picture.U0) * (i % Pieces) / Pieces;
            var v = picture.U0 + (picture.U1 - picture.U0) * (i % Pieces + 1) / Pieces;
            corners[i * 4] = Corner(place, top, alpha, u, picture.V0);
            corners[i * 4 + 1] = Corner(place, nextTop, alpha, v, picture.V0);
            corners[i * 4 + 2] = Corner(place, nextBottom, alpha, v, picture.V1);
            corners[i * 4 + 3] = Corner(place, bottom, alpha, u, picture.V1);
            (top, bottom) = (nextTop, nextBottom);
        }
        batch.Quads(page, corners);
    }

    /// <summary>Both edges of the ribbon at one piece.</summary>
    (Vector2 Top, Vector2 Bottom) Sides(Picture picture, int piece, int count)
    {
        var part = (float)piece / count;
        var direction = Vector2.Normalize(At(Math.Min(1, part + .01f)) - At(Math.Max(0, part - .01f)));
        var side = new Vector2(-direction.Y, direction.X) * picture.Height / 2;
        return (At(part) + side, At(part) - side);
    }

    static VertexPositionColorTexture Corner(in Matrix3x2 place, Vector2 at, float alpha, float u, float v)
    {
        var point = Vector2.Transform(at, place);
        return new(new(point.X, point.Y, 0), Color.White * alpha, new(u, v));
    }
}
