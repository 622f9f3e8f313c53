using Engine;
using SkiaSharp;

namespace MirelQuorin.Artist;

/// <summary>The pose and movement of a Style before its great skill: a row of cut-ins.txt and a clip.</summary>
sealed class Gesture(Dictionary<string, string> row, ClipText clip)
{
    /// <summary>An adult's size. Children get arms as long as an adult's: their own couldn't reach past their large heads.</summary>
    const float Adult = 1.04f;

    public ClipText Clip => clip;

    /// <summary>The sound word on the playbill.</summary>
    public string Sound => row["sound"];

    /// <summary>Returns all gestures by Style id.</summary>
    public static Dictionary<string, Gesture> All()
    {
        var acts = ClipText.Read(Sources.Text("figures/acts.txt"));
        return Sources.Rows("figures/cut-ins.txt").ToDictionary(row => row["style_id"], row => new Gesture(row,
            row["act"].Split(' ').Aggregate(acts["skill_cutin"], (clip, act) => clip.With(acts[act]))));
    }

    /// <summary>Puts a doll into the pose and returns the mood of its face.</summary>
    public Mood ApplyTo(Doll doll)
    {
        doll.Pose = doll.Pose with { Lean = float.Parse(row["lean"]), Head = float.Parse(row["head"]) };
        // "open x+": the shape of the hand, then x (the hands swap their things) and + (the near arm covers everything).
        var words = row["hand"].Split(' ');
        var (hand, arms) = (Enum.Parse<Hand>(words[0], true), words.ElementAtOrDefault(1) ?? "");
        doll.NearArmInFront = arms.Contains('+');
        Arm far = WithAdultLength(doll, doll.FarArm), near = WithAdultLength(doll, doll.NearArm);
        if (arms.Contains('x'))
            (far, near) = (far with { Thing = near.Thing, Hand = near.Hand }, near with { Thing = far.Thing, Hand = far.Hand });
        // Only a fist keeps holding its thing.
        Arm Free(Arm arm) => arm with { Hand = hand, Thing = HeldThings.Find(row["takes"]) ?? (hand == Hand.Fist ? arm.Thing : null) };
        if (far.Thing == null) far = Free(far);
        else near = Free(near);

        var (farAngles, farThing, farSize) = Read(doll, row["far"], far, doll.FarShoulder);
        var (nearAngles, nearThing, nearSize) = Read(doll, row["near"], near, doll.NearShoulder);
        doll.Pose = doll.Pose with { Far = farAngles, FarThing = farThing, Near = nearAngles, NearThing = nearThing };
        (doll.FarArm, doll.NearArm) = (WithThingSize(far, farSize), WithThingSize(near, nearSize));
        if (doll.Bow is { } bow)
        {
            if (hand == Hand.Fist) HoldBow(doll, bow);
            else doll.FarArm = doll.FarArm with { Thing = paper => bow.DrawWood(paper, null) };
        }
        return doll.Face.Mood(row["mood"]);
    }

    static Arm WithAdultLength(Doll doll, Arm arm) => arm with { Length = Math.Max(1, Adult / doll.Size) };

    /// <summary>Resizes the thing in the hand. A negative size mirrors it and draws it in front of the arm.</summary>
    static Arm WithThingSize(Arm arm, float size) => size == 1 || arm.Thing is not { } thing ? arm : arm with
    {
        ThingInFront = arm.ThingInFront || size < 0,
        Thing = paper => paper.At(0, 0, () =>
        {
            if (size < 0) paper.Canvas.Scale(-1, 1);
            thing(paper);
        }, 0, MathF.Abs(size)),
    };

    /// <summary>
    /// Reads "110 146 -34 1.2": the angles of upper arm, lower arm and thing, and the thing's size. "@-70,60 -34 1.2" gives the hand's position relative to
    /// the point between the eyes instead; with ^ in place of @ the elbow points outwards.
    /// </summary>
    static ((float, float) Angles, float Thing, float Size) Read(Doll doll, string cell, Arm arm, SKPoint shoulder)
    {
        var words = cell.Split(' ', StringSplitOptions.RemoveEmptyEntries);
        var placed = words[0][0] is '@' or '^';
        var angles = placed ? arm.AnglesToReach(OnHead(doll, words[0][1..].Split(',')) - shoulder, words[0][0] == '^')
            : (float.Parse(words[0]), float.Parse(words[1]));
        var rest = words[(placed ? 1 : 2)..];
        return (angles, rest.Length > 0 ? float.Parse(rest[0]) : 0, rest.Length > 1 ? float.Parse(rest[1]) : 1);
    }

    static SKPoint OnHead(Doll doll, string[] place) => SKMatrix.CreateRotationDegrees(doll.Pose.Head, Doll.NeckX, Doll.NeckY)
        .MapPoint(doll.Eyes + new SKPoint(float.Parse(place[0]) / doll.Size, float.Parse(place[1]) / doll.Size));

    /// <summary>Lets the far hand hold the bow, turned towards the near hand, which holds string and arrow.</summary>
    static void HoldBow(Doll doll, Bow bow)
    {
        var pose = doll.Pose;
        var toGrip = doll.NearShoulder + doll.NearArm.WristAt(pose.Near.Upper, pose.Near.Lower, Arm.Grip)
            - doll.FarShoulder - doll.FarArm.WristAt(pose.Far.Upper, pose.Far.Lower, Arm.Grip);
        var turn = MathF.Atan2(toGrip.Y, toGrip.X) * 180 / MathF.PI;
        doll.Pose = pose with { FarThing = turn, NearThing = turn };
        doll.FarArm = doll.FarArm with { Thing = paper => bow.DrawWood(paper, new(toGrip.Length, 0)), ThingAfterUse = paper => bow.DrawWood(paper, null) };
        doll.NearArm = doll.NearArm with { Thing = paper => bow.DrawArrow(paper, toGrip.Length + 18) };
    }
}
