/*
 * Prepares a slot for use by index: names are looked up once, and data that doesn't fit is refused
 * while the plan is built. PicNames and Pics run in parallel, so an index from Find or
 * FindOrDefault counts for both, and -1 means that there is no picture.
 */
namespace Engine;

sealed class SlotPlan
{
    public readonly string Name;
    public readonly int Bone, Default = -1;
    public readonly string[] PicNames;
    public readonly PicPlan[] Pics;
    public readonly StripPlan? Strip;

    public SlotPlan(RigSlot slot, RigPlan rig)
    {
        var place = $"slot {slot.Name}";
        Name = slot.Name;
        Bone = rig.Bone(slot.Bone, place);
        // Keys and Values of an unchanged dictionary come in the same order, which keeps the two
        // arrays in step.
        PicNames = [.. slot.Pics.Keys];
        Pics = [.. slot.Pics.Values.Select(pic => new PicPlan(pic, rig.Scale))];
        RigPlan.Require(slot.Color.Length == RigPlan.SlotValues, place, "color has a, r, g and b");
        for (var i = 0; i < Pics.Length; i++)
            RigPlan.Require(slot.Pics[PicNames[i]] is { X: >= 0, Y: >= 0, Width: > 0, Height: > 0 },
                $"{place}, picture {PicNames[i]}", "has no place in the texture");
        if (slot.Pic != null)
        {
            Default = Find(slot.Pic);
            RigPlan.Require(Default >= 0, place, $"its default picture \"{slot.Pic}\" is missing");
        }
        // The strip takes its top and bottom from the default picture, or from the first one if no
        // default is named.
        var drawn = Pics.Length > 0 ? Pics[Math.Max(Default, 0)] : default;
        if (slot.Strip != null) Strip = new StripPlan(slot.Strip, rig, drawn.Min.Y, drawn.Max.Y, place);
    }

    /// <summary>Returns the index of a picture; -1 if there is none of that name.</summary>
    public int Find(string name) => Array.IndexOf(PicNames, name);

    /// <summary>Like <see cref="Find"/>, but returns the default picture if there is none of that name.</summary>
    public int FindOrDefault(string name) => Find(name) is var found and >= 0 ? found : Default;
}
