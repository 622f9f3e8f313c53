namespace MirelQuorin.Backend;

/// <summary>Opens the party overlay. The client reads characters, Styles and equipment from its files.</summary>
sealed class UserParty : Call
{
    public override string Name => ApiConstants.API_USER_PARTY;

    public override object Answer(Account player, Request request)
    {
        var records = RecordsOf(player);
        return new UserPartyDto.UserPartyInfo
        {
            party_list = records.Parties(),
            formation_list = records.Formations(),
            chara_list = [],
            style_list = [],
            eq_list = [],
        };
    }
}
