/*
 * Lists the skills that other owned Styles of the same character can teach, lets the player choose
 * one and posts the choice to UserStyleSkillApi. Init clears the last choice and then calls
 * RefreshViewSkillSuccession, which can also run alone to renew the list and keep a choice that is
 * still on offer. Choose updates the row, the price and the submit button together. A skill with
 * user_style_id "0" costs a copybook and is posted at once; any other leads through the
 * confirmation view first.
 */
namespace MirelQuorin;

/// <summary>
/// Lets a Style learn a skill from another Style of the same character. This costs a copybook. If the other Style is a copy, the copy is used up
/// instead, which the player has to confirm.
/// </summary>
public sealed class SkillSuccessionPanel : Component
{
    /// <summary>
    /// Static, so the order outlasts a single panel: as offered, by cost, or by cooldown.
    /// </summary>
    static readonly SortOptions<SkillEntity.SkillInfo> sorts =
        new("S_STYLE_SUCCESSION_SORT", order => order, order => order.Up(skill => skill.cost_mp), order => order.Up(skill => skill.cool_time));

    Button _SubmitButton;
    Template _SkillSuccessionItem;
    StyleDetailViewSkillItem _CurrentSkillItem, _AfterSkillItem;
    SceneObject _NoCurrentSkill, _NoAfterSkill, _SkillEmptyText;
    Button _SortButton;
    Label _CopybookText;
    SceneObject _SkillConfirmView, _SkillSettingBg, _SkillBodyText, _SubmitButtonConfirm, _SubmitButtonFix;
    StyleListItem _StyleSkillImage;
    Scroll _Scroll;
    StyleEntity.StyleInfo style = new();
    SkillEntity.SkillInfo? _currentSkillInfo, _AfterSkillInfo;

    /// <summary>The names of the sort orders.</summary>
    string _Ways = "";

    static List<StyleEntity.StyleInfo> Owned => ApiCommonDto.userStyleInfo!.style_list;
    static int Copybooks => Possessions.AmountOf(CommonConstants.ITEM_COPYBOOK_ID);

    /// <summary>Whether the skill comes from a copy of a Style, which is used up in place of a copybook.</summary>
    bool IsFree => _AfterSkillInfo?.user_style_id != "0";

    public void Init(StyleEntity.StyleInfo receiver)
    {
        Show();
        CommonView.Instance.OnTutorial("tutorial_popup_skill", Object);
        // Has to come before the refresh, which would otherwise choose the same skill again.
        _AfterSkillInfo = null;
        _SkillConfirmView.Hide();
        _Scroll.ToBeginning();
        RefreshViewSkillSuccession(receiver);
    }

    public void RefreshViewSkillSuccession(StyleEntity.StyleInfo receiver)
    {
        style = receiver;
        _currentSkillInfo = StyleStatusPanel.Inherited(style);
        Fill(_CurrentSkillItem, _NoCurrentSkill, _currentSkillInfo);
        ShowList();
        // The Style that teaches the chosen skill may be gone.
        Choose(Candidates().FirstOrDefault(skill => IsChosen(skill) && !IsInUse(skill)));
        // Post reads the chosen skill without a null check, so the question mustn't stay open once
        // the choice is gone.
        if (_AfterSkillInfo == null) _SkillConfirmView.Hide();
    }

    /// <summary>
    /// Compares ids, not objects, because Candidates can build a new copy of the same skill on each
    /// call.
    /// </summary>
    bool IsChosen(SkillEntity.SkillInfo skill) => (skill.skill_id, skill.style_id, skill.user_style_id)
        == (_AfterSkillInfo?.skill_id, _AfterSkillInfo?.style_id, _AfterSkillInfo?.user_style_id);

    /// <summary>Whether the Style has already learned this skill at the same or a higher level.</summary>
    bool IsInUse(SkillEntity.SkillInfo skill) =>
        (skill.skill_id, skill.skill_org_id) == (_currentSkillInfo?.skill_id, _currentSkillInfo?.skill_org_id)
        && skill.skill_lv.ToInt() <= _currentSkillInfo!.skill_lv.ToInt();

    static void Fill(StyleDetailViewSkillItem row, SceneObject none, SkillEntity.SkillInfo? skill)
    {
        (row.Shown, none.Shown) = (skill != null, skill == null);
        if (skill != null) row.Init(skill);
    }

    void ShowList()
    {
        // Needs a name for each sort order, in the same sequence and parted by |; index 2 takes
        // the third.
        _SortButton.Text = _Ways.Split('|')[sorts.SelectedIndex];
        _SkillSuccessionItem.Fill(sorts.Sort(Candidates()), (StyleDetailViewSkillItem row, SkillEntity.SkillInfo skill) =>
        {
            // With the skill learned at level 3, an offer at level 2 or 3 is in use and gets no
            // handler, while level 4 can still be chosen.
            var inUse = IsInUse(skill);
            if (_currentSkillInfo != null) Log.Debug(IdsOf(_currentSkillInfo));
            Log.Debug(IdsOf(skill));
            row.Init(skill);
            row.SetInUse(inUse);
            row.OnSelect = inUse ? null : () => Choose(skill);
        }, none: _SkillEmptyText);
    }

    static string IdsOf(SkillEntity.SkillInfo skill) => $"{skill.skill_id}/{skill.style_id}/{skill.user_style_id}";

    /// <summary>
    /// A teacher is another Style of the same character. It passes on only its own skills, where
    /// skill_org_id is its own id, not what it has inherited itself. The skill has to be open,
    /// unless the teacher has skill_flag "1".
    /// </summary>
    IEnumerable<SkillEntity.SkillInfo> Candidates() =>
        from other in Owned
        where other.chara_id == style.chara_id && other.style_id != style.style_id
        from skill in other.skill_list
        where skill.skill_org_id == other.style_id && skill.skill_type_id == (int)SkillType.SKILL && (other.skill_flag == "1" || skill.open_flag == "1")
        select WithoutOrb(skill);

    /// <summary>The skill without its orb, which stays with the teacher, and without the orb's effect on the costs.</summary>
    static SkillEntity.SkillInfo WithoutOrb(SkillEntity.SkillInfo skill)
    {
        if (skill.orb_flag != "1" || SkillJewelView.OrbOf(skill) is not { } orb) return skill;
        // The round trip through JSON makes a separate object, so the subtractions don't change
        // the skill in the player's own list. A cost of 12 with an orb cost of 3 becomes 9.
        var plain = Json.Read<SkillEntity.SkillInfo>(Json.Write(skill))!;
        plain.cost_mp -= orb.cost_mp.ToInt();
        plain.cool_time -= orb.cool_time.ToInt();
        plain.orb_flag = "0";
        return plain;
    }

    void Choose(SkillEntity.SkillInfo? skill)
    {
        _AfterSkillInfo = skill;
        Fill(_AfterSkillItem, _NoAfterSkill, skill);
        // IsFree is also true while nothing is chosen, hence the null checks: without a choice the
        // label asks for 1 copybook but isn't red. With user_style_id "0" and no copybooks left,
        // it turns red and the button is disabled.
        var lacks = skill != null && !IsFree && Copybooks == 0;
        _CopybookText.Text = $"芸の写し  {(skill != null && IsFree ? 0 : 1)} / {Copybooks:#,0}";
        _CopybookText.Color = Rgba.Parse(lacks ? CommonConstants.COLORCODE_DARKRED : CommonConstants.COLORCODE_WHEAT);
        _SubmitButton.Enabled = skill != null && !lacks;
    }

    public void OnButtonSubmitSkillSuccession()
    {
        if (_AfterSkillInfo is not { } skill || !ClickManager.TryTap()) return;
        if (!IsFree)
        {
            Post();
            return;
        }
        if (Owned.Find(other => (other.style_id, other.user_style_id) == (skill.style_id, skill.user_style_id)) is { } giver)
            _StyleSkillImage.Init(giver, FileConstants.FILE_OPTION_XS);
        _SkillConfirmView.Show();
        ShowQuestion(last: false);
    }

    void ShowQuestion(bool last)
    {
        _SkillSettingBg.Shown = _SubmitButtonConfirm.Shown = !last;
        _SkillBodyText.Shown = _SubmitButtonFix.Shown = last;
    }

    public void OnButtonComfirm()
    {
        if (!ClickManager.TryTap()) return;
        // A current skill with user_style_id "0" is replaced without a further question; otherwise
        // a second one follows before anything is sent.
        if (_currentSkillInfo?.user_style_id == "0") Post();
        else ShowQuestion(last: true);
    }

    public void OnButtonComfirmFix()
    {
        if (ClickManager.TryTap()) Post();
    }

    void Post() => UserStyleSkillApi.Instance.PostData(style.style_id, _AfterSkillInfo!.style_id, _AfterSkillInfo.user_style_id, _AfterSkillInfo.skill_id);

    public void OnButtonComfirmCancel()
    {
        SoundManager.Tap();
        _SkillConfirmView.Hide();
    }

    public void OnButtonSortSuccession()
    {
        SoundManager.Tap();
        sorts.Next();
        ShowList();
    }

    public void OnButtonCloseSkillSuccessioPanel()
    {
        SoundManager.Tap();
        Hide();
    }

    /// <summary>Closes the panel and updates the page below.</summary>
    public void OnButtonBack()
    {
        OnButtonCloseSkillSuccessioPanel();
        StyleDetailView.Instance.RefreshView(true);
    }

    /// <summary>
    /// Returns false if the panel was already hidden, so the caller can tell that nothing was
    /// closed.
    /// </summary>
    public bool TryClose()
    {
        if (!Shown) return false;
        Hide();
        return true;
    }
}
