/*
 * Shows the party that PartyView holds as the current one. Init reads it anew and fills the floor,
 * the totals and the cards, then applies the side that the cards show. Two taps on the floor come
 * back through Exchange, which posts a change to the server and leaves the shown data alone. The
 * static checks read the same party, so they don't depend on Init.
 */
namespace MirelQuorin;

/// <summary>The current party: its formation with the members, and a card for each position.</summary>
public sealed class PartyInfoPanel : Component
{
    const string EmptyText = "未設定";

    FormationFloor _Floor;
    CommonImage _FormationIcon;
    Label _FormationNameText;
    ComparedValue _PartyTotalscoreText, _PartyMpText;
    SceneObject _NoListDataText;
    List<PartyMemberPanel> _PartyMemberPanelList = [];
    SideSwitch _SideSwitch;

    /// <summary>
    /// The floor ignores taps as long as nothing listens to this event.
    /// </summary>
    protected override void OnCreate() => _Floor.Exchanged += Exchange;

    public void Init()
    {
        var party = PartyView.Party;
        var members = party?.party_style_list ?? [];
        _NoListDataText.Shown = party == null;
        // Must come before the floor is shown: a new id makes it forget its figures, so that
        // members of another party enter afresh instead of walking over.
        _Floor.Party = party?.party_id ?? "";
        UpdateFormationInfo(party?.formation_id, members);
        UpdatePartyScores(party);
        // Card i stands for position i + 1, so the first card shows position "1". If several
        // placed members share a position, the last one gets the card.
        for (var i = 0; i < _PartyMemberPanelList.Count; i++)
            if (members.FindLast(one => one.pos_id == $"{i + 1}" && FormationFloor.IsPlaced(one)) is { } member) _PartyMemberPanelList[i].Init(member);
            else _PartyMemberPanelList[i].InitEmptyPanelWithPosId($"{i + 1}");
        SwichPanelInfo();
    }

    /// <summary>Removes the formation, the members on the stage, and the values.</summary>
    public void ClearTexts()
    {
        UpdateFormationInfo(null, []);
        UpdatePartyScores(null);
    }

    void UpdateFormationInfo(string? formationId, List<UserPartyDto.PartyStyleInfo> members)
    {
        var formation = PartyFormationSelectPanel.GetFormationInfoById(formationId);
        _FormationNameText.Text = formation?.formation_name ?? "";
        _FormationIcon.SetImage((int)FileType.Formation, formation?.formation_id ?? "0", "", FileConstants.FILE_OPTION_ICON, true);
        // Show would carry a chosen position over to the new formation, so the choice is dropped
        // first.
        _Floor.ClearFormationTapState();
        _Floor.Show(formation, members, (_, member) => member == null ? EmptyText : NameOf(member));
    }

    void UpdatePartyScores(UserPartyDto.PartyInfo? party)
    {
        _PartyTotalscoreText.Show((party?.total_score).ToInt());
        _PartyMpText.Show((party?.total_mp).ToInt());
    }

    static List<UserPartyDto.PartyStyleInfo> Members => PartyView.Party?.party_style_list.FindAll(FormationFloor.IsPlaced) ?? [];

    public static bool IsThisPartyMember(string styleId) => Members.Exists(member => member.style_id == styleId);

    /// <summary>Whether another Style of a character is in the current party.</summary>
    public static bool IsExistingCharaOnParty(string charaId, string selfStyleId) =>
        Members.Exists(member => member.chara_id == charaId && member.style_id != selfStyleId);

    /// <summary>
    /// Runs only for a formation that was found in userPartyInfo, which therefore isn't null here.
    /// A character missing from the list gives an empty name.
    /// </summary>
    static string NameOf(UserPartyDto.PartyStyleInfo member) =>
        ApiCommonDto.userPartyInfo!.chara_list.Find(chara => chara.chara_id == member.chara_id)?.chara_name ?? "";

    /// <summary>Sends only one of the two members. The server moves the other one.</summary>
    static void Exchange(string first, string second)
    {
        // Takes the first placed member on either position and sends them to the other one. With
        // "2" and "5", a member on "5" goes to "2", also if "2" is empty.
        var member = PartyView.Party?.party_style_list.Find(one => FormationFloor.IsPlaced(one) && (one.pos_id == first || one.pos_id == second));
        if (member != null) UserPartyUpdateApi.Instance.PostData(ApiCommonDto._partyId, member.pos_id == first ? second : first, member.style_id);
    }

    public void OnClickSwichInfoButton()
    {
        SoundManager.Tap();
        PartyView.Instance.isShowEqMode = !PartyView.Instance.isShowEqMode;
        SwichPanelInfo();
    }

    /// <summary>
    /// Init calls this as well, so that newly filled cards follow the mode kept in PartyView.
    /// </summary>
    public void SwichPanelInfo() => _SideSwitch.ShowSide(PartyView.Instance.isShowEqMode, Object, _PartyMemberPanelList);
}
