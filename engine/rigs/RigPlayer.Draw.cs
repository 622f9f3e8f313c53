using Microsoft.Xna.Framework.Graphics;

namespace Engine;

// From the bones to the batch.
public sealed partial class RigPlayer
{
    const int None = -1, Unchosen = -2;
    // Who moves farther than this from one picture to the next was put there, not carried.
    const float Carried = 400;

    /// <summary>How far the shadow falls to the lower right, in the frame's units.</summary>
    const float Near = 5, Far = 10;
    static readonly Color ShadowInk = new(14, 7, 17);

    int[] keyed = [], chosen = [], after = [], order = [];
    bool[] hidden = [];
    Picture?[] others = [];
    VertexPositionColorTexture[] quads = [];
    Texture2D? quadPage;
    int corners;
    bool reordered, placed;
    Vector2 lastPlace;

    void ResetPictures()
    {
        var count = plan.Slots.Length;
        (keyed, chosen, after, order) = (new int[count], new int[count], new int[count], new int[count]);
        (hidden, others, quads) = (new bool[count], new Picture?[count], new VertexPositionColorTexture[count * 4]);
        for (var i = 0; i < count; i++) (chosen[i], order[i]) = (Unchosen, i);
        (reordered, placed) = (false, false);
        RestPictures();
    }

    void RestPictures()
    {
        Array.Fill(keyed, None);
        Array.Fill(after, None);
    }

    /// <summary>Shows one of the slot's pictures whatever the clips say. No name: nothing; "~": what the clips say.</summary>
    public void SetPicture(string slot, string? name)
    {
        if (Slot(slot) is var index and >= 0)
            chosen[index] = name == null ? None : name == RigKey.Own ? Unchosen : plan.Slots[index].FindOrDefault(name);
    }

    /// <summary>Shows a picture from elsewhere in the place of the slot's own; nothing: its own again.</summary>
    public void Exchange(string slot, Picture? picture)
    {
        if (Slot(slot) is var index and >= 0) others[index] = picture;
    }

    public void Hide(string slot, bool hide = true)
    {
        if (Slot(slot) is var index and >= 0) hidden[index] = hide;
    }

    /// <summary>Where the middle of a slot's picture lies on the canvas if the rig stands at <paramref name="place"/>.</summary>
    public Vector2? SlotPlace(string slot, in Matrix3x2 place)
    {
        if (Slot(slot) is not (var index and >= 0) || plan.Slots[index] is not { Pics.Length: > 0 } found) return null;
        if (stale) Pose(0);
        return Vector2.Transform(found.Pics[Math.Max(Shown(index), 0)].Middle, bones[found.Bone] * Stage(place));
    }

    /// <summary>Where the pivot of a bone lies on the canvas if the rig stands at <paramref name="place"/>.</summary>
    public Vector2? BonePlace(string bone, in Matrix3x2 place)
    {
        if (plan.FindBone(bone) is not (var index and >= 0)) return null;
        if (stale) Pose(0);
        return Vector2.Transform(plan.Bones[index].Pivot, bones[index] * Stage(place));
    }

    /// <summary>The name of the picture that a slot shows; "" for none.</summary>
    internal string PictureIn(string slot) =>
        Slot(slot) is var index and >= 0 && Shown(index) is var picture and >= 0 ? plan.Slots[index].PicNames[picture] : "";

    /// <summary>The pictures that were chosen, whatever the clips say, by their slots.</summary>
    internal IEnumerable<(string Slot, string Picture)> Chosen =>
        from slot in chosen.Index() where slot.Item >= 0 select (plan.Slots[slot.Index].Name, plan.Slots[slot.Index].PicNames[slot.Item]);

    int Slot(string name)
    {
        var slot = plan.FindSlot(name);
        if (slot < 0 && Data != null) Log.ErrorOnce($"{Data.Name}: there is no slot {name}");
        return slot;
    }

    /// <summary>The number of the picture that a slot shows.</summary>
    int Shown(int slot) => chosen[slot] != Unchosen ? chosen[slot] : keyed[slot] >= 0 ? keyed[slot] : plan.Slots[slot].Default;

    /// <summary>Draws the rig with the pivot of its root on the origin of <paramref name="place"/>; a tint without alpha adds its light.</summary>
    /// <param name="shadow">How dark the shadow is that it throws on what stands behind it.</param>
    public void Draw(Batch batch, in Matrix3x2 place, Color tint, float shadow = 0)
    {
        if (stale) Pose(0);
        FeelMovement(place);
        if (Data is not { Ready: true, Texture: { } texture }) return;
        Arrange();
        var stage = Stage(place);
        if (shadow > 0)
        {
            // Two thin ones make a soft edge. Where parts lie on each other they would be too dark, but there the figure itself covers them.
            var size = Math.Abs(place.M22);
            foreach (var way in new[] { Near, Far })
                Draw(batch, texture, stage * Matrix3x2.CreateTranslation(way * size, -way * size), ShadowInk * (shadow * tint.A / 510f));
        }
        Draw(batch, texture, stage, tint);
    }

    void Draw(Batch batch, Picture texture, in Matrix3x2 stage, Color tint)
    {
        foreach (var index in order)
        {
            var slot = plan.Slots[index];
            var other = others[index];
            var shown = other == null ? Shown(index) : Math.Max(Shown(index), 0);
            if (shown < 0 || shown >= slot.Pics.Length || hidden[index]) continue;
            var color = Tinted(index, tint);
            if (color.PackedValue == 0) continue;
            var patch = other == null ? slot.Pics[shown].From(texture) : slot.Pics[shown].With(other);
            if (slot.Strip == null) Quad(batch, patch, bones[slot.Bone] * stage, color);
            else
            {
                Flush(batch);
                slot.Strip.Draw(batch, patch, bones, plan, stage, color);
            }
        }
        Flush(batch);
    }

    // Plain pictures go out together: a call for each would take longer than writing them.
    void Quad(Batch batch, in Patch patch, in Matrix3x2 place, Color color)
    {
        if (patch.Page != quadPage) Flush(batch);
        quadPage = patch.Page;
        Vector2 min = patch.Min, max = patch.Max, across = new(max.X - min.X, 0), down = new(0, max.Y - min.Y);
        var corner = Vector2.Transform(min, place);
        across = Vector2.TransformNormal(across, place);
        down = Vector2.TransformNormal(down, place);
        Corner(corner, color, patch.U0, patch.V0);
        Corner(corner + across, color, patch.U1, patch.V0);
        Corner(corner + across + down, color, patch.U1, patch.V1);
        Corner(corner + down, color, patch.U0, patch.V1);
    }

    void Corner(Vector2 at, Color color, float u, float v) => quads[corners++] = new(new(at.X, at.Y, 0), color, new(u, v));

    void Flush(Batch batch)
    {
        if (corners > 0) batch.Quads(quadPage!, quads.AsSpan(0, corners));
        corners = 0;
    }

    /// <summary>From the frame of the drawing to the canvas: what the root does to the finished figure, then its place.</summary>
    Matrix3x2 Stage(in Matrix3x2 place)
    {
        var linear = Linear(values[R] * Degree, values[SX], values[SY], Matrix3x2.Identity);
        return Around(plan.Bones[0].Pivot, linear, new(values[X], values[Y])) * Matrix3x2.CreateScale(Flip ? -1 : 1, -1) * place;
    }

    /// <summary>Whoever is carried across the stage feels it in hair and cloth.</summary>
    void FeelMovement(in Matrix3x2 place)
    {
        var way = place.Translation - lastPlace;
        lastPlace = place.Translation;
        if (placed && way != default && Matrix3x2.Invert(Stage(place), out var back))
        {
            way = Vector2.TransformNormal(way, back);
            if (way.LengthSquared() < Carried * Carried) push += way;
        }
        placed = true;
    }

    /// <summary>Puts slots right after those that the clips name.</summary>
    void Arrange()
    {
        var any = false;
        foreach (var slot in after) any |= slot >= 0;
        if (!any && !reordered) return;
        reordered = any;
        for (var i = 0; i < order.Length; i++) order[i] = i;
        for (var slot = order.Length - 1; slot >= 0; slot--)
        {
            if (after[slot] < 0 || after[slot] == slot) continue;
            int from = Array.IndexOf(order, slot), to = Array.IndexOf(order, after[slot]);
            if (from > to) to++;
            if (from < to) Array.Copy(order, from + 1, order, from, to - from);
            else Array.Copy(order, to, order, to + 1, from - to);
            order[to] = slot;
        }
    }

    Color Tinted(int slot, Color tint)
    {
        var own = values.AsSpan(bones.Length * RigPlan.BoneValues + slot * RigPlan.SlotValues, RigPlan.SlotValues);
        float alpha = Math.Clamp(own[0], 0, 1), red = own[1], green = own[2], blue = own[3];
        if (alpha == 1 && red == 1 && green == 1 && blue == 1) return tint;
        return new Color((int)(tint.R * alpha * red + .5f), (int)(tint.G * alpha * green + .5f),
            (int)(tint.B * alpha * blue + .5f), (int)(tint.A * alpha + .5f));
    }
}
