namespace MirelQuorin;

/// <summary>Changes the formation of a party and the positions of its members.</summary>
public sealed class UserPartyFormationApi : PartyChange<UserPartyFormationApi>
{
    protected override string ApiName => ApiConstants.API_USER_PARTY_FORMATION;

    /// <param name="partyList">The members at their new positions; null if they stay where they are.</param>
    public void PostData(string partyId, string formationId, List<UserPartyDto.PartyStyleInfo>? partyList)
    {
        List<(string, string)> keys = [(ApiConstants.PARTY_ID, partyId), (ApiConstants.FORMATION_ID, formationId)];
        if (partyList != null) keys.Add((ApiConstants.PARTY_LIST, Json.Write(partyList)));
        Post([.. keys]);
    }

    protected override void Notify(PartyView view) => view.CallBackUserPartyFormationApi();
}
