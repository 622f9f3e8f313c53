/*
 * Checks when a tap or key press counts, and when it is taken for the rest of earlier clicking.
 * The tests build a screen or place bare things on the stage, then alternate Simulation.Pass with
 * taps, so the gaps between taps and the distances between their places are the real input. Some
 * ask Pointer.Accepts or the result of Pointer.Press, others count in Tapped handlers, often
 * behind ClickManager.TryTap, which lets a tap through only outside its cooldown. The gaps lie on
 * both sides of the engine's limits: changing a limit there can turn these numbers wrong.
 */
using Engine;

namespace MirelQuorin.Tests;

public class QuickClickTests
{
    /// <summary>These buttons spend something, and appear while the player may still be clicking.</summary>
    [Theory]
    [InlineData("StyleGiftView", "OnButtonGiftSubmit")]
    [InlineData("StaminaView", "OnClickStaminaMaxButton")]
    [InlineData("SkillSuccessionPanel", "OnButtonComfirmFix")]
    [InlineData("ShopConfirmPanel", "OKButton")]
    [InlineData("PaymentPage", "OnChoice(Paid)")]
    [InlineData("CacheDeleteView", "OnCacheDelete")]
    [InlineData("RecommendView", "OnPost")]
    public void Quick_clicks_at_one_place_spend_nothing(string screen, string handler) => GameScreens.Play(stage =>
    {
        var button = ScreenDiff.WithDescendants(Screens.Build(screen, stage)!).First(thing => thing.Handler == handler);
        // The button may lie in a panel that starts hidden, so everything from it up to the stage
        // is shown. The loop relies on the screen having been built below the stage.
        for (var at = button; at != stage; at = at.Parent!) at.Shown = true;
        Simulation.Pass(1);
        var place = button.Middle;
        // Hiding the parent lets the tap land where the button is about to appear, as if the
        // player had been clicking there already.
        button.Parent!.Hide();
        Simulation.Tap(place);
        button.Parent!.Show();
        // Eight taps .3 seconds apart last 2.4 seconds. A wait that ran only from the button's
        // appearance would be over by then, so each tap has to restart it; .6 seconds of rest then
        // suffice.
        for (var i = 0; i < 8; i++)
        {
            Simulation.Pass(.3f);
            Assert.False(Pointer.Accepts(place));
            Simulation.Tap(place);
        }
        Simulation.Pass(.6f);
        Assert.True(Pointer.Accepts(place));
    });

    /// <summary>Somebody who chooses more things right after 売る would otherwise hit the question's 売る, which has just appeared there.</summary>
    [Theory]
    [InlineData("EqConfirmView", "OnEqSellSendButton")]
    [InlineData("ItemConfirmPanel", "OKButton")]
    [InlineData("ShopConfirmPanel", "OKButton")]
    [InlineData("PartyAutoSelectPanel", "OnClickAutoSelectSendButton")]
    [InlineData("BattleUIView", "OnRetire")]
    public void A_click_that_was_meant_for_something_else_answers_no_strict_question(string screen, string handler) => GameScreens.Play(stage =>
    {
        // The last click before the question is recent and far from its button. Those in the loop
        // stay away too, at x -900, -700 and -500, so here it is clicking elsewhere that keeps the
        // button from accepting.
        Simulation.Tap(new(-900, -500));
        var button = ScreenDiff.WithDescendants(Screens.Build(screen, stage)!).First(thing => thing.Handler == handler);
        for (var at = button; at != stage; at = at.Parent!) at.Shown = true;
        for (var click = 0; click < 3; click++)
        {
            Simulation.Pass(.3f);
            Assert.False(Pointer.Accepts(button.Middle));
            Simulation.Tap(new(-900 + 200 * click, -500));
        }
        Simulation.Pass(.6f);
        Assert.True(Pointer.Accepts(button.Middle));
    });

    /// <summary>Otherwise it would seem dead to people who are quick and go on clicking it. But the next question has the same button.</summary>
    [Theory]
    [InlineData(false, 3)]
    [InlineData(true, 7)]
    public void A_strict_answer_hears_people_who_have_moved_to_it_and_click_it_again_and_again(bool awaitsPause, int firstToCount) => GameScreens.Play(stage =>
    {
        var answered = 0;
        var (opener, answer) = (stage.Place("opener", 100, 100, -300), stage.Place("answer", 300, 100, 300));
        (answer.Strict, answer.AwaitsPause, answer.Shown) = (true, awaitsPause, false);
        answer.Tapped += () =>
        {
            answered++;
            // Hiding and showing it at once stands for the next question with the same button. The
            // pointer hasn't moved to this one, so the clicks that are left, up to the nineteenth,
            // must not answer it.
            answer.Hide();
            answer.Show();
        };
        opener.Tapped += answer.Show;
        Simulation.Pass(1);
        Simulation.Tap(opener.Middle);
        for (var click = 1; click < 20; click++)
        {
            Simulation.Pass(.3f);
            Simulation.Tap(answer.Middle);
            Assert.Equal(click < firstToCount ? 0 : 1, answered);
        }
    });

    /// <summary>These can't be undone or cost money, so Enter never answers them while it is pressed on and on.</summary>
    [Theory]
    [InlineData("EqConfirmView", "OnEqSellSendButton")]
    [InlineData("ItemConfirmPanel", "OKButton")]
    [InlineData("SkillSuccessionPanel", "OnButtonComfirm")]
    [InlineData("SkillSuccessionPanel", "OnButtonComfirmFix")]
    [InlineData("PaymentPage", "OnChoice(Paid)")]
    public void Pressing_Enter_on_and_on_answers_no_strict_question(string screen, string handler) => GameScreens.Play(stage =>
    {
        var opener = stage.Add("opener");
        opener.Key = Key.Enter;
        // Having a handler lets the thing take the key, which the assertion below checks. That
        // press is the start of the pressing on and on.
        opener.Tapped += () => { };
        Simulation.Pass(1);
        Assert.True(Pointer.Press(Key.Enter));
        var button = ScreenDiff.WithDescendants(Screens.Build(screen, stage)!).First(thing => thing.Handler == handler);
        for (var at = button; at != stage; at = at.Parent!) at.Shown = true;
        for (var i = 0; i < 8; i++)
        {
            Simulation.Pass(.4f);
            // False means that nobody took the key: neither the strict button nor the opener,
            // which has Enter too.
            Assert.False(Pointer.Press(Key.Enter));
        }
        Simulation.Pass(.6f);
        Assert.True(Pointer.Press(Key.Enter));
    });

    [Fact]
    public void A_quick_tap_on_another_button_takes_effect_after_the_cooldown() => GameScreens.Play(stage =>
    {
        Stage.Kept.Build<SoundManager>("KeptObjects");
        var taps = new List<string>();
        SceneObject Button(string name, int x)
        {
            var button = stage.Place(name, 100, 100, x);
            // Taps are written down only if TryTap agrees, as a handler that spends something
            // would do it.
            button.Tapped += () => { if (ClickManager.TryTap()) taps.Add(name); };
            return button;
        }
        var (first, second) = (Button("first", 0), Button("second", 200));
        Simulation.Pass(1);
        Simulation.Tap(first.Middle);
        Simulation.Pass(.1f);
        // A second tap on the same button is taken for a double-click and dropped for good: a
        // whole second later the list still has one entry.
        Simulation.Tap(first.Middle);
        Simulation.Pass(1);
        Assert.Equal(["first"], taps);

        Simulation.Tap(first.Middle);
        Simulation.Pass(.1f);
        Simulation.Tap(second.Middle);
        // The tap on the other button isn't lost but put off. It is missing here and has come half
        // a second later.
        Assert.Equal(["first", "first"], taps);
        Simulation.Pass(.5f);
        Assert.Equal(["first", "first", "second"], taps);

        // What has been covered in the meantime isn't tapped.
        Simulation.Pass(1);
        Simulation.Tap(first.Middle);
        Simulation.Pass(.1f);
        Simulation.Tap(second.Middle);
        var window = stage.Place("window", 800, 800);
        window.Blocks = true;
        Simulation.Pass(1);
        // Three taps were there before, and the one on the first button makes four. The one put
        // off for the second would be the fifth, but the window now lies over it.
        Assert.Equal(4, taps.Count);
        window.Destroy();

        // What has only just appeared under the pointer wasn't meant.
        second.Hide();
        Simulation.Pass(1);
        Simulation.Tap(first.Middle);
        second.Show();
        Simulation.Pass(.2f);
        Simulation.Tap(second.Middle);
        Simulation.Pass(1);
        // Only the tap on the first button was added. The second had been visible for just .2
        // seconds when it was hit, so that tap isn't put off but dropped.
        Assert.Equal(5, taps.Count);
    });

    /// <summary>The skills in a fight lie this close together. The second half of a double-click may stray over the edge.</summary>
    [Theory]
    [InlineData(0, 55, 1)]
    [InlineData(38, 50, 0)]
    public void A_small_move_to_a_neighbour_is_meant_unless_it_is_part_of_a_double_click(int from, int to, int expected) => GameScreens.Play(stage =>
    {
        Stage.Kept.Build<SoundManager>("KeptObjects");
        var (first, second) = (0, 0);
        stage.Place("first", 80, 93).Tapped += () => first += ClickManager.TryTap() ? 1 : 0;
        stage.Place("second", 80, 93, 89).Tapped += () => second += ClickManager.TryTap() ? 1 : 0;
        Simulation.Pass(1);
        Simulation.Tap(new(from, 0));
        Simulation.Pass(.1f);
        Simulation.Tap(new(to, 0));
        Simulation.Pass(1);
        Assert.Equal((1, expected), (first, second));
    });

    /// <summary>Behind the question about vote tickets lie other characters, and each tap on one of them spends a ticket.</summary>
    [Fact]
    public void Quick_clicks_on_an_answer_do_nothing_to_what_lies_behind_it() => GameScreens.Play(stage =>
    {
        Stage.Kept.Build<SoundManager>("KeptObjects");
        var (votes, others) = (0, 0);
        // It fills the screen behind the question, so a click that misses the popup or outlives it
        // would land here.
        stage.Place("other", 1900, 1000).Tapped += () => others += ClickManager.TryTap() ? 1 : 0;
        Simulation.Pass(1);
        CommonLoading.Instance.SystemPopup("確認", "投票しますか？", () => votes += ClickManager.TryTap() ? 1 : 0);
        Simulation.Pass(1);
        var answer = ScreenQuery.Find("OK")!.Middle;
        for (var click = 0; click < 3; click++)
        {
            // Each click strays 30 further, so they aren't all at one point. The first answers and
            // closes the question, the other two must reach nobody.
            Simulation.Tap(answer with { X = answer.X + 30 * click });
            Simulation.Pass(.1f);
        }
        // A tap that was only put off by the cooldown would have come through by now, so it can't
        // escape the count.
        Simulation.Pass(1);
        Assert.Equal((1, 0), (votes, others));
    });

    /// <summary>
    /// People double-click 閉じる, or click on where a window was. Behind it lie presents, and the buttons that use up materials. But a story goes on.
    /// </summary>
    [Theory]
    [InlineData("present", 0)]
    [InlineData("main button", 0)]
    [InlineData("story", 4)]
    public void Clicking_on_after_a_window_has_closed_decides_nothing(string behind, int expected) => GameScreens.Play(stage =>
    {
        var taps = 0;
        var thing = stage.Place(behind, 400, 400);
        // A present is marked by AwaitsPause, a main button by its key together with a Button, and
        // a story by the key alone. That difference decides which of them hears quick clicks.
        if (behind == "present") thing.AwaitsPause = true;
        else thing.Key = Key.Enter;
        if (behind == "main button") thing.Add<Button>();
        thing.Tapped += () => taps++;
        var close = stage.Place("close", 200, 100);
        close.Tapped += close.Hide;
        Simulation.Pass(1);
        for (var click = 0; click < 5; click++)
        {
            // The places alternate between 0 and 25, both on the closing window. The first click
            // closes it and four go to what lies behind, which is why the story counts 4.
            Simulation.Tap(new(click % 2 * 25, 0));
            Simulation.Pass(.3f);
        }
        Assert.Equal(expected, taps);
        // Somebody who has moved to it means it.
        Simulation.Tap(new(120, 0));
        Assert.Equal(expected + 1, taps);
    });

    /// <summary>All questions have the same buttons.</summary>
    [Fact]
    public void A_quick_answer_is_never_given_to_the_next_question() => GameScreens.Play(stage =>
    {
        Stage.Kept.Build<SoundManager>("KeptObjects");
        var answered = false;
        Simulation.Pass(1);
        // Starts the cooldown by hand, so that the answer .3 seconds later may be held back
        // instead of taking effect at once.
        Assert.True(ClickManager.TryTap());
        CommonLoading.Instance.SystemPopup("確認", "一つめ", () => ClickManager.TryTap());
        Simulation.Pass(.3f);
        Simulation.Tap(ScreenQuery.Find("OK")!.Middle);
        Simulation.Pass();
        CommonLoading.Instance.SystemPopup("確認", "二つめ", () => answered = true);
        // By now a held-back tap would have come through, and the second question has its OK where
        // the first had it.
        Simulation.Pass(1);
        Assert.False(answered);
    });

    /// <summary>Otherwise the card would close, and nothing would open.</summary>
    [Fact]
    public void The_mission_card_stays_open_until_its_link_is_followed() => GameScreens.Play(stage =>
    {
        Stage.Kept.Build<SoundManager>("KeptObjects");
        stage.Build<CommonView>("CommonView");
        stage.Add<CommonLink>();
        var card = stage.Build<PanelMissionView>("PanelMissionView");
        // The panel_id matches the 4 that is passed to OnClickPanelLink below, so the card does
        // find a link to follow.
        ApiCommonDto.userPanelMissionInfo = new() { mission_list = [new() { panel_id = "4", link_id = "61" }] };
        card.Show();
        // Uses up the tap that is allowed for the moment. The link then can't be followed yet, and
        // the card must not close before it is.
        Assert.True(ClickManager.TryTap());
        card.OnClickPanelLink(4);
        Assert.True(card.Shown);
    });
}
