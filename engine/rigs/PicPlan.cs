/*
 * Keeps where a picture lies in the texture, in pixels, and which rectangle of the frame it
 * covers; From joins both into a patch.
 */
namespace Engine;

/// <summary>A picture of a slot.</summary>
readonly struct PicPlan(in RigPic pic, float scale)
{
    readonly Vector2 upperLeft = new(pic.X, pic.Y);
    /// <summary>
    /// Scale is texture pixels per frame unit: 80 pixels at .5 cover 160 units.
    /// </summary>
    readonly Vector2 min = new(pic.Left, pic.Top), size = new Vector2(pic.Width, pic.Height) / scale;

    /// <summary>In pixels of the texture.</summary>
    public readonly Vector2 LowerRight = new(pic.X + pic.Width, pic.Y + pic.Height);

    // In the frame.
    public Vector2 Min => min;
    public Vector2 Max => min + size;
    public Vector2 Middle => min + size / 2;

    public Patch From(Picture texture)
    {
        // Texture coordinates per pixel, as the picture may fill only part of its page.
        float u = (texture.U1 - texture.U0) / texture.Width, v = (texture.V1 - texture.V0) / texture.Height;
        return new(texture.Texture, min, min + size, texture.U0 + upperLeft.X * u, texture.V0 + upperLeft.Y * v,
            texture.U0 + LowerRight.X * u, texture.V0 + LowerRight.Y * v);
    }
}
