namespace MirelQuorin;

/// <summary>One skill on a member's panel. A tap reserves it. After use a small curtain covers it, and rises until the skill is ready again.</summary>
public sealed class SkillSlot : Component
{
    Button _Icon;
    CommonImage _Picture;
    Label _CostMp, _WaiteTime, _ReserveNo;
    Image _WaiteTimeIcon, _Ailment;
    SceneObject _Orb, _Hem, _Chosen, _TutorialFrame;

    int costMp, coolTime, shown;
    float waitTime;

    /// <summary>Whether the skill costs more points than the troupe can ever have.</summary>
    bool disable;

    /// <summary>Whether its member has fallen.</summary>
    bool down;

    /// <summary>Whether an ailment keeps its member from using it. The player can still reserve it: then it waits.</summary>
    bool isBlocked;

    public enum TutorialState { None, Covered, Highlighted, Used }

    TutorialState tutorialState;

    /// <summary>The skill's part in the tutorial: it is covered until it is due, and can't be cancelled after the player has tapped it.</summary>
    public TutorialState Tutorial
    {
        get => tutorialState;
        set
        {
            tutorialState = value;
            _TutorialFrame.Shown = value == TutorialState.Highlighted;
            UpdateDisplay();
        }
    }

    /// <summary>Empty where the member has no such skill.</summary>
    public string SkillId { get; private set; } = "";

    /// <summary>The curtain that covers the skill.</summary>
    public Image WaiteTimeIcon => _WaiteTimeIcon;

    public bool Usable => SkillId != "" && !disable && !down;

    public bool Ready(int points) => Usable && waitTime <= 0 && costMp <= points;

    public void Fill(SkillEntity.SkillInfo skill, int maxMp)
    {
        (SkillId, costMp, coolTime, disable) = (skill.skill_id, skill.cost_mp, skill.cool_time, skill.cost_mp > maxMp);
        _Picture.SetImage((int)FileType.Skill, skill.icon_id, $"{skill.skill_type_id}", FileConstants.FILE_OPTION_S, true);
        _CostMp.Text = $"{costMp}";
        _Orb.Shown = skill.orb_flag == "1";
        Show();
        UpdateDisplay();
    }

    /// <summary>Starts the cooldown. In the tutorial, where each skill can be used only once, it is covered for good.</summary>
    public void StartCooldown()
    {
        if (tutorialState != TutorialState.None) tutorialState = TutorialState.Covered;
        else waitTime = coolTime;
        UpdateDisplay();
    }

    public void SetAlive(bool alive)
    {
        down = !alive;
        EndCooldown();
    }

    public void EndCooldown()
    {
        waitTime = 0;
        UpdateDisplay();
    }

    /// <param name="ailment">What keeps its member from using it; <see cref="EffectType.None"/> if nothing does.</param>
    public void BlockBy(EffectType ailment)
    {
        _Ailment.Shown = isBlocked = ailment != EffectType.None && SkillId != "";
        if (isBlocked) _Ailment.Picture = Resources.GetSprite(ResourcesConstants.TEXTURE_ATLAS_QUEST, $"quest_{(int)ailment}");
        ApplyPoints(BattleUIView.Instance._partyMpInfo.mpIntTotal);
    }

    /// <summary>Shows the skill's number among the reserved ones; 0 if it isn't reserved.</summary>
    public void DisplayReserveNo(int number)
    {
        _Chosen.Shown = number > 0;
        if (number > 0) _ReserveNo.Text = $"{number}";
    }

    protected override void OnUpdate()
    {
        if (waitTime <= 0) return;
        waitTime -= Frame.Delta(Clock.Game);
        UpdateDisplay();
    }

    void UpdateDisplay()
    {
        _Icon.Enabled = Usable && (tutorialState is TutorialState.None or TutorialState.Highlighted);
        _WaiteTime.Shown = waitTime > 0 && !down;
        _WaiteTimeIcon.Shown = _Hem.Shown = _WaiteTime.Shown || tutorialState == TutorialState.Covered;
        if (_WaiteTimeIcon.Shown)
        {
            _WaiteTimeIcon.Fill = waitTime > 0 ? waitTime / coolTime : 1;
            // In the tutorial the curtain is half transparent, because the text explains the skills below it.
            _WaiteTimeIcon.Object.State = waitTime > 0 ? "" : "lesson";
            _Hem.Position = new(0, _Hem.Height - Object.Height * _WaiteTimeIcon.Fill);
        }
        var seconds = (int)Math.Ceiling(waitTime);
        if (seconds != shown) _WaiteTime.Text = $"{shown = seconds}";
        ApplyPoints(BattleUIView.Instance._partyMpInfo.mpIntTotal);
    }

    /// <summary>Updates the look for the troupe's current points. A skill that costs more is grey, but can be reserved.</summary>
    public void ApplyPoints(int points) => Object.State = !Usable ? "off" : isBlocked ? "barred" : costMp > points ? "poor" : "";
}
