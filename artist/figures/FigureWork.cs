using System.Text;
using Engine;
using SkiaSharp;

namespace MirelQuorin.Artist;

static class FigureWork
{
    public static IEnumerable<Work> All()
    {
        var print = Sources.Fingerprint("figures/");
        foreach (var (id, make) in Cast.Styles)
            yield return new Work($"figures/{id}", print, folder => DrawStyle(folder, id, make()), 4);
    }

    /// <summary>Pages to look at, drawn with --book DIR.</summary>
    public static IEnumerable<Work> Book() => FigureBook.Pages();

    static void DrawStyle(string folder, string id, Doll doll)
    {
        var character = id[..2];
        var heavy = $"{folder}/files/31/{character}/{id.ToLowerInvariant()}";
        using (var archive = new Archive($"{heavy}_style.aba")) AddRig(archive, $"{id}_style_SkeletonData", doll, 1);
        if (character != "01")
            using (var archive = new Archive($"{folder}/files/30/{character}/{id.ToLowerInvariant()}_style.aba"))
                AddRig(archive, $"{id}_style_SkeletonData", doll, .42f);
    }

    static void AddRig(Archive archive, string name, Doll doll, float scale)
    {
        var (rig, texture) = DollRig.Make(doll, scale);
        archive.Add(name, texture);
        archive.Add(name + ".rig.json", Encoding.UTF8.GetString(RigWriter.Write(rig)));
        texture.Dispose();
    }
}
