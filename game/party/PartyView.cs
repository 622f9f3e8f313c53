namespace MirelQuorin;

/// <summary>The parties, over any scene.</summary>
public sealed class PartyView : Overlay<PartyView>
{
    /// <summary>Shows the page that <see cref="ApiCommonDto._partyViewType"/> names.</summary>
    public void ViewType() { }
}
