/*
 * Turns a rig into JSON text and leaves out optional members that hold their usual values. The
 * public Write first builds a plan to check the rig, then goes through bones, legs, slots and
 * clips. Bones, slots, strips and clips have their own overloads of Write, which add to one shared
 * writer, so the order of the calls is the order in the text. Array, Numbers and Number put the
 * values down and round them through Short; scale and mix go in unrounded.
 */
using System.Text.Encodings.Web;
using System.Text.Json;

namespace Engine;

/// <summary>Writes a rig in the JSON format that <see cref="RigModel"/> describes. The same rig gives the same bytes.</summary>
public static class RigWriter
{
    /// <exception cref="InvalidDataException">The rig's data doesn't fit together.</exception>
    public static byte[] Write(RigModel rig)
    {
        // The plan isn't kept. Building it throws if the data doesn't fit, and here that happens
        // before anything is written.
        _ = new RigPlan(rig);
        using var memory = new MemoryStream();
        // This block must end before the bytes are taken, since disposing the writer flushes what
        // it still holds into the stream. The encoder leaves most letters beyond ASCII as they are
        // instead of escaping them.
        using (var json = new Utf8JsonWriter(memory, new JsonWriterOptions { Encoder = JavaScriptEncoder.UnsafeRelaxedJsonEscaping }))
        {
            json.WriteStartObject();
            json.WriteNumber("scale", rig.Scale);
            json.WriteNumber("mix", rig.Mix);
            json.WriteStartArray("bones");
            foreach (var bone in rig.Bones) Write(json, bone);
            json.WriteEndArray();
            json.WriteStartArray("ik");
            // The flag becomes a number, 1 for left and -1 otherwise, so that it fits into the
            // flat array behind the three bones.
            foreach (var leg in rig.Legs) Array(json, null, leg.Thigh, leg.Shin, leg.Foot, leg.Left ? 1 : -1);
            json.WriteEndArray();
            json.WriteStartArray("slots");
            foreach (var slot in rig.Slots) Write(json, slot);
            json.WriteEndArray();
            json.WriteStartObject("clips");
            foreach (var (name, clip) in rig.Clips) Write(json, name, clip);
            json.WriteEndObject();
            json.WriteEndObject();
        }
        return memory.ToArray();
    }

    static void Write(Utf8JsonWriter json, RigBone bone)
    {
        json.WriteStartObject();
        json.WriteString("name", bone.Name);
        if (bone.Parent != null) json.WriteString("parent", bone.Parent);
        Number(json, "x", bone.X);
        Number(json, "y", bone.Y);
        if (bone.Turn != null) json.WriteString("turn", bone.Turn);
        // Rest is left out when it equals these five values exactly; the comparison uses the
        // values before rounding.
        if (!bone.Rest.AsSpan().SequenceEqual([0, 0, 0, 1, 1])) Numbers(json, "rest", bone.Rest);
        if (bone.Spring is { } s) Numbers(json, "spring", [s.TipX, s.TipY, s.Hertz, s.Damping, s.Hang, s.Limit]);
        json.WriteEndObject();
    }

    static void Write(Utf8JsonWriter json, RigSlot slot)
    {
        json.WriteStartObject();
        json.WriteString("name", slot.Name);
        json.WriteString("bone", slot.Bone);
        if (slot.Pic != null) json.WriteString("pic", slot.Pic);
        json.WriteStartObject("pics");
        foreach (var (name, pic) in slot.Pics) Numbers(json, name, [pic.X, pic.Y, pic.Width, pic.Height, pic.Left, pic.Top]);
        json.WriteEndObject();
        if (!slot.Color.AsSpan().SequenceEqual([1, 1, 1, 1])) Numbers(json, "color", slot.Color);
        // The strip opens no object of its own, so it must be written before the slot's object is
        // closed.
        if (slot.Strip is { } strip) Write(json, strip);
        json.WriteEndObject();
    }

    static void Write(Utf8JsonWriter json, RigStrip strip)
    {
        Array(json, "line", [.. strip.Line.SelectMany(point => new object[] { point.Bone, point.X, point.Y })]);
        Numbers(json, "mesh", [strip.Columns, strip.Rows]);
        if (strip.Round != 0) Number(json, "round", strip.Round);
        if (strip.Soft) json.WriteBoolean("soft", true);
        if (strip.Level != 0) Number(json, "level", strip.Level);
        if (strip.Cover.Count > 0) Array(json, "cover", [strip.CoverRadius, .. strip.Cover]);
        if (strip.Paper.Count > 0) Numbers(json, "paper", strip.Paper);
        if (strip.Most != 1) Number(json, "most", strip.Most);
        if (strip.Floor is { } floor) Number(json, "floor", floor);
    }

    static void Write(Utf8JsonWriter json, string name, RigClip clip)
    {
        json.WriteStartObject(name);
        Number(json, "length", clip.Length);
        if (clip.Loop) json.WriteBoolean("loop", true);
        json.WriteStartObject("keys");
        foreach (var (track, keys) in clip.Keys)
        {
            json.WriteStartArray(track);
            foreach (var key in keys)
            {
                // A name wins over the number. The cast gives both branches a common type, and
                // Array tells them apart again.
                var value = key.Name ?? (object)key.Value;
                // Without an ease the key has two entries instead of three.
                if (key.Ease == '\0') Array(json, null, key.Time, value);
                else Array(json, null, key.Time, value, key.Ease.ToString());
            }
            json.WriteEndArray();
        }
        json.WriteEndObject();
        if (clip.Events.Count > 0)
        {
            json.WriteStartArray("events");
            foreach (var clipEvent in clip.Events) Array(json, null, clipEvent.Time, clipEvent.Name);
            json.WriteEndArray();
        }
        json.WriteEndObject();
    }

    /// <summary>
    /// Strings become text; other values go through Convert.ToSingle, which takes the floats and
    /// the 1 or -1 of a leg alike. Without a name the result is an element of the array around it,
    /// with a name a member of the object around it.
    /// </summary>
    static void Array(Utf8JsonWriter json, string? name, params object[] values)
    {
        if (name == null) json.WriteStartArray();
        else json.WriteStartArray(name);
        foreach (var value in values)
        {
            if (value is string text) json.WriteStringValue(text);
            else json.WriteNumberValue(Short(Convert.ToSingle(value)));
        }
        json.WriteEndArray();
    }

    static void Numbers(Utf8JsonWriter json, string name, IEnumerable<float> values)
    {
        json.WriteStartArray(name);
        foreach (var value in values) json.WriteNumberValue(Short(value));
        json.WriteEndArray();
    }

    static void Number(Utf8JsonWriter json, string name, float value) => json.WriteNumber(name, Short(value));

    // A thousandth is too small to be seen; more digits would only make the file longer.
    static float Short(float value) => MathF.Round(value, 3);
}
