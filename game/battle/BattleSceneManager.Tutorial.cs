namespace MirelQuorin;

// The first fight of a new player: ティルネ explains it page by page, and arrows point at the skills to tap.
public sealed partial class BattleSceneManager
{
    const int Intro = 7, SkillsIntro = 8, SkillsEnd = 14, FirstHighlight = 15, FirstTap = 16, MoreSkills = 17, SecondTap = 19, ThirdTap = 20, LastPage = 23;

    /// <summary>The turns before which the fight stops for an explanation.</summary>
    const int TurnOfSkills = 5, TurnOfMore = 7;
    const float ResumeDelay = .5f;

    SceneObject _TutorialView, _BlackBg, _PageTurn;
    Rig _BattleTutorial, _Arrow1, _Arrow2, _Arrow3;

    /// <summary>The skills that the player is to tap, in this order.</summary>
    SkillSlot? _AcSkillIcon1, _AcSkillIcon2, _AcSkillIcon3;

    /// <summary>Whether the troupe has the three usable skills that the lesson needs.</summary>
    bool canShow;

    public int animationNo = 1;

    public Rig Arrow1 => _Arrow1;
    public Rig Arrow2 => _Arrow2;
    public Rig Arrow3 => _Arrow3;
    public SkillSlot? AcSkillIcon3 => _AcSkillIcon3;
    public Image? AcSkillWait3 => _AcSkillIcon3?.WaiteTimeIcon;

    /// <summary>Whether the fight is stopped for an explanation. Its clock is stopped too, but skill points keep growing, as the text says.</summary>
    public bool IsExplaining { get; private set; }

    internal static bool IsTutorial => ApiCommonDto.userQuestStartInfo?.user_info?.tutorial_flag == "0";

    /// <summary>Covers all skills: each can be used only after it has been explained.</summary>
    public void CoverSkills()
    {
        var panels = BattleUIView.Instance.SkillViewList.OfType<BattleStyleSkill>().Where(panel => panel.Slots.Count > 0).ToList();
        foreach (var slot in panels.SelectMany(panel => panel.Slots)) slot.Tutorial = SkillSlot.TutorialState.Covered;
        var due = panels.Select(panel => panel.Slots[0]).Where(slot => slot.Usable).ToList();
        canShow = due.Count >= 3;
        if (canShow) (_AcSkillIcon1, _AcSkillIcon2, _AcSkillIcon3) = (due[0], due[1], due[2]);
    }

    public void ShowIntro() => ShowPage(Intro);

    /// <summary>Whether the fight stops before this turn for an explanation, which is then shown.</summary>
    public bool TryShowExplanation(int turn)
    {
        if (!canShow || turn is not (TurnOfSkills or TurnOfMore)) return false;
        ShowPage(turn == TurnOfSkills ? SkillsIntro : MoreSkills);
        return IsExplaining = true;
    }

    void ShowPage(int page)
    {
        animationNo = page;
        BattleTutorialPlay();
    }

    public void BattleTutorialPlay()
    {
        _BattleTutorial.Perform($"sequence_{animationNo}");
        if (animationNo == SkillsIntro) _BlackBg.Show();
        // The tap area must not cover a skill that is to be tapped. On page FirstHighlight it ends above the skills, so that the skill can be tapped at once.
        var cue = animationNo is FirstTap or SecondTap;
        _PageTurn.Shown = !cue;
        _PageTurn.State = animationNo == FirstHighlight ? "above" : "";
        if (cue) HighlightSkill(animationNo == FirstTap ? _AcSkillIcon1 : _AcSkillIcon2, animationNo == FirstTap ? _Arrow1 : _Arrow2);
    }

    public void BattleTutorialNext()
    {
        SoundManager.Tap();
        switch (animationNo)
        {
            case Intro:
                HideText();
                BattleView.Instance.TutorialBattleStart();
                break;
            case SkillsEnd:
                _BlackBg.Hide();
                HighlightSkill(_AcSkillIcon1, _Arrow1);
                ShowPage(animationNo + 1);
                break;
            case FirstTap or SecondTap: HideText(); break;
            case LastPage when ClickManager.Instance.isClickEvent():
                HideText();
                _ResultScreen.Perform("close").Then(TutorialBattleResult);
                break;
            case LastPage: break;
            default: ShowPage(animationNo + 1); break;
        }
    }

    void HideText()
    {
        _BattleTutorial.Hide();
        _PageTurn.Hide();
    }

    static void HighlightSkill(SkillSlot? slot, Rig arrow)
    {
        slot?.Tutorial = SkillSlot.TutorialState.Highlighted;
        if (arrow.Shown) return;
        arrow.Show();
        arrow.State.Play(0, "point", true);
    }

    /// <summary>Continues the lesson after the player has tapped the skill that an arrow points at.</summary>
    public void ContinueAfterSkill()
    {
        if (animationNo == FirstHighlight) animationNo = FirstTap;
        if (animationNo is not (FirstTap or SecondTap or ThirdTap)) return;
        HideText();
        var (slot, arrow) = animationNo switch { FirstTap => (_AcSkillIcon1, _Arrow1), SecondTap => (_AcSkillIcon2, _Arrow2), _ => (_AcSkillIcon3, _Arrow3) };
        slot?.Tutorial = SkillSlot.TutorialState.Used;
        arrow.Perform("drop").Then(arrow.Hide);
        if (animationNo == SecondTap)
        {
            animationNo = ThirdTap;
            HighlightSkill(_AcSkillIcon3, _Arrow3);
        }
        else
        {
            IsExplaining = false;
            After(ResumeDelay, BattleView.Instance.BattleAction);
        }
    }
}
