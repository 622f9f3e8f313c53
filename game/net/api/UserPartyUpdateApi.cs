namespace MirelQuorin;

/// <summary>Changes one member of a party, or lets the server choose all of them.</summary>
public sealed class UserPartyUpdateApi : PartyChange<UserPartyUpdateApi>
{
    protected override string ApiName => ApiConstants.API_USER_PARTY_UPDATE;

    public void PostData(string partyId, AutoType autoTypeId) =>
        Post((ApiConstants.PARTY_ID, partyId), (ApiConstants.AUTO_TYPE_ID, $"{(int)autoTypeId}"));

    /// <param name="styleId">"0" leaves the position empty.</param>
    public void PostData(string partyId, string posId, string styleId) =>
        Post((ApiConstants.PARTY_ID, partyId), (ApiConstants.AUTO_TYPE_ID, $"{(int)AutoType.SET_MANUAL}"),
            (ApiConstants.POS_ID, posId), (ApiConstants.STYLE_ID, styleId));

    protected override void Notify(PartyView view) => view.CallBackUserPartyUpdateApi();
}
