/*
 * Lets the player pick a party by swiping or with the arrows, then goes on to the support page or
 * back to the quests. UpdatePartyFormation builds the wagons and restores the saved party, while
 * RefreshPartyListView without an index only opens the page over the wagons that stand there.
 * Swipes and arrows both end in Choose, which keeps the index, ApiCommonDto._partyId and the saved
 * setting in step. The index is used for Quests.party_list and for the wagons alike, so both must
 * have the same order.
 */
namespace MirelQuorin;

// The choice of the party. Each party stands on a wagon; the one in the middle is chosen.
public sealed partial class QuestStoryView
{
    const float AtOnce = 1000, Rolling = 10;

    SnapScrollRect _SnapScroll;
    Template _QuestFormationItem;
    SceneObject _LeftPartyScrollArrow, _RightPartyScrollArrow;
    Button _SupportSelectButton;
    List<QuestFormationPanel> _QuestFormationItemList = [];
    int _SelectPartyIndex;

    /// <summary>The parties that stand on the wagons.</summary>
    List<UserPartyDto.PartyInfo>? shownParties;

    public int SelectPartyIndex => _SelectPartyIndex;

    /// <summary>
    /// Null if the index lies past the end of the list, as with no parties. ShowReadiness then
    /// disables the button.
    /// </summary>
    UserPartyDto.PartyInfo? Party => Quests.party_list.ElementAtOrDefault(_SelectPartyIndex);

    void ShowParties()
    {
        RefreshPartyListView();
        UpdatePartyFormation();
    }

    void RefreshPartyListView()
    {
        ShowBackground();
        OpenPage(_QuestPartyPanel, _QuestDetailPanelPartyParent, "パーティを選ぶ");
        if (Current is { } quest) _QuestDetailPanel.Init(quest);
    }

    /// <summary>Updates the wagon of one party.</summary>
    public void RefreshPartyListView(int partyIndex)
    {
        if (partyIndex < 0 || partyIndex >= _QuestFormationItemList.Count) return;
        _QuestFormationItemList[partyIndex].Init(partyIndex, Quests.party_list[partyIndex]);
        // The score of the chosen party may have changed with its wagon, so the button is judged
        // again.
        ShowReadiness();
    }

    public void UpdatePartyFormation()
    {
        // Keeps the list object itself. OnButtonBackSupportSelect compares it with the current one
        // to find out whether the wagons must be built again.
        shownParties = Quests.party_list;
        var parties = shownParties ?? [];
        _QuestFormationItemList = _QuestFormationItem.Fill(parties.Index(),
            (QuestFormationPanel card, (int Index, UserPartyDto.PartyInfo Party) one) => card.Init(one.Index, one.Party));
        _SnapScroll.ToBeginning();
        _SnapScroll.hPageNum = parties.Count;
        _SnapScroll.Init();
        SetScrollPage(Settings.Player.Get(PrefsConstants.QUEST_DECK_ID, 0));
        // Without wagons SetScrollPage returns before Choose, so the arrows and the button are set
        // here for that case.
        ShowMiddle();
        SetSelectQuestPos(0);
    }

    public void SetScrollPage(int partyIndex, float smoothness = AtOnce)
    {
        if (_QuestFormationItemList.Count == 0) return;
        // With 5 parties, 7 becomes 4 and -1 becomes 0. So the saved index may come from a longer
        // list, and the arrows may ask for a page beyond either end.
        partyIndex = Math.Clamp(partyIndex, 0, _QuestFormationItemList.Count - 1);
        _SnapScroll.smoothness = smoothness;
        _SnapScroll.ScrollTo(partyIndex, 0);
        // Pages that the player swipes always roll.
        _SnapScroll.smoothness = Rolling;
        Choose(partyIndex);
    }

    void Choose(int partyIndex)
    {
        _SelectPartyIndex = partyIndex;
        ApiCommonDto._partyId = _QuestFormationItemList[partyIndex].PartyID;
        Settings.Player.Set(PrefsConstants.QUEST_DECK_ID, partyIndex);
        Settings.Player.Save();
        ShowMiddle();
    }

    /// <summary>Chooses the quest this many places further on. If none was chosen before, it is the last one.</summary>
    void SetSelectQuestPos(int addValue)
    {
        var quests = Quests.quest_list;
        if (quests.Count == 0) return;
        var now = quests.FindIndex(quest => quest.quest_id == ApiCommonDto._questId);
        // With 10 quests and no match, now counts as 10: adding 0 is clamped to 9, and adding -1
        // gives 9 as well.
        var next = quests[Math.Clamp((now < 0 ? quests.Count : now) + addValue, 0, quests.Count - 1)];
        ApiCommonDto._questId = next.quest_id;
        _QuestDetailPanel.Init(next);
    }

    /// <summary>Called when the player has swiped to another wagon.</summary>
    public void OnValueChangeScrollPage()
    {
        // After an arrow, Choose has already taken the new index, so arriving at that page changes
        // nothing. A page past the last wagon is ignored, because Choose reads the wagon at the
        // index.
        if (_SnapScroll.hIndex != _SelectPartyIndex && _SnapScroll.hIndex < _QuestFormationItemList.Count) Choose(_SnapScroll.hIndex);
    }

    void ShowMiddle()
    {
        for (var i = 0; i < _QuestFormationItemList.Count; i++) _QuestFormationItemList[i].ShowButton(i == _SelectPartyIndex);
        _LeftPartyScrollArrow.Shown = _SelectPartyIndex > 0;
        _RightPartyScrollArrow.Shown = _SelectPartyIndex < _QuestFormationItemList.Count - 1;
        ShowReadiness();
    }

    /// <summary>An empty party can't fight.</summary>
    void ShowReadiness() => _SupportSelectButton.Enabled = Party is { total_score: not ("0" or "" or null) };

    public void OnButtonLeftPartyList() => Roll(-1);
    public void OnButtonRightPartyList() => Roll(1);

    void Roll(int direction)
    {
        SoundManager.Tap();
        SetScrollPage(_SnapScroll.hIndex + direction, Rolling);
    }

    public void OnButtonPartyListSubmit()
    {
        SoundManager.Tap();
        // Without an argument the page starts afresh, at the top of the list and with the first
        // candidate chosen.
        RefreshFirendSelectView();
        Settings.Player.Save();
    }

    /// <summary>Returns to the view in which the quest was chosen.</summary>
    public bool OnButtonBackPartySelect()
    {
        Settings.Player.Save();
        QuestViewType? chosen = (QuestType)ApiCommonDto._questTypeId switch
        {
            QuestType.STORY => QuestViewType.STORY,
            QuestType.CHARA => QuestViewType.STYLE_LIST,
            QuestType.DAILY => QuestViewType.DAILY_GROUPLIST,
            QuestType.EVENT => Current?.IsBoss == true ? QuestViewType.EVENT_BOSS : QuestViewType.EVENT_LIST,
            _ => null,
        };
        // For an unknown quest type no view is opened, and false is passed on by OnButtonBack.
        if (chosen is not { } view) return false;
        QuestSceneManager.Instance.OpenView(view);
        return true;
    }
}
