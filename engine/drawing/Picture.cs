using Microsoft.Xna.Framework.Graphics;

namespace Engine;

/// <summary>
/// An image of a file: a texture of its own, or a part of a page that it shares with others. One that is still being read draws nothing;
/// its graphics memory is freed when nobody holds it any more.
/// </summary>
public sealed partial class Picture
{
    Texture2D? page;
    float u0, v0, u1, v1;

    internal Picture(PictureJob? job) => Job = job;

    /// <summary>What is still to be done; null: the picture is ready.</summary>
    internal PictureJob? Job { get; private set; }

    public bool Ready => Job == null;

    public Texture2D Page
    {
        get
        {
            if (Job is { AtOnce: true })
                Pictures.Finish(Job);
            return page ?? Pictures.Empty.Page;
        }
    }

    // Where it lies on its page. To be read after the page.
    public float U0 => u0;
    public float V0 => v0;
    public float U1 => u1;
    public float V1 => v1;

    /// <summary>Size in canvas points at scale 1, with its margin; 0 while it is being read.</summary>
    public float Width { get; internal set; }
    public float Height { get; internal set; }

    /// <summary>
    /// Nine-slice, counted from the edges of the sheet: the corners keep their size, edges and middle are tiled.
    /// None: the whole picture is stretched.
    /// </summary>
    public Border Border { get; internal set; }

    /// <summary>Clear margin round the sheet for its shadow. An object's size means the sheet without it.</summary>
    public Border Margin { get; internal set; }

    /// <summary>A flat body that gets its gradient from the colours of its corners.</summary>
    public bool Shaded { get; internal set; }

    /// <summary>The size of the sheet: the picture without its margin.</summary>
    public Vector2 Size => new(Width - Margin.Left - Margin.Right, Height - Margin.Top - Margin.Bottom);

    /// <summary>The theme's picture of that name.</summary>
    public static Picture Parse(string name) => Pictures.Has(name) ? Pictures.Get(name) : throw new FormatException($"no picture {name}");

    internal void Lie(Texture2D page, float x, float y, float width, float height)
    {
        this.page = page;
        (u0, v0, u1, v1) = (x / page.Width, y / page.Height, (x + width) / page.Width, (y + height) / page.Height);
        Job = null;
    }

    /// <summary>Looks like another one, but keeps its size.</summary>
    internal void Lie(Picture other)
    {
        (page, u0, v0, u1, v1) = (other.page, other.u0, other.v0, other.u1, other.v1);
        Job = null;
    }
}
