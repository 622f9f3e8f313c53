namespace MirelQuorin.Artist;

/// <summary>
/// How a doll stands. Limbs are measured from straight down: 90 points forward (to the left), 180 up, negative back.
/// Feet: place from the point below their hip joint.
/// </summary>
sealed record Pose
{
    public float Head { get; init; } = 3;

    /// <summary>Degrees that the body leans back from the hips.</summary>
    public float Lean { get; init; }

    /// <summary>How far the hips have moved over feet that stay where they are.</summary>
    public (float X, float Y) Hip { get; init; }
    public (float Upper, float Lower) Far { get; init; } = (62, 128);
    public (float Upper, float Lower) Near { get; init; } = (-30, 44);

    /// <summary>The thing in the far hand and the one in the near hand; 0 is as drawn.</summary>
    public float FarThing { get; init; }
    public float NearThing { get; init; }
    public (float X, float Y) FarFoot { get; init; } = (-24, -6);
    public (float X, float Y) NearFoot { get; init; } = (19, -1);
    public (float Far, float Near) Feet { get; init; }

    /// <summary>The point of the thing in the hand that one knows it by, seen from the grip. Portraits lift it beside the cheek.</summary>
    public (float X, float Y) Emblem { get; init; }
}
