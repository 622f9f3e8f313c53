namespace MirelQuorin;

/// <summary>The player's parties, which can be opened over any scene: members, formations, and the choice of a member.</summary>
public sealed class PartyView : Overlay<PartyView>
{
    PartyInfoPanel _PartyInfoPanel;
    PartyFormationSelectPanel _PartyFormationSelectPanel;
    PartyMemberSelectPanel _PartyMemberSelectPanel;
    PartyAutoSelectPanel _AutoSelectPanel;
    SceneObject _PartyTabDisplay;
    List<Button> _PartySelectTabList = [];
    List<string> _allPartyStyleIdList = [];

    /// <summary>
    /// Whether the members' cards show equipment instead of stats and skills. Static, so that it is kept while the player changes equipment in
    /// another scene.
    /// </summary>
    public bool isShowEqMode { get => showsEquipment; set => showsEquipment = value; }
    static bool showsEquipment;

    static List<UserPartyDto.PartyInfo>? Parties => ApiCommonDto.userPartyInfo?.party_list;

    /// <summary>The number of the current party; -1 if it has none.</summary>
    public static int GetPartyId() => int.TryParse(ApiCommonDto._partyId, out var id) && id >= 0 ? id : -1;

    public static int GetPartyIdListIndex() => Math.Max(-1, GetPartyId() - 1);

    /// <summary>The current party; null if none is loaded.</summary>
    public static UserPartyDto.PartyInfo? Party =>
        Parties is { } parties && GetPartyIdListIndex() is var index && index >= 0 && index < parties.Count ? parties[index] : null;

    public static bool CheckPartyInfoData() => Parties != null;
    public static bool CheckPartyListData() => Party != null;

    /// <summary>The position of a Style in a party; "" if it isn't in it.</summary>
    public static string GetPartyPosIdByStyleId(string partyId, string styleId) => Parties?.Find(party => party.party_id == partyId)
        ?.party_style_list.FindLast(member => member.style_id == styleId && FormationFloor.IsPlaced(member))?.pos_id ?? "";

    /// <summary>Lists the members of all parties, for <see cref="IsPartyMember"/>.</summary>
    public void InitAllPartyStyleIdList() => _allPartyStyleIdList =
        [.. (Parties ?? []).SelectMany(party => party.party_style_list).Where(FormationFloor.IsPlaced).Select(member => member.style_id).Distinct()];

    public bool IsPartyMember(string styleId) => _allPartyStyleIdList.Contains(styleId);

    public override void Init()
    {
        CommonView.Instance.OnTutorial("tutorial_popup_party");
        foreach (var part in new[] { _PartyInfoPanel.Object, _PartyFormationSelectPanel.Object, _PartyMemberSelectPanel.Object, _PartyTabDisplay }) part.Hide();
        UserPartyApi.Instance.PostData();
    }

    /// <summary>Shows the page that <see cref="ApiCommonDto._partyViewType"/> names.</summary>
    public void ViewType()
    {
        var page = ApiCommonDto._partyViewType;
        if (page != PartyViewType.PARTY_EDIT) Log.Debug(page == PartyViewType.FORMATION ? "パーティ陣形画面Init" : "パーティリスト画面Init");
        _PartyTabDisplay.Shown = page != PartyViewType.PARTY_EDIT;
        InitPartyInfoTab();
        _PartyFormationSelectPanel.Shown = CommonView.Instance.PartyFormationBg.Shown = page == PartyViewType.FORMATION;
        _PartyMemberSelectPanel.Shown = page == PartyViewType.PARTY_EDIT;
        InitPartyInfoPanel();
        if (page == PartyViewType.FORMATION && Party is { } party) _PartyFormationSelectPanel.Open(party);
    }

    /// <summary>Shows the members of the current party, unless another page is open.</summary>
    public void InitPartyInfoPanel()
    {
        _PartyInfoPanel.Shown = ApiCommonDto._partyViewType == PartyViewType.PARTY_LIST;
        if (_PartyInfoPanel.Shown) _PartyInfoPanel.Init();
    }

    public void InitPartyInfoTab()
    {
        if (Party == null && Parties is { Count: > 0 } parties)
        {
            ApiCommonDto._partyId = parties[0].party_id;
            Log.Debug($"First PartyId:{ApiCommonDto._partyId}");
        }
        for (var i = 0; i < _PartySelectTabList.Count; i++)
        {
            _PartySelectTabList[i].Shown = i < Parties?.Count;
            _PartySelectTabList[i].Selected = i == GetPartyIdListIndex();
        }
    }

    public void OnSelectPartyIdButton(string partyIdString)
    {
        if (partyIdString == ApiCommonDto._partyId) return;
        SoundManager.Tap();
        ApiCommonDto._partyId = partyIdString;
        ViewType();
    }

    void OpenPage(PartyViewType page)
    {
        ApiCommonDto._partyViewType = page;
        CommonView.Instance.PartyMenuSetting();
        ViewType();
    }

    public void OnSelectFormationButton()
    {
        if (!CheckPartyListData()) return;
        SoundManager.Tap();
        OpenPage(PartyViewType.FORMATION);
    }

    /// <summary>Opens the choice of a Style for a position.</summary>
    /// <param name="styleId">The Style that is there now; "" if the position is empty.</param>
    public void OnSelectMember(string posId, string styleId)
    {
        SoundManager.Tap();
        OpenPage(PartyViewType.PARTY_EDIT);
        _PartyMemberSelectPanel.InitByCurrentStyleIdAndPosId(styleId, posId);
    }

    public void OnClickShowAutoSelectButton()
    {
        if (!CheckPartyListData()) return;
        SoundManager.Tap();
        _AutoSelectPanel.Open();
    }

    public void CallBackUserPartyFormationApi() => CommonView.Instance.BackScene();

    /// <summary>Called when the party was changed. Goes back from the choice of a member to the party.</summary>
    public void CallBackUserPartyUpdateApi()
    {
        _PartyMemberSelectPanel.ResetChoice();
        OpenPage(PartyViewType.PARTY_LIST);
    }
}
