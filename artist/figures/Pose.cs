namespace MirelQuorin.Artist;

/// <summary>
/// The pose of a doll. Angles of limbs start straight down: 90 points forward (to the left), 180 up, negative back.
/// The position of a foot is relative to the point below its hip joint.
/// </summary>
sealed record Pose
{
    public float Head { get; init; } = 3;

    /// <summary>Degrees by which the body leans back from the hips.</summary>
    public float Lean { get; init; }

    /// <summary>Offset of the hips. The feet stay where they are.</summary>
    public (float X, float Y) Hip { get; init; }
    public (float Upper, float Lower) Far { get; init; } = (62, 128);
    public (float Upper, float Lower) Near { get; init; } = (-30, 44);

    /// <summary>Angles of the things in the far and in the near hand; 0 is as drawn.</summary>
    public float FarThing { get; init; }
    public float NearThing { get; init; }
    public (float X, float Y) FarFoot { get; init; } = (-24, -6);
    public (float X, float Y) NearFoot { get; init; } = (19, -1);
    public (float Far, float Near) Feet { get; init; }

    /// <summary>The most recognisable point of the thing in the hand, relative to the grip. Portraits raise it beside the cheek.</summary>
    public (float X, float Y) Emblem { get; init; }
}
