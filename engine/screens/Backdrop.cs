/*
 * Reads a background from text and draws it: Parse sets either the colour or the picture, and Draw
 * fills the area with the colour or else leaves it to the picture.
 */
namespace Engine;

/// <summary>Background of an object: a colour or a picture.</summary>
public sealed record Backdrop(Rgba? FillColor, Picture? Picture)
{
    /// <summary>
    /// The name of a theme colour wins over a picture of the same name.
    /// </summary>
    public static Backdrop Parse(string text) =>
        text.StartsWith('#') || Theme.Colors.ContainsKey(text) ? new(Engine.Rgba.Parse(text), null) : new(null, Engine.Picture.Parse(text));

    internal Vector2? Natural => Picture is { } picture ? picture.Size : null;

    internal void Draw(Batch batch, in Matrix3x2 place, in Area area, float alpha)
    {
        if (FillColor is { } color) batch.Fill(place, area, color.Premultiplied(alpha));
        else Picture?.Draw(batch, place, area, Color.White * alpha);
    }
}
