namespace MirelQuorin;

/// <summary>The card of a party member, with their stats and skills or their equipment. It can compare them with another Style.</summary>
public sealed class PartyMemberPanel : Component
{
    SceneObject _DisplayPartyStatus, _DisplayPartyEq, _PartyMemberSkillGrid;
    SceneObject? _EqSwapButton;
    Image? _IconIndexFrame;
    CommonImage? _Icon;
    ComparedValue _TotalscoreText, _HpText, _AtkText, _DefText, _SkillText, _AgiText;
    List<PartyMemberSkillPanel> _PartyMemberSkillPanelList = [];

    /// <summary>Weapon, protector, three accessories.</summary>
    List<PartyMemberEqPanel> _PartyMemberEqPanelList = [];

    StyleEntity.StyleInfo? _styleInfo;
    string posId = "";

    /// <summary>The Style to compare with, if any.</summary>
    StyleEntity.StyleInfo? comparedStyle;
    bool _isShowUpDownColor;

    /// <summary>Whether the Style belongs to another player, of whom only the total stats are known.</summary>
    bool isOtherPlayers;

    public StyleEntity.StyleInfo? styleInfo => _styleInfo;

    public void Init(UserPartyDto.PartyStyleInfo partyStyleInfo) =>
        ShowMember(partyStyleInfo, ApiCommonDto.userPartyInfo?.style_list.Find(style => style.style_id == partyStyleInfo.style_id), false);

    /// <summary>Shows a member of another player's party.</summary>
    public void Init(UserPartyDto.PartyStyleInfo partyStyleInfo, string battleUserId) =>
        ShowMember(partyStyleInfo,
            ApiCommonDto.userBattle?.battle_style_list.Find(style => style.style_id == partyStyleInfo.style_id && style.user_id == battleUserId), true);

    void ShowMember(UserPartyDto.PartyStyleInfo member, StyleEntity.StyleInfo? style, bool other)
    {
        // The player may have got the Style on another device.
        if (style == null) Log.Debug($"styleInfoを読み込めないのでハイフンで初期表示しました\nstyle_id:{member.style_id}");
        UpdateDisplay(member.pos_id, style, other);
    }

    public void InitMemberPanelWithHyphen() => InitEmptyPanelWithPosId("");

    public void InitEmptyPanelWithPosId(string posId) => UpdateDisplay(posId, null, false);

    /// <summary>Shows a Style that isn't necessarily in the party.</summary>
    public void InitSwapMemberPanel(StyleEntity.StyleInfo? styleInfo)
    {
        if (styleInfo == null) InitMemberPanelWithHyphen();
        else UpdateDisplay(PartyView.GetPartyPosIdByStyleId(ApiCommonDto._partyId, styleInfo.style_id), styleInfo, false);
    }

    /// <summary>Compares the stats with those of another Style from now on. Null compares with an empty position.</summary>
    public void CompareWith(StyleEntity.StyleInfo? other) => (_isShowUpDownColor, comparedStyle) = (true, other);

    void UpdateDisplay(string position, StyleEntity.StyleInfo? style, bool other)
    {
        (posId, _styleInfo, isOtherPlayers) = (position, style, other);
        if (_IconIndexFrame)
        {
            _IconIndexFrame!.Shown = posId != "";
            if (posId != "") _IconIndexFrame.Picture = StageTape.NumberPicture(posId);
        }
        Object.State = style == null ? "empty" : "";
        if (_EqSwapButton) _EqSwapButton!.Shown = style != null && !other;
        _PartyMemberSkillGrid.Shown = style != null;
        if (style != null)
        {
            _Icon?.SetImage((int)FileType.Unit, style.style_id, style.chara_id, FileConstants.FILE_OPTION_SS, true);
            InitSkillListPanel(style);
        }
        var against = _isShowUpDownColor ? MemberStats.GetTotalStyleEqParamInfo(comparedStyle) ?? new() : null;
        InitStatus(MemberStats.GetTotalStyleEqParamInfo(style, other), against);
        InitEqListPanel();
    }

    void InitStatus(StyleEntity.TotalParamInfo? own, StyleEntity.TotalParamInfo? other)
    {
        Show(_TotalscoreText, MemberStats.GetPartyTotalScore);
        Show(_HpText, total => total.hp);
        Show(_AtkText, total => total.atk);
        Show(_DefText, total => total.def);
        Show(_SkillText, total => total.skt);
        Show(_AgiText, total => total.agi);

        void Show(ComparedValue text, Func<StyleEntity.TotalParamInfo, int> read) => text.Show(own == null ? 0 : read(own), other == null ? null : read(other));
    }

    void InitSkillListPanel(StyleEntity.StyleInfo style)
    {
        var skills = new PartyMemberSkillData(style);
        var weapon = isOtherPlayers ? null : MemberStats.GetEqListByStyleId(style.style_id)[0];
        _PartyMemberSkillPanelList[0].InitOpenSkill(skills.styleInitialSkill);
        _PartyMemberSkillPanelList[1].InitOpenSkill(skills.styleOpenSkill);
        _PartyMemberSkillPanelList[2].InitSuccessionSkill(skills.styleSuccessionSkill);
        _PartyMemberSkillPanelList[3].InitEqSkill(skills.styleWeaponSkill, weapon);
    }

    void InitEqListPanel()
    {
        if (isOtherPlayers && _styleInfo != null)
        {
            var skills = new PartyMemberSkillData(_styleInfo);
            SkillEntity.SkillInfo?[] brought = [skills.styleWeaponSkill, skills.styleProtectorAbility];
            for (var i = 0; i < _PartyMemberEqPanelList.Count; i++) _PartyMemberEqPanelList[i].Init(brought.ElementAtOrDefault(i));
            return;
        }
        var worn = MemberStats.GetEqListByStyleId(_styleInfo?.style_id);
        var others = MemberStats.GetEqListByStyleId(comparedStyle?.style_id);
        for (var i = 0; i < _PartyMemberEqPanelList.Count; i++)
            _PartyMemberEqPanelList[i].Init(worn[i], _styleInfo ?? comparedStyle, _isShowUpDownColor, others[i]);
    }

    /// <summary>Hides the position and replaces all values with dashes.</summary>
    public void ClearTexts()
    {
        _IconIndexFrame.Show(false);
        foreach (var text in new[] { _TotalscoreText, _HpText, _AtkText, _DefText, _SkillText, _AgiText }) text.Clear();
    }

    /// <summary>Returns a value as rich text, for labels that don't have the colours of a <see cref="ComparedValue"/>.</summary>
    public static string GetValueWithUpDownColor(int value, int compareValue) => GetValueWithUpDownColor(value, compareValue, "#,0");

    public static string GetValueWithUpDownColor(double value, double compareValue, string format = "F1")
    {
        var text = value == 0 ? "-" : value.ToString(format, System.Globalization.CultureInfo.InvariantCulture);
        return value == compareValue ? text : $"<color={(value > compareValue ? "#00fffc" : "#d84040")}>{text}</color>";
    }

    /// <summary>Shows the equipment, or the stats and skills.</summary>
    public void SwitchPanelInfo(bool equipment) => (_DisplayPartyStatus.Shown, _DisplayPartyEq.Shown) = (!equipment, equipment);

    public void OnClickSwapMemberButton() => PartyView.Instance.OnSelectMember(posId, _styleInfo?.style_id ?? "");

    public void OnClickSwapEqButton()
    {
        if (_styleInfo == null || !ClickManager.TryTap()) return;
        NextSceneManager.Instance.SaveNowView();
        (ApiCommonDto._styleId, ApiCommonDto._styleViewType) = (_styleInfo.style_id, StyleViewType.STYLE_EQUIPMENT);
        NextSceneManager.Go(Scenes.Style);
    }

    public void OnClickShowStyleDetailButton()
    {
        if (_styleInfo == null || !ClickManager.TryTap()) return;
        // The Style scene may be open below the parties, and keeps its own Style: materials may be chosen there already.
        if (Stage.SceneName != Scenes.Style) ApiCommonDto._styleId = _styleInfo.style_id;
        CommonView.Instance.OnCommonStyleDetail(_styleInfo);
    }
}
