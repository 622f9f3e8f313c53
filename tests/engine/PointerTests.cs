/*
 * Checks which object gets a tap, key, hold or drag, above all when presses follow each other fast
 * while the screen changes. Target makes objects that write their names to a shared list when they
 * are tapped, and Taps hands the list over and empties it. A typical test connects a button to a
 * window that it opens, presses at set intervals and compares the names. The rule behind many of
 * them: a press that was meant for what was there before must not answer what has just appeared.
 * Hence the lengths of the pauses matter, and a change to them can turn a test into its opposite.
 */
using Engine;
using static MirelQuorin.Tests.Simulation;
using Vector2 = System.Numerics.Vector2;

namespace MirelQuorin.Tests;

public class PointerTests
{
    /// <summary>
    /// Static, so names from an earlier test may be left in it. Tests that compare names call Taps
    /// first for this reason.
    /// </summary>
    static readonly List<string> taps = [];

    /// <summary>
    /// The name is noted before handlers run that a test adds later, so a tap that opens or hides
    /// something is noted as well.
    /// </summary>
    static SceneObject Target(SceneObject parent, string name, float width, float height, float x = 0, float y = 0)
    {
        var thing = parent.Place(name, width, height, x, y);
        thing.Tapped += () => taps.Add(name);
        return thing;
    }

    /// <summary>
    /// Copies the names before it clears the list, so a second call without a tap in between
    /// returns none.
    /// </summary>
    static string[] Taps()
    {
        string[] all = [.. taps];
        taps.Clear();
        return all;
    }

    [Fact]
    public void The_topmost_shown_thing_takes_a_tap() => OnStage(stage =>
    {
        Taps();
        Target(stage, "low", 400, 400);
        var window = stage.Place("window", 200, 200);
        window.Clips = true;
        Target(window, "high", 400, 100);
        stage.Place("picture", 400, 400);
        var cover = stage.Place("cover", 100, 100);
        Pass(.6f);
        // At 90 the tap is beside the cover but within the window. The picture on top has no
        // handler and doesn't block, so the tap goes through it.
        Tap(new Vector2(90, 0));
        // The part that a window clips can't be tapped either.
        Tap(new Vector2(110, 0));
        // From here on the cover stops taps although it has no handler itself. This tap reaches
        // nothing.
        cover.Blocks = true;
        Tap(default);
        cover.Hide();
        Pass(.6f);
        Tap(default);
        Assert.Equal(["high", "low", "high"], Taps());
    });

    [Fact]
    public void Enter_closes_a_window_with_a_single_button() => OnStage(stage =>
    {
        Taps();
        Target(stage, "below", 100, 100).Key = Key.Enter;
        var window = stage.Place("window", 800, 800);
        window.Blocks = true;
        // The window blocks, so Enter can't reach the button below. With two buttons, neither of
        // which has Enter, the key does nothing.
        Target(window, "close", 100, 100, 300, 300).Key = Key.Escape;
        var more = Target(window, "more", 100, 100);
        Pass(.6f);
        Assert.False(Pointer.Press(Key.Enter));
        // Now one button is left, and Enter taps it although its own key is Escape.
        more.Hide();
        Assert.True(Pointer.Press(Key.Enter));
        more.Show();
        // A button that has Enter itself comes before this rule for single buttons.
        more.Key = Key.Enter;
        Pass(.6f);
        Assert.True(Pointer.Press(Key.Enter));
        Assert.Equal(["close", "more"], Taps());
    });

    [Fact]
    public void Pressing_Enter_twice_reaches_neither_a_new_question_nor_what_it_has_covered() => OnStage(stage =>
    {
        Taps();
        var sell = Target(stage, "sell", 100, 100);
        sell.Key = Key.Enter;
        var question = stage.Place("question", 800, 800);
        question.Blocks = true;
        var yes = Target(question, "yes", 100, 100);
        yes.Key = Key.Enter;
        question.Hide();
        // Both buttons have Enter, and each tap changes which of them is on top. A second Enter
        // would therefore always meet the other one.
        sell.Tapped += question.Show;
        yes.Tapped += question.Hide;
        Pass(.6f);
        Pointer.Press(Key.Enter);
        // Too short a pause: the second Enter is dropped instead of answering the new question.
        Pass(.2f);
        Pointer.Press(Key.Enter);
        Assert.Equal(["sell"], Taps());
        // After .6 seconds more, Enter answers. The press that follows must not sell again,
        // although sell is uncovered by then.
        Pass(.6f);
        Pointer.Press(Key.Enter);
        Pass(.2f);
        Pointer.Press(Key.Enter);
        Assert.Equal(["yes"], Taps());
        // The same if the question was answered with the mouse.
        question.Show();
        Tap(default);
        Pass(.2f);
        Pointer.Press(Key.Enter);
        Assert.Equal(["yes"], Taps());
        // After a tap on something else, such as a row of a list, Enter works at once.
        sell.Tapped -= question.Show;
        // This tap leaves what is on the screen as it was, so Enter has nothing to wait for.
        Target(stage, "row", 100, 100, 200);
        Pass(.4f);
        Tap(new(200, 0));
        Pointer.Press(Key.Enter);
        Assert.Equal(["row", "sell"], Taps());
    });

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    // The hand strays a little.
    [InlineData(false, 20)]
    public void Pressing_again_and_again_answers_no_question(bool byKey, float stray = 0) => OnStage(stage =>
    {
        Taps();
        var sell = Target(stage, "sell", 100, 100);
        var question = stage.Place("question", 800, 800);
        (question.Blocks, question.Shown) = (true, false);
        var yes = Target(question, "yes", 100, 100);
        sell.Key = yes.Key = Key.Enter;
        sell.Tapped += question.Show;
        Pass(.6f);
        // Each press comes .3 seconds after the one before and starts the wait anew, so the
        // question stays open although it has been visible for longer than a single pause.
        for (var i = 0; i < 5; i++)
        {
            Press();
            Pass(.3f);
        }
        Assert.Equal(["sell"], Taps());
        // Together with the last .3 seconds of the loop this makes a pause of .6, which is enough.
        Pass(.3f);
        Press();
        Assert.Equal(["yes"], Taps());

        // The sign changes with each tap, so taps that stray by 20 are 40 apart. That still counts
        // as the same place.
        void Press()
        {
            if (byKey) Pointer.Press(Key.Enter);
            else Tap(new(stray = -stray, 0));
        }
    });

    [Fact]
    public void Clicks_while_the_game_waits_for_its_server_do_not_answer_the_question_that_follows() => OnStage(stage =>
    {
        Taps();
        var sell = Target(stage, "sell", 100, 100);
        var question = stage.Place("question", 800, 800);
        Target(question, "yes", 100, 100).Key = Key.Enter;
        var cover = stage.Place("cover", 800, 800);
        question.Blocks = cover.Blocks = true;
        question.Shown = cover.Shown = false;
        // The cover stands for the wait and takes the clicks without reacting to them.
        sell.Tapped += cover.Show;
        Pass(.6f);
        for (var i = 0; i < 8; i++)
        {
            Tap(default);
            Pass(.3f);
            // After the fourth click the question takes the place of the cover. Four more clicks
            // follow at the same pace, and they have to be dropped as if they had hit the
            // question's own button twice.
            if (i != 3) continue;
            cover.Hide();
            question.Show();
        }
        Assert.Equal(["sell"], Taps());
    });

    [Fact]
    public void Enter_works_at_once_after_quick_clicks_on_a_new_page() => OnStage(stage =>
    {
        Taps();
        Target(stage, "strengthen", 100, 100).Key = Key.Enter;
        Target(stage, "book", 100, 100, 200);
        // The clicks go to another button, 200 beside the one with Enter, and none of them changes
        // the page. So the first Enter isn't taken for a repetition.
        for (var i = 0; i < 3; i++)
        {
            Pass(.3f);
            Tap(new(200, 0));
        }
        Pointer.Press(Key.Enter);
        Assert.Equal(["book", "book", "book", "strengthen"], Taps());
    });

    [Fact]
    public void Enter_answers_a_question_without_a_pause_once_it_has_been_visible_for_two_seconds() => OnStage(stage =>
    {
        Taps();
        var sell = Target(stage, "sell", 100, 100);
        var question = stage.Place("question", 800, 800);
        (question.Blocks, question.Shown) = (true, false);
        sell.Key = Target(question, "yes", 100, 100).Key = Key.Enter;
        sell.Tapped += question.Show;
        Pass(.6f);
        // Seven presses with .3 seconds after each make 2.1 seconds. The seventh comes after 1.8
        // and is still dropped; the eighth is past the two seconds and answers, without a longer
        // pause before it.
        for (var i = 0; i < 7; i++)
        {
            Pointer.Press(Key.Enter);
            Pass(.3f);
        }
        Assert.Equal(["sell"], Taps());
        Pointer.Press(Key.Enter);
        Assert.Equal(["yes"], Taps());
    });

    [Fact]
    public void A_quick_click_answers_a_question_if_the_pointer_was_moved_to_the_answer() => OnStage(stage =>
    {
        Taps();
        var question = stage.Place("question", 800, 800);
        (question.Blocks, question.Shown) = (true, false);
        Target(question, "yes", 100, 100, 300).Key = Key.Enter;
        Target(stage, "sell", 100, 100).Tapped += question.Show;
        // Puts the question above sell, which was placed after it and would otherwise lie on top.
        question.Index = int.MaxValue;
        Pass(.6f);
        Tap(default);
        Pass(.2f);
        // Just .2 seconds after the first tap, but 300 away from it. A hand that has moved so far
        // has aimed at the answer.
        Tap(new(300, 0));
        Assert.Equal(["sell", "yes"], Taps());
    });

    /// <summary>Otherwise the next fight would never begin for people who click on at one place. But they answer no question in this way.</summary>
    [Theory]
    [InlineData(true, new[] { "next", "start" })]
    [InlineData(false, new[] { "next" })]
    public void Quick_clicks_reach_the_main_button_of_a_new_page_after_two_seconds(bool isPage, string[] expected) => OnStage(stage =>
    {
        // Both cases click seven times at one place. If next is hidden as well, the new thing
        // counts as a page, and its button gets a click in the end. If next stays below, it counts
        // as a question and gets none.
        Taps();
        var next = Target(stage, "next", 100, 100);
        var page = stage.Place("page", 800, 800);
        (page.Blocks, page.Shown) = (true, false);
        var start = Target(page, "start", 100, 100);
        (start.Key, start.AwaitsPause) = (Key.Enter, true);
        next.Tapped += page.Show;
        if (isPage) next.Tapped += next.Hide;
        start.Tapped += page.Hide;
        Pass(.6f);
        for (var i = 0; i < 7; i++)
        {
            Tap(default);
            Pass(.3f);
            // After five clicks the main button must still be out of reach, so that a double click
            // doesn't start anything.
            if (i == 4) Assert.Equal(["next"], taps);
        }
        Assert.Equal(expected, Taps());
    });

    [Fact]
    public void Pressing_Escape_twice_closes_two_windows_but_neither_opens_a_menu_nor_leaves_the_screen() => OnStage(stage =>
    {
        Taps();
        var open = Target(stage, "open", 100, 100);
        (open.Key, open.Debounce) = (Key.Escape, true);
        // Later windows lie above earlier ones, so Escape closes two before one.
        SceneObject[] windows = [Window("one"), Window("two"), Window("menu")];
        open.Tapped += windows[2].Show;
        windows[2].Hide();
        Press();
        Press();
        // The third press would open the menu. It is dropped because open has Debounce and the
        // presses before it were just .15 seconds apart.
        Press();
        Assert.Equal(["two", "one"], Taps());
        Pass(.4f);
        Press();
        // The menu has just opened, and the second press must not close it again.
        Press();
        Assert.Equal(["open"], Taps());
        Pass(.4f);
        Press();
        Press();
        Assert.Equal(["menu"], Taps());
        open.Hide();
        // Escape also reaches a button with Key.Back if no window is open.
        Target(stage, "leave", 100, 100, 300).Key = Key.Back;
        windows[0].Show();
        Pass(.4f);
        Press();
        Press();
        Assert.Equal(["one"], Taps());
        Pass(.4f);
        Press();
        Press();
        // Without Debounce, repeated presses are fine as long as the first didn't close a window.
        Assert.Equal(["leave", "leave"], Taps());
        // After Enter, Escape isn't a second press.
        windows[0].Show();
        Pass(.6f);
        Pointer.Press(Key.Enter);
        Press();
        Assert.Equal(["one", "leave"], Taps());

        // Makes a window that covers the others, with one button that closes it on Enter or Escape
        // and notes the window's name.
        SceneObject Window(string name)
        {
            var window = stage.Place(name, 800, 800);
            window.Blocks = true;
            var close = Target(window, name, 100, 100);
            close.Key = Key.Enter | Key.Escape;
            close.Tapped += window.Hide;
            return window;
        }

        static void Press()
        {
            // The pause belongs to the press, so two calls in a row are a quick double press.
            Pointer.Press(Key.Escape);
            Pass(.15f);
        }
    });

    [Fact]
    public void A_double_tap_reaches_only_what_was_there_before() => OnStage(stage =>
    {
        Taps();
        var sell = Target(stage, "sell", 100, 100);
        var question = stage.Place("question", 800, 800);
        question.Blocks = true;
        var yes = Target(question, "yes", 100, 100);
        Target(question, "no", 100, 100, 120);
        var button = yes.Add<Button>();
        question.Hide();
        sell.Tapped += question.Show;
        yes.Tapped += question.Hide;
        Tap(default);
        Pass(.2f);
        // Moved by 2, which is still the same place. The press is over yes, which wasn't there at
        // the first tap.
        Press(new(2, 0));
        // Counters count when they are pressed.
        Assert.False(button.Pressed);
        Release();
        Assert.Equal(["sell"], Taps());
        Pass(.4f);
        // After the pause yes can be tapped and hides the question. The tap .2 seconds later falls
        // on sell, which was covered until then, and is dropped.
        Tap(default);
        Pass(.2f);
        Tap(default);
        Assert.Equal(["yes"], Taps());
        Pass(.4f);
        // The same button can be tapped fast, and so can another one beside it.
        sell.Tapped -= question.Show;
        Tap(default);
        Tap(default);
        question.Show();
        // The question is new here too, but the tap is 120 away from the one before.
        Tap(new(120, 0));
        Assert.Equal(["sell", "sell", "no"], Taps());
    });

    [Fact]
    public void A_click_counts_at_once_after_Enter_has_closed_a_window() => OnStage(stage =>
    {
        Taps();
        var list = stage.Place("list", 800, 800);
        Target(list, "reward", 100, 100);
        var message = stage.Place("message", 800, 800);
        (message.Blocks, message.Shown) = (true, false);
        var close = Target(message, "close", 100, 100, 300);
        close.Key = Key.Enter;
        close.Tapped += () =>
        {
            message.Hide();
            // The next reward is a new object in the place of the old one. A tap there would be
            // dropped if the last press had been a click at this place.
            list.DestroyChildren();
            Target(list, "next reward", 100, 100);
        };
        Pass(.6f);
        Tap(default);
        message.Show();
        Pass(.6f);
        Pointer.Press(Key.Enter);
        // Short enough for a double press, but the press before was a key. Enter and the click
        // aren't a pair, so the tap counts.
        Pass(.2f);
        Tap(default);
        Assert.Equal(["reward", "close", "next reward"], Taps());
    });

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void A_double_press_that_opens_a_window_leaves_the_focus_to_its_text_field(bool byKey) => OnStage(stage =>
    {
        var button = Target(stage, "button", 100, 100, 300, 300);
        button.Key = Key.Enter;
        var window = stage.Place("window", 800, 800);
        (window.Blocks, window.Shown) = (true, false);
        // With First, the field takes the focus when the window is shown.
        window.Place("field", 200, 88).Add<Input>().First = true;
        button.Tapped += window.Show;
        Pass(.6f);
        Press();
        // The window covers the button by now, so a click lands beside the field. Normally that
        // would end the input, but as the second half of a double press it must not.
        Press();
        Assert.True(TextInput.Active);
        Pass(.6f);
        // After the pause the same press does end it.
        Press();
        Assert.False(TextInput.Active);

        // While a text is being entered, Enter goes to the input as Return and not to the buttons.
        void Press()
        {
            if (!byKey) Tap(new Vector2(300, 300));
            else if (TextInput.Active) TextInput.Press(TextKey.Return);
            else Pointer.Press(Key.Enter);
        }
    });

    [Fact]
    public void A_double_press_turns_one_page() => OnStage(stage =>
    {
        Taps();
        var page = Target(stage, "page", 100, 100);
        (page.Key, page.Debounce) = (Key.Enter, true);
        Pass(.6f);
        Tap(default);
        Pass(.2f);
        Tap(default);
        // Debounce counts clicks and keys together, so Enter can't turn another page right after a
        // click.
        Assert.False(Pointer.Press(Key.Enter));
        Assert.Equal(["page"], Taps());
        // The page can be turned again .4 seconds later, without a change of anything on the
        // screen.
        Pass(.4f);
        Tap(default);
        Assert.Equal(["page"], Taps());
    });

    /// <summary>The question appears by itself, and not only where the last tap was.</summary>
    [Fact]
    public void Quick_taps_do_not_reach_a_decision_that_awaits_a_pause() => OnStage(stage =>
    {
        Taps();
        Target(stage, "skill", 400, 100);
        Pass(.6f);
        Tap(default);
        // Appears over the skill after the tap, as a decision of the game would.
        var pay = Target(stage, "pay", 400, 100);
        (pay.Key, pay.AwaitsPause, pay.Strict) = (Key.Escape, true, true);
        for (var i = 0; i < 4; i++)
        {
            Pointer.Press(Key.Escape);
            Pass(.2f);
        }
        // Eight taps, each 40 further on and all of them on the button. With Strict, moving the
        // pointer doesn't open the way as it does for other answers.
        for (var place = -160; place < 160; place += 40)
        {
            Tap(new(place, 0));
            Pass(.2f);
        }
        Assert.Equal(["skill"], Taps());
        // With the .2 seconds after the last tap this is a pause of .6.
        Pass(.4f);
        Tap(default);
        Assert.Equal(["pay"], Taps());
    });

    [Fact]
    public void Taps_beside_a_decision_are_no_pause() => OnStage(stage =>
    {
        Taps();
        Target(stage, "skills", 1900, 1000);
        var pay = Target(stage, "pay", 400, 100);
        (pay.AwaitsPause, pay.Strict) = (true, true);
        // Four skills in turn, twice the last one, which lies below the new button.
        foreach (var place in new[] { -700, -400, -700, 100, 100 })
        {
            Tap(new(place, 0));
            Pass(.2f);
        }
        Assert.Equal(["skills", "skills", "skills"], Taps());
        Pass(.4f);
        // After one pause the player has seen the decision.
        Tap(new(-700, 0));
        // Comes straight after another tap and still counts, because the pause before it was
        // enough for good.
        Tap(new(100, 0));
        Assert.Equal(["skills", "pay"], Taps());
    });

    [Theory]
    [InlineData(false)]
    // Keys have no effect meanwhile.
    [InlineData(true)]
    public void A_long_press_is_no_pause(bool withKey) => OnStage(stage =>
    {
        Taps();
        Target(stage, "skill", 400, 100);
        // The button is held down while the decision appears above it, so the release isn't over
        // the same object and is no tap.
        Press(default);
        var pay = Target(stage, "pay", 400, 100);
        (pay.AwaitsPause, pay.Strict) = (true, true);
        // Longer than the pause that is asked for, but time spent holding doesn't count towards
        // it.
        Pass(.7f);
        if (withKey) Pointer.Press(Key.Enter);
        Release();
        Pass(.2f);
        // Comes .2 seconds after the release, from which the pause is measured.
        Tap(default);
        Assert.Empty(Taps());
    });

    /// <summary>Otherwise the button would seem dead to people who click it again and again.</summary>
    [Theory]
    [InlineData(300, 0, new[] { "story", "answer" })]
    [InlineData(20, 0, new[] { "story" })]
    // The last click was on the answer before the player had seen it.
    [InlineData(-150, 100, new[] { "story", "answer", "answer" }, true)]
    // The hand strays over the edge of the answer.
    [InlineData(205, 195, new[] { "story" })]
    public void Quick_clicks_reach_an_answer_only_if_the_pointer_was_moved_to_it(
        float before, float after, string[] taps, bool early = false) => OnStage(stage =>
    {
        // The answer reaches from -200 to 200. From 300 to 0 is a move and from 20 to 0 isn't.
        // From 205 to 195 crosses the edge, but 10 is too little: the distance decides, not what
        // lay under the pointer. Even after a move some of the three clicks are dropped, since the
        // answer is too new.
        Taps();
        Target(stage, "story", 800, 800);
        Pass(.6f);
        Tap(new(before, 0));
        Target(stage, "answer", 400, 100).AwaitsPause = true;
        if (early) Tap(new(before, 0));
        for (var i = 0; i < 3; i++)
        {
            Pass(.15f);
            Tap(new(after, 0));
        }
        Assert.Equal(taps, Taps());
    });

    /// <summary>The next message has the same button. The pointer isn't moved between them. The first one may react at once.</summary>
    [Theory]
    [InlineData(true, 3)]
    [InlineData(false, 4)]
    public void Somebody_who_clicks_again_and_again_closes_several_messages(bool awaitsPause, int messages) => OnStage(stage =>
    {
        Taps();
        var message = stage.Place("message", 800, 800);
        message.Blocks = true;
        var close = Target(message, "close", 400, 100);
        // Applies to the first message. The later ones await a pause in both cases, as the loop
        // sets it before it shows them.
        close.AwaitsPause = awaitsPause;
        close.Tapped += message.Hide;
        // Hits the message beside its button, so the first click on the button comes from a
        // pointer that has moved.
        Tap(new(300, 300));
        for (var i = 0; i < 8; i++)
        {
            Tap(default);
            Pass();
            // Stands for the next message. If the click was dropped, the message is still visible
            // and Show changes nothing, so fewer messages than clicks are closed.
            close.AwaitsPause = true;
            message.Show();
            Pass(.25f);
        }
        Assert.Equal(messages, Taps().Length);
    });

    [Fact]
    public void Small_objects_also_take_taps_beside_them_if_nothing_else_does() => OnStage(stage =>
    {
        Taps();
        Target(stage, "small", 20, 20);
        var next = Target(stage, "next", 20, 20, 30);
        // The edge is at -10. A tap 28 beside it still counts, and one 34 beside it doesn't.
        Tap(new Vector2(-38, 0));
        Tap(new Vector2(-44, 0));
        // Both objects are near enough. The one placed later takes the tap, although the edge of
        // the other is closer.
        Tap(new Vector2(12, 0));
        var sheet = stage.Place("sheet", 500, 500);
        sheet.Blocks = true;
        // Within a sheet that blocks, the margin of things below it has no effect. Things on the
        // sheet have theirs.
        Tap(new Vector2(-38, 0));
        Target(sheet, "above", 20, 20, -50);
        Pass(.6f);
        Tap(new Vector2(-38, 0));
        Assert.Equal(["small", "next", "above"], Taps());
        Assert.NotNull(next);
    });

    [Fact]
    public void A_tap_ends_where_it_began() => OnStage(stage =>
    {
        Taps();
        var one = Target(stage, "one", 100, 100);
        Target(stage, "two", 100, 100, 120);
        Press(default);
        // A second Press without a release moves the pointer that is held down. On the same object
        // it stays a tap.
        Press(new(10, 0));
        Release();
        Press(default);
        // Begins on one and ends on two, so neither is tapped.
        Press(new(120, 0));
        Release();
        Assert.Equal(["one"], Taps());
        // Another window takes the focus while the button is held.
        Press(default);
        Pointer.Cancel();
        Release();
        Assert.Empty(Taps());
        // If the object is gone by then, neither it nor the one in its place is tapped.
        Press(default);
        one.Destroy();
        Target(stage, "new", 100, 100);
        Release();
        Assert.Empty(Taps());
    });

    [Fact]
    public void A_long_press_is_no_tap_if_the_object_handles_it() => OnStage(stage =>
    {
        Taps();
        var one = Target(stage, "one", 100, 100);
        Press(default);
        Pass(.7f);
        Release();
        // Without a handler for Held, the long press above was an ordinary tap. From now on
        // holding calls the handler, and the release after it no longer taps.
        one.Held += () => taps.Add("held");
        Press(default);
        Pass(.7f);
        Release();
        Tap(default);
        Assert.Equal(["one", "held", "one"], Taps());
    });

    [Fact]
    public void A_drag_moves_the_view_that_scrolls_in_its_direction() => OnStage(stage =>
    {
        Taps();
        var pages = stage.Place("pages", 400, 400);
        pages.Place("book", 1200, 400);
        pages.Add<SnapScrollRect>();
        // Three pages of 400 lie side by side, and the list fills the first. Both views are under
        // the pointer, so the direction of the drag has to choose between them.
        var list = pages.Children[0].Place("list", 400, 400, -400);
        list.Place("rows", 400, 2000);
        list.Add<Scroll>();
        // Its middle is 200 below the upper end of the rows, which is the middle of the view, so
        // the drags begin on it.
        Target(list.Children[0], "row", 300, 300, 0, 800);
        Drag(default, new(5, 100));
        // A drag of 100 may lose a little before it is recognised. The pages stay where they are
        // despite the 5 to the side.
        Assert.InRange(list.Get<Scroll>()!.Offset.Y, 85, 101);
        Assert.Equal(0, pages.Get<SnapScrollRect>()!.hIndex);
        Drag(default, new(-200, 5));
        Assert.Equal(1, pages.Get<SnapScrollRect>()!.hIndex);
        // The row was pressed and released in both drags, but a drag is no tap.
        Assert.Empty(Taps());
    });
}
