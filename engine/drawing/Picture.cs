using Microsoft.Xna.Framework.Graphics;

namespace Engine;

/// <summary>
/// An image of a file: a texture of its own, or a part of a page that it shares with others. One that is still being read draws nothing;
/// its graphics memory is freed when nobody holds it any more.
/// </summary>
public sealed partial class Picture
{
    Texture2D? page;

    // Where it lies on the page: from 0 to 1.
    float left, top, width, height;

    // The same with half the pixels, for small pictures: a shared page has no mip levels.
    Picture? half;

    internal Picture(PictureJob? job) => Job = job;

    /// <summary>What is still to be done; null: the picture is ready.</summary>
    internal PictureJob? Job { get; private set; }

    public bool Ready => Job == null;

    public Texture2D Page
    {
        get
        {
            if (Job is { OfTheme: true })
                Job.Finish();
            return page ?? Pictures.Empty.Page;
        }
    }

    // Where it lies on its page. To be read after the page.
    public float U0 => left;
    public float V0 => top;
    public float U1 => left + width;
    public float V1 => top + height;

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

    /// <summary>False: there is nothing to draw yet.</summary>
    bool Prepare()
    {
        if (Job is { OfTheme: true })
            PictureQueue.Miss(Job);
        return Job == null;
    }

    /// <summary>It is ready, and this is where it lies.</summary>
    internal void Lie(in Spot spot, Picture? half = null)
    {
        page = spot.Texture;
        (left, width) = (spot.X / (float)page.Width, spot.Width / (float)page.Width);
        (top, height) = (spot.Y / (float)page.Height, spot.Height / (float)page.Height);
        this.half = half;
        Job = null;
    }

    /// <summary>Looks like another one, but keeps its size.</summary>
    internal void Lie(Picture other)
    {
        (page, left, top, width, height) = (other.page, other.left, other.top, other.width, other.height);
        Job = null;
    }

    /// <summary>The picture with as many pixels as the player will see of it, or a few more.</summary>
    Picture For(in Matrix3x2 place, in Area area)
    {
        if (half == null)
            return this;
        var seen = MathF.Sqrt(place.M11 * place.M11 + place.M12 * place.M12) * Fonts.Scale;
        if (Border.None)
            seen *= area.Size.X / Size.X;
        var picture = this;
        // Smoothing looks at four pixels, so a little less than half the size is still clean.
        for (var pixels = width * page!.Width / Width; picture.half != null && seen < pixels * .6f; pixels /= 2)
            picture = picture.half;
        return picture;
    }
}
