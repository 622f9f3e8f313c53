namespace Engine;

public sealed class RigBone(string name, string? parent, float x, float y)
{
    public string Name { get; } = name;
    public string? Parent { get; } = parent;

    /// <summary>The pivot, in the coordinates of the drawing.</summary>
    public float X { get; } = x;
    public float Y { get; } = y;

    /// <summary>The bone whose rotation is applied instead of the parent's.</summary>
    public string? Turn { get; init; }

    /// <summary>The pose at rest: r, x, y, sx, sy.</summary>
    public float[] Rest { get; init; } = [0, 0, 0, 1, 1];

    public RigSpring? Spring { get; init; }
}

/// <summary>Lets a bone trail behind the movement. Tip: a point in the frame. Hang: how much of its parent's rotation the bone undoes to hang down.</summary>
public sealed record RigSpring(float TipX, float TipY, float Hertz, float Damping, float Hang, float Limit);
