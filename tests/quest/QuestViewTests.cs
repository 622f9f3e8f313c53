/*
 * Plays the quest scene with prepared server answers and checks what the player would see or could
 * do. Enter fills the static fields of ApiCommonDto and the player's settings, loads the scene,
 * waits for QuestStoryView and then runs the test's body inside GameScreens.Play. The bodies call
 * the views directly or hand an answer to an api's OnLoadComplete, then read ApiCommonDto, labels
 * and buttons. As this state is static and is read while the scene opens, it has to be set before
 * the load. The tests of the skip log and of the event's stage do without the scene, and the last
 * test drives a whole session.
 */
using Engine;

namespace MirelQuorin.Tests;

public class QuestViewTests
{
    /// <summary>
    /// The costs made here are the ones that the skip tests calculate with: 4 stamina and 2 skip
    /// items a run. Only a quest with status CLEAR gets a clear_count of 1. The story_id differs
    /// from the quest_id, so that a test can tell which of the two was remembered.
    /// </summary>
    static UserQuestDto.QuestInfo Quest(string id, QuestStatus status, int missions = 0) => new()
    {
        quest_id = id, quest_no = id, quest_name = "", stamina = "4", stamina_item_id = CommonConstants.ITEM_STAMINA_ID, status = (int)status,
        quest_mission_count = missions, story_flag = "0", clear_count = status == QuestStatus.CLEAR ? 1 : 0, skip_open_count = 1, skip_item_cost = 2,
        story_id = "story " + id, quest_reward_list = [], friend_style_list = [],
    };

    /// <summary>
    /// The style id is built from the character's, so "02" gives "02000010". The character matters
    /// for the choice of supporters: one whose character is in the party already is left out.
    /// </summary>
    static UserInfoEntity.FriendInfo Friend(string id, string chara) => new()
    {
        user_id = id, user_name = id, friend_chara_id = chara,
        style_info = new() { style_id = chara + "000010", chara_id = chara, lv = "1", total_score = "10", total_param_info = new(), skill_list = [] },
    };

    /// <summary>
    /// Builds an answer with two parties. Party "1" is empty and can't fight; party "2" has the
    /// single character "02" and three supporters, of whom "double" brings the same character.
    /// Tests choose between them by their index in this list, 0 or 1. The quests are passed on as
    /// the same list, so later changes to them are seen in the answer too.
    /// </summary>
    static UserQuestDto.UserQuestInfo Told(List<UserQuestDto.QuestInfo> quests) => new()
    {
        quest_type_id = 1, quest_group_id = "100001", quest_group_name = "幕", image_id = "", image_sub_folder = "0", quest_list = quests,
        user_info = new() { stamina = 10, icon_image_id = "", icon_chara_id = "" }, event_item_list = [], max_skip_count = "",
        style_list = [], mission_count_info = new() { point_list = [1, 2], max_count = 0 },
        party_list =
        [
            new() { party_id = "1", formation_name = "", total_score = "0", party_style_list = [], friend_style_list = [] },
            new()
            {
                party_id = "2", formation_name = "", total_score = "5", party_style_list = [new() { chara_id = "02" }],
                friend_style_list = [Friend("double", "02"), Friend("first", "03"), Friend("second", "04")],
            },
        ],
    };

    /// <summary>Opens the scene with earlier answers of the server; calls fail at once.</summary>
    /// <param name="remember">Sets where the player was last.</param>
    static void Enter(QuestViewType view, List<UserQuestDto.QuestInfo> quests, Action test, Action<Settings>? remember = null) => GameScreens.Play(_ =>
    {
        // The settings come first because the scene takes the last stage and the last party from
        // them while it opens. The line after this one reads quests[0], so a test has to pass at
        // least one quest.
        remember?.Invoke(Settings.Player);
        (ApiCommonDto._questViewType, ApiCommonDto._questTypeId, ApiCommonDto._questGroupId, ApiCommonDto._questId) = (view, 1, "100001", quests[0].quest_id);
        ApiCommonDto.userQuestInfo = Told(quests);
        // Five items at 2 a run pay for two runs, and one is left over.
        ApiCommonDto.userItemList = [new() { item_id = CommonConstants.QUEST_SKIP_ITEM_ID, item_count = 5 }];
        // The way back is static, so entries of an earlier test would otherwise still be in it.
        NextSceneManager._beforeSceneList = [];
        Stage.Load(Scenes.Quest);
        Assert.True(GameScreens.WaitFor(() => QuestStoryView.Exists));
        Simulation.Pass();
        test();
    });

    /// <summary>
    /// Searches the whole scene by the object's name. A wrong name ends in a null reference instead
    /// of a failed assertion.
    /// </summary>
    static T Part<T>(string name) where T : class => Stage.Scene.Find(name)!.Get<T>()!;

    /// <summary>
    /// The rows give the remembered id, the number of the last open stage and the stage expected. A
    /// remembered "9" doesn't exist, so the last open stage is taken. "story 1" is the story_id of
    /// quest "1" and leads there as well. With 0 no stage is open, and the first one is chosen
    /// although it can't be entered.
    /// </summary>
    [Theory]
    [InlineData("", 2, "2")]
    [InlineData("1", 2, "1")]
    [InlineData("9", 2, "2")]
    [InlineData("story 1", 2, "1")]
    [InlineData("", 0, "1")]
    public void The_road_begins_at_the_last_open_stage_or_where_the_player_was(string latest, int open, string chosen)
    {
        // With open = 2 the three stages become CLEAR, NEW and NO_OPEN; with 0 all three are
        // NO_OPEN.
        List<UserQuestDto.QuestInfo> quests =
            [.. Enumerable.Range(1, 3).Select(i => Quest($"{i}", i > open ? QuestStatus.NO_OPEN : i == open ? QuestStatus.NEW : QuestStatus.CLEAR))];
        Enter(QuestViewType.STORY, quests, () =>
        {
            // Enter has set this to "1", so the rows that expect "2" prove that the scene itself
            // moved the choice.
            Assert.Equal(chosen, ApiCommonDto._questId);
            Assert.Equal(open > 0, Part<Button>("_StorySubmitButton").Enabled);
        }, settings => settings.Set(PrefsConstants.QUEST_LATEST_ID, latest));
    }

    /// <summary>Its ring is still fading out.</summary>
    [Fact]
    public void A_stage_can_be_chosen_again_at_once() => Enter(QuestViewType.STORY, [Quest("1", QuestStatus.CLEAR), Quest("2", QuestStatus.NEW)], () =>
    {
        Simulation.Pass(1);
        var stages = Stage.Scene.FindAll<QuestStoryItem>().ToList();
        // No time passes between the two calls. The second one thus picks a stage while the change
        // to the first is still being shown, and the choice must follow without a wait.
        foreach (var stage in new[] { 0, 1 })
        {
            stages[stage].OnButtonSubmit();
            Assert.Equal($"{stage + 1}", ApiCommonDto._questId);
        }
    });

    /// <summary>
    /// The deck is an index into party_list, counted from 0, not a party_id: 1 means party "2".
    /// Index 9 lies behind the end and leads to the last party. The button depends on the party,
    /// and the empty one can't go on.
    /// </summary>
    [Theory]
    [InlineData(0, "1", false)]
    [InlineData(1, "2", true)]
    [InlineData(9, "2", true)]
    public void The_party_in_the_middle_is_the_one_that_fights(int deck, string party, bool ready) =>
        Enter(QuestViewType.PARTY_LIST, [Quest("1", QuestStatus.NEW)],
            () => Assert.Equal((party, ready), (ApiCommonDto._partyId, Part<Button>("_SupportSelectButton").Enabled)),
            settings => settings.Set(PrefsConstants.QUEST_DECK_ID, deck));

    /// <summary>Supporters who are in the party already aren't offered. The first one who is offered joins, unless the player sends them away.</summary>
    [Fact]
    public void Friends_are_chosen_changed_and_sent_away() =>
        Enter(QuestViewType.PARTY_LIST, [Quest("1", QuestStatus.CLEAR, 1)], () =>
        {
            var view = QuestStoryView.Instance;
            view.OnButtonPartyListSubmit();
            // "double" is missing because its character "02" is already in party "2". The others
            // keep the order of the answer.
            Assert.Equal(["first", "second"], Stage.Scene.FindAll<QuestSupportItem>().Select(item => item.UserID));
            // Read before any tap, which shows that the first supporter on offer is taken without
            // the player's doing.
            var chosen = new List<string?> { view.GetCurrentSelectSupportInfo()?.user_id };
            // A tap on another supporter changes the choice, and a second tap on the same one
            // clears it. So the taps lead from "first" to "second", then to nobody, then to
            // "first" again.
            foreach (var tap in new[] { "second", "second", "first" })
            {
                view.UpdateSelectSupport(tap);
                chosen.Add(view.GetCurrentSelectSupportInfo()?.user_id);
            }
            Assert.Equal(["first", "second", null, "first"], chosen);
        }, settings => settings.Set(PrefsConstants.QUEST_DECK_ID, 1));

    /// <summary>A full update of the scene follows when the party screen is closed, but its answer can take long.</summary>
    [Fact]
    public void A_party_that_is_changed_during_the_choice_is_shown_at_once() =>
        Enter(QuestViewType.PARTY_LIST, [Quest("1", QuestStatus.NEW)], () =>
        {
            // Without this check the False further down would prove nothing, as the button could
            // have been off from the start.
            Assert.True(Part<Button>("_SupportSelectButton").Enabled);
            CommonView.Instance.OnParty();
            ApiCommonDto.userPartyInfo = new()
            {
                party_list = [new() { party_id = "1" }, new() { party_id = "2" }], formation_list = [], chara_list = [], style_list = [], eq_list = [],
            };
            // The party that is on show, now without members and with a score of 0.
            var emptied = new UserPartyDto.UserPartyInfoUpdate { party_info = new() { party_id = "2", total_score = "0", party_style_list = [] } };
            // Stands for the server's reply to the change. No new quest info is delivered in this
            // test, so whatever changes in the quest scene has to come from this answer.
            UserPartyUpdateApi.Instance.OnLoadComplete(true, new() { error_code = "0", data = Json.Write(emptied) });
            Assert.False(Part<Button>("_SupportSelectButton").Enabled);
            // The update brings no supporters, so those of the quest info have to be kept when the
            // party is replaced. "double" is among them because only the display leaves it out,
            // not the data.
            Assert.Equal(["double", "first", "second"], ApiCommonDto.userQuestInfo!.party_list[1].friend_style_list.Select(friend => friend.user_id));
        }, settings => settings.Set(PrefsConstants.QUEST_DECK_ID, 1));

    /// <summary>The button that begins the fight appears where the player has clicked before, perhaps since the results of the last one.</summary>
    [Fact]
    public void Quick_clicks_begin_no_fight() => Enter(QuestViewType.PARTY_LIST, [Quest("1", QuestStatus.NEW)], () =>
    {
        Simulation.Pass(1);
        // The test asks the pointer about a place on the screen, because it's the place that
        // refuses clicks for a while; the button itself may be enabled.
        var place = Part<Button>("_SupportSelectButton").Object.Middle;
        for (var i = 0; i < 2; i++)
        {
            Simulation.Tap(place);
            Simulation.Pass(.3f);
        }
        // The first tap is .6 seconds ago here, but the second only .3, and the place still
        // refuses.
        Assert.False(Pointer.Accepts(place));
        Simulation.Pass(.3f);
        // Now .6 seconds have passed since the last tap, so the wait is over. A new waiting time
        // has to stay between .3 and .6 seconds for both checks to hold.
        Assert.True(Pointer.Accepts(place));
    }, settings => settings.Set(PrefsConstants.QUEST_DECK_ID, 1));

    /// <summary>With 10 stamina at 4 a run, and 5 watches at 2 a run.</summary>
    [Theory]
    [InlineData("", 0, "0", false)]
    [InlineData("", 2, "2", true)]
    [InlineData("", 3, "3", false)]
    [InlineData("1", 2, "1", true)]
    [InlineData("", 40, "10", false)]
    public void Only_runs_that_can_be_paid_for_begin(string most, int wanted, string shown, bool can) =>
        Enter(QuestViewType.PARTY_LIST, [Quest("1", QuestStatus.CLEAR, 1)], () =>
    {
        // The limit is a text. Empty sets none, while "1" holds the count at 1 though two runs are
        // wanted. It has to be there before Init and the counting.
        ApiCommonDto.userQuestInfo!.max_skip_count = most;
        QuestSkipView.Instance.Show();
        QuestSkipView.Instance.Init();
        // Counts as a held button does.
        for (var i = 0; i < wanted * 2; i++) QuestSkipView.Instance.CountRefresh(.5f);
        // Two calls of half a second make one run. Two runs cost 8 stamina and 4 items, which the
        // player has; three would cost 12 and 6, so the number is shown but the button is off.
        // It's off at 0 runs too. Forty wanted runs stop at 10.
        Assert.Equal((shown, can), (Part<Label>("_runCountText").Text, Part<Button>("_desideButton").Enabled));
        // Releasing the button in the middle of a run adds nothing that the next tap would have to undo.
        QuestSkipView.Instance.CountRefresh(.7f);
        QuestSkipView.Instance.CountRefresh(-1);
        // A shown "2" becomes 1 and "10" becomes 9, as if the .7 had never been counted. "0" stays
        // 0, because the count doesn't go below zero.
        Assert.Equal($"{Math.Max(0, int.Parse(shown) - 1)}", Part<Label>("_runCountText").Text);
    });

    /// <summary>The parties' own screen was opened meanwhile, and closed with another party.</summary>
    [Fact]
    public void Skipped_fights_use_the_party_that_is_shown() => Enter(QuestViewType.PARTY_LIST, [Quest("1", QuestStatus.CLEAR, 1)], () =>
    {
        // Goes on with party "2", the one on show, and thereby takes "first" as its supporter.
        QuestStoryView.Instance.OnButtonPartyListSubmit();
        // Does what the parties' own screen would leave behind: another party in the shared field,
        // while the quest view still shows party "2".
        ApiCommonDto._partyId = "1";
        QuestSkipView.Instance.Show();
        QuestSkipView.Instance.Init();
        // One run has to be counted first, since nothing can be decided at 0.
        QuestSkipView.Instance.CountRefresh(1);
        QuestSkipView.Instance.OnDecideButton();
        // The decision has to write the shown party back before the fights are asked for, or party
        // "1" would fight with a supporter who was chosen for party "2".
        Assert.Equal(("2", "first"), (ApiCommonDto._partyId, ApiCommonDto._friendUserId));
        // The counter begins with none done of the one run that was wanted.
        Assert.Equal("0<size=44>/1</size>", Part<Label>("_skipCountText").Text);
    }, settings => settings.Set(PrefsConstants.QUEST_DECK_ID, 1));

    /// <summary>A run needs 4 stamina. The player has 3, and gets one more while the window is minimised.</summary>
    [Fact]
    public void Stamina_refills_while_the_window_is_minimised() => Enter(QuestViewType.PARTY_LIST, [Quest("1", QuestStatus.CLEAR, 1)], () =>
    {
        // The four values below belong together. From 3 to 50 points 47 are missing: the next
        // comes after 1 second and the other 46 after 180 seconds each, which makes 1 + 46 * 180 =
        // 8281.
        var quests = ApiCommonDto.userQuestInfo!;
        (quests.user_info.stamina, quests.user_info.stamina_max, quests.user_info.stamina_time, quests.user_info.stamina_full_time) = (3, 50, 1, 8281);
        QuestSkipView.Instance.Show();
        QuestSkipView.Instance.Init();
        QuestSkipView.Instance.CountRefresh(1);
        // Takes the stamina over as the starting point of the refill, so it has to follow the new
        // values and precede the display.
        Possessions.Update(quests, false);
        CommonView.Instance.ShowPossessions();
        // One point short of a run: the value is shown in the warning colour and the button is
        // off.
        Assert.Equal((3, "3", true, false), Lamp());
        // The changed clock below reads this variable at each call, so raising it later moves the
        // time on without a new source. The old source is kept, as it's still asked and must be
        // put back.
        var (clock, away) = (ServerClock.Source, 1);
        // The clock is exchanged between the two calls, so the missing second lies wholly within
        // the pause and has to be made up for on the return.
        Frame.Pause(true);
        ServerClock.Source = () => clock().AddSeconds(away);
        Frame.Pause(false);
        Assert.Equal((4, "4", false, true), Lamp());
        // The game isn't notified when its machine has slept.
        away += 3600;
        // No pause was reported this time, so this call has to count the points by the clock
        // itself.
        CommonView.Instance.ShowPossessions();
        // The source is static. It's put back before the last check, so that a failure there
        // doesn't leave other tests with a shifted clock.
        ServerClock.Source = clock;
        // 3601 seconds have passed since the start: 1 for the first point and 20 * 180 for twenty
        // more, so 3 + 21 = 24.
        Assert.Equal((24, "24", false, true), Lamp());

        (int Points, string Told, bool IsDear, bool CanRun) Lamp() => (quests.user_info.stamina,
            CommonView.Instance.GetHeader()!.Object.Find("_Stamina")!.Get<Label>()!.Text,
            Part<Label>("_StaminaValue").Color == Rgba.Parse(CommonConstants.COLORCODE_DARKRED), Part<Button>("_desideButton").Enabled);
    });

    /// <summary>
    /// The rows name the view at the time of the request, the flag for a new map, the view
    /// afterwards and the beginning of the popup's text. From the map and the choice of types the
    /// answer leads on to the story, but a player in the party list stays there. With the flag "1"
    /// the name of the next map is announced.
    /// </summary>
    [Theory]
    [InlineData(QuestViewType.MAP, "0", QuestViewType.STORY, "")]
    [InlineData(QuestViewType.QUEST_TYPE_SELECT, "0", QuestViewType.STORY, "")]
    [InlineData(QuestViewType.PARTY_LIST, "0", QuestViewType.PARTY_LIST, "")]
    [InlineData(QuestViewType.STORY, "1", QuestViewType.STORY, "つぎの幕")]
    public void Quests_open_where_they_were_asked_for(QuestViewType from, string nextMap, QuestViewType to, string said) =>
        Enter(from, [Quest("1", QuestStatus.NEW)], () =>
        {
            (ApiCommonDto._questTypeId, ApiCommonDto._nextMapFlag, ApiCommonDto._nextMapText) = (1, nextMap, "つぎの幕");
            // The request goes first, as in the game; the answer is then handed in by the test in
            // place of the server's.
            UserQuestApi.Instance.PostData("1", "100001");
            UserQuestApi.Instance.OnLoadComplete(true, new() { error_code = "0", data = Json.Write(Told([Quest("7", QuestStatus.NEW)])) });
            // Quest "7" appears only in the new answer, so finding it proves that the old list
            // with "1" was replaced.
            Assert.Equal((to, "7"), (ApiCommonDto._questViewType, ApiCommonDto.userQuestInfo!.quest_list[0].quest_id));
            Assert.StartsWith(said, SystemPopup.Instance.Object.Find("_BodyText")!.Get<Label>()!.Text);
        });

    /// <summary>Nothing opens before the answer has arrived, and all other entries still work.</summary>
    [Fact]
    public void An_event_that_cannot_be_loaded_blocks_no_other_entry() => Enter(QuestViewType.QUEST_TYPE_SELECT, [Quest("1", QuestStatus.NEW)], () =>
    {
        ApiCommonDto.userQuestMainInfo = new() { quest_group_list = [] };
        QuestTypeSelectView.Instance.OpenType(QuestType.EVENT, "300001");
        // The event's answer fails, and the error is then closed with CallbackError. Both steps
        // are needed to end the request as the game would.
        UserQuestApi.Instance.OnLoadComplete(false, null);
        UserQuestApi.Instance.CallbackError();
        // The story is opened below without a group of its own, so the remembered one is set here.
        Settings.Player.Set(PrefsConstants.QUEST_GROUP_ID, "100001");
        QuestTypeSelectView.Instance.OpenType(QuestType.STORY, "");
        UserQuestApi.Instance.OnLoadComplete(true, new() { error_code = "0", data = Json.Write(Told([Quest("1", QuestStatus.NEW)])) });
        // This answer has to count for the story. If the failed event were still waiting, it could
        // claim the answer or hold the entry back.
        Assert.Equal(QuestViewType.STORY, ApiCommonDto._questViewType);
    });

    /// <summary>Since the page was opened, the season has ended, or others have overtaken the player.</summary>
    [Fact]
    public void The_event_page_shows_the_place_from_the_ranking() => Enter(QuestViewType.LANDING_PAGE, [Quest("1", QuestStatus.NEW)], () =>
    {
        // Points are a hundred times the place, so a label that shows a wrong entry is recognised
        // by its number: place 7 has 700 points.
        static UserQuestDto.RankingUserInfo At(int place) => new() { rank_no = place, point = place * 100, user_name = "", style_id = "", chara_id = "" };
        var ranking = new UserQuestDto.UserBattleRankingInfo
        {
            my_ranking_info = At(7), first_my_ranking_info = At(8), second_my_ranking_info = At(0), ranking_list = [], item_id = "", point_name = "",
        };
        // The page is already open with its older numbers. The ranking is asked for by its popup,
        // yet the labels checked below are those of the page.
        QuestSceneManager.Instance.ShowEventRankingPopupPanel(1, "100001");
        UserQuestEventRankingApi.Instance.OnLoadComplete(true, new() { error_code = "0", data = Json.Write(ranking) });
        // Place 0 means that the player has none, and is written as a dash, while the points still
        // appear as "0".
        Assert.Equal(["7位", "700", "8位", "800", " - 位", "0"], new[]
        {
            "_TotalRankingNumText", "_TotalPointText", "_FirstRankingNumText", "_FirstPointText", "_SecondRankingNumText", "_SecondPointText",
        }.Select(name => Part<Label>(name).Text));
    });

    /// <summary>The doors move away before the quests behind one of them are shown. Who goes back meanwhile sees the doors again.</summary>
    [Theory]
    [InlineData(.1f)]
    [InlineData(.5f)]
    [InlineData(1)]
    public void The_doors_return_whenever_the_player_goes_back(float seconds) => Enter(QuestViewType.QUEST_TYPE_SELECT, [Quest("1", QuestStatus.NEW)], () =>
    {
        ApiCommonDto.userQuestMainInfo = new()
        {
            quest_group_list = [new() { quest_type_id = (int)QuestType.DAILY, quest_group_id = "200001", open_flag = "1", open_schedule = "" }],
        };
        QuestSceneManager.Instance.OpenView(QuestViewType.DAILY_GROUPLIST);
        QuestDailyView.Instance.OpenQuestList();
        // The three times stop the doors at different moments, from just after the start to a full
        // second, so going back has to work from any of these states.
        Simulation.Pass(seconds);
        QuestDailyView.Instance.OnButtonBack();
        Simulation.Pass(1);
        var doors = QuestDailyView.Instance.Object;
        // The default position is the panel's place at rest. A movement that went on after the way
        // back would show up here as another position or as a visible list.
        Assert.Equal((default, false), (doors.Find("_QuestGroupPanel")!.Position, doors.Find("_QuestListMove")!.Shown));
    });

    /// <summary>The first event's list is scrolled. When the second one is opened, the server hasn't answered yet.</summary>
    [Fact]
    public void An_event_shows_nothing_of_the_last_one() =>
        Enter(QuestViewType.QUEST_TYPE_SELECT, [.. Enumerable.Range(1, 9).Select(i => Quest($"{i}", QuestStatus.NEW))], () =>
    {
        // Only the first event gets an archive, so its background can be loaded.
        EditorStage.CopyContent("50/quest/300001_quest.aba");
        var info = ApiCommonDto.userQuestInfo!;
        (info.quest_type_id, ApiCommonDto._eventGroupId) = ((int)QuestType.EVENT, (int)EventUse.QUEST);
        // The quests must have the same use as the event group chosen above to be listed. There
        // are nine, enough to make the list scroll.
        foreach (var quest in info.quest_list) quest.event_group_id = (int)EventUse.QUEST;
        info.quest_group_id = ApiCommonDto._questGroupId = "300001";
        var view = Stage.Scene.Find<QuestEventView>()!;
        var (background, list) = (Part<Image>("_Background"), view.Object.Find("_QuestListScrollView")!.Get<Scroll>()!);
        QuestSceneManager.Instance.OpenView(QuestViewType.EVENT_LIST);
        // The list is filled over several frames. Before it reaches beyond 300, the offset set
        // below couldn't be kept.
        Assert.True(GameScreens.WaitFor(() => list.Reach.Y > 300));
        Assert.NotNull(background.Picture);
        list.Offset = (0, 300);

        // Only the chosen group changes. The quest info still belongs to the first event, as it
        // does until the server answers.
        ApiCommonDto._questGroupId = "300002";
        QuestSceneManager.Instance.OpenView(QuestViewType.EVENT_LIST);
        // Checked without a wait: the old picture has to go when the view opens, not when the new
        // data comes.
        Assert.Null(background.Picture);
        // From here on the info belongs to the chosen event, as after an answer, and Renew shows
        // it from the top of the list.
        info.quest_group_id = "300002";
        view.Renew();
        Assert.True(GameScreens.WaitFor(() => list.Offset == (0, 0)));
    });

    /// <summary>Only another server lists a boss later.</summary>
    [Fact]
    public void The_notice_that_no_boss_is_there_disappears_when_one_comes() => Enter(QuestViewType.EVENT_BOSS, [Quest("1", QuestStatus.NEW)], () =>
    {
        var info = ApiCommonDto.userQuestInfo!;
        (info.summon_flag, info.monster_list) = ("2", []);
        // The list of monsters is empty and no quest has the use BOSS, so the notice is due.
        QuestEventBossView.Instance.Renew();
        Assert.True(GameScreens.WaitFor(() => Part<Label>("_NoBossText").Object.Shown));
        info.quest_list[0].event_group_id = (int)EventUse.BOSS;
        // The same info now holds a boss. Renew has to hide the notice as well as show it, because
        // the view stays open in between.
        QuestEventBossView.Instance.Renew();
        Assert.True(GameScreens.WaitFor(() => !Part<Label>("_NoBossText").Object.Shown));
    });

    /// <summary>The chains are still falling, but the key is already used.</summary>
    [Fact]
    public void A_door_that_a_key_has_opened_asks_for_no_other_key() => Enter(QuestViewType.QUEST_TYPE_SELECT, [Quest("1", QuestStatus.NEW)], () =>
    {
        ApiCommonDto.userQuestMainInfo = new()
        {
            quest_group_list = [new() { quest_type_id = (int)QuestType.DAILY, quest_group_id = "200001", open_flag = "0", open_schedule = "" }],
        };
        QuestSceneManager.Instance.OpenView(QuestViewType.DAILY_GROUPLIST);
        // Proves that the closed door offers the key at first. The search goes by the text on the
        // screen.
        Assert.NotNull(ScreenQuery.Find("鍵で開ける"));
        // Despite its name it holds the id of a group here, the one of the door above, and has to
        // be set before the call that unlocks it.
        QuestDailyView.UnlockItemQuestId = "200001";
        QuestDailyView.Instance.OnQuestUnclok();
        // No frame passes after the call, so the offer has to vanish within it and can't wait for
        // the animation.
        Assert.Null(ScreenQuery.Find("鍵で開ける"));
    });

    /// <summary>However many views the player has visited, the way back from the first one leaves the scene.</summary>
    [Fact]
    public void The_way_back_from_the_quests_leads_out_of_them() => Enter(QuestViewType.QUEST_TYPE_SELECT, [Quest("1", QuestStatus.NEW)], () =>
    {
        NextSceneManager._beforeSceneList = [new() { SceneName = Scenes.Mission, ViewType = 1 },
            new() { SceneName = Scenes.Quest, ViewType = 2 }, new() { SceneName = Scenes.Quest, ViewType = 1 }];
        // False says that no earlier view is left inside the scene. Both entries of the quest
        // scene are dropped on the way, and the mission's remains as the place to return to.
        Assert.False(QuestSceneManager.Instance.StepBack());
        Assert.Equal(Scenes.Mission, Assert.Single(NextSceneManager._beforeSceneList).SceneName);
        NextSceneManager._beforeSceneList = [];
    });

    [Fact]
    public void The_skip_log_lists_what_a_fight_has_brought()
    {
        // The two fighters differ on purpose. The first rises from 3 to 4 and has a chara_info, so
        // she appears under both headings; the second stays at 3 and has none, so he appears under
        // neither.
        var run = new UserQuestDto.QuestSkipInfo
        {
            quest_result_info = new() { player_exp = 4, style_exp = 80 },
            player_info = new() { before_lv = 1, after_lv = 2 },
            party_exp_list = [new() { chara_name = "ティルネ", before_lv = 3, after_lv = 4, chara_info = new() { chara_id = "01" } },
                new() { chara_name = "カガロ", before_lv = 3, after_lv = 3 }],
        };
        const string line = "---------------------\n";
        // The 2 passed to Write is the number of the fight in the first heading. The player's rank
        // is reported because it went from 1 to 2.
        Assert.Equal($"//////////////////////\n2戦目\n{line}プレイヤー経験値獲得\n4\nプレイヤーランク上昇\n1→2\n{line}イデア経験値獲得\n80\n"
            + $"イデアレベルアップ\nティルネ : 3→4\n{line}ミレルステータスアップ\nティルネ\n\n", QuestSkipLog.Write(2, run));
    }

    /// <summary>
    /// Only a boss with status NEW waits for the player: NO_OPEN hasn't come yet, and CLEAR is
    /// beaten.
    /// </summary>
    [Theory]
    [InlineData(QuestStatus.NO_OPEN, false)]
    [InlineData(QuestStatus.NEW, true)]
    [InlineData(QuestStatus.CLEAR, false)]
    public void The_skip_log_ends_with_a_boss_that_waits(QuestStatus boss, bool reported) => GameScreens.Play(_ =>
    {
        var quest = Quest("1", boss);
        quest.event_group_id = (int)EventUse.BOSS;
        ApiCommonDto.userQuestInfo = Told([quest]);
        ApiCommonDto.userQuestInfo.summon_flag = "2";
        // The argument is empty, so the notice can only come from the quest info that was set
        // above.
        Assert.Equal(reported, QuestSkipLog.WriteEnd(new()).Contains("邪鬼出現中"));
    });

    /// <summary>On the first visit its archive couldn't be loaded.</summary>
    [Fact]
    public void The_scene_of_an_event_is_complete_on_the_next_visit() => GameScreens.Play(stage =>
    {
        EditorStage.CopyContent("50/quest/300001_quest.aba");
        var scene = stage.Build<EventStage>("EventStage");
        // The first visit has no archive, but the ids are the same as on the second. If the stage
        // took equal ids as a sign that it's already built, it would stay empty.
        scene.Init(null, "300001", "1");
        scene.Init(Resources.LoadArchive(ContentPath.Archive(FileType.Animation, "300001_quest", "quest").Find()), "300001", "1");
        Assert.NotEmpty(scene.Object.FindAll<Figure>());
    });

    /// <summary>A player's whole way by hand, from home to a fight and back.</summary>
    [Fact]
    public void A_player_can_go_from_home_to_a_fight_and_back() =>
        DrivenGame.PlaySessions("--scene SCENE_HOME --speed 6 --seed 5", "quest/road");
}
