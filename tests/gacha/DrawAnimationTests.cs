/*
 * Plays a draw on the real scene without a server, and interrupts it with skips and taps. Play
 * puts the player and the drawn lots into the static ApiCommonDto, loads the scene, and calls
 * GachaExecApiCallBack as if the answer had just arrived. The test then gets the result view and
 * moves time on with Simulation.Pass or GameScreens.WaitFor. An empty list of lots is enough for
 * the tests that only look at the stock in the header.
 */
using Engine;

namespace MirelQuorin.Tests;

/// <summary>The three acts of a draw, with taps at the wrong moments.</summary>
public class DrawAnimationTests
{
    /// <summary>
    /// With change, the lot is one that the player already has: it isn't new, and four of another
    /// item are given in its place.
    /// </summary>
    static UserGachaDto.GachaLotoInfo Lot(int type, string id, string rarity = "3", string? change = null) => new()
    {
        reward_info = new() { reward_type_id = type, reward_id = id, reward_count = 1, rarity = rarity, reward_name = id },
        change_reward_info = change == null ? null : new() { reward_type_id = 1, reward_id = change, reward_count = 4 },
        new_flag = change == null ? "1" : "0",
    };

    /// <summary>Pictures, movies and posters can't be loaded here, and the draw continues without them.</summary>
    static void Play(List<UserGachaDto.GachaLotoInfo> lots, Action<GachaResultView> test) => GameScreens.Play(_ =>
    {
        ApiCommonDto.userGachaInfo = new() { user_info = new() { tutorial_flag = "1" }, gacha_group_list = [], style_list = [] };
        ApiCommonDto.userGachaExec = new() { gacha_loto_list = lots };
        Stage.Load(Scenes.Gacha);
        Assert.True(GameScreens.WaitFor(() => GachaView.Exists));
        GachaView.Instance.GachaExecApiCallBack();
        Simulation.Pass(.7f);
        test(GachaResultView.Instance);
    });

    [Fact]
    public void The_stock_for_draws_does_not_overlap_the_header() => Play([], _ =>
    {
        var cut = Place("_Stock").Intersect(Place("_ItemGroup"));
        // Areas that merely touch have an intersection without width or height, which is allowed.
        Assert.False(cut.Size is { X: > 0, Y: > 0 }, $"{cut}");

        static Area Place(string name)
        {
            var thing = CommonView.Instance.Object.Find(name)!;
            // Each area is in its own object's coordinates and has to be brought into common ones
            // before the two can be compared.
            return thing.Area.Transform(thing.World);
        }
    });

    /// <summary>Bought gems are shown apart from free ones.</summary>
    [Theory]
    [InlineData(CommonConstants.ITEM_FREE_MONEY_ID, "200 1,300")]
    [InlineData(CommonConstants.ITEM_GOLD_ID, "54,000")]
    [InlineData("110001", "7")]
    public void The_stock_that_pays_for_a_draw_is_shown(string item, string expected) => Play([], _ =>
    {
        Possessions.Update(new UserInfoEntity.UserInfo { tutorial_flag = "1", charge_money = 200, free_money = 1300, total_money = 1500, gold = 54_000 });
        GachaView.Instance.SetUserStockObject(new() { item_list = [new() { item_id = item, item_count = 7 }] });
        // Unused labels of the list are empty and skipped. Gems fill two labels, 200 bought and
        // 1,300 free, gold comes from the player's data, and any other item shows its item_count
        // of 7.
        var stock = CommonView.Instance.Object.Find("_Stock")!.FindAll<Label>().Where(label => label.Object.Name == "_CostTextList[]" && label.Text != "");
        Assert.Equal(expected, string.Join(' ', stock.Select(label => label.Text)));
    });

    static int Cards => GachaResultView.Instance.Object.FindAll<GachaGetCardObject>().Count;

    [Fact]
    public void Skipping_still_shows_every_card() => Play([Lot(3, "01000010"), Lot(3, "02000020", "5", "400002"), Lot(1, "500001")], view =>
    {
        // Before the first tap there is nothing to skip, so no card may appear.
        view.OnFirstSkip();
        Assert.Equal(0, Cards);
        view.OnTapStart();
        view.OnFirstSkip();
        // A second skip right after the first must not lay out the cards again, or there would be
        // more than three.
        view.OnFirstSkip();
        Assert.Equal(3, Cards);
        Assert.True(GameScreens.WaitFor(() => Stage.Find<GachaFirstGetCharacterUSMPanel>() != null));
        // The card below her poster is still closed, and can't be skipped from there.
        view.OnSkipAnimation();
        Assert.True(GameScreens.WaitFor(() => ScreenQuery.Find("_NextSpark") != null));
        // Skipping the poster leads back to its own card and not on to the next one.
        Assert.Equal("01000010", view.GetCurrentRewardObject().Lot.reward_info.reward_id);
        var skip = view.Object.Find("_skipButtonObject")!;
        Simulation.Tap(skip.Middle);
        Assert.True(GameScreens.WaitFor(() => !view.GetCurrentRewardObject().IsUnopened));
        // Quick clicks that have closed the poster skip the cards, too.
        Simulation.Tap(skip.Middle);
        Simulation.Pass(.4f);
        // The button must be topmost and taking taps again before the loop, or the skips below
        // would not stand for what a player can do.
        Assert.True(SceneObject.HitTest(skip.Middle) == skip && Pointer.Accepts(skip.Middle));
        for (var card = 1; card <= 3; card++)
        {
            view.OnSkipAnimation();
            // Cards are counted from the left, starting at 0, so after the first skip the middle
            // card, index 1, is current. After the third there is no next card to compare.
            if (card < 3) Assert.Equal(card,
                view.Object.FindAll<GachaGetCardObject>().OrderBy(one => one.Object.Position.X).ToList().IndexOf(view.GetCurrentRewardObject()));
        }
        Simulation.Pass(3);
        Assert.NotNull(ScreenQuery.Find("閉じる"));
        // This is the count of the item that replaced the second lot.
        Assert.NotNull(ScreenQuery.Find("×4"));
        // Cards that were skipped are open, too.
        Assert.All(view.Object.FindAll<GachaGetCardObject>(), card => Assert.True(card.Object.Find("_strip")!.Shown));
    });
}
