namespace MirelQuorin;

/// <summary>Changes one member of a party, or lets the server choose all of them.</summary>
public sealed class UserPartyUpdateApi : PartyChange<UserPartyUpdateApi>
{
    protected override string ApiName => ApiConstants.API_USER_PARTY_UPDATE;

    public void PostData(string partyId, AutoType autoTypeId) => PostData(partyId, $"{(int)autoTypeId}", null, null);

    /// <param name="styleId">"0" leaves the position empty.</param>
    public void PostData(string partyId, string posId, string styleId) => PostData(partyId, $"{(int)AutoType.SET_MANUAL}", posId, styleId);

    /// <summary>For both kinds of change. The position and the Style are only sent, and then needed, if the player chooses the member.</summary>
    public void PostData(string partyId, string autoTypeId, string? pos_id, string? style_id)
    {
        if (autoTypeId.ToInt() != (int)AutoType.SET_MANUAL) Post((ApiConstants.PARTY_ID, partyId), (ApiConstants.AUTO_TYPE_ID, autoTypeId));
        else if (pos_id == null || style_id == null) Log.Error("Post data not enough");
        else Post((ApiConstants.PARTY_ID, partyId), (ApiConstants.AUTO_TYPE_ID, autoTypeId), (ApiConstants.POS_ID, pos_id), (ApiConstants.STYLE_ID, style_id));
    }

    protected override void Notify(PartyView view) => view.CallBackUserPartyUpdateApi();
}
