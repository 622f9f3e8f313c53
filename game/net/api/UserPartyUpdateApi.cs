namespace MirelQuorin;

/// <summary>Changes who is in a party: one member, or all of them by the server's choice.</summary>
public sealed class UserPartyUpdateApi : PartyChange<UserPartyUpdateApi>
{
    protected override string ApiName => ApiConstants.API_USER_PARTY_UPDATE;

    /// <summary>By what the server was asked to choose.</summary>
    AutoType asked;

    public void PostData(string partyId, AutoType autoTypeId)
    {
        asked = autoTypeId;
        Post((ApiConstants.PARTY_ID, partyId), (ApiConstants.AUTO_TYPE_ID, $"{(int)autoTypeId}"));
    }

    /// <param name="styleId">"0" leaves the position empty.</param>
    public void PostData(string partyId, string posId, string styleId)
    {
        asked = AutoType.SET_MANUAL;
        Post((ApiConstants.PARTY_ID, partyId), (ApiConstants.AUTO_TYPE_ID, $"{(int)asked}"),
            (ApiConstants.POS_ID, posId), (ApiConstants.STYLE_ID, styleId));
    }

    protected override void Notify(PartyView view)
    {
        view.CallBackUserPartyUpdateApi();
        if (PartyView.Party is { } party) PartyAutoSelectPanel.Tell(asked, party);
    }
}
