/*
 * Checks a clip against a rig and replaces the names in its tracks with indices. The constructor
 * splits each track name into owner and field, looks both up in the rig and sorts the track into
 * numbers, pictures or drawing order. An unknown target throws, so a finished plan has a place in
 * the rig for each track.
 */
namespace Engine;

/// <summary>A clip with its tracks as plain arrays.</summary>
sealed class ClipPlan
{
    public readonly string Name;
    public readonly float Length;
    public readonly KeyTrack[] Values;
    public readonly NameTrack[] Pictures, Order;
    public readonly RigEvent[] Events;

    public ClipPlan(string name, RigClip clip, RigPlan rig)
    {
        var place = $"clip {name}";
        // A loop shorter than a step would end several times within it.
        RigPlan.Require(clip.Length is >= 1 / 60f and <= 3600, place, "lasts less than a frame or more than an hour");
        (Name, Length) = (name, clip.Length);
        var values = new List<KeyTrack>();
        var pictures = new List<NameTrack>();
        var order = new List<NameTrack>();
        foreach (var (track, keys) in clip.Keys)
        {
            var at = $"{place}, {track}";
            RigPlan.Require(keys.Count > 0, at, "has no keys");
            // Ascending times are what KeyTrack.Find relies on. Equal times pass and make a jump,
            // as the search stops at the last of them.
            for (var i = 0; i < keys.Count; i++)
                RigPlan.Require(keys[i].Time >= (i == 0 ? 0 : keys[i - 1].Time) && keys[i].Time <= Length + .001f, at, $"key {i + 1} is out of time");

            var dot = track.LastIndexOf('.');
            // "body.r" gives "body" and "r"; without a dot the owner is empty and the field is the
            // whole name.
            string owner = track[..Math.Max(dot, 0)], field = track[(dot + 1)..];
            int bone = rig.FindBone(owner), slot = rig.FindSlot(owner);
            int boneField = Array.IndexOf(RigPlan.BoneFields, field), slotField = Array.IndexOf(RigPlan.SlotFields, field);
            // Bones come first in the numbering, then slots: field 1 of bone 2 is 2 * BoneValues +
            // 1.
            if (bone >= 0 && boneField >= 0)
                values.Add(new KeyTrack(bone * RigPlan.BoneValues + boneField, keys, clip));
            else if (slot >= 0 && slotField >= 0)
                values.Add(new KeyTrack(rig.Bones.Length * RigPlan.BoneValues + slot * RigPlan.SlotValues + slotField, keys, clip));
            else if (slot >= 0 && field == "pic")
                pictures.Add(new NameTrack(slot, keys, rig.Slots[slot].Find));
            else if (slot >= 0 && field == "z")
                order.Add(new NameTrack(slot, keys, rig.FindSlot));
            else
                throw new InvalidDataException($"{at}: there is no such bone, slot or value");
            var named = field is "pic" or "z";
            RigPlan.Require(keys.All(key => key.Name != null == named), at, "has names for numbers, or numbers for names");
        }
        (Values, Pictures, Order) = ([.. values], [.. pictures], [.. order]);
        // The sort is stable, so events at the same time keep their order.
        Events = [.. clip.Events.OrderBy(clipEvent => clipEvent.Time)];
        foreach (var clipEvent in Events)
            RigPlan.Require(clipEvent.Time >= 0 && clipEvent.Time <= Length, place, $"event {clipEvent.Name} is out of time");
    }
}
