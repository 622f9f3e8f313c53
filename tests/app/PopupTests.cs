/*
 * Plays popups, pages and news on a simulated screen and checks which of them a key press or tap
 * closes or answers. The tests run inside GameScreens.Play, which hands them a stage to build on;
 * the clock moves by Simulation.Pass, so the seconds between two steps are part of what is tested.
 * What the player sees is looked up through ScreenQuery by the text shown, so a changed caption
 * breaks a test as surely as changed behaviour. CommonLoading.Instance asks the questions, and
 * their handlers write into local variables that the assertions read.
 */
using Engine;

namespace MirelQuorin.Tests;

public class PopupTests
{
    /// <summary>Escape leads from a page back to the list, and from there out of the window.</summary>
    [Theory]
    [InlineData("HelpView")]
    [InlineData("NewsView")]
    [InlineData("GachaHistoryView")]
    public void Escape_leaves_a_page_before_its_window(string screen) => GameScreens.Play(stage =>
    {
        Stage.Kept.Build<SoundManager>("KeptObjects");
        var window = Screens.Build(screen, stage)!;
        if (window.Find<HelpView>())
        {
            // The panel is built only to open its text, and hidden again so that the text page
            // alone is left over the list.
            var page = stage.Build<HelpPagePanel>("HelpPagePanel");
            page.Init(new() { help_name = "属性", description = "" });
            page.OnClickOpenHelpTextPanel();
            page.Hide();
        }
        else if (window.Find<NewsView>() is { } news) news.RefreshNewsDesc(new() { title = "ようこそ", detail_text = "" });
        else window.Find<GachaHistoryView>()!.OpenDetail(new());
        Simulation.Pass(1);
        // 一覧 is the sign of an open page: the first Escape must take it away and leave the window,
        // the second must take the window.
        Assert.NotNull(ScreenQuery.Find("一覧"));
        Pointer.Press(Key.Escape);
        Simulation.Pass(1);
        Assert.True(window is { Alive: true, Shown: true } && ScreenQuery.Find("一覧") == null);
        Pointer.Press(Key.Escape);
        Simulation.Pass(1);
        // The whole pattern is negated, so a window that was destroyed passes as well as one that
        // was only hidden.
        Assert.False(window is { Alive: true, Shown: true });
    });

    [Fact]
    public void A_popup_has_only_the_buttons_of_its_own_question() => GameScreens.Play(stage =>
    {
        Stage.Kept.Build<SoundManager>("KeptObjects");
        var loading = CommonLoading.Instance;
        var answers = new List<string>();
        loading.SystemPopup("確認", "二つ", () => answers.Add("はい"), () => answers.Add("やめる"));
        // Comes before the first question is answered and takes its place. Its OK asks a third
        // question from inside the handler, so a popup must be able to open while another closes.
        loading.SystemPopup("確認", "一つ", () => loading.SystemSkipPopup("確認", "次", () => answers.Add("スキップ"), () => { }));
        Simulation.Pass(.5f);
        Assert.Equal(["OK"], Buttons());

        Tap("OK");
        Assert.Equal(["スキップ", "やめる"], Buttons());
        Tap("スキップ");
        // Neither はい nor やめる is in the list, so the question that was replaced has run none of its
        // handlers.
        Assert.Equal(["スキップ"], answers);
        Assert.False(Taken());

        // While something is loading, no tap reaches the scene, whatever popups open and close.
        loading.SetLoadingActive(true, true);
        // The popup hides the loading sign for as long as it is open. Its OK has no handler and
        // only closes it, after which the sign must come back and go on blocking.
        loading.SystemPopup("確認", "まだ", null);
        Simulation.Pass(1);
        Assert.Null(ScreenQuery.Find("_LoadingGroup"));
        Tap("OK");
        Simulation.Pass(.5f);
        Assert.NotNull(ScreenQuery.Find("_LoadingGroup"));
        Assert.True(Taken());
        loading.SetLoadingActive(false, true);
        Assert.False(Taken());

        static List<string> Buttons() => [.. ScreenQuery.Shown().Where(thing => thing.Get<Button>() != null).Select(ScreenQuery.TextOf).OfType<string>()];

        // The test places nothing on the stage, so a hit at this point can only come from a popup
        // or the loading cover.
        static bool Taken() => SceneObject.HitTest(new(300, 300)) != null;
    });

    /// <summary>Cancelling the question about all voting tickets spends one.</summary>
    [Theory]
    [InlineData("召喚しますか？", true)]
    [InlineData("すべての投票チケットを使用しますか？\n\nキャンセルした場合1枚ずつ投票されます。", false)]
    public void Escape_cancels_a_question_unless_that_is_an_answer(string question, bool cancels) => GameScreens.Play(stage =>
    {
        Stage.Kept.Build<SoundManager>("KeptObjects");
        var cancelled = false;
        CommonLoading.Instance.SystemPopup("確認", question, null, () => cancelled = true);
        Simulation.Pass(1);
        Pointer.Press(Key.Escape);
        // If Escape cancels, the handler has run and はい is gone: (true, false). If not, the
        // question still stands unanswered: (false, true).
        Assert.Equal((cancels, !cancels), (cancelled, ScreenQuery.Find("はい") != null));
    });

    /// <summary>The first press ends the typing, and a form that was closed is empty when it opens again.</summary>
    [Fact]
    public void Escape_never_throws_a_written_message_away() => GameScreens.Play(stage =>
    {
        Stage.Kept.Build<SoundManager>("KeptObjects");
        var form = stage.Build<InquiryView>("InquiryView");
        // The written message has to come first, since Escape on the empty form is taken and may
        // close it. Press returns false as long as there is text to lose.
        foreach (var message in new[] { "月が出ません。", "" })
        {
            form.Object.Find("_BodyTextInput")!.Get<LongInput>()!.Text = message;
            form.InputToSetButton();
            Simulation.Pass(1);
            Assert.Equal(message == "", Pointer.Press(Key.Escape));
        }
    });

    [Fact]
    public void Quick_keys_never_answer_a_final_question() => GameScreens.Play(stage =>
    {
        Stage.Kept.Build<SoundManager>("KeptObjects");
        var sold = 0;
        void Ask() => CommonLoading.Instance.FinalQuestion("売却しますか?", () => sold++, () => { });
        var sell = stage.Place("sell", 200, 100);
        sell.Key = Key.Enter;
        sell.Tapped += Ask;
        Simulation.Pass(1);
        // The first press opens the question, the other nine come .4 seconds apart. They must not
        // add up to a long enough wait, so each press starts it anew.
        for (var i = 0; i < 10; i++)
        {
            Pointer.Press(Key.Enter);
            Simulation.Pass(.4f);
        }
        Assert.Equal(0, sold);
        // With the .4 seconds from the loop this makes .7 since the last press, which is enough.
        Simulation.Pass(.3f);
        Pointer.Press(Key.Enter);
        Assert.Equal(1, sold);
    });

    [Fact]
    public void Closing_a_message_with_a_double_press_begins_no_new_line_in_the_field_below_it() => GameScreens.Play(stage =>
    {
        Stage.Kept.Build<SoundManager>("KeptObjects");
        var field = stage.Place("field", 600, 200).Add<LongInput>();
        field.Focus();
        CommonLoading.Instance.Notice("使えない名前です");
        Simulation.Pass(1);
        Pointer.Press(Key.Enter);
        Simulation.Pass(.2f);
        TextInput.Press(TextKey.Return);
        // The letter proves that the field listens again after the message; without it, a field
        // that had lost its focus would pass too.
        TextInput.Type("月");
        Assert.Equal("月", field.Text);
    });

    [Fact]
    public void Only_an_answer_tells_that_there_is_no_news() => GameScreens.Play(stage =>
    {
        var news = stage.Build<NewsView>("NewsView");
        // Null means that the server hasn't answered yet, an empty list that it has and there is
        // nothing. Only the second may show the sentence.
        foreach (var answer in new[] { null, new UserHomeDto.UserNewsInfo { news_list = [] } })
        {
            ApiCommonDto.userNewsInfo = answer;
            news.RefreshNewsList();
            Simulation.Pass(1);
            Assert.Equal(answer != null, ScreenQuery.Find("いまは、お知らせはありません。") != null);
        }
    });

    [Fact]
    public void News_that_arrive_while_others_are_open_are_shown_next() => GameScreens.Play(stage =>
    {
        Stage.Kept.Build<SoundManager>("KeptObjects");
        Screens.Build("SceneServices", stage);
        Come("一つめ");
        Simulation.Pass(.3f);
        // The list is written as a whole, so the news already open is in it again. It must neither
        // be shown twice nor be closed by the Escape that follows.
        Come("一つめ", "二つめ");
        // The player was closing something else.
        Pointer.Press(Key.Escape);
        Simulation.Pass(.1f);
        foreach (var news in new[] { "一つめ", "二つめ" })
        {
            Assert.NotNull(ScreenQuery.Find(news));
            Tap("OK");
        }
        Assert.Null(ScreenQuery.Find("OK"));

        static void Come(params string[] unread) => Settings.Player.Set(PrefsConstants.UNREAD_NEWS, Json.Write(unread));
    });

    static void Tap(string text)
    {
        // A popup that has just opened gets time to accept taps, and the place is looked up only
        // afterwards. The second wait lets the effect appear.
        Simulation.Pass(.5f);
        Simulation.Tap(ScreenQuery.Aim(text));
        Simulation.Pass(.5f);
    }
}
