/*
 * Builds a bone rig and its texture from a doll. Make runs fixed stages that share one rig and one
 * sheet: bones, then the slots of the layers in enum order, then the clips, then a picture for the
 * moods those clips name, and packing at the end. Limbs and swinging cloth become strips that bend
 * along a line of bones, stiff swinging pieces get a bone with a spring, and the other sheets
 * become plain parts. Pivots and drawing positions are computed separately from the same arm and
 * leg measures, so a change to one has to be made to the other. BonesOnly stops after the first
 * stage.
 */
using Engine;
using SkiaSharp;

namespace MirelQuorin.Artist;

/// <summary>
/// Cuts a doll into the parts of a rig. The parts are drawn with straight, hanging limbs; the values at rest give the pose. Bones: W the weapon's arm, P the
/// weapon, S the other arm, Q the thing in its hand, B the far leg, F the near leg.
/// </summary>
sealed class DollRig
{
    /// <summary>
    /// Rows of the mesh for cloth that hangs from the hip and for other cloth. AddCloth passes the
    /// same count to the strip and to Edges.
    /// </summary>
    const int SkirtRows = 7, HairRows = 8;
    readonly Doll doll;
    readonly PartSheet sheet;
    readonly RigModel rig;
    /// <summary>
    /// Bones of skirts already made, by the Hertz of their swing. Equal values mean the same skirt,
    /// so two sheets whose Hertz differ even slightly get separate bones.
    /// </summary>
    readonly Dictionary<float, Bones> skirts = [];

    DollRig(Doll doll, float scale)
    {
        this.doll = doll;
        sheet = new PartSheet(scale);
        rig = new RigModel { Scale = scale };
    }

    /// <summary>Returns the rig of a doll and its texture. <paramref name="scale"/>: pixels of the texture for one of the frame.</summary>
    public static (RigModel Rig, SKBitmap Texture) Make(Doll doll, float scale)
    {
        // The maker owns the sheet, and the using below disposes of it, so packing has to happen
        // inside that block.
        var maker = new DollRig(doll, scale);
        using (maker.sheet)
        {
            maker.AddBones();
            // The order of the enum values is the order in which slots enter the rig.
            foreach (var layer in Enum.GetValues<Layer>()) maker.AddLayer(layer);
            // Clips are fitted to the rig, so its bones must exist by now. The moods below are
            // collected from these clips and can't be added earlier.
            FigureClips.AddTo(maker.rig, doll);
            maker.AddMoods("face", doll.Face.DrawFeatures);
            // The opacity is the same half as in the resting picture from the Hat layer, so the
            // fringe doesn't change strength with the mood.
            maker.AddMoods("brows", (paper, mood) => doll.Face.DrawBrows(paper, mood, .5f));
            return (maker.rig, maker.sheet.Pack());
        }
    }

    /// <summary>Returns only the bones and an empty face, which is enough to read clips for them.</summary>
    public static RigModel BonesOnly(Doll doll)
    {
        // No picture is drawn here, so the scale hardly matters. Bones of cloth and stiff pieces
        // are missing too, because those are made while the layers are added.
        var maker = new DollRig(doll, .01f);
        using (maker.sheet) maker.AddBones();
        maker.rig.Slots.Add(new("face", "head"));
        return maker.rig;
    }

    void AddBones()
    {
        Bone("root", null, Doll.MiddleX, Doll.Floor, sx: doll.Size, sy: doll.Size);
        Bone("hip", null, Doll.Hip.X, Doll.Hip.Y);
        Bone("body", "hip", Doll.Hip.X, Doll.Hip.Y);
        Bone("head", "body", Doll.NeckX, Doll.NeckY, doll.Pose.Head);
        AddArmBones(doll.FarArm, doll.FarShoulder, doll.Pose.Far, doll.Pose.FarThing, !doll.WeaponInNearHand);
        AddArmBones(doll.NearArm, doll.NearShoulder, doll.Pose.Near, doll.Pose.NearThing, doll.WeaponInNearHand);
        AddLegBones("B", Doll.FarHip, doll.Pose.FarFoot);
        AddLegBones("F", Doll.NearHip, doll.Pose.NearFoot);
    }

    /// <summary>
    /// Hangs upper arm, forearm and held thing straight below the shoulder. The weapon's arm gets W
    /// and P whichever side it is on, so clips address it by role and not by near or far.
    /// </summary>
    void AddArmBones(Arm arm, SKPoint shoulder, (float Upper, float Lower) rest, float thing, bool weapon)
    {
        var (name, held) = weapon ? ("W", "P") : ("S", "Q");
        // The grip must equal the one in AddArm, where the thing is drawn, or the thing would turn
        // round a point outside the hand.
        float elbow = shoulder.Y + Arm.Upper * arm.Length, grip = elbow + Arm.Lower * arm.Length + Arm.Grip;
        Bone(name + 1, "body", shoulder.X, shoulder.Y, rest.Upper);
        // Arm angles are relative to the body, so that a rod stays upright while the arm moves.
        Bone(name + 2, name + 1, shoulder.X, elbow, rest.Lower, turn: "body");
        // The weapon's angle is relative to the body, like the forearm's. The other thing has no
        // turn bone, so the forearm's rest is subtracted: a thing at 30 with a forearm at 20 gets
        // 10. FigureClips.EndPose adds the forearm again when it reads the pose back.
        if (weapon) Bone(held, name + 2, shoulder.X, grip, thing, turn: "body");
        else Bone(held, name + 2, shoulder.X, grip, thing - rest.Lower);
    }

    void AddLegBones(string side, SKPoint hip, (float X, float Y) foot)
    {
        Bone("thigh" + side, "hip", hip.X, hip.Y);
        Bone("shin" + side, "thigh" + side, hip.X, hip.Y + Leg.Thigh);
        // The foot has no parent and isn't carried by the shin. Its pivot is the end of the
        // straight leg, and the pose is only an offset from there; the RigLeg below ties the three
        // bones together.
        Bone("foot" + side, null, hip.X, hip.Y + Leg.Thigh + Leg.Shin, x: foot.X, y: foot.Y);
        rig.Legs.Add(new RigLeg("thigh" + side, "shin" + side, "foot" + side));
    }

    /// <summary>
    /// Rest is stored in the order r, x, y, sx, sy. FigureClips.EndPose reads the first three by
    /// index, so the order must not change.
    /// </summary>
    void Bone(string name, string? parent, float pivotX, float pivotY, float r = 0, float x = 0, float y = 0, float sx = 1, float sy = 1,
        string? turn = null, RigSpring? spring = null) =>
        rig.Bones.Add(new RigBone(name, parent, pivotX, pivotY) { Turn = turn, Rest = [r, x, y, sx, sy], Spring = spring });

    void AddLayer(Layer layer)
    {
        // Limbs, neck, face and fringe brows enter the rig before the loose sheets of the same
        // layer. The two cases for the near arm exclude each other, so it is added once, in the
        // layer that fits NearArmInFront.
        switch (layer)
        {
            case Layer.FarArm: AddArm(doll.FarArm, doll.FarShoulder, !doll.WeaponInNearHand, .1f); break;
            case Layer.NearArm when !doll.NearArmInFront:
            case Layer.FreeArm when doll.NearArmInFront: AddArm(doll.NearArm, doll.NearShoulder, doll.WeaponInNearHand, 0); break;
            case Layer.Legs:
                AddLeg("B", Doll.FarHip, .14f);
                AddLeg("F", Doll.NearHip, 0);
                break;
            case Layer.Torso: Part("neck", "body", doll.DrawNeck); break;
            case Layer.Face: AddFace(); break;
            case Layer.Hat: OnHead("brows", "rest", paper => doll.Face.DrawBrows(paper, doll.Face.Rest, .5f)); break;
        }
        AddPieces(layer);
    }

    // Neighbouring sheets without a swing of their own share one part.
    void AddPieces(Layer layer)
    {
        // Still groups and swinging pieces share this counter, which keeps names unique within a
        // layer: two still sheets, a swinging one and a still one become numbers 1, 2 and 3.
        var number = 0;
        var still = new List<Piece>();
        void Flush()
        {
            if (still.Count == 0) return;
            // The copy belongs to the drawing lambda; the list itself is cleared and filled again
            // for the next group.
            var sheets = still.ToArray();
            // The first sheet decides the bone for the whole group.
            Part($"{layer}{++number}", sheets[0].OnHead ? "head" : "body", paper =>
            {
                foreach (var piece in sheets) doll.DrawPiece(paper, piece, 0);
            });
            still.Clear();
        }
        foreach (var piece in MergeSkirts(doll.Pieces.Where(piece => piece.Layer == layer)))
        {
            if (piece.Swing == null)
            {
                still.Add(piece);
                continue;
            }
            // The still sheets collected so far must get their slot before the swinging piece, or
            // they would change places with it.
            Flush();
            if (piece.Swing.Strip) AddCloth($"{layer}{++number}", piece, piece.Swing);
            else AddStiff($"{layer}{++number}", piece, piece.Swing);
        }
        Flush();
    }

    // Overlapping sheets of one skirt bend as one.
    static IEnumerable<Piece> MergeSkirts(IEnumerable<Piece> pieces)
    {
        Piece? last = null;
        foreach (var piece in pieces)
        {
            // Only neighbours merge. Skirt sheets A and B of equal Hertz followed by a still sheet
            // C come out as AB and C; with C between them, A and B stay apart.
            if (last is { Swing: { Level: > 0 } below } && piece.Swing is { Level: > 0 } above && below.Hertz == above.Hertz)
            {
                // Both delegates are taken before last is replaced. A lambda that read last.Draw
                // itself would end up calling itself without end.
                Action<Paper> first = last.Draw, second = piece.Draw;
                // Everything but the drawing and Covers comes from the lower sheet, including the
                // rest of its swing.
                last = last with
                {
                    Swing = below with { Covers = below.Covers || above.Covers },
                    Draw = paper =>
                    {
                        first(paper);
                        second(paper);
                    },
                };
                continue;
            }
            if (last != null) yield return last;
            last = piece;
        }
        if (last != null) yield return last;
    }

    /// <summary>
    /// Adds one bone at the pivot, with a spring towards the tip, and hangs the whole piece on it
    /// unbent.
    /// </summary>
    void AddStiff(string name, Piece piece, Swing swing)
    {
        var bone = FreeName(swing.Bone);
        var (pivot, tip) = (swing.Pivot, swing.Tip);
        Bone(bone, piece.OnHead ? "head" : "body", pivot.X, pivot.Y, spring: new RigSpring(tip.X, tip.Y, swing.Hertz, swing.Damping, swing.Hang, swing.Limit));
        Part(name, bone, paper => doll.DrawPiece(paper, piece, 0));
    }

    // Two bones, split at a tenth and at the middle of the height. The upper end stays with the body.
    void AddCloth(string name, Piece piece, Swing swing)
    {
        var owner = piece.OnHead ? "head" : "body";
        var draft = new RigSlot(name, owner);
        // The draft slot only collects the pictures. The strip needs the drawn box, so the final
        // slot can be made only after this and takes over the draft's Pics.
        var box = sheet.Add(draft, name, paper => doll.DrawPiece(paper, piece, 0));
        // Returning here leaves no bones behind for a piece that drew nothing.
        if (box.IsEmpty) return;
        var skirt = swing.Level > 0;
        var rows = skirt ? SkirtRows : HairRows;
        var middle = skirt ? Doll.Hip.X : box.MidX;
        // A skirt gets the heights of all its sheets together, not those of its own box, so a
        // short petticoat bends at the same places as the skirt over it.
        var bones = skirt ? SkirtBones(swing) : ClothBones(swing, owner, middle, box.Top, box.Bottom);
        rig.Slots.Add(new RigSlot(name, owner)
        {
            Pic = name,
            Pics = draft.Pics,
            Strip = new RigStrip
            {
                Line = [new(owner, middle, bones.Top), new(bones.First, middle, bones.Split), new(bones.Second, middle, bones.Half),
                    new(bones.Second, middle, bones.Foot)],
                Columns = swing.Level > 0 ? 7 : 3, Rows = rows, Soft = true, Level = swing.Level,
                CoverRadius = swing.Covers ? 27 : 0,
                Cover = swing.Covers ? ["thighB", "shinB", "footB", "thighF", "shinF", "footF"] : [],
                Paper = swing.Covers ? sheet.Edges(rows) : [],
                Most = swing.Covers ? 2.3f : 1,
                Floor = skirt && bones.Foot > 800 ? 946 : null,
            },
        });
    }

    /// <summary>
    /// Names of the two bones of a cloth, and the heights at which its strip starts, leaves the
    /// owner, passes to the second bone and ends.
    /// </summary>
    sealed record Bones(string First, string Second, float Top, float Split, float Half, float Foot);

    Bones ClothBones(Swing swing, string owner, float x, float top, float foot)
    {
        var first = FreeName(swing.Bone);
        // The pair differs only in its last digit: hairb1 goes with hairb2. FreeName tests just
        // the first name, and the second follows from it.
        var second = first.TrimEnd('1') + 2;
        // Cloth from 500 to 900 splits at 540 and passes to the second bone at 708.
        float height = foot - top, split = top + height * .1f, half = top + height * .52f;
        Bone(first, owner, x, split, spring: new RigSpring(x, half, swing.Hertz, swing.Damping, swing.Hang, swing.Limit));
        // The lower half swings faster and with less damping than the upper one, and goes a little
        // further, so it trails behind instead of moving as one board.
        Bone(second, first, x, half, spring: new RigSpring(x, foot, swing.Hertz * 1.25f, swing.Damping * .85f, swing.Hang * .3f, swing.Limit * 1.1f));
        return new(first, second, top, split, half, foot);
    }

    // Petticoats share the bones of their skirt.
    Bones SkirtBones(Swing swing)
    {
        // The first sheet that asks sets damping, hang and limit for the others of its Hertz.
        if (skirts.TryGetValue(swing.Hertz, out var bones)) return bones;
        var whole = SKRect.Empty;
        // Goes through the pieces of all layers, since sheets of one skirt may lie in different
        // ones.
        foreach (var piece in doll.Pieces.Where(piece => piece.Swing is { Level: > 0 } other && other.Hertz == swing.Hertz))
        {
            // A throwaway sheet at a tenth of the size is enough to measure, and keeps these
            // drawings out of the texture.
            using var rough = new PartSheet(.1f);
            var box = rough.Add(new RigSlot("", ""), "", paper => doll.DrawPiece(paper, piece, 0), false);
            // The first box replaces the empty one. A union with it would stretch the skirt to the
            // origin.
            whole = whole.IsEmpty ? box : SKRect.Union(whole, box);
        }
        return skirts[swing.Hertz] = ClothBones(swing, "body", Doll.Hip.X, whole.Top, whole.Bottom);
    }

    /// <summary>
    /// Returns the first unused name ending in 1. For the wish hair that is hair1, then hairb1,
    /// then hairc1; the letter a is never used.
    /// </summary>
    string FreeName(string wish)
    {
        for (var i = 0; ; i++)
        {
            var name = (i == 0 ? wish : wish + (char)('a' + i)) + 1;
            if (rig.Bones.All(bone => bone.Name != name)) return name;
        }
    }

    /// <summary>
    /// The hand is added before the sleeve, and the thing comes before both or after both,
    /// depending on ThingInFront. The thing isn't darkened with the arm.
    /// </summary>
    void AddArm(Arm arm, SKPoint shoulder, bool weapon, float dark)
    {
        var name = weapon ? "W" : "S";
        void Things()
        {
            if (arm.Thing == null) return;
            var grip = shoulder.Y + (Arm.Upper + Arm.Lower) * arm.Length + Arm.Grip;
            Part(name + "T", weapon ? "P" : "Q", paper => paper.At(shoulder.X, grip, () => arm.Thing(paper)));
        }
        if (!arm.ThingInFront) Things();
        var wrist = shoulder.Y + (Arm.Upper + Arm.Lower) * arm.Length;
        var hand = Part(name + "H", name + 2, paper => paper.At(shoulder.X, wrist, () => arm.DrawHand(paper, doll.Face.Skin, dark)));
        // An empty hand opens when the arm is thrown up.
        if (arm.Thing == null)
            sheet.Add(hand, "up", paper => paper.At(shoulder.X, wrist, () => arm.DrawHand(paper, doll.Face.Skin, dark, Hand.Open)));
        var elbow = shoulder.Y + Arm.Upper * arm.Length;
        Strip(name + "A", name + 1, paper => paper.At(shoulder.X, shoulder.Y, () => arm.DrawSleeve(paper, 0, 0, dark)),
            shoulder.X, name + 1, elbow, name + 2, 13);
        if (arm.ThingInFront) Things();
    }

    void AddLeg(string side, SKPoint hip, float dark)
    {
        // Hidden legs lose only their strip. Feet may still show under a gown, so the boot is
        // decided separately.
        if (!doll.Leg.Hidden)
            Strip("leg" + side, "thigh" + side, paper => paper.At(hip.X, hip.Y, () => doll.Leg.DrawStrip(paper, dark)),
                hip.X, "thigh" + side, hip.Y + Leg.Thigh, "shin" + side, 9);
        if (doll.Leg.Feet) Part("boot" + side, "foot" + side, paper =>
            paper.At(hip.X, hip.Y + Leg.Thigh + Leg.Shin, () => doll.Leg.DrawFoot(paper, dark)), false);
    }

    // Adds a limb: one strip that bends at the joint in its middle.
    void Strip(string name, string owner, Action<Paper> draw, float x, string upper, float joint, string lower, int rows)
    {
        // As in AddCloth, a draft is drawn first, because the ends of the line come from the box.
        var draft = new RigSlot(name, owner);
        var box = sheet.Add(draft, name, draw);
        rig.Slots.Add(new RigSlot(name, owner)
        {
            Pic = name,
            Pics = draft.Pics,
            Strip = new RigStrip
            {
                Line = [new(upper, x, box.Top), new(lower, x, joint), new(lower, x, box.Bottom)], Columns = 3,
                Rows = rows, Round = 32
            },
        });
    }

    void AddFace()
    {
        Part("head", "head", paper => doll.OnHead(paper, () => doll.Face.DrawHead(paper, doll.HasEar), 0));
        OnHead("face", "rest", paper => doll.Face.DrawFeatures(paper, doll.Face.Rest));
        // The lids cover the face of any mood.
        OnHead("lids", "shut", doll.Face.DrawLids).Pic = null;
    }

    /// <summary>Adds a picture for each mood that the clips name.</summary>
    void AddMoods(string name, Action<Paper, Mood> draw)
    {
        // The slot must have been added with its layer, Face or Hat, before this runs.
        var slot = rig.Slots.Find(slot => slot.Name == name)!;
        // Gathers the names from the slot's picture track in all clips, so a mood that no clip
        // uses takes no room in the texture. The resting picture was drawn with the slot and is
        // skipped.
        foreach (var mood in rig.Clips.Values.SelectMany(clip => clip.Keys.GetValueOrDefault(name + ".pic") ?? []).Select(key => key.Name!).Distinct())
            if (!slot.Pics.ContainsKey(mood) && mood != "rest")
                sheet.Add(slot, mood, paper => doll.OnHead(paper, () => draw(paper, doll.Face.Mood(mood)), 0), false);
    }

    RigSlot OnHead(string name, string picture, Action<Paper> draw)
    {
        var slot = new RigSlot(name, "head");
        sheet.Add(slot, picture, paper => doll.OnHead(paper, () => draw(paper), 0), false);
        rig.Slots.Add(slot);
        return slot;
    }

    /// <summary>
    /// Adding a picture sets Pic. If it is still null, the slot stays out of the rig, but it is
    /// returned all the same.
    /// </summary>
    RigSlot Part(string name, string bone, Action<Paper> draw, bool rim = true)
    {
        var slot = new RigSlot(name, bone);
        sheet.Add(slot, name, draw, rim);
        if (slot.Pic != null) rig.Slots.Add(slot);
        return slot;
    }
}
