using static MirelQuorin.DamageNumbers;

namespace MirelQuorin;

/// <summary>
/// A fighter: a Mirel in one of their Styles, or an enemy. The other files of this class
/// hold its moves, attacks, skills, abilities and lasting effects.
/// </summary>
public sealed partial class BattleStyle : Component
{
    /// <summary>The scale of figures on the field. They are drawn for a full-size view.</summary>
    const float OnField = .286f;
    const float SmallMarks = .8f;

    /// <summary>Where numbers and names appear: above the head of most fighters, but never above the field.</summary>
    static readonly Vector2 overHead = new(-50, 150);
    const float Highest = 325, AboveTheTop = 30;

    static readonly Vector2 atTheFeet = new(0, -26);

    /// <summary>How much lower barriers lie on monsters: at the usual height they would hide their faces.</summary>
    const float BelowTheFace = 98;

    Figure _StyleRig;
    SceneObject _StatusObj;
    Rig _BarrierRig, _HitEffect, _SkillEffect, _StateEffect, _SkillOn;
    Rig? _DeadRig;
    Template _DamageRig, _EffectTypeRig;
    SceneObject _GaugeGroup, _SkillNameBg;
    Gauge _HpGauge;
    Image _StyleTypeIcon, _Aim;
    Label _SkillName;
    BattleStyleSkill? _SkillView;

    /// <summary>Whether a fighter has been placed here. If not, the object is an empty place of the field.</summary>
    public bool SetData { get; private set; }

    public bool IsParty;
    public string PosId = "";

    /// <summary>1 to 9 on the side's own field, 10 on the bench.</summary>
    public int PosNo;
    public bool IsBoss, IsFriend;

    /// <summary>Whether the fighter is on the field, not on the bench.</summary>
    public bool InBattle = true;

    public BattleEntity.BattleParamater battleParamater = new();
    public List<SkillEntity.SkillInfo> skillList = [], abilityList = [];
    List<SkillEntity.SkillInfo> skillListBackup = [];
    public List<BattleEntity.EffectStatusInfo> effectStatusList = [];
    BattleEntity.StyleTypeInfo? _styleTypeInfo;
    string _imageId = "";

    public Figure StyleRig => _StyleRig;
    public SceneObject StatusObj => _StatusObj;
    public BattleStyleSkill? SkillView => _SkillView;
    public Gauge HpGauge => _HpGauge;
    public Rig BarrierRig => _BarrierRig;
    public Rig HitEffect => _HitEffect;
    public Rig SkillEffect => _SkillEffect;
    public Rig StateEffect => _StateEffect;
    public Template EffectTypeRig => _EffectTypeRig;

    /// <summary>Tells fighters apart, also in the log.</summary>
    public int InstanceId => Object.InstanceId;

    public int Hp => battleParamater.Hp;
    public bool IsMonster => battleParamater.charaId == CommonConstants.CHARA_FF_MONSTER;

    /// <summary>Whether the figure is mirrored to face right. All figures are drawn facing left.</summary>
    bool FacesRight => IsParty;

    bool IsMonsterEnemy => IsMonster && !IsParty;

    static BattleView View => BattleView.Instance;
    static DamageNumbers Numbers => View.Numbers;
    static UserQuestDto.UserQuestStartInfo Start => ApiCommonDto.userQuestStartInfo!;

    public void Init(StyleEntity.BattleStyleInfo styleInfo, float size, BattleStyleSkill? skillView)
    {
        ClearPreviousFighter();
        SetData = true;
        battleParamater = new()
        {
            userId = styleInfo.user_id, charaId = styleInfo.chara_id, styleId = styleInfo.style_id, imageId = styleInfo.image_id,
            styleTypeId = styleInfo.style_type_id, styleRoleId = styleInfo.style_role_id, rarity = styleInfo.rarity,
            styleName = styleInfo.style_name, charaName = styleInfo.chara_name, lv = styleInfo.lv, TotalMp = styleInfo.total_mp,
        };
        foreach (var stat in Stat.All) stat.Write(battleParamater, stat.Read(styleInfo));
        battleParamater.MaxHp = Math.Max(1, styleInfo.hp);
        battleParamater.Hp = styleInfo.hp_now == -1 ? battleParamater.MaxHp : Math.Clamp(styleInfo.hp_now, 0, battleParamater.MaxHp);
        ShowHp();

        // Several enemies may share one record, but each needs its own cooldowns.
        var own = (styleInfo.skill_list ?? []).Where(skill => skill.open_flag != "0").Select(skill => Json.Read<SkillEntity.SkillInfo>(Json.Write(skill))!);
        foreach (var skill in own)
            if (skill.skill_type_id == (int)SkillType.SKILL) skillList.Add(skill);
            else if (skill.skill_type_id == (int)SkillType.ABILITY) abilityList.Add(skill);
        skillListBackup = [.. skillList];
        _styleTypeInfo = Start.style_type_list?.Find(type => type.style_type_id == styleInfo.style_type_id);

        Place(size);
        LoadFigure();
        _StyleTypeIcon.Picture = Resources.GetSprite(ResourcesConstants.TEXTURE_ATLAS_STYLE_TYPE_ROLE,
            $"type_role_{styleInfo.style_type_id}{styleInfo.style_role_id}");
        if (skillView)
        {
            _SkillView = skillView;
            skillView!.Show();
            skillView.SetIcon(styleInfo.chara_id, styleInfo.style_id, styleInfo.image_id, this, skillList);
        }
        OnBadStausDisplay();
    }

    /// <summary>Clears what an enemy of an earlier wave has left at this place.</summary>
    void ClearPreviousFighter()
    {
        _AcSkill1TimeEnemy?.Stop();
        _AcSkill2TimeEnemy?.Stop();
        (skillList, abilityList, effectStatusList) = ([], [], []);
        _actionList = null;
        pendingCallbacks.Clear();
        _BarrierRig.Hide();
        _SkillNameBg.Hide();
    }

    /// <summary>Moves the gauge and the signs of ailments with the fighter. They lie in a layer in front of all fighters.</summary>
    protected override void OnLateUpdate()
    {
        if (!SetData) return;
        _GaugeGroup.Position = Object.Position + atTheFeet;
        _StateEffect.Object.Position = Object.Position + ailmentOffset;
    }

    void Place(float size)
    {
        _StatusObj.MoveTo(View.NumberLayer);
        _StatusObj.Position = EntryMove.To + overHead;
        _StyleRig.Object.Scale = new(size * OnField);
        _GaugeGroup.MoveTo(View.GaugeLayer);
        _GaugeGroup.State = Object.State;
        _StateEffect.Object.MoveTo(View.GaugeLayer);
        _StateEffect.Object.Scale = new(IsMonsterEnemy && IsBoss || PosNo % 3 == 0 ? SmallMarks : 1);
        if (_DeadRig) _DeadRig!.Object.Scale = new(size);
        (_BarrierRig.Object.Scale, _BarrierRig.Object.Position) = (new(size), new(0, IsMonster ? -size * BelowTheFace : 0));
        if (View.waveNo < 2) return;
        if (IsParty)
        {
            Object.Position = EntryMove.From;
            Appear();
        }
        else FigureFade.Restart();
    }

    /// <summary>Loads the figure, which faces the opponents. With light graphics the small version is used, if there is one.</summary>
    void LoadFigure()
    {
        _imageId = battleParamater.imageId;
        _StyleRig.Flip = FacesRight;
        _StyleRig.Number = PosNo;
        _StyleRig.Enabled = true;
        var chara = battleParamater.charaId;
        var light = View.setGraphic == 0 && chara is not (CommonConstants.CHARA_FF_MONSTER or CommonConstants.CHARA_01_TIRUNE);
        LoadFigureFrom(ContentPath.Archive(light ? FileType.UnitLight : FileType.Unit, _imageId + FileConstants.FILE_OPTION_STYLE, chara), came =>
        {
            if (came || !light) return;
            Log.Error("Light verion not found to change orignal...");
            LoadFigureFrom(ContentPath.Style(_imageId, chara), _ => { });
        });
        PlayIdle();
    }

    void LoadFigureFrom(ContentPath archive, Action<bool> done) => _StyleRig.Load(archive, _imageId + FileConstants.FILE_OPTION_STYLE, came =>
    {
        if (!came) Log.Error($"{_imageId} has no figure: {archive.ReadablePath}");
        else
        {
            PlayIdle();
            // Only monsters differ in height. With people the height would include what they hold up.
            var tall = !IsMonster ? 0 : _StyleRig.Data!.Bounds.Max.Y * _StyleRig.Object.Scale.Y + AboveTheTop - NumberY;
            _StatusObj.Position = _StatusObj.Position with { Y = Math.Min(EntryMove.To.Y + Math.Max(overHead.Y, tall), Highest - NumberY) };
            // Loading the figure has interrupted the running animation, so its callbacks are due.
            RunPendingCallbacks();
        }
        done(came);
    });

    /// <summary>The idle animation: asleep, paralysed or waiting.</summary>
    string Pose => IsStateEffect(EffectType.Sleep, this) ? CommonConstants.STYLE_ACTION_SLEEP
        : IsStateEffect(EffectType.Paralysis, this) ? CommonConstants.STYLE_ACTION_ABNORMAL : CommonConstants.STYLE_ACTION_WAIT;

    void PlayIdle() => _StyleRig.State.Play(0, Pose, true);

    // Seconds between the beginnings of two voices, so that fighters who fall together don't speak at the same time.
    const float BetweenSpeakers = .12f;

    /// <summary>
    /// Plays a voice of the fighter; monsters have none. Skill names and last words are always heard, cries only while
    /// nobody else speaks, because a quick fight has too many of them.
    /// </summary>
    public void Speak(int cue)
    {
        var (sound, now) = (SoundManager.Instance, Frame.RealTime);
        var cry = cue is >= SoundConstants.STYLE_BATTLE_START and <= SoundConstants.STYLE_DAMAGE or SoundConstants.STYLE_MONSTER_KILL;
        if (IsMonster || cry && (sound.IsVoicePlaying || View.SpokenAt > now)) return;
        View.SpokenAt = Math.Max(now, View.SpokenAt + BetweenSpeakers);
        if (View.SpokenAt > now) After((float)(View.SpokenAt - now), Say, Clock.Real);
        else Say();

        void Say() => sound.PlayCue((int)SoundManager.PlayType.VOICE, SoundConstants.CUESHEET_UNIT_BATTLE + _imageId, cue);
    }

    /// <summary>Returns the sound of a blow by this character.</summary>
    public static int AttackSE(string charaId) => charaId == CommonConstants.CHARA_FF_MONSTER ? SoundConstants.BATTLE_ATTACK_FF
        : charaId is ['0', >= '1' and <= '9' or >= 'A' and <= 'D'] ? Convert.ToInt32(charaId, 16) : 0;

    /// <summary>Returns where the view must be moved so that this place of the enemies' field is in its middle.</summary>
    public static Vector2 GetBattleViewPostion(int posNo) => posNo is < 1 or > 9 ? default
        : new(((posNo - 1) / 3) switch { 0 => -300, 1 => -450, _ => -650 }, ((posNo - 1) % 3) switch { 0 => -450, 1 => -100, _ => 200 });
}
