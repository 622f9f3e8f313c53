using Microsoft.Xna.Framework.Graphics;

namespace Engine;

// Draws the pictures on the posed bones.
public sealed partial class RigPlayer
{
    const int None = -1, Unchosen = -2;
    // A larger distance between two frames is a jump to another place, which hair and cloth don't react to.
    const float JumpDistance = 400;

    /// <summary>Offsets of the shadow's two layers to the lower right, in units of the frame.</summary>
    const float Near = 5, Far = 10;
    static readonly Color ShadowColor = new(14, 7, 17);

    int[] keyed = [], chosen = [], after = [], order = [];
    bool[] hidden = [];
    VertexPositionColorTexture[] quads = [];
    Texture2D? quadPage;
    int corners;
    bool reordered, placed;
    Vector2 lastPlace;

    void ResetPictures()
    {
        var count = plan.Slots.Length;
        (keyed, chosen, after, order) = (new int[count], new int[count], new int[count], new int[count]);
        (hidden, quads) = (new bool[count], new VertexPositionColorTexture[count * 4]);
        for (var i = 0; i < count; i++) (chosen[i], order[i]) = (Unchosen, i);
        (reordered, placed) = (false, false);
        RestPictures();
    }

    void RestPictures()
    {
        Array.Fill(keyed, None);
        Array.Fill(after, None);
    }

    /// <summary>Shows one of the slot's pictures, whatever the clips say. Null shows nothing; "~" follows the clips again.</summary>
    public void SetPicture(string slot, string? name)
    {
        if (Slot(slot) is var index and >= 0)
            chosen[index] = name == null ? None : name == RigKey.Own ? Unchosen : plan.Slots[index].FindOrDefault(name);
    }

    public void Hide(string slot, bool hide = true)
    {
        if (Slot(slot) is var index and >= 0) hidden[index] = hide;
    }

    /// <summary>Returns the centre of a slot's picture on the canvas if the rig stands at <paramref name="place"/>.</summary>
    public Vector2? SlotPosition(string slot, in Matrix3x2 place)
    {
        if (Slot(slot) is not (var index and >= 0) || plan.Slots[index] is not { Pics.Length: > 0 } found) return null;
        if (stale) Pose(0);
        return Vector2.Transform(found.Pics[Math.Max(Shown(index), 0)].Middle, bones[found.Bone] * FrameToCanvas(place));
    }

    /// <summary>Returns the pivot of a bone on the canvas if the rig stands at <paramref name="place"/>.</summary>
    public Vector2? BonePosition(string bone, in Matrix3x2 place)
    {
        if (plan.FindBone(bone) is not (var index and >= 0)) return null;
        if (stale) Pose(0);
        return Vector2.Transform(plan.Bones[index].Pivot, bones[index] * FrameToCanvas(place));
    }

    /// <summary>The name of the picture that a slot shows; "" if there is none.</summary>
    internal string PictureIn(string slot) =>
        Slot(slot) is var index and >= 0 && Shown(index) is var picture and >= 0 ? plan.Slots[index].PicNames[picture] : "";

    /// <summary>The pictures chosen with <see cref="SetPicture"/>, by slot.</summary>
    internal IEnumerable<(string Slot, string Picture)> Chosen =>
        from slot in chosen.Index() where slot.Item >= 0 select (plan.Slots[slot.Index].Name, plan.Slots[slot.Index].PicNames[slot.Item]);

    int Slot(string name)
    {
        var slot = plan.FindSlot(name);
        if (slot < 0 && Data != null) Log.ErrorOnce($"{Data.Name}: there is no slot {name}");
        return slot;
    }

    /// <summary>The index of the picture that a slot shows.</summary>
    int Shown(int slot) => chosen[slot] != Unchosen ? chosen[slot] : keyed[slot] >= 0 ? keyed[slot] : plan.Slots[slot].Default;

    /// <summary>Draws the rig with its root's pivot at the origin of <paramref name="place"/>. A tint with alpha 0 blends additively.</summary>
    /// <param name="shadow">Darkness of the shadow that it casts on what lies behind it.</param>
    public void Draw(Batch batch, in Matrix3x2 place, Color tint, float shadow = 0)
    {
        if (stale) Pose(0);
        ReactToMovement(place);
        if (Data is not { Ready: true, Texture: { } texture }) return;
        Arrange();
        var stage = FrameToCanvas(place);
        if (shadow > 0)
        {
            // Two faint layers make a soft edge. Where parts overlap they are too dark, but the figure itself covers those places.
            var size = Math.Abs(place.M22);
            foreach (var offset in new[] { Near, Far })
                Draw(batch, texture, stage * Matrix3x2.CreateTranslation(offset * size, -offset * size), ShadowColor * (shadow * tint.A / 510f));
        }
        Draw(batch, texture, stage, tint);
    }

    void Draw(Batch batch, Picture texture, in Matrix3x2 stage, Color tint)
    {
        foreach (var index in order)
        {
            var slot = plan.Slots[index];
            var shown = Shown(index);
            if (shown < 0 || shown >= slot.Pics.Length || hidden[index]) continue;
            var color = Tinted(index, tint);
            if (color.PackedValue == 0) continue;
            var patch = slot.Pics[shown].From(texture);
            if (slot.Strip == null) Quad(batch, patch, bones[slot.Bone] * stage, color);
            else
            {
                Flush(batch);
                slot.Strip.Draw(batch, patch, bones, plan, stage, color);
            }
        }
        Flush(batch);
    }

    // Quads are collected and drawn together: a call for each would take longer than writing them.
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

    /// <summary>Returns the transformation from the frame of the drawing to the canvas, including the root's pose, which applies to the whole figure.</summary>
    Matrix3x2 FrameToCanvas(in Matrix3x2 place)
    {
        var linear = Linear(values[R] * Degree, values[SX], values[SY], Matrix3x2.Identity);
        return Around(plan.Bones[0].Pivot, linear, new(values[X], values[Y])) * Matrix3x2.CreateScale(Flip ? -1 : 1, -1) * place;
    }

    /// <summary>Makes hair and cloth react when the whole figure moves across the canvas.</summary>
    void ReactToMovement(in Matrix3x2 place)
    {
        var movement = place.Translation - lastPlace;
        lastPlace = place.Translation;
        if (placed && movement != default && Matrix3x2.Invert(FrameToCanvas(place), out var back))
        {
            movement = Vector2.TransformNormal(movement, back);
            if (movement.LengthSquared() < JumpDistance * JumpDistance) push += movement;
        }
        placed = true;
    }

    /// <summary>Moves slots directly after those that the clips name in the drawing order.</summary>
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
