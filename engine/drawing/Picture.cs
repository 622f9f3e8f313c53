using Microsoft.Xna.Framework.Graphics;

namespace Engine;

/// <summary>
/// An image with a texture of its own or a part of a shared one. While it is being loaded, it draws nothing.
/// Its graphics memory is freed when it is no longer referenced.
/// </summary>
public sealed partial class Picture
{
    Texture2D? page;

    // Its place on the page, from 0 to 1.
    float left, top, width, height;

    // The same picture at half the size, for drawing it small: shared pages have no mip levels.
    Picture? half;

    internal Picture(PictureJob? job) => Job = job;

    /// <summary>The job that loads the picture; null when that is done.</summary>
    internal PictureJob? Job { get; private set; }

    public bool Ready => Job == null;

    public Texture2D Texture
    {
        get
        {
            if (Job is { OfTheme: true })
                Job.Finish();
            return page ?? Pictures.Empty.Texture;
        }
    }

    // Its place on the page. Must be read after Texture, which may load the picture.
    public float U0 => left;
    public float V0 => top;
    public float U1 => left + width;
    public float V1 => top + height;

    /// <summary>Size in canvas points at scale 1, including the margin; 0 while the picture is being loaded.</summary>
    public float Width { get; internal set; }
    public float Height { get; internal set; }

    /// <summary>
    /// Borders for nine-slicing, measured from the edges of the sheet: the corners keep their size, edges and middle are tiled.
    /// Without borders the whole picture is stretched.
    /// </summary>
    public Border Border { get; internal set; }

    /// <summary>Transparent margin around the sheet, for its shadow. An object's size doesn't include it.</summary>
    public Border Margin { get; internal set; }

    /// <summary>Whether the picture is a flat shape that gets a gradient from its vertex colours.</summary>
    public bool Shaded { get; internal set; }

    /// <summary>The size of the sheet: the picture without its margin.</summary>
    public Vector2 Size => new(Width - Margin.Left - Margin.Right, Height - Margin.Top - Margin.Bottom);

    /// <summary>Returns the theme's picture of this name.</summary>
    public static Picture Parse(string name) => Pictures.Has(name) ? Pictures.Get(name) : throw new FormatException($"no picture {name}");

    /// <summary>Returns false if there is nothing to draw yet. A picture of the theme is then loaded before the frame is shown.</summary>
    bool Prepare()
    {
        if (Job is { OfTheme: true })
            PictureQueue.AddMissed(Job);
        return Job == null;
    }

    /// <summary>Marks the picture as loaded and sets its place in a texture.</summary>
    internal void SetTexture(in AtlasRegion region, Picture? half = null)
    {
        page = region.Texture;
        (left, width) = (region.X / (float)page.Width, region.Width / (float)page.Width);
        (top, height) = (region.Y / (float)page.Height, region.Height / (float)page.Height);
        this.half = half;
        Job = null;
    }

    /// <summary>Shows the content of another picture, but keeps its own size.</summary>
    internal void SetTexture(Picture other)
    {
        (page, left, top, width, height) = (other.page, other.left, other.top, other.width, other.height);
        Job = null;
    }

    /// <summary>Returns the level with about as many pixels as will be seen, or a few more.</summary>
    Picture ChooseLevel(in Matrix3x2 place, in Area area)
    {
        if (half == null)
            return this;
        var seen = MathF.Sqrt(place.M11 * place.M11 + place.M12 * place.M12) * Fonts.Scale;
        if (Border.None)
            seen *= area.Size.X / Size.X;
        var picture = this;
        // Smoothing reads four pixels, so a picture looks clean down to about half its size.
        for (var pixels = width * page!.Width / Width; picture.half != null && seen < pixels * .6f; pixels /= 2)
            picture = picture.half;
        return picture;
    }
}
