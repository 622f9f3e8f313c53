/*
 * Turns the keys of the playing tracks into values for bones and slots, and these into one matrix
 * per bone in the units of the frame. Pose reads the tracks, blends with the pose that StartMixing
 * saved, then places the bones by rising index, so that parents are ready first, and bends the
 * legs. Springs keep their state between calls and take up the movement gathered in push.
 * ResetPose must run whenever the plan changes, since the arrays take their sizes from it.
 */
namespace Engine;

// Calculates the place of every bone from the tracks' keys.
public sealed partial class RigPlayer
{
    // Files store degrees; the calculations need radians.
    const float Degree = MathF.PI / 180;
    const int R = 0, X = 1, Y = 2, SX = 3, SY = 4;

    /// <summary>
    /// The layout is that of plan.Rest: five numbers per bone, then four per slot. The second array
    /// holds the pose at which the blend began.
    /// </summary>
    float[] values = [], from = [];
    Matrix3x2[] bones = [];
    Swing[] swings = [];
    float mixed, mixing;
    bool posed, stale;
    Vector2 rootPlace, push;

    /// <summary>The tip of a springy bone: its place and its speed.</summary>
    struct Swing
    {
        public Vector2 Tip, Speed;
        public bool Begun;
    }

    void ResetPose()
    {
        values = [.. plan.Rest];
        from = new float[values.Length];
        bones = new Matrix3x2[plan.Bones.Length];
        swings = new Swing[plan.Bones.Length];
        (mixed, mixing, posed, stale, push) = (plan.Mix, plan.Mix, false, true, default);
    }

    /// <summary>Blends from the current pose into the next one.</summary>
    void StartMixing()
    {
        // In the middle of a blend these are the half-blended values, so the new clip starts from
        // what is visible.
        values.CopyTo(from, 0);
        // Before the first pose there is nothing to blend from.
        mixed = posed ? 0 : mixing;
        stale = true;
    }

    void Pose(float seconds)
    {
        stale = false;
        mixed += seconds;
        ReadTracks();
        // A blend of 0 seconds fails this test, which also avoids dividing by zero.
        if (mixed < mixing) MixWithLast(mixed / mixing);

        var root = new Vector2(values[X], values[Y]);
        // FrameToCanvas applies the root's movement, not the bone matrices, so springs only learn
        // of it through push.
        if (posed) push += (root - rootPlace) / new Vector2(Size(plan.Rest[SX]), Size(plan.Rest[SY]));
        rootPlace = root;

        bones[0] = Matrix3x2.Identity;
        var leg = 0;
        for (var i = 1; i < bones.Length; i++)
        {
            Place(i, seconds);
            // Legs are sorted by Last, so one running index is enough, and later bones attach to
            // the corrected matrices.
            for (; leg < plan.Legs.Length && plan.Legs[leg].Last == i; leg++) PlaceLeg(plan.Legs[leg]);
        }
        push = default;
        // A pose without tracks doesn't count, so the first clip isn't blended from rest.
        posed |= tracks.Count > 0;
    }

    static float Size(float scale) => MathF.Abs(scale) < .01f ? 1 : scale;

    void ReadTracks()
    {
        var any = false;
        for (var i = 0; i < tracks.Count; i++)
        {
            if (tracks[i] is not { } track) continue;
            if (!any)
            {
                // Without a track this is skipped, and the last pose stays.
                plan.Rest.CopyTo(values, 0);
                RestPictures();
                any = true;
            }
            var time = track.Now;
            for (var j = 0; j < track.Plan.Values.Length; j++)
                values[track.Plan.Values[j].Field] = track.Plan.Values[j].At(time, ref track.ValuesAt[j]);
            for (var j = 0; j < track.Plan.Pictures.Length; j++)
                keyed[track.Plan.Pictures[j].Slot] = track.Plan.Pictures[j].At(time, ref track.PicturesAt[j]);
            for (var j = 0; j < track.Plan.Order.Length; j++)
                after[track.Plan.Order[j].Slot] = track.Plan.Order[j].At(time, ref track.OrderAt[j]);
        }
    }

    void MixWithLast(float part)
    {
        var angles = bones.Length * RigPlan.BoneValues;
        for (var i = 0; i < values.Length; i++)
        {
            var change = values[i] - from[i];
            // Rotations take the short way: from 350 to 10 the change is 20 instead of -340.
            if (i < angles && i % RigPlan.BoneValues == R) change = MathF.IEEERemainder(change, 360);
            values[i] = from[i] + change * part;
        }
    }

    void Place(int index, float seconds)
    {
        ref readonly var bone = ref plan.Bones[index];
        var value = values.AsSpan(index * RigPlan.BoneValues, RigPlan.BoneValues);
        var place = Vector2.Transform(bone.Pivot + new Vector2(value[X], value[Y]), bones[bone.Parent]);
        ref readonly var turn = ref bones[bone.Turn];
        var angle = value[R] * Degree;
        if (bone.Spring is { } spring)
        {
            // Hang 1 takes out the whole rotation of the turning bone, 0 nothing. At 30 degrees
            // and .5, 15 remain.
            angle -= spring.Hang * MathF.Atan2(turn.M12, turn.M11);
            var straight = Linear(angle, value[SX], value[SY], turn);
            var target = place + Vector2.TransformNormal(new Vector2(spring.TipX, spring.TipY) - bone.Pivot, straight);
            angle += Follow(ref swings[index], spring, place, target, seconds);
        }
        bones[index] = Around(bone.Pivot, Linear(angle, value[SX], value[SY], turn), place);
    }

    /// <summary>Moves the tip towards its target like a spring and returns how far the bone turns with it.</summary>
    float Follow(ref Swing swing, RigSpring spring, Vector2 pivot, Vector2 target, float seconds)
    {
        if (!swing.Begun) swing = new Swing { Tip = target, Begun = true };
        // The tip is stored in the frame, which moves with the figure, so subtracting the movement
        // leaves the tip behind.
        swing.Tip -= push;
        float w = 2 * MathF.PI * spring.Hertz, half = seconds / 2;
        for (var i = 0; i < 2; i++)
        {
            // The speed changes first and then moves the tip; the other order would feed energy
            // into the swing.
            swing.Speed += (w * w * (target - swing.Tip) - 2 * spring.Damping * w * swing.Speed) * half;
            swing.Tip += swing.Speed * half;
        }
        Vector2 wanted = target - pivot, real = swing.Tip - pivot;
        var angle = MathF.Atan2(wanted.X * real.Y - wanted.Y * real.X, Vector2.Dot(wanted, real));
        var limit = spring.Limit * Degree;
        // Small angles pass almost unchanged, large ones approach the limit: with a limit of 30
        // degrees, 30 become about 23.
        return limit * MathF.Tanh(angle / limit);
    }

    /// <summary>
    /// The foot keeps its posed matrix; thigh and shin are replaced so that they meet at the knee
    /// and reach it.
    /// </summary>
    void PlaceLeg(in LegPlan leg)
    {
        var hip = Vector2.Transform(plan.Bones[leg.Thigh].Pivot, bones[leg.Thigh]);
        var foot = Vector2.Transform(plan.Bones[leg.Foot].Pivot, bones[leg.Foot]);
        var knee = leg.Knee(hip, foot, out var stretch);
        bones[leg.Thigh] = Around(plan.Bones[leg.Thigh].Pivot, Limb(leg.UpperAngle, stretch, knee - hip), hip);
        bones[leg.Shin] = Around(plan.Bones[leg.Shin].Pivot, Limb(leg.LowerAngle, stretch, foot - knee), knee);
    }

    /// <summary>
    /// Turns the drawn limb onto the x axis first, so that the stretch changes its length and not
    /// its width.
    /// </summary>
    static Matrix3x2 Limb(float drawn, float stretch, Vector2 direction) =>
        Matrix3x2.CreateRotation(-drawn) * Matrix3x2.CreateScale(stretch, 1) * Matrix3x2.CreateRotation(MathF.Atan2(direction.Y, direction.X));

    static Matrix3x2 Linear(float angle, float sx, float sy, in Matrix3x2 turn)
    {
        var (sin, cos) = MathF.SinCos(angle);
        float a = sx * cos, b = sx * sin, c = -sy * sin, d = sy * cos;
        return new(a * turn.M11 + b * turn.M21, a * turn.M12 + b * turn.M22, c * turn.M11 + d * turn.M21, c * turn.M12 + d * turn.M22, 0, 0);
    }

    /// <summary>Rotates and scales around a pivot and moves the pivot to a place.</summary>
    static Matrix3x2 Around(Vector2 pivot, in Matrix3x2 linear, Vector2 place)
    {
        var result = linear;
        // Solves pivot * linear + translation = place: pivot 2, scale 3 and place 10 give 4.
        result.Translation = place - Vector2.TransformNormal(pivot, linear);
        return result;
    }
}
