/*
 * Turns the entries of Cast.Styles into jobs that write a figure's pictures and rigs below a given
 * folder. All only lists the jobs: a doll is built by its make function inside the delegate, when
 * the job runs, so jobs share no doll. DrawStyle handles one style and calls AddRig for the
 * full-size archive and again for the smaller one. The first two characters of an id name the
 * character and its folder.
 */
using System.Text;
using Engine;
using SkiaSharp;

namespace MirelQuorin.Artist;

static class FigureWork
{
    public static IEnumerable<Work> All()
    {
        var gestures = Gesture.All();
        foreach (var (id, make) in Cast.Styles)
        {
            // A style without a row gives null here and throws only when its own job runs, so the
            // other jobs can still be listed and run.
            var gesture = gestures.GetValueOrDefault(id);
            yield return new Work($"figures/{id}", folder => DrawStyle(folder, id, make, gesture ?? throw new InvalidDataException($"cut-ins.txt has no row {id}")), 2);
        }
        foreach (var (id, make) in Cast.DefaultStyles.Select(id => (id, Cast.Styles[id])))
            yield return new Work($"figures/{id[..2]}", folder =>
            {
                var (character, doll) = (id[..2], make());
                if (character != "01") Portraits.Whole(doll, 1000).Save($"{folder}/files/31/{character}/{character}_download.png");
                using var archive = new DrawnArchive($"{folder}/files/31/{character}/{character.ToLowerInvariant()}_statusup.aba");
                Growth.Save(archive, $"{character}_statusup_SkeletonData", doll);
            });
        foreach (var (id, make) in Cast.FaceToFace.Select(id => (id, Cast.Styles[id])))
            yield return new Work($"figures/{id}_story", folder =>
            {
                using var archive = new DrawnArchive($"{folder}/files/31/{id[..2]}/{id.ToLowerInvariant()}_story.aba");
                var doll = make();
                // One doll serves all these pictures, because the mood goes to Portraits.Make as
                // an argument.
                foreach (var mood in FigureClips.StoryMoods.Append("rest"))
                    archive.Add($"{id}_{mood}", Portraits.Make(doll, "_MOOD", doll.Face.Mood(mood)));
            });
    }

    /// <summary>Returns the colour of a Style's attribute, which is the seventh digit of its id.</summary>
    public static SKColor Color(string id) => Palette.Attributes[id[6] - '1'].Color;

    /// <summary>Returns the light colour that suits the attribute: gold would turn brown on blue.</summary>
    static SKColor Light(string id) => Tint.Hex(id[6] switch { '1' => "f6b04e", '2' => "9adcf0", _ => "e6de6a" });

    static void DrawStyle(string folder, string id, Func<Doll> make, Gesture gesture)
    {
        // The rigs of both archives and the portraits share this doll, so a pose changed on the
        // way would show in everything drawn after it.
        var doll = make();
        var character = id[..2];
        var heavy = $"{folder}/files/31/{character}/{id}";
        using (var archive = new DrawnArchive($"{folder}/files/31/{character}/{id.ToLowerInvariant()}_style.aba"))
        {
            AddRig(archive, $"{id}_style_SkeletonData", doll, 1);
            // Save changes the doll, so it gets a new one.
            CutIn.Save(archive, $"{id}_cut_SkeletonData", make(), gesture, Color(id), Light(id));
            foreach (var ending in new[] { "_s", "_m", "_l", "_icon" }) archive.Add(id + ending, Portraits.Make(doll, ending));
        }
        Portraits.Make(doll, "_xs").Save(heavy + "_xs.png");
        Portraits.Square(doll, Color(id)).Save(heavy + "_ss.png");

        // The game never loads light graphics for the first character.
        if (character == "01") return;
        using (var archive = new DrawnArchive($"{folder}/files/30/{character}/{id.ToLowerInvariant()}_style.aba"))
        {
            AddRig(archive, $"{id}_style_SkeletonData", doll, .42f);
        }
    }

    static void AddRig(DrawnArchive archive, string name, Doll doll, float scale)
    {
        // The texture lives only until Add returns. The rig's JSON goes in under the same name
        // plus ".rig.json", which ties the two together.
        var (rig, texture) = DollRig.Make(doll, scale);
        using (texture) archive.Add(name, texture);
        archive.Add(name + ".rig.json", Encoding.UTF8.GetString(RigWriter.Write(rig)));
    }
}
