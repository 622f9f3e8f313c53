namespace MirelQuorin.Backend;

public sealed partial class PlayerRecords
{
    public List<UserPartyDto.PartyInfo> Parties() => [.. player.Parties.Select((_, index) => Party(index))];

    public UserPartyDto.PartyInfo Party(int index)
    {
        var party = player.Parties[index];
        var members = party.Styles.Select(id => player.Styles.Find(style => style.Id == id && style.Copy == "0")).ToList();
        return all.Describe(
            Text(index + 1), master.Formations[party.Formation], player.UserId,
            members.ConvertAll(member => member == null ? null : Describe(member)));
    }

    public List<UserPartyDto.FormationInfo> Formations() =>
        [.. master.Formations.Select(formation => all.Describe(formation, player.Formations.Contains(formation.formation_id)))];
}
