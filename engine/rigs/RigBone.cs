namespace Engine;

public sealed class RigBone(string name, string? parent, float x, float y)
{
    public string Name { get; } = name;
    public string? Parent { get; } = parent;

    /// <summary>The pivot, in the frame of the drawing.</summary>
    public float X { get; } = x;
    public float Y { get; } = y;

    /// <summary>The bone whose rotation this one takes in place of its parent's.</summary>
    public string? Turn { get; init; }

    /// <summary>r, x, y, sx, sy of the figure at rest.</summary>
    public float[] Rest { get; init; } = [0, 0, 0, 1, 1];

    public RigSpring? Spring { get; init; }
}

/// <summary>Lets a bone trail behind by itself. The tip lies in the frame; hang: how much of its parent's lean it gives up to hang down.</summary>
public sealed record RigSpring(float TipX, float TipY, float Hertz, float Damping, float Hang, float Limit);
