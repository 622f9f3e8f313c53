namespace MirelQuorin;

/// <summary>The parties, wherever the answers of the server told of them.</summary>
public static class KnownParties
{
    /// <summary>Puts a party in the place of the one that was known by its number, also in the scene below the parties.</summary>
    public static void Replace(UserPartyDto.PartyInfo party)
    {
        var index = ApiCommonDto.userPartyInfo?.party_list.FindIndex(known => known.party_id == party.party_id) ?? -1;
        if (index < 0) return;
        ApiCommonDto.userPartyInfo!.party_list[index] = party;
        switch (Stage.SceneName)
        {
            case Scenes.Quest when ApiCommonDto.userQuestInfo?.party_list is { } parties && index < parties.Count:
                party.friend_style_list = parties[index].friend_style_list;
                parties[index] = party;
                if (QuestStoryView.Exists) QuestStoryView.Instance.RefreshPartyListView(index);
                break;
            case Scenes.Royale when ApiCommonDto.userBattle?.party_list is { } parties && index < parties.Count: parties[index] = party; break;
            case Scenes.Home when party.party_id == "1" && ApiCommonDto.userHomeInfo is { } home: home.party_info = party; break;
        }
    }
}
