/*
 * Fills the last page before a quest with the members on offer, the details of the chosen one, the
 * skip option and the boost items. RefreshFirendSelectView picks the offer, ShowCandidates filters
 * it and clears the choice, and UpdateSelectSupport sets the choice and draws it through
 * ShowSupport. The choice is kept in _CurrentSelectSupportInfo, from which SelectPartyAndFriend
 * takes the ids for the start. As UpdateSelectSupport also cancels, a choice may be restored only
 * after ShowCandidates has cleared it.
 */
namespace MirelQuorin;

// The choice of a lent member, on the last page before the quest starts.
public sealed partial class QuestStoryView
{
    Scroll _SupportScrollView;
    SceneObject _SupportEmptyText, _InPartyText;
    Template _SupportItem;
    SceneObject _IconImagePanel;
    Label _SupportStyleName, _SupportBattleValueText, _SupportHpValueText, _SupportAtkValueText, _SupportDefValueText, _SupportIntValueText,
        _SupportAgiValueText;
    Image _SupportStyleType;
    CommonImage _SupportStyleIcon;

    /// <summary>In the order of <see cref="slots"/>.</summary>
    List<CommonImage> _SupportEquipList = [];
    List<QuestSkillItem> _QuestSupportSkillItemList = [];
    SceneObject _QuestSkipGroup, _QuestSkipOff, _BoostListView;
    CommonImage _SkipItemIcon;
    Label _SkipItemCount;
    List<QuestBoostItem> _BoostList = [];

    static readonly SlotType[] slots =
        [SlotType.WEAPON_A, SlotType.PROTECTOR_A, SlotType.ACCESSORY_A, SlotType.ACCESSORY_B, SlotType.ACCESSORY_C];

    /// <summary>
    /// The whole offer, including members whom the party filter leaves out of the items.
    /// UpdateSelectSupport looks up the user here.
    /// </summary>
    List<UserInfoEntity.FriendInfo> _FriendInfoList = [];
    List<QuestSupportItem> _SupportItemList = [];
    UserInfoEntity.FriendInfo? _CurrentSelectSupportInfo;

    public UserInfoEntity.FriendInfo? GetCurrentSelectSupportInfo() => _CurrentSelectSupportInfo;

    static int SkipItems => Possessions.AmountOf(CommonConstants.QUEST_SKIP_ITEM_ID);

    /// <summary>
    /// Needs an earlier clear, at least one skip item and enough missions: if skip_open_count is 3,
    /// two missions don't suffice. Without a current quest it is false.
    /// </summary>
    static bool CanSkip => Current is { clear_count: > 0 } quest && SkipItems > 0 && quest.quest_mission_count >= quest.skip_open_count;

    /// <param name="chosen">If the page is only updated: the user who was chosen before, or "" for nobody.</param>
    void RefreshFirendSelectView(string? chosen = null)
    {
        OpenPage(_QuestFirendPanel, _QuestDetailPanelFriendParent, "サポートを選ぶ");
        var quest = Current;
        // The quest's own offer goes before that of the party, and an empty one counts as none. If
        // both are missing, the page shows no candidates.
        var offered = quest?.friend_style_list is { Count: > 0 } own ? own : Party?.friend_style_list;
        ShowCandidates(offered ?? []);
        if (chosen == null) _SupportScrollView.ToBeginning();
        if (quest != null) _QuestDetailPanel.Init(quest);
        _QuestSkipGroup.Shown = quest?.skip_flag == "1";
        _SkipItemIcon.SetImage((int)FileType.Item, CommonConstants.QUEST_SKIP_ITEM_ID, "11", FileConstants.FILE_OPTION_S, true);
        RefreshSkipItemCount();
        UpdateBoostItem();
        // If chosen is null or that user is no longer a candidate, the first candidate is taken.
        // Without candidates the id is "", no friend is found, and ShowSupport clears the details.
        if (chosen != "") UpdateSelectSupport((_SupportItemList.Find(item => item.UserID == chosen) ?? _SupportItemList.FirstOrDefault())?.UserID ?? "");
    }

    /// <summary>Characters who are in the party already can't be lent, except in an event in which a Style is raised.</summary>
    void ShowCandidates(List<UserInfoEntity.FriendInfo> offered)
    {
        _FriendInfoList = offered;
        // If the old object stayed, choosing the same user again would cancel the choice or, in a
        // grow event, show the old level.
        _CurrentSelectSupportInfo = null;
        var party = Party?.party_style_list.ConvertAll(member => member.chara_id) ?? [];
        _SupportItemList = _SupportItem.Fill(offered.Where(friend => QuestSceneManager.IsGrowEvent || !party.Contains(friend.friend_chara_id)),
            (QuestSupportItem item, UserInfoEntity.FriendInfo friend) => item.Init(friend), none: _SupportEmptyText);
        _SupportScrollView.Shown = _SupportItemList.Count > 0;
        // Fewer items than offers means that the party filter left somebody out.
        _InPartyText.Shown = _SupportItemList.Count < offered.Count;
    }

    /// <summary>Called after skipped runs of an event in which a Style is raised: its level may have changed. The player's choice is kept.</summary>
    public void RefreshGrowFirendSelectView()
    {
        ShowCandidates(Current?.friend_style_list ?? []);
        // ShowCandidates has dropped the choice, so it is found again by the id that
        // SelectPartyAndFriend stored. If that user isn't offered, nobody is chosen.
        UpdateSelectSupport(ApiCommonDto._friendUserId);
    }

    /// <summary>Chooses a member. A second tap cancels the choice, except in an event in which a Style is raised.</summary>
    public void UpdateSelectSupport(string userID)
    {
        // A first tap on a user finds the friend. A second one empties both the choice and userID,
        // so the loop below marks no item. In a grow event the second tap only draws the same
        // member again.
        if (_CurrentSelectSupportInfo?.user_id != userID) _CurrentSelectSupportInfo = _FriendInfoList.Find(friend => friend.user_id == userID);
        else if (!QuestSceneManager.IsGrowEvent) (_CurrentSelectSupportInfo, userID) = (null, "");
        foreach (var item in _SupportItemList) item.OnSelect(item.UserID == userID);
        ShowSupport(_CurrentSelectSupportInfo);
    }

    void ShowSupport(UserInfoEntity.FriendInfo? friend)
    {
        _IconImagePanel.Shown = friend != null;
        var style = friend?.style_info;
        _SupportStyleName.Text = style?.chara_name ?? "";
        // The parentheses matter: without them a missing style would skip the call and give null
        // instead of the dash.
        _SupportBattleValueText.Text = (style?.total_score).WithCommasOrDash();
        foreach (var (label, value) in new[]
        {
            (_SupportHpValueText, style?.total_param_info.hp), (_SupportAtkValueText, style?.total_param_info.atk),
            (_SupportDefValueText, style?.total_param_info.def), (_SupportIntValueText, style?.total_param_info.skt),
            (_SupportAgiValueText, style?.total_param_info.agi),
        })
            label.Text = value == null ? "-" : $"{value:#,0}";
        // The name and values above are reset even if nobody is chosen. All that follows needs a
        // style, and from here on friend can't be null either.
        if (style == null) return;

        _IconImagePanel.Play("lamps");
        _SupportStyleType.Picture =
            Resources.GetSprite(ResourcesConstants.TEXTURE_ATLAS_STYLE_TYPE_ROLE, $"type_role_{style.style_type_id}{style.style_role_id}");
        var picture = style.chara_id == CommonConstants.CHARA_FF_MONSTER ? style.image_id : style.style_id;
        _SupportStyleIcon.SetImage((int)FileType.Unit, picture, style.chara_id, FileConstants.FILE_OPTION_S, true);
        for (var i = 0; i < slots.Length; i++)
        {
            // slot_id holds the number of the slot as text. The index is also the place in
            // _SupportEquipList, so a new slot needs an image at the same position.
            var worn = friend!.eq_list?.Find(piece => piece.slot_id == $"{(int)slots[i]}");
            _SupportEquipList[i].Shown = worn != null;
            if (worn != null) _SupportEquipList[i].SetImage((int)FileType.Equipment, worn.image_id, $"{worn.eq_type_id}", FileConstants.FILE_OPTION_SS, true);
        }
        for (var i = 0; i < _QuestSupportSkillItemList.Count; i++)
        {
            var skill = style.skill_list?.ElementAtOrDefault(i);
            _QuestSupportSkillItemList[i].Shown = skill?.open_flag == "1";
            // The piece whose type equals skill_org_id sets the background of the frame; without a
            // match null is passed. A skill that isn't open is filled too, but stays hidden.
            if (skill != null) _QuestSupportSkillItemList[i].Init(skill, friend!.eq_list?.Find(piece => $"{piece.eq_type_id}" == skill.skill_org_id));
        }
    }

    public void RefreshSkipItemCount()
    {
        _SkipItemCount.Text = $"×{SkipItems:#,0}";
        _QuestSkipOff.Shown = !CanSkip;
    }

    public void UpdateBoostItem()
    {
        // Outside a grow event items is null. Comparing an index with its missing count is false,
        // so all boost places are hidden and none is filled.
        var items = QuestSceneManager.IsGrowEvent ? Quests.event_item_list : null;
        _BoostListView.Shown = items is { Count: > 0 };
        _QuestFirendPanel.State = _BoostListView.Shown ? "boost" : "";
        for (var i = 0; i < _BoostList.Count; i++)
        {
            _BoostList[i].Shown = i < items?.Count;
            if (i < items?.Count) _BoostList[i].Init(items[i], i);
        }
    }

    public void OnButtonBackSupportSelect()
    {
        // 時間加速 has changed the levels of the members.
        if (shownParties != Quests.party_list) ShowParties();
        else RefreshPartyListView();
    }
}
