namespace Engine;

public sealed partial class Picture
{
    const int Sides = 48;

    /// <summary>Width in pixels of the disc's edge, which is faded to look smooth.</summary>
    const float SoftEdge = 1.5f;

    /// <summary>Triangles between the centre, a ring of vertices, and a second ring around it for the soft edge.</summary>
    static readonly short[] disc = [.. Enumerable.Range(1, Sides).SelectMany(side => Slice(side, side % Sides + 1)).Select(corner => (short)corner)];

    static int[] Slice(int from, int to) => [0, from, to, from, Sides + from, to, to, Sides + from, Sides + to];

    /// <summary>Draws only a disc from the middle of the picture.</summary>
    public void DrawDisc(Batch batch, in Matrix3x2 place, in Area area, Color tint)
    {
        if (!Prepare()) return;
        var drawn = ChooseLevel(place, area);
        var radius = area.Size / 2;
        var seen = MathF.Sqrt(place.M11 * place.M11 + place.M12 * place.M12) * Fonts.Scale * radius.X;
        var mesh = batch.Mesh(drawn.page!, 1 + 2 * Sides, disc, out var slot);
        for (var i = 0; i < mesh.Length; i++)
        {
            var (sin, cos) = MathF.SinCos(i * MathF.Tau / Sides);
            var direction = new Vector2(cos, sin) * (i == 0 ? 0 : i <= Sides ? Math.Max(0, 1 - SoftEdge / seen) : 1);
            var at = Vector2.Transform(area.Min + radius + direction * radius, place);
            mesh[i] = new(new(at.X, at.Y, slot), i <= Sides ? tint : default,
                new(drawn.left + drawn.width * (1 + direction.X) / 2, drawn.top + drawn.height * (1 - direction.Y) / 2));
        }
    }
}
