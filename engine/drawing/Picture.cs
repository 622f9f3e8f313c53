using Microsoft.Xna.Framework.Graphics;

namespace Engine;

/// <summary>An image of a file: a texture of its own, or a part of a page that it shares with others.</summary>
public sealed partial class Picture
{
    public Texture2D Page;
    public float U0, V0, U1 = 1, V1 = 1;

    /// <summary>Size in canvas points at scale 1, with its margin.</summary>
    public int Width, Height;

    /// <summary>
    /// Nine-slice, counted from the edges of the sheet: the corners keep their size, edges and middle are tiled.
    /// None: the whole picture is stretched.
    /// </summary>
    public Border Border;

    /// <summary>Clear margin round the sheet for its shadow. An object's size means the sheet without it.</summary>
    public Border Margin;

    /// <summary>A flat body that gets its gradient from the colours of its corners.</summary>
    public bool Shaded;

    /// <summary>The size of the sheet: the picture without its margin.</summary>
    public Vector2 Size => new(Width - Margin.Left - Margin.Right, Height - Margin.Top - Margin.Bottom);

    /// <summary>The theme's picture of that name.</summary>
    public static Picture Parse(string name) => Pictures.Get(name);
}
