/*
 * Fills one party panel: its heading, its frame, and a board, an item and a rig for each usable
 * member. Init filters the members into a list and lays out their names; ShowFigures reads that
 * list later, when ShowButton reports an arrival, or at once if the panel is already in the
 * middle. Whether it is in the middle is kept only in the shown state of the edit button, which
 * also decides if a tap on either button counts.
 */
namespace MirelQuorin;

/// <summary>A party that can be chosen for a quest, shown on a wagon. Only the one in the middle has buttons. Its figures appear when it comes there.</summary>
public sealed class QuestFormationPanel : Component
{
    /// <summary>Seconds between the entrances of two figures.</summary>
    const float EntranceDelay = .08f;

    CommonImage _PartyFrame;
    Label _PartyIndex, _FormationName, _TotalValue;
    SceneObject _FormationButton, _PartyEditButton;
    List<QuestFormationCharaItem> _CharaItemList = [], _CharaRigList = [];
    List<SceneObject> _BoardList = [];
    string _PartyId = "";
    int _ItemIndex;

    readonly List<Timer> entrances = [];
    List<(int Place, UserPartyDto.PartyStyleInfo Member)> members = [];

    public string PartyID => _PartyId;
    public int ItemIndex => _ItemIndex;

    bool IsInMiddle => _PartyEditButton.Shown;

    public void Init(int itemIndex, UserPartyDto.PartyInfo partyInfo)
    {
        (_ItemIndex, _PartyId) = (itemIndex, partyInfo.party_id);
        _PartyIndex.Text = $"パーティ{partyInfo.party_id}";
        _FormationName.Text = partyInfo.formation_name;
        _TotalValue.Text = partyInfo.total_score.WithCommasOrDash();
        // Without an image id or a folder the frame keeps its previous picture. An empty image id
        // gets no underscore before the file option.
        if (ApiCommonDto.userQuestInfo is { image_id: { } image, image_sub_folder: { } folder })
            _PartyFrame.SetImage((int)FileType.QuestEvent, image, folder, (image == "" ? "" : "_") + FileConstants.FILE_OPTION_QUEST_FRAME_PARTY, true);

        // Positions count from 1 and places from 0, so "3" becomes 2. Text that is no number
        // becomes -1 and drops out, as does a member whose Style isn't loaded. The same place
        // indexes boards, items and rigs, so these lists must match in length.
        members = [.. from member in partyInfo.party_style_list ?? []
            where !string.IsNullOrEmpty(member.style_id) && QuestSceneManager.GetStyleInfo(member.style_id) != null
            let place = int.TryParse(member.pos_no, out var cell) ? cell - 1 : -1
            where place >= 0 && place < _CharaItemList.Count
            select (place, member)];
        foreach (var item in _CharaItemList.Concat(_CharaRigList)) item.Hide();
        foreach (var board in _BoardList) board.Hide();
        foreach (var (place, member) in members)
        {
            _BoardList[place].Show();
            _CharaItemList[place].Init(member);
            _CharaItemList[place].Show();
        }
        var places = new NameLayout();
        foreach (var (place, _) in members) _CharaRigList[place].AddFigure(places);
        foreach (var (place, _) in members) _CharaItemList[place].AddName(places, _CharaRigList[place]);
        places.Apply();
        // The rigs were hidden above, and ShowButton reports no new arrival for a panel that stays
        // in the middle.
        if (IsInMiddle) ShowFigures();
    }

    /// <summary>Called when the wagon has come to the middle or left it.</summary>
    public void ShowButton(bool isShow)
    {
        // Must be read before the next line changes the button behind IsInMiddle. A repeated call
        // with true doesn't start the entrances again.
        var arrived = isShow && !IsInMiddle;
        _FormationButton.Shown = _PartyEditButton.Shown = isShow;
        if (arrived) ShowFigures();
    }

    /// <summary>Shows the figures one after the other, as long as the wagon is in the middle.</summary>
    void ShowFigures()
    {
        // Timers of an earlier run still hold the members of that run and could bring them back.
        foreach (var entrance in entrances) entrance.Stop();
        entrances.Clear();
        foreach (var (place, member) in members)
            entrances.Add(After(entrances.Count * EntranceDelay, () =>
            {
                // Leaving the middle doesn't stop the timers, so each one checks for itself.
                if (!IsInMiddle) return;
                _CharaRigList[place].Show();
                _CharaRigList[place].Init(member);
            }));
    }

    public void OnButtonPartyEdit()
    {
        if (SelectParty()) CommonView.Instance.OnParty();
    }

    public void OnButtonFormation()
    {
        if (SelectParty()) CommonView.Instance.OnPartyFormation();
    }

    bool SelectParty()
    {
        if (!IsInMiddle) return false;
        // The index counts from 0, so the first panel chooses party "1".
        ApiCommonDto._partyId = $"{_ItemIndex + 1}";
        return true;
    }
}
