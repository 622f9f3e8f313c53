namespace MirelQuorin;

/// <summary>Chooses a formation for the current party. Nothing changes until it is saved.</summary>
public sealed class PartyFormationSelectPanel : SingletonComponentFast<PartyFormationSelectPanel>
{
    const int MaxLineLength = 8;

    FormationFloor _Floor;
    Label _FormationNameText, _FormationDescriptionText, _ErrorText;
    /// <summary>The last icon is shown in place of the roles if the formation has none.</summary>
    List<CommonImage> _FormationIconList = [];
    Template _ButtonItemBase, _RoleEffectItemBase;
    Button _submitButton;
    List<PartyFormationItem> _FormationButtonList = [];
    List<UserPartyDto.PartyStyleInfo> members = [];
    string _formationId = "";
    UserPartyDto.FormationInfo? _formationInfo;

    static List<UserPartyDto.FormationInfo> Formations => ApiCommonDto.userPartyInfo?.formation_list ?? [];

    public static UserPartyDto.FormationInfo? GetFormationInfoById(string? targetFormationId) => Formations.Find(one => one.formation_id == targetFormationId);

    protected override void OnCreate() => _Floor.Exchanged += Exchange;

    public void Open(UserPartyDto.PartyInfo party)
    {
        _Floor.Party = party.party_id;
        // Members are exchanged on a copy, so that nothing has changed if the player goes back.
        members = Json.Read<List<UserPartyDto.PartyStyleInfo>>(Json.Write(party.party_style_list))!;
        // Rebuilds the buttons, because locked formations may have been unlocked since.
        _FormationButtonList.Clear();
        ClearFormationTapState();
        Init(party.formation_id);
    }

    public void Init(string formationId)
    {
        (_formationId, _formationInfo) = (formationId, GetFormationInfoById(formationId));
        _FormationNameText.Text = _formationInfo?.formation_name ?? "左のボタンから陣形を選択";
        _FormationDescriptionText.Text = _formationInfo?.description ?? "";
        foreach (var icon in _FormationIconList)
            icon.SetImage((int)FileType.Formation, _formationInfo?.formation_id ?? "0", "", FileConstants.FILE_OPTION_ICON, true);
        _RoleEffectItemBase.Fill(_formationInfo?.formation_role_list,
            (FormationRole row, UserPartyDto.FormationRoleInfo role) => row.Init(role), none: _FormationIconList[^1].Object);
        _ErrorText.Text = "";
        if (_formationInfo is { formation_role_list: null }) ShowErrorText("フォーメーションロール情報一覧がない\n");
        if (_formationInfo is { formation_pos_list: null }) ShowErrorText("フォーメーションポジション情報一覧が取得失敗");
        SetSubmitButtonActive(_formationInfo?.open_flag == "1");
        InitFormationSelectButton();
        ShowFloor();
    }

    /// <summary>Adds a message about data that is missing in the server's answer.</summary>
    public void ShowErrorText(string errorString) => _ErrorText.Text += errorString;

    public void SetSubmitButtonActive(bool active_flag) => (_submitButton.Enabled, Object.State) = (active_flag, active_flag ? "" : "locked");

    public void InitFormationSelectButton()
    {
        if (_FormationButtonList.Count != Formations.Count)
            _FormationButtonList = _ButtonItemBase.Fill(Formations, (PartyFormationItem item, UserPartyDto.FormationInfo formation) =>
                item.Init(formation.formation_id, formation.formation_id == _formationId));
        foreach (var button in _FormationButtonList) button.OnActive(_formationId);
    }

    void ShowFloor() =>
        _Floor.Show(_formationInfo, members,
            (posId, _) => InLines(_formationInfo!.formation_pos_list?.Find(place => place.pos_id == posId)?.description ?? ""));

    /// <summary>Moves the value in a long text to a second line, so that neighbouring tapes don't touch.</summary>
    static string InLines(string words) => words.Length > MaxLineLength && !words.Contains('\n') && words.IndexOfAny(['+', '-']) is > 0 and var figure
        ? words.Insert(figure, "\n") : words;

    void Exchange(string first, string second)
    {
        foreach (var member in members)
            if (member.pos_id == first) member.pos_id = second;
            else if (member.pos_id == second) member.pos_id = first;
        ShowFloor();
    }

    public void OnClickFormationButton(string formationId)
    {
        SoundManager.Tap();
        ClearFormationTapState();
        Init(formationId);
    }

    public void ClearFormationTapState() => _Floor.ClearFormationTapState();

    public void OnClickLeftArrowButton() => Step(-1);
    public void OnClickRightArrowButton() => Step(1);

    /// <summary>A member who was tapped stays chosen, so that the player can compare formations before the second tap.</summary>
    void Step(int steps)
    {
        if (Formations is not { Count: > 0 and var count } formations) return;
        SoundManager.Tap();
        var index = Math.Max(0, formations.FindIndex(one => one.formation_id == _formationId));
        Init(formations[(index + steps + count) % count].formation_id);
    }

    public void OnClickFormationSelectButton()
    {
        if (ClickManager.TryTap()) PartyFormationApiSend();
    }

    public void PartyFormationApiSend() => UserPartyFormationApi.Instance.PostData(ApiCommonDto._partyId, _formationId, members);

    public void OnCancelButton() => CommonView.Instance.OnBack();
}
