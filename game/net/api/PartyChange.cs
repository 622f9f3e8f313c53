namespace MirelQuorin;

/// <summary>A call that changes one party. The scene below the party screen reloads its own data when it is visible again.</summary>
public abstract class PartyChange<T> : Endpoint<T, UserPartyDto.UserPartyInfoUpdate> where T : PartyChange<T>
{
    protected override string ActionName => "";

    /// <summary>Tells the party screen that the change is done.</summary>
    protected abstract void Notify(PartyView view);

    protected sealed override void OnAnswer(UserPartyDto.UserPartyInfoUpdate record)
    {
        var parties = ApiCommonDto.userPartyInfo!.party_list;
        if (parties.FindIndex(party => party.party_id == record.party_info.party_id) is >= 0 and var index) parties[index] = record.party_info;
        Notify(PartyView.Instance);
    }
}
