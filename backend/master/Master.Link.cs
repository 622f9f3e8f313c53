using System.Reflection;

namespace MirelQuorin.Backend;

// Rows name other rows. When all are there, the names are looked up.
public sealed partial class Master
{
    void Link(Mistakes mistakes)
    {
        NameThings(mistakes);
        foreach (var (_, table) in Tables())
            foreach (var field in table.Kind.GetFields())
                foreach (var (row, place) in table.Rows)
                {
                    if (field.GetCustomAttribute<OfAttribute>() is { } of) CheckIds(of.Kind, field.GetValue(row), place, field.Name, mistakes);
                    if (field.FieldType == typeof(Reward) && field.GetValue(row) is Reward reward) FindOne(reward, place, field.Name, mistakes);
                    if (field.FieldType == typeof(List<Reward>) && field.GetValue(row) is List<Reward> rewards) FindAll(rewards, place, field.Name, mistakes);
                }
    }

    void NameThings(Mistakes mistakes)
    {
        Name(Items, item => new(RewardType.ITEM, item.item_id, item.item_name, item.rarity, item.style_type_id), nameof(Item.item_name));
        Name(Styles, style => new(RewardType.STYLE, style.style_id, style.style_name, style.rarity, style.style_type_id), nameof(Style.style_name));
        Name(Equipment, eq => new(RewardType.EQ, eq.eq_id, eq.eq_name, eq.rarity, eq.style_type_id), nameof(Eq.eq_name));
        Name(Formations, formation => new(RewardType.FORMATION, formation.formation_id, formation.formation_name, 4), nameof(Formation.formation_name));
        Name(Orbs, orb => new(RewardType.SKILL_ORB, orb.orb_id, orb.name, 5), nameof(Orb.name));
        foreach (var style in Styles) Things[style.style_id] = Things[style.style_name];

        void Name<T>(Table<T> table, Func<T, Thing> describe, string field) where T : class
        {
            foreach (var row in table)
            {
                var thing = describe(row);
                if (!Things.TryAdd(thing.Name, thing)) mistakes.Add(table.PlaceOf(row), field, $"something else is called {thing.Name} as well");
            }
        }
    }

    void CheckIds(Type kind, object? ids, Place place, string field, Mistakes mistakes)
    {
        var table = Tables().First(entry => entry.Table.Kind == kind).Table;
        foreach (var id in ids as IEnumerable<string> ?? [(string?)ids ?? ""])
            if (id != "" && !table.Has(id)) mistakes.Add(place, field, $"there is no {kind.Name} {id}");
    }

    void FindOne(Reward reward, Place place, string field, Mistakes mistakes)
    {
        if (Bundles.Find(reward.Name) is { all: true }) mistakes.Add(place, field, $"{reward.Name} are several things, and here is room for one");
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
