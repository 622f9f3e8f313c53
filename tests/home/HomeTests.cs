using Engine;

namespace MirelQuorin.Tests;

/// <summary>A player who has arrived at the home screen once; the scripts continue from there.</summary>
public sealed class NewPlayer : IDisposable
{
    public string Folder { get; } = Directory.CreateTempSubdirectory("mirelquorin-home-").FullName;

    /// <summary>The errors of the first evening, or "".</summary>
    public string FirstErrors { get; }

    public NewPlayer() => FirstErrors = Play("first-evening");

    public string Play(string script, string options = "")
    {
        var (code, errors) = DrivenGame.Run($"tests/home/{script}.txt --data \"{Folder}\" --speed 4 {options}");
        return code == 0 ? "" : errors;
    }

    public void Dispose() => Directory.Delete(Folder, true);
}

public class HomeTests(NewPlayer player) : IClassFixture<NewPlayer>
{
    [Fact]
    public void The_first_evening_brings_calendars_posters_and_news_in_this_order() => Assert.True(player.FirstErrors == "", player.FirstErrors);

    /// <summary>
    /// The account of the last player on this device was deleted, so the new one gets the same number. The first fight would be refused with their third party,
    /// and the shop would ask for what they have paid for.
    /// </summary>
    [Fact]
    public void A_new_player_is_led_from_the_name_to_home()
    {
        var folder = Directory.CreateTempSubdirectory("mirelquorin-evening-").FullName;
        File.WriteAllText(Path.Combine(folder, "settings.json"), """
            { "Numbers": { "quest_deck_id": 2 }, "Fractions": {}, "Texts": { "common_user_id": "10001" } }
            """);
        var payments = Path.Combine(folder, "storefront.json");
        File.WriteAllText(payments, """
            [{ "Id": "7", "Callback": "http://127.0.0.1/payment_callback/10001/200002/", "Told": true, "ProductId": "gem_500", "Receipt": "{}" }]
            """);
        DrivenGame.Play($"tests/home/whole-evening.txt --data \"{folder}\" --speed 5");
        var waiting = File.ReadAllText(payments);
        Directory.Delete(folder, true);
        Assert.EndsWith("\n[]", waiting);
    }

    /// <summary>The story starts again, and the characters who appear in it aren't announced before.</summary>
    [Fact]
    public void Closing_the_game_in_the_first_story_is_not_reported() =>
        DrivenGame.PlaySessions("--size 640x360 --speed 6", "home/closed", "home/closed-again");

    /// <summary>In this order, because each script continues where the one before has ended.</summary>
    [Fact]
    public void Scripts_that_start_at_home_play_without_errors()
    {
        foreach (var (script, options) in new[] { ("presents", ""), ("developers", "--environment Development"), ("ways", "") })
        {
            var errors = player.Play(script, options);
            Assert.True(errors == "", errors);
        }
    }

    [Fact]
    public void What_was_done_is_stamped_on_the_card() => DrivenGame.PlaySessions("--scene SCENE_EQ --speed 6", "home/card");

    static UserHomeDto.UserHomeInfo Evening() => new()
    {
        user_info = new() { user_name = "座長", player_lv = "1", exp = "0", need_exp = "30", icon_style_id = "0", icon_image_id = "0" },
        home_bg = "home",
        new_info = new(),
    };

    /// <param name="until">What to wait for: the home screen, or something that comes before it.</param>
    static void Enter(Func<bool>? until = null)
    {
        // Nothing listens on this port, so each call fails at once.
        Stage.Load(Scenes.Home);
        Assert.True(GameScreens.WaitFor(until ?? (() => HomeView.Exists && HomeView.Instance.Shown)));
    }

    /// <summary>A link to the exchange loads the home scene with its shop. The way back leads to the home screen.</summary>
    [Theory]
    [InlineData(HomeViewType.SHOP)]
    [InlineData(HomeViewType.ITEM)]
    [InlineData(HomeViewType.PROFILE)]
    public void Home_opens_the_view_that_was_asked_for(HomeViewType view) => GameScreens.Play(_ =>
    {
        (ApiCommonDto.userHomeInfo, ApiCommonDto._homeViewType, NextSceneManager._beforeSceneList) = (Evening(), view, []);
        Enter();
        Assert.Equal((view, 1), (Open(), NextSceneManager._beforeSceneList.Count));
        // The buttons of the home screen lie below the view and can't be reached.
        Simulation.Pass();
        Assert.DoesNotContain(HomeView.Instance.Object.VisibleDescendants(), thing => SceneObject.HitTest(thing.Middle) == thing);
        CommonView.Instance.BackScene();
        Assert.Equal((HomeViewType.HOME, 0), (Open(), NextSceneManager._beforeSceneList.Count));

        static HomeViewType Open()
        {
            var menu = HomeMenu.Instance;
            var open = menu.IsActiveShopView() ? HomeViewType.SHOP : menu.IsActiveItemView() ? HomeViewType.ITEM
                : menu._ProfileView.Shown ? HomeViewType.PROFILE : HomeViewType.HOME;
            Assert.Equal(open, ApiCommonDto._homeViewType);
            return open;
        }
    });

    /// <summary>Gold from a present is shown in all views that the player opens next, and on the way back.</summary>
    [Fact]
    public void What_was_received_is_known_in_all_views_of_home() => GameScreens.Play(_ =>
    {
        (ApiCommonDto.userHomeInfo, ApiCommonDto._homeViewType) = (Evening(), HomeViewType.HOME);
        Enter();
        var richer = Evening().user_info;
        richer.gold = 7200;
        CommonView.Instance.SetHeader(richer);
        HomeMenu.Instance.OpenItem();
        Assert.Equal("7,200", Count("_ItemGroup", "_ItemCount"));
        CommonView.Instance.BackScene();
        Assert.Equal("7,200", Count("_HeaderStatus", "_Gold"));

        static string Count(string header, string label) => CommonView.Instance.Object.Find(header)!.Find(label)!.Get<Label>()!.Text;
    });

    /// <summary>An event opens the exchange at its own tab. While its products are loaded, those of the last tab aren't shown.</summary>
    [Fact]
    public void The_exchange_reopens_at_the_requested_tab() => GameScreens.Play(_ =>
    {
        (ApiCommonDto.userHomeInfo, ApiCommonDto._homeViewType) = (Evening(), HomeViewType.HOME);
        Enter();
        ApiCommonDto.userExechangeInfo = new() { shop_group_list = [Tab("110101"), Tab("110102")] };
        var shop = HomeMenu.Instance._ShopView;
        shop.Show();
        shop.InitApiCallBack();
        Assert.Equal(("110101", 1, true), Shown());
        shop.Init("110102");
        Assert.Equal(("110102", 0, false), Shown());

        (string, int, bool) Shown() =>
            (shop.GetCurrentGroupItemId(), shop.Object.FindAll<ShopIconPanel>().Count(ware => ware.Active), ShopSelectDetailPanel.Instance.Active);

        static UserShopDto.ShopGroupInfo Tab(string item) => new()
        {
            shop_group_name = "屋台", item_id = item, item_type_id = (int)ItemType.EVENT, shop_list =
            [
                new() { shop_id = item, item_name = "ジェム", description = "", price = "10", item_id = item, item_count = "20", image_id = "100002", target_type_id = "1" },
            ],
        };
    });

    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void A_vote_without_characters_can_be_closed(bool hasList) => GameScreens.Play(stage =>
    {
        ApiCommonDto.userCharaRecommend = new() { post_count = "0", recomend_list = hasList ? [] : null! };
        var vote = stage.Build<RecommendView>("RecommendView");
        vote.UpdateList();
        Assert.True(vote.Object.Find("_CloseButton")!.Shown);
    });

    /// <summary>Players find the menu, the way home and the shop without looking, so none of them may be where another one is in other scenes.</summary>
    [Fact]
    public void Each_button_of_the_frame_has_a_place_for_itself() => GameScreens.Play(_ =>
    {
        (ApiCommonDto.userHomeInfo, ApiCommonDto._homeViewType) = (Evening(), HomeViewType.HOME);
        Enter();
        var buttons = new List<(string Does, Area Place)>();
        CommonView.Instance.Object.Find("_HomeButton")!.Shown = true;
        foreach (var part in new[] { "_HeaderStatus", "_HeaderStamina", "_ItemGroup", "_MenuGroup", "_SideMenuView" })
        {
            var header = CommonView.Instance.Object.Find(part)!;
            header.Shown = true;
            Simulation.Pass();
            buttons.AddRange(header.VisibleDescendants().Prepend(header).Where(thing => thing.Handler != null && thing.Middle.X > -200)
                .Select(thing => (thing.Handler!.Split('.')[^1], thing.Area.Transform(thing.World))));
        }
        Assert.Equal(["OnBuyMoney", "OnHome", "OnSettingMenu", "OnStamina"], buttons.Select(button => button.Does).Distinct().Order());
        foreach (var (does, place) in buttons)
            Assert.DoesNotContain(buttons, other => other.Does != does && place.Intersect(other.Place) is var both && both.Size is { X: > 0, Y: > 0 });
    });

    /// <summary>Calendars of an unknown kind, without pictures or without a day for today, and an evening without posters.</summary>
    [Fact]
    public void Calendars_that_cannot_be_shown_do_not_block_the_home_screen() => GameScreens.Play(_ =>
    {
        ApiCommonDto.userHomeInfo = Evening();
        ApiCommonDto.userHomeInfo.new_info.banner_flag = "1";
        ApiCommonDto.userHomeInfo.login_bonus_list =
        [
            new() { login_bonus_id = "1", login_bonus_type_id = "4", bonus_list = [] },
            new() { login_bonus_id = "2", login_bonus_type_id = "1", bonus_list = [] },
            new() { login_bonus_id = "3", login_bonus_type_id = "3", bonus_list = [new() { status = 3 }] },
        ];
        Enter();
        Assert.False(LoginBonusView.Instance.Shown || LoginBannerView.Instance.Shown);
    });

    /// <summary>Before the third day's present is given, the past days are empty, and the others show what they will bring.</summary>
    [Fact]
    public void A_weeks_calendar_shows_today_and_what_is_still_to_come() => GameScreens.Play(_ =>
    {
        EditorStage.CopyContent("50/loginbonus/loginbonus_1001.aba");
        ApiCommonDto.userHomeInfo = Evening();
        ApiCommonDto.userHomeInfo.login_bonus_list =
        [
            new()
            {
                login_bonus_id = "1001", login_bonus_type_id = "1", bonus_list = [.. Enumerable.Range(1, 7).Select(day => new UserHomeDto.BonusInfo
                {
                    status = day < 3 ? 2 : day == 3 ? 1 : 3, reward_info = new() { reward_id = $"{500000 + day}", reward_name = "灯り油", reward_count = day * 3 },
                })],
            },
        ];
        Rig? Calendar() => LoginBonusView.Exists ? LoginBonusView.Instance.Object.Find("_weeklyBonusRigObject")?.Get<Rig>() : null;
        Enter(() => Calendar()?.State.Playing(0) != null);
        var rig = Calendar()!.State;
        Assert.Equal("day3", rig.Playing(0)!.Clip);
        Assert.Equal("500003_s", rig.PictureIn("itemB1"));
        Assert.Equal("500004_s x12 500005_s x15 500006_s x18 500007_s x21", string.Join(' ', Enumerable.Range(4, 4).Select(day =>
            $"{rig.PictureIn($"bonusitemS{day}")} {string.Concat(new[] { 100, 10, 1 }.Select(power => rig.PictureIn($"itemcount{power}_day{day}")[^1]))}")));
    });

    /// <summary>A calendar shows a sign when it can be closed, and again at its end.</summary>
    [Fact]
    public void A_tap_counts_as_soon_as_a_calendar_asks_to_go_on() => GameScreens.Play(_ =>
    {
        ApiCommonDto.userHomeInfo = Evening();
        ApiCommonDto.userHomeInfo.login_bonus_list = [new() { login_bonus_id = "2", login_bonus_type_id = "1", bonus_list = [] }];
        Enter();
        var calendar = LoginBonusView.Instance;
        calendar.Show();
        calendar.NextEvent(null!, "next");
        calendar.OnClosePanel();
        calendar.NextEvent(null!, "next");
        Assert.True(GameScreens.WaitFor(() => !calendar.Shown));
    });

    [Theory]
    [InlineData(0, "")]
    [InlineData(5, "10x 1:5")]
    [InlineData(1200, "10000x 1000:1 100:2 10:0 1:0")]
    [InlineData(30000, "10000:3 1000:0 100:0 10:0 1:0")]
    [InlineData(125000, "")]
    public void A_calendar_draws_counts_sign_by_sign(int count, string signs) => Assert.Equal(signs,
        string.Join(' ', LoginBonusView.CountPictures(count)
            .Select(sign => sign.Picture == "x" ? $"{sign.Power}x" : $"{sign.Power}:{sign.Picture}")));

    [Theory]
    [InlineData("06:00", 67)]
    [InlineData("06:01", 45)]
    [InlineData("17:59", 45)]
    [InlineData("18:00", 67)]
    public void Characters_without_lines_greet_by_the_time_of_day(string time, int cue) => Assert.Equal(cue, HomeView.CueAt(DateTime.Parse(time)));

    [Theory]
    [InlineData("2", "1")]
    [InlineData("3", "1")]
    [InlineData("6 3", "1")]
    [InlineData("5 2", "3")]
    [InlineData("4 x", "2")]
    [InlineData("", "1")]
    public void The_last_valuable_reward_decides_the_animation_of_the_omikuji(string rarities, string clip) => Assert.Equal(clip, OmikuziView.EffectOf(
        [.. rarities.Split(' ').Select(rarity => new UserGachaDto.GachaLotoInfo { reward_info = new() { rarity = rarity } })]));
}
