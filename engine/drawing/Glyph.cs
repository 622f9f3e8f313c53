namespace Engine;

/// <summary>The picture of a letter in one size.</summary>
sealed class Glyph
{
    /// <summary>Where the picture is in the texture atlas. Empty for letters that show nothing, such as spaces.</summary>
    public AtlasRegion Region;

    /// <summary>Offset from the letter's place on the baseline, right and down, in window pixels.</summary>
    public int Left, Top;

    /// <summary>The factor by which it has to be enlarged.</summary>
    public float Scale;

    // The font size, outline width and blur of this picture, and the next picture of the same letter.
    public float Pixels, Rim, Blur;
    public Glyph? Next;
}
