/*
 * Runs the remake of one Style as a popup in two steps, a comparison and then an animation. Init
 * keeps the current Style and requests the stats; CallbackApi reads them from RevolutionInfo and
 * fills the comparison, so they must be stored before it is called. OnButtonRevolution sends the
 * order, and OnRevolutionEffect loads the picture and plays the clip for the new rarity. The
 * canClose field links the end of that clip to the tap that closes the popup. On the way out,
 * RefreshViewBelow makes the strengthening or awakening view choose and show the remade Style.
 */
namespace MirelQuorin;

/// <summary>Remakes a Style with one star more. Before that, it compares the Style as it is, as it will be, and at its highest level.</summary>
public sealed class StyleRevolutionPopupView : SingletonComponentFast<StyleRevolutionPopupView>, IStyleView
{
    const float EffectSoundDelay = 3.5f, EffectSoundDelayOfSSR = 3.6f;

    SceneObject _ActiveView;
    Figure _StyleImage;
    Image _Glass, _Frame, _Crest, _RarityBeforeImage, _RarityAfterImage;
    Label _styleNameText, _charaNameText;
    SceneObject _Now, _Then, _Most;
    Label _NowLevel, _ThenLevel, _MostLevel;
    Template _StyleSkillList, _DefultSkillList, _MaxSkillList;
    SceneObject _RevolutionEffectView, _RevolutionBg;
    Figure _RevolutionEffect;
    /// <summary>
    /// The Style as taken in Init. Renew compares the current Style's rarity with this one's to
    /// notice that the remake went through.
    /// </summary>
    StyleEntity.StyleInfo _userStyleInfo = new();
    /// <summary>
    /// True only between the end of the animation and the first tap after it, so a second tap can't
    /// refresh the view below again.
    /// </summary>
    bool canClose;

    static UserStyleDto.UserStyleRevolutionInfo RevolutionInfo => ApiCommonDto.userStyleRevolutionInfo!;

    /// <summary>Only the dark background is shown until the server has sent the new stats.</summary>
    public void Init()
    {
        // Hiding this also makes Renew return early until CallbackApi has filled the comparison.
        _ActiveView.Hide();
        _RevolutionEffectView.Hide();
        _userStyleInfo = StyleSceneManager.CurrentStyleInfo!;
        UserStyleRevolutionInfoApi.Instance.PostData(_userStyleInfo.style_id);
    }

    /// <summary>If the server's answer was lost but the Style was remade, its animation is shown now.</summary>
    void IStyleView.Renew()
    {
        // Without the comparison there is nothing to renew, and a running animation must not be
        // started again or cut off.
        if (!_ActiveView.Shown || _RevolutionEffectView.Shown) return;
        if (StyleSceneManager.CurrentStyleInfo is not { } style) Hide();
        else if (style.style_id == _userStyleInfo.style_id && style.rarity > _userStyleInfo.rarity) OnRevolutionEffect();
        else if (!StyleParameterList.CanRevolve(style)) Hide();
    }

    public void CallbackApi()
    {
        var style = _userStyleInfo;
        _ActiveView.Show();
        (_styleNameText.Text, _charaNameText.Text) = (style.style_name, style.chara_name);
        _StyleImage.Load(style.image_id, style.chara_id);
        _Glass.Picture = StyleColour.PictureOf("moonlight", style.style_type_id);
        // The frame already belongs to the new rarity: a Style of rarity 3 gets "frame_4". The
        // crest follows the same rule and appears only if the next rarity is SSSR.
        _Frame.Picture = Resources.GetSprite(ResourcesConstants.TEXTURE_ATLAS_PARTS, $"frame_{style.rarity + 1}");
        _Crest.Shown = style.rarity + 1 == (int)RarityType.SSSR;
        _RarityBeforeImage.Picture = RarityStars.Large(style.rarity);
        _RarityAfterImage.Picture = RarityStars.Large(style.rarity + 1);
        ShowStats(_Now, _NowLevel, style);
        ShowStats(_Then, _ThenLevel, RevolutionInfo.style_info_defult);
        ShowStats(_Most, _MostLevel, RevolutionInfo.style_info_max);
        // Skills that come from another Style are left out by their skill_org_id. This column also
        // keeps the locked skills, while the other two list only the open ones.
        ShowSkills(_StyleSkillList, style.skill_list.Where(skill => skill.skill_org_id == style.style_id));
        ShowSkills(_DefultSkillList, RevolutionInfo.style_info_defult.skill_list.Where(IsOwn));
        ShowSkills(_MaxSkillList, RevolutionInfo.style_info_max.skill_list.Where(IsOwn));

        bool IsOwn(SkillEntity.SkillInfo skill) => skill.open_flag == "1" && skill.skill_org_id == style.style_id;
    }

    static void ShowStats(SceneObject column, Label level, StyleEntity.StyleInfo style)
    {
        level.Text = $"{style.lv}/{style.max_lv}";
        StatLabel.ShowAll(column, style.base_param_info);
    }

    static void ShowSkills(Template signs, IEnumerable<SkillEntity.SkillInfo> skills) =>
        signs.Fill(skills, (StyleSkillPanel sign, SkillEntity.SkillInfo skill) => sign.Init(skill, false));

    /// <summary>Opens one of the Style's own skills: 0 and 1 are its skills, 2 and 3 its abilities. If there is no second one, the first is opened.</summary>
    public void OnStyleSkillInfo(int index)
    {
        // Index 3 gives type 1 + 3 / 2 = 2 and position 3 % 2 = 1. If only one such skill exists,
        // the position is cut to 0; if there is none, it becomes -1 and OpenSkill opens nothing.
        var skills = _userStyleInfo.skill_list.FindAll(skill => skill.skill_org_id == _userStyleInfo.style_id && skill.skill_type_id == 1 + index / 2);
        OpenSkill(skills, Math.Min(index % 2, skills.Count - 1));
    }

    public void OnDefultSkillInfo(int index) => OpenSkill(RevolutionInfo.style_info_defult.skill_list, index);
    public void OnMaxSkillInfo(int index) => OpenSkill(RevolutionInfo.style_info_max.skill_list, index);

    static void OpenSkill(List<SkillEntity.SkillInfo> skills, int index)
    {
        // ElementAtOrDefault gives null for a negative index or one past the end, so such a call
        // does nothing.
        if (skills.ElementAtOrDefault(index) is { } skill) StyleSkillPopUp.OpenOnTop(skill);
    }

    public void OnButtonRevolution()
    {
        if (ClickManager.TryTap()) UserStyleRevolutionApi.Instance.PostData(_userStyleInfo.style_id);
    }

    public void OnRevolutionEffect()
    {
        // The picture and the clip are chosen from the stats that the server sent for the remade
        // Style, not from the kept one.
        var style = RevolutionInfo.style_info_defult;
        (canClose, _RevolutionEffectView.Alpha) = (false, 1);
        // Stays hidden until the clip raises its "revo_bg" event.
        _RevolutionBg.Hide();
        _RevolutionEffectView.Show();
        _RevolutionEffect.Load(ContentPath.Style(style.image_id, style.chara_id, FileConstants.FILE_OPTION_GACHA),
            style.image_id + FileConstants.FILE_OPTION_GACHA, worn =>
        {
            if (worn) SetRevolutionEffect(style.rarity);
            else
            {
                // The Style was remade even if its picture is missing.
                Log.Error($"the animation for the new rarity of {style.image_id} is missing");
                // The clip that would set canClose never runs here, so a tap could not close the
                // popup.
                CloseAtOnce();
            }
        });
    }

    void SetRevolutionEffect(int rarity)
    {
        // The comparison stays until the picture has loaded, and goes only when the clip is about
        // to start.
        _ActiveView.Hide();
        Cue(SoundConstants.SYSTEM_REVOLUTION_START);
        After(rarity == (int)RarityType.SSR ? EffectSoundDelayOfSSR : EffectSoundDelay, () => Cue(SoundConstants.SYSTEM_REVOLUTION_EFFECT));
        // Attached before the clip starts, so that an event at its very beginning isn't missed.
        _RevolutionEffect.State.Event += (_, name) =>
        {
            if (name == "revo_bg") _RevolutionBg.Show();
        };
        // The clip is named after the rarity: 5 plays "revolution_5". Taps are accepted only once
        // it has ended.
        _RevolutionEffect.Perform($"revolution_{rarity}").Then(() => canClose = true);

        static void Cue(int cue) => SoundManager.Instance.PlayCue((int)SoundManager.PlayType.SE, SoundConstants.CUESHEET_STYLE_EQ, cue);
    }

    /// <summary>Closes the popup on a tap, after the animation has ended.</summary>
    public void OnRevolutionClose()
    {
        if (!canClose) return;
        canClose = false;
        SoundManager.Tap();
        // Done before the effect leaves, so that the view below already shows the new Style when
        // it becomes visible.
        RefreshViewBelow();
        _RevolutionEffectView.Play("leave");
    }

    /// <summary>
    /// Hides the popup itself, as OnRevolutionClose only starts the "leave" clip.
    /// </summary>
    public void OnRevolutionCloseFinish() => Hide();

    void CloseAtOnce()
    {
        RefreshViewBelow();
        Hide();
    }

    /// <summary>Shows the remade Style in the view below.</summary>
    static void RefreshViewBelow()
    {
        // This must come before Init, which for STYLE_STR and STYLE_AWAKE restores the Style that
        // was remembered last.
        if (StyleSceneManager.CurrentStyleInfo is { } style)
        {
            if (ApiCommonDto._styleViewType == StyleViewType.STYLE_STR) StyleStrengthView.Instance.Remember(style);
            else StyleAwakeView.Instance.Remember(style);
        }
        if (ApiCommonDto._styleViewType == StyleViewType.STYLE_STR) StyleStrengthView.Instance.Init();
        else if (ApiCommonDto._styleViewType is StyleViewType.STYLE_AWAKE or StyleViewType.STYLE_AWAKE_ITEM) StyleAwakeView.Instance.Init();
    }

    public void OnButtonClose()
    {
        SoundManager.Tap();
        Hide();
    }
}
