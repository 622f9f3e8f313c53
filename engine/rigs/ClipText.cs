using System.Globalization;
using System.Text.RegularExpressions;

namespace Engine;

/// <summary>
/// Clips in a text format that is edited by hand, one set for many figures:
/// <code>
/// # a remark
/// [attack .9]                       name and length; "loop" after it for clips that repeat
/// event .38:hit
/// body.r 0:~ .36:-18i .9:~          track, then time:value and the ease that leads into the key
/// W1.r 0:~ .09:~-24 .9:~            ~ is the figure's own value at rest, ~-24 is 24 less
/// face.pic 0:rest .08:bold          names for .pic and .z; ~ is the default picture, or the slot's own place
/// [attack, near arm]                no length: tracks that replace those of another clip, see With
/// W1.r 0:~ .2:-118 .9:~-360
/// </code>
/// <c>ClipText.Read(text)["attack"].With(texts["attack, near arm"]).For(rig)</c> makes the clip of one figure.
/// </summary>
public sealed partial class ClipText
{
    public string Title { get; private init; } = "";
    public float Length { get; private init; }
    public bool Loop { get; private init; }
    readonly Dictionary<string, string[]> tracks = [];

    /// <summary>Reads all clips of a text. Their keys are what stands in the brackets, without length and "loop".</summary>
    /// <exception cref="InvalidDataException">A line can't be read; the message names it.</exception>
    public static Dictionary<string, ClipText> Read(string text)
    {
        var clips = new Dictionary<string, ClipText>();
        ClipText? clip = null;
        var number = 0;
        foreach (var raw in text.Split('\n'))
        {
            number++;
            var line = raw.Trim();
            if (line.Length == 0 || line[0] == '#') continue;
            if (line[0] == '[')
            {
                var head = Head().Match(line);
                clip = head.Success
                    ? new ClipText { Title = head.Groups[1].Value, Length = Number(head.Groups[2].Value), Loop = head.Groups[3].Success }
                    : new ClipText { Title = line.Trim('[', ']') };
                if (!clips.TryAdd(clip.Title, clip)) throw new InvalidDataException($"line {number}: [{clip.Title}] is defined twice");
                continue;
            }
            var words = line.Split(' ', StringSplitOptions.RemoveEmptyEntries);
            if (clip == null || words.Length < 2 || words.Skip(1).Any(key => !Key().IsMatch(key)) || !clip.tracks.TryAdd(words[0], words[1..]))
                throw new InvalidDataException($"line {number}: \"{line}\" isn't a track, or the track is defined twice");
        }
        return clips;
    }

    /// <summary>Returns this clip with its tracks replaced by those of <paramref name="other"/>.</summary>
    public ClipText With(ClipText other)
    {
        var clip = new ClipText { Title = Title, Length = Length, Loop = Loop };
        foreach (var (track, keys) in tracks) clip.tracks[track] = keys;
        foreach (var (track, keys) in other.tracks) clip.tracks[track] = keys;
        return clip;
    }

    /// <summary>Returns the clip for one figure. Tracks of bones and slots that the figure lacks are left out: a gown has no feet.</summary>
    public RigClip For(RigModel rig)
    {
        var clip = new RigClip(Length, Loop);
        foreach (var (track, keys) in tracks)
        {
            if (track == "event")
                clip.Events.AddRange(keys.Select(key => new RigEvent(Time(key), key[(key.IndexOf(':') + 1)..])));
            else if (track.EndsWith(".pic") || track.EndsWith(".z"))
            {
                if (rig.Slots.Any(slot => slot.Name == track[..track.LastIndexOf('.')]))
                    clip.Keys[track] = [.. keys.Select(key => new RigKey(Time(key), 0, '\0', key[(key.IndexOf(':') + 1)..]))];
            }
            else if (Rest(rig, track) is { } rest)
                clip.Keys[track] = [.. keys.Select(key => ReadKey(track, key, rest))];
        }
        return clip;
    }

    static float? Rest(RigModel rig, string track)
    {
        var dot = track.LastIndexOf('.');
        string owner = track[..Math.Max(dot, 0)], field = track[(dot + 1)..];
        int bone = Array.IndexOf(RigPlan.BoneFields, field), slot = Array.IndexOf(RigPlan.SlotFields, field);
        if (bone >= 0) return rig.Bones.Find(each => each.Name == owner)?.Rest[bone];
        if (slot >= 0) return rig.Slots.Find(each => each.Name == owner)?.Color[slot];
        throw new InvalidDataException($"{track}: there is no value of that name");
    }

    static RigKey ReadKey(string track, string key, float rest)
    {
        var parts = Value().Match(key);
        if (!parts.Success) throw new InvalidDataException($"{track}: \"{key}\" isn't a key");
        var value = (parts.Groups[1].Success ? rest : 0) + (parts.Groups[2].Success ? Number(parts.Groups[2].Value) : 0);
        return new RigKey(Time(key), value, parts.Groups[3].Success ? parts.Groups[3].Value[0] : '\0');
    }

    static float Time(string key) => Number(key[..key.IndexOf(':')]);
    static float Number(string text) => float.Parse(text, CultureInfo.InvariantCulture);

    [GeneratedRegex(@"^\[(\w+) (\d*\.?\d+)( loop)?\]$")]
    private static partial Regex Head();

    [GeneratedRegex(@"^\d*\.?\d+:\S+$")]
    private static partial Regex Key();

    [GeneratedRegex(@":(?=.)(~)?([+-]?\d*\.?\d+)?([ioblh])?$")]
    private static partial Regex Value();
}
