using System.Text.RegularExpressions;
using Engine;

namespace MirelQuorin.Artist;

/// <summary>Adapts the shared clips (clips.txt) to each figure.</summary>
static partial class FigureClips
{
    static readonly Lazy<Dictionary<string, ClipText>> texts = new(() => ClipText.Read(Sources.Text("figures/clips.txt")));

    /// <summary>Moods in stories. Each has a clip "wait_MOOD".</summary>
    public static readonly string[] StoryMoods = ["calm", "smile", "laugh", "gasp", "anger", "sorrow", "worry", "closed"];

    public static IEnumerable<string> Names => texts.Value.Keys.Where(title => !Special().IsMatch(title));

    [GeneratedRegex("[,]|_0.$")]
    private static partial Regex Special();

    public static void AddTo(RigModel rig, Doll doll)
    {
        foreach (var title in Names.Concat(OnlyFor(doll))) rig.Clips[title] = Make(title, rig, doll, VariantsOf(doll));
        // Figures that talk only breathe; the face shows their mood.
        var wait = Make("wait", rig, doll, doll.ClipVariants.Where(special => !special.StartsWith('0')));
        foreach (var mood in StoryMoods)
        {
            var clip = rig.Clips["wait_" + mood] =
                new RigClip(wait.Length, true) { Keys = new(wait.Keys) { ["face.pic"] = ConstantKey(mood), ["brows.pic"] = ConstantKey(mood) } };
            if (Mood.All[mood].Eyes != EyeShape.Open) clip.Keys.Remove("lids.pic");
        }
    }

    /// <summary>Returns the pose and the mood of a doll at the end of a clip, for still pictures.</summary>
    public static (Pose Pose, Mood Mood) EndPose(Doll doll, string title)
    {
        var rig = DollRig.BonesOnly(doll);
        var clip = Make(title, rig, doll, VariantsOf(doll));
        float At(string bone, string field = "r") =>
            clip.Keys.TryGetValue($"{bone}.{field}", out var keys) ? keys[^1].Value : rig.Bones.Find(one => one.Name == bone)!.Rest["rxy".IndexOf(field)];
        (float, float) weapon = (At("W1"), At("W2")), free = (At("S1"), At("S2"));
        var held = At("Q") + free.Item2;
        var pose = doll.Pose with
        {
            Head = At("head"),
            Lean = At("body"),
            Hip = (At("hip", "x"), At("hip", "y")),
            Feet = (At("footB"), At("footF")),
            FarFoot = (At("footB", "x"), At("footB", "y")),
            NearFoot = (At("footF", "x"), At("footF", "y")),
        };
        pose = doll.WeaponInNearHand ? pose with { Near = weapon, NearThing = At("P"), Far = free, FarThing = held }
            : pose with { Far = weapon, FarThing = At("P"), Near = free, NearThing = held };
        return (pose, doll.Face.Mood(clip.Keys["face.pic"][^1].Name!));
    }

    /// <summary>Returns the titles of clips that only this doll has.</summary>
    static IEnumerable<string> OnlyFor(Doll doll) =>
        from special in doll.ClipVariants
        from title in texts.Value.Keys
        where title.EndsWith("_" + special) && !texts.Value.ContainsKey(title[..^3])
        select title[..^3];

    static List<RigKey> ConstantKey(string name) => [new(0, 0, Name: name)];

    static IEnumerable<string> VariantsOf(Doll doll) =>
        doll.Leg.Hidden || doll.Pieces.Any(piece => piece.Swing is { Covers: true }) ? doll.ClipVariants.Prepend("skirt") : doll.ClipVariants;

    static RigClip Make(string title, RigModel rig, Doll doll, IEnumerable<string> specials)
    {
        var text = texts.Value.GetValueOrDefault(title);
        foreach (var special in specials)
        {
            if (texts.Value.TryGetValue($"{title}_{special}", out var alone)) text = alone;
            if (texts.Value.TryGetValue($"{title}, {special}", out var own)) text = text!.With(own);
        }
        var clip = text!.For(rig);
        if (clip.Loop && doll.Tempo != 1) clip = Stretched(clip, doll.Tempo);
        // Feet that are hidden under a gown don't step.
        if (doll.Leg.Hidden)
            foreach (var track in clip.Keys.Keys.Where(track => track.StartsWith("foot")).ToList()) clip.Keys.Remove(track);
        // The brows drawn over the fringe have the same mood as the face.
        if (clip.Keys.TryGetValue("face.pic", out var moods)) clip.Keys["brows.pic"] = moods;
        if (doll.WeaponTurn != 1 && clip.Keys.TryGetValue("P.r", out var keys)) clip.Keys["P.r"] = Calmed(keys, doll);
        return clip;
    }

    /// <summary>Returns the clip slowed down or sped up. Blinks keep their length.</summary>
    public static RigClip Stretched(RigClip clip, float by)
    {
        var slow = new RigClip(clip.Length * by, clip.Loop);
        foreach (var (track, keys) in clip.Keys)
        {
            var shut = 0f;
            slow.Keys[track] = [.. keys.Select(key =>
            {
                if (track != "lids.pic") return key with { Time = key.Time * by };
                if (key.Name == RigKey.Own) return key with { Time = key.Time + shut };
                shut = key.Time * (by - 1);
                return key with { Time = key.Time * by };
            })];
        }
        return slow;
    }

    // A full watering can or an open book hardly turns with the arm.
    static List<RigKey> Calmed(List<RigKey> keys, Doll doll)
    {
        var rest = doll.Pose.FarThing;
        return [.. keys.Select(key => key with { Value = rest + (key.Value - rest) * doll.WeaponTurn })];
    }
}
