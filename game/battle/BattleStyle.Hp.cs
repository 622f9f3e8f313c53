namespace MirelQuorin;

// Hit points, the numbers that tell of them, and falling.
public sealed partial class BattleStyle
{
    const int LargestNumber = 9_999_999, Digits = 7;
    const float NumberX = 50, NumberY = 120, NumberStep = 60, Step = 15, Edge = 950;

    /// <summary>How far a number reaches from its middle: aside for each digit, up and down, and up with its word. Each kind has its size.</summary>
    const float HalfDigit = 28, HalfNumber = 34, WithWord = 100;

    /// <summary>So much of its lower half, or of its width, stays clear where it has to touch another.</summary>
    const float Touching = .4f;

    /// <summary>There the name of the quest begins, and at the other side the switches.</summary>
    float Ceiling => IsParty ? 390 : 420;

    /// <summary>Numbers and signs that are in the air: where each has its middle and how far it reaches, upwards from NumberY.</summary>
    readonly List<Told> told = [];
    readonly record struct Told(SceneObject Sign, float Middle, float Half, float From, float To)
    {
        public Told At(float place) => this with { From = From + place, To = To + place };
    }

    /// <summary>So far up something is told.</summary>
    float ToldUpTo => told.Where(one => one.Sign.Alive).Select(one => one.To).Append(-NumberStep / 2).Max();

    /// <summary>Applies one entry and shows it. True while this one lives.</summary>
    /// <param name="isAction">The one who acts waits to hear of it.</param>
    public bool UpdateHp(BattleStyle? actionObj, BattleEntity.ActionInfo actionInfo, bool isAction)
    {
        if (isAction) _actionObj = actionObj;
        // Who has fallen meanwhile isn't called back by a late cure.
        if (Hp > 0 || actionInfo.isDamage)
            battleParamater.Hp = (int)Math.Clamp((long)Hp + actionInfo.recovaryParam - actionInfo.damageParam, 0, battleParamater.MaxHp);
        if (Hp == 0 && actionInfo.isDamage) AbilityTriggerEffect((int)TriggerType.DEAD);
        if (Hp == 0 && !IsParty && View.IsWon) View.Decided();
        if (actionInfo.isDamage) TakeDamage(actionInfo);
        else if (actionInfo.isRecovary)
        {
            if (Hp > 0) DisplayParam(actionInfo);
            ShowHp();
            if (actionInfo.isMotion) actionObj?.ActionComplete(this, false);
        }
        return Hp > 0;
    }

    void TakeDamage(BattleEntity.ActionInfo actionInfo)
    {
        if (actionInfo.damageParam >= 1)
        {
            SubEffectStatus((int)EffectType.Sleep, -1);
            ShowHp();
        }
        // Who falls has a last word instead.
        if (Hp < 1) View.BattleActionDelete(this);
        else Speak(SoundConstants.STYLE_DAMAGE);
        DisplayParam(actionInfo);
        if (actionInfo.isBlock) ShowBlock();
        if (actionInfo.damageParam > 0) _StyleRig.Get<Flash>()!.Strike();
        if (!actionInfo.isMotion) return;
        if (Hp > 0) Act(CommonConstants.STYLE_ACTION_DAMAGE, DamageAction);
        else Fall(DeadAction);
    }

    void ShowHp()
    {
        _HpGauge.Fill = (float)Hp / battleParamater.MaxHp;
        _HpGauge.Object.State = _HpGauge.Fill < .35f ? "low" : "";
        if (IsBoss && !IsParty) BattleUIView.Instance.UpdateBossGauge(_HpGauge.Fill);
    }

    void DamageAction()
    {
        Stand();
        _actionObj?.ActionComplete(this, false);
    }

    void Fall(Action then)
    {
        Speak(SoundConstants.STYLE_DOWN);
        _SkillNameBg.Hide();
        _SkillView?.SetAlive(false);
        ResetBarrierEffectCount();
        DeleteEffectStatus();
        Act(CommonConstants.STYLE_ACTION_DOWN, then);
        if (IsMonsterEnemy && _DeadRig) _DeadRig!.Perform("dead").Then(_DeadRig.Hide);
    }

    void DeadAction()
    {
        Vanish();
        _actionObj?.ActionComplete(this, false);
    }

    /// <summary>Whoever has fallen is seen lying for a moment, and the last of all until the curtain falls.</summary>
    void Vanish()
    {
        _GaugeGroup.Hide();
        if (!IsParty && View.IsWon) return;
        Appear();
        Presence.PlayBack();
    }

    void Appear() => Presence.Finish();

    /// <summary>Falls at its own turn, by what lasts on it or by its own blow: the fight goes on without it.</summary>
    public void OnDeadAction()
    {
        _actionList = null;
        View.BattleActionDelete(this);
        Fall(DeadActionNext);
    }

    void DeadActionNext()
    {
        Vanish();
        View.BattleAction();
    }

    /// <summary>Stands up again, as fresh as at the beginning.</summary>
    public void Revive()
    {
        battleParamater.Hp = battleParamater.MaxHp;
        ShowHp();
        Appear();
        _SkillView?.SetAlive(true);
    }

    /// <summary>What is told of those at the edge is still read whole.</summary>
    float Inside(float middle, float half) =>
        Math.Clamp(_StatusObj.Position.X + middle, half - Edge, Edge - half) - _StatusObj.Position.X;

    /// <summary>Above that a sign would leave the field.</summary>
    float HighestOf(Told sign) => Ceiling - sign.To - NumberY - _StatusObj.Position.Y;

    /// <summary>The lowest place where nothing else is told, of this one or a neighbour. None: the field ends before.</summary>
    float? PlaceAbove(Told sign, float from, float step)
    {
        var most = HighestOf(sign);
        for (var place = Math.Min(from, most); place <= most; place += step)
            if (IsClear(sign.At(place))) return place;
        return null;
    }

    bool IsClear(Told sign) => View._battleMemberList.TrueForAll(member => IsClear(sign, member));

    /// <summary>What lies in one row needs some room between, or both are read as one: those of a whole troupe stand like bricks.</summary>
    bool IsClear(Told sign, BattleStyle other) => other.told.TrueForAll(one =>
    {
        var way = other._StatusObj.Position - _StatusObj.Position;
        var apart = Math.Max(way.Y + one.From - sign.To, sign.From - way.Y - one.To);
        var beside = Math.Abs(way.X + one.Middle - sign.Middle) - one.Half - sign.Half;
        return !one.Sign.Alive || apart >= 0 || other != this && (beside >= Gap || beside >= 0 && apart >= Brick - SignHeight);
    });

    float PlaceBelow(Told sign, float step)
    {
        var place = Math.Min(0, HighestOf(sign));
        while (!IsClear(sign.At(place) with { Half = Touching * sign.Half })) place -= step;
        return place;
    }

    /// <summary>
    /// Finds a place for a sign: above, even if it has to touch another one there, or else as near below as others leave its middle clear.
    /// Farther down it would be taken for a neighbour's.
    /// </summary>
    /// <param name="from">Lower ones are taken only if there is nothing above.</param>
    void Tell(Told sign, float from, float step)
    {
        told.RemoveAll(one => !one.Sign.Alive);
        var place = PlaceAbove(sign, from, step) ?? PlaceAbove(sign with { From = Touching * sign.From }, from, step) ?? PlaceBelow(sign, step);
        told.Add(sign.At(place));
        sign.Sign.Position = new(sign.Middle, NumberY + place);
        if (_SkillNameBg.Shown) NameAbove(ToldUpTo);
    }

    void DisplayParam(BattleEntity.ActionInfo actionInfo)
    {
        var value = !actionInfo.isDamage ? actionInfo.recovaryParam : actionInfo.isMiss ? 0 : actionInfo.damageParam;
        var kind = !actionInfo.isDamage ? CommonConstants.BATTLE_PARAM_HEAL
            : actionInfo.isMiss ? CommonConstants.BATTLE_PARAM_MISS
            : actionInfo.isCritical ? CommonConstants.BATTLE_PARAM_CRITICAL
            // What a shield took was no weak point.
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
        // A cure begins with a plus, and a miss is a word of two letters.
        var plus = actionInfo.isDamage ? 0 : 1;
        var half = digit * (actionInfo.isMiss ? 2 : text.Length + plus);
        var above = word is null or CommonConstants.BATTLE_PARAM_MISS ? height : WithWord * size;
        View.Hang(this, () =>
        {
            var sign = new Told(number.Object, Inside(NumberX, half + digit), half, -height, above);
            // In a crowd a figure can do without its word, but not the other way round.
            if (above > height && PlaceAbove(sign, 0, Step) == null)
            {
                sign = sign with { To = height };
                number.State.SetPicture($"word_{text.Length}", null);
            }
            Tell(sign, 0, Step);
            // It begins with its first digit.
            number.Object.Position -= new Vector2(digit * (text.Length - 1 - plus), 0);
        });
        for (var i = 0; i < Digits; i++) number.State.SetPicture($"{i + 1}", i < text.Length ? $"{text[i]}" : null);
        number.Strike(kind).Then(() => DisplayParamFinish(number));
    }

    /// <summary>As they are drawn.</summary>
    static float SizeOf(string kind) => kind switch
    {
        CommonConstants.BATTLE_PARAM_CRITICAL => 1.17f,
        CommonConstants.BATTLE_PARAM_GUARD or CommonConstants.BATTLE_PARAM_RESIST => .74f,
        CommonConstants.BATTLE_PARAM_HEAL => .66f,
        _ => .88f,
    };

    static void DisplayParamFinish(Rig sign) => sign.Object.Destroy();
}
