using System.Runtime.CompilerServices;

namespace Engine;

/// <summary>
/// A paper figure, an effect or a movie: bones, the pictures attached to them, and clips. It is stored in an archive as
/// NAME.png (the texture) and NAME.rig.json:
/// <code>
/// { "scale": 0.42,                          texture pixels for one unit of the frame
///   "mix": 0.08,                            seconds from the last pose into a new clip; 0 for effects and curtains
///   "bones": [                              parents first; the first one, "root", carries size, jumps and mirroring
///     { "name": "root", "x": 485, "y": 950 },
///     { "name": "W2", "parent": "W1",       if left out, it is attached to the frame itself, like the children of root
///       "x": 440, "y": 536,                 its pivot in the frame
///       "turn": "body",                     takes the rotation of this bone in place of its parent's
///       "rest": [128, 0, 0, 1, 1],          r, x, y, sx, sy without a clip; what is left out at the end is 0, 0, 0, 1, 1
///       "spring": [520, 700, 1.5, 0.3, 0.5, 26] } ],    tip x, tip y, hertz, damping, hang, limit in degrees
///   "ik": [ ["thighF", "shinF", "footF", 1] ],          1: the knee points left, -1: right
///   "slots": [                              in drawing order, the lowest first
///     { "name": "face", "bone": "head",
///       "pic": "rest",                      shown by default; left out: nothing
///       "pics": { "rest": [2, 2, 80, 60, 450.5, 300] },        x, y, w, h in the texture; left, top in the frame
///       "color": [1, 1, 1, 1] },            a, r, g, b
///     { "name": "skirt", "bone": "hip", "pic": "skirt", "pics": { … },         a strip: see RigStrip for its members
///       "line": ["hip", 490, 660, "skirt1", 490, 684, "skirt2", 490, 782, "skirt2", 490, 890], "mesh": [3, 7], "soft": true } ],
///   "clips": {
///     "attack": { "length": 0.9, "loop": false,
///       "keys": { "body.r": [[0, -3], [0.36, -18, "i"]],       time, value, ease into this key (i o b l h, none: smooth)
///                 "face.pic": [[0, "rest"]],                   "~": the default picture
///                 "sleeve.z": [[0, "~"], [0.3, "head"]] },     drawn right after that slot; "~": at its own place
///       "events": [[0.38, "hit"]] } } }
/// </code>
/// Units are pixels of the frame that the figure was drawn in, y downwards; angles are degrees clockwise, times are seconds.
/// Keys end in bone.r .x .y .sx .sy or in slot.a .cr .cg .cb .pic .z; angles and places are whole values, not differences from the rest.
/// </summary>
public sealed class RigModel
{
    /// <summary>The name of its file, for the log.</summary>
    public string Name { get; init; } = "";

    public float Scale { get; set; } = 1;
    public float Mix { get; set; } = .08f;
    public List<RigBone> Bones { get; init; } = [];
    public List<RigLeg> Legs { get; init; } = [];
    public List<RigSlot> Slots { get; init; } = [];
    public Dictionary<string, RigClip> Clips { get; init; } = [];

    /// <summary>The texture that contains the pictures of all slots.</summary>
    public Picture? Texture { get; set; }

    /// <summary>The area that the rig covers at rest, relative to the point where it stands, y upwards.</summary>
    public Area Bounds
    {
        get
        {
            if (Bones.Count == 0) return default;
            var (root, side) = (Bones[0], Bones[0].Rest[3] < 0 ? -1 : 1);
            var room = new Area();
            foreach (var slot in Slots)
            {
                if (slot.Pic is not { } pic || !slot.Pics.TryGetValue(pic, out var shown)) continue;
                var one = new Vector2((shown.Left - root.X) * side, root.Y - shown.Top);
                var other = one + new Vector2(shown.Width * side, -shown.Height) / Scale;
                room = new(Vector2.Min(room.Min, Vector2.Min(one, other)), Vector2.Max(room.Max, Vector2.Max(one, other)));
            }
            return room;
        }
    }

    static readonly ConditionalWeakTable<Archive, Dictionary<string, RigModel?>> known = [];

    /// <summary>
    /// Returns a rig of an archive, which is read only once. It can be played at once and becomes visible when its texture is loaded. If it is
    /// missing or damaged, that is logged and null is returned, which <see cref="RigPlayer"/> accepts.
    /// </summary>
    public static RigModel? Load(Archive archive, string name) => Load(archive, name, rig => Pictures.Load(archive, name, texture =>
    {
        if (!archive.Closed) rig.CheckTexture(texture);
    }));

    /// <summary>Returns a rig of the theme. Its texture is loaded when it is first drawn.</summary>
    public static RigModel? Find(string name)
    {
        if (Pictures.ArchiveOf(name) is { } archive) return Load(archive, name, _ => Pictures.Get(name));
        Log.ErrorOnce($"the theme has no rig {name}");
        return null;
    }

    /// <summary>The theme's rig of that name.</summary>
    public static RigModel Parse(string name) => Find(name) ?? throw new FormatException($"no rig {name}");

    static RigModel? Load(Archive archive, string name, Func<RigModel, Picture> texture)
    {
        var rigs = known.GetOrCreateValue(archive);
        if (rigs.TryGetValue(name, out var rig)) return rig;
        var file = name + ".rig.json";
        try
        {
            if (archive.Read(file) is { } json)
            {
                rig = RigReader.Read(json, file);
                rig.Texture = texture(rig);
            }
            else Log.ErrorOnce($"the archive {archive.Path} has no rig {name}");
        }
        catch (InvalidDataException fault)
        {
            Log.ErrorOnce($"{archive.Path}: {fault.Message}");
        }
        return rigs[name] = rig;
    }

    /// <summary>Whether loading the texture has finished, even if it failed.</summary>
    public bool Ready
    {
        get
        {
            // Reading Picture.Texture loads a picture of the theme.
            _ = Texture?.Texture;
            return Texture?.Ready != false;
        }
    }

    void CheckTexture(Picture texture)
    {
        try
        {
            Plan.CheckTexture(texture.Width, texture.Height);
        }
        catch (InvalidDataException fault)
        {
            Log.ErrorOnce($"{Name}: {fault.Message}");
            Texture = null;
        }
    }

    RigPlan? plan;

    /// <summary>Created when the rig is first played; later changes have no effect.</summary>
    internal RigPlan Plan => plan ??= new RigPlan(this);
}

/// <summary>A leg: two bones that reach for a third one. The knee points left, or right if <paramref name="Left"/> is false.</summary>
public sealed record RigLeg(string Thigh, string Shin, string Foot, bool Left = true);
