namespace MirelQuorin;

/// <summary>
/// The field of a fight and everybody on it. The beginning of the fight and of its waves is in BattleView.Waves.cs, the order of turns in
/// BattleView.Turns.cs, the end in BattleView.End.cs.
/// </summary>
public sealed partial class BattleView : SingletonComponentFast<BattleView>
{
    SceneObject _FeedIn;
    Rig _BattleStart, _BattleWave, _BattleFinish;
    Image _Background;
    SceneObject _GameOrverView;
    SceneObject _ContinueView;
    Label _MoneyCount, _ContinuePrice;
    List<BattleStyle?> _PositionRightList = [], _PositionLeftList = [];
    List<Figure> _FallenList = [];
    SceneObject _SkillBlackout, _NumberLayer, _GaugeLayer, _Field, _Fighters;
    Rig _CutInEffect, _CutInWaves;
    Label _CutInSkillName;
    SceneObject _PvPBackground, _PvPResultView;
    Rig _PvPWinView, _PvPLoseView, _DefeatBanner;
    Figure _PromotedLeader;

    const float WidestName = 760;

    /// <summary>The lower edge of the field, hidden behind the bar of skill points: effects at the fighters' feet end there, above the skill panels.</summary>
    const float FieldEnd = -242;

    /// <summary>How far the view can move while it is zoomed in.</summary>
    static readonly Vector2 MaxZoomCenter = new(390, 220);

    Vector2 zoomCenter, zoomOffset;

    /// <summary>Whether the running step has started a skill.</summary>
    bool hasStartedSkill;

    public int setGraphic = 1, cutinFlag = 1;
    public BattleEntity.BattleLog battleLog = new();

    /// <summary>Whether the effects of a skill are being worked out. They are shown later, when the skill strikes.</summary>
    public bool isResolving;

    /// <summary>When the last voice began, or is about to begin.</summary>
    public double SpokenAt;

    /// <summary>Counted from 1.</summary>
    public int waveNo = 1;

    /// <summary>All fighters, the enemies of this wave first.</summary>
    public List<BattleStyle> _battleMemberList = [];
    public List<BattleStyle> _battleMemberRightList = [], _battleMemberLeftList = [];
    public List<UserPartyDto.PartyStyleInfo> formationEffectLeftList = [], formationEffectRightList = [];

    public Image Background => _Background;
    public SceneObject SkillBlackout => _SkillBlackout;
    public Rig CutInEffect => _CutInEffect;
    public Label CutInSkillName => _CutInSkillName;

    /// <summary>The layer for numbers and names. It lies in front of all fighters.</summary>
    public SceneObject NumberLayer => _NumberLayer;

    public DamageNumbers Numbers { get; } = new();

    /// <summary>The layer for gauges and signs of ailments. It lies in front of all fighters, too, but is cut off at the edge of the field.</summary>
    public SceneObject GaugeLayer => _GaugeLayer;

    /// <summary>Hit effects by the attacker's colour (0: none). SkillEffectList is indexed by the kind of effect instead.</summary>
    public IReadOnlyList<RigModel?> SdaStyleHit { get; } = [.. Enumerable.Range(0, 4).Select(colour => RigModel.Find($"hit_{colour}"))];
    public IReadOnlyList<RigModel?> SdaMonsterHit { get; } = [.. Enumerable.Range(0, 4).Select(colour => RigModel.Find($"beast_{Math.Max(1, colour)}"))];
    public IReadOnlyList<RigModel?> SkillEffectList { get; } = [.. Enumerable.Range(0, 10).Select(kind => RigModel.Find($"spell_{Math.Max(1, kind)}"))];

    static UserQuestDto.UserQuestStartInfo Start => ApiCommonDto.userQuestStartInfo!;
    static BattleType Type => (BattleType)Start.battle_type_id;
    static bool IsDuel => Type is BattleType.BATTLE_PVP or BattleType.BATTLE_RANKUP;
    static BattleUIView Hud => BattleUIView.Instance;
    static BattleSceneManager Scene => BattleSceneManager.Instance;

    /// <summary>Whether the view is zoomed in on a boss that falls.</summary>
    public bool IsZoomedIn { get; private set; }

    public void ZoomIn(Vector2 place)
    {
        IsZoomedIn = true;
        zoomCenter = Vector2.Clamp(place, -MaxZoomCenter, MaxZoomCenter);
        // Ends the darkness of the skill, so that the fall is seen.
        BlackoutFade.Play();
        Object.Play("near");
    }

    public void ZoomOut()
    {
        if (!IsZoomedIn) return;
        IsZoomedIn = false;
        GameSpeed.Slowed = null;
        Object.Play("back");
    }

    protected override void OnLateUpdate()
    {
        Numbers.PlacePending();
        UpdateZoomOffset();
        // Whatever the zoom, the field ends at the same place of the screen.
        _Field.Position = new(0, (FieldEnd - Object.Position.Y) / Object.Scale.Y + _Field.Size.Y / 2);
        _Fighters.Position = -_Field.Position;
    }

    /// <summary>Moves the view in the same frame in which its scale changes. Otherwise the edge of the stage would be visible.</summary>
    void UpdateZoomOffset()
    {
        if (Object.Scale.X == 1 && zoomOffset == default) return;
        var aside = zoomCenter * (Object.Scale.X - 1) / (Get<Zoom>()!.To.X - 1);
        Object.Position += aside - zoomOffset;
        zoomOffset = aside;
    }

    Fade BlackoutFade => _SkillBlackout.Get<Fade>()!;

    /// <summary>Darkens the stage for a skill. It stays dark until the next step that doesn't start a skill.</summary>
    public void Darken()
    {
        hasStartedSkill = true;
        _SkillBlackout.Show();
        BlackoutFade.Restart();
    }

    /// <summary>Shows the cut-in of a skill: its user leans out of a torn playbill, and waves run to the other side.</summary>
    /// <param name="own">Whether this is the skill for which the cut-in was drawn.</param>
    /// <param name="colour">The colour of the waves; 0 if the skill strikes nobody on the other side.</param>
    public void ShowCutIn(RigModel cut, string name, bool own, bool fromLeft, int colour)
    {
        (_CutInSkillName.Text, _CutInSkillName.Align) = (name, fromLeft ? TextAlign.Left : TextAlign.Right);
        _CutInSkillName.Object.State = fromLeft ? "" : "right";
        _CutInSkillName.Object.Scale = new(Math.Min(1, WidestName / _CutInSkillName.Object.Width));
        _CutInSkillName.Hide();
        Hud.MoveStatusBarUp(fromLeft);
        if (colour is >= 1 and <= 3)
        {
            _CutInWaves.Flip = !fromLeft;
            _CutInWaves.Data = RigModel.Find($"waves_{colour}");
            _CutInWaves.Initialize();
            _CutInWaves.Perform("wave").Then(_CutInWaves.Hide);
        }
        _CutInEffect.Flip = !fromLeft;
        _CutInEffect.Data = cut;
        _CutInEffect.Initialize();
        // The cut-in has the sound of its own skill written on it, which doesn't fit other skills.
        if (!own) _CutInEffect.State.SetPicture("sound", null);
        if (!fromLeft) _CutInEffect.State.Play(1, "turned", true);
        _CutInEffect.State.Speed = .5f;
        _CutInEffect.Perform("skill_cutin").On(CutInEvent).Then(CutInComplete);
    }

    void CutInEvent(string eventName)
    {
        if (eventName is "txt_in" or "txt_out") _CutInSkillName.Shown = eventName == "txt_in";
        // The boss's gauge must be back when the blow lands.
        if (eventName == "txt_out") Hud.MoveStatusBarUp(false);
    }

    void CutInComplete()
    {
        _CutInSkillName.Hide();
        _CutInEffect.Hide();
        Hud.MoveStatusBarUp(false);
    }

    /// <summary>Speeds up the cut-in, because it hides the fighters whom the skill helps.</summary>
    public void HurryCutIn() => _CutInEffect.State.Speed = 3;

    /// <summary>Adds the damage to the totals that are reported to the server.</summary>
    public void CountDamage(BattleStyle on, int damage)
    {
        if (on.IsParty) battleLog.total_damage += damage;
        else battleLog.total_attack += damage;
    }

    /// <summary>The remaining HP of one side as JSON. Null except in a dungeon, where they carry over to the next fight.</summary>
    public string? Left(List<BattleStyle> side) =>
        Type != BattleType.BATTLE_DUNGEON ? null : Json.Write(side.ConvertAll(member => new BattleEntity.BattleParamLog
        {
            style_id = member.battleParamater.styleId, hp = member.Hp, max_hp = member.battleParamater.MaxHp, pos_id = member.PosId,
        }));
}
