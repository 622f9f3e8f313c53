using Engine;

namespace MirelQuorin.Tests;

/// <summary>When a fighter may do what, as players notice it: MP, cooldowns, pauses, substitutes, and the effects that begin with a wave.</summary>
public sealed class FightTurnTests
{
    const int Plenty = 1000, Unhurt = 1_000_000;

    static BattleView View => BattleView.Instance;
    static BattleUIView Hud => BattleUIView.Instance;
    static List<BattleStyle> Troupe => View._battleMemberLeftList;
    static List<BattleStyle> Enemies => View._battleMemberRightList;

    /// <summary>Runs a test in a fight whose clock has started.</summary>
    static void InAFight(bool auto, Action test) => FightRulesTests.OnStage(stage =>
    {
        FightStage.Open(stage.Begin(stage.ThreeWaves, stage.Draw(1, 10)), 1, auto);
        while (!View.HasBegun) FightStage.Pass();
        test();
    });

    static void Wait(float seconds, Action? meanwhile = null)
    {
        for (var until = Frame.GameTime + seconds; Frame.GameTime < until;)
        {
            meanwhile?.Invoke();
            FightStage.Pass();
        }
    }

    static void Fill(BattleEntity.MpInfo pool, int points) => (pool.mpMaxTotal, pool.mpFloatTotal, pool.mpIntTotal) = (Plenty, points, points);

    /// <summary>An effect that is always useful, and changes nothing that these tests check.</summary>
    static List<SkillEntity.SkillEffectInfo> Harmless =>
        [new() { effect_type_id = (int)EffectType.AtkUp, range_type_id = (int)TargetRangeType.SELF }];

    /// <summary>Restores all HP and MP, so that all fighters can go on.</summary>
    static void RestoreAll()
    {
        foreach (var who in View._battleMemberList) who.battleParamater.Hp = who.battleParamater.MaxHp = Unhurt;
        foreach (var pool in new[] { Hud._partyMpInfo, Hud._enemyMpInfo }) Fill(pool, Plenty);
    }

    [Fact]
    public void MP_begins_at_half_and_grows_by_five_a_second() => InAFight(false, () =>
    {
        Hud.isRetire = true;
        Hud.SetPartyMpInfo();
        var (pool, most) = (Hud._partyMpInfo, Hud._partyMpInfo.mpMaxTotal);
        Assert.Equal(most / 2, pool.mpIntTotal);
        Wait(4);
        Assert.InRange(pool.mpIntTotal, most / 2 + 19, most / 2 + 21);
        pool.mpFloatTotal = pool.mpIntTotal = most - 1;
        Wait(1);
        Assert.Equal(most, pool.mpIntTotal);
    });

    /// <summary>A skill is paid for at once, and can't be used again during its cooldown: neither by a member's panel nor by an enemy.</summary>
    [Fact]
    public void A_skill_costs_MP_and_has_a_cooldown() => InAFight(false, () =>
    {
        Hud.isRetire = true;
        RestoreAll();
        var (us, them) = (Troupe[0], Enemies[0]);
        var (panel, ours, theirs) = (us.SkillView!, us.skillList[0], them.skillList[0]);
        them.skillList = [theirs];
        (ours.cost_mp, theirs.cost_mp, theirs.cool_time) = (40, 30, ours.cool_time);
        theirs.skill_effect_list = Harmless;
        Assert.Equal((true, 0), (panel.IsSkillState(1), them.IsSkillAction(Hud._enemyMpInfo)));
        panel.OnSkill(1);
        us.BattleSkill(0);
        them.BattleSkill(0);
        Assert.Equal((Plenty - 40, Plenty - 30), (Hud._partyMpInfo.mpIntTotal, Hud._enemyMpInfo.mpIntTotal));
        Wait(ours.cool_time - 1);
        Assert.Equal((false, -1), (panel.IsSkillState(1), them.IsSkillAction(Hud._enemyMpInfo)));
        Wait(2);
        Assert.Equal((true, 0), (panel.IsSkillState(1), them.IsSkillAction(Hud._enemyMpInfo)));
        // A skill needs its full price in MP; automatic choices need more than that.
        Fill(Hud._partyMpInfo, 39);
        Fill(Hud._enemyMpInfo, 30);
        Assert.Equal((false, -1), (panel.IsSkillState(1), them.IsSkillAction(Hud._enemyMpInfo)));
    });

    /// <summary>On auto the troupe uses its skills, but never two in a row; enemies attack at least twice between two skills.</summary>
    [Fact]
    public void No_side_uses_two_skills_in_a_row() => InAFight(true, () =>
    {
        var (log, ours, theirs) = (View.battleLog, new List<int>(), new List<int>());
        RestoreAll();
        foreach (var who in View._battleMemberList)
        {
            who.abilityList.Clear();
            who.skillList = who.skillList[..1];
            (who.skillList[0].cost_mp, who.skillList[0].cool_time, who.skillList[0].skill_effect_list) = (10, 0, Harmless);
        }
        Wait(60, () =>
        {
            var actions = log.party_action_count + log.enemy_action_count;
            if (Hud._partyMpInfo.mpIntTotal <= Plenty - 10) ours.Add(actions);
            if (Hud._enemyMpInfo.mpIntTotal <= Plenty - 10) theirs.Add(actions - ours.Count - theirs.Count);
            RestoreAll();
        });
        int Least(List<int> uses) => uses.Zip(uses.Skip(1), (one, next) => next - one).Min();
        Assert.Equal(2, Least(ours));
        Assert.InRange(Least(theirs), 2, 3);
    });

    /// <summary>A fourth reserved skill pushes out the first; cancelling one keeps the others in their order.</summary>
    [Fact]
    public void Three_skills_wait_in_their_order() => InAFight(false, () =>
    {
        Hud.isRetire = true;
        var slots = View._ReserveObjList.Where(slot => slot.skillId != "").Take(4).ToList();
        string Numbers() => string.Join(' ', slots.Select(slot =>
            slot.reserveNoObj.Find("_Chosen")!.Shown ? slot.reserveNoObj.Find("_ReserveNo")!.Get<Label>()!.Text : "-"));
        slots.ForEach(View.SkillReserve);
        Assert.Equal("- 1 2 3", Numbers());
        View.SkillReserve(slots[2]);
        Assert.Equal("- 1 - 2", Numbers());

        // They are used one after the other.
        RestoreAll();
        Hud.isRetire = false;
        View.BattleAction();
        Wait(20, RestoreAll);
        Assert.Equal("- - - -", Numbers());
    });

    /// <summary>The player sends in the lent member, and may send in another after 20 seconds. A member who falls is replaced from the bench.</summary>
    [Fact]
    public void Members_come_in_from_the_bench() => InAFight(false, () =>
    {
        var (lent, leaves) = (Troupe[^1], Troupe[1]);
        var button = Hud.Object.Find("_SupportIconFrame")!.Get<Button>()!;
        Assert.Equal((false, true, true), (lent.InBattle, leaves.InBattle, button.Enabled));
        Hud.OnChangeStyle(leaves.PosNo);
        while (!lent.InBattle)
        {
            RestoreAll();
            FightStage.Pass();
        }
        Assert.Equal((false, false), (leaves.InBattle, button.Enabled));
        // The card of the one who leaves is still fading out: a tap on it comes too late.
        leaves.SkillView!.OnSkillReserve(1);
        Assert.False(leaves.SkillView.Slots[0].Object.Find("_Chosen")!.Shown);
        Wait(19, RestoreAll);
        Assert.False(button.Enabled);
        Wait(2, RestoreAll);
        Assert.True(button.Enabled);

        foreach (var falls in new[] { lent, Troupe[0] })
        {
            Wait(8, () =>
            {
                RestoreAll();
                falls.battleParamater.Hp = 0;
                if (falls != lent) lent.battleParamater.Hp = 0;
            });
            Assert.Equal((falls != lent, true), (falls.InBattle, leaves.InBattle));
        }
    });

    /// <summary>A player who pays after a defeat continues the same fight, with all members as fresh as at its beginning.</summary>
    [Fact]
    public void Going_on_after_a_defeat_heals_all() => InAFight(false, () =>
    {
        foreach (var member in Troupe) member.battleParamater.Hp = 0;
        while (!Hud.timePaose) FightStage.Pass();
        var left = Enemies.ConvertAll(enemy => enemy.Hp);
        View.ContinueComplete();
        Assert.All(Troupe, member => Assert.Equal(member.battleParamater.MaxHp, member.Hp));
        Assert.Equal(left, Enemies.ConvertAll(enemy => enemy.Hp));
        var actions = View.battleLog.party_action_count;
        while (View.battleLog.party_action_count == actions) FightStage.Pass();
    });

    /// <summary>Abilities for the start of a wave apply in each wave, those for the start of the fight only once. This holds for both sides.</summary>
    [Fact]
    public void Abilities_for_the_start_of_a_wave_apply_in_every_wave() => FightRulesTests.OnStage(stage =>
    {
        static SkillEntity.SkillInfo Ability(TriggerType trigger, EffectType type) => new()
        {
            skill_id = $"{trigger}", skill_type_id = (int)SkillType.ABILITY, trigger_type_id = (int)trigger,
            skill_effect_list = [new() { effect_type_id = (int)type, effect_count = 99, effect_rate = 100,
                target_type_id = (int)TargetType.ALLY, range_type_id = (int)TargetRangeType.SELF }],
        };
        var start = stage.Begin(stage.ThreeWaves, stage.Draw(1, 10));
        foreach (var unit in start.battle_style_list.Concat(start.monster_list))
            unit.skill_list = [Ability(TriggerType.BATTLE, EffectType.AgiUp), Ability(TriggerType.WAVE, EffectType.AgiDown)];
        FightStage.Open(start, 1, auto: false);
        for (var wave = 1; wave <= start.battle_step_list.Count; wave++)
        {
            while (View.waveNo < wave || !View.HasBegun) FightStage.Pass();
            Wait(6, RestoreAll);
            int Held(BattleStyle who, EffectType type) => who.effectStatusList.Count(status => status.effectTypeId == (int)type);
            Assert.Equal((1, wave, wave == 1 ? 1 : 0, 1), (Held(Troupe[0], EffectType.AgiUp), Held(Troupe[0], EffectType.AgiDown),
                Held(Enemies[0], EffectType.AgiUp), Held(Enemies[0], EffectType.AgiDown)));
            foreach (var enemy in Enemies) enemy.battleParamater.Hp = 0;
        }
    });
}
