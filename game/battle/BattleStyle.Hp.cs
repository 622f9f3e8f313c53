using static MirelQuorin.DamageNumbers;

namespace MirelQuorin;

// HP, the numbers that show how they change, and falling.
public sealed partial class BattleStyle
{
    const int LargestNumber = 9_999_999, Digits = 7;
    const float Step = 15;

    /// <summary>The size of a number at scale 1: half the width of a digit, half the height, and how far it reaches up with a word on top.</summary>
    const float HalfDigit = 28, HalfNumber = 34, WithWord = 100;

    /// <summary>Applies one entry to the HP and shows it. Returns whether the fighter is still alive.</summary>
    /// <param name="isAction">Whether this is part of a turn of <paramref name="actionObj"/>, whose ActionComplete follows the animation.</param>
    public bool UpdateHp(BattleStyle? actionObj, BattleEntity.ActionInfo actionInfo, bool isAction)
    {
        if (isAction) _actionObj = actionObj;
        // A healing that comes too late doesn't revive anybody.
        if (Hp > 0 || actionInfo.isDamage)
            battleParamater.Hp = (int)Math.Clamp((long)Hp + actionInfo.recovaryParam - actionInfo.damageParam, 0, battleParamater.MaxHp);
        if (Hp == 0 && actionInfo.isDamage) AbilityTriggerEffect((int)TriggerType.DEAD);
        if (Hp == 0 && !IsParty && View.IsWon) View.StoreResult();
        if (actionInfo.isDamage) TakeDamage(actionInfo);
        else if (actionInfo.isRecovary)
        {
            Log.Debug($"回復 : {actionInfo.recovaryParam}");
            if (Hp > 0) DisplayParam(actionInfo);
            ShowHp();
            if (actionInfo.isMotion) actionObj?.ActionComplete(InstanceId, false);
        }
        return Hp > 0;
    }

    void TakeDamage(BattleEntity.ActionInfo actionInfo)
    {
        Log.Debug($"ダメージ : {actionInfo.damageParam}");
        if (actionInfo.damageParam >= 1)
        {
            SubEffectStatus((int)EffectType.Sleep, -1);
            ShowHp();
        }
        // A fighter who falls speaks in Fall instead.
        if (Hp < 1) View.BattleActionDelete(InstanceId);
        else Speak(SoundConstants.STYLE_DAMAGE);
        DisplayParam(actionInfo);
        if (actionInfo.isBlock) ShowBlock();
        if (actionInfo.damageParam > 0) _StyleRig.Get<Flash>()!.ReplayNow();
        if (!actionInfo.isMotion) return;
        if (Hp > 0) PlayAction(CommonConstants.STYLE_ACTION_DAMAGE, DamageAction);
        else Fall(DeadAction);
    }

    void ShowHp()
    {
        _HpGauge.Fill = (float)Hp / battleParamater.MaxHp;
        _HpGauge.Object.State = _HpGauge.Fill < .35f ? "low" : "";
        if (IsBoss && !IsParty) BattleUIView.Instance.UpdateBossGauge(_HpGauge.Fill);
    }

    /// <summary>Whether the figure has fallen. If several hits strike it at once, the callbacks of the earlier ones must not make it stand up.</summary>
    bool IsDown => _StyleRig.State.Playing(0)?.Clip == CommonConstants.STYLE_ACTION_DOWN;

    void DamageAction()
    {
        if (!IsDown) PlayIdle();
        _actionObj?.ActionComplete(InstanceId, false);
    }

    void Fall(Action then)
    {
        Speak(SoundConstants.STYLE_DOWN);
        _SkillNameBg.Hide();
        _SkillView?.SetAlive(false);
        ResetBarrierEffectCount();
        DeleteEffectStatus();
        PlayAction(CommonConstants.STYLE_ACTION_DOWN, then);
        if (IsMonsterEnemy && _DeadRig) _DeadRig!.Perform("dead").Then(_DeadRig.Hide);
    }

    void DeadAction()
    {
        Vanish();
        _actionObj?.ActionComplete(InstanceId, false);
    }

    /// <summary>Fades out a fallen fighter. The last enemy stays visible until the curtain falls.</summary>
    void Vanish()
    {
        _GaugeGroup.Hide();
        if (!IsParty && View.IsWon) return;
        Appear();
        FigureFade.PlayBack();
    }

    void Appear() => FigureFade.Finish();

    /// <summary>Called when the fighter falls during its own turn, by poison or by its own blow. The fight goes on without it.</summary>
    public void OnDeadAction()
    {
        _actionList = null;
        View.BattleActionDelete(InstanceId);
        // If its own skill has struck it, it has fallen already.
        if (IsDown) View.BattleAction();
        else Fall(DeadActionNext);
    }

    void DeadActionNext()
    {
        Vanish();
        View.BattleAction();
    }

    /// <summary>Revives the fighter with full HP.</summary>
    public void Revive()
    {
        battleParamater.Hp = battleParamater.MaxHp;
        ShowHp();
        Appear();
        _SkillView?.SetAlive(true);
    }

    void DisplayParam(BattleEntity.ActionInfo actionInfo)
    {
        var value = !actionInfo.isDamage ? actionInfo.recovaryParam : actionInfo.isMiss ? 0 : actionInfo.damageParam;
        var kind = !actionInfo.isDamage ? CommonConstants.BATTLE_PARAM_HEAL
            : actionInfo.isMiss ? CommonConstants.BATTLE_PARAM_MISS
            : actionInfo.isCritical ? CommonConstants.BATTLE_PARAM_CRITICAL
            // A blow that a barrier has absorbed is shown as guarded, not as weak.
            : actionInfo.isGuard || value == 0 ? CommonConstants.BATTLE_PARAM_GUARD
            : actionInfo.styleTypeParam switch
            {
                > 0 => CommonConstants.BATTLE_PARAM_WEAK,
                < 0 => CommonConstants.BATTLE_PARAM_RESIST,
                _ => CommonConstants.BATTLE_PARAM_NORMAL,
            };
        var number = _DamageRig.Copy<Rig>(_StatusObj);
        var text = $"{Math.Min(value, LargestNumber)}";
        var word = (EffectType?)actionInfo.effectInfo?.effect_type_id switch
        {
            EffectType.Poison => "poison",
            EffectType.ReflectAttack => "mirror",
            _ => kind is CommonConstants.BATTLE_PARAM_NORMAL or CommonConstants.BATTLE_PARAM_HEAL ? null : kind,
        };
        if (word != null) number.State.SetPicture($"word_{text.Length}", word);
        var size = SizeOf(kind);
        var (digit, height) = (HalfDigit * size, HalfNumber * size);
        // A healing begins with a plus sign. A miss is a word of two letters.
        var plus = actionInfo.isDamage ? 0 : 1;
        var half = digit * (actionInfo.isMiss ? 2 : text.Length + plus);
        var above = word is null or CommonConstants.BATTLE_PARAM_MISS ? height : WithWord * size;
        Numbers.Enqueue(_StatusObj, () =>
        {
            var sign = new Sign(_StatusObj, number.Object, ClampX(_StatusObj, half + digit), half, -height, above);
            // If there isn't enough room, the number is shown without its word.
            if (above > height && Numbers.FindPlaceAbove(sign, 0, Step) == null)
            {
                sign = sign with { To = height };
                number.State.SetPicture($"word_{text.Length}", null);
            }
            PlaceSign(sign, 0, Step);
            // The rig is drawn from its first digit, not from its middle.
            number.Object.Position -= new Vector2(digit * (text.Length - 1 - plus), 0);
        });
        for (var i = 0; i < Digits; i++) number.State.SetPicture($"{i + 1}", i < text.Length ? $"{text[i]}" : null);
        number.PerformNow(kind).Then(() => DisplayParamFinish(number));
    }

    /// <summary>The scale at which the rig draws each kind of number.</summary>
    static float SizeOf(string kind) => kind switch
    {
        CommonConstants.BATTLE_PARAM_CRITICAL => 1.17f,
        CommonConstants.BATTLE_PARAM_GUARD or CommonConstants.BATTLE_PARAM_RESIST => .74f,
        CommonConstants.BATTLE_PARAM_HEAL => .66f,
        _ => .88f,
    };

    static void DisplayParamFinish(Rig sign) => sign.Object.Destroy();
}
