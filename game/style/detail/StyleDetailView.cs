/*
 * Draws the page from the scene's CurrentStyleInfo and the player data in ApiCommonDto, which must
 * be loaded by then. Changes lead to RefreshView, which updates markers, arrows, raising buttons
 * and panels each time, but redraws figure, names and pictures through ShowStyle only if forced or
 * if image_id has changed. The arrows replace CurrentStyleInfo with a neighbour and refresh.
 * _ShowCommonImageId remembers whose voices are loaded; hiding the page unloads them, and the next
 * refresh loads them again.
 */
namespace MirelQuorin;

/// <summary>
/// The page of one Style in front of a dressing-room mirror. Its buttons are in StyleDetailView.Buttons.cs, its voices and stories in
/// StyleDetailView.Profile.cs.
/// </summary>
public sealed partial class StyleDetailView : SingletonComponentFast<StyleDetailView>, IStyleView
{
    Figure _ImageChara;
    Image _Glass, _Type, _StyleRank;
    Mirror _Mirror;
    VerticalText _CharacterShortText, _StyleNameText;
    SceneObject _ActorBoard;
    Label _GiftLevelText, _LevelValue;
    Gauge _ExpGauge;
    Button _StrengthButton, _AwakeButton, _GiftButton;
    SceneObject _FirendButtonOn, _HomeIconButtonOn;
    SceneObject _LeftButton, _RightButton;
    Button _ButtonStatus, _ButtonProfile;
    StyleStatusPanel _StatusPanel;
    SceneObject _ProfilePanel;
    WornIcons _Worn;
    ZoomPanel _Zoom;
    SkillSuccessionPanel _SkillSuccessioPanel;
    bool IsShowStatus = true;
    string _ShowCommonImageId = "";

    static StyleEntity.StyleInfo? Style => StyleSceneManager.CurrentStyleInfo;
    static UserStyleDto.LocalStyleInfo Info => ApiCommonDto.userStyleInfo!;

    /// <summary>The Styles through which the arrows lead: all but copies.</summary>
    static List<StyleEntity.StyleInfo> WithoutCopies => Info.style_list.FindAll(style => style.user_style_id == "0");

    public void Init()
    {
        _StatusPanel.ResetFilters();
        IsShowStatus = true;
        _SkillSuccessioPanel.Hide();
        _Zoom.Close();
        RefreshView(true);
    }

    void IStyleView.Renew()
    {
        RefreshView(true);
        if (_SkillSuccessioPanel.Shown && Style is { } receiver) _SkillSuccessioPanel.RefreshViewSkillSuccession(receiver);
    }

    /// <summary>
    /// The second panel is tried only if the first call returns false, so the zoom takes precedence
    /// over the succession panel.
    /// </summary>
    bool IStyleView.StepBack() => _Zoom.TryClose() || _SkillSuccessioPanel.TryClose();

    /// <summary>
    /// Pass true when the data of the Style may have changed under the same image_id; otherwise its
    /// name, type and rarity pictures stay as they were.
    /// </summary>
    public void RefreshView(bool foreceUpdate)
    {
        if (Style is not { } style) return;
        RefreshFirend();
        RefreshHomeIcon();
        _LeftButton.Shown = _RightButton.Shown = WithoutCopies.Count > 1;
        if (foreceUpdate || style.image_id != _ShowCommonImageId) ShowStyle(style);
        ShowRaisingButtons(style);
        ShowPanels();
    }

    void ShowStyle(StyleEntity.StyleInfo style)
    {
        // A forced refresh of the same image skips this block, so a playing voice is not cut off
        // and the mirror does not light up again.
        if (style.image_id != _ShowCommonImageId)
        {
            ChangeVoices(style.image_id);
            _Mirror.Light();
        }
        _ImageChara.Load(style.image_id, style.chara_id);
        (_CharacterShortText.Text, _StyleNameText.Text) = (style.chara_name, style.style_name);
        // The height follows the name, so the text must be set first: a Length of 200 gives 262.
        _ActorBoard.Size = new(_ActorBoard.Size.X, _CharacterShortText.Length + 62);
        _Glass.Picture = StyleColour.PictureOf("glass", style.style_type_id);
        _Type.Picture = StyleColour.PictureOf("mark", style.style_type_id);
        _StyleRank.Picture = RarityStars.Large(style.rarity);
        // Loads the figures on both sides ahead of a tap on an arrow.
        foreach (var side in new[] { 1, -1 })
            if (Neighbour(side) is { } next) Figure.Preload(this, next.image_id, next.chara_id);
    }

    /// <summary>Disables the buttons for what is at its limit. The awakening button stays enabled if the Style can rise to a new rarity.</summary>
    void ShowRaisingButtons(StyleEntity.StyleInfo style)
    {
        var isTrained = style.grow_flag == "1";
        (_LevelValue.Text, _GiftLevelText.Text) = ($"<size=30>Lv</size><size=60>{style.lv}</size>/{style.max_lv}", style.gift_lv);
        _ExpGauge.Fill = StyleParameterList.ExpProgress(style);
        _StrengthButton.Enabled = style.lv != style.max_lv && !isTrained;
        // The two cases exclude each other, since a revolution requires max_lv to equal comp_lv.
        // With max_lv 50 and comp_lv 60, an untrained Style can awaken; with both at 60, only
        // CanRevolve keeps the button enabled, and its text changes.
        _AwakeButton.Enabled = style.max_lv != style.comp_lv && !isTrained || IsReadyForRevolution(style);
        _AwakeButton.Text = IsReadyForRevolution(style) ? "仕立て直し" : "覚醒";
        _GiftButton.Enabled = style.user_style_id == "0";
    }

    static bool IsReadyForRevolution(StyleEntity.StyleInfo style) => StyleParameterList.CanRevolve(style) && style.max_lv == style.comp_lv;

    void ShowPanels()
    {
        (_ButtonStatus.Selected, _ButtonProfile.Selected) = (IsShowStatus, !IsShowStatus);
        (_StatusPanel.Shown, _ProfilePanel.Shown) = (IsShowStatus, !IsShowStatus);
        _Worn.Init(StyleSceneManager.CurrentStyleEquipList);
        // Only the visible panel is filled, so whoever switches IsShowStatus must refresh
        // afterwards.
        if (IsShowStatus) UpdateStatusPanel();
        else UpdateStoryVoicePanel();
    }

    public void UpdateStatusPanel()
    {
        if (Style is not { } style) return;
        // Null if the player data has no such character; the panel then adds up the stats without
        // one.
        var chara = Info.user_chara_list.Find(chara => chara.chara_id == style.chara_id);
        _StatusPanel.Init(style, chara, StyleSceneManager.CurrentStyleEquipList, (skill, from) => StyleSkillPopUp.Instance.Open(skill, from, true));
    }

    /// <summary>Marks the Style that the player lends to friends.</summary>
    public void RefreshFirend() => _FirendButtonOn.Shown = Style != null && Info.user_info.friend_style_id == Style.style_id;

    public void RefreshHomeIcon() => _HomeIconButtonOn.Shown = Style != null && Info.user_info.icon_style_id == Style.style_id;

    static StyleEntity.StyleInfo? Neighbour(int add)
    {
        var own = WithoutCopies;
        if (own.Count == 0) return null;
        // Compares style_id alone, so a copy takes the place of the listed Style with the same id.
        // If none matches, FindIndex gives -1, and a step right leads to the first Style, a step
        // left to the last.
        var place = own.FindIndex(style => style.style_id == Style?.style_id) + add;
        // Wraps around at both ends: among five Styles, 4 + 1 leads to 0 and 0 - 1 leads to 4. A
        // single Style is its own neighbour.
        return own[place < 0 ? own.Count - 1 : place >= own.Count ? 0 : place];
    }

    void SetSelectCharaIndex(int add)
    {
        if (Neighbour(add) is not { } next) return;
        StyleSceneManager.CurrentStyleInfo = next;
        RefreshView(false);
    }

    protected override void OnHide() => ChangeVoices("");
}
