namespace Engine;

/// <summary>A rig prepared for playing, with indices instead of names. Throws if the rig's data doesn't fit together.</summary>
sealed class RigPlan
{
    public const int MostRows = 32, MostColumns = 16, MostBones = 256, MostSlots = 512;

    /// <summary>The values of a pose: r, x, y, sx, sy of every bone, then a, r, g, b of every slot.</summary>
    public const int BoneValues = 5, SlotValues = 4;
    public static readonly string[] BoneFields = ["r", "x", "y", "sx", "sy"], SlotFields = ["a", "cr", "cg", "cb"];

    public readonly BonePlan[] Bones;
    public readonly LegPlan[] Legs;
    public readonly SlotPlan[] Slots;
    public readonly float[] Rest;
    public readonly float Scale, Mix;
    readonly Dictionary<string, int> bones = [], slots = [];
    readonly Dictionary<string, ClipPlan> clips = [];

    /// <summary>Replaces a missing rig: it has no pictures, but its clips still end.</summary>
    public static readonly RigPlan Nothing = new(new RigModel { Bones = { new RigBone("root", null, 0, 0) } });

    public RigPlan(RigModel rig)
    {
        Require(rig.Scale > 0 && float.IsFinite(rig.Scale), "scale", "must be above 0");
        Require(rig.Mix >= 0 && rig.Mix <= 10, "mix", "must be 0 to 10 seconds");
        Require(rig.Bones.Count is > 0 and <= MostBones, "bones", $"needs 1 to {MostBones} of them");
        Require(rig.Bones[0].Name == "root", "bones", "the first one is \"root\"");
        Require(rig.Slots.Count <= MostSlots, "slots", $"more than {MostSlots}");
        Scale = rig.Scale;
        Mix = rig.Mix;

        Rest = new float[rig.Bones.Count * BoneValues + rig.Slots.Count * SlotValues];
        Bones = new BonePlan[rig.Bones.Count];
        for (var i = 0; i < Bones.Length; i++)
        {
            var bone = rig.Bones[i];
            var place = $"bone {bone.Name}";
            // Only earlier bones can be found here, so parents must come first and there can be no cycles.
            var parent = bone.Parent == null ? 0 : Bone(bone.Parent, place);
            Bones[i] = new BonePlan(new Vector2(bone.X, bone.Y), parent, bone.Turn == null ? parent : Bone(bone.Turn, place), bone.Spring);
            Require(bones.TryAdd(bone.Name, i), place, "is defined twice");
            Require(bone.Rest.Length == BoneValues, place, $"rest has {BoneValues} values");
            Require(bone.Spring is not { } s || s.Hertz is > 0 and <= 15 && s.Damping is >= 0 and <= 2 && s.Limit > 0,
                place, "a spring has 0 to 15 hertz, damping from 0 to 2 and a limit");
            Require(bone.Spring is not { } tip || tip.TipX != bone.X || tip.TipY != bone.Y, place, "the spring's tip lies on the pivot");
            bone.Rest.CopyTo(Rest, i * BoneValues);
        }
        Legs = [.. rig.Legs.Select(leg => new LegPlan(Bone(leg.Thigh, "ik"), Bone(leg.Shin, "ik"), Bone(leg.Foot, "ik"), leg.Left, Bones))
            .OrderBy(leg => leg.Last)];

        for (var i = 0; i < rig.Slots.Count; i++) Require(slots.TryAdd(rig.Slots[i].Name, i), $"slot {rig.Slots[i].Name}", "is defined twice");
        Slots = [.. rig.Slots.Select(slot => new SlotPlan(slot, this))];
        for (var i = 0; i < Slots.Length; i++) rig.Slots[i].Color.CopyTo(Rest, Bones.Length * BoneValues + i * SlotValues);

        foreach (var (name, clip) in rig.Clips) clips.Add(name, new ClipPlan(name, clip, this));
    }

    /// <summary>Returns a clip. If it is missing, an empty one takes its place, so that it still ends.</summary>
    public ClipPlan Clip(string name) => clips.GetValueOrDefault(name) ?? new ClipPlan(name, Missing, this);

    static readonly RigClip Missing = new(.5f) { Events = { new RigEvent(.25f, "") } };

    public int FindBone(string name) => bones.GetValueOrDefault(name, -1);
    public int FindSlot(string name) => slots.GetValueOrDefault(name, -1);

    public int Bone(string name, string place) =>
        bones.TryGetValue(name, out var bone) ? bone : throw new InvalidDataException($"{place}: there is no bone \"{name}\" before it");

    /// <summary>Throws if a picture lies outside the rig's texture.</summary>
    public void CheckTexture(float width, float height)
    {
        foreach (var slot in Slots)
            for (var i = 0; i < slot.Pics.Length; i++)
                Require(slot.Pics[i].LowerRight is var end && end.X <= width && end.Y <= height, $"slot {slot.Name}, picture {slot.PicNames[i]}",
                    $"lies outside the texture of {width} x {height}");
    }

    public static void Require(bool fine, string place, string what)
    {
        if (!fine) throw new InvalidDataException($"{place}: {what}");
    }
}

/// <summary>Parent 0 is the root, which stands for the frame itself. Turn is the bone whose rotation is applied.</summary>
readonly record struct BonePlan(Vector2 Pivot, int Parent, int Turn, RigSpring? Spring);
