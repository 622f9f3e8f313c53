using static MirelQuorin.EffectType;

namespace MirelQuorin;

// The damage of a blow, and what happens when it lands.
public sealed partial class BattleStyle
{
    const float SelfHit = .8f, SlowAfter = .05f, SlowerAfter = .1f, Swing = .08f;

    /// <summary>The part of the guard rate that counts: the higher the rate, the larger the part.</summary>
    static readonly (float From, float Part)[] guardTiers = [(100, 1), (80, .9f), (60, .75f), (50, .5f), (30, .3f), (15, .2f), (0, .1f)];

    /// <summary>Works out the damage of an entry and writes it into the entry. Apart from that only the hits of a barrier change.</summary>
    public BattleEntity.ActionInfo CalcDamage(BattleEntity.ActionInfo actionInfo, SkillEntity.SkillEffectInfo? effectInfo, int attackUp = 0)
    {
        var target = TargetOf(actionInfo);
        var (mine, theirs) = (battleParamater, target.battleParamater);
        var kind = actionInfo.battleAction == BattleAction.SKILL ? (EffectType)(effectInfo?.effect_type_id ?? 0) : None;

        float AbilityBonus(EffectType type) => AbilityEffectParamFloat((int)type, (int)TriggerType.ATTACK, actionInfo.battleAction, this);
        float LastingBonus(EffectType type, BattleStyle on) => StateEffectParamFloat((int)type, on) + FormationEffectParamFloat((int)type, on);
        float NetBonus(EffectType up, BattleStyle on) => LastingBonus(up, on) - LastingBonus(up + 1000, on);

        if (IsStateEffect(Darkness, this) && Dice.Below(100) < 50)
        {
            (actionInfo.isDarkness, actionInfo.isMiss) = (true, true);
            return actionInfo;
        }
        var avoids = kind == UnAvoidDamage ? 0 : theirs.Avd - AbilityBonus(AvdDown) + NetBonus(AvdUp, target);
        if (avoids > 0 && Dice.Percent() < avoids)
        {
            actionInfo.isMiss = true;
            return actionInfo;
        }
        var attackPercent = AbilityBonus(AtkUp) + NetBonus(AtkUp, this);
        var critical = BattleSceneManager.IsTutorial ? 0 : mine.CriRate + AbilityBonus(CriRateUp) + NetBonus(CriRateUp, this);
        actionInfo.isCritical = critical > 0 && Dice.Percent() < critical;
        var criticalDamage = actionInfo.isCritical ? mine.CriDmg + AbilityBonus(CriDamageUp) + NetBonus(CriDamageUp, this) : 0;
        var defence = Math.Max(0, theirs.Def * (1 + (NetBonus(DefUp, target) - AbilityBonus(DefDown)) / 100));
        var guard = theirs.GuardRate * guardTiers.FirstOrDefault(tier => theirs.GuardRate >= tier.From, (0, 1)).Item2
            - AbilityBonus(GuardRateDown) + NetBonus(GuardRateUp, target);
        actionInfo.isGuard = guard > 0 && Dice.Percent() < guard;
        var guardDamage = actionInfo.isGuard ? theirs.GuardDmg - AbilityBonus(GuardDamageDown) + NetBonus(GuardDamageUp, target) : 0;
        if (kind == NoGuardDamage) (defence, guardDamage) = (0, 0);
        var attack = Math.Max(0, mine.Atk * (1 + attackPercent / 100));
        var (added, cut) = (AbilityBonus(DamageAdd) + LastingBonus(DamageAdd, this), LastingBonus(DamageCut, target));
        actionInfo.styleTypeParam = TypeParam(target) + (int)(ColourUp(this) is var up and > 0 ? AbilityBonus(up) + LastingBonus(up, this) : 0)
            - (int)(ColourUp(target) is var against and > 0 ? LastingBonus(against, target) : 0);
        var type = (actionInfo.styleTypeParam + 100) / 100f;
        if (actionInfo.battleAction is not (BattleAction.ATTACK or BattleAction.SKILL)) return actionInfo;

        if (kind != ThroughDamage && target.AbsorbWithBarrier(actionInfo.battleAction == BattleAction.SKILL ? BarrierSkill : BarrierAttack)) return actionInfo;
        float damage;
        if (actionInfo.battleAction == BattleAction.ATTACK) damage = attack * attack / (attack + defence) * .5f * type;
        else
        {
            var power = Math.Max(0, mine.Skt * (1 + NetBonus(SktUp, this) / 100));
            var strength = (effectInfo?.effect_param ?? 0) + attackUp + SkillEffectParamInt((int)AttackSkillAdd, this);
            damage = .5f * (.3f * attack * attack / (attack + defence) + .7f * power * power / (defence + power)) * type * strength / 100;
        }
        damage += criticalDamage / 100 * damage;
        damage -= guardDamage / 100 * damage;
        damage += (added - cut) / 100 * damage;
        // Without attack there is no damage. The comparison is also false for NaN.
        if (damage > 0) actionInfo.damageParam = (int)Math.Min(int.MaxValue, (double)damage + damage * Dice.Spread() / 100);
        return actionInfo;
    }

    int TypeParam(BattleStyle target) => _styleTypeInfo?.param_list?
        .Find(type => type.style_type_id == target.battleParamater.styleTypeId)?.effect_param ?? 0;

    /// <summary>Returns the effect that strengthens the fighter's colour; 0 if the fighter has no colour.</summary>
    static EffectType ColourUp(BattleStyle who) => who.battleParamater.styleTypeId is >= 1 and <= 3 and var colour ? StyleTypeRedUp - 1 + colour : 0;

    /// <summary>Lets the first matching barrier absorb the blow, which uses up one of its hits. Returns false if there is no barrier.</summary>
    bool AbsorbWithBarrier(EffectType against)
    {
        foreach (var barrier in new[] { against, BarrierDamage, BarrierBlock })
            if (IsStateEffect(barrier, this))
            {
                SubEffectStatus((int)barrier, 1);
                EffectTypeBarrierActivate((int)barrier);
                return true;
            }
        return false;
    }

    /// <summary>Plays the sound of a blow shortly before it lands, because the sound begins with the swing.</summary>
    void SoundBlow(float lands) => After(Math.Max(0, lands - Swing * Frame.TimeScale), () =>
        SoundManager.Instance.PlayCue((int)SoundManager.PlayType.SE, SoundConstants.CUESHEET_BATTLE, AttackSE(battleParamater.charaId)));

    /// <summary>Applies a normal attack: shake, effects and numbers in the same frame.</summary>
    void AttackHit()
    {
        if (_actionList is not { } actions) return;
        ShowTargetMarks(false);
        var (shaken, fell) = (false, false);
        foreach (var action in actions.ToArray())
        {
            if (action.isMyData)
            {
                if (action.damageParam < 1) continue;
                UpdateHp(this, action, true);
                View.CountDamage(this, action.damageParam);
                continue;
            }
            var target = TargetOf(action);
            if (!shaken) BattleShake.Instance.Play((int)BattleShake.ShakerSize.SMALL, 0);
            shaken = true;
            target.PlayEffect(target._HitEffect, (IsMonster ? View.SdaMonsterHit : View.SdaStyleHit)[Math.Clamp(battleParamater.styleTypeId, 0, 3)], "hit");
            if (target == this)
            {
                action.isMotion = false;
                After(SelfHit, () => ActionComplete(InstanceId, false));
            }
            if (target.UpdateHp(this, action, true) || target.Hp != 0)
            {
                if (!action.isMiss) target.AbilityTriggerEffect((int)TriggerType.DAMAGE);
            }
            else
            {
                fell = true;
                if (IsParty && target.IsBoss) target.ShowBossFall(.15f);
            }
            View.CountDamage(target, action.damageParam);
        }
        if (fell) Speak(SoundConstants.STYLE_MONSTER_KILL);
    }

    void ShowBlock() => DisplayBufDebuf(new() { effectInfo = new() { effect_type_id = (int)BarrierBlock } });

    /// <summary>Plays an effect on this fighter.</summary>
    void PlayEffect(Rig effect, RigModel? data, string clip)
    {
        effect.Data = data;
        effect.PerformNow(clip).Then(() => HitFinish(effect));
    }

    /// <summary>Called at the end of the effect. If a boss has fallen, the view zooms out again.</summary>
    void HitFinish(Rig effect)
    {
        effect.Hide();
        if (IsBoss && !IsParty && Hp == 0) View.ZoomOut();
    }

    /// <summary>Zooms in on the falling boss and slows the game down.</summary>
    void ShowBossFall(float slowest)
    {
        View.ZoomIn(GetBattleViewPostion(PosNo));
        After(SlowAfter, () =>
        {
            GameSpeed.Slowed = .3f;
            After(SlowerAfter, () =>
            {
                if (View.IsZoomedIn) GameSpeed.Slowed = slowest;
            });
        });
    }
}
