using static MirelQuorin.EffectType;
using static MirelQuorin.DamageNumbers;

namespace MirelQuorin;

// How a skill is shown: its name on the dark stage, the animation, the blow and its effects.
public sealed partial class BattleStyle
{
    const int BuffEffect = 9, DebuffEffect = 4;
    const float CutInDelay = 1.2f, NameDelay = .5f, NameOverNumber = 30, HitShown = .6f, FanOpens = .2f;

    void Perform(SkillEntity.SkillInfo skill, int skillKey)
    {
        var cut = IsMonster || View.cutinFlag == 0 ? null : CutIn();
        var strikes = _actionList!.Exists(action => !action.isMyData && TargetOf(action).IsParty != IsParty);
        if (cut != null) View.ShowCutIn(cut, skill.skill_name, skill.skill_id == _imageId, IsParty, strikes ? battleParamater.styleTypeId : 0);
        else Announce(skill.skill_name);
        View.Darken();
        if (VoiceOf(skill.effect_id, skillKey) is > 0 and var cue) Speak(cue);
        After(cut != null ? CutInDelay : NameDelay, () =>
        {
            if (!strikes) View.HurryCutIn();
            Begin(skillKey < 2 ? CommonConstants.STYLE_ACTION_SKILL_1 : CommonConstants.STYLE_ACTION_SKILL_2);
        });
    }

    /// <summary>Shows the name of the current action above the fighter, until the action is over.</summary>
    void Announce(string name)
    {
        _SkillName.Text = name;
        NameAbove(Numbers.TopOf(_StatusObj) + NumberStep);
        _SkillNameBg.Show();
    }

    /// <summary>Places the name above the numbers, which reach up to this height.</summary>
    void NameAbove(float numbers) =>
        _SkillNameBg.Position = new(ClampX(_StatusObj, _SkillName.Object.Width / 2),
            Math.Min(NumberY + NameOverNumber + numbers, Highest - _StatusObj.Position.Y));

    /// <summary>Places a sign. If the name of an action is shown there, it moves up.</summary>
    void PlaceSign(Sign sign, float from, float step)
    {
        Numbers.Place(sign, from, step);
        if (_SkillNameBg.Shown) NameAbove(Numbers.TopOf(_StatusObj));
    }

    RigModel? CutIn()
    {
        var path = ContentPath.Style(_imageId, battleParamater.charaId).Find();
        if (HttpManager.IsAddress(path) || Resources.LoadArchive(path) is not { } archive) return null;
        var name = _imageId + FileConstants.FILE_OPTION_CUTIN + FileConstants.FILE_RIG_DATA;
        return archive.Has(name + ".rig.json") ? RigModel.Load(archive, name) : null;
    }

    static int VoiceOf(int effectId, int skillKey) => (effectId, skillKey) switch
    {
        (1 or 4 or 5, 2) => SoundConstants.STYLE_SKILL_ATTACK_B,
        (1 or 4 or 5, 3) => SoundConstants.STYLE_SKILL_ATTACK_W,
        (1 or 4 or 5, _) => SoundConstants.STYLE_SKILL_ATTACK_A,
        (2 or 3, 2) => SoundConstants.STYLE_SKILL_BOOST_A,
        (2 or 3, _) => SoundConstants.STYLE_SKILL_BOOST_B,
        _ => 0,
    };

    void Begin(string motion)
    {
        PlayAction(motion, AttackAction);
        _isSkillOn = true;
        _SkillOn.Perform("on").On(_ => SkillHit()).Then(SkillActionEffect);
    }

    void SkillActionEffect()
    {
        _SkillOn.Hide();
        // The rig may lack the event that calls SkillHit. The fight must go on all the same.
        SkillHit();
    }

    /// <summary>Lets the skill strike. The sound of the blow and the numbers come at the moment in which the hit effect is fully open.</summary>
    void SkillHit()
    {
        if (!_isSkillOn || _actionList is not { } actions) return;
        _isSkillOn = false;
        ShowTargetMarks(false);
        var shaken = false;
        foreach (var action in actions.ToArray())
        {
            if (action.isMyData)
            {
                if (action.effectId == 1) SoundBlow(HitShown);
                continue;
            }
            var target = TargetOf(action);
            var effect = EffectOf(action);
            if (action.isDamage) After(HitShown - FanOpens, Show);
            else if (!HasFailed(action)) Show();
            target.OnBadStausDisplay();
            if (action.isDamage || action.isRecovary) After(HitShown, () =>
            {
                if (!action.isDamage) Recover(target, action);
                else
                {
                    if (!shaken) BattleShake.Instance.Play((int)BattleShake.ShakerSize.MIDDLE, .2f);
                    shaken = true;
                    Harm(target, action);
                }
            });
            else
            {
                ShowStatus(target, action);
                ActionComplete(target.InstanceId, false);
            }

            // Set up only now, because an earlier effect of the same skill may have used the same rig until then.
            void Show()
            {
                target.Place(target._SkillEffect.Object, action.isDamage || effect is BuffEffect or DebuffEffect);
                target.PlayEffect(target._SkillEffect, View.SkillEffectList[effect], "bt_ef");
            }
        }
    }

    /// <summary>Puts hit effects and arrows behind the target, and effects of healing and ailments in front of it.</summary>
    void Place(SceneObject effect, bool behind)
    {
        effect.Index = int.MaxValue;
        if (behind) effect.Index = _StyleRig.Object.Index;
    }

    /// <summary>Returns the number of the effect to show on a target.</summary>
    int EffectOf(BattleEntity.ActionInfo action) => action switch
    {
        { isDamage: true } => battleParamater.styleTypeId switch { 1 => 3, 2 => 2, 3 => 8, _ => 1 },
        { isRecovary: true } => 6,
        _ => (EffectType)(action.effectInfo?.effect_type_id ?? 0) switch
        {
            >= BufMin and <= BufMax => BuffEffect,
            >= DeBufMin and <= DeBufMax => DebuffEffect,
            >= BadStatusMin and <= BadStatusMax => 5,
            _ => 1,
        },
    };

    /// <summary>Whether a debuff or an ailment has failed.</summary>
    static bool HasFailed(BattleEntity.ActionInfo action) =>
        !action.onEffect && (EffectType)(action.effectInfo?.effect_type_id ?? 0) is >= DeBufMin and <= BadStatusMax;

    /// <summary>Shows a change of status. If a debuff or an ailment has failed, it only shows a miss.</summary>
    static void ShowStatus(BattleStyle target, BattleEntity.ActionInfo action)
    {
        switch ((EffectType)action.effectInfo!.effect_type_id)
        {
            case >= DeBufMin and <= BadStatusMax when !action.onEffect: target.DisplayParam(new() { isDamage = true, isMiss = true }); break;
            case BarrierBlock when action.onEffect: target.EffectTypeBarrierActivate((int)BarrierBlock); break;
            case >= BufMin and <= BufMax when action.onEffect:
                target.DisplayBufDebuf(action);
                if (IsBarrier((EffectType)action.effectInfo.effect_type_id)) target.EffectTypeBarrierActivate(action.effectInfo.effect_type_id);
                break;
            case >= DeBufMin and <= DeBufMax: target.DisplayBufDebuf(action); break;
        }
    }

    void Harm(BattleStyle target, BattleEntity.ActionInfo action)
    {
        // The target may have fallen by an earlier effect of the same skill.
        if (target.Hp < 1)
        {
            ActionComplete(target.InstanceId, false);
            return;
        }
        if (!target.UpdateHp(this, action, true) && target.Hp == 0 && IsParty && target.IsBoss)
        {
            BattleShake.Instance.Stop();
            target.ShowBossFall(.2f);
        }
        View.CountDamage(target, action.damageParam);
    }

    void Recover(BattleStyle target, BattleEntity.ActionInfo action)
    {
        if ((EffectType)action.effectInfo!.effect_type_id is not (HpRecoveryRate or HpRecoveryAction))
        {
            ActionComplete(target.InstanceId, false);
            return;
        }
        target.UpdateHp(this, action, true);
        if (!target.IsParty) View.battleLog.total_recovery += action.recovaryParam;
    }
}
