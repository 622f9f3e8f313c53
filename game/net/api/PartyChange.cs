namespace MirelQuorin;

/// <summary>A call that changes one party. Its answer takes the place of that party wherever it is known.</summary>
public abstract class PartyChange<T> : Endpoint<T, UserPartyDto.UserPartyInfoUpdate> where T : PartyChange<T>
{
    protected override string Deed => "";

    /// <summary>Lets the parties' screen go on.</summary>
    protected abstract void Notify(PartyView view);

    protected sealed override void Take(UserPartyDto.UserPartyInfoUpdate record)
    {
        KnownParties.Replace(record.party_info);
        Notify(PartyView.Instance);
    }
}
