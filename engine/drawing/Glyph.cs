namespace Engine;

/// <summary>The picture of a letter in one size.</summary>
sealed class Glyph
{
    /// <summary>Its place in a texture; empty if there is nothing to see.</summary>
    public AtlasRegion Region;

    /// <summary>Offset from the letter's place on the baseline, right and down, in window pixels.</summary>
    public int Left, Top;

    /// <summary>The factor by which it has to be enlarged.</summary>
    public float Scale;

    // The parameters with which it was drawn, and the same letter with other parameters.
    public float Pixels, Rim, Blur;
    public Glyph? Next;
}
