using static MirelQuorin.EffectType;
using static MirelQuorin.DamageNumbers;

namespace MirelQuorin;

// Lasting effects: buffs, debuffs, ailments and barriers. Barriers last for a number of hits, all others for a number of their holder's turns.
public sealed partial class BattleStyle
{
    const float IconStep = .2f, SignWidth = 228;
    const int MostShown = 9;

    /// <summary>Where the signs of ailments begin, below the gauge or beside it. MarkStep is the distance from one to the next.</summary>
    static readonly Vector2 belowGauge = new(-68, -66), besideGauge = new(107, -26);
    const float MarkStep = 42;

    Vector2 ailmentOffset = belowGauge;

    static readonly EffectType[] barriers = [BarrierAttack, BarrierSkill, BarrierDamage, BarrierState, BarrierBlock];

    /// <summary>The barrier whose remaining hits are shown.</summary>
    EffectType currentBarrierAnim = BarrierAttack;

    readonly List<SceneObject> _bufdebufObject = [];

    /// <summary>Whether this is a barrier whose hits add up in one entry. BarrierBlock gets a new entry each time.</summary>
    static bool IsBarrier(EffectType type) => type is >= BarrierAttack and <= BarrierState;

    static bool CountsHits(int type) => IsBarrier((EffectType)type) || type == (int)BarrierBlock;

    public void AddEffectStatus(SkillEntity.SkillEffectInfo effect) =>
        AddEffectStatus((EffectType)effect.effect_type_id, effect.effect_param, effect.effect_count);

    void AddEffectStatus(EffectType type, int param, int count)
    {
        if (IsBarrier(type) && effectStatusList.Find(status => status.effectTypeId == (int)type) is { } held) held.effectCount += count;
        else effectStatusList.Add(new() { effectTypeId = (int)type, effectParam = param, effectCount = count });
    }

    /// <summary>Reduces the count of every entry of a type; -1 removes them.</summary>
    public void SubEffectStatus(int effectTypeId, int deleteCount)
    {
        foreach (var status in effectStatusList)
            if (status.effectTypeId == effectTypeId) status.effectCount = deleteCount == -1 ? 0 : status.effectCount - deleteCount;
        if (effectStatusList.RemoveAll(status => status.effectTypeId == effectTypeId && status.effectCount <= 0) > 0) OnBadStausDisplay();
        if (CountsHits(effectTypeId)) EffectTypeBarrierActivate(effectTypeId);
    }

    /// <summary>Called at the end of the fighter's turn. All effects but barriers last one turn less.</summary>
    public void SubEffectStatus()
    {
        foreach (var status in effectStatusList)
            if (!CountsHits(status.effectTypeId)) status.effectCount--;
        effectStatusList.RemoveAll(status => status.effectCount <= 0);
        OnBadStausDisplay();
    }

    public int GetSubEffectStatusCount(int effectTypeId) => effectStatusList.Find(status => status.effectTypeId == effectTypeId)?.effectCount ?? 0;

    public static bool IsStateEffect(EffectType effectType, BattleStyle holder)
    {
        foreach (var status in holder.effectStatusList)
            if (status.effectTypeId == (int)effectType) return true;
        return false;
    }

    /// <summary>Applies recovery and poison at the beginning of a turn. Returns false if the fighter has fallen.</summary>
    public bool OnEffectStatus()
    {
        foreach (var status in effectStatusList.Where(status => status.effectTypeId == (int)HpRecoveryAction && status.effectCount > 0).ToArray())
            UpdateHp(this, new()
            {
                targetObj = Object, battleAction = BattleAction.SKILL, isMotion = false, isRecovary = true,
                recovaryParam = PartOf(battleParamater.MaxHp, status.effectParam),
            }, true);
        foreach (var status in effectStatusList.Where(status => status.effectTypeId == (int)Poison && status.effectCount > 0).ToArray())
        {
            var harm = PartOf(battleParamater.MaxHp, status.effectParam);
            var lives = UpdateHp(this, new()
            {
                targetObj = Object, battleAction = BattleAction.SKILL, isMotion = false, isDamage = true, damageParam = harm,
                effectInfo = new() { effect_type_id = (int)Poison },
            }, true);
            View.CountDamage(this, harm);
            if (!lives) return false;
        }
        return true;
    }

    public void ResetBarrierEffectCount()
    {
        foreach (var status in effectStatusList)
            if (IsBarrier((EffectType)status.effectTypeId)) status.effectCount = 0;
    }

    public void DeleteEffectStatus()
    {
        effectStatusList = [];
        OnBadStausDisplay();
    }

    /// <summary>Shows how many hits a barrier still takes.</summary>
    public void EffectTypeBarrierActivate(int effectTypeId)
    {
        if (View.isResolving || GetSubEffectStatusCount(effectTypeId) < 1) return;
        currentBarrierAnim = (EffectType)effectTypeId;
        ShowBarrier();
    }

    void ShowBarrier()
    {
        _BarrierRig.State.SetPicture("count", $"{Math.Min(GetSubEffectStatusCount((int)currentBarrierAnim), MostShown)}");
        _BarrierRig.Perform($"{(int)currentBarrierAnim}").Then(OnBarrierNextAnimation);
    }

    /// <summary>Shows the fighter's barriers in turn if there are several.</summary>
    void OnBarrierNextAnimation()
    {
        var now = Array.IndexOf(barriers, currentBarrierAnim);
        for (var i = 1; i <= barriers.Length; i++)
            if (barriers[(now + i) % barriers.Length] is var next && GetSubEffectStatusCount((int)next) > 0)
            {
                currentBarrierAnim = next;
                ShowBarrier();
                return;
            }
        _BarrierRig.Hide();
    }

    /// <summary>Updates the signs of the fighter's ailments.</summary>
    public void OnBadStausDisplay()
    {
        if (View.isResolving) return;
        // One beside the other, without gaps.
        var held = Hp > 0 ? ailments.Where(ailment => IsStateEffect(ailment, this)).ToList() : [];
        foreach (var (i, place) in ailments.Index()) _StateEffect.State.SetPicture($"{(int)place}", i < held.Count ? $"img/{(int)held[i]}" : null);
        ailmentOffset = PosNo % 3 != 0 ? belowGauge : Beside(held.Count);
        if (_StateEffect.State.Playing(0) == null) _StateEffect.State.Play(0, CommonConstants.STYLE_ACTION_ABNORMAL, true);
        if (_StyleRig.State.Playing(0) is { Loop: true } standing && standing.Clip != Pose) PlayIdle();
        _SkillView?.ShowAilments();
    }

    /// <summary>
    /// In the front lane there is no room below the gauge, so the signs stand beside it: towards the edge
    /// of the field, or on the other side if a neighbour stands there.
    /// </summary>
    Vector2 Beside(int count)
    {
        var side = IsTaken(PosNo + 3) == IsParty ? 1 : -1;
        var row = MarkStep * _StateEffect.Object.Scale.X * (count - 1);
        if (Math.Abs(EntryMove.To.X + side * (besideGauge.X + row)) > Edge) side = -side;
        return new(side > 0 ? besideGauge.X : -besideGauge.X - row, besideGauge.Y);
    }

    /// <summary>Whether a living fighter of the same side stands in that cell.</summary>
    bool IsTaken(int cell) =>
        (IsParty ? View._battleMemberLeftList : View._battleMemberRightList).Exists(other => other.PosNo == cell && other.Hp > 0);

    /// <summary>Shows a small sign for a buff or a debuff. Several signs appear one after the other.</summary>
    public void DisplayBufDebuf(BattleEntity.ActionInfo actionInfo)
    {
        if (actionInfo.effectInfo is not { } effect) return;
        var clip = (EffectType)effect.effect_type_id switch
        {
            BarrierBlock or >= BufMin and <= BufMax => "buff",
            >= DeBufMin and <= DeBufMax => "debuff",
            _ => ""
        };
        if (clip == "") return;
        var sign = _EffectTypeRig.Copy<Rig>(_StatusObj);
        _bufdebufObject.Add(sign.Object);
        EffectTypeSetSlot(sign, effect);
        // The sign is wide and must not hide a face behind it: that of a neighbour or, from the front lane, that of a fighter two lanes away.
        var above = PosNo % 3 == 0 && IsTaken(PosNo - 5) ? 2 : 1;
        Numbers.Enqueue(_StatusObj, () => PlaceSign(
            new(_StatusObj, sign.Object, ClampX(_StatusObj, SignWidth / 2), SignWidth / 2, -SignHeight / 2, SignHeight / 2), above * NumberStep, Stagger));
        sign.Hide();
        sign.After((_bufdebufObject.Count - 1) * IconStep, () => sign.Perform(clip).Then(() => EffectTypeFinishDestroy(sign)));
    }

    void EffectTypeFinishDestroy(Rig sign)
    {
        _bufdebufObject.Remove(sign.Object);
        DisplayParamFinish(sign);
    }

    static void EffectTypeSetSlot(Rig sign, SkillEntity.SkillEffectInfo effect)
    {
        var type = effect.effect_type_id;
        var hits = CountsHits(type);
        var number = $"{(hits ? effect.effect_count : effect.effect_param)}";
        if (type == (int)BarrierBlock)
            foreach (var arrow in new[] { "arrow_up_2", "arrow_up_3", "arrow_down_2", "arrow_down_3" }) sign.State.SetPicture(arrow, null);
        if (type != (int)BarrierBlock && effect.effect_param > 0 && number.Length <= 3)
        {
            sign.State.SetPicture("percent", hits ? null : "percent");
            // Slot "1" holds the last digit. The sign stands before the first digit.
            for (var place = 1; place <= 4; place++)
            {
                var digit = number.Length - place;
                sign.State.SetPicture($"{place}", digit >= 0 ? $"{number[digit]}" : digit == -1 ? type < (int)DeBufMin ? "plus" : "minus" : null);
            }
        }
        else sign.State.Play(1, "alone", true);
        sign.State.SetPicture("coment", type == (int)BarrierBlock ? $"{type}" : $"{type}"[1..]);
    }
}
