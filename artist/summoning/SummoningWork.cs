namespace MirelQuorin.Artist;

/// <summary>All that is seen while roles are called: the stage of each 召喚, the cards, and a poster for everybody's first night.</summary>
static class SummoningWork
{
    public static IEnumerable<Work> All()
    {
        var stages = Sources.Fingerprint("summoning/Summonings", "summoning/SummoningStage", "figures/", "things/", "sheets/", "stages/scenery/", "posters/Actors", "posters/Poster");
        foreach (var work in Summonings.All(stages)) yield return work;

        yield return new("summoning/cards", Sources.Fingerprint("summoning/SummoningCards", "summoning/Booklet", "summoning/FirstNight", "sheets/", "stages/scenery/"), folder =>
        {
            SheetWork.Write($"{folder}/ui/summoning.aba", SummoningCards.All().Concat(Booklet.All()));
            foreach (var (name, color, _) in Palette.Attributes)
                using (var sheet = FirstNight.Sheet(color)) sheet.SaveOpaque($"{folder}/files/40/common/poster_{name}.png");
        }, 2);

        var reveals = Sources.Fingerprint("summoning/Reveal", "summoning/FirstNight", "figures/", "effects/EffectRig", "sheets/Letters", "sheets/Cards", "sheets/Icons");
        var names = Sources.Rows("data/characters.txt").ToDictionary(row => row["chara_id"], row => row["chara_name"]);
        foreach (var row in Sources.Rows("data/styles.txt"))
        {
            var (id, role, name, stars) = (row["style_id"], row["style_name"], names[row["chara_id"]], int.Parse(row["rarity"]));
            if (Cast.Styles.TryGetValue(id, out var make))
                yield return new($"summoning/{id}", $"{reveals} {role} {name} {stars}", folder =>
                {
                    using var archive = new Archive($"{folder}/files/31/{id[..2]}/{id.ToLowerInvariant()}_gacha.aba");
                    Reveal.Save(archive, $"{id}_gacha_SkeletonData", make(), id, new(role, name, stars));
                }, 1.5f);
        }
    }
}
