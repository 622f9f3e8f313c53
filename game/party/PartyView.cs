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

    /// <summary>
    /// Whether the members' cards show equipment instead of stats and skills. Static, so that it is kept while the player changes equipment in
    /// another scene.
    /// </summary>
    public bool isShowEqMode { get => showsEquipment; set => showsEquipment = value; }
    static bool showsEquipment;

    static List<UserPartyDto.PartyInfo>? Parties => ApiCommonDto.userPartyInfo?.party_list;

    public static int GetPartyIdListIndex() => int.TryParse(ApiCommonDto._partyId, out var id) && id >= 1 ? id - 1 : -1;

    /// <summary>The current party; null if none is loaded.</summary>
    public static UserPartyDto.PartyInfo? Party =>
        Parties is { } parties && GetPartyIdListIndex() is var index && index >= 0 && index < parties.Count ? parties[index] : null;

    public static bool CheckPartyListData() => Party != null;

    /// <summary>The position of a Style in the current party; "" if it isn't in it.</summary>
    public static string GetPartyPosIdByStyleId(string styleId) =>
        Party?.party_style_list.FindLast(member => member.style_id == styleId && FormationFloor.IsPlaced(member))?.pos_id ?? "";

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
        _PartyTabDisplay.Shown = page != PartyViewType.PARTY_EDIT;
        InitPartyInfoTab();
        _PartyInfoPanel.Shown = page == PartyViewType.PARTY_LIST;
        _PartyFormationSelectPanel.Shown = CommonView.Instance.PartyFormationBg.Shown = page == PartyViewType.FORMATION;
        _PartyMemberSelectPanel.Shown = page == PartyViewType.PARTY_EDIT;
        if (page == PartyViewType.PARTY_LIST) _PartyInfoPanel.Init();
        else if (page == PartyViewType.FORMATION && Party is { } party) _PartyFormationSelectPanel.Open(party);
    }

    void InitPartyInfoTab()
    {
        if (Party == null && Parties is { Count: > 0 } parties) ApiCommonDto._partyId = parties[0].party_id;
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
