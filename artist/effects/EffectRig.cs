using System.Text;
using Engine;

namespace MirelQuorin.Artist;

/// <summary>
/// Builds the rig of an effect: bones round the effect's position (0,0), pictures attached to them,
/// and clips in the notation of <see cref="ClipText"/>, line by line.
/// </summary>
sealed class EffectRig : IDisposable
{
    readonly PartSheet sheet;
    readonly RigModel rig;
    readonly StringBuilder clips = new();
    readonly List<(RigSlot Slot, RigSlot Like, float X, float Y)> sharedSlots = [];
    readonly HashSet<RigSlot> empty = [];

    /// <param name="frame">Width and height of an area that contains every part as drawn.</param>
    /// <param name="scale">Pixels of the texture for one of the canvas.</param>
    public EffectRig(int frame = 800, float scale = 1)
    {
        sheet = new PartSheet(scale, frame, frame / 2f);
        rig = new RigModel { Scale = scale, Mix = 0 };
        Bone("root");
    }

    /// <summary>Adds a bone with its pivot and its values without a clip: r, x, y, sx, sy (by default 0, 0, 0, 1, 1).</summary>
    public void Bone(string name, float x = 0, float y = 0, string? parent = null, float[]? rest = null, RigSpring? spring = null) =>
        rig.Bones.Add(new RigBone(name, parent, x, y) { Rest = rest ?? [0, 0, 0, 1, 1], Spring = spring });

    /// <summary>Adds a picture and its own bone, both with the same name.</summary>
    public void Part(string name, Action<Paper> draw, float x = 0, float y = 0, string? parent = null, float[]? rest = null, bool rim = false)
    {
        Bone(name, x, y, parent, rest);
        Slot(name, name, draw, rim);
    }

    public RigSlot Slot(string name, string bone, Action<Paper> draw, bool rim = false, RigStrip? strip = null)
    {
        var slot = new RigSlot(name, bone) { Strip = strip };
        rig.Slots.Add(slot);
        sheet.Add(slot, name, draw, rim);
        return slot;
    }

    /// <summary>Adds a slot for one of several pictures. It is empty until a clip or the game chooses one.</summary>
    public RigSlot Choice(string name, string bone, IEnumerable<(string Name, Action<Paper> Draw)> pictures, bool rim = false)
    {
        var slot = new RigSlot(name, bone);
        rig.Slots.Add(slot);
        foreach (var (picture, draw) in pictures) sheet.Add(slot, picture, draw, rim);
        empty.Add(slot);
        return slot;
    }

    /// <summary>Adds another picture to a slot.</summary>
    public void Add(RigSlot slot, string picture, Action<Paper> draw, bool rim = false) => sheet.Add(slot, picture, draw, rim);

    /// <summary>Adds a slot with the same pictures as another one, without copying them.</summary>
    public RigSlot SharedSlot(string name, string bone, RigSlot other, float x = 0, float y = 0, RigStrip? strip = null)
    {
        var slot = new RigSlot(name, bone) { Strip = strip };
        rig.Slots.Add(slot);
        sharedSlots.Add((slot, other, x, y));
        if (empty.Contains(other)) empty.Add(slot);
        return slot;
    }

    /// <summary>Adds a line of the clips. "bone.size" stands for its sx and its sy. Numbers are rounded, since the notation has no exponents.</summary>
    public void Clip(FormattableString text)
    {
        var line = string.Format(text.Format, [.. text.GetArguments().Select(value => value is float number ? MathF.Round(number, 3) : value)]);
        if (line.Contains(".size ")) clips.AppendLine(line.Replace(".size ", ".sx "));
        clips.AppendLine(line.Replace(".size ", ".sy "));
    }

    /// <summary>Adds a whole clip that was written elsewhere. All its bones must exist.</summary>
    public void Clip(ClipText clip) => rig.Clips[clip.Title] = clip.For(rig);

    /// <summary>Throws a scrap: it flies most of the way quickly, then sinks and turns on its edge.</summary>
    public void Fly(string bone, float angle, float far, float from, float to, float spin = 200, float sink = 40)
    {
        var (sin, cos) = MathF.SinCos(angle * MathF.PI / 180);
        float fast = from + (to - from) * .4f, late = from + (to - from) * .75f;
        Clip($"{bone}.x 0:0 {from}:0 {fast}:{cos * far * .82f}o {to}:{cos * far}o");
        Clip($"{bone}.y 0:0 {from}:0 {fast}:{sin * far * .82f}o {to}:{sin * far + sink}i");
        Clip($"{bone}.r 0:{angle} {from}:{angle} {to}:{angle + spin}o");
        Clip($"{bone}.sx 0:0 {from}:1h {fast}:1 {late}:.3 {to}:0");
        Clip($"{bone}.sy 0:0 {from}:1h {late}:1 {to}:.5");
    }

    public void Save(DrawnArchive archive, string name)
    {
        using var texture = sheet.Pack();
        foreach (var (slot, like, x, y) in sharedSlots)
        {
            foreach (var (picture, place) in like.Pics) slot.Pics[picture] = place with { Left = place.Left + x, Top = place.Top + y };
            slot.Pic = like.Pic;
        }
        foreach (var slot in empty) slot.Pic = null;
        foreach (var (title, clip) in ClipText.Read(clips.ToString())) rig.Clips[title] = clip.For(rig);
        archive.Add(name, texture);
        archive.Add(name + ".rig.json", Encoding.UTF8.GetString(RigWriter.Write(rig)));
    }

    public void Dispose() => sheet.Dispose();
}
