/*
 * Plays whole fights cue by cue and compares what a FightRecorder noted with a recorded table. The
 * builders at the top make the start data and the skills; the sections, from InAQuest to Ends,
 * open fights and give cues through recorder.Step, by calling the game directly, tapping the
 * screen or answering for the server. One recorder serves all sections, and a cue whose name came
 * before is noted only by its differences from the first of that name. So the order of the
 * sections and the wording of the cues shape the result, and a step starts from the state that the
 * last one left.
 */
using Engine;
using static MirelQuorin.EffectType;
using static MirelQuorin.Tests.FightRecorder;

namespace MirelQuorin.Tests;

/// <summary>What players see of a fight, from its start to the scene that follows.</summary>
public sealed class FightRecordingTests
{
    /// <summary>
    /// These three are looked up anew on each use, so after the next wave or a new fight the same
    /// index means another fighter: in a quest, Them[1] is a common enemy at first and the boss
    /// later.
    /// </summary>
    static BattleView View => BattleView.Instance;
    static List<BattleStyle> Us => View._battleMemberLeftList;
    static List<BattleStyle> Them => View._battleMemberRightList;

    /// <summary>
    /// The origin tells the kinds of skill apart: the member's own image, "1" for the weapon's, or
    /// "another" for an inherited one, which alone gets an orb_flag of 1.
    /// </summary>
    static SkillEntity.SkillInfo Skill(string name, string from, int price) => new()
    {
        skill_id = name, skill_name = name, skill_org_id = from, skill_type_id = (int)SkillType.SKILL, icon_id = name, open_flag = "1",
        cost_mp = price, cool_time = 6, effect_id = 1, orb_flag = from == "another" ? "1" : "0",
        skill_effect_list = [new() { effect_type_id = (int)AtkUp, effect_param = 5, effect_count = 1, range_type_id = (int)TargetRangeType.SELF }],
    };

    /// <summary>All have the same values, except for their colours.</summary>
    static StyleEntity.BattleStyleInfo Fighter(string user, string image, int colour) => new()
    {
        user_id = user, chara_id = image[..2], style_id = image, image_id = image, style_type_id = colour, style_role_id = colour,
        style_name = "name of " + image, lv = "10", hp = 1000, hp_now = -1, atk = 100, skt = 100, agi = 100,
        skill_list = [Skill("first", image, 20), Skill("second", image, 300), Skill("weapon", "1", 90), Skill("inherited", "another", 120)],
    };

    /// <summary>
    /// The entry repeats the ids of a style record that is sent in a list of its own. The cell
    /// becomes pos_no, while the number counts the entries of the party or wave.
    /// </summary>
    static UserPartyDto.PartyStyleInfo At(string cell, StyleEntity.BattleStyleInfo who, int number, bool boss = false) => new()
    {
        user_id = who.user_id, chara_id = who.chara_id, style_id = who.style_id, image_id = who.image_id,
        pos_id = $"{number}", pos_no = cell, size = "1", boss_flag = boss ? "1" : "0",
    };

    /// <summary>
    /// An empty cell still gets an entry, with style 0 and the next number: cells 3 and 7 take
    /// numbers 4 and 5, and the lent member gets 6.
    /// </summary>
    static UserPartyDto.PartyStyleInfo Nobody(string cell, int number) => new() { style_id = "0", pos_id = $"{number}", pos_no = cell };

    /// <summary>Three members and a lent one against two enemies, and then against a boss; or against another troupe.</summary>
    static UserQuestDto.UserQuestStartInfo Fight(BattleType type = BattleType.BATTLE_QUEST)
    {
        // A duel has only two enemies and one wave. The second wave reads them[2], so it may only
        // be built when there is no duel.
        var duel = type is BattleType.BATTLE_PVP or BattleType.BATTLE_RANKUP;
        List<StyleEntity.BattleStyleInfo> us =
            [Fighter("", "0C000010", 1), Fighter("", "04000020", 2), Fighter("", "0D000010", 3), Fighter("friend", "02000020", 1)];
        List<StyleEntity.BattleStyleInfo> them = duel ? [Fighter("rival", "08000010", 1), Fighter("rival", "03000020", 3)]
            : [Fighter("0", "FF000010", 1), Fighter("0", "FF000020", 3), Fighter("0", "FF000040", 2)];
        static BattleRecords.BattleStepInfo Wave(params UserPartyDto.PartyStyleInfo[] enemies) =>
            new() { total_mp = "100", total_agi = 200, bgm_no = "01", quest_monster_list = [.. enemies] };
        var first = Wave(At("2", them[0], 1), At("4", them[1], 2));
        return new()
        {
            battle_type_id = (int)type, battle_user_id = "rival", target_no = "3", rank_no = "4",
            user_info = new() { user_name = "player", tutorial_flag = "1", total_money = 1234, icon_chara_id = "0C", icon_style_id = "0C000010" },
            battle_user_info = new() { user_name = "rival", total_score = "4321", chara_id = "08", style_id = "08000010" },
            battle_info = new() { battle_name = "name of the fight", continue_flag = "0", continue_price = 10, bg_image_id = "festival", bg_image_folder = "1" },
            party_info = new()
            {
                party_id = "2", total_mp = "200", total_agi = 400, total_score = "9876",
                party_style_list =
                [
                    At("1", us[0], 1), At("6", us[1], 2), At("9", us[2], 3), Nobody("3", 4), Nobody("7", 5), .. duel ? [] : new[] { At("10", us[3], 6) },
                ],
            },
            battle_style_list = us, monster_list = them,
            battle_step_list = duel ? [first] : [first, Wave(At("2", them[0], 1), At("5", them[2], 2, true))],
        };
    }

    static UserQuestDto.UserQuestStartInfo Event(QuestEventType type)
    {
        var fight = Fight();
        (fight.quest_type_id, fight.event_type_id) = ((int)QuestType.EVENT, (int)type);
        return fight;
    }

    /// <summary>
    /// The side is seen from the one who casts: ENEMY in a skill of Them[0] means our troupe. The
    /// count goes into range_id as the number of targets, so 2 reaches both enemies.
    /// </summary>
    static SkillEntity.SkillEffectInfo Effect(EffectType type, TargetType side, int strength, int turns = 0, int count = 1) => new()
    {
        effect_type_id = (int)type, effect_param = strength, effect_count = turns, effect_rate = 100,
        target_type_id = (int)side, range_type_id = (int)TargetRangeType.COUNT, range_id = count,
    };

    /// <summary>Uses a skill once, without cost.</summary>
    static void Cast(BattleStyle who, params SkillEntity.SkillEffectInfo[] effects)
    {
        // BattleSkill takes an index into the member's list, so the list is swapped for one with a
        // single skill and put back right after the call. The frames that show the skill pass only
        // afterwards, in Step.
        var own = who.skillList;
        who.skillList = [new() { skill_name = "a skill", skill_effect_list = [.. effects] }];
        who.BattleSkill(0);
        who.skillList = own;
    }

    static void AddAilment(BattleStyle who, EffectType ailment)
    {
        FightRulesTests.AddEffect(who, ailment, 0);
        who.OnBadStausDisplay();
    }

    static void Hit(BattleStyle who, BattleEntity.ActionInfo blow)
    {
        // The blow goes straight to UpdateHp, without an attack by anybody, so the cue itself
        // decides what kind of blow it is and how much damage it carries.
        blow.isDamage = true;
        who.UpdateHp(null, blow, false);
    }

    /// <summary>
    /// Writes the hit points without a blow; the game deals with the beaten side in the next
    /// RunNextAction. The sections call it outside of Step, so whatever it changes is noted under
    /// the cue that follows.
    /// </summary>
    static void Defeat(List<BattleStyle> side) => side.ForEach(one => one.battleParamater.Hp = 0);

    /// <summary>
    /// Taps the slot as a player would, so the member needs a SkillView. A second tap on the same
    /// slot takes the skill back.
    /// </summary>
    static void ReserveSkill(BattleStyle member, int slot) => Simulation.Tap(member.SkillView!.Slots[slot].Object.Middle);

    static void InAQuest(FightRecorder recorder)
    {
        recorder.Open("A quest", Fight());
        // Half a second is 15 frames. As time runs here, the recorder looks at the screen only
        // once, at the end; in the three seconds of the next cue it looks after every third of 90
        // frames, and once more at rest.
        recorder.Step("A second passes.", .5f, runs: true);

        recorder.Step("A blow.", 3, () => Us[0].BattleAttack());
        recorder.Step("A critical one.", 2, () => Hit(Them[0], new() { isCritical = true, damageParam = 60 }));
        recorder.Step("One that is guarded.", 2, () => Hit(Them[0], new() { isGuard = true, damageParam = 50 }));
        recorder.Step("One that misses.", 2, () => Hit(Them[0], new() { isMiss = true }));
        recorder.Step("A weak point.", 2, () => Hit(Them[0], new() { styleTypeParam = 20, damageParam = 70 }));
        recorder.Step("A strong one.", 2, () => Hit(Them[0], new() { styleTypeParam = -20, damageParam = 500 }));

        // Them[0] casts, so the poison falls on the troupe, on Us[0]. It lasts for two turns, and
        // that fighter attacks twice in the cues that follow.
        recorder.Step("Poison for two turns, and less defence.", 5, () =>
            Cast(Them[0], Effect(Poison, TargetType.ENEMY, 10, 2), Effect(DefDown, TargetType.ENEMY, 15, 3)));
        recorder.Step("The poisoned fighter attacks.", 3, () => Us[0].BattleAttack());
        recorder.Step("And once more.", 3, () => Us[0].BattleAttack());
        recorder.Step("All are healed.", 5, () => Cast(Us[1], Effect(HpRecoveryRate, TargetType.ALLY, 10, count: 5)));
        recorder.Step("More strength, and a shield for three blows.", 5, () =>
            Cast(Us[0], Effect(AtkUp, TargetType.ALLY, 20, 3), Effect(BarrierAttack, TargetType.ALLY, 0, 3)));
        recorder.Step("A skill strikes both.", 5, () => Cast(Us[1], Effect(ParamDamage, TargetType.ENEMY, 40, count: 2)));
        recorder.Step("One enemy protects the other.", 5, () => Cast(Them[1], Effect(BarrierBlock, TargetType.ALLY, 0, 1)));
        recorder.Step("The same skill.", 5, () => Cast(Us[1], Effect(ParamDamage, TargetType.ENEMY, 40, count: 2)));
        recorder.Step("Silence and sleep.", 1, () => new[] { Silence, Sleep }.ToList().ForEach(ailment => AddAilment(Us[0], ailment)));
        recorder.Step("A seal.", 1, () => AddAilment(Us[1], Seal));
        recorder.Step("Both are cured.", 1, () => Us.ForEach(member => member.DeleteEffectStatus()));

        recorder.Step("A skill is called for.", 1, () => ReserveSkill(Us[0], 0));
        recorder.Step("A second one.", 1, () => ReserveSkill(Us[1], 2));
        recorder.Step("A third one.", 1, () => ReserveSkill(Us[2], 0));
        recorder.Step("The second one is taken back.", 1, () => ReserveSkill(Us[1], 2));
        recorder.Step("Somebody strikes first.", 3, RunNextAction);
        recorder.Step("The first one is used.", 1.5f, RunNextAction);
        // The clock is paused in ordinary cues, so the skill just used recovers only in this cue
        // and the next, where time runs.
        recorder.Step("It rests.", .5f, runs: true);
        recorder.Step("It is ready.", 4, runs: true);

        recorder.Step("The third one is taken back.", 1, () => ReserveSkill(Us[2], 0));
        recorder.Step("AUTO.", 1, () => Tap("AUTO"));
        recorder.Step("Somebody strikes.", 3, RunNextAction);
        recorder.Step("A member uses a skill.", 4, RunNextAction);
        recorder.Step("No AUTO.", 1, () => Tap("AUTO"));
        // The button shows the speed that is set now, so a tap on ×2 slows the fight down. The
        // sound button is likewise found by the handler it has at the moment, with false first and
        // true afterwards.
        recorder.Step("Slower.", 1, () => Tap("×2"));
        recorder.Step("Faster.", 1, () => Tap("×1"));
        recorder.Step("No sound.", 1, () => Tap("OnSoundButton(false)"));
        recorder.Step("Sound.", 1, () => Tap("OnSoundButton(true)"));

        recorder.Step("Who makes room for the lent member?", 1, () => Tap("OnChangeStyleSelect"));
        // 6 is the cell that Fight gives to the second member, not an index. The tap only asks for
        // the change; it takes place with the next action.
        recorder.Step("The second one.", 1, () => Tap("OnChangeStyle(6)"));
        recorder.Step("They change.", 5, RunNextAction);
        recorder.Step("One falls.", 3, () => Hit(Us[0], new() { damageParam = 1000 }));
        recorder.Step("The waiting member comes in.", 5, RunNextAction);

        recorder.Step("A shield that comes too late.", 5, () => Cast(Them[0], Effect(BarrierAttack, TargetType.ALLY, 0, 3)));
        Defeat(Them);
        recorder.Step("The next wave.", 8, RunNextAction);
        // A damage of 970 against 1000 hit points leaves the boss 30. The other enemy is then set
        // to zero, so that the boss is the only one left for the blow of Us[1].
        recorder.Step("The boss is struck.", 2, () => Hit(Them[1], new() { damageParam = 970 }));
        Them[0].battleParamater.Hp = 0;
        recorder.Step("The boss falls.", 4, () => Us[1].BattleAttack());
        recorder.Step("The fight is won.", 10, RunNextAction);
        ShowResults(recorder, 3);
        recorder.Step("Another time.", 5, () => Tap("また今度"));
    }

    /// <summary>A fight with other settings: slower, without sound, and without the playbills before great skills.</summary>
    static void WithOtherChoices(FightRecorder recorder)
    {
        Settings.Player.Set(PrefsConstants.BATTLE_SPEED, 1f);
        Settings.Player.Set(PrefsConstants.GRAPHIC_CUTIN, 0);
        SoundManager.Instance.SwitchAll(false);
        var fight = Fight();
        // Neither list has all four kinds, and slots follow the kind, not the place in the list.
        // Counted from 0, the inherited skill has index 2 here but is tapped in slot 3, and the
        // weapon's has index 1 in the next list but is tapped in slot 2.
        fight.battle_style_list[0].skill_list = [Skill("first", "0C000010", 20), Skill("second", "0C000010", 300), Skill("inherited", "another", 30)];
        fight.battle_style_list[1].skill_list = [Skill("first", "04000020", 20), Skill("weapon", "1", 20), Skill("inherited", "another", 30)];
        recorder.Open("A quest without sound and hurry", fight, auto: true);
        recorder.Step("A skill.", 3, () => Cast(Us[0], Effect(AtkUp, TargetType.ALLY, 20, 3)));
        recorder.Step("The inherited skill of a member without a weapon's skill.", 1, () => ReserveSkill(Us[0], 3));
        recorder.Step("The weapon's skill of a member with only one skill of their own.", 1, () => ReserveSkill(Us[1], 2));
        recorder.Step("Somebody strikes first.", 3, RunNextAction);
        recorder.Step("The inherited one is used.", 5, RunNextAction);
        recorder.Step("Somebody else strikes.", 3, RunNextAction);
        recorder.Step("The weapon's is used.", 5, RunNextAction);
        // With one hit point left, the first of the two blows is enough, and the second comes when
        // its target has already fallen.
        Them[0].battleParamater.Hp = 1;
        recorder.Step("A skill's first blow defeats the target of both.", 5, () =>
            Cast(Us[0], Effect(ParamDamage, TargetType.ENEMY, 40), Effect(ParamDamage, TargetType.ENEMY, 40)));
        // The sections that follow share these settings, so sound, speed 2 and the playbills are
        // switched on again.
        SoundManager.Instance.SwitchAll(true);
        Settings.Player.Set(PrefsConstants.BATTLE_SPEED, 2f);
        Settings.Player.Set(PrefsConstants.GRAPHIC_CUTIN, 1);
    }

    /// <summary>時間加速: a skipped quest has no fight, but the same pages.</summary>
    static void Skipped(FightRecorder recorder)
    {
        // The count is set before Open. No action is cued after that; the server's answer comes at
        // once.
        ApiCommonDto._questSkipCount = 1;
        recorder.Open("A quest that is skipped", Fight());
        ShowResults(recorder, 3);
        recorder.Step("Yes, friends.", 1, () => Tap("フレンド申請"));
        recorder.Step("They are asked.", 1, () => Answer(UserFriendUpdateApi.Instance.OnLoadComplete, new UserFriendDto.UserFriendInfo()));
    }

    /// <summary>The pages after a victory: one Style has gained experience, another has a new level.</summary>
    static void ShowResults(FightRecorder recorder, int rewards)
    {
        var sample = new SampleRecords(false);
        var won = (UserQuestDto.UserQuestEndInfo)sample.Create(typeof(UserQuestDto.UserQuestEndInfo), "won")!;
        (won.player_info.before_lv, won.player_info.after_lv) = (8, 9);
        var gain = Json.Write(won.party_exp_list[0]);
        won.party_exp_list = Us.ConvertAll(member => Json.Read<BattleEntity.ExpInfo>(gain)!);
        // Index 1 goes from level 10 to 11, and the others stay at 10. Indexes 1 and 3 have no
        // chara_info, while 0 and 2 have one with 120 and 122 hit points.
        foreach (var (i, one) in won.party_exp_list.Index())
        {
            (one.style_id, one.before_lv, one.after_lv) = (Us[i].battleParamater.styleId, 10, i == 1 ? 11 : 10);
            one.chara_info = i is 1 or 3 ? null! : new() { chara_id = Us[i].battleParamater.charaId, hp = 120 + i, atk = 5, avd = 3.5f, cri_rate = 1 };
            one.chara_name = $"name of {i}";
        }
        // Id, count and kind follow from the place: the third reward is 100003, three pieces, of
        // type 3 % 2 + 1 = 2. From the tenth on, ids would have seven digits instead of six.
        won.quest_reward_list = [.. Enumerable.Range(1, rewards).Select(i =>
            new UserQuestDto.QuestRewardInfo { reward_type_id = 1, reward_id = $"10000{i}", reward_count = i, quest_reward_type_id = i % 2 + 1 })];
        won.quest_result_info.mission_type_list.Add(new() { mission_name = "an aim that was missed", clear_flag = "0" });
        // The number of rewards also decides about the request to a friend: the flag is 1 with
        // three rewards and 0 with eight.
        won.quest_result_info.friend_apply_flag = rewards > 3 ? "0" : "1";
        recorder.Decode = sample.Decode;
        recorder.Step("The server knows of the victory.", 4, () => Answer(UserQuestEndApi.Instance.OnLoadComplete, won));
        foreach (var page in new[] { "The troupe bows.", "Somebody has grown.", "And somebody else.", "There was much to win.", "There was also a friend." })
            recorder.Step(page, 5, () => Tap("OnResultNextView"));
        // Decode is applied to each line that is noted, so it has to be reset, or plain numbers in
        // later cues could turn into field names.
        recorder.Decode = text => text;
    }

    /// <summary>When each page of the explanation comes, what it points at, and what may be tapped meanwhile.</summary>
    static void InTheFirstFight(FightRecorder recorder)
    {
        var fight = Fight();
        // Fight gives 1 here; with 0 the explanation is shown. Only the first wave is kept, so
        // beating it once wins the fight.
        fight.user_info.tutorial_flag = "0";
        fight.battle_step_list.RemoveAt(1);
        recorder.Open("The first fight", fight);
        // Taps on until the explanation has reached the page, and not at all if it is already
        // there. The number of taps isn't fixed, and the loop ends only when they have brought
        // animationNo up to the page.
        void Listen(int page)
        {
            while (BattleSceneManager.Instance.animationNo < page) recorder.Step("Next.", 1, () => Tap("BattleTutorialNext"));
        }

        recorder.Step("It may begin.", 1, () => Tap("BattleTutorialNext"));
        // Four actions share one name, so the last three show only what differs from the first.
        // The fifth brings the explanation of skills.
        for (var turn = 1; turn <= 4; turn++) recorder.Step("A turn.", 3, RunNextAction);
        recorder.Step("What skills are.", 2, RunNextAction);
        Listen(16);
        recorder.Step("The first skill.", 1, () => ReserveSkill(Us[0], 0));
        recorder.Step("It is used.", 5, RunNextAction);
        recorder.Step("How more of them follow.", 2, RunNextAction);
        Listen(19);
        recorder.Step("The second skill.", 1, () => ReserveSkill(Us[1], 0));
        recorder.Step("The third skill.", 1, () => ReserveSkill(Us[2], 0));
        Defeat(Them);
        recorder.Step("The first fight is won.", 8, RunNextAction);
        Listen(23);
        recorder.Step("To the end.", 4, () => Tap("BattleTutorialNext"));
        recorder.Step("The server knows.", 1, () => Answer(UserQuestEndApi.Instance.OnLoadComplete, new UserQuestDto.UserQuestEndInfo
        {
            user_chara_list = [], user_style_list = [], user_eq_list = [],
        }));
    }

    static void ContinueAfterDefeat(FightRecorder recorder)
    {
        var fight = Fight();
        fight.battle_info.continue_flag = "1";
        recorder.Open("A quest in which one can go on", fight);
        recorder.Step("All are struck down.", 3, () => Us.ForEach(member => Hit(member, new() { damageParam = 1000 })));
        recorder.Step("All have fallen.", 3, RunNextAction);
        // During the fight it only opened a question, so people press it out of habit.
        Assert.False(Pointer.Press(Key.Escape));
        recorder.Step("Go on.", 1, () => Tap("OnContinue"));
        // The answer states the money as 5, where 1234 - 10 would give 1224, so a total taken from
        // the answer can be told from one that was worked out.
        var paid = new ApiCommonDto.BaseInfo { user_info = new() { total_money = 5 } };
        recorder.Step("The price is paid.", 5, () => Answer(UserQuestContinueApi.Instance.OnLoadComplete, paid));
        Defeat(Us);
        recorder.Step("All have fallen.", 3, RunNextAction);
        recorder.Step("Enough.", 6, () => Tap("OnGameOver"));
        recorder.Step("The server knows.", 2, () => Answer(UserQuestRetireApi.Instance.OnLoadComplete, new ApiCommonDto.BaseInfo()));
    }

    /// <summary>A fight that is left, lost or won: what is reported of each, and where it leads.</summary>
    static void Ends(FightRecorder recorder, string kind, UserQuestDto.UserQuestStartInfo fight)
    {
        var type = (BattleType)fight.battle_type_id;
        var duel = type is BattleType.BATTLE_PVP or BattleType.BATTLE_RANKUP;
        // With one wave, a single Defeat decides the fight. The same record is opened three times:
        // to leave, to lose and to win.
        fight.battle_step_list = fight.battle_step_list[..1];
        void Open()
        {
            // A fight for the next rank gets 14 seconds to open, which is 420 frames, and the
            // others get 210.
            recorder.Open(kind, fight, type == BattleType.BATTLE_RANKUP ? 14 : 7);
            // In the forest all fighters keep their remaining hit points.
            (Us[0].battleParamater.Hp, Them[0].battleParamater.Hp) = (700, 600);
        }
        void Retired() => recorder.Step("The server knows.", 2, () =>
            Answer(duel ? UserBattleRetireApi.Instance.OnLoadComplete : UserQuestRetireApi.Instance.OnLoadComplete, new ApiCommonDto.BaseInfo()));
        void Decided(bool won)
        {
            // A lost duel brings experience and a reward, too; rankup_flag is 1 only after a won
            // BATTLE_PVP.
            var result = new UserBattleDto.UserBattleEndInfo
            {
                battle_exp = 30, rankup_flag = won && type == BattleType.BATTLE_PVP ? "1" : "0",
                reward_info = new() { reward_type_id = 1, reward_id = "100001", reward_count = 5 },
            };
            recorder.Step(won ? "The duel is won." : "The duel is lost.", 6, () =>
                Answer(type == BattleType.BATTLE_PVP ? UserBattleEndApi.Instance.OnLoadComplete : UserBattleRankupEndApi.Instance.OnLoadComplete, result));
            recorder.Step("On.", 1, () => Tap("つぎへ"));
        }

        Open();
        if (type == BattleType.BATTLE_PVP) recorder.Step("The others have skills, too.", 4, () => Cast(Them[0], Effect(ParamDamage, TargetType.ENEMY, 40)));
        recorder.Step("Leave?", 1, () => Tap("退場"));
        recorder.Step("No.", 1, () => Tap("つづける"));
        recorder.Step("Leave after all.", 1, () => Tap("退場"));
        recorder.Step("Yes.", 1, () => Tap("退場する"));
        Retired();

        Open();
        Defeat(Us);
        recorder.Step("All of the troupe fall.", 10, RunNextAction);
        // A defeat ends in one of three ways: a duel gets its result, an ENDLESS event leads to
        // the same pages as a victory, and other fights are reported as left.
        if (duel) Decided(false);
        else if (fight.event_type_id == (int)QuestEventType.ENDLESS) ShowResults(recorder, 8);
        else Retired();

        Open();
        Defeat(Them);
        recorder.Step("All enemies fall.", 10, RunNextAction);
        if (duel) Decided(true);
        else ShowResults(recorder, 8);
    }

    /// <summary>
    /// One table lists what a player sees change after each event of a fight, what can be tapped then, and what the game sends. Nothing is random, and fighters
    /// only act on a cue.
    /// </summary>
    [Fact]
    public void A_fight_shows_what_happens_and_reports_how_it_ends() => Offscreen.Do(_ =>
    {
        using var recorder = new FightRecorder();
        (ApiCommonDto._questId, ApiCommonDto._totalQuestCount) = ("quest", 7);
        ApiCommonDto._battleToQuestViewType = QuestViewType.EVENT_LIST;
        InAQuest(recorder);
        WithOtherChoices(recorder);
        Skipped(recorder);
        InTheFirstFight(recorder);
        ContinueAfterDefeat(recorder);
        Ends(recorder, "An event in which all grow", Event(QuestEventType.GROW));
        Ends(recorder, "An event without an end", Event(QuestEventType.ENDLESS));
        Ends(recorder, "A floor of the forest", Fight(BattleType.BATTLE_DUNGEON));
        Ends(recorder, "A duel", Fight(BattleType.BATTLE_PVP));
        Ends(recorder, "A fight for the next rank", Fight(BattleType.BATTLE_RANKUP));
        // Compared once at the end, so a difference in one section doesn't keep the later ones
        // from being played.
        RecordedTable.Compare("tests/battle/fights.txt", recorder.Lines);
    });
}
