namespace Engine;

/// <summary>A leg: two bones that reach for a foot, with their lengths and directions as drawn.</summary>
readonly struct LegPlan
{
    public readonly int Thigh, Shin, Foot, Last;
    public readonly float Upper, Lower, UpperAngle, LowerAngle, Side;

    public LegPlan(int thigh, int shin, int foot, bool left, BonePlan[] bones)
    {
        (Thigh, Shin, Foot, Side, Last) = (thigh, shin, foot, left ? 1 : -1, Math.Max(foot, Math.Max(thigh, shin)));
        Vector2 upper = bones[shin].Pivot - bones[thigh].Pivot, lower = bones[foot].Pivot - bones[shin].Pivot;
        (Upper, Lower) = (upper.Length(), lower.Length());
        RigPlan.Require(Upper > 0 && Lower > 0, "ik", "the pivots of thigh, shin and foot lie on each other");
        (UpperAngle, LowerAngle) = (MathF.Atan2(upper.Y, upper.X), MathF.Atan2(lower.Y, lower.X));
    }

    /// <summary>Returns the place of the knee for given places of hip and foot, and how much the leg has to stretch.</summary>
    public Vector2 Knee(Vector2 hip, Vector2 foot, out float stretch)
    {
        var leg = foot - hip;
        var distance = Math.Max(leg.Length(), .001f);
        // If the foot is out of reach, the leg stretches a little, which isn't noticeable.
        stretch = Math.Max(1, distance / (Upper + Lower));
        float upper = Upper * stretch, lower = Lower * stretch;
        var bend = MathF.Acos(Math.Clamp((upper * upper + distance * distance - lower * lower) / (2 * upper * distance), -1, 1));
        var (sin, cos) = MathF.SinCos(MathF.Atan2(leg.Y, leg.X) + bend * Side);
        return hip + upper * new Vector2(cos, sin);
    }
}
