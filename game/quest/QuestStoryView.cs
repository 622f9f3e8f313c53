namespace MirelQuorin;

/// <summary>The road of a chapter, then the party, then the friend who helps: every quest begins here.</summary>
public sealed class QuestStoryView : QuestView<QuestStoryView>
{
    public override void Init() { }

    /// <summary>A party was changed; shows it as it is now.</summary>
    public void RefreshPartyListView(int partyIndex) { }

    /// <summary>There may be more stamina than before.</summary>
    public void RefreshStamina() { }

    /// <summary>The quests were asked for again while a party was being chosen.</summary>
    public void Renew() { }
}
