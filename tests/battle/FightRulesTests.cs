/*
 * Checks the battle rules by running BattleStyle, BattleView and BattleUIView and comparing
 * damage, chances, effects, turns and logs with worked-out figures. Most tests enter through
 * OneAgainstOne, which opens a battle through OnStage, gives the first fighter of each side the
 * same plain values and fixes the random draw. A test then either calls one calculation directly,
 * or starts an attack or skill and advances the fight with FightStage.Pass until its result shows.
 * Fighters, MP pools and the draw hang on shared instances, so they must be set after the battle
 * has opened.
 */
using Icons = MirelQuorin.Artist.Icons;
using Master = MirelQuorin.Backend.Master;

namespace MirelQuorin.Tests;

/// <summary>The rules of a fight, on a stage with all its members in place.</summary>
public sealed class FightRulesTests
{
    internal static void OnStage(Action<FightStage> test) => Offscreen.Do(_ =>
    {
        // The stage is disposed even if an assertion in the test throws, so a failed test still
        // gives it up.
        using var stage = new FightStage();
        test(stage);
    });

    /// <summary>One fighter of each side, on the field, with the same simple values.</summary>
    internal static void OneAgainstOne(Action<BattleStyle, BattleStyle> test) => OnStage(stage =>
    {
        var start = stage.Begin(stage.ThreeWaves, stage.Draw(1, 10));
        // Has to be emptied before Open, which starts the battle from this data.
        start.style_type_list = [];
        FightStage.Open(start, 1, auto: false);
        while (BattleView.Instance._battleMemberLeftList.Count == 0) FightStage.Pass();
        // Only the first fighter of each side gets the simple values. The others keep their own,
        // so tests that let the whole side act or be hit must allow for them.
        var (us, them) = (BattleView.Instance._battleMemberLeftList[0], BattleView.Instance._battleMemberRightList[0]);
        foreach (var who in new[] { us, them })
        {
            // Every stat goes to zero first, so that evasion, guard, critical and resistance rates
            // play no part until a test sets them. The few that are needed are written afterwards
            // and would be lost in the other order.
            foreach (var stat in Stat.All) stat.Write(who.battleParamater, 0);
            (who.battleParamater.MaxHp, who.battleParamater.Hp, who.battleParamater.Atk, who.battleParamater.Skt) = (1000, 1000, 100, 100);
            // Zero is none of the three colours, 1 to 3, so that no colour bonus or penalty enters
            // the damage.
            who.battleParamater.styleTypeId = 0;
            who.abilityList.Clear();
            who.effectStatusList.Clear();
        }
        BattleView.Instance.formationEffectLeftList.Clear();
        // Chance neither adds to the damage nor reduces it.
        GameRandom.UseForFight(new FixedRandom(50));
        test(us, them);
    });

    /// <summary>
    /// Puts the effect straight on the fighter, without a skill, its draw or its choice of targets.
    /// The count means turns for boosts and layers for shields.
    /// </summary>
    internal static void AddEffect(BattleStyle who, EffectType type, int param, int count = 2) =>
        who.AddEffectStatus(new() { effect_type_id = (int)type, effect_param = param, effect_count = count });

    /// <summary>
    /// Works out one hit and returns its damage, 0 for a miss. A percent above zero makes it a
    /// skill of that strength, otherwise it is a plain blow. The call isn't free of side effects: a
    /// hit that a barrier stops uses up a layer.
    /// </summary>
    static int CalcHit(BattleStyle us, BattleStyle them, int percent = 0, EffectType kind = EffectType.ParamDamage) => us.CalcDamage(
        new() { targetObj = them.Object, battleAction = percent > 0 ? BattleAction.SKILL : BattleAction.ATTACK },
        new() { effect_type_id = (int)kind, effect_param = percent }).damageParam;

    /// <summary>Compares damage, allowing for rounding.</summary>
    static void AssertNear(double figure, int damage) => Assert.InRange(damage, (int)(figure * .99), (int)(figure * 1.01));

    /// <summary>
    /// The expected values follow attack * attack / (attack + defence) / 2. Effects pile up from
    /// step to step, so the order of the lines matters.
    /// </summary>
    [Fact]
    public void Damage_depends_on_attack_defence_and_lasting_effects() => OneAgainstOne((us, them) =>
    {
        // 100 * 100 / (100 + 0) / 2 = 50.
        AssertNear(50, CalcHit(us, them));
        them.battleParamater.Def = 100;
        // With a defence of 100 the divisor doubles: 100 * 100 / 200 / 2 = 25.
        AssertNear(25, CalcHit(us, them));
        AddEffect(us, EffectType.AtkUp, 100);
        // AtkUp 100 doubles the attack to 200, which counts twice above the line and once below:
        // about 67.
        AssertNear(200 * 200 / 300f / 2, CalcHit(us, them));
        AddEffect(them, EffectType.DefDown, 100);
        // DefDown 100 takes away the whole defence: 200 * 200 / 200 / 2 = 100.
        AssertNear(100, CalcHit(us, them));
        AddEffect(us, EffectType.DamageAdd, 20);
        AddEffect(them, EffectType.DamageCut, 20);
        // Plus 20 and minus 20 percent are summed before they multiply, so they cancel out.
        // Multiplied one after the other they would give 1.2 * .8 = .96, which the one percent of
        // tolerance would not let pass.
        AssertNear(100, CalcHit(us, them));
    });

    [Fact]
    public void Damage_depends_on_skills_guards_and_critical_hits() => OneAgainstOne((us, them) =>
    {
        // With attack and Skt both at 100, a skill of 150 percent does one and a half times the 50
        // of a plain blow.
        AssertNear(75, CalcHit(us, them, 150));
        (them.battleParamater.GuardRate, them.battleParamater.GuardDmg) = (120, 50);
        // A guard rate of 120 is above the fixed draw of 50, so the guard is certain, and GuardDmg
        // 50 takes off half.
        AssertNear(37.5f, CalcHit(us, them, 150));
        AssertNear(75, CalcHit(us, them, 150, EffectType.NoGuardDamage));
        (us.battleParamater.CriRate, us.battleParamater.CriDmg) = (120, 50);
        // A critical hit and a guard can fall on the same hit, and their factors multiply: 1.5 *
        // .5 = .75.
        AssertNear(75 * .75f, CalcHit(us, them, 150));
    });

    /// <summary>Lasting effects on both sides or from their formations, and by how much they multiply the damage of a blow and of a skill.</summary>
    [Theory]
    [InlineData("us AtkUp 100", 2.667, 1.5)]
    [InlineData("us AtkDown 50", .333, .8)]
    [InlineData("us SktUp 100", 1, 2.167)]
    [InlineData("us SktDown 50", 1, .533)]
    [InlineData("them DefUp 100", .667, .667)]
    [InlineData("them DefDown 50", 1.333, 1.333)]
    [InlineData("us CriRateUp 101", 2, 2)]
    [InlineData("us CriRateUp 101, us CriRateDown 101", 1, 1)]
    [InlineData("us CriRateUp 101, us CriDamageUp 40", 2.4, 2.4)]
    [InlineData("us CriRateUp 101, us CriDamageDown 40", 1.6, 1.6)]
    [InlineData("them GuardRateUp 101", .5, .5)]
    [InlineData("them GuardRateUp 101, them GuardRateDown 101", 1, 1)]
    [InlineData("them GuardRateUp 101, them GuardDamageUp 20", .3, .3)]
    [InlineData("them GuardRateUp 101, them GuardDamageDown 20", .7, .7)]
    [InlineData("us DamageAdd 40", 1.4, 1.4)]
    [InlineData("them DamageCut 40", .6, .6)]
    [InlineData("us StyleTypeRedUp 20", 1.2, 1.2)]
    [InlineData("us StyleTypeGreenUp 20", 1, 1)]
    [InlineData("them StyleTypeBuleUp 20", .8, .8)]
    public void Lasting_effects_and_formations_change_damage(string lasts, double blow, double skill) => OneAgainstOne((us, them) =>
    {
        (us.battleParamater.Atk, us.battleParamater.Skt, us.battleParamater.CriDmg, us.battleParamater.styleTypeId) = (1000, 1000, 100, 1);
        (them.battleParamater.Def, them.battleParamater.GuardDmg, them.battleParamater.styleTypeId) = (1000, 50, 2);
        // Both fighters get role 2, which the formation cases below either match or miss.
        us.battleParamater.styleRoleId = them.battleParamater.styleRoleId = 2;
        // Taken before any effect is added, so the colours and the defence are in both sides of
        // the comparison and only the effect shows. The skill figures fit a mix of 30 percent
        // attack and 70 percent Skt: AtkUp 100 gives .3 * 2.667 + .7 = 1.5, and SktUp 100 gives .3
        // + .7 * 2.667 = 2.167.
        var (plainBlow, plainSkill) = (CalcHit(us, them), CalcHit(us, them, 100));
        // Each entry reads as side, effect and strength, such as "us AtkUp 100". A misspelt effect
        // name makes Enum.Parse throw, so it can't pass unnoticed.
        var effects = lasts.Split(", ").Select(one => one.Split(' '))
            .Select(words => (Who: words[0] == "us" ? us : them, Type: Enum.Parse<EffectType>(words[1]), Strength: int.Parse(words[2]))).ToList();
        foreach (var (who, type, strength) in effects) AddEffect(who, type, strength);
        AssertNear(blow * plainBlow, CalcHit(us, them));
        AssertNear(skill * plainSkill, CalcHit(us, them, 100));

        (us.effectStatusList, them.effectStatusList) = ([], []);
        // Turns the same effects into formation places. The place number is the fighter's own plus
        // an offset, so that an offset of 1 gives the bonus to a place where the fighter doesn't
        // stand.
        List<UserPartyDto.PartyStyleInfo> Places(int from, int role) => effects.ConvertAll(effect => new UserPartyDto.PartyStyleInfo
        {
            pos_no = $"{effect.Who.PosNo + from}",
            party_effect_list = [new() { effect_type_id = (int)effect.Type, effect_param = effect.Strength, style_role_id = role }],
        });
        // A formation effect counts only if the place is the fighter's and the role fits. Role 2
        // is their own, 9 fits here as well, and 3 doesn't. With the place shifted by 1, even role
        // 9 is no help.
        foreach (var (from, role, helps) in new[] { (0, 2, true), (0, 9, true), (0, 3, false), (1, 9, false) })
        {
            var places = Places(from, role);
            // Each side has its own list, and an effect has to go to the list of the fighter it is
            // meant for.
            BattleView.Instance.formationEffectLeftList = [.. places.Where((_, i) => effects[i].Who == us)];
            BattleView.Instance.formationEffectRightList = [.. places.Where((_, i) => effects[i].Who == them)];
            // Where the formation doesn't apply, the damage must be the plain one, hence the
            // factor 1.
            AssertNear((helps ? blow : 1) * plainBlow, CalcHit(us, them));
        }
    });

    /// <summary>
    /// An event happens when the draw is below its chance: evasion, critical hits, guards (low guard rates count less), and misses in the dark.
    /// </summary>
    [Theory]
    [InlineData("avd 30", "them AvdUp 20, them AvdDown 10", 40, "miss")]
    [InlineData("cri_rate 30", "us CriRateUp 20, us CriRateDown 10", 40, "critical")]
    [InlineData("guard_rate 100", "", 100, "guard")]
    [InlineData("guard_rate 80", "", 72, "guard")]
    [InlineData("guard_rate 60", "", 45, "guard")]
    [InlineData("guard_rate 50", "", 25, "guard")]
    [InlineData("guard_rate 30", "", 9, "guard")]
    [InlineData("guard_rate 20", "them GuardRateUp 20", 24, "guard")]
    [InlineData("guard_rate 10", "", 1, "guard")]
    [InlineData("atk 100", "us Darkness 0", 50, "miss")]
    public void Chances_are_what_they_say(string figure, string lasts, float chance, string what) => OneAgainstOne((us, them) =>
    {
        // The first word names the stat and the second its value, such as "avd 30".
        var (stat, value) = (Stat.Of(figure.Split(' ')[0]), float.Parse(figure.Split(' ')[1]));
        // Written to both sides, so that the row needn't say whose stat decides.
        stat.Write(us.battleParamater, value);
        stat.Write(them.battleParamater, value);
        // An empty string must give no effects at all, and without RemoveEmptyEntries it would
        // give one empty entry, which has no second word to parse. Low guard rates are scaled down
        // before boosts are added: the row with 20 and GuardRateUp 20 expects 4 + 20 = 24, not a
        // scaled 40.
        foreach (var words in lasts.Split(", ", StringSplitOptions.RemoveEmptyEntries).Select(one => one.Split(' ')))
            AddEffect(words[0] == "us" ? us : them, Enum.Parse<EffectType>(words[1]), int.Parse(words[2]));
        // One draw just below the chance and one just above it pin the limit to within half a
        // point. With a chance of 100 the upper draw would be 100.5, which is left out.
        foreach (var draw in new[] { chance - .5f, chance + .5f }.Where(draw => draw <= 100))
        {
            GameRandom.UseForFight(new FixedRandom(draw));
            foreach (var action in new[] { BattleAction.ATTACK, BattleAction.SKILL })
            {
                // No strength is given, as only the flags of the result are looked at.
                var blow = us.CalcDamage(new() { targetObj = them.Object, battleAction = action }, new() { effect_type_id = (int)EffectType.ParamDamage });
                // A miss is asked about first, then a critical hit, then a guard. If none of them
                // is set, the text is empty, which is what the draw above the chance must give.
                Assert.Equal(draw < chance ? what : "", blow.isMiss ? "miss" : blow.isCritical ? "critical" : blow.isGuard ? "guard" : "");
            }
        }
    });

    /// <summary>In the dark, half of all attacks miss, even those that can't be evaded.</summary>
    [Fact]
    public void Attacks_that_cannot_be_evaded_miss_only_in_the_dark() => OneAgainstOne((us, them) =>
    {
        var plain = CalcHit(us, them, 100);
        them.battleParamater.Avd = 200;
        // An evasion of 200 is above any draw, and this kind of hit still does its full damage.
        // The next line shows that an ordinary skill misses.
        AssertNear(plain, CalcHit(us, them, 100, EffectType.UnAvoidDamage));
        Assert.Equal(0, CalcHit(us, them, 100));
        AddEffect(us, EffectType.Darkness, 0);
        // The default draw of 50 isn't below the chance of 50 in 100, so without a lower draw the
        // hit would land even in the dark.
        GameRandom.UseForFight(new FixedRandom(0));
        Assert.Equal(0, CalcHit(us, them, 100, EffectType.UnAvoidDamage));
    });

    /// <summary>As the help says: red beats green, green beats blue, blue beats red.</summary>
    [Fact]
    public void Each_colour_beats_one_and_is_beaten_by_one() => OnStage(stage =>
    {
        for (var ours = 1; ours <= 3; ours++)
        {
            var start = stage.Begin(stage.ThreeWaves, stage.Draw(1, 10));
            // Set on the starting data before Open. Afterwards only the colour of the enemy is
            // changed.
            foreach (var unit in start.battle_style_list) unit.style_type_id = ours;
            FightStage.Open(start, 1, auto: false);
            while (BattleView.Instance._battleMemberLeftList.Count == 0) FightStage.Pass();
            var (us, them) = (BattleView.Instance._battleMemberLeftList[0], BattleView.Instance._battleMemberRightList[0]);
            List<int> blows = [.. Enumerable.Range(1, 3).Select(theirs =>
            {
                them.battleParamater.styleTypeId = theirs;
                // Looks at the colour part of the result, not at the damage, so its sign tells an
                // advantage from a disadvantage.
                return us.CalcDamage(new() { targetObj = them.Object, battleAction = BattleAction.ATTACK }, null).styleTypeParam;
            })];
            // Our colour and the one it beats: 1 beats 3, 2 beats 1, and 3 beats 2.
            var beaten = ours switch { 1 => 3, 2 => 1, _ => 2 };
            // The three colours add up to 6, so the remaining one is 6 - beaten - ours, and one
            // less is its index. For colour 1 that is 6 - 3 - 1 = 2, index 1. The bonus must be
            // positive, zero against the same colour, and negative against the remaining one.
            Assert.Equal((true, 0, true), (blows[beaten - 1] > 0, blows[ours - 1], blows[6 - beaten - ours - 1] < 0));
        }
    });

    /// <summary>
    /// Each quarter of HP that is gone adds the 30 percent of the skill once more, and the limits
    /// themselves count: 75 gives 1.3, 50 gives 1.6 and 25 gives 1.9, while 76 still gives nothing.
    /// </summary>
    [Theory]
    [InlineData(76, 1)]
    [InlineData(75, 1.3)]
    [InlineData(50, 1.6)]
    [InlineData(25, 1.9)]
    public void Some_skills_do_more_damage_when_HP_is_low(int hp, double times) => OneAgainstOne((us, them) =>
    {
        us.battleParamater.Hp = 10 * hp;
        // Measured at the same low HP but before the skill has its bonus effect, so the bonus is
        // the only difference.
        var plain = CalcHit(us, them, 100);
        us.skillList = [new() { skill_effect_list = [new() { effect_type_id = (int)EffectType.AttackSkillAdd, effect_param = 30, effect_rate = 100 }] }];
        AssertNear(times * plain, CalcHit(us, them, 100));
    });

    [Fact]
    public void Each_layer_of_a_barrier_stops_a_blow_and_some_skills_ignore_it() => OneAgainstOne((us, them) =>
    {
        // Both figures are taken before the barrier is up, as later hits would use its layers.
        var (blow, skill) = (CalcHit(us, them), CalcHit(us, them, 150));
        AddEffect(them, EffectType.BarrierDamage, 0, 2);
        // This kind of hit must do full damage and also leave both layers in place, or one of the
        // two zeros that follow would fail.
        AssertNear(skill, CalcHit(us, them, 150, EffectType.ThroughDamage));
        Assert.Equal([0, 0], [CalcHit(us, them), CalcHit(us, them, 150)]);
        // The blow and the skill have used one layer each, so the third hit gets through whole.
        AssertNear(blow, CalcHit(us, them));
    });

    [Fact]
    public void Poison_does_damage_every_turn_and_wakes_a_sleeping_fighter() => OneAgainstOne((us, them) =>
    {
        AddEffect(us, EffectType.Sleep, 0);
        AddEffect(us, EffectType.Poison, 30);
        // Takes 30 percent of the 1000 maximum HP, which leaves 700. The result is true as long as
        // the fighter is still standing.
        Assert.True(us.OnEffectStatus());
        Assert.Equal((700, false), (us.Hp, BattleStyle.IsStateEffect(EffectType.Sleep, us)));
        AddEffect(us, EffectType.Poison, 40);
        // The two poisons add up: 30 + 40 = 70 percent of the maximum is 700, exactly what is
        // left. The 40 alone would leave 300.
        Assert.False(us.OnEffectStatus());
        Assert.Equal(0, us.Hp);
    });

    /// <summary>What a fighter can still do: attack, use a skill, use the third skill, use a skill that was reserved.</summary>
    [Theory]
    [InlineData(EffectType.Poison, true, true, true, true)]
    [InlineData(EffectType.Paralysis, false, false, false, false)]
    [InlineData(EffectType.Sleep, false, false, false, false)]
    [InlineData(EffectType.Confusion, true, false, false, false)]
    [InlineData(EffectType.Seal, true, true, false, true)]
    [InlineData(EffectType.Curse, false, true, true, true)]
    [InlineData(EffectType.Enchant, true, true, true, false)]
    [InlineData(EffectType.Silence, true, false, false, false)]
    public void Ailments_prevent_actions(EffectType ailment, bool strike, bool skill, bool third, bool calledFor) => OneAgainstOne((us, _) =>
    {
        AddEffect(us, ailment, 1);
        // The arguments are whether it is a skill, its number counted from 1 (-1 for a plain
        // attack), and whether it was reserved.
        Assert.Equal((strike, skill, third, calledFor),
            (us.IsAction(false, -1, false), us.IsAction(true, 1, false), us.IsAction(true, 3, false), us.IsAction(true, 1, true)));
    });

    [Fact]
    public void Boosts_run_out_by_turns_and_shields_by_hits() => OneAgainstOne((us, them) =>
    {
        AddEffect(us, EffectType.AtkUp, 20, 2);
        AddEffect(us, EffectType.AtkUp, 10, 1);
        AddEffect(us, EffectType.BarrierAttack, 0, 1);
        AddEffect(us, EffectType.BarrierAttack, 0, 2);
        Assert.Equal(30, BattleStyle.StateEffectParamInt((int)EffectType.AtkUp, us));
        us.SubEffectStatus();
        // One turn has passed: the boost of 10 had only that one and is gone, and the 20 has one
        // left. The shield still has its 1 + 2 = 3 layers, as turns don't touch it.
        Assert.Equal((20, 3), (BattleStyle.StateEffectParamInt((int)EffectType.AtkUp, us), us.GetSubEffectStatusCount((int)EffectType.BarrierAttack)));
        us.SubEffectStatus();
        Assert.Equal(0, CalcHit(them, us));
        // The second turn ended the last boost, and the hit just before used a layer of the shield
        // and did no damage.
        Assert.Equal((0, 2), (BattleStyle.StateEffectParamInt((int)EffectType.AtkUp, us), us.GetSubEffectStatusCount((int)EffectType.BarrierAttack)));
    });

    [Fact]
    public void Regeneration_heals_at_the_beginning_of_each_of_its_turns() => OneAgainstOne((us, _) =>
    {
        us.battleParamater.Hp = 500;
        AddEffect(us, EffectType.HpRecoveryAction, 10);
        // The query is lazy: the turns are only played when the assertion reads it, and reading it
        // again would play more of them.
        var seen = Enumerable.Range(0, 3).Select(_ =>
        {
            us.OnEffectStatus();
            // Comes after the healing, so an effect for 2 turns heals twice, by 100 each. The
            // other way round, a turn would be spent before the first healing.
            us.SubEffectStatus();
            return us.Hp;
        });
        Assert.Equal([600, 700, 700], seen);
    });

    /// <summary>Uses a skill with these effects. Lasting ones apply at once.</summary>
    static void UseSkill(BattleStyle caster, params SkillEntity.SkillEffectInfo[] effects)
    {
        // Replaces all the skills of the caster, so that index 0 is the one just made.
        caster.skillList = [new() { skill_name = "", skill_effect_list = [.. effects] }];
        caster.BattleSkill(0);
    }

    /// <summary>
    /// Does the same through an ability: it replaces those of the caster and sets off the trigger
    /// by hand, without waiting for a wave. Tests use both helpers to compare how skills and
    /// abilities behave.
    /// </summary>
    static void UseAbility(BattleStyle caster, params SkillEntity.SkillEffectInfo[] effects)
    {
        caster.abilityList = [new() { trigger_type_id = (int)TriggerType.WAVE, skill_effect_list = [.. effects] }];
        caster.AbilityTriggerEffect((int)TriggerType.WAVE);
    }

    /// <summary>A shield blocks weakening effects and ailments, and loses one layer each time. What breaks shields gets through.</summary>
    [Theory]
    [InlineData(EffectType.AtkDown, 4)]
    [InlineData(EffectType.PoisonGuardDown, 4)]
    [InlineData(EffectType.Poison, 4)]
    [InlineData(EffectType.BarrierStateDown, 2)]
    public void A_shield_keeps_weakenings_and_ailments_away(EffectType type, int left) => OneAgainstOne((us, them) =>
    {
        // The same rule must hold whether the effect comes from a skill or from an ability, and
        // each round starts again with a fresh shield of 5 layers.
        foreach (var use in new Action<BattleStyle, SkillEntity.SkillEffectInfo[]>[] { UseSkill, UseAbility })
        {
            us.effectStatusList.Clear();
            AddEffect(us, EffectType.BarrierState, 0, 5);
            // The effect picks one target, so the other members are taken out of the battle to
            // make sure that it is this fighter.
            foreach (var member in BattleView.Instance._battleMemberLeftList) member.InBattle = member == us;
            use(them, [Effect(type, TargetType.ENEMY, 1, strength: 2)]);
            // Only the shield may be left, which also shows that the weakening or ailment was not
            // added. A blocked effect costs one layer, 5 to 4, and the shield breaker three, 5 to
            // 2.
            var shield = Assert.Single(us.effectStatusList);
            Assert.Equal(((int)EffectType.BarrierState, left), (shield.effectTypeId, shield.effectCount));
        }
    });

    /// <summary>The chance of an ailment depends on the resistance against it: here 60 in 100.</summary>
    [Fact]
    public void Each_ailment_is_kept_away_by_its_own_resistance() => OneAgainstOne((us, them) =>
    {
        foreach (var ailment in Ailment.All)
        {
            us.effectStatusList.Clear();
            // The matching resistance gets 30 and the others 90, so reading a wrong one would
            // spoil the result. An ailment without a resistance finds 90 everywhere and must still
            // land.
            foreach (var stat in Stat.Resistances) stat.Write(us.battleParamater, stat == ailment.Resistance ? 30 : 90);
            if (ailment.Resistance is { } figure)
            {
                AddEffect(us, figure.GuardUp, 20);
                // The effect that lowers a resistance has the number of the one that raises it
                // plus 1000. Together they give 30 + 20 - 10 = 40, which leaves a chance of 100 -
                // 40 = 60.
                AddEffect(us, figure.GuardUp + 1000, 10);
            }
            AddEffect(us, EffectType.BarrierBlock, 0, 9);
            foreach (var member in BattleView.Instance._battleMemberLeftList) member.InBattle = member == us;
            foreach (var draw in new[] { 59, 61 })
            {
                GameRandom.UseForFight(new FixedRandom(draw));
                UseSkill(them, Effect(ailment.Type, TargetType.ENEMY, 1));
                // A draw of 59 lands and 61 doesn't, unless nothing resists the ailment, in which
                // case both land.
                Assert.Equal(draw < 60 || ailment.Resistance == null, BattleStyle.IsStateEffect(ailment.Type, us));
                // Has to remove the ailment altogether, or the draw of 61 would still find the one
                // from 59.
                us.SubEffectStatus((int)ailment.Type, -1);
            }
        }
    });

    /// <summary>Returns what a fighter can do, and what happens to them.</summary>
    static string DescribeState(BattleStyle us, BattleStyle them)
    {
        // With the lowest draw, an effect that works by chance shows up, such as the misses in the
        // dark.
        GameRandom.UseForFight(new FixedRandom(0));
        us.abilityList = ReactingAbility(EffectType.CounterAttack, 0);
        // Runs before the HP are read, so that ailments that act at the start of a turn can be
        // seen in them.
        us.OnEffectStatus();
        var skills = Enumerable.Range(1, 4).Select(skill => (us.IsAction(true, skill, false), us.IsAction(true, skill, true)));
        return $"{us.Hp} {us.IsAction(false, -1, false)} {string.Join(' ', skills)} "
            + $"{CalcHit(us, them)} {us.AbilityTriggerEffect((int)TriggerType.DAMAGE, EffectType.CounterAttack) != null}";
    }

    /// <summary>An ailment needs only its line in the list and its rule. This test names the ones that lack either.</summary>
    [Fact]
    public void Every_ailment_is_complete() => OneAgainstOne((us, them) =>
    {
        var master = Master.Load();
        // The description without any ailment is what the others are compared with, so it has to
        // be made before the first one is added.
        var (free, help) = (DescribeState(us, them), string.Join('\n', master.Help.Select(page => page.description)));
        // The two limits only mark the range and aren't ailments themselves, so both are excluded.
        foreach (var type in Enum.GetValues<EffectType>().Where(type => type is > EffectType.BadStatusMin and < EffectType.BadStatusMax))
            Assert.True(Ailment.Of((int)type) != null, $"{type} is missing in contract/Ailment.cs");
        foreach (var ailment in Ailment.All)
        {
            // The description of the ailment before may have cost HP, as with poison, and that
            // would make the next one look as if it had an effect.
            us.battleParamater.Hp = us.battleParamater.MaxHp;
            us.effectStatusList.Clear();
            AddEffect(us, ailment.Type, 10);
            Assert.True(DescribeState(us, them) != free, $"{ailment.Name} changes nothing in a fight");
            // The enemy casts the cure on its enemies, and 9 targets are enough to reach this
            // fighter for certain.
            UseSkill(them, Effect(EffectType.StateRecovery, TargetType.ENEMY, 9));
            Assert.True(!BattleStyle.IsStateEffect(ailment.Type, us), $"{ailment.Name} has no cure");
            Assert.True(Icons.Names.Contains(ailment.Icon), $"{ailment.Name}: artist/sheets/icons.txt has no {ailment.Icon}");
            // The rest applies only to ailments with a warning. They must have a resistance, which
            // the loop below relies on.
            if (!ailment.HasWarning) continue;
            Assert.True(help.Contains($"{ailment.Name}：{ailment.Help}"), $"{ailment.Name}: no skill causes it");
            // A resistance has to exist in a fighter, in a style and in a piece of equipment.
            // Writing 7 and reading it back shows that each record has the field.
            foreach (var record in new object[] { us.battleParamater, new StyleEntity.BattleStyleInfo(), new EquipmentEntity.EqInfo() })
            {
                ailment.Resistance!.Write(record, 7);
                Assert.True(ailment.Resistance.Read(record) == 7, $"{ailment.Name}: {record.GetType().Name} has no stat {ailment.ResistanceField}");
            }
        }
    });

    /// <summary>On auto, and for enemies, a skill is only chosen if a target has use for it.</summary>
    [Theory]
    [InlineData(EffectType.HpRecoveryRate, EffectType.None, true)]
    [InlineData(EffectType.StateRecovery, EffectType.Curse, true)]
    [InlineData(EffectType.DebufRecovery, EffectType.AtkDown, true)]
    [InlineData(EffectType.BarrierBlock, EffectType.BarrierBlock, false)]
    [InlineData(EffectType.MpRecovery, EffectType.None, true)]
    public void A_skill_without_effect_is_not_chosen(EffectType what, EffectType held, bool makesSense) => OneAgainstOne((us, _) =>
    {
        // The pool starts full, as does the HP, so a skill that heals or restores MP has no use at
        // first.
        var points = new BattleEntity.MpInfo { mpMaxTotal = 1000, mpIntTotal = 1000 };
        us.skillList = [new() { skill_effect_list = [Effect(what, TargetType.ALLY)] }];
        // The result is the index of the skill to use, or -1 for none. The block row is the
        // opposite of the others: it is useful at first, and pointless once the fighter has it.
        Assert.Equal(makesSense ? -1 : 0, us.IsSkillAction(points));
        if (held != EffectType.None) AddEffect(us, held, 0);
        (us.battleParamater.Hp, points.mpIntTotal) = (500, 500);
        Assert.Equal(makesSense ? 0 : -1, us.IsSkillAction(points));
    });

    /// <summary>A charmed fighter attacks their own side, and their skills take enemies for friends and friends for enemies.</summary>
    [Fact]
    public void Skills_of_a_charmed_fighter_swap_friends_and_enemies() => OneAgainstOne((us, them) =>
    {
        var (ours, theirs) = (BattleView.Instance._battleMemberLeftList, BattleView.Instance._battleMemberRightList);
        AddEffect(us, EffectType.Enchant, 0, 9);
        // Both effects reach up to 9 targets, so the whole side is covered, and counting them
        // shows which side was hit.
        UseSkill(us, Effect(EffectType.AtkDown, TargetType.ENEMY, 9), Effect(EffectType.AtkUp, TargetType.ALLY, 9));
        // The weakening for enemies lands on the five of their own side, and the boost for friends
        // on every enemy.
        Assert.Equal((5, theirs.Count), (ours.Count(member => BattleStyle.IsStateEffect(EffectType.AtkDown, member)),
            theirs.Count(enemy => BattleStyle.IsStateEffect(EffectType.AtkUp, enemy))));
    });

    /// <summary>
    /// The skill reaches two of the troupe, or the only enemy. Each side has one pool, which grows once for each target; charm only affects skills.
    /// </summary>
    [Theory]
    [InlineData(true, TargetType.ALLY, 2, "20 0", "0 10")]
    [InlineData(true, TargetType.ALLY, 0, "10 0", "0 10")]
    [InlineData(true, TargetType.ALL, 2, "0 0", "0 0")]
    [InlineData(false, TargetType.ALLY, 2, "0 10", "20 0")]
    [InlineData(false, TargetType.ENEMY, 2, "20 0", "0 10")]
    public void MP_is_restored_for_a_whole_side(bool isParty, TargetType side, int count, string points, string charmed) => OneAgainstOne((us, them) =>
    {
        var (caster, ours, theirs) = (isParty ? us : them, BattleUIView.Instance._partyMpInfo, BattleUIView.Instance._enemyMpInfo);
        // Without charm a skill and an ability must give the same. The row with two allies expects
        // 2 * 10 = 20 for the own pool.
        Assert.Equal((points, points), (Gained(UseSkill), Gained(UseAbility)));
        AddEffect(caster, EffectType.Enchant, 0, 9);
        // Only the skill changes sides. A charmed member of the party then fills the enemy pool
        // once, as there is just one enemy to count.
        Assert.Equal((charmed, points), (Gained(UseSkill), Gained(UseAbility)));

        string Gained(Action<BattleStyle, SkillEntity.SkillEffectInfo[]> use)
        {
            // Both pools start again at half for each use, so there is room to grow and one use
            // doesn't add to the next.
            foreach (var pool in new[] { ours, theirs }) (pool.mpMaxTotal, pool.mpFloatTotal) = (1000, 500);
            use(caster, [Effect(EffectType.MpRecovery, side, count, strength: 10)]);
            return $"{ours.mpFloatTotal - 500} {theirs.mpFloatTotal - 500}";
        }
    });

    /// <summary>No other fighter acts meanwhile.</summary>
    [Theory]
    [InlineData(EffectType.Enchant, true)]
    [InlineData(EffectType.Poison, false)]
    public void A_charmed_fighter_attacks_their_own_side(EffectType ailment, bool own) => OneAgainstOne((us, _) =>
    {
        // Keeps the other fighters from acting, so the only HP lost are those from this attack.
        BattleUIView.Instance.isRetire = true;
        AddEffect(us, ailment, 0, 9);
        us.BattleAttack();
        while (BattleView.Instance._battleMemberList.TrueForAll(who => who.Hp == who.battleParamater.MaxHp)) FightStage.Pass();
        // Single also fails if more than one fighter was hit. The poison row shows that an ailment
        // as such doesn't turn the attack round.
        Assert.Equal(own, BattleView.Instance._battleMemberList.Single(who => who.Hp < who.battleParamater.MaxHp).IsParty);
    });

    /// <summary>Abilities react to a blow that has hit, even if it did no damage. Those of the attacker don't depend on that.</summary>
    [Theory]
    [InlineData(0, true)]
    [InlineData(200, false)]
    public void No_ability_reacts_to_a_miss(float avoids, bool answers) => OneAgainstOne((us, _) =>
    {
        BattleUIView.Instance.isRetire = true;
        // All enemies are prepared the same way, so it doesn't matter which of them the attack
        // picks.
        foreach (var enemy in BattleView.Instance._battleMemberRightList)
        {
            enemy.battleParamater.Avd = avoids;
            enemy.abilityList = [new() { trigger_type_id = (int)TriggerType.DAMAGE, skill_effect_list = [Effect(EffectType.DefUp, TargetType.ALLY)] }];
        }
        us.abilityList = [new() { trigger_type_id = (int)TriggerType.ATTACK, skill_effect_list = [Effect(EffectType.AtkUp, TargetType.ALLY)] }];
        us.BattleAttack();
        // A miss leaves nothing to wait for, so both rows run for the same fixed number of steps.
        for (var i = 0; i < 60; i++) FightStage.Pass();
        Assert.Equal(answers, BattleView.Instance._battleMemberRightList.Exists(enemy => BattleStyle.IsStateEffect(EffectType.DefUp, enemy)));
        Assert.Contains(BattleView.Instance._battleMemberLeftList, member => BattleStyle.IsStateEffect(EffectType.AtkUp, member));
    });

    [Fact]
    public void A_shield_raises_the_chance_to_counter() => OneAgainstOne((us, _) =>
    {
        us.abilityList = ReactingAbility(EffectType.CounterAttack, 30);
        us.abilityList[0].skill_effect_list[0].effect_rate = 45;
        GameRandom.UseForFight(new FixedRandom(60));
        // A chance of 45 isn't enough for the draw of 60, and null means that the ability didn't
        // react.
        Assert.Null(us.AbilityTriggerEffect((int)TriggerType.DAMAGE, EffectType.CounterAttack));
        // The shield itself has a strength of 0 and yet must raise the chance by more than 15
        // points.
        AddEffect(us, EffectType.BarrierAttack, 0);
        Assert.NotNull(us.AbilityTriggerEffect((int)TriggerType.DAMAGE, EffectType.CounterAttack));
        // Without damage nothing is reflected.
        Assert.Null(us.AbilityTriggerEffect((int)TriggerType.DAMAGE, EffectType.ReflectAttack));
    });

    /// <summary>
    /// The lasting effects in ascending order of their numbers, without the end marks of the first
    /// two groups. Distinct is needed because several names can share one number, and GetValues
    /// returns it once for each name. The block is added at the end by hand.
    /// </summary>
    static readonly EffectType[] lasting = [.. Enum.GetValues<EffectType>().Distinct().Where(type => type is >= EffectType.BufMin and < EffectType.BadStatusMax
        and not (EffectType.BufMax or EffectType.DeBufMax)), EffectType.BarrierBlock];

    /// <summary>Of all lasting effects, a cure removes those that it names, and no others.</summary>
    [Theory]
    [InlineData(EffectType.StateRecovery, EffectType.BadStatusMin, EffectType.BadStatusMax)]
    [InlineData(EffectType.DebufRecovery, EffectType.DeBufMin, EffectType.SilenceGuardDown)]
    [InlineData(EffectType.BufRelease, EffectType.BufMin, EffectType.StyleTypeGreenUp)]
    public void Cures_remove_only_the_effects_that_they_name(EffectType cure, EffectType from, EffectType to) => OneAgainstOne((us, _) =>
    {
        // These weaken shields at once, and don't last.
        var all = lasting.Where(type => type is not (>= EffectType.BarrierAttackDown and <= EffectType.BarrierStateDown)).ToList();
        // They are added in the order of the list, and 9 turns keep them from running out by
        // themselves.
        foreach (var type in all) AddEffect(us, type, 0, 9);
        UseSkill(us, Effect(cure, TargetType.ALLY, turns: 9));
        // The range includes both of its ends. The order is compared as well, so a cure must leave
        // the remaining effects in place.
        Assert.Equal(all.Where(type => type < from || type > to), us.effectStatusList.Select(status => (EffectType)status.effectTypeId));
    });

    static List<SkillEntity.SkillInfo> ReactingAbility(EffectType how, int param) =>
    [
        new()
        {
            // Reacts to a blow taken, at a rate of 100, so the reaction doesn't depend on the draw
            // unless a test lowers the rate.
            trigger_type_id = (int)TriggerType.DAMAGE,
            skill_effect_list = [new() { effect_type_id = (int)how, effect_param = param, effect_rate = 100,
                target_type_id = (int)TargetType.ALLY, range_type_id = (int)TargetRangeType.SELF }],
        },
    ];

    /// <summary>Both have the ability to counter, but a counter isn't countered.</summary>
    [Fact]
    public void A_counter_is_not_countered() => OneAgainstOne((us, them) =>
    {
        (us.abilityList, them.abilityList) = (ReactingAbility(EffectType.CounterAttack, 0), ReactingAbility(EffectType.CounterAttack, 0));
        var (view, log) = (BattleView.Instance, BattleView.Instance.battleLog);
        us.BattleAttack();
        while (!view._activeCounter) FightStage.Pass();
        // When the counter begins, the attack has been counted for the party and the counter for
        // the enemy.
        Assert.Equal((1, 1), (log.party_action_count, log.enemy_action_count));
        while (view._activeCounter) FightStage.Pass();
        // Once the counter is over, just one more action has been counted. It may belong to either
        // side, so the sum is compared.
        Assert.Equal(3, log.party_action_count + log.enemy_action_count);
    });

    [Fact]
    public void Reflection_returns_its_share_of_the_damage() => OneAgainstOne((us, them) =>
    {
        foreach (var enemy in BattleView.Instance._battleMemberRightList) enemy.abilityList = ReactingAbility(EffectType.ReflectAttack, 60);
        us.BattleAttack();
        while (us.Hp == 1000) FightStage.Pass();
        // Whole numbers, rounded down like the integer division here: a blow of 50 returns 50 * 60
        // / 100 = 30.
        Assert.Equal((1000 - them.Hp) * 60 / 100, 1000 - us.Hp);
    });

    /// <summary>Turns in a round, by agility and by the number of fighters. Float rounding decides some of these values.</summary>
    [Theory]
    [InlineData(500, 9, 450, 4)]
    [InlineData(1000, 9, 450, 9)]
    [InlineData(100, 9, 450, 0)]
    [InlineData(500, 6, 230, 2)]
    [InlineData(125, 8, 230, 1)]
    [InlineData(375, 8, 230, 3)]
    [InlineData(500, 8, 0, 0)]
    public void Agility_gives_more_turns(int agi, int members, int sumAgi, int turns) => Assert.Equal(turns, BattleView.TurnsOf(agi, members, sumAgi).Count);

    [Fact]
    public void Skills_can_be_reserved_once_the_fight_has_begun() => OneAgainstOne((us, _) =>
    {
        var panel = us.SkillView!;
        // Reads the mark on the first slot. Slots count from 0, but OnSkillReserve counts from 1,
        // so skill 1 belongs to slot 0.
        bool IsCalled() => panel.Slots[0].Object.Find("_Chosen")!.Shown;
        // Before the fight has begun, the tap must be ignored.
        panel.OnSkillReserve(1);
        Assert.False(IsCalled());
        while (!BattleView.Instance.HasBegun) FightStage.Pass();
        panel.OnSkillReserve(1);
        Assert.True(IsCalled());
        // A quick second tap doesn't cancel it.
        panel.OnSkillReserve(1);
        // No step of the fight lies between the two taps, so no time has passed for the second
        // one.
        Assert.True(IsCalled());
    });

    /// <summary>One skill hits one target four times, and the third hit defeats it.</summary>
    [Fact]
    public void A_skill_ends_even_if_its_target_falls_before_the_last_hit() => OneAgainstOne((us, them) =>
    {
        // Waits until all the enemies stand in their waiting pose, so the skill doesn't start
        // during their entrance.
        while (BattleView.Instance._battleMemberRightList.Exists(enemy => enemy.StyleRig.State.Playing(0)?.Clip != CommonConstants.STYLE_ACTION_WAIT))
            FightStage.Pass();
        // Hits of 100 bring 250 down to 150, 50 and then 0, so the fourth has nobody left to
        // strike.
        them.battleParamater.MaxHp = them.battleParamater.Hp = 250;
        us.skillList = [new() { skill_name = "", skill_effect_list = [.. Enumerable.Repeat(new SkillEntity.SkillEffectInfo
        {
            effect_type_id = (int)EffectType.FixDamage, effect_param = 100, effect_rate = 100,
                target_type_id = (int)TargetType.ENEMY, range_type_id = (int)TargetRangeType.COUNT, range_id = 1,
        }, 4)] }];
        var before = BattleView.Instance.battleLog.enemy_action_count;
        us.BattleSkill(0);
        // The limit turns a fight that is stuck into a failed assertion instead of an endless
        // loop.
        for (var i = 0; i < 300 && BattleView.Instance.waveNo == 1; i++) FightStage.Pass();
        Assert.Equal(0, them.Hp);
        // The next wave can only come once the skill has ended, so reaching it is the proof.
        Assert.Equal(2, BattleView.Instance.waveNo);
    });

    /// <summary>Also if several hits of a skill strike the fighter at once, or the skill is its own, as with charm.</summary>
    [Theory]
    [InlineData(3, false)]
    [InlineData(1, true)]
    [InlineData(3, true)]
    public void A_fallen_fighter_stays_down(int hits, bool own) => OneAgainstOne((us, them) =>
    {
        while (!BattleView.Instance.HasBegun) FightStage.Pass();
        BattleUIView.Instance.isRetire = true;
        // With the other enemies out, the skill has only this one to strike. The steps that follow
        // give their fall time to finish.
        foreach (var other in BattleView.Instance._battleMemberRightList.Where(other => other != them)) other.battleParamater.Hp = 0;
        for (var i = 0; i < 90; i++) FightStage.Pass();
        // The hits are just enough together: 1000 / 3 + 1 = 334, three times 1002, or a single one
        // of 1001. If the skill is its own, a count of 0 aims it at the caster.
        UseSkill(own ? them : us, [.. Enumerable.Repeat(Effect(EffectType.FixDamage, TargetType.ENEMY, own ? 0 : 1, 1000 / hits + 1), hits)]);
        while (them.Hp > 0) FightStage.Pass();
        var fall = them.StyleRig.State.Playing(0);
        for (var i = 0; i < 150; i++) FightStage.Pass();
        Assert.Equal(CommonConstants.STYLE_ACTION_DOWN, fall?.Clip);
        // Compares the playing state itself and not just its clip, so a fall that starts over
        // would be noticed too.
        Assert.Same(fall, them.StyleRig.State.Playing(0));
    });

    /// <summary>
    /// Builds an effect that needs no luck, with a rate of 100. A count of 0 aims at the caster,
    /// any other is the number of targets.
    /// </summary>
    static SkillEntity.SkillEffectInfo Effect(EffectType type, TargetType side, int count = 0, int strength = 100, int turns = 3) => new()
    {
        effect_type_id = (int)type, effect_param = strength, effect_count = turns, effect_rate = 100, target_type_id = (int)side,
        range_type_id = (int)(count == 0 ? TargetRangeType.SELF : TargetRangeType.COUNT), range_id = count,
    };

    /// <summary>An enemy uses one skill on the whole troupe.</summary>
    static void UseOnTroupe(Action<BattleStyle, List<BattleStyle>> test, params SkillEntity.SkillEffectInfo[] effects) => OneAgainstOne((us, them) =>
    {
        // The first member blocks for the others, which decides who takes the damage of a skill on
        // several targets.
        AddEffect(us, EffectType.BarrierBlock, 0, 9);
        UseSkill(them, effects);
        test(them, BattleView.Instance._battleMemberLeftList.FindAll(member => member.InBattle));
    });

    /// <summary>An orb adds its effect after all those of the skill.</summary>
    [Fact]
    public void Effects_with_the_same_aim_reach_the_same_targets() => UseOnTroupe((caster, troupe) =>
    {
        List<BattleStyle> With(EffectType type) => troupe.Append(caster).Where(who => BattleStyle.IsStateEffect(type, who)).ToList();
        Assert.NotEqual(caster, Assert.Single(With(EffectType.AtkDown)));
        // The second weakening picks one target like the first and must find the same fighter,
        // although an effect with another aim stands between them.
        Assert.Equal(With(EffectType.AtkDown), With(EffectType.DefDown));
        Assert.Equal([caster], With(EffectType.SktUp));
        Assert.Equal([caster], With(EffectType.AtkUp));
    }, Effect(EffectType.AtkDown, TargetType.ENEMY, 1), Effect(EffectType.SktUp, TargetType.ALLY),
        Effect(EffectType.DefDown, TargetType.ENEMY, 1), Effect(EffectType.AtkUp, TargetType.ALLY));

    [Fact]
    public void A_blocking_member_takes_the_blow_even_after_an_effect_on_all() => UseOnTroupe((_, troupe) =>
    {
        // The weakening reaches all five, so blocking draws only the damage to one member.
        Assert.Equal(5, troupe.Count(member => BattleStyle.IsStateEffect(EffectType.AtkDown, member)));
        // Lasting effects are there at once, but damage comes some steps later, so the fight has
        // to move on first.
        for (var i = 0; i < 300 && troupe[0].Hp == 1000; i++) FightStage.Pass();
        Assert.Equal([troupe[0]], troupe.FindAll(member => member.Hp < member.battleParamater.MaxHp));
    }, Effect(EffectType.AtkDown, TargetType.ENEMY, 9), Effect(EffectType.FixDamage, TargetType.ENEMY, 9));

    [Fact]
    public void The_same_seed_gives_the_same_fight() => OnStage(stage =>
    {
        // Fights once without taps and once with them, and writes both logs as one text, so that
        // any difference in them shows.
        string Fight(int seed) =>
            Json.Write(new[] { false, true }.Select(taps => stage.Fight(stage.ThreeWaves, stage.Draw(3, 10), seed, taps).Log));
        // The fight with another seed comes before the repeat, so the repeat also shows that
        // nothing left over from it changes the result.
        var first = Fight(7);
        Assert.NotEqual(first, Fight(8));
        Assert.Equal(first, Fight(7));
    });
}
