namespace Engine;

/// <summary>A place in the drawing order that shows one of its pictures.</summary>
public sealed class RigSlot(string name, string bone)
{
    public string Name { get; } = name;
    public string Bone { get; } = bone;

    /// <summary>The default picture. It is also shown when a clip names one that this slot lacks.</summary>
    public string? Pic { get; set; }
    public Dictionary<string, RigPic> Pics { get; init; } = [];

    /// <summary>a, r, g, b from 0 to 1.</summary>
    public float[] Color { get; init; } = [1, 1, 1, 1];

    public RigStrip? Strip { get; init; }
}

/// <summary>A part of the texture in pixels, and the place of its top left corner in the frame.</summary>
public readonly record struct RigPic(float X, float Y, float Width, float Height, float Left, float Top);
