/*
 * Describes the export as Work items, each with an action that draws and saves once it is called
 * with a folder. Kinds pairs a name with a source of things and a rule for their folder; All turns
 * each entry into one Work, and Write saves the sizes of a thing. The purse also runs Header, and
 * skills have their own Work because they are not Things.
 */
namespace MirelQuorin.Artist;

/// <summary>Pictures of everything that can be owned, in the sizes that the game loads.</summary>
static class ThingWork
{
    const int Bare = 160, Square = 176, Window = 280, Large = 420;

    static (string Name, Func<IEnumerable<Thing>> Things, Func<Thing, string> Folder)[] Kinds =>
    [
        ("purse", Currencies.All, ItemFolder), ("materials", Materials.All, ItemFolder), ("gifts", Gifts.All, ItemFolder),
        ("gear", () => [.. Weapons.All(), .. Protectors.All(), .. Accessories.All()], thing => "33/" + thing.Id[0]),
        ("orbs", Orbs.All, _ => "37"), ("formations", Formations.All, _ => "36"), ("goods", Goods.All, _ => "35/1"),
    ];

    public static IEnumerable<Work> All()
    {
        foreach (var (name, things, place) in Kinds)
            yield return new("things/" + name, folder =>
            {
                foreach (var thing in things()) Write(thing, Path.Combine(folder, "files", place(thing)), name);
                if (name == "purse") Header(Path.Combine(folder, "files", "34"));
            });
        yield return new("things/skills", folder =>
        {
            foreach (var (id, _, color, sign) in Skills.All())
            {
                using var picture = Skills.Draw(color, sign, 96);
                picture.Save(Path.Combine(folder, "files", "32", id + "_s.png"));
            }
        });
    }

    /// <summary>
    /// kind decides the set of files: each thing gets _s and _ss, formations also get _icon, and
    /// gear also gets _l. The empty kind that Header passes adds nothing.
    /// </summary>
    static void Write(Thing thing, string folder, string kind)
    {
        using (var bare = thing.Bare(Bare))
        {
            bare.Save(Path.Combine(folder, thing.Id + "_s.png"));
            if (kind == "formations") bare.Save(Path.Combine(folder, thing.Id + "_icon.png"));
        }
        // Goods are shown in a window of the shop, so they have no square.
        using (var square = kind == "goods" ? thing.Bare(Window) : thing.Square(Square)) square.Save(Path.Combine(folder, thing.Id + "_ss.png"));
        if (kind != "gear") return;
        using var large = thing.Large(Large);
        large.Save(Path.Combine(folder, thing.Id + "_l.png"));
    }

    /// <summary>Saves the signs of the counters on every screen, and the watch, which is loaded from two folders.</summary>
    static void Header(string folder)
    {
        using (var yen = Currencies.Yen.Bare(Bare)) yen.Save(Path.Combine(folder, "1", "100004_s_jpy.png"));
        foreach (var thing in Currencies.All())
        {
            if (thing.Id is "100000" or "100002")
            {
                using var picture = thing.Bare(96);
                picture.Save(Path.Combine(folder, "1", thing.Id + "_plus.png"));
            }
            // The purse Work has already written this thing to 34/11 through ItemFolder; this is
            // the second copy, in 34/1.
            if (thing.Id == "110003") Write(thing, Path.Combine(folder, "1"), "");
        }
    }

    /// <summary>
    /// For example, 110003 goes to 34/11, an id that starts with 41 to 34/8, and 100000 to 34/1. An
    /// id shorter than two characters throws.
    /// </summary>
    static string ItemFolder(Thing thing) =>
        "34/" + thing.Id[..2] switch { "41" => "8", "11" or "12" => thing.Id[..2], _ => thing.Id[..1] };
}
