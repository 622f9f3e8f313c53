/*
 * Checks that the ids in the master data have a counterpart among the artist's things, skill
 * signs, posters and event scenes. Each check subtracts what is drawn from what the tables need
 * and expects nothing to remain, so surplus drawings pass.
 */
using MirelQuorin.Artist;
using Thing = MirelQuorin.Artist.Thing;

namespace MirelQuorin.Tests.Artist;

/// <summary>Whoever adds a thing, a skill or an event to the master data learns here that it wants a picture.</summary>
public class ThingTests
{
    /// <summary>
    /// Static, because xUnit makes a new instance for each test: the tables are loaded once.
    /// </summary>
    static readonly MirelQuorin.Backend.Master master = MirelQuorin.Backend.Master.Load();

    [Fact]
    public void Everything_that_can_be_owned_is_drawn_under_its_name()
    {
        // Compares pairs, so the right id under an old name fails as well.
        static void Same(IEnumerable<(string Id, string Name)> owned, IEnumerable<Thing> drawn) =>
            Assert.Empty(owned.Except(drawn.Select(thing => (thing.Id, thing.Name))));

        Same(master.Items.Select(item => (item.item_id, item.item_name)), Rewards.Items);
        Same(master.Equipment.Select(eq => (eq.eq_id, eq.eq_name)), [.. Weapons.All(), .. Protectors.All(), .. Accessories.All()]);
        Same(master.Orbs.Select(orb => (orb.orb_id, orb.name)), Orbs.All());
        Same(master.Formations.Select(formation => (formation.formation_id, formation.formation_name)), Formations.All());
    }

    /// <summary>
    /// A skill without an icon_id, or with an empty one, needs a sign under its own skill_id.
    /// Several skills may share one icon.
    /// </summary>
    [Fact]
    public void Every_skill_has_a_sign() =>
        Assert.Empty(master.Skills.Select(skill => skill.icon_id is { Length: > 0 } icon ? icon : skill.skill_id)
            .Except(Skills.All().Select(skill => skill.Id)));

    [Fact]
    public void Every_draw_banner_and_event_has_its_posters()
    {
        var works = PosterWork.All().Concat(SummoningWork.All()).Select(work => work.Name).ToHashSet();

        Assert.Empty(master.GachaGroups.Select(group => "posters/summoning_" + group.gacha_group_id).Except(works));
        Assert.Empty(master.Events.Select(happening => happening.quest_group_id).Except(EventWork.Groups));
        Assert.Empty(master.Banners.Select(banner => banner.banner_id).Except(PosterWork.Banners));
    }
}
