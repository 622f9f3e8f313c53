/*
 * Ties each kind of goal in the master data to an action that reaches it through game calls, and
 * checks that the server's counters follow. The dictionary is keyed by the counted value of
 * missions and card cells. The first test runs each goal of the missions once between two readings
 * of Progress, then repeats actions until card after card is complete. The second uses a few of
 * the same actions to see when uncollected rewards arrive as presents. Cheats supply materials,
 * and the calls that count are the game's own.
 */
using MirelQuorin.Backend;

namespace MirelQuorin.Tests.Backend;

/// <summary>Does everything that a mission or a card asks for once, through the calls of the game: the server must count each.</summary>
public sealed class GoalTests : ServerFixture
{
    /// <summary>
    /// Teller fights, receives gifts and learns, while Other is the Style that is strengthened and
    /// awakened and whose skill is taught. Weapon is an eq_id, the kind of a piece and not the id
    /// of an owned one.
    /// </summary>
    const string Teller = "01000010", Other = "01000020", Weapon = "1007", Wood = "500001";
    const string FirstActEnd = "10000113", LastScene = "10001000071", HardFight = "11000107", StallFight = "30000204";

    static readonly Master master = Master.Load();
    /// <summary>
    /// Alternating names and values, spread into longer calls; "0" stands for no friend.
    /// </summary>
    static readonly string[] soloParty = ["party_id", "1", "friend_user_id", "0", "friend_style_id", "0"];

    /// <summary>Goals that are reached in a single call, and must then count once.</summary>
    static readonly string[] singleCallGoals = ["win", "story", "intro", "draw", "door", "gift", "floor", "pvp", "awake", "revolution"];

    /// <summary>
    /// A goal that a mission counts and that has no entry here fails the first test at once. Most
    /// entries supply what they use up, so that they can be repeated for cards.
    /// </summary>
    readonly Dictionary<string, Func<Task>> actions;
    /// <summary>
    /// Moves on with each "intro", because reading the same introduction again doesn't count.
    /// </summary>
    int introductions;

    /// <summary>
    /// The actions only run when a test calls them, so they meet whatever state the earlier ones
    /// left.
    /// </summary>
    public GoalTests() => actions = new()
    {
        ["login"] = () => Client.Get<UserHomeDto.UserHomeInfo>("user_home"),
        ["story"] = () => Read("10001000011"),
        ["intro"] = () => Read(master.Quests.Where(quest => quest.chara_id != "").ElementAt(introductions++).story_id),
        ["act"] = () => Read(LastScene),
        ["win"] = () => Win("10000102"),
        ["hard"] = () => Win(HardFight),
        ["medal"] = () => Win(StallFight),
        ["rank"] = () => Repeat(4, () => Win(HardFight)),
        ["door"] = async () =>
        {
            var doors = await Client.Get<UserQuestDto.UserQuestMainInfo>("user_quest_event", "quest_type_id", "4");
            // Not all doors are open, so the first open one is taken. Its first quest has the id
            // of the group with 01 appended.
            await Win(doors.quest_group_list.Find(door => door.open_flag == "1")!.quest_group_id + "01");
        },
        ["skip"] = async () =>
        {
            Server.Cheats.Give("迷兎の懐中時計");
            await Client.Get<UserQuestDto.QuestSkipInfo>("user_quest_skip", ["quest_id", HardFight, .. soloParty, "last_skip_flag", "1"]);
        },
        ["floor"] = async () => await ClearFloor(),
        ["forest"] = async () =>
        {
            // Each round wins one floor and the loop ends with the round that wins the last. A run
            // that "floor" left unfinished is carried on from where it stands.
            while (!await ClearFloor()) { }
        },

        ["pvp"] = async () =>
        {
            var rival = (await Client.Get<UserBattleDto.UserBattleInfo>("user_battle")).battle_user_list[0].user_id;
            await Client.Get<UserQuestDto.UserQuestStartInfo>("user_battle_start", "battle_user_id", rival, "party_id", "1");
            // Retiring is enough: the goal counts a fight that was started, whether or not it was
            // won.
            await Client.Get<ApiRecords.BaseInfo>("user_battle_retire");
        },
        ["royale"] = async () =>
        {
            // Sets the rank before each fight, so that a repeat doesn't depend on how the last one
            // ended.
            Server.Cheats.SetRank(2, 400);
            var fight = await Client.Get<UserQuestDto.UserQuestStartInfo>("user_battle_rankup_start", "party_id", "1");
            await Client.Get<UserBattleDto.UserBattleEndInfo>("user_battle_rankup_end", "battle_user_id", fight.battle_user_info!.user_id, "status", "1");
        },
        ["friend"] = async () =>
        {
            var stranger = (await Client.Get<UserFriendDto.UserFriendInfo>("user_friend_recomend")).friend_list[0].user_id;
            await Client.Get<UserFriendDto.UserFriendInfo>("user_friend_update", "friend_user_id", stranger, "update_type_id", "1");
            // The stranger accepts only at the next visit to the list, so without this call there
            // would be no new friend to count.
            await Client.Get<UserFriendDto.UserFriendInfo>("user_friend");
        },
        ["party"] = async () =>
        {
            // Puts the Style into the party and then sends "0" for the same place, so that a
            // repeat changes the party again.
            foreach (var style in new[] { Teller, "0" })
                await Client.Get<UserPartyDto.UserPartyInfoUpdate>("user_party_update", "party_id", "2", "auto_type_id", "0", "pos_id", "1", "style_id", style);
        },

        ["draw"] = async () =>
        {
            Server.Cheats.Give("ジェム×100");
            await Client.Get<UserGachaDto.UserGachaExec>("user_gacha_exec", "gacha_id", "100022", "gacha_count", "1");
        },
        ["exchange"] = async () =>
        {
            Server.Cheats.Give("屋台の木札×10");
            await Client.Get<UserShopDto.UserShopInfo>("user_shop_buy", "buy_type_id", "2", "shop_id", "120006", "buy_count", "1");
        },
        ["styles"] = () =>
        {
            // Receiving the Style is the goal itself, so no game call follows and a finished task
            // is returned.
            Server.Cheats.Give("化けくらべのたぬき");
            return Task.CompletedTask;
        },

        ["strength"] = () => Raise("user_style_strength", "赤の台本", 1),
        ["lv"] = () => Raise("user_style_strength", "赤の台本", 1),
        ["awake"] = async () =>
        {
            var cost = (await Client.Get<UserStyleDto.UserStyleAwakeInfo>("user_style_awake_info", "style_id", Other)).style_awake_list;
            // The present cap decides which step comes next: the first with a higher max_lv. With
            // a cap of 60 and steps to 60, 70 and 80, it would be the one to 70. The values are
            // strings, and compared as text "100" would come before "90".
            var cap = (await LoadStyles()).style_list.Find(style => style.style_id == Other)!.max_lv;
            await Raise("user_style_awake", "白の型紙", cost.Find(step => int.Parse(step.max_lv) > int.Parse(cap))!.item_count, "awake_count", "1");
        },
        ["revolution"] = async () =>
        {
            Server.Cheats.SetParty(99, Names(Teller));
            await Client.Get<UserStyleDto.UserStyleRevolution>("user_style_revolution", "style_id", Teller);
        },
        ["gift"] = Give,
        ["giftlv"] = () => Repeat(3, Give),
        ["trade"] = Give,
        ["skill"] = async () =>
        {
            Server.Cheats.Give("芸の写し");
            var room = (await LoadStyles()).style_list;
            // Read afresh on each call, so that a skill Teller already has isn't chosen. First
            // throws when Other has no open skill of type 1 left to teach.
            var known = room.Find(style => style.style_id == Teller)!.skill_list.ConvertAll(skill => skill.skill_id);
            var lesson = room.Find(style => style.style_id == Other)!.skill_list.First(skill => skill is { skill_type_id: 1, open_flag: "1" }
                && !known.Contains(skill.skill_id));
            await Client.Get<UserStyleDto.UserStyleSkillInfo>(
                "user_style_skill", "style_id", Teller, "set_style_id", Other, "user_style_id", "0", "skill_id", lesson.skill_id);
        },
        ["orb"] = async () =>
        {
            Server.Cheats.Give("手拍子の宝珠");
            // Loaded after the gift, because the new orb is taken from the end of user_orb_list.
            var room = await LoadStyles();
            var skill = room.style_list.Find(style => style.style_id == Teller)!.skill_list.First(skill => skill.orb_display_flag == "1");
            await Client.Get<UserOrbDto.UserOrbSkillInfo>("user_orb_skill", "style_id", Teller,
                "skill_id", skill.skill_id, "user_orb_id", room.user_orb_list[^1].user_orb_id);
        },
        ["equip"] = () => Client.Get<UserStyleDto.UserStyleEqInfo>("user_style_eq", "style_id", Teller, "edit_type_id", "2"),
        ["eqstrength"] = () => RaiseEquipment("user_eq_strength", "とぎ砂"),
        ["raise"] = () => RaiseEquipment("user_eq_strength", "とぎ砂"),
        ["eqawake"] = () => RaiseEquipment("user_eq_awake", "消えない火花"),

        // These follow from the other missions.
        ["daily"] = () => Task.CompletedTask,
        ["weekly"] = () => Task.CompletedTask,
    };

    /// <summary>
    /// Runs the actions one after another, since each builds on the state the last one left; with 0
    /// nothing happens.
    /// </summary>
    static async Task Repeat(int times, Func<Task> action)
    {
        for (var i = 0; i < times; i++) await action();
    }

    async Task Read(string story) => await Client.Get<UserStoryDto.UserStoryInfo>("user_story", "story_id", story);

    /// <summary>
    /// The party parameter adds further names and values to the start call. Only the forest needs
    /// it, for formation and Styles.
    /// </summary>
    async Task Win(string quest, params string[] party)
    {
        // Refills stamina before each fight, so that a long series of wins can't stop for lack of
        // it.
        Server.Cheats.Give("灯り油・大");
        await Client.Get<UserQuestDto.UserStamina>("user_stamina", "item_id", CommonConstants.ITEM_STAMINA_L_ID, "item_count", "1");
        await Client.Get<UserQuestDto.UserQuestStartInfo>("user_quest_start", ["quest_id", quest, .. soloParty, .. party]);
        var log = Json.Write(new BattleRecords.BattleLog { alive_count = 5, clear_time = 1 });
        // One HP is enough to keep Teller alive. In the forest this value carries over, and with 0
        // the next floor would be refused.
        var left = Json.Write(new List<BattleRecords.BattleParamLog> { new() { style_id = Teller, hp = 1 } });
        await Client.Get<UserQuestDto.UserQuestEndInfo>("user_quest_end", "quest_id", quest, "battle_info", log, "param_list", left);
    }

    /// <summary>Wins the next floor. Returns whether it was the last one.</summary>
    async Task<bool> ClearFloor()
    {
        // Called for each floor and not only for the first: while a run is going on, the same call
        // returns it.
        var run = await Client.Get<UserQuestDto.UserDungeonInfo>("user_quest_dungeon_start", "quest_group_id", Wood);
        var party = Json.Write(new List<StyleEntity.QuestStylePosInfo> { new() { style_id = Teller, pos_id = 1 } });
        await Win(run.quest_list.Find(floor => floor.status == (int)QuestStatus.NEW)!.quest_id,
            "formation_id", run.formation_list[0].formation_id, "style_ids", party);
        // The result flag is "1" only in the look that follows the last floor. That look also ends
        // the run, so the next call of this method begins a new one.
        return (await Client.Get<UserQuestDto.UserDungeonInfo>("user_quest_dungeon")).result_flag == "1";
    }

    Task<UserStyleDto.LocalStyleInfo> LoadStyles() => Client.Get<UserStyleDto.LocalStyleInfo>("user_style");

    /// <summary>
    /// Gives the material and gold first, because the bill is built from the player's own item
    /// list, where the material has to be found by name. What a single call needs in addition, such
    /// as awake_count, comes in through more.
    /// </summary>
    async Task Raise(string call, string material, int count, params string[] more)
    {
        Server.Cheats.Give($"{material}×{count}, GOLD×10000");
        var bill = (await LoadStyles()).item_list!.Find(item => item.item_name == material)!.Of(count);
        await Client.Get<UserStyleDto.UserStyleUpdateInfo>(call, ["style_id", Other, "item_list", Json.Write(new[] { bill }), .. more]);
    }

    async Task Give()
    {
        Server.Cheats.Give("つづきのある絵本");
        // This 500001 is the id of an item. It has the same digits as Wood, which is a quest
        // group, but the two have nothing to do with each other.
        await Client.Get<UserStyleDto.UserStyleUpdateInfo>("user_style_gift", "style_id", Teller, "item_id", "500001");
    }

    async Task RaiseEquipment(string call, string material)
    {
        Server.Cheats.Give(material + ", GOLD×10000");
        var room = await LoadStyles();
        // The call wants the id of the owned piece, so it is looked up by its kind; a piece of the
        // kind Weapon must be owned by then. The empty user_eq_ids means that no other equipment
        // is used up.
        await Client.Get<UserEqDto.UserEqUpdateInfo>(call, "user_eq_id", room.eq_list.Find(piece => piece.eq_id == Weapon)!.user_eq_id,
            "user_eq_ids", "[]", "item_ids", Json.Write(new[] { room.item_list!.Find(item => item.item_name == material)!.item_id }));
    }

    [Fact]
    public async Task Every_goal_counts_when_it_is_reached_and_all_cards_can_be_completed()
    {
        // Comes before any play, so that a new kind of mission is reported by name and not as a
        // missing key halfway through.
        var untried = master.Missions.Select(mission => mission.counted).Except(actions.Keys).ToList();
        Assert.True(untried.Count == 0, $"Add to the dictionary of actions how a player reaches: {string.Join(", ", untried)}");
        await Client.Begin();
        Server.Cheats.Open(StallFight);
        Server.Cheats.Open(FirstActEnd);
        Server.Cheats.Open(HardFight);
        Server.Cheats.Give($"{Names(Other)}, 三日月の弓");
        // A new week, so that nothing of the first evening counts any more.
        Server.Cheats.Pass("8d");

        var before = await Progress();
        // Opening the missions counts as a login.
        Assert.All(master.Missions.Where(mission => mission.counted == "login"), mission => Assert.Equal(1, before[mission.mission_id]));
        // Logins are left out because they stand at 1 already and can't rise again on this day.
        var missions = master.Missions.Where(mission => mission.counted != "login").ToList();
        foreach (var goal in missions.Select(mission => mission.counted).Distinct())
        {
            // Read directly before the action, so that what earlier goals added on the side isn't
            // taken for its gain.
            var last = await Progress();
            await actions[goal]();
            // The goal is part of both tuples only so that a failure names it.
            if (singleCallGoals.Contains(goal)) Assert.Equal((goal, 1), (goal, CountGain(last, await Progress(), goal)));
        }
        var after = await Progress();
        // Covers the daily and weekly goals as well. Their actions do nothing, so they can only
        // have risen through the other missions.
        Assert.All(missions,
            mission => Assert.True(after[mission.mission_id] > before[mission.mission_id], $"{mission.mission_id} {mission.mission_name}: {mission.counted}"));
        var reached = (await Client.Get<UserMissionDto.UserMissionInfo>("user_mission")).mission_type_list.SelectMany(type => type.mission_list)
            .Where(mission => mission.mission_count >= mission.complete_count).ToList();
        Assert.NotEmpty(reached);
        // No reward has been collected in this test, so what is complete must be waiting to be
        // received.
        Assert.All(reached, mission => Assert.Equal((int)MissionStatus.RECEIVE, mission.mission_status));
        // The first introduction was read above, when introductions was still 0. Reading it once
        // more must leave the count as it is.
        await Read(master.Quests.First(quest => quest.chara_id != "").story_id);
        Assert.Equal(0, CountGain(after, await Progress(), "intro"));

        // GroupBy keeps the order of the master data, and the cards must come up in that order.
        // After the actions for a card, the panel must show that card with all cells done, and a
        // round later it must have moved on.
        foreach (var card in master.PanelCells.GroupBy(cell => cell.panel_mission_id))
        {
            // Cells counted as "cell" depend on the other cells of the card, so there is no action
            // for them.
            foreach (var cell in card.Where(cell => cell.counted != "cell")) await Repeat(cell.complete_count, actions[cell.counted]);
            var shown = await Client.Get<UserMissionDto.UserPanelMissionInfo>("user_mission_panel");
            Assert.Equal(card.Key, shown.panel_mission_id);
            // Pairs cells by position, so the server has to list them in the order of the master
            // data.
            Assert.All(shown.mission_list.Zip(card),
                pair => Assert.True(pair.First.status == "3", $"{pair.Second.cell_id} {pair.Second.text}: {pair.Second.counted}"));
        }
    }

    /// <summary>Rewards that weren't collected by the end of the day or the week are sent as presents. Collected ones aren't sent again.</summary>
    [Fact]
    public async Task Rewards_that_were_not_collected_in_time_are_sent_as_presents()
    {
        await Client.Begin();
        await actions["login"]();
        await actions["story"]();
        await actions["win"]();
        // Of the missions done so far only 1004 is collected, so its reward must be missing from
        // the presents tomorrow.
        await Client.Get<UserMissionDto.UserMissionReward>("user_mission_reward", "mission_type_id", "1", "mission_ids", Json.Write(new[] { "1004" }));
        Assert.Empty(await Sent("デイリーミッション"));
        Clock.Pass(TimeSpan.FromDays(1));
        var sent = await Sent("デイリーミッション");
        // The rewards for a win, the login, a draw, and for four missions.
        var due = Worth("1001", "1003", "1006", "1007");
        Assert.All(due, thing => Assert.Contains(thing, sent));
        // A thing that 1004 and the missions due give in the same amount was rightly sent, so
        // Except removes it from the check.
        Assert.All(Worth("1004").Except(due), thing => Assert.DoesNotContain(thing, sent));

        // Logins from Wednesday to Friday; the rewards are there on Monday.
        for (var day = 0; day < 2; day++)
        {
            // With the login at the start these make three days. The clock then stands on
            // Saturday, when nothing weekly may have been sent.
            await actions["login"]();
            Clock.Pass(TimeSpan.FromDays(1));
        }
        Assert.Empty(await Sent("ウィークリーミッション"));
        Clock.Pass(TimeSpan.FromDays(2));
        // Compares the whole list and not single entries, so no other weekly present may have
        // come.
        Assert.Equal(Worth("2001"), await Sent("ウィークリーミッション"));

        // Leaves out rewards that are drawn at random.
        static List<string> Worth(params string[] missions) =>
        [
            .. missions.SelectMany(id => master.Missions[id].rewards).Where(reward => reward.Choices.Count == 1)
                .GroupBy(reward => reward.Choices[0].Name, reward => reward.Count)
                .Select(same => $"{same.Key}×{same.Sum()}").Order(StringComparer.Ordinal),
        ];

        // Sorts in the same ordinal order as Worth, so that the two lists can be compared
        // directly.
        async Task<List<string>> Sent(string title) =>
        [
            .. (await Client.Get<UserPresentDto.UserPresentInfo>("user_present")).present_type_list[0].present_list
                .Where(present => present.title == title).Select(present => $"{present.item_name}×{present.reward_count}").Order(StringComparer.Ordinal),
        ];
    }

    /// <summary>
    /// Several missions may count the same goal with different targets. The largest gain is taken,
    /// so a result of 1 means that none counted the action twice. At least one mission must have
    /// the goal, since Max throws on an empty sequence.
    /// </summary>
    static int CountGain(Dictionary<string, int> before, Dictionary<string, int> after, string goal) =>
        master.Missions.Where(mission => mission.counted == goal).Max(mission => after[mission.mission_id] - before[mission.mission_id]);

    /// <summary>
    /// Asking for the missions counts as a login, so a reading can change what it reads. A
    /// mission_id that appeared under two types would make ToDictionary throw.
    /// </summary>
    async Task<Dictionary<string, int>> Progress() => (await Client.Get<UserMissionDto.UserMissionInfo>("user_mission"))
        .mission_type_list.SelectMany(type => type.mission_list).ToDictionary(mission => mission.mission_id, mission => mission.mission_count);
}
