/*
 * Checks the controls that a player touches, from sliders and text fields to a carousel, along
 * with tweens, clips and pictures that change over time. A test places its objects on the stage,
 * or builds them from markup in a ScreenFolder, and acts on them through the pointer steps of
 * Simulation or through TextInput, which stands for keyboard and input method. The middle of the
 * stage is (0, 0) and y points up, so many places are worked out from an object's size. Events are
 * collected in local variables, which also shows those that mustn't come.
 */
using Engine;
using static MirelQuorin.Tests.Simulation;
using Vector2 = System.Numerics.Vector2;

namespace MirelQuorin.Tests;

public class WidgetTests
{
    [Fact]
    public void Only_the_players_hand_reports_a_change() => OnStage(stage =>
    {
        var heard = new List<object>();
        var slider = stage.Place("slider", 400, 50, 0, 200).Add<Slider>();
        slider.Changed += value => heard.Add(value);
        slider.Value = .2f;
        var toggle = stage.Place("toggle", 100, 50).Add<Toggle>();
        toggle.Changed += on => heard.Add(on);
        toggle.On = true;
        Assert.Empty(heard);
        Drag(new(-80, 200), new(180, 0));
        // The slider takes the place of the pointer, not the way it went: the hand ends at 100,
        // which is 300 from the left end of 400, hence .75. Adding the way to .2 would give .65.
        Assert.Equal((.75f, .75f), (slider.Value, heard[^1]));
        Tap(default);
        Assert.Equal((false, false), (toggle.On, heard[^1]));
        toggle.Enabled = false;
        heard.Clear();
        Tap(default);
        Assert.Empty(heard);
    });

    [Fact]
    public void Only_one_toggle_of_a_group_is_on() => OnStage(stage =>
    {
        stage.Add<ToggleGroup>();
        var toggles = new[] { -200, 0, 200 }.Select(x => stage.Place("toggle", 100, 50, x).Add<Toggle>()).ToArray();
        toggles[0].On = true;
        var changes = 0;
        foreach (var toggle in toggles) toggle.Changed += _ => changes++;
        Tap(new(200, 0));
        Tap(new(200, 0));
        Assert.Equal([false, false, true], toggles.Select(toggle => toggle.On));
        // The first tap on the third toggle is the only change reported: the first toggle is
        // switched off silently, and the second tap leaves the one that is on as it is.
        Assert.Equal(1, changes);
    });

    [Fact]
    public void Click_runs_after_the_handlers_of_the_screen_and_can_be_replaced() => OnStage(stage =>
    {
        var calls = "";
        var button = stage.Place("button", 100, 100).Add<Button>();
        button.Object.Tapped += () => calls += "screen ";
        button.Click = () => calls += "old ";
        // Assigning again drops the old action, but leaves the handlers of Tapped alone, which run
        // first.
        button.Click = () => calls += "new ";
        Tap(default);
        Assert.Equal("screen new ", calls);
    });

    /// <summary>The button for sorting once showed イデア順 first, and then cut a longer text at that width.</summary>
    [Fact]
    public void A_longer_word_beside_an_icon_has_the_whole_button() => Offscreen.Do(canvas =>
    {
        // The second button draws a short word before the long one. Both must end with the same
        // pixels, so no width measured for the short word may remain.
        Assert.Equal(Drawn("待ちが短い順").Colors, Drawn("順", "待ちが短い順").Colors);

        Pixels Drawn(params string[] words)
        {
            Stage.Clear();
            var button = Stage.Scene.Place("button", 400, 66).Add<Button>();
            (button.Icon, button.Font, button.Cut) = (Pictures.White, 26, true);
            Pixels? last = null;
            foreach (var word in words)
            {
                button.Text = word;
                last = canvas.Draw(Frame.Draw);
            }
            Stage.Clear();
            return last!;
        }
    });

    [Fact]
    public void Letters_are_typed_where_the_caret_stands_up_to_the_limit() => OnStage(stage =>
    {
        var input = stage.Place("input", 600, 88).Add<Input>();
        var (heard, ended) = (new List<string>(), 0);
        (input.Limit, input.Text) = (6, "旅の座長さま、です");
        input.Changed += heard.Add;
        input.Ended += () => ended++;
        Assert.Equal("旅の座長さま", input.Text);
        // The field has no focus yet, so this is lost.
        TextInput.Type("無視");
        Tap(default);
        TextInput.Press(TextKey.Backspace);
        TextInput.Press(TextKey.Backspace);
        TextInput.Press(TextKey.Home);
        // A character beyond 16 bits and one with a combining accent count as one each.
        TextInput.Type("𠮷が\u3099です");
        // Two backspaces left four characters, so two of the new ones fit; the rest is dropped.
        Assert.Equal("𠮷が\u3099旅の座長", input.Text);
        TextInput.Press(TextKey.Delete);
        TextInput.Press(TextKey.Left);
        TextInput.Press(TextKey.Backspace);
        Assert.Equal("が\u3099の座長", input.Text);
        Assert.Equal(input.Text, heard[^1]);
        // Return ends the input and takes the focus away, so what is typed after it is lost.
        TextInput.Press(TextKey.Return);
        TextInput.Type("無視");
        Assert.Equal(("が\u3099の座長", 1, false), (input.Text, ended, TextInput.Active));
    });

    [Fact]
    public void Tab_goes_round_the_fields_of_a_sheet_and_a_number_is_replaced() => OnStage(stage =>
    {
        var elsewhere = stage.Place("elsewhere", 100, 40, y: 200).Add<Input>();
        var sheet = stage.Place("sheet", 600, 200);
        sheet.Blocks = true;
        var fields = new[] { -200, 0, 200 }.Select(x => sheet.Place("field", 100, 40, x).Add<Input>()).ToArray();
        foreach (var field in fields) (field.Text, field.ReplacesNumbers) = ("0", true);
        fields[1].Object.Hide();
        Tap(new(-200, 0));
        // Replaces the 0. The result still counts as a number, sign included, so the a typed after
        // the second Tab replaces it too.
        TextInput.Type("-330");
        TextInput.Press(TextKey.Tab);
        TextInput.Type("b");
        TextInput.Press(TextKey.Tab);
        TextInput.Type("a");
        TextInput.Press(TextKey.Tab, shift: true);
        // Going back from the first field leads to the last one, past the hidden field and not to
        // the one outside the sheet.
        Assert.True(fields[2].Focused);
        TextInput.Press(TextKey.Escape);
        // A tap places the cursor where it hits the text.
        Tap(new(245, 0));
        // The tap is near the right end, behind the b. As b is no number, the c is added to it.
        TextInput.Type("c");
        Assert.Equal(("a", "0", "bc", ""), (fields[0].Text, fields[1].Text, fields[2].Text, elsewhere.Text));
    });

    /// <summary>Each way to select text, and what remains after a character is typed.</summary>
    [Fact]
    public void Typed_text_replaces_the_selection() => OnStage(stage =>
    {
        const string Whole = "月の船ミレルabc";
        var input = stage.Place("input", 600, 88).Add<Input>();
        (input.Font, input.Padding) = (40, 0);
        // Hides the pointer helper of the same name: here each key is pressed with Shift held.
        void Press(params TextKey[] keys) => Array.ForEach(keys, key => TextInput.Press(key, shift: true));
        // Japanese characters are as wide as they are high.
        Vector2 Gap(float letter) => new(-300 + 40 * letter, 0);
        // Gap(1) is the border after the first letter, and 4.8 lies within the fifth. Frame.Step
        // is called directly because the pointer helpers can't hold Shift.
        void Click(float letter, bool shift = false)
        {
            Frame.Step(FrameTime, new(Gap(letter), true, Shift: shift));
            Frame.Step(FrameTime, new(Gap(letter), false, Shift: shift));
        }
        // Each entry selects a part and names the text left after × was typed over it. The caret
        // begins at the end, so Shift with Home takes the whole text and two steps to the left
        // take bc. Two clicks at 4.8 select the run ミレル and stop where the script changes; a third
        // selects everything. A click with Shift extends from 1 to 3, which takes の船.
        foreach (var (choose, left) in new (Action, string)[]
        {
            (() => TextInput.Press(TextKey.SelectAll), "×"),
            (() => Press(TextKey.Home), "×"),
            (() => Press(TextKey.Left, TextKey.Left), "月の船ミレルa×"),
            (() => { TextInput.Press(TextKey.Home); Press(TextKey.Right, TextKey.Right); }, "×船ミレルabc"),
            (() => { TextInput.Press(TextKey.Home); Press(TextKey.Right, TextKey.End, TextKey.Left); }, "×c"),
            // Without Shift, an arrow key leaves the selection on the side that it points to.
            (() => { TextInput.Press(TextKey.SelectAll); TextInput.Press(TextKey.Left); }, "×" + Whole),
            (() => { Click(4.8f); Click(4.8f); }, "月の船×abc"),
            (() => { Click(4.8f); Click(4.8f); Click(4.8f); }, "×"),
            (() => { Click(1); Click(3, shift: true); }, "月×ミレルabc"),
            (() => Drag(Gap(1), Gap(5) - Gap(1)), "月×ルabc"),
        })
        {
            // Without this pause, the first click of a case could join the clicks of the case
            // before.
            Pass(1);
            (input.Text, var heard) = (Whole, "");
            input.Focus();
            choose();
            // Handlers of earlier cases stay on the field, but each writes to the variable of its
            // own round.
            input.Changed += text => heard = text;
            TextInput.Type("×");
            Assert.Equal((left, left), (input.Text, heard));
        }

        (input.Text, input.Limit) = (Whole, 9);
        TextInput.Press(TextKey.Copy);
        Press(TextKey.Left, TextKey.Left);
        TextInput.Press(TextKey.Cut);
        Assert.Equal(("月の船ミレルa", "bc"), (input.Text, Clipboard.Text));
        // A full field has room for as much text as was selected, and text from the input method replaces the selection at once.
        TextInput.Press(TextKey.SelectAll);
        TextInput.Press(TextKey.Paste);
        Press(TextKey.Left);
        TextInput.Compose("し", 0, 1);
        // The c was selected and is gone, but し isn't part of Text while it is being composed.
        Assert.Equal("b", input.Text);
        TextInput.Type("４５６７８９０１２３");
        // The limit of 9 leaves room for eight digits behind the b.
        Assert.Equal("b４５６７８９０１", input.Text);
    });

    /// <summary>The player taps OK while the input method still underlines the last word.</summary>
    [Fact]
    public void A_tap_elsewhere_keeps_the_word_that_is_being_composed() => OnStage(stage =>
    {
        var input = stage.Place("input", 600, 88).Add<Input>();
        input.Text = "月の";
        input.Focus();
        TextInput.Compose("ふね", 0, 2);
        Tap(new(0, 300));
        Assert.Equal(("月のふね", false), (input.Text, input.Focused));

        // After a long frame, the letters and the tap arrive together.
        input.Focus();
        // The letter has to be entered before the press in the same frame takes the focus away.
        Frame.Post(() => TextInput.Type("が"));
        Tap(new(0, 300));
        Assert.Equal(("月のふねが", false), (input.Text, input.Focused));
    });

    [Fact]
    public void A_long_text_is_wrapped_and_the_caret_follows_its_lines() => OnStage(stage =>
    {
        var letter = stage.Place("letter", 400, 300).Add<LongInput>();
        (letter.Font, letter.Limit) = (32, 40);
        letter.Focus();
        // Ten characters fit into a line.
        TextInput.Type("一二三四五六七八九十あいうえお");
        TextInput.Press(TextKey.Return);
        TextInput.Type("かき");
        // Up keeps the column: the caret is behind two characters in the third line and comes to
        // stand behind い in the second.
        TextInput.Press(TextKey.Up);
        TextInput.Type("２");
        TextInput.Press(TextKey.Up);
        TextInput.Press(TextKey.Home);
        // The line is full, so 十 moves to the second line. Wrapping adds no break character to the
        // text.
        TextInput.Type("１");
        TextInput.Press(TextKey.Down);
        TextInput.Press(TextKey.Down);
        TextInput.Press(TextKey.End);
        TextInput.Type(new('３', 100));
        // 17 characters, the break and かき make 20, so 20 of the 100 fit into the limit of 40. The
        // break counts as one.
        Assert.Equal($"１一二三四五六七八九十あい２うえお\nかき{new string('３', 20)}", letter.Text);
        // The last paragraph has lines of 10, 10 and 2 characters. From its end, Up and Home
        // select the last twelve, which leaves 8 of the 20.
        TextInput.Press(TextKey.Up, shift: true);
        TextInput.Press(TextKey.Home, shift: true);
        TextInput.Press(TextKey.Delete);
        Assert.Equal($"１一二三四五六七八九十あい２うえお\nかき{new string('３', 8)}", letter.Text);
        // Spaces are as wide as other characters, also at the end of a line.
        letter.Text = "あ　い　う　え　お　か　き";
        // The first line holds ten characters with their spaces, the second three. Up from behind
        // the third leads behind い.
        TextInput.Press(TextKey.Up);
        TextInput.Type("×");
        Assert.Equal("あ　い×　う　え　お　か　き", letter.Text);
        letter.RemoveFocus();
        Assert.False(TextInput.Active);
    });

    [Fact]
    public void A_tap_in_a_very_long_text_is_fast() => OnStage(stage =>
    {
        var input = stage.Place("input", 600, 88).Add<Input>();
        (input.Font, input.Padding, input.Text) = (40, 0, new('月', 100_000));
        Tap(new(-300 + 40 * 3, 0));
        TextInput.Type("×");
        Assert.StartsWith("月月月×月", input.Text);
    });

    [Fact]
    public void A_drop_down_opens_its_list_and_closes_it() => Offscreen.Do(_ =>
    {
        using var folder = new ScreenFolder
        {
            { "Sort", """<Box><DropDown size="300 80" options="新しい順|古い順|名前順" at="0 300"/></Box>""" },
            { "DropDownList", """
                <DropDownList blocks="true" tap="OnClose">
                  <Box name="_Sheet"><Column name="_Rows" size="fill fit"><Button template="_rowTemplate" size="fill 80"/></Column></Box>
                </DropDownList>
                """ },
        };
        var chooser = folder.Build("Sort").Find<DropDown>()!;
        var heard = new List<int>();
        chooser.Changed += heard.Add;
        chooser.Value = 1;
        Tap(new(0, 300));
        Pass();
        Assert.Equal(["新しい順", "古い順", "名前順"], Stage.Find<DropDownList>()!.Object.FindAll<Button>().Select(row => row.Text));
        // Half the button's height, a gap of 6 and two and a half rows of 80 lead from the middle
        // of the button to the middle of the third row.
        Tap(new(0, 300 - 40 - 6 - 200));
        Assert.Equal((2, "名前順"), (chooser.Value, chooser.Text));
        Assert.Null(Stage.Find<DropDownList>());
        chooser.Open();
        Tap(new(500, -300));
        Assert.Null(Stage.Find<DropDownList>());
        chooser.Open();
        chooser.Hide();
        Assert.Null(Stage.Find<DropDownList>());
        // Neither setting Value to 1 nor closing the list without a choice was reported.
        Assert.Equal([2], heard);
        Assert.Empty(folder.Faults);
    });

    sealed class Card : Component, ICarouselCell
    {
        public int Index;
        public void UpdateContent(int index, int updateType) => Index = index;
    }

    [Fact]
    public void A_carousel_rests_on_a_card() => Offscreen.Do(_ =>
    {
        using var folder = new ScreenFolder
        {
            { "Cards", """<Carousel size="900 300" pitch="200" beside="2"><Card template="_cellTemplate" size="180 300"/></Carousel>""" },
        };
        var cards = folder.Build<Carousel>("Cards");
        var chosen = new List<int>();
        cards.OnSelectionChanged += chosen.Add;
        cards.UpdateData(10);
        // Sorted by place, because the children aren't in that order: the centred card comes last.
        int[] Seen() => [.. cards.Object.FindAll<Card>(hidden: false).OrderBy(card => card.Object.Position.X).Select(card => card.Index)];
        Assert.Equal([0, 1, 2], Seen());
        Drag(default, new(-150, 0));
        Pass(.5f);
        // 150 of a pitch of 200 is nearer to card 1 than to card 0.
        Assert.Equal((1, 0), (cards.SelectedIndex, cards.Object.Children[^1].Position.X));
        Drag(default, new(900, 0), fling: true);
        Pass(1);
        Assert.Equal([0, 1, 2], Seen());
        Tap(new(200, 0));
        Pass(.5f);
        cards.SelectCell(10);
        cards.SelectCell(1);
        // The drag chose 1, the fling 0 and the tap 1. Neither 10, which doesn't exist, nor 1,
        // which is chosen already, is reported.
        Assert.Equal([1, 0, 1], chosen);
        cards.Loop = true;
        cards.SelectCell(9);
        Pass(.5f);
        Assert.Equal([7, 8, 9, 0, 1], Seen());
        Assert.Empty(folder.Faults);
    });

    [Fact]
    public void Tweens_report_both_ends_even_if_they_stand_there() => OnStage(stage =>
    {
        var events = "";
        var move = new Move { From = new(0, 0), To = new(100, 0), Seconds = .2f, Delay = .1f, Ease = Ease.Linear };
        move.Ended += () => events += "end ";
        move.Returned += () => events += "back ";
        stage.Add("a").Add(move);
        move.Play();
        Pass(.2f);
        // After the delay, .1 of .2 seconds have passed, so it is about halfway.
        Assert.InRange(move.Object.Position.X, 30, 60);
        Pass(.2f);
        Assert.Equal(("end ", 100), (events, move.Object.Position.X));
        // It stands at its end already and doesn't jump back to From. The end is reported again,
        // but in a later frame and not inside Play.
        move.Play();
        Assert.Equal("end ", events);
        Pass(.1f);
        Assert.Equal(("end end ", 100), (events, move.Object.Position.X));
        move.PlayBack();
        // Time stands still for a hidden object: the way back goes on only when it is shown.
        move.Object.Hide();
        Pass(1);
        Assert.Equal("end end ", events);
        move.Object.Show();
        Pass(.4f);
        Assert.Equal(("end end back ", 0), (events, move.Object.Position.X));
    });

    [Fact]
    public void A_clip_moves_together_and_ends_the_one_before() => OnStage(stage =>
    {
        var card = stage.Add("card");
        var picture = card.Add("picture");
        var calls = "";
        void Call(string clip, float seconds)
        {
            var wait = new Wait { Clip = clip, Seconds = seconds };
            wait.Ended += () => calls += clip + " ";
            card.Add(wait);
        }
        picture.Add(new Fade { Clip = "open", Seconds = .1f });
        Call("open", .2f);
        Call("quake", .1f);
        // Played on the card, the clip also reaches the Fade of its child, which goes to its first
        // value at once.
        card.Play("open");
        Assert.Equal(0, picture.Alpha);
        Pass(.3f);
        Assert.Equal((1, "open "), (picture.Alpha, calls));
        card.Play("open");
        card.Play("quake");
        Pass(.5f);
        // The second open was interrupted by quake, so it never reports its end.
        Assert.Equal("open quake ", calls);
    });

    /// <summary>Otherwise a list that slides in would be visible at its final place for one frame.</summary>
    [Fact]
    public void What_appears_with_a_tween_is_first_seen_at_its_beginning() => OnStage(stage =>
    {
        var list = stage.Add("list");
        list.Hide();
        list.Add(new Move { From = new(1400, 0), Seconds = .3f });
        list.Show();
        list.Get<Move>()!.Play();
        // No frame has run yet, so Play itself has to set the beginning.
        Assert.Equal(1400, list.Position.X);
        // A picture that flashes is covered from the start.
        list.Add<Flash>().Play();
        Assert.Equal(Microsoft.Xna.Framework.Color.White, list.Effects.Flash);
        Pass(.4f);
        Assert.Equal(0, list.Position.X);
    });

    /// <summary>Otherwise a card that turns would vanish for one frame: its second half begins with no width.</summary>
    [Fact]
    public void A_clip_begins_where_its_first_tween_does() => OnStage(stage =>
    {
        var card = stage.Place("card", 100, 100);
        card.Add(new Fade { Clip = "turn", From = 1, To = 0, Seconds = .3f });
        card.Add(new Fade { Clip = "turn", From = 0, To = 1, Seconds = .3f, Delay = .3f });
        card.Play("turn");
        // Both tweens set Alpha, and the delayed one would begin with 0. Play must apply only the
        // first.
        Assert.Equal(1, card.Alpha);
        Pass(1);
        Assert.Equal(1, card.Alpha);
    });

    [Fact]
    public void A_shaken_thing_ends_where_it_stood_or_went() => OnStage(stage =>
    {
        var shake = stage.Place("a", 10, 10, 50).Add<Shake>();
        shake.Play();
        Pass(.1f);
        Assert.NotEqual(50, shake.Object.Position.X);
        // Starts again while the object is displaced; the place it has at this moment mustn't
        // become the one it returns to.
        shake.Replay();
        shake.Object.Position += new Vector2(100, 0);
        Pass(1);
        Assert.Equal(150, shake.Object.Position.X, 2);
    });

    [Fact]
    public void A_picture_is_made_larger_up_to_its_limit() => OnStage(stage =>
    {
        var picture = stage.Place("picture", 100, 100);
        var zoom = stage.Add<PinchZoom>();
        zoom._targetObject = picture;
        void Fingers(float apart) => Frame.Step(FrameTime, new(default, true, 0, new(apart, 0)));
        Fingers(100);
        Fingers(104);
        // The first step only gives the distance to compare with; 4 units more add .4. At 200 the
        // sum would be far beyond the limit of 2.
        Assert.Equal((new Vector2(1.4f), true), (picture.Scale, zoom.IsPinching));
        Fingers(200);
        Assert.Equal(new Vector2(2), picture.Scale);
        Release();
        Wheel(default, 3);
        Assert.Equal(new Vector2(1.7f), picture.Scale);
        Pass();
        Assert.False(zoom.IsPinching);
        zoom.Reset();
        Assert.Equal(Vector2.One, picture.Scale);
    });

    [Fact]
    public void A_text_is_cut_once_when_it_changes() => OnStage(stage =>
    {
        var label = stage.Place("text", 300, 40).Add<Label>();
        (label.Font, label.Text) = (30, "とても長くて入らない文章です");
        label.Object.Add<TextWithEllipsis>();
        Pass();
        var cut = label.Text;
        // The character before the three dots is no dot, so they were added only once.
        Assert.Matches("^とても長.*[^.]\\.\\.\\.$", cut);
        Pass();
        Assert.Equal(cut, label.Text);
        label.Text = "短い";
        Pass();
        Assert.Equal("短い", label.Text);
    });

    [Fact]
    public void A_swaying_picture_numbers_its_points_as_stories_do() => OnStage(stage =>
    {
        var image = stage.Place("image", 1, 1).Add<VertexAnimationImage>();
        // A story may colour a picture that is still loading.
        image.Color = Rgba.White.Fade(0);
        image.SetTexture(Pictures.White);
        (image._pointx, image._pointy) = (3, 3);
        image.Init(90, 10, 1);
        // The colour was set before the texture and has to reach the points made later.
        Assert.Equal(0, image._list_backup[8].a);
        Assert.Equal([0, 1, 2, 0, 3, 1, 4, 3, 0, 4, 5, 3, 3, 6, 1], image.Indices.Take(15).Select(index => (int)index));
        Assert.Equal((new Vector2(-5, 45), new Vector2(35, -35)), (image._list_backup[0].Flat, image._list_backup[8].Flat));
        Assert.Equal((1, 0), (image._list_backup[8].uv0.X, image._list_backup[8].uv0.Y));

        image._vertexWeight[8] = 1;
        image.Object.Position = new(20, 0);
        Pass();
        Assert.NotEqual(35, image._list_backup[8].position.X);
        // Only point 8 was given a weight here, so moving the image makes it sway while point 0
        // stays put. Positions are relative to the image: the 20 it moved don't show in them.
        Assert.Equal(-5, image._list_backup[0].position.X);
        Pass(1.1f);
        Assert.Equal(35, image._list_backup[8].position.X);
    });
}
