/*
 * Turns the JSON text of a rig into a RigModel and builds its plan at once, so that bad data fails
 * while loading and not while playing. Read parses the text and hands the root to ReadRig, which
 * passes each part to the method for its kind; these get their values through small checking
 * methods such as Text, Number and List. They share the field place, which has to be set before a
 * value is read, because Fault puts it in front of its message. Read finally adds the file's name.
 */
using System.Text.Json;

namespace Engine;

/// <summary>
/// Reads the JSON format that <see cref="RigModel"/> describes. Throws if the data is damaged or inconsistent; the message names the file and the
/// place.
/// </summary>
public sealed class RigReader
{
    /// <summary>
    /// Largest size of a number, with either sign, that Number accepts.
    /// </summary>
    const float Farthest = 100_000;

    string place = "";

    public static RigModel Read(ReadOnlyMemory<byte> json, string file)
    {
        var reader = new RigReader();
        try
        {
            // Elements can't be read after the document is disposed, so the model has to hold
            // finished texts, numbers and lists, not elements or lazy queries.
            using var document = JsonDocument.Parse(json);
            var rig = reader.ReadRig(document.RootElement, file);
            // Asking for the plan inside the try block lets its complaints, such as an unknown
            // parent, get the file's name too.
            _ = rig.Plan;
            return rig;
        }
        catch (JsonException error)
        {
            throw new InvalidDataException($"{file}: no JSON: {error.Message}");
        }
        catch (Exception fault) when (fault is InvalidDataException or InvalidOperationException)
        {
            throw new InvalidDataException($"{file}: {fault.Message}");
        }
    }

    RigModel ReadRig(JsonElement json, string file)
    {
        var rig = new RigModel { Name = file };
        foreach (var word in Object(json))
        {
            // Sets the place for messages as well; the methods for bones, slots and clips replace
            // it with a more exact one.
            switch (place = word.Name)
            {
                case "scale": rig.Scale = Number(word.Value); break;
                case "mix": rig.Mix = Number(word.Value); break;
                // Bones keep the order of the file, which matters: the plan wants "root" first and
                // parents before their children.
                case "bones": foreach (var bone in List(word.Value)) rig.Bones.Add(ReadBone(bone)); break;
                case "ik": foreach (var leg in List(word.Value)) rig.Legs.Add(ReadLeg(leg)); break;
                case "slots": foreach (var slot in List(word.Value)) rig.Slots.Add(ReadSlot(slot)); break;
                case "clips":
                    foreach (var clip in Object(word.Value))
                        if (!rig.Clips.TryAdd(clip.Name, ReadClip(clip))) throw Fault("is defined twice");
                    break;
                default: throw Fault("isn't a field of a rig");
            }
        }
        return rig;
    }

    RigBone ReadBone(JsonElement json)
    {
        // Read ahead of the loop, so that messages can name the bone even if its name comes last
        // in the braces.
        var name = Name(json, "bone");
        string? parent = null, turn = null;
        float x = 0, y = 0;
        float[] rest = [0, 0, 0, 1, 1];
        RigSpring? spring = null;
        foreach (var word in json.EnumerateObject())
        {
            place = $"bone {name}, {word.Name}";
            switch (word.Name)
            {
                case "name": break;
                case "parent": parent = Text(word.Value); break;
                case "turn": turn = Text(word.Value); break;
                case "x": x = Number(word.Value); break;
                case "y": y = Number(word.Value); break;
                // A shorter list replaces only the first values: [10, 5] gives 10, 5, 0, 1, 1, so
                // the scales stay 1.
                case "rest": Numbers(word.Value, 1, 5).CopyTo(rest, 0); break;
                // The pattern only gives the array a name. Numbers has made sure of six values,
                // whose order must match the constructor of RigSpring.
                case "spring": spring = Numbers(word.Value, 6, 6) is var s ? new RigSpring(s[0], s[1], s[2], s[3], s[4], s[5]) : null; break;
                default: throw Fault("isn't a field of a bone");
            }
        }
        return new RigBone(name, parent, x, y) { Turn = turn, Rest = rest, Spring = spring };
    }

    /// <summary>
    /// Reads a list such as ["thigh", "shin", "foot", 1]. Any number above 0 sets Left; 0 and below
    /// don't. Messages use the place "ik" that ReadRig has set.
    /// </summary>
    RigLeg ReadLeg(JsonElement json)
    {
        if (List(json).Count() != 4) throw Fault("a leg has thigh, shin, foot and 1 or -1");
        return new RigLeg(Text(json[0]), Text(json[1]), Text(json[2]), Number(json[3]) > 0);
    }

    RigSlot ReadSlot(JsonElement json)
    {
        string name = Name(json, "slot"), bone = "";
        string? pic = null;
        float[] color = [1, 1, 1, 1];
        var pics = new Dictionary<string, RigPic>();
        var bends = false;
        foreach (var word in json.EnumerateObject())
        {
            place = $"slot {name}, {word.Name}";
            switch (word.Name)
            {
                case "name": break;
                case "bone": bone = Text(word.Value); break;
                case "pic": pic = Text(word.Value); break;
                case "color": color = Numbers(word.Value, 4, 4); break;
                case "pics":
                    foreach (var part in Object(word.Value))
                    {
                        place = $"slot {name}, picture {part.Name}";
                        var n = Numbers(part.Value, 6, 6);
                        // If a picture's name comes twice, the last one counts, whereas a repeated
                        // clip is refused.
                        pics[part.Name] = new RigPic(n[0], n[1], n[2], n[3], n[4], n[5]);
                    }
                    break;
                // Any other word makes the slot a strip. ReadStrip then goes through the same
                // object again and refuses words that it doesn't know either.
                default: bends = true; break;
            }
        }
        return new RigSlot(name, bone) { Pic = pic, Pics = pics, Color = color, Strip = bends ? ReadStrip(json, name) : null };
    }

    RigStrip ReadStrip(JsonElement json, string name)
    {
        var line = new List<RigPoint>();
        var cover = new List<string>();
        float[] mesh = [3, 7], paper = [];
        float round = 0, level = 0, radius = 0, most = 1;
        float? floor = null;
        var soft = false;
        foreach (var word in json.EnumerateObject())
        {
            place = $"slot {name}, {word.Name}";
            switch (word.Name)
            {
                // ReadSlot has dealt with these. A new field for plain slots must be added here as
                // well, or strips that use it are refused.
                case "name" or "bone" or "pic" or "pics" or "color": break;
                case "line":
                    JsonElement[] points = [.. List(word.Value)];
                    // Points lie in one flat list, so six entries are two points and seven are an
                    // error. An empty list gives no points.
                    if (points.Length % 3 != 0) throw Fault("a point has bone, x and y");
                    for (var i = 0; i < points.Length; i += 3) line.Add(new RigPoint(Text(points[i]), Number(points[i + 1]), Number(points[i + 2])));
                    break;
                case "cover":
                    JsonElement[] legs = [.. List(word.Value)];
                    // One radius and three names per leg make 1, 4, 7 and so on. An empty list
                    // fails too, so the first entry exists below.
                    if (legs.Length % 3 != 1) throw Fault("needs a radius, then thigh, shin and foot of each leg");
                    radius = Number(legs[0]);
                    cover.AddRange(legs.Skip(1).Select(Text));
                    break;
                case "mesh": mesh = Numbers(word.Value, 2, 2); break;
                case "round": round = Number(word.Value); break;
                case "level": level = Number(word.Value); break;
                case "paper": paper = Numbers(word.Value, 0, 2 * RigPlan.MostRows); break;
                case "most": most = Number(word.Value); break;
                case "floor": floor = Number(word.Value); break;
                case "soft": soft = Switch(word.Value); break;
                default: throw Fault("isn't a field of a slot");
            }
        }
        // The casts cut off fractions: a mesh of [3.9, 7] has 3 columns.
        return new RigStrip
        {
            Line = line, Columns = (int)mesh[0], Rows = (int)mesh[1], Round = round, Soft = soft, Level = level,
            CoverRadius = radius, Cover = cover, Paper = [.. paper], Most = most, Floor = floor,
        };
    }

    RigClip ReadClip(JsonProperty json)
    {
        var name = json.Name;
        float length = 0;
        var loop = false;
        var tracks = new Dictionary<string, List<RigKey>>();
        var events = new List<RigEvent>();
        // Set before the loop, so that a clip that isn't an object is already reported by its
        // name.
        place = $"clip {name}";
        foreach (var word in Object(json.Value))
        {
            place = $"clip {name}, {word.Name}";
            switch (word.Name)
            {
                case "length": length = Number(word.Value); break;
                case "loop": loop = Switch(word.Value); break;
                case "keys":
                    foreach (var track in Object(word.Value))
                    {
                        place = $"clip {name}, {track.Name}";
                        // The keys are read into a list right away, in the order of the file,
                        // while place still names their track.
                        if (!tracks.TryAdd(track.Name, [.. List(track.Value).Select(ReadKey)])) throw Fault("is defined twice");
                    }
                    break;
                case "events":
                    foreach (var clipEvent in List(word.Value))
                    {
                        if (List(clipEvent).Count() != 2) throw Fault("an event has a time and a name");
                        events.Add(new RigEvent(Number(clipEvent[0]), Text(clipEvent[1])));
                    }
                    break;
                default: throw Fault("isn't a field of a clip");
            }
        }
        return new RigClip(length, loop) { Keys = tracks, Events = events };
    }

    RigKey ReadKey(JsonElement json)
    {
        var count = List(json).Count();
        if (count is < 2 or > 3) throw Fault("a key has a time, a value and perhaps an ease");
        // Without an ease the key gets the character 0, which skips the look-up in Eases. A given
        // ease must be one character long, because only that one is stored.
        var ease = count == 3 ? Text(json[2]) : "\0";
        if (ease.Length != 1 || count == 3 && !RigKey.Eases.Contains(ease)) throw Fault($"there is no ease \"{ease}\"");
        // The kind of the value decides: a text is stored beside the number 0, a number without a
        // text. Whether it suits the track isn't checked here.
        return json[1].ValueKind == JsonValueKind.String
            ? new RigKey(Number(json[0]), 0, ease[0], Text(json[1]))
            : new RigKey(Number(json[0]), Number(json[1]), ease[0]);
    }

    string Name(JsonElement json, string kind)
    {
        // Until the name is known, messages can only point to the list, such as "bones".
        place = kind + "s";
        // Object is called just for its check, since TryGetProperty on anything but an object
        // would throw without naming the place.
        return Object(json) is var _ && json.TryGetProperty("name", out var name) ? Text(name) : throw Fault($"a {kind} has no name");
    }

    JsonElement.ObjectEnumerator Object(JsonElement json) =>
        json.ValueKind == JsonValueKind.Object ? json.EnumerateObject() : throw Fault("needs { }");

    /// <summary>
    /// Each call returns a new enumerator, so callers can count the entries first and then go
    /// through them again.
    /// </summary>
    JsonElement.ArrayEnumerator List(JsonElement json) =>
        json.ValueKind == JsonValueKind.Array ? json.EnumerateArray() : throw Fault("needs [ ]");

    /// <summary>
    /// GetString returns null only for a JSON null, which the check has already refused.
    /// </summary>
    string Text(JsonElement json) => json.ValueKind == JsonValueKind.String ? json.GetString()! : throw Fault("needs a text");

    bool Switch(JsonElement json) => json.ValueKind is JsonValueKind.True or JsonValueKind.False ? json.GetBoolean() : throw Fault("needs true or false");

    float Number(JsonElement json)
    {
        if (json.ValueKind != JsonValueKind.Number || !json.TryGetSingle(out var number)) throw Fault("needs a number");
        // The limit also stops a number like 1e50 that is read as infinity. 100000 itself is still
        // allowed.
        return MathF.Abs(number) <= Farthest ? number : throw Fault($"{json.GetRawText()} is out of reach");
    }

    /// <summary>
    /// Both bounds are included, and each entry must pass Number, so callers can index up to the
    /// least count without a check.
    /// </summary>
    float[] Numbers(JsonElement json, int least, int most)
    {
        var count = List(json).Count();
        if (count < least || count > most) throw Fault(least == most ? $"needs {least} numbers" : $"needs {least} to {most} numbers");
        return [.. json.EnumerateArray().Select(Number)];
    }

    /// <summary>
    /// Returns the exception instead of throwing it, so that callers can write throw inside
    /// expressions. A message reads like "clip walk, length: needs a number".
    /// </summary>
    InvalidDataException Fault(string what) => new($"{place}: {what}");
}
