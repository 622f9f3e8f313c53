namespace Engine;

/// <summary>The picture of a letter. Left and top count from the letter's place on the baseline, downwards, in window pixels.</summary>
/// <param name="Scale">By how much it has to be enlarged.</param>
sealed record Glyph(Spot Spot, int Left, int Top, float Scale);
