namespace Engine;

/// <summary>The picture of a letter in one size.</summary>
sealed class Glyph
{
    /// <summary>Where it lies; nowhere, if there is nothing to see.</summary>
    public Spot Spot;

    /// <summary>From the letter's place on the baseline, right and down, in window pixels.</summary>
    public int Left, Top;

    /// <summary>By how much it has to be enlarged.</summary>
    public float Scale;

    // What was asked for, and the same letter as it was drawn for others.
    public float Pixels, Rim, Soft;
    public Glyph? Next;
}
