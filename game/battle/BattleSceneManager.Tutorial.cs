namespace MirelQuorin;

// The first fight of a new player: ティルネ explains it page by page, and arrows point at the skills to tap.
public sealed partial class BattleSceneManager
{
    const int FirstWords = 7, AboutSkills = 8, CurtainRises = 14, FirstShines = 15, FirstCue = 16, AboutMore = 17, SecondCue = 19, ThirdCue = 20, LastPage = 23;

    /// <summary>The turns before which the fight stops for an explanation.</summary>
    const int TurnOfSkills = 5, TurnOfMore = 7;
    const float Answer = .5f;

    SceneObject _TutorialView, _BlackBg, _PageTurn;
    Rig _BattleTutorial, _Arrow1, _Arrow2, _Arrow3;

    /// <summary>The skills that the player is to tap, in this order.</summary>
    SkillSlot? _AcSkillIcon1, _AcSkillIcon2, _AcSkillIcon3;

    /// <summary>Whether the troupe has the three usable skills that the lesson needs.</summary>
    bool canShow;

    public int animationNo = 1;

    /// <summary>Whether the fight is stopped for an explanation. Its clock is stopped too, but skill points keep growing, as the text says.</summary>
    public bool IsExplaining { get; private set; }

    internal static bool Teaches => ApiCommonDto.userQuestStartInfo?.user_info?.tutorial_flag == "0";

    /// <summary>Covers all skills: each can be used only after it has been explained.</summary>
    public void LowerCurtains()
    {
        var panels = BattleUIView.Instance.SkillViewList.OfType<BattleStyleSkill>().Where(panel => panel.Slots.Count > 0).ToList();
        foreach (var slot in panels.SelectMany(panel => panel.Slots)) slot.Part = SkillSlot.Lesson.Covered;
        var due = panels.Select(panel => panel.Slots[0]).Where(slot => slot.Usable).ToList();
        canShow = due.Count >= 3;
        if (canShow) (_AcSkillIcon1, _AcSkillIcon2, _AcSkillIcon3) = (due[0], due[1], due[2]);
    }

    public void TellFirstWords() => Turn(FirstWords);

    /// <summary>Whether the fight stops before this turn for an explanation, which is then shown.</summary>
    public bool Interrupts(int turn)
    {
        if (!canShow || turn is not (TurnOfSkills or TurnOfMore)) return false;
        Turn(turn == TurnOfSkills ? AboutSkills : AboutMore);
        return IsExplaining = true;
    }

    void Turn(int page)
    {
        animationNo = page;
        BattleTutorialPlay();
    }

    public void BattleTutorialPlay()
    {
        _BattleTutorial.Perform($"sequence_{animationNo}");
        if (animationNo == AboutSkills) _BlackBg.Show();
        // The tap area must not cover a skill that is to be tapped. On page FirstShines it ends above the skills, so that the skill can be tapped at once.
        var cue = animationNo is FirstCue or SecondCue;
        _PageTurn.Shown = !cue;
        _PageTurn.State = animationNo == FirstShines ? "above" : "";
        if (cue) Call(animationNo == FirstCue ? _AcSkillIcon1 : _AcSkillIcon2, animationNo == FirstCue ? _Arrow1 : _Arrow2);
    }

    public void BattleTutorialNext()
    {
        SoundManager.Tap();
        switch (animationNo)
        {
            case FirstWords:
                Hush();
                BattleView.Instance.TutorialBattleStart();
                break;
            case CurtainRises:
                _BlackBg.Hide();
                Call(_AcSkillIcon1, _Arrow1);
                Turn(animationNo + 1);
                break;
            case FirstCue or SecondCue: Hush(); break;
            case LastPage when ClickManager.Instance.isClickEvent():
                Hush();
                _ResultScreen.Perform("close").Then(BattleResultClose);
                break;
            case LastPage: break;
            default: Turn(animationNo + 1); break;
        }
    }

    void Hush()
    {
        _BattleTutorial.Hide();
        _PageTurn.Hide();
    }

    static void Call(SkillSlot? slot, Rig arrow)
    {
        slot?.Part = SkillSlot.Lesson.Due;
        if (arrow.Shown) return;
        arrow.Show();
        arrow.State.Play(0, "point", true);
    }

    /// <summary>Continues the lesson after the player has tapped the skill that an arrow points at.</summary>
    public void TakeCue()
    {
        if (animationNo == FirstShines) animationNo = FirstCue;
        if (animationNo is not (FirstCue or SecondCue or ThirdCue)) return;
        Hush();
        var (slot, arrow) = animationNo switch { FirstCue => (_AcSkillIcon1, _Arrow1), SecondCue => (_AcSkillIcon2, _Arrow2), _ => (_AcSkillIcon3, _Arrow3) };
        slot?.Part = SkillSlot.Lesson.Taken;
        arrow.Perform("drop").Then(arrow.Hide);
        if (animationNo == SecondCue)
        {
            animationNo = ThirdCue;
            Call(_AcSkillIcon3, _Arrow3);
        }
        else
        {
            IsExplaining = false;
            After(Answer, BattleView.Instance.BattleAction);
        }
    }
}
