using System.Reflection;

namespace MirelQuorin.Backend;

// Rows name other rows. When all are there, the names are looked up.
public sealed partial class Master
{
    void Link(Mistakes mistakes)
    {
        NameThings(mistakes);
        foreach (var table in tables.Values)
            foreach (var field in table.Kind.GetFields())
            {
                var kind = field.GetCustomAttribute<OfAttribute>()?.Kind;
                foreach (var (row, place) in table.Rows)
                    switch (field.GetValue(row))
                    {
                        case Reward reward: FindOne(reward, place, field.Name, mistakes); break;
                        case List<Reward> rewards: FindAll(rewards, place, field.Name, mistakes); break;
                        case string id when kind != null: CheckIds(kind, [id], place, field.Name, mistakes); break;
                        case List<string> ids when kind != null: CheckIds(kind, ids, place, field.Name, mistakes); break;
                    }
            }
    }

    /// <summary>The thing that a reward of that type and id is.</summary>
    public Thing ThingOf(int rewardType, string id) => thingsById.Value[((RewardType)rewardType, id)];

    /// <summary>Rewards that somebody names as the tables do, with commas between them. Where there is a choice, the first.</summary>
    public List<RewardEntity.RewardInfo> Rewards(string text)
    {
        var found = new List<RewardEntity.RewardInfo>();
        foreach (var reward in text.Split(',', StringSplitOptions.TrimEntries).Select(Reward.Parse))
        {
            var names = Bundles.Find(reward.Name) is not { } bundle ? [reward.Name] : bundle.all ? bundle.things : bundle.things[..1];
            foreach (var name in names)
                found.Add(Things.TryGetValue(name, out var thing) ? thing.Times(reward.Count) : throw new FormatException($"Nothing is called {name}."));
        }
        return found;
    }

    public bool Knows(int rewardType, string id) => thingsById.Value.ContainsKey(((RewardType)rewardType, id));

    void NameThings(Mistakes mistakes)
    {
        Name(Items, nameof(Item.item_name), item => new(Kind(item), item.item_id, item.item_name, item.rarity, item.style_type_id));
        Name(Styles, nameof(Style.style_name),
            style => new(RewardType.STYLE, style.style_id, style.style_name, style.rarity, style.style_type_id));
        Name(Equipment, nameof(Eq.eq_name), eq => new(RewardType.EQ, eq.eq_id, eq.eq_name, eq.rarity, eq.style_type_id));
        Name(Formations, nameof(Formation.formation_name),
            formation => new(RewardType.FORMATION, formation.formation_id, formation.formation_name, 4));
        Name(Orbs, nameof(Orb.name), orb => new(RewardType.SKILL_ORB, orb.orb_id, orb.name, 5));
        foreach (var style in Styles) Things[style.style_id] = Things[style.style_name];

        static RewardType Kind(Item item) =>
            item.item_type_id is (int)ItemType.EVENT or (int)ItemType.EVENT_SP ? RewardType.EVENT_ITEM : RewardType.ITEM;

        void Name<T>(Table<T> table, string field, Func<T, Thing> describe) where T : class
        {
            foreach (var row in table)
            {
                var thing = describe(row);
                if (!Things.TryAdd(thing.Name, thing)) mistakes.Add(table.PlaceOf(row), field, $"two things are called {thing.Name}");
            }
        }
    }

    void CheckIds(Type kind, List<string> ids, Place place, string field, Mistakes mistakes)
    {
        var table = tables.Values.First(table => table.Kind == kind);
        foreach (var id in ids)
            if (id != "" && !table.Has(id)) mistakes.Add(place, field, $"there is no {kind.Name} {id}");
    }

    void FindOne(Reward reward, Place place, string field, Mistakes mistakes)
    {
        if (Bundles.Find(reward.Name) is { all: true }) mistakes.Add(place, field, $"{reward.Name} are several things, not one");
        else reward.Choices = Choices(reward, place, field, mistakes);
    }

    void FindAll(List<Reward> rewards, Place place, string field, Mistakes mistakes)
    {
        var found = new List<Reward>();
        foreach (var reward in rewards)
        {
            reward.Choices = Choices(reward, place, field, mistakes);
            if (Bundles.Find(reward.Name) is { all: true }) found.AddRange(reward.Choices.Select(reward.Of));
            else found.Add(reward);
        }
        rewards.Clear();
        rewards.AddRange(found);
    }

    List<Thing> Choices(Reward reward, Place place, string field, Mistakes mistakes)
    {
        var choices = new List<Thing>();
        foreach (var name in Bundles.Find(reward.Name)?.things ?? [reward.Name])
            if (Things.TryGetValue(name, out var thing)) choices.Add(thing);
            else mistakes.Add(place, field, $"nothing is called {name}");
        return choices;
    }
}
