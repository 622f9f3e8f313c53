namespace MirelQuorin;

/// <summary>
/// One fight: who stands where, whose turn it is, and how it ends. Waves and the way into the fight stand in BattleView.Waves.cs, turns in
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
    SceneObject _SkillBlackout, _Air, _Marks, _Field, _Fighters;
    Rig _CutInEffect, _Waves;
    Label _CutInSkillName;
    SceneObject _PvPBackground, _PvPResultView;
    Rig _PvPWinView, _PvPLoseView, _Farewell;
    Figure _Risen;

    const float WidestName = 760;

    /// <summary>What bursts round their feet ends behind the MP: nothing of it lies between the cards.</summary>
    const float FieldEnd = -242;

    /// <summary>How far the field can move while it is seen from near.</summary>
    static readonly Vector2 NearEdge = new(390, 220);

    Vector2 _nearPlace, _aside;

    /// <summary>The step that runs has begun a skill.</summary>
    bool isDark;

    public int setGraphic = 1, cutinFlag = 1;
    public BattleEntity.BattleLog battleLog = new();

    /// <summary>What a skill does is settled when it begins, and seen when it strikes.</summary>
    public bool isDeciding;

    /// <summary>When somebody last began to speak.</summary>
    public double SpokenAt;

    /// <summary>Counted from 1.</summary>
    public int waveNo = 1;

    /// <summary>Everybody, the enemies of this wave first.</summary>
    public List<BattleStyle> _battleMemberList = [];
    public List<BattleStyle> _battleMemberRightList = [], _battleMemberLeftList = [];
    public List<UserPartyDto.PartyStyleInfo> formationEffectLeftList = [], formationEffectRightList = [];

    public Image Background => _Background;

    /// <summary>What is told of somebody is never behind anybody else.</summary>
    public SceneObject Air => _Air;

    public FlyingSigns Signs { get; } = new();

    /// <summary>The same for their gauges and what ails them, which end with the field.</summary>
    public SceneObject Marks => _Marks;

    /// <summary>Blows by the attacker's colour, 0 for none; skills by what they do.</summary>
    public IReadOnlyList<RigModel?> SdaStyleHit { get; } = [.. Enumerable.Range(0, 4).Select(colour => RigModel.Find($"hit_{colour}"))];
    public IReadOnlyList<RigModel?> SdaMonsterHit { get; } = [.. Enumerable.Range(0, 4).Select(colour => RigModel.Find($"beast_{Math.Max(1, colour)}"))];
    public IReadOnlyList<RigModel?> SkillEffectList { get; } = [.. Enumerable.Range(0, 10).Select(kind => RigModel.Find($"spell_{Math.Max(1, kind)}"))];

    static UserQuestDto.UserQuestStartInfo Start => ApiCommonDto.userQuestStartInfo!;
    static BattleType Type => (BattleType)Start.battle_type_id;
    static bool IsDuel => Type is BattleType.BATTLE_PVP or BattleType.BATTLE_RANKUP;
    static BattleUIView Hud => BattleUIView.Instance;
    static BattleSceneManager Scene => BattleSceneManager.Instance;

    /// <summary>The field is seen from near, where a boss falls.</summary>
    public bool IsNear { get; private set; }

    public void GoNear(Vector2 place)
    {
        IsNear = true;
        _nearPlace = Vector2.Clamp(place, -NearEdge, NearEdge);
        // It falls in the light.
        Dark.Play();
        Object.Play("near");
    }

    public void ComeBack()
    {
        if (!IsNear) return;
        IsNear = false;
        Tempo.Slowed = null;
        Object.Play("back");
    }

    protected override void OnLateUpdate()
    {
        Signs.HangNews();
        GoAside();
        // However near it is seen, the field ends at the same place of the screen.
        _Field.Position = new(0, (FieldEnd - Object.Position.Y) / Object.Scale.Y + _Field.Size.Y / 2);
        _Fighters.Position = -_Field.Position;
    }

    /// <summary>The view moves as it grows, in the same frame: the edge of the stage is never seen.</summary>
    void GoAside()
    {
        if (Object.Scale.X == 1 && _aside == default) return;
        var aside = _nearPlace * (Object.Scale.X - 1) / (Get<Zoom>()!.To.X - 1);
        Object.Position += aside - _aside;
        _aside = aside;
    }

    Fade Dark => _SkillBlackout.Get<Fade>()!;

    /// <summary>Whoever calls a skill stands in the dark, until something else begins than another skill.</summary>
    public void Darken()
    {
        isDark = true;
        _SkillBlackout.Show();
        Dark.Restart();
    }

    /// <summary>A playbill tears open, and whoever leans out of it calls a skill. Its waves reach the other side.</summary>
    /// <param name="own">The one for which they lean out like that.</param>
    /// <param name="colour">That of the waves; 0: nobody there is struck.</param>
    public void ShowCutIn(RigModel cut, string name, bool own, bool fromLeft, int colour)
    {
        (_CutInSkillName.Text, _CutInSkillName.Align) = (name, fromLeft ? TextAlign.Left : TextAlign.Right);
        _CutInSkillName.Object.State = fromLeft ? "" : "right";
        _CutInSkillName.Object.Scale = new(Math.Min(1, WidestName / _CutInSkillName.Object.Width));
        _CutInSkillName.Hide();
        Hud.PullUpSigns(fromLeft);
        if (colour is >= 1 and <= 3)
        {
            _Waves.Flip = !fromLeft;
            _Waves.Data = RigModel.Find($"waves_{colour}");
            _Waves.Initialize();
            _Waves.Perform("wave").Then(_Waves.Hide);
        }
        _CutInEffect.Flip = !fromLeft;
        _CutInEffect.Data = cut;
        _CutInEffect.Initialize();
        // What is heard there is written, too. Another skill doesn't sound like that.
        if (!own) _CutInEffect.State.SetPicture("sound", null);
        if (!fromLeft) _CutInEffect.State.Play(1, "turned", true);
        _CutInEffect.State.Speed = .5f;
        _CutInEffect.Perform("skill_cutin").On(CutInEvent).Then(CutInComplete);
    }

    void CutInEvent(string happening)
    {
        if (happening is "txt_in" or "txt_out") _CutInSkillName.Shown = happening == "txt_in";
        // In time for the blow that a boss takes.
        if (happening == "txt_out") Hud.PullUpSigns(false);
    }

    void CutInComplete()
    {
        _CutInSkillName.Hide();
        _CutInEffect.Hide();
        Hud.PullUpSigns(false);
    }

    /// <summary>The bill hides those behind it: it makes way where something good happens to them.</summary>
    public void HurryCutIn() => _CutInEffect.State.Speed = 3;

    /// <summary>Keeps the sums that the server wants to know.</summary>
    public void CountDamage(BattleStyle on, int damage)
    {
        if (on.IsParty) battleLog.total_damage += damage;
        else battleLog.total_attack += damage;
    }

    /// <summary>In the forest everybody keeps what they have left.</summary>
    public string? Left(List<BattleStyle> side) =>
        Type != BattleType.BATTLE_DUNGEON ? null : Json.Write(side.ConvertAll(member => new BattleEntity.BattleParamLog
        {
            style_id = member.battleParamater.styleId, hp = member.Hp, max_hp = member.battleParamater.MaxHp, pos_id = member.PosId,
        }));
}
