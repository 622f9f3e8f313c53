using SkiaSharp;

namespace MirelQuorin.Artist;

/// <summary>
/// The rig that is shown before a great skill: a playbill tears open over half the stage, and the figure leans out of it and acts. 0,0 is the middle of the
/// screen. The skill's name is shown on the bill from the event txt_in to txt_out. Played at half speed.
/// Bones that acts.txt moves: "figure" from the hips, "head", "far" and "near" from the shoulders, "far_thing" and "near_thing" in the hands.
/// </summary>
sealed class CutIn
{
    /// <summary>
    /// Position of the eyes, and size of the doll. Hats and hair should stay below Top: with a tall hat the doll is smaller, and its eyes are lower.
    /// </summary>
    const float EyeX = -390, EyeY = -146, Lowest = -96, Size = 1.62f, Smallest = 1.34f, Top = -478;

    /// <summary>A tail that starts lower than this is moved up, since only its tip would be visible.</summary>
    const float LowTail = 600;

    static readonly (float X, float Y, float R)[] sparks = [(-70, -322, 32), (-730, -300, 24)];

    readonly EffectRig rig = new(2060, .7f);
    readonly Doll doll;
    readonly Mood mood;
    readonly string sound;
    readonly SKColor color, light;

    /// <summary>Transforms from the doll's finished frame, and from its leaning body, to the bill.</summary>
    readonly SKMatrix place, body;

    CutIn(Doll doll, Gesture gesture, SKColor color, SKColor light)
    {
        (this.doll, this.color, this.light, mood, sound) = (doll, color, light, gesture.ApplyTo(doll), gesture.Sound);
        var leaning = SKMatrix.CreateScale(doll.Size, doll.Size, Doll.MiddleX, Doll.Floor)
            .PreConcat(SKMatrix.CreateRotationDegrees(doll.Pose.Lean, Doll.Hip.X, Doll.Hip.Y));
        place = Place(leaning);
        body = place.PreConcat(leaning);
    }

    /// <param name="light">The colour of the sun behind the head.</param>
    public static void Save(DrawnArchive archive, string name, Doll doll, Gesture gesture, SKColor color, SKColor light)
    {
        var cut = new CutIn(doll, gesture, color, light);
        using var rig = cut.rig;
        rig.Bone("all");
        rig.Part("bill", paper => Playbill.Draw(paper, color, light, new(EyeX, EyeY)), -960, 0, "all");
        cut.AddFigure();
        for (var i = 0; i < sparks.Length; i++)
        {
            var (x, y, r) = sparks[i];
            rig.Part($"spark{i + 1}", paper =>
            {
                using var spark = Shapes.Spark(x, y, r);
                paper.Cut(spark, new Sheet(Tint.Hex("fff0cc")) { Height = .5f, Grain = .2f });
            }, x, y, "all");
        }
        rig.Clip(gesture.Clip);
        rig.Save(archive, name);
    }

    void AddFigure()
    {
        Bone("figure", Doll.Hip, "all");
        Bone("head", new(Doll.NeckX, Doll.NeckY), "figure");
        // The hair trails behind the movements of the head.
        Bone("hair", doll.Eyes, "head", new(doll.Eyes.X + 40, doll.Eyes.Y + 240));
        AddLayers("figure", Layer.Tail, Layer.Tail);
        AddLayers("hair", Layer.HairBack, Layer.HairBack);
        AddSound();
        AddLayers("figure", Layer.CapeBack, Layer.CapeBack);
        AddArm("far", doll.FarArm, doll.FarShoulder, doll.Pose.Far, doll.Pose.FarThing, .1f);
        AddLayers("figure", Layer.Petticoat, Layer.Belt);
        if (!doll.NearArmInFront) AddNearArm();
        AddLayers("figure", Layer.Cape, Layer.Collar);
        AddLayers("head", Layer.Locks, Layer.Hat);
        if (doll.NearArmInFront) AddNearArm();
    }

    /// <summary>Adds the sound word, written on the bill. The clip "turned" mirrors the letters, for a cut-in that is shown mirrored at the right.</summary>
    void AddSound()
    {
        rig.Bone("sound", Playbill.Margin.X, Playbill.Margin.Y, "all");
        rig.Bone("letters", Playbill.Margin.X, Playbill.Margin.Y, "sound");
        rig.Slot("sound", "letters", paper => Playbill.Write(paper, sound, color, light));
        rig.Clip($"[turned 1 loop]");
        rig.Clip($"letters.sx 0:-1 1:-1");
    }

    void AddNearArm() => AddArm("near", doll.NearArm, doll.NearShoulder, doll.Pose.Near, doll.Pose.NearThing, 0);

    void AddArm(string name, Arm arm, SKPoint shoulder, (float Upper, float Lower) angles, float turn, float dark)
    {
        Bone(name, shoulder, "figure");
        Bone(name + "_thing", shoulder + arm.WristAt(angles.Upper, angles.Lower, Arm.Grip), name);
        Action<Paper> FromShoulder(Action<Paper> draw) => paper =>
        {
            paper.Canvas.Concat(body);
            paper.At(shoulder.X, shoulder.Y, () => draw(paper));
        };
        Action<Paper> Thing(Arm arm) => FromShoulder(paper => arm.DrawThing(paper, angles.Upper, angles.Lower, turn));
        void AddThing()
        {
            if (arm.Thing == null) return;
            var slot = rig.Slot(name + "_thing", name + "_thing", Thing(arm), true);
            if (arm.ThingAfterUse is { } loosed) rig.Add(slot, "loosed", Thing(arm with { Thing = loosed }), true);
        }
        if (!arm.ThingInFront) AddThing();
        rig.Slot(name, name, FromShoulder(paper => arm.DrawLimb(paper, doll.Face.Skin, angles.Upper, angles.Lower, dark)), true);
        if (arm.ThingInFront) AddThing();
    }

    /// <summary>Draws neighbouring layers that move together as one picture.</summary>
    void AddLayers(string bone, Layer first, Layer last) => rig.Slot($"{first}", bone, paper =>
    {
        using var room = Playbill.VisibleArea;
        paper.Canvas.ClipPath(room, SKClipOperation.Intersect, true);
        paper.Canvas.Concat(place);
        if (first == Layer.Tail && doll.Pieces.Any(piece => piece is { Layer: Layer.Tail, Swing.Pivot.Y: > LowTail })) paper.Canvas.Translate(20, -180);
        doll.Draw(paper, mood, layer => layer >= first && layer <= last && layer is not (Layer.FarArm or Layer.NearArm));
    }, true);

    void Bone(string name, SKPoint joint, string parent, SKPoint? tip = null)
    {
        var at = body.MapPoint(joint);
        rig.Bone(name, at.X, at.Y, parent, spring: tip is { } end && body.MapPoint(end) is var far ? new(far.X, far.Y, 2.4f, .3f, 0, 14) : null);
    }

    SKMatrix Place(SKMatrix leaning)
    {
        const float scale = .1f;
        using var rough = Bitmaps.Draw(100, 100, paper =>
            doll.Draw(paper, mood, layer => layer is Layer.HairBack or (>= Layer.Locks and <= Layer.Hat)), scale, 1, true);
        var eyes = leaning.MapPoint(SKMatrix.CreateRotationDegrees(doll.Pose.Head, Doll.NeckX, Doll.NeckY).MapPoint(doll.Eyes));
        var high = eyes.Y - rough.ContentBounds().Top / scale;
        var size = Math.Clamp((EyeY - Top) / high, Smallest, Size);
        return SKMatrix.CreateTranslation(EyeX, Math.Clamp(Top + high * size, EyeY, Lowest)).PreConcat(SKMatrix.CreateScale(-size, size))
            .PreConcat(SKMatrix.CreateTranslation(-eyes.X, -eyes.Y));
    }
}
