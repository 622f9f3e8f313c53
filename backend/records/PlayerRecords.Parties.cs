/*
 * Turns saved parties into records by looking up the formation and the player's Styles; a slot
 * whose Style isn't found stays as null, so the others keep their places.
 */
namespace MirelQuorin.Backend;

public sealed partial class PlayerRecords
{
    public List<UserPartyDto.PartyInfo> Parties() => [.. player.Parties.Select((_, index) => Party(index))];

    /// <summary>
    /// The index counts from 0, but the record's number from 1: index 0 becomes party "1".
    /// </summary>
    public UserPartyDto.PartyInfo Party(int index)
    {
        var party = player.Parties[index];
        return Party(master.Formations[party.Formation], party.Styles, index);
    }

    /// <summary>Returns a party with some of the player's Styles in a formation.</summary>
    public UserPartyDto.PartyInfo Party(Formation formation, IEnumerable<string?> styles, int index = 0) => masterRecords.Describe(
        Text(index + 1), formation, player.UserId,
        [.. styles.Select(id => player.Styles.Find(style => style.Id == id && style.Copy == "0") is { } style ? Describe(style) : null)]);

    public List<UserPartyDto.FormationInfo> Formations() =>
        [.. master.Formations.Select(formation => masterRecords.Describe(formation, player.Formations.Contains(formation.formation_id)))];
}
