/*
 * Yields the jobs that write the draw cards, the posters and one reveal archive for each style
 * that has a maker in Cast.Styles. The data files are read only while the sequence is enumerated.
 * The drawing itself waits until a job's delegate is called with its folder.
 */
namespace MirelQuorin.Artist;

/// <summary>The cards of the draws, and a poster for each first appearance.</summary>
static class SummoningWork
{
    public static IEnumerable<Work> All()
    {
        yield return new("summoning/cards", folder =>
        {
            SheetWork.Write($"{folder}/ui/summoning.aba", SummoningCards.All().Concat(Booklet.All()));
            foreach (var (name, color, _) in Palette.Attributes)
                using (var sheet = FirstNight.Sheet(color)) sheet.SaveJpeg($"{folder}/files/40/common/poster_{name}.png");
        }, 2);

        var names = Sources.Rows("data/characters.txt").ToDictionary(row => row["chara_id"], row => row["chara_name"]);
        foreach (var row in Sources.Rows("data/styles.txt"))
        {
            // A row is parsed before its maker is looked up, so a chara_id absent from names
            // throws even for a style that would be skipped.
            var (id, role, name, stars) = (row["style_id"], row["style_name"], names[row["chara_id"]], int.Parse(row["rarity"]));
            if (Cast.Styles.TryGetValue(id, out var make))
                yield return new($"summoning/{id}", folder =>
                {
                    using var archive = new DrawnArchive($"{folder}/files/31/{id[..2]}/{id.ToLowerInvariant()}_gacha.aba");
                    Reveal.Save(archive, $"{id}_gacha_SkeletonData", make(), id, new(role, name, stars));
                }, 1.5f);
        }
    }
}
