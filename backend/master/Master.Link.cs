/*
 * Turns the names and ids that rows hold into checked references. Link first fills Things by name,
 * then walks the public fields of every table's rows by reflection and picks a check by the value
 * found: rewards get their Choices, while enemies and ids marked with IdOf are looked up in their
 * tables. Unknown names are added to mistakes instead of being thrown, so one pass reports them
 * together. ThingOf, ItemOf, Rewards and HasThing read what Link has filled, so they must not be
 * called before it.
 */
using System.Reflection;

namespace MirelQuorin.Backend;

// Rows refer to other rows by name. This resolves the names, after all tables have been read.
public sealed partial class Master
{
    void Link()
    {
        // This must come before the loop, because rewards look up their names in Things.
        NameThings();
        foreach (var table in tables.Values)
            foreach (var field in table.Kind.GetFields())
            {
                // Strings without IdOf are plain text, so the last two cases skip them.
                var kind = field.GetCustomAttribute<IdOfAttribute>()?.Kind;
                // A null value matches no case, so empty fields are passed over.
                foreach (var (row, location) in table.Rows)
                    switch (field.GetValue(row))
                    {
                        case Reward reward: ResolveReward(reward, location, field.Name); break;
                        case List<Reward> rewards: ResolveRewards(rewards, location, field.Name); break;
                        case EnemyWave wave: CheckFoes([wave], location, field.Name); break;
                        case List<EnemyWave> waves: CheckFoes(waves, location, field.Name); break;
                        case string id when kind != null: CheckIds(kind, [id], location, field.Name); break;
                        case List<string> ids when kind != null: CheckIds(kind, ids, location, field.Name); break;
                    }
            }
    }

    /// <summary>Lets news and posters about an event appear no earlier than the event.</summary>
    void DelayEventNews()
    {
        foreach (var news in News.Where(news => news.link_id == Event)) news.visit = Math.Max(news.visit, Opening(news.link_url));
        foreach (var poster in Banners.Where(poster => poster.link_type_id == Event)) poster.visit = Math.Max(poster.visit, Opening(poster.load_url));

        // An unknown event gives 0. As Math.Max never lowers a visit, a row with 7 stays at 7 when
        // the event has 5, and one with 3 rises to 5.
        int Opening(string eventId) => QuestGroups.Find(eventId)?.visit ?? 0;
    }

    /// <summary>Returns the thing that a reward with this type and id stands for.</summary>
    public Thing ThingOf(int rewardType, string id) => thingsById.Value[((RewardType)rewardType, id)];

    public Thing ItemOf(string id) => Things[Items[id].item_name];

    /// <summary>Reads rewards that are written as in the tables, separated by commas. If a bundle offers a choice, its first thing is taken.</summary>
    public List<RewardEntity.RewardInfo> Rewards(string text)
    {
        var found = new List<RewardEntity.RewardInfo>();
        // Empty text or a trailing comma throws a FormatException: Split keeps the empty part, and
        // Parse needs a name.
        foreach (var reward in text.Split(',', StringSplitOptions.TrimEntries).Select(Reward.Parse))
        {
            // The count applies to each thing: "SET×2", for a bundle that gives both A and B,
            // becomes two of A and two of B.
            var names = Bundles.Find(reward.Name) is not { } bundle ? [reward.Name] : bundle.all ? bundle.things : bundle.things[..1];
            foreach (var name in names)
                found.Add(Things.TryGetValue(name, out var thing) ? thing.ToReward(reward.Count) : throw new FormatException($"Nothing is called {name}."));
        }
        return found;
    }

    /// <summary>
    /// ThingOf throws for an unknown pair, so ask here first if it may be missing. The first call
    /// of either fixes the index, and things added later aren't found.
    /// </summary>
    public bool HasThing(int rewardType, string id) => thingsById.Value.ContainsKey(((RewardType)rewardType, id));

    void NameThings()
    {
        Name(Items, nameof(Item.item_name), item => new(Kind(item), item.item_id, item.item_name, item.rarity, item.style_type_id));
        Name(Styles, nameof(Style.style_name),
            style => new(RewardType.STYLE, style.style_id, style.style_name, style.rarity, style.style_type_id));
        Name(Equipment, nameof(Eq.eq_name), eq => new(RewardType.EQ, eq.eq_id, eq.eq_name, eq.rarity, eq.style_type_id));
        Name(Formations, nameof(Formation.formation_name),
            formation => new(RewardType.FORMATION, formation.formation_id, formation.formation_name, 4));
        Name(Orbs, nameof(Orb.name), orb => new(RewardType.SKILL_ORB, orb.orb_id, orb.name, 5));
        // The id leads to the same Thing as the name, so thingsById has to drop the repetition.
        foreach (var style in Styles) Things[style.style_id] = Things[style.style_name];

        static RewardType Kind(Item item) =>
            item.item_type_id is (int)ItemType.EVENT or (int)ItemType.EVENT_SP ? RewardType.EVENT_ITEM : RewardType.ITEM;

        void Name<T>(Table<T> table, string field, Func<T, Thing> describe) where T : class
        {
            // "is var" matches anything and only gives the result a name. The first thing keeps a
            // name used twice, and the later row is reported.
            foreach (var row in table)
                if (describe(row) is var thing && !Things.TryAdd(thing.Name, thing))
                    mistakes.Add(table.LocationOf(row), field, $"two things are called {thing.Name}");
        }
    }

    void CheckIds(Type kind, IEnumerable<string> ids, RowLocation location, string field)
    {
        // First throws if no table has rows of this type, so IdOf may only name the row type of a
        // table.
        var table = tables.Values.First(table => table.Kind == kind);
        // An empty id means no reference and is accepted.
        foreach (var id in ids.Where(id => id != "" && table.Row(id) == null)) mistakes.Add(location, field, $"there is no {kind.Name} {id}");
    }

    void CheckFoes(List<EnemyWave> waves, RowLocation location, string field) =>
        CheckIds(typeof(Enemy), waves.SelectMany(wave => wave.Foes).Select(foe => foe.Enemy), location, field);

    void ResolveReward(Reward reward, RowLocation location, string field)
    {
        reward.Choices = Choices(reward, location, field);
        // A single reward may be a bundle to choose from, because Draw takes one of its Choices. A
        // bundle that gives everything needs a list, where ResolveRewards can split it.
        if (Bundles.Find(reward.Name) is { all: true }) mistakes.Add(location, field, $"{reward.Name} are several things, not one");
    }

    /// <summary>Replaces bundles with the things that they give.</summary>
    void ResolveRewards(List<Reward> rewards, RowLocation location, string field)
    {
        foreach (var reward in rewards) reward.Choices = Choices(reward, location, field);
        // Each thing of the bundle becomes a reward of its own with the bundle's count. This reads
        // Choices, so the line before must run first.
        List<Reward> given = [.. rewards.SelectMany(reward => Bundles.Find(reward.Name) is { all: true } ? reward.Choices.Select(reward.Of) : [reward])];
        // The list is changed in place because the row holds this very list.
        rewards.Clear();
        rewards.AddRange(given);
    }

    List<Thing> Choices(Reward reward, RowLocation location, string field)
    {
        var choices = new List<Thing>();
        // A bundle goes before a thing of the same name. Its things are looked up only in Things,
        // so a bundle inside a bundle isn't opened.
        foreach (var name in Bundles.Find(reward.Name)?.things ?? [reward.Name])
            if (Things.TryGetValue(name, out var thing)) choices.Add(thing);
            else mistakes.Add(location, field, $"nothing is called {name}");
        return choices;
    }
}
