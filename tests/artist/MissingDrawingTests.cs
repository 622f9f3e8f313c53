/*
 * Compares the ids or names in the master data's tables with those the artist's code can draw, and
 * fails with one line for each gap. The test gathers the gaps of all tables before its single
 * assertion, so one run shows the whole list. NamesOf brings drawn things into the same text form
 * as the rows, and Missing takes the difference and adds where the drawing belongs.
 */
using MirelQuorin.Artist;
using MirelQuorin.Artist.Monsters;
using Thing = MirelQuorin.Artist.Thing;

namespace MirelQuorin.Tests.Artist;

public class MissingDrawingTests
{
    static readonly MirelQuorin.Backend.Master master = MirelQuorin.Backend.Master.Load();

    /// <summary>Lists the rows of the master data that still need a drawing, and where to add it.</summary>
    [Fact]
    public void Every_row_that_is_seen_has_a_drawing()
    {
        // Each call looks one way only: a drawing without a row passes. Styles are therefore
        // compared twice, once in each direction. Enemies are drawn by position, so their ids must
        // be numbers from 1 to the length of the array: with 3 figures, row 4 is reported.
        string[] undrawn =
        [
            .. Missing("items.txt", master.Items.Select(item => $"{item.item_id} {item.item_name}"), NamesOf(Rewards.Items), "a Thing in artist/things/"),
            .. Missing("equipment.txt", master.Equipment.Select(eq => $"{eq.eq_id} {eq.eq_name}"),
                NamesOf([.. Weapons.All(), .. Protectors.All(), .. Accessories.All()]), "a Thing in artist/things/"),
            .. Missing("orbs.txt", master.Orbs.Select(orb => $"{orb.orb_id} {orb.name}"), NamesOf(Orbs.All()), "a Thing in artist/things/Orbs.cs"),
            .. Missing("formations.txt", master.Formations.Select(formation => $"{formation.formation_id} {formation.formation_name}"),
                NamesOf(Formations.All()), "a Thing in artist/things/Formations.cs"),
            .. Missing("skills.txt", master.Skills.Select(skill => skill.Icon), Skills.All().Select(skill => skill.Id), "a sign in artist/things/skills.txt"),
            .. Missing("styles.txt", master.Styles.Select(style => style.style_id), Cast.Styles.Keys, "a doll in artist/figures/cast/, named in Cast.cs"),
            .. Missing("Cast.cs", Cast.Styles.Keys, master.Styles.Select(style => style.style_id), "a row in backend/data/styles.txt"),
            .. Missing("enemies.txt", master.Enemies.Select(enemy => enemy.enemy_id), Enumerable.Range(1, MonsterWork.Enemies.Length).Select(i => $"{i}"),
                "a figure in artist/monsters/, in its place in MonsterWork.cs"),
            .. Missing("gacha-groups.txt", master.GachaGroups.Select(group => "posters/summoning_" + group.gacha_group_id),
                Summonings.All().Select(work => work.Name), "a poster in artist/summoning/Summonings.cs"),
            .. Missing("events.txt", master.Events.Select(happening => happening.quest_group_id), EventWork.Groups, "its scenes in artist/events/"),
            .. Missing("banners.txt", master.Banners.Select(banner => banner.banner_id), PosterWork.Banners, "a place in artist/posters/PosterWork.cs"),
        ];
        Assert.True(undrawn.Length == 0, string.Join('\n', undrawn));
    }

    /// <summary>
    /// Except works on sets, so a row that occurs twice is reported once.
    /// </summary>
    static IEnumerable<string> Missing(string table, IEnumerable<string> rows, IEnumerable<string> drawn, string what) =>
        rows.Except(drawn).Select(row => $"{table}: {row} needs {what}");

    /// <summary>
    /// Must join id and name exactly as the rows above do. A thing whose name differs from its
    /// table counts as missing too.
    /// </summary>
    static IEnumerable<string> NamesOf(IEnumerable<Thing> things) => things.Select(thing => $"{thing.Id} {thing.Name}");
}
