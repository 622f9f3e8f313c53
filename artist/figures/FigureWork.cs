using System.Text;
using Engine;

namespace MirelQuorin.Artist;

static class FigureWork
{
    public static IEnumerable<Work> All()
    {
        var print = Sources.Fingerprint("figures/");
        foreach (var (id, make) in Cast.Styles)
            yield return new Work($"figures/{id}", print, folder => DrawStyle(folder, id, make), 4);
        foreach (var id in Cast.Styles.Keys.DistinctBy(id => id[..2]).Where(id => id[..2] != "01"))
            yield return new Work($"figures/{id[..2]}_download", print, folder =>
                Portraits.Whole(Cast.Styles[id](), 1000).Save($"{folder}/files/31/{id[..2]}/{id[..2]}_download.png"));
    }

    /// <summary>Pages to look at, drawn with --book DIR.</summary>
    public static IEnumerable<Work> Book() => FigureBook.Pages();

    static void DrawStyle(string folder, string id, Func<Doll> make)
    {
        var (character, doll) = (id[..2], make());
        var heavy = $"{folder}/files/31/{character}/{id}";
        using (var archive = new Archive($"{folder}/files/31/{character}/{id.ToLowerInvariant()}_style.aba"))
        {
            AddRig(archive, $"{id}_style_SkeletonData", doll, 1);
            foreach (var ending in new[] { "_s", "_m", "_l", "_icon" }) archive.Add(id + ending, Portraits.Make(doll, ending));
        }
        foreach (var ending in new[] { "_ss", "_xs" }) Portraits.Make(doll, ending).Save(heavy + ending + ".png");

        // The light graphics are never asked for the first character.
        if (character == "01") return;
        using (var archive = new Archive($"{folder}/files/30/{character}/{id.ToLowerInvariant()}_style.aba"))
        {
            AddRig(archive, $"{id}_style_SkeletonData", doll, .42f);
            foreach (var ending in new[] { "_s", "_icon" }) archive.Add(id + ending, Portraits.Make(doll, ending));
        }
    }

    static void AddRig(Archive archive, string name, Doll doll, float scale)
    {
        var (rig, texture) = DollRig.Make(doll, scale);
        using (texture) archive.Add(name, texture);
        archive.Add(name + ".rig.json", Encoding.UTF8.GetString(RigWriter.Write(rig)));
    }
}
