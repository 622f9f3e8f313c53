namespace Engine;

public sealed class RigClip(float length, bool loop = false)
{
    public float Length { get; } = length;

    /// <summary>Whether the clip is made for repeating: its end flows into its beginning.</summary>
    public bool Loop { get; } = loop;

    /// <summary>Keys by the value that they change: "bone.r" and so on, see <see cref="RigModel"/>.</summary>
    public Dictionary<string, List<RigKey>> Keys { get; init; } = [];
    public List<RigEvent> Events { get; init; } = [];
}

/// <summary>A key with a value or, for .pic and .z, a name. The ease leads into this key: i, o, b, l, h, or '\0' for the smooth curve.</summary>
public readonly record struct RigKey(float Time, float Value, char Ease = '\0', string? Name = null)
{
    public const string Eases = "ioblh";

    /// <summary>Stands for the default picture, or for the slot's default place in the drawing order.</summary>
    public const string Own = "~";
}

public readonly record struct RigEvent(float Time, string Name);
