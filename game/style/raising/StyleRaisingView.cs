namespace MirelQuorin;

/// <summary>Base of the views that strengthen or awaken Styles. The player first chooses a Style from a list, then the materials.</summary>
/// <param name="lastStyle">Remembers the Style that was chosen last.</param>
/// <param name="tutorial">The tutorial that is shown on the first visit.</param>
public abstract class StyleRaisingView<T>(LastStyle lastStyle, string tutorial) : SingletonComponentFast<T>, IStyleView where T : StyleRaisingView<T>
{
    const int StyleList = 1, CopyList = 2;

    CommonStyleSelectPanel _StyleListPanel;
    SceneObject _StyleSelectPanel;
    StyleParameterList _CharacterDetailPanel;
    Button _RevolutionSubmitButton, _SwitchStyleButton, _SwitchSkillButton;
    protected Button _SubmitButton;
    Figure _Figure;
    Image _Type;
    Label _StyleAndCharaName;
    protected Label _HighestText;
    Rig _Effect, _Ribbon;
    int _switchListTypeId = StyleList;

    /// <summary>The Styles in the list: either copies or ordinary ones, but none that an event trains.</summary>
    List<StyleEntity.StyleInfo> Offered => ApiCommonDto.userStyleInfo!.style_list.FindAll(style =>
        style.grow_flag != "1" && style.skill_flag == (_switchListTypeId == CopyList ? "1" : "0"));

    protected SceneObject _MaterialSelectPanel;

    protected static StyleEntity.StyleInfo Style => StyleSceneManager.CurrentStyleInfo!;
    protected static int Gold => Possessions.AmountOf(CommonConstants.ITEM_GOLD_ID);

    public Button RevolutionButton => _RevolutionSubmitButton;

    /// <summary>Whether this view can still raise the Style.</summary>
    protected abstract bool CanBeRaised(StyleEntity.StyleInfo style);

    /// <summary>Adds this view's own text to the preview of a Style.</summary>
    protected virtual void ShowExtraText(StyleEntity.StyleInfo style) { }

    public void Init()
    {
        _switchListTypeId = StyleList;
        _MaterialSelectPanel.Hide();
        if (ApiCommonDto._styleViewType is StyleViewType.STYLE_STR or StyleViewType.STYLE_AWAKE) lastStyle.Restore(Offered);
        ResetMaterials();
        Renew();
    }

    public abstract void Renew();

    /// <summary>Resets the chosen materials.</summary>
    protected abstract void ResetMaterials();

    public virtual bool StepBack() => false;

    protected void BuildSelectPanel()
    {
        CommonView.Instance.OnTutorial(tutorial);
        HideEffects();
        // The voice of the Style that was raised is no longer needed.
        if (StyleSceneManager.CurrentStyleInfo is { } raised) SoundManager.Instance.RemoveCueSheet(SoundConstants.CUESHEET_UNIT + raised.image_id);
        _StyleSelectPanel.Show();
        ShowGold();
        // The last copy may have been used up.
        if (Offered.Count == 0) _switchListTypeId = StyleList;
        if (!Offered.Contains(Style)) lastStyle.Restore(Offered);
        ShowChosen();
        _StyleListPanel.Init(ApiCommonDto.userStyleInfo!.style_list, FileConstants.FILE_OPTION_XS, OnStyle, "");
        ShowSwitch();
    }

    static void ShowGold() => CommonView.Instance.ShowItemCount(CommonConstants.ITEM_GOLD_ID);

    void OnStyle()
    {
        lastStyle.Remember(Style);
        ShowChosen();
    }

    void ShowChosen()
    {
        _CharacterDetailPanel.Shown = StyleSceneManager.CurrentStyleInfo != null;
        if (StyleSceneManager.CurrentStyleInfo is not { } style) return;
        _CharacterDetailPanel.Init(style);
        ShowExtraText(style);
        _SubmitButton.Shown = CanBeRaised(style);
        _RevolutionSubmitButton.Shown = StyleParameterList.CanRevolve(style);
    }

    public void Remember(StyleEntity.StyleInfo style) => lastStyle.Remember(style);

    /// <param name="others">Receives the Styles that can't rise any higher; they are shown at the end of the list.</param>
    public static List<StyleEntity.StyleInfo> StyleFilterSort(int filter, int sort, List<StyleEntity.StyleInfo> others)
    {
        StyleRaisingView<T> view = Instance;
        var rising = view.Offered.FindAll(style => view.MatchesFilter(filter, style))
            .ToLookup(style => view.CanBeRaised(style) || StyleParameterList.CanRevolve(style));
        others.AddRange(rising[false]);
        return StyleSorting.Of(ApiCommonDto._styleViewType).Sort(rising[true], sort);
    }

    protected virtual bool MatchesFilter(int filter, StyleEntity.StyleInfo style) => StyleColour.MatchesFilter(filter, style.style_type_id);

    void ShowSwitch()
    {
        var offered = ApiCommonDto._styleSkillFlag != "0" && ApiCommonDto.userStyleInfo!.style_list.Exists(style => style.skill_flag == "1");
        _SwitchSkillButton.Shown = offered && _switchListTypeId == StyleList;
        _SwitchStyleButton.Shown = offered && _switchListTypeId == CopyList;
    }

    public void OnSwitchSkill(int type)
    {
        SoundManager.Tap();
        _switchListTypeId = type;
        ShowSwitch();
        lastStyle.Restore(Offered);
        ShowChosen();
        _StyleListPanel.OnValueChangeFilter();
    }

    public void OnButtonSubmitRevolution()
    {
        SoundManager.Tap();
        StyleSceneManager.Instance.OnRevolutionView();
    }

    /// <summary>Goes back from the materials to the list.</summary>
    protected abstract void OpenList();

    public void OnButtonOpenStyleSelect()
    {
        if (ClickManager.TryTap()) OpenList();
    }

    /// <summary>Shows the panel with the materials and the chosen Style.</summary>
    protected void OpenMaterialPanel()
    {
        ShowGold();
        _StyleListPanel.Hide();
        _StyleSelectPanel.Hide();
        _MaterialSelectPanel.Show();
        // The player may have left during the animation.
        _MaterialSelectPanel.Finish("rise");
        SoundManager.Instance.RegisterCueSheet(SoundConstants.CUESHEET_UNIT + Style.image_id);
        _Figure.Load(Style.image_id, Style.chara_id);
        _Type.Picture = StyleColour.PictureOf("mark", Style.style_type_id);
        _StyleAndCharaName.Text = $"{Style.style_name}<size=27><color={Rgba.Parse("gold_light")}>/{Style.chara_name}</color></size>";
    }

    /// <summary>Plays the animation of a successful raise, while the numbers count up to their new values.</summary>
    protected void PlaySuccess(string clip, int sound, int voice)
    {
        _Effect.Perform(clip).On(_ => ShowNewValues()).Then(HideEffects);
        _Ribbon.Perform(clip);
        _Figure.PlayVictory();
        SoundManager.Instance.PlayCue((int)SoundManager.PlayType.SE, SoundConstants.CUESHEET_STYLE_EQ, sound);
        SoundManager.Instance.PlayCue((int)SoundManager.PlayType.VOICE, SoundConstants.CUESHEET_UNIT + Style.image_id, voice);
    }

    void ShowNewValues()
    {
        if (!_MaterialSelectPanel.Shown) return;
        var numbers = _MaterialSelectPanel.FindAll<AnimatedNumber>().ToList();
        foreach (var number in numbers) number.Runs = true;
        Renew();
        foreach (var number in numbers) number.Runs = false;
        _MaterialSelectPanel.Play("rise");
    }

    void HideEffects()
    {
        _Effect.Hide();
        _Ribbon.Hide();
    }

    protected override void OnHide()
    {
        HideEffects();
        _StyleListPanel.Hide();
    }
}
