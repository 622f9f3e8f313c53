namespace MirelQuorin;

/// <summary>Changes the formation of a party and the positions of its members.</summary>
public sealed class UserPartyFormationApi : PartyChange<UserPartyFormationApi>
{
    protected override string ApiName => ApiConstants.API_USER_PARTY_FORMATION;

    public void PostData(string partyId, string formationId, List<UserPartyDto.PartyStyleInfo> partyList) =>
        Post((ApiConstants.PARTY_ID, partyId), (ApiConstants.FORMATION_ID, formationId), (ApiConstants.PARTY_LIST, Json.Write(partyList)));

    protected override void Notify(PartyView view) => view.CallBackUserPartyFormationApi();
}
