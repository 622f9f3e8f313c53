namespace MirelQuorin;

/// <summary>Chooses the Style for one position of the party, and compares it with the one that is there now.</summary>
public sealed class PartyMemberSelectPanel : SingletonComponentFast<PartyMemberSelectPanel>
{
    /// <summary>The id that is sent to leave the position empty.</summary>
    const string NoStyle = "0";

    static readonly SortOptions<StyleEntity.StyleInfo> sorts = new(PrefsConstants.P_PARTY_LIST_SORT,
        order => order.Down(style => style.rarity).Down(Level),
        order => order.Down(Level).Down(style => style.rarity),
        order => order.Down(style => style.regist_date).Down(Level).Down(style => style.rarity))
    { First = 1 };

    PartyMemberPanel _PartyInfoPanelCurrent, _PartyInfoPanelSelect;
    Figure _CurrentFigure, _SelectFigure;
    Image _PositionFrame;
    CellRows _PartyMemberScrollList;
    SceneObject _NoListDataText;
    CycleButton _SortButton;
    DropDown _FilterStyleTypeDropdown;
    Button _RemoveButton, _ChangeButton;
    SideSwitch _SideSwitch;

    string _currentStyleId = "", _selectStyleId = "", _targetPosId = "1";

    /// <summary>The sound sheet that was loaded for the chosen Style.</summary>
    string? loadedVoice;

    /// <summary>The party, position and member for which the choice was made. It is reset for any other.</summary>
    (string Party, string Place, string Member) chosenFor;

    static int Level(StyleEntity.StyleInfo style) => style.lv.ToInt();

    /// <summary>The colour filter; 0 for all colours.</summary>
    static int GetFilterStyleTypeIdFromPrefs() => Math.Max(0, Settings.Player.Get(PrefsConstants.P_PARTY_LIST_FILTER, -1));

    static void SaveFilterStyleTypeIdToPrefs(int filterId)
    {
        Settings.Player.Set(PrefsConstants.P_PARTY_LIST_FILTER, filterId == 0 ? -1 : filterId);
        Settings.Player.Save();
    }

    static List<StyleEntity.StyleInfo> Owned => ApiCommonDto.userPartyInfo?.style_list ?? [];
    static StyleEntity.StyleInfo? Find(string styleId) => Owned.Find(style => style.style_id == styleId);

    /// <summary>
    /// The Styles that can take the position: those whose character isn't in the party, current members, who change places, and other Styles of the
    /// character that is replaced.
    /// </summary>
    public static IEnumerable<StyleEntity.StyleInfo> Candidates(IEnumerable<StyleEntity.StyleInfo> owned, string currentStyleId, int colour) =>
        owned.Where(style => !string.IsNullOrEmpty(style.style_id) && style.skill_flag != "1" && StyleColour.MatchesFilter(colour, style.style_type_id)
            && (style.style_id == currentStyleId || PartyInfoPanel.IsThisPartyMember(style.style_id)
                || !PartyInfoPanel.IsExistingCharaOnParty(style.chara_id, currentStyleId)));

    public void InitByEmptyStyleId(string targetPosId) => InitByCurrentStyleIdAndPosId("", targetPosId);

    public void InitByCurrentStyleIdAndPosId(string currentStyleId, string targetPosId)
    {
        var here = (ApiCommonDto._partyId, targetPosId, currentStyleId);
        if (here != chosenFor) _selectStyleId = "";
        chosenFor = here;
        (_currentStyleId, _targetPosId) = (currentStyleId, targetPosId);
        Init();
    }

    public void Init()
    {
        var colour = GetFilterStyleTypeIdFromPrefs();
        (_SortButton.Value, _FilterStyleTypeDropdown.Value) = (sorts.SelectedIndex, colour);
        var candidates = sorts.Sort(Candidates(Owned, _currentStyleId, colour));
        _PartyMemberScrollList.Fill(candidates, (PartyMemberItemPanel cell, StyleEntity.StyleInfo style) => cell.Init(style), _NoListDataText);
        _PositionFrame.Picture = StageTape.NumberPicture(_targetPosId);
        InitCurrentMemberPanelById(_currentStyleId);
        ShowChoice();
        SwitchPanelInfo();
    }

    void InitCurrentMemberPanelById(string targetStyleId)
    {
        var current = Find(targetStyleId);
        _PartyInfoPanelCurrent.InitSwapMemberPanel(current);
        _PartyInfoPanelSelect.CompareWith(current);
        ShowFigure(_CurrentFigure, current);
        _RemoveButton.Shown = current != null;
    }

    void InitSelectMemberPanelById(string targetStyleId)
    {
        var selected = Find(targetStyleId);
        _PartyInfoPanelSelect.InitSwapMemberPanel(selected);
        ShowFigure(_SelectFigure, selected);
    }

    /// <summary>Shows the chosen Style, and marks it in the list.</summary>
    void ShowChoice()
    {
        if (_selectStyleId == "") _selectStyleId = _currentStyleId;
        LoadVoice();
        InitSelectMemberPanelById(_selectStyleId);
        _RemoveButton.Selected = _selectStyleId == NoStyle;
        _ChangeButton.Enabled = _selectStyleId != "";
        InitSelectState();
    }

    /// <summary>Updates the mark of the chosen Style in the list.</summary>
    public void InitSelectState()
    {
        foreach (var cell in _PartyMemberScrollList.Object.FindAll<PartyMemberItemPanel>()) cell.UpdateSelectState();
    }

    static void ShowFigure(Figure figure, StyleEntity.StyleInfo? style)
    {
        if (style == null) figure.Clear();
        else figure.Load(style.image_id, style.chara_id, worn => figure.Shown = worn);
    }

    public bool IsChosen(StyleEntity.StyleInfo style) => style.style_id == _selectStyleId;

    /// <summary>Chooses a Style. If it was chosen already, the choice is undone.</summary>
    public void InitBySelectStyleId(string selectStyleId)
    {
        _selectStyleId = selectStyleId == _selectStyleId ? "" : selectStyleId;
        ShowChoice();
    }

    string VoiceSheet => $"{SoundConstants.CUESHEET_UNIT}{_selectStyleId[..^1]}0";

    /// <summary>Loads the voice of the chosen Style. One that is loaded already belongs to the scene below and isn't unloaded here.</summary>
    void LoadVoice()
    {
        if (_selectStyleId is "" or NoStyle || SoundManager.Instance.IsCueSheet(VoiceSheet)) return;
        UnloadVoice();
        SoundManager.Instance.RegisterCueSheet(loadedVoice = VoiceSheet);
    }

    void UnloadVoice()
    {
        if (loadedVoice != null) SoundManager.Instance.RemoveCueSheet(loadedVoice);
        loadedVoice = null;
    }

    protected override void OnHide() => UnloadVoice();

    /// <summary>Resets the choice after it was saved.</summary>
    public void ResetChoice() => (_currentStyleId, _selectStyleId) = ("", "");

    public void OnClickSortButton()
    {
        SoundManager.Tap();
        sorts.Next();
        Init();
    }

    public void OnChangeFilterStyleType(int colour)
    {
        SaveFilterStyleTypeIdToPrefs(colour);
        Init();
    }

    public void OnClickSwichInfoButton()
    {
        SoundManager.Tap();
        PartyView.Instance.isShowEqMode = !PartyView.Instance.isShowEqMode;
        SwitchPanelInfo();
    }

    void SwitchPanelInfo() => _SideSwitch.ShowSide(PartyView.Instance.isShowEqMode, Object, [_PartyInfoPanelCurrent, _PartyInfoPanelSelect]);

    public void OnClickPartyUpdateButton()
    {
        if (_selectStyleId != "" && ClickManager.TryTap()) PartyUpdateApiSend();
    }

    public void PartyUpdateApiSend()
    {
        if (_selectStyleId == "") return;
        if (_selectStyleId != NoStyle) SoundManager.Instance.PlayCue((int)SoundManager.PlayType.VOICE, VoiceSheet, SoundConstants.STYLE_PARTY);
        UserPartyUpdateApi.Instance.PostData(ApiCommonDto._partyId, _targetPosId, _selectStyleId);
    }

    public void OnClickRemoveMemberButton()
    {
        if (_currentStyleId != "" && ClickManager.TryTap()) InitAsRemoveState();
    }

    /// <summary>Chooses to leave the position empty.</summary>
    public void InitAsRemoveState()
    {
        _selectStyleId = NoStyle;
        ShowChoice();
    }

    public void OnClickCancelButton()
    {
        _selectStyleId = "";
        CommonView.Instance.OnBack();
    }
}
