/*
 * Parses each skill's Japanese text into stated effects, works out from them the state that every
 * fighter should end in, and compares that with what the fight engine does. OnField sets up one
 * fight in which nobody acts by themselves; FindDifferences then prepares the fighters, fixes the
 * draw, uses the skill, lets frames pass and yields a sentence for each mismatch. Every skill is
 * tried from both sides, with draws around each chance. The orb test does the same after AddOrb
 * has changed the stated effects. All checks work on the static state of the running fight.
 */
using System.Text.RegularExpressions;
using MirelQuorin.Backend;

namespace MirelQuorin.Tests;

/// <summary>Reads the texts of skills as players do, lets both sides use each skill, and compares the result with the text.</summary>
public sealed partial class SkillTextTests
{
    const string Quest = "10000105";

    /// <summary>A skill with strength, turns and a chance, which is all that an orb can change.</summary>
    const string OrbSkill = "1007";
    /// <summary>
    /// One percent of MaxHp is 1000 hit points, and a blow of 100% takes half of Strength, which is
    /// 500. Effects that fighters hold from the start last Held turns.
    /// </summary>
    const int MaxHp = 100_000, Strength = 1000, Cells = 9, Held = 5, Level = 40, Points = 500, SkillFrames = 90, AbilityFrames = 15;

    /// <summary>Lasting effects by the words that the game uses for them, without numbers.</summary>
    static readonly Dictionary<string, EffectType> lasting = new(Ailment.All.Select(ailment => KeyValuePair.Create(ailment.Name, ailment.Type)))
    {
        // A key must equal StatedEffect.Kind, which drops each number together with a % or 回
        // behind it: "ATK20%+" becomes "ATK+". The 回 of 回復 stays.
        ["ATK+"] = EffectType.AtkUp, ["DEF+"] = EffectType.DefUp, ["SKT+"] = EffectType.SktUp, ["回避+"] = EffectType.AvdUp,
        ["会心率+"] = EffectType.CriRateUp, ["受けるダメージ-"] = EffectType.DamageCut, ["ATK-"] = EffectType.AtkDown, ["DEF-"] = EffectType.DefDown,
        ["HPを行動ごとに回復"] = EffectType.HpRecoveryAction, ["通常攻撃を防ぐ盾"] = EffectType.BarrierAttack, ["ダメージを防ぐ盾"] = EffectType.BarrierDamage,
        ["能力ダウンと状態異常を防ぐ盾"] = EffectType.BarrierState, ["敵の攻撃を引きつけて防ぐ"] = EffectType.BarrierBlock,
    };

    /// <summary>
    /// An ability's text begins with one of these phrases, up to the first 、. Read leaves the
    /// phrase out, and FindDifferences looks up the trigger by it, so a new wording needs an entry
    /// here.
    /// </summary>
    static readonly Dictionary<string, TriggerType> triggers = new()
    {
        ["バトルのはじめに"] = TriggerType.BATTLE, ["ウェーブのはじめに"] = TriggerType.WAVE, ["通常攻撃のとき"] = TriggerType.ATTACK,
        ["通常攻撃を受けると"] = TriggerType.DAMAGE, ["倒れるとき"] = TriggerType.DEAD,
    };

    /// <summary>One part of a text: its targets, chance, effect, duration in turns, and number of times.</summary>
    sealed record StatedEffect(string Whom, float Chance, string What, int Turns, int Times)
    {
        /// <summary>
        /// Only the first number counts, and an effect without one gives 0.
        /// </summary>
        public int Number => Regex.Match(What, "[0-9]+") is { Success: true } found ? int.Parse(found.Value) : 0;

        /// <summary>The effect without its numbers: "ATK+".</summary>
        public string Kind => Regex.Replace(What, "[0-9]+(回(?!復)|%)?", "");
    }

    /// <summary>
    /// "50%で敵全体のATK20%-（3ターン）" gives the chance 50, whom 敵全体, what "ATK20%-" and 3 turns. The part
    /// for what is lazy, so that turns and times at the end go to their own groups.
    /// </summary>
    [GeneratedRegex("^(?:さらに)?(?:(?<chance>[0-9]+)%で)?(?:(?<whom>自分|(?:味方|敵)(?:全体|[1-9][人体])|前の列の敵)[にの])?(?<what>.+?)"
        + "(?:（(?<turns>[0-9]+)ターン）)?(?:×(?<times>[0-9]+))?$")]
    private static partial Regex Part();

    static List<StatedEffect> Read(string text)
    {
        // A part that names no target keeps the one before it, and the first falls back to the
        // caster: in "敵全体のATK20%-、DEF10%-" both effects are for all enemies. This relies on the
        // parts being read in order.
        var whom = "自分";
        return text.Split('、').Where(part => !triggers.ContainsKey(part)).Select(part => Part().Match(part)).Select(part =>
        {
            // What the text leaves out means a certain effect, no turns, and one time.
            int Or(string group, int other) => part.Groups[group] is { Success: true, Value: var figure } ? int.Parse(figure) : other;
            if (part.Groups["whom"].Success) whom = part.Groups["whom"].Value;
            return new StatedEffect(whom, Or("chance", 100), part.Groups["what"].Value, Or("turns", 0), Or("times", 1));
        }).ToList();
    }

    /// <summary>Five against nine; fighters only do what the test asks for.</summary>
    static void OnField(Action<Master> test) => Offscreen.Do(_ =>
    {
        using var stage = new FightStage();
        var start = stage.Begin(stage.Master.Quests[Quest], stage.Draw(1, 10));
        var wave = start.battle_step_list[0];
        wave.quest_monster_list = [.. Enumerable.Range(1, Cells).Select(cell =>
        {
            // Each enemy is a copy made through JSON; if they shared one object, all nine would
            // end up with the last position.
            var enemy = Json.Read<UserPartyDto.PartyStyleInfo>(Json.Write(wave.quest_monster_list[0]))!;
            enemy.pos_no = $"{cell}";
            return enemy;
        })];
        start.style_type_list = [];
        FightStage.Open(start, 1, auto: false);
        while (BattleView.Instance._battleMemberLeftList.Count == 0) FightStage.Pass();
        (BattleView.Instance.cutinFlag, BattleUIView.Instance.isRetire, BattleUIView.Instance.timePaose) = (0, true, true);
        while (!BattleView.Instance.HasBegun) FightStage.Pass();
        // Whatever else changes a fighter would show up as a difference from the text, so effects
        // of the formation are taken away.
        BattleView.Instance.formationEffectLeftList.Clear();
        test(stage.Master);
    });

    /// <summary>The state of a fighter: hit points, and lasting effects with their strength and their turns or hits.</summary>
    sealed record State(float Hp, Dictionary<EffectType, (int Strength, int Count)> Lasts)
    {
        /// <summary>
        /// Several effects of one type are added up, so that they compare as one entry with the
        /// sums of their strengths and counts.
        /// </summary>
        public static State Of(BattleStyle who) => new(who.Hp, who.effectStatusList.GroupBy(status => (EffectType)status.effectTypeId)
            .ToDictionary(kind => kind.Key, kind => (TextStrength(kind.Key, kind.Sum(status => status.effectParam)), kind.Sum(status => status.effectCount))));

        /// <summary>The text doesn't say how much poison takes.</summary>
        public static int TextStrength(EffectType type, int strength) => type > EffectType.DeBufMax ? 0 : strength;

        /// <summary>
        /// Hit points may differ by less than 2, for rounding, while effects must agree exactly.
        /// The record's own equality wouldn't do, as it compares dictionaries by reference.
        /// </summary>
        public bool Is(State other) => Math.Abs(Hp - other.Hp) < 2 && Lasts.Count == other.Lasts.Count && !Lasts.Except(other.Lasts).Any();

        public override string ToString() => $"HP{Hp} {string.Join(' ', Lasts.Select(one => $"{one.Key}{one.Value}"))}";
    }

    /// <summary>Returns the state that a fighter should have after an effect.</summary>
    static State ApplyEffect(State before, StatedEffect effect, bool own, FixedRandom random)
    {
        // The effects are copied because FindDifferences applies several sets of effects to the
        // same starting state.
        var (hp, lasts) = (before.Hp, new Dictionary<EffectType, (int Strength, int Count)>(before.Lasts));
        switch (effect.Kind)
        {
            case "盾を通りぬけるの固定ダメージ": hp -= effect.Number * effect.Times; break;
            // Without defence, half of the strength becomes damage.
            case "のダメージ" or "盾を通りぬけるのダメージ" or "防御を無視したのダメージ" or "回避されないのダメージ":
                // 120% twice takes 500 * 1.2 * 2 = 1200, before luck adds its part.
                hp -= Strength / 2f * effect.Number / 100 * effect.Times * (1 + random.Spread);
                break;
            // Nothing is capped at MaxHp here. Prepare leaves nobody above 76,000, so healing up
            // to 24% fits.
            case "HPを回復": hp += MaxHp / 100 * effect.Number; break;
            // Prepare gives everybody AgiDown and AgiUp, and all but the caster AbilityNone, so
            // the three removals show as the loss of these. Removing one that isn't held changes
            // nothing.
            case "能力ダウンを消す": lasts.Remove(EffectType.AgiDown); break;
            case "状態異常を治す": lasts.Remove(EffectType.AbilityNone); break;
            case "能力アップを消す": lasts.Remove(EffectType.AgiUp); break;
            // Shortened by 2 turns, the effect has 5 - 2 = 3 left.
            case "能力アップをターン縮める": lasts[EffectType.AgiUp] = (0, Held - effect.Number); break;
            // Other tests check these.
            case "HPが少ないほど威力アップ" or "MPを回復": break;
            default:
                // A wording that nobody has described stops the test, rather than passing
                // unchecked.
                if (!lasting.TryGetValue(effect.Kind, out var type))
                    throw new FormatException($"「{effect.What}」 is new: add here what it does");
                var turns = effect.Turns;
                if (type == EffectType.HpRecoveryAction)
                {
                    // The first healing comes at once.
                    hp += MaxHp / 100 * effect.Number;
                    // The healing at once uses up a turn. Of 3 turns, others have 2 left; the
                    // caster of a skill keeps 3 here, and AfterTheTurn takes the one.
                    if (!own) turns--;
                }
                // Without turns the number is how many hits are held off, so a shield against 3
                // blows is kept as strength 0 and count 3.
                lasts[type] = turns > 0 ? (State.TextStrength(type, effect.Number), turns) : (0, effect.Number);
                break;
        }
        return new(hp, lasts);
    }

    /// <summary>
    /// The caster's turn ends with the skill, so their effects lose one turn, from 5 to 4, and
    /// vanish at 0. Shields stay, since their count is of hits.
    /// </summary>
    static State AfterTheTurn(State state) => state with
    {
        Lasts = state.Lasts.Select(one => IsShield(one.Key) ? one : new(one.Key, (one.Value.Strength, one.Value.Count - 1)))
            .Where(one => one.Value.Count > 0).ToDictionary(),
    };

    /// <summary>
    /// The range depends on the order of the enum's values, and BarrierBlock is named by itself as
    /// well.
    /// </summary>
    static bool IsShield(EffectType type) => type is >= EffectType.BarrierAttack and <= EffectType.BarrierState or EffectType.BarrierBlock;

    /// <summary>Gives all fighters the same values, some damage, and an effect that can be removed.</summary>
    static void Prepare(List<StatedEffect> effects, BattleStyle caster)
    {
        bool Says(string words) => effects.Exists(effect => effect.What.StartsWith(words));
        // The place makes hit points differ by 10 from one fighter to the next: 76,000, 75,990 and
        // so on. So there is just one answer to who is weakest, and the tolerance of State.Is
        // can't mix up two fighters.
        foreach (var (place, who) in BattleView.Instance._battleMemberList.Index())
        {
            // With all values at zero, only those set below can influence a blow.
            foreach (var stat in Stat.All) stat.Write(who.battleParamater, 0);
            (who.battleParamater.MaxHp, who.battleParamater.Hp) = (MaxHp, MaxHp * 76 / 100 - 10 * place);
            (who.battleParamater.Atk, who.battleParamater.Skt, who.battleParamater.styleId) = (Strength, Strength, $"{place}");
            // Defence, dodging and a shield are given only if the text claims to get past them.
            // The expected damage stays the same, so a skill that doesn't keep its promise shows
            // up.
            if (Says("防御を無視")) (who.battleParamater.Def, who.battleParamater.GuardRate, who.battleParamater.GuardDmg) = (Strength, 200, 50);
            if (Says("回避されない")) who.battleParamater.Avd = 200;
            var held = new List<EffectType> { EffectType.AgiUp, EffectType.AgiDown };
            if (who != caster) held.Add(EffectType.AbilityNone);
            if (Says("盾を通りぬける")) held.Add(EffectType.BarrierDamage);
            (who.skillList, who.abilityList) = ([], []);
            who.effectStatusList = held.ConvertAll(type => new BattleEntity.EffectStatusInfo { effectTypeId = (int)type, effectCount = Held });
        }
        // Half full, both pools can pay for a skill and still have room for points that it brings.
        foreach (var pool in new[] { BattleUIView.Instance._partyMpInfo, BattleUIView.Instance._enemyMpInfo })
            (pool.mpMaxTotal, pool.mpFloatTotal, pool.mpIntTotal) = (2 * Points, Points, Points);
    }

    /// <summary>All effects with the same targets.</summary>
    sealed class TargetGroup(List<StatedEffect> effects, (List<BattleStyle> Among, int Count) meant)
    {
        public List<StatedEffect> Effects => effects;
        public List<BattleStyle> Among => meant.Among;
        public int Count => meant.Count;
        /// <summary>
        /// How many fighters' states show that they were among the targets. For an open group it
        /// must equal Count in the end.
        /// </summary>
        public int Reached;

        /// <summary>Whether the targets are chosen at random.</summary>
        public bool IsOpen => Count < Among.Count;
    }

    /// <summary>Returns the targets that a text describes. Healing chooses the weakest; all other choices are random.</summary>
    static (List<BattleStyle> Among, int Count) FindTargets(StatedEffect first, BattleStyle caster)
    {
        if (first.Whom == "自分") return ([caster], 1);
        // The left list is the player's side. It is chosen for allies of a party member and for
        // enemies of an enemy, where both sides of the comparison are false.
        var side = caster.IsParty == first.Whom.Contains("味方") ? BattleView.Instance._battleMemberLeftList : BattleView.Instance._battleMemberRightList;
        side = side.FindAll(who => who.InBattle && (who.PosNo <= 3 || !first.Whom.StartsWith("前の列")));
        // The last character but one is the figure in "敵3体", but 全 in "敵全体", which means the whole
        // side.
        if (first.Whom[^2] is not (>= '1' and <= '9' and var figure)) return (side, side.Count);
        // A text may name more targets than are still standing.
        var count = Math.Min(figure - '0', side.Count);
        return (first.What.StartsWith("HP") ? [.. side.OrderBy(who => who.Hp).Take(count)] : side, count);
    }

    /// <summary>Whether an ability reacts to a blow, or to a deadly one, as its text says. Null for abilities that do something else.</summary>
    static bool? CheckReaction(SkillEntity.SkillInfo skill, StatedEffect effect, BattleStyle who)
    {
        // On a copy, since one of these abilities is used up.
        who.abilityList = [Json.Read<SkillEntity.SkillInfo>(Json.Write(skill))!];
        // The ability that survives must leave the stated hit points after the first deadly blow
        // and 0 after the second, as it works only once. Null sends the caller on to the ordinary
        // comparison.
        return effect.Kind switch
        {
            "反撃する" => who.AbilityTriggerEffect((int)TriggerType.DAMAGE, EffectType.CounterAttack) != null,
            "ダメージのを返す" => who.AbilityTriggerEffect((int)TriggerType.DAMAGE, EffectType.ReflectAttack)?.effect_param == effect.Number,
            "一度だけHPでこらえる" => Fall() == effect.Number && Fall() == 0,
            _ => null,
        };

        int Fall()
        {
            // The damage equals all hit points that are left, so each call is a deadly blow.
            who.UpdateHp(null, new() { isDamage = true, damageParam = who.Hp, isMotion = false }, false);
            return who.Hp;
        }
    }

    /// <summary>Returns what differs from the text, in sentences.</summary>
    static IEnumerable<string> FindDifferences(SkillEntity.SkillInfo skill, List<StatedEffect> effects, BattleStyle caster, float draw)
    {
        // Must come before the states are noted and the targets found: it undoes what the last
        // skill left behind, and sets the hit points that decide who is weakest.
        Prepare(effects, caster);
        var everybody = BattleView.Instance._battleMemberList;
        var before = everybody.ToDictionary(who => who, State.Of);
        // An effect with a chance of 30 happens at a draw of 29 and not at 31. Effects for the
        // same words share one choice of targets, which follows the first effect that names them,
        // even if that one fails its chance.
        var kept = effects.Where(effect => draw < effect.Chance).GroupBy(effect => effect.Whom)
            .Select(same => new TargetGroup([.. same], FindTargets(effects.First(effect => effect.Whom == same.Key), caster))).ToList();
        var random = new FixedRandom(draw);
        GameRandom.UseForFight(random);
        if (CheckReaction(skill, effects[0], caster) is { } answered)
        {
            // A reaction is right when it comes exactly if the draw is below its chance. It was
            // called directly, so there is no state of others to compare.
            if (answered != draw < effects[0].Chance) yield return $"{answered}";
            yield break;
        }
        var isAbility = skill.skill_type_id == (int)SkillType.ABILITY;
        if (isAbility)
        {
            caster.abilityList = [skill];
            caster.AbilityTriggerEffect((int)triggers[skill.description.Split('、')[0]]);
        }
        else
        {
            caster.skillList = [skill];
            caster.BattleSkill(0);
        }
        var pool = caster.IsParty ? BattleUIView.Instance._partyMpInfo : BattleUIView.Instance._enemyMpInfo;
        // With 500 points, a cost of 30 and 10 given back, 480 must be left.
        var points = Points - skill.cost_mp + kept.SelectMany(aim => aim.Effects).Where(effect => effect.Kind == "MPを回復").Sum(effect => effect.Number);
        if (pool.mpIntTotal != points) yield return $"{pool.mpIntTotal} MP in place of {points}";
        // Effects arrive while the skill is played, so states are compared only after these
        // frames.
        for (var i = 0; i < (isAbility ? AbilityFrames : SkillFrames); i++) FightStage.Pass();

        foreach (var who in everybody)
        {
            // The new state shows whether a fighter was among the random targets.
            var meant = kept.FindAll(aim => aim.Among.Contains(who));
            var (open, sure) = (meant.FindAll(aim => aim.IsOpen), meant.FindAll(aim => !aim.IsOpen));
            var now = State.Of(who);
            // Each bit stands for one random group that may have reached this fighter: two groups
            // give the cases none, first, second and both. The first case that explains the state
            // is taken.
            var found = Enumerable.Range(0, 1 << open.Count).Select(some => open.Where((_, i) => (some >> i & 1) == 1).ToList())
                .FirstOrDefault(some => now.Is(Told(some)));
            // If no case fits, the message shows what the fighter would be like with all the
            // random groups.
            if (found == null) yield return $"{(who == caster ? "the caster" : who.IsParty ? "a member" : "an enemy")} has {now} in place of {Told(open)}";
            foreach (var aim in found ?? []) aim.Reached++;

            State Told(List<TargetGroup> some)
            {
                var described = sure.Concat(some).SelectMany(aim => aim.Effects)
                    .Aggregate(before[who], (state, effect) => ApplyEffect(state, effect, who == caster, random));
                return who == caster && !isAbility ? AfterTheTurn(described) : described;
            }
        }
        // States alone would accept a skill for 3 random targets that reached 2, so the number is
        // checked for itself.
        foreach (var aim in kept.Where(aim => aim.IsOpen && aim.Reached != aim.Count)) yield return $"{aim.Reached} were reached in place of {aim.Count}";
    }

    /// <summary>Checks a skill used by both sides, with draws just below and above each chance.</summary>
    static IEnumerable<string> FindDifferences(SkillEntity.SkillInfo skill, List<StatedEffect> effects) =>
        from caster in new[] { BattleView.Instance._battleMemberLeftList[0], BattleView.Instance._battleMemberRightList[4] }
        from draw in effects.Where(effect => effect.Chance < 100).SelectMany(effect => new[] { effect.Chance - 1, effect.Chance + 1 })
            .DefaultIfEmpty(50).Distinct()
        from lie in FindDifferences(skill, effects, caster, draw)
        select $"{skill.skill_name} 「{skill.description}」 ({(caster.IsParty ? "ours" : "theirs")}, {draw} %): {lie}";

    static void AssertNone(IEnumerable<string> found)
    {
        // The sentences come from lazy iterators, so this is what makes the skills run. It has to
        // happen while the fight of OnField is still open.
        var lies = found.ToList();
        Assert.True(lies.Count == 0, string.Join("\n", lies));
    }

    [Fact]
    public void Every_skill_does_what_its_text_says() => OnField(master =>
    {
        var records = new MasterRecords(master);
        AssertNone(master.Skills.Select(skill => records.Describe(skill, Level, 1)).SelectMany(skill => FindDifferences(skill, Read(skill.description))));
    });

    /// <summary>Applies the text of an orb to the text of the skill that holds it.</summary>
    static List<StatedEffect> AddOrb(List<StatedEffect> effects, string orb)
    {
        // Returns the number behind the words, negative if it goes 下, and 0 if the orb's text
        // doesn't have them.
        int By(string words) => Regex.Match(orb, words + "([0-9]+)(?:%(上|下)|ターン)") is { Success: true, Groups: var found }
            ? int.Parse(found[1].Value) * (found[2].Value == "下" ? -1 : 1) : 0;
        // The ^ keeps the search for turns from finding the 効果が inside などの効果が.
        var (strength, chance, turns) = (By("などの効果が"), By("効果の出る確率が"), By("^効果が"));
        // Numbers are scaled in whole steps: 15 with 20% more is 15 * 120 / 100 = 18. Certain
        // effects get no chance and those without turns get none. Sentences about such changes are
        // then left out, and the others are read as effects of their own, each starting with the
        // caster as target. The last piece is dropped because the text ends with 。.
        return
        [
            .. effects.Select(effect => effect with
            {
                What = Regex.Replace(effect.What, "[0-9]+", figure => $"{int.Parse(figure.Value) * (100 + strength) / 100}"),
                Chance = Math.Min(100, effect.Chance + (effect.Chance < 100 ? chance : 0)),
                Turns = effect.Turns + (effect.Turns > 0 ? turns : 0),
            }),
            .. orb.Split('。')[..^1].Where(sentence => !Regex.IsMatch(sentence, "がる$|長く続く$|多く防ぐ$")).SelectMany(Read),
        ];
    }

    [Fact]
    public void Every_orb_does_to_its_skill_what_its_text_says() => OnField(master =>
    {
        var (records, bare) = (new MasterRecords(master), master.Skills[OrbSkill]);
        AssertNone(master.Orbs.SelectMany(orb =>
        {
            var skill = records.Describe(bare, Level, 1, orb);
            var effects = AddOrb(Read(records.Describe(bare, Level, 1).description), master.SkillTexts.Describe(orb));
            // Costs and points are shown as numbers, not in the text.
            Assert.Equal((bare.cost_mp + orb.cost_mp, bare.cool_time + orb.cool_time), (skill.cost_mp, skill.cool_time));
            // The points take the form of a stated effect so that FindDifferences adds them to the
            // expected pool. ApplyEffect passes over them, as they change no fighter.
            if (orb.add_mp > 0) effects.Add(new("自分", 100, $"MPを{orb.add_mp}回復", 0, 1));
            return FindDifferences(skill, effects);
        }));
    });
}
