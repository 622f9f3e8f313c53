/*
 * Raises the saved counter NextId above the numbers in use, then replaces clashing numbers list by
 * list with fresh ones from it.
 */
namespace MirelQuorin.Backend;

// Numbers that distinguish things of which a player can have several.
public partial class Account
{
    public string NewId() => Text(NextId++);

    /// <summary>Gives a new number to everything whose number is missing or used twice.</summary>
    public void RepairIds()
    {
        // Things set aside count too, because they can return later with their old numbers.
        var taken = new[] { Styles.Select(style => style.Copy), Unknown.Styles.Select(style => style.Copy),
            Equipment.Select(piece => piece.UserEqId), Unknown.Equipment.Select(piece => piece.UserEqId),
            Orbs.Select(orb => orb.UserOrbId), Unknown.Orbs.Select(orb => orb.UserOrbId),
            Presents.Select(present => present.Id), Unknown.Presents.Select(present => present.Id) };
        // Ids "7" and "x" with NextId 3 give 8; appending NextId keeps the counter from falling.
        NextId = taken.SelectMany(ids => ids).Select(id => int.TryParse(id, out var number) ? number + 1 : 1).Append(NextId).Max();

        // Different Styles may share Copy "0", so the key includes the Id.
        RepairIds(Styles, style => style.Id + style.Copy, (style, id) => style.Copy = id);
        RepairIds(Equipment, piece => piece.UserEqId, (piece, id) => piece.UserEqId = id);
        RepairIds(Orbs, orb => orb.UserOrbId, (orb, id) => orb.UserOrbId = id);
        RepairIds(Presents, present => present.Id, (present, id) => present.Id = id);
    }

    void RepairIds<T>(List<T> things, Func<T, string> numberOf, Action<T, string> give)
    {
        // With "" already entered, an empty number counts as taken. The first holder of a repeated
        // number keeps it.
        var taken = new HashSet<string> { "" };
        foreach (var thing in things)
            if (!taken.Add(numberOf(thing))) give(thing, NewId());
    }
}
