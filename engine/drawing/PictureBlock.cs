using System.Numerics;
using Microsoft.Xna.Framework;
using Microsoft.Xna.Framework.Graphics;
using Vector2 = System.Numerics.Vector2;

namespace Engine;

public enum Filling { Whole, Right, Left, Up, Down, Clockwise, CounterClockwise }

/// <summary>A picture as an object shows it. Its corners are kept until something changes. Setters return at once when nothing changes.</summary>
public sealed class PictureBlock
{
    Picture? picture;
    Area area;
    Filling filling;
    float amount = 1;
    bool changed = true;
    Matrix3x2 place;
    Color tint;
    VertexPositionColorTexture[] corners = new VertexPositionColorTexture[4];
    int count;

    /// <summary>Null draws nothing; a plain colour is <see cref="Pictures.White"/> with a tint.</summary>
    public Picture? Picture { get => picture; set { if (picture != value) { picture = value; changed = true; } } }

    /// <summary>Where the sheet lies, seen from the object's origin.</summary>
    public Area Area { get => area; set { if (area != value) { area = value; changed = true; } } }

    /// <summary>The way in which a gauge or a cool-down fills. Round ones begin at the top.</summary>
    public Filling Filling { get => filling; set { if (filling != value) { filling = value; changed = true; } } }

    /// <summary>How much of it is shown, 0 to 1, unless it is Whole.</summary>
    public float Amount { get => amount; set { value = Math.Clamp(value, 0, 1); if (amount != value) { amount = value; changed = true; } } }

    public void Draw(Batch batch, in Matrix3x2 place, Color tint)
    {
        if (picture == null)
            return;
        if (changed || this.place != place || this.tint != tint)
        {
            changed = false;
            this.place = place;
            this.tint = tint;
            Lay(picture);
        }
        batch.Quads(picture.Page, corners.AsSpan(0, count));
    }

    void Lay(Picture picture)
    {
        count = 4;
        corners[0] = Corner(area.Left, area.Top, picture.U0, picture.V0);
        corners[1] = Corner(area.Right, area.Top, picture.U1, picture.V0);
        corners[2] = Corner(area.Right, area.Bottom, picture.U1, picture.V1);
        corners[3] = Corner(area.Left, area.Bottom, picture.U0, picture.V1);
    }

    VertexPositionColorTexture Corner(float x, float y, float u, float v)
    {
        var at = Vector2.Transform(new(x, y), place);
        return new(new(at.X, at.Y, 0), tint, new(u, v));
    }
}
