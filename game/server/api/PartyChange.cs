/*
 * Puts the changed party from the server's answer into the party list and into the current scene's
 * own copy, then lets PartyView go on.
 */
namespace MirelQuorin;

/// <summary>A call that changes one party. Its answer takes the place of that party wherever it is known.</summary>
public abstract class PartyChange<T> : Endpoint<T, UserPartyDto.UserPartyInfoUpdate> where T : PartyChange<T>
{
    /// <summary>Lets the parties' screen go on.</summary>
    protected abstract void Tell(PartyView view);

    protected sealed override void Take(UserPartyDto.UserPartyInfoUpdate record)
    {
        // Replaced first, so that the view already finds the new party.
        Replace(record.party_info);
        Tell(PartyView.Instance);
    }

    static void Replace(UserPartyDto.PartyInfo party)
    {
        // -1 when no list is loaded or the party isn't in it; then the scenes' copies stay as they
        // are too.
        var index = ApiCommonDto.userPartyInfo?.party_list.FindIndex(known => known.party_id == party.party_id) ?? -1;
        if (index < 0) return;
        ApiCommonDto.userPartyInfo!.party_list[index] = party;
        switch (Stage.SceneName)
        {
            case "SCENE_QUEST" when ApiCommonDto.userQuestInfo?.party_list is { } parties && index < parties.Count:
                // The friend's Styles are carried over from the old entry before it is
                // overwritten. The index comes from userPartyInfo, so both lists must have the
                // same order.
                party.friend_style_list = parties[index].friend_style_list;
                parties[index] = party;
                if (QuestStoryView.Exists) QuestStoryView.Instance.RefreshPartyListView(index);
                break;
            case "SCENE_PVP" when ApiCommonDto.userBattle?.party_list is { } parties && index < parties.Count: parties[index] = party; break;
            case "SCENE_HOME" when party.party_id == "1" && ApiCommonDto.userHomeInfo is { } home: home.party_info = party; break;
        }
    }
}
