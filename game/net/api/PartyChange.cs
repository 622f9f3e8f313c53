namespace MirelQuorin;

/// <summary>A call that changes one party. The scene below the party screen reloads its other data when it is visible again.</summary>
public abstract class PartyChange<T> : Endpoint<T, UserPartyDto.UserPartyInfoUpdate> where T : PartyChange<T>
{
    protected override string ActionName => "";

    /// <summary>Tells the party screen that the change is done.</summary>
    protected abstract void Notify(PartyView view);

    protected sealed override void OnAnswer(UserPartyDto.UserPartyInfoUpdate record)
    {
        var (parties, party) = (ApiCommonDto.userPartyInfo!.party_list, record.party_info);
        if (parties.FindIndex(one => one.party_id == party.party_id) is >= 0 and var index)
        {
            parties[index] = party;
            UpdateScene(index, party);
        }
        Notify(PartyView.Instance);
    }

    /// <summary>Updates the party in the data of the scene. Otherwise the player would see the old one there until the data is reloaded.</summary>
    static void UpdateScene(int index, UserPartyDto.PartyInfo party)
    {
        switch (Stage.SceneName)
        {
            case Scenes.Quest when ApiCommonDto.userQuestInfo?.party_list is { } parties && index < parties.Count:
                // Only the answer about quests says who can support the party.
                party.friend_style_list = parties[index].friend_style_list;
                parties[index] = party;
                if (QuestStoryView.Exists) QuestStoryView.Instance.RefreshPartyListView(index);
                break;
            case Scenes.Royale when ApiCommonDto.userBattle?.party_list is { } parties && index < parties.Count: parties[index] = party; break;
            case Scenes.Home when party.party_id == "1" && ApiCommonDto.userHomeInfo is { } home: home.party_info = party; break;
        }
    }
}
