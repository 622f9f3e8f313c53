/*
 * Sets the formation of a party and can rearrange its members. The formation must be one the
 * player has, and Arrange must accept the new order, before either is stored, so a refusal leaves
 * the party unchanged. The client counts parties and positions from 1, the lists here from 0.
 */
namespace MirelQuorin.Backend;

/// <summary>Changes the formation of a party, and the positions of its members if they were sent.</summary>
sealed class UserPartyFormation : Call
{
    public override string Name => ApiConstants.API_USER_PARTY_FORMATION;

    public override object Answer(Account player, Request request)
    {
        var number = request.Number(ApiConstants.PARTY_ID, 1, player.Parties.Count);
        var party = player.Parties[number - 1];
        var formation = request.Text(ApiConstants.FORMATION_ID);
        if (!player.Formations.Contains(formation)) throw new RefusedException("この陣形は、まだ使えません。");
        if (request.Has(ApiConstants.PARTY_LIST))
            party.Styles = Arrange(party.Styles, request.Read<List<UserPartyDto.PartyStyleInfo>>(ApiConstants.PARTY_LIST));
        party.Formation = formation;
        return new UserPartyDto.UserPartyInfoUpdate { party_info = RecordsOf(player).Party(number - 1) };
    }

    /// <summary>Returns the same members in another order. None can be added or lost.</summary>
    static string?[] Arrange(string?[] members, List<UserPartyDto.PartyStyleInfo> wanted)
    {
        var arranged = new string?[members.Length];
        // Entries without a Style or with an impossible position are skipped. If that loses a
        // member, the comparison below refuses the order.
        foreach (var member in wanted)
            if (!string.IsNullOrEmpty(member?.style_id) && member.style_id != "0"
                && int.TryParse(member.pos_id, out var place) && place >= 1 && place <= arranged.Length)
                arranged[place - 1] = member.style_id;
        // Compares sorted copies, with empty places included: A, B, empty may become B, empty, A,
        // but not A, A, empty.
        return members.Order().SequenceEqual(arranged.Order()) ? arranged
            : throw new RefusedException("パーティが変わっていました。\n画面を開きなおしてください。");
    }
}
