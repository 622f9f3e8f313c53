using Engine;

namespace MirelQuorin.Artist;

/// <summary>Fits the one set of clips (clips.txt) to each figure.</summary>
static class FigureClips
{
    static readonly Lazy<Dictionary<string, ClipText>> texts = new(() => ClipText.Read(Sources.Text("figures/clips.txt")));

    /// <summary>Moods of people who talk in stories: for each there is a clip "wait_MOOD".</summary>
    public static readonly string[] Telling = ["calm", "smile", "laugh", "gasp", "anger", "sorrow", "worry", "closed"];

    public static IEnumerable<string> Names => texts.Value.Keys.Where(title => !title.Contains(','));

    public static void AddTo(RigData rig, Doll doll)
    {
        foreach (var (title, text) in Names.Select(name => (name, texts.Value[name])))
        {
            var clip = text;
            foreach (var special in doll.ClipsOfItsOwn)
                if (texts.Value.TryGetValue($"{title}, {special}", out var own)) clip = clip.With(own);
            var made = clip.For(rig);
            // Whose feet are hidden under a gown doesn't step.
            if (doll.Leg.Hidden)
                foreach (var track in made.Keys.Keys.Where(track => track.StartsWith("foot")).ToList()) made.Keys.Remove(track);
            // The brows that lie over the fringe follow the face.
            if (made.Keys.TryGetValue("face.pic", out var moods)) made.Keys["brows.pic"] = moods;
            if (doll.Turning != 1 && made.Keys.TryGetValue("P.r", out var keys)) made.Keys["P.r"] = Calmed(keys, doll);
            rig.Clips[title] = made;
        }
        var wait = rig.Clips["wait"];
        foreach (var mood in Telling)
            rig.Clips["wait_" + mood] = new RigClip(wait.Length, true)
            {
                Keys = new(wait.Keys) { ["face.pic"] = [new(0, 0, Name: mood)], ["brows.pic"] = [new(0, 0, Name: mood)] },
            };
    }

    // A full can or an open book hardly turns along with the arm. -14 is how the rod stands that the clips were written for.
    static List<RigKey> Calmed(List<RigKey> keys, Doll doll)
    {
        var rest = doll.Pose.FarThing;
        return [.. keys.Select(key => key with { Value = rest + (key.Value - rest) * doll.Turning })];
    }
}
