/*
 * Plays short stories on a simulated stage and checks what a reader would see and hear. Each test
 * runs inside OnStage, which provides a fresh StoryStage; Play starts a story from text or from
 * commands, Pass lets game time go by, and the player's buttons and taps are called directly.
 * Results are read from the scene by the names of its objects, mostly through TypedText. The usual
 * rhythm is two taps for a line: the first completes the typing, the second goes on.
 */
using Engine;
using Sources = MirelQuorin.Artist.Sources;
using MirelQuorin.Artist.Stories;
using MirelQuorin.Stories;
using static MirelQuorin.Tests.Simulation;
using static MirelQuorin.Tests.StoryStage;

namespace MirelQuorin.Tests;

public class StoryPlayerTests
{
    const string ThreeLines = """
        ティルネ　一つめ。
        カガロ　二つめ。
        ポコト　三つめ。
        """;

    /// <summary>
    /// The stage is disposed of even when an assertion throws, so a failed test leaves no running
    /// story to the next one.
    /// </summary>
    static void OnStage(Action test) => Offscreen.Do(_ =>
    {
        using var stage = new StoryStage();
        test();
    });

    /// <summary>The part of the text that is typed so far, which is all that the reader sees.</summary>
    static string TypedText
    {
        get
        {
            var text = Stage.Scene.Find("_messageText")!.Get<Label>()!;
            // A negative count of letters means that the text is shown in full.
            return text.Letters < 0 ? text.Text : text.Text[..text.Letters];
        }
    }

    static SceneObject Surface => Stage.Scene.Find("_uiObjectsTransform")!;

    [Fact]
    public void A_tap_completes_what_is_being_said_and_the_next_one_goes_on() => OnStage(() =>
    {
        Play(ThreeLines);
        Pass(.1f);
        // The line has four letters, so it has begun but isn't complete. Otherwise the first tap
        // would already go on to the second line.
        Assert.InRange(TypedText.Length, 1, 3);
        Player.TapOneStep();
        Assert.Equal("一つめ。", TypedText);
        Player.TapOneStep();
        Pass(1);
        Assert.Equal("二つめ。", TypedText);
    });

    [Theory]
    [InlineData("")]
    [InlineData("faces ティルネ カガロ\n")]
    public void The_arrow_appears_when_the_whole_line_is_typed(string windows) => OnStage(() =>
    {
        Play(windows + "ティルネ　長い長い、とても長いお話。");
        var arrow = Stage.Scene.Find("_nextTapArrowObject")!;
        // Checked at each step, since an arrow that only flashes up during the typing would be
        // missed by a single look.
        for (var i = 0; i < 10; i++)
        {
            Pass();
            Assert.False(arrow.Shown);
        }
        Pass(1);
        Assert.True(arrow.Shown);
    });

    [Fact]
    public void A_hidden_surface_comes_back_before_the_story_goes_on() => OnStage(() =>
    {
        Play(ThreeLines);
        // The line is typed in full by now, so a tap would go on to the second line if the hidden
        // window didn't use it up.
        Pass(1);
        Player.OnCloseButton();
        Player.TapOneStep();
        Assert.True(Surface.Shown);
        Assert.Equal("一つめ。", TypedText);
        // The window also comes back while a line is still being typed; only the next tap completes the line.
        Player.TapOneStep();
        Player.OnCloseButton();
        Player.TapOneStep();
        Assert.True(Surface.Shown);
        Assert.NotEqual("二つめ。", TypedText);
        Player.TapOneStep();
        Assert.Equal("二つめ。", TypedText);
    });

    [Fact]
    public void Auto_play_does_not_wait_for_a_text_that_is_never_typed() => OnStage(() =>
    {
        // The second text serves as a mark: it's only created if auto play gets past the first
        // one.
        Play(new TextData { _message = "……", _clickFlag = 1 }, new TextData { _objectName = "next", _clickFlag = 1 }, new ForceWaitData());
        Player.OnAutoPlayButton();
        Pass(2);
        Assert.NotNull(Player.SeachNameObject("next"));
    });

    /// <summary>After a line is typed, there is time to read it: more for a longer one.</summary>
    [Fact]
    public void Auto_play_continues_until_the_player_taps() => OnStage(() =>
    {
        Play(ThreeLines);
        Player.OnAutoPlayButton();
        // The short line is typed but its reading time isn't over. At 1.9 seconds the second line
        // is complete, and at 3.8 the third.
        Pass(1.1f);
        Assert.Equal("一つめ。", TypedText);
        Pass(.8f);
        Assert.Equal("二つめ。", TypedText);
        Pass(1.9f);
        Assert.Equal("三つめ。", TypedText);
        // Auto play stays on for the new story, without another press of the button. The 40
        // letters are still there after 4 seconds, and the next line has followed after 7.
        Play($"ティルネ　{new string('長', 20)}\n　{new string('長', 20)}\nカガロ　……ああ。");
        Pass(4);
        Assert.StartsWith("長", TypedText);
        Pass(3);
        Assert.Equal("……ああ。", TypedText);
        Play(ThreeLines);
        // This tap completes the line and also ends auto play, so even five seconds later the
        // second line hasn't come.
        Player.TapOneStep();
        Pass(5);
        Assert.Equal("一つめ。", TypedText);
    });

    [Fact]
    public void Taps_are_ignored_while_the_story_waits() => OnStage(() =>
    {
        Play("""
            ティルネ　あれ。
            wait 1.5
            カガロ　……おかえり。
            """);
        Pass(1);
        // The line is complete, so this tap starts the wait of 1.5 seconds. The taps after it must
        // neither shorten the wait nor be saved up for later.
        Player.TapOneStep();
        Player.OnCloseButton();
        Player.TapOneStep();
        Player.TapOneStep();
        // Still within the wait at 1.3 seconds; the check after the next second is at 2.3, when
        // it's over and the line is typed.
        Pass(1.3f);
        Assert.Equal("あれ。", TypedText);
        Pass(1);
        Assert.Equal("……おかえり。", TypedText);
    });

    /// <summary>Otherwise the question would still be there in the next scene.</summary>
    [Fact]
    public void The_story_does_not_end_behind_a_question_or_the_backlog() => OnStage(() =>
    {
        Play("""
            ティルネ　あれ。
            wait 1
            カガロ　……おかえり。
            ティルネ　うん。
            """);
        Player.TapOneStep();
        Player.TapOneStep();
        Player.OnSkipButton();
        // Twice as long as the story's wait, so the second line would show if the story ran on
        // behind the question. The same goes for the backlog below.
        Pass(2);
        SystemPopup.Instance.Hide();
        Player.OnLogButton();
        Pass(2);
        Assert.Equal("あれ。", TypedText);
        Player.OnLogButton();
        // With the backlog closed, the story goes on to the second line.
        Pass(1);
        Player.OnLogButton();
        Player.OnAutoPlayButton();
        // Long enough for auto play to reach the last line, were it not held up by the open
        // backlog.
        Pass(5);
        Assert.Equal("……おかえり。", TypedText);
    });

    [Theory]
    [InlineData("enter ティルネ center", "low")]
    [InlineData("enter 迷兎 center", "low")]
    [InlineData("enter 迷兎 left", "")]
    public void No_choice_covers_a_face(string who, string place) => OnStage(() =>
    {
        // Figures whose pictures are missing aren't shown.
        FightStage.LinkContent();
        Play($"""
            place stage
            {who}
            ティルネ　どっち？
            choice
              go　行く
              stay　待つ
            if go
            ―　行った。
            end
            if stay
            ―　待った。
            end
            """);
        Pass(1);
        // The first tap completes the line, the second brings up the choices. A figure in the
        // center must put their panel into its low state, while one on the left leaves it where it
        // is.
        Player.TapOneStep();
        Player.TapOneStep();
        Assert.Equal(place, Stage.Scene.Find("_branchMessagePanelObject")!.State);
    });

    [Fact]
    public void Tapping_quickly_through_the_lines_chooses_nothing() => OnStage(() =>
    {
        Play("""
            ―　ひとつ。
            choice
              left　左へ
              right　右へ
            ―　ふたつ。
            """);
        Pass(1);
        // The early taps bring up the choices and the rest land on them, only .2 seconds apart.
        // None of these may choose, as the reader is still tapping through the text.
        for (var i = 0; i < 15; i++) TapAndWait(.2f);
        Assert.NotNull(ScreenQuery.Find("左へ"));
        Pass(.5f);
        // After a pause the same tap at the same place does choose, which shows that the quick
        // ones were ignored and didn't just miss.
        TapAndWait(1);
        Assert.Null(ScreenQuery.Find("左へ"));

        static void TapAndWait(float seconds)
        {
            Tap(new System.Numerics.Vector2(0, 170));
            Pass(seconds);
        }
    });

    [Theory]
    [InlineData(0, "パン、焼けてるよ。")]
    [InlineData(1, "わん。")]
    public void What_was_chosen_decides_what_follows(int choice, string answer) => OnStage(() =>
    {
        Play("""
            choice
              baker　パン屋を起こす
              dog　番犬を起こす
            if baker
            ―　パン、焼けてるよ。
            end
            if dog
            ―　わん。
            end
            ―　朝は、まだ来ない。
            """);
        Player.TapOneStep();
        var choices = Stage.Scene.FindAll<StoryBranchMessagePanel>();
        choices[choice].OnSelectPanel();
        // A second tap on the other choice comes too late.
        choices[1 - choice].OnSelectPanel();
        Pass(1);
        Assert.Equal(answer, TypedText);
        // Both answers lead to the last line. After the baker's answer the dog's block must be
        // skipped, not played as well.
        Player.TapOneStep();
        Pass(1);
        Assert.Equal("朝は、まだ来ない。", TypedText);
    });

    [Theory]
    [InlineData("note n 3", false)]
    [InlineData("note n 4", true)]
    [InlineData("note n 3\nadd n 1", true)]
    public void A_label_is_compared(string before, bool matches) => OnStage(() =>
    {
        // With n at 3, "n > 3" fails and the block is skipped up to its end. Adding 1 makes it 4,
        // and the block is played.
        Play($"{before}\nif n > 3\n―　多い。\nend\n―　おわり？");
        Pass(1);
        Assert.Equal(matches ? "多い。" : "おわり？", TypedText);
    });

    [Fact]
    public void A_label_that_nobody_set_is_not_0() => OnStage(() =>
    {
        // Nothing here sets n, so the comparison must fail and the story must skip to the
        // LabelEndData of the same name, past the first text.
        Play(new SceneStateData { _clickFlag = 0 }, new LabelComparisonData { _clickFlag = 0, _labelName = "n", _labelComparison = 2 },
            new TextAllChangeData { _message = "ゼロ。" }, new LabelEndData { _clickFlag = 0, _labelName = "n" },
            new TextAllChangeData { _message = "なし。" });
        Player.TapOneStep();
        Assert.Equal("なし。", TypedText);
    });

    /// <summary>The old window still exists at that moment, with parts of the same names.</summary>
    [Fact]
    public void A_line_is_shown_in_the_window_that_has_just_replaced_another() => OnStage(() =>
    {
        Play("""
            ティルネ　上の窓。
            faces ティルネ カガロ
            ティルネ　左の窓。
            window
            カガロ　下の窓。
            """);
        Player.TapOneStep();
        Player.TapOneStep();
        Pass(1);
        // The window with faces has its own label, so TypedText, which looks at the usual window,
        // can't be used here.
        Assert.Equal("左の窓。", Stage.Scene.Find("_leftCharaMessageText")!.Get<Label>()!.Text);
        Player.TapOneStep();
        Pass(1);
        Assert.Equal("下の窓。", TypedText);
        // Going back to the usual window must also switch off the one with the faces, or both
        // would show text.
        Assert.False(Stage.Scene.Find("_leftCharaMessageText")!.Active);
    });

    [Fact]
    public void A_face_comes_back_after_somebody_who_has_none() => OnStage(() =>
    {
        using var reader = new AnotherPlayer();
        EditorStage.CopyContent("40/story/lantern.png");
        // For this type of entry the field _textColor carries the path of the picture, not a
        // color. An empty path makes a character without a face.
        SceneStateScriptChara Left(string name, string picture) =>
            new() { _typeID = (int)SCENE_STATE_TYPE_ID.FACE_TO_FACE_CHARA_LEFT, _characterName = name, _textColor = picture };
        TextAllChangeData Line(string name) => new() { _changeCharaName = name, _message = "……", _speed = 30, _clickFlag = 1 };
        Play(new SceneStateData { _clickFlag = 0, _List = [Left("灯り", "40/story/lantern/"), Left("声", "")] }, Line("灯り"), Line("声"), Line("灯り"), Line("声"));
        var face = Stage.Scene.Find("_leftCharaImage")!.Get<Image>()!;
        // The face must show, vanish and show again. The picture takes time to load, hence the
        // waiting for its opacity. The fourth line keeps the story from ending with the last taps.
        foreach (var seen in new[] { true, false, true })
        {
            Assert.True(GameScreens.WaitFor(() => face.Color.A > 0 == seen));
            Player.TapOneStep();
            Player.TapOneStep();
        }
    });

    [Fact]
    public void Leaving_a_story_stops_its_sounds() => OnStage(() =>
    {
        var sounds = SoundManager.Instance;
        Assert.True(GameScreens.WaitFor(() => sounds.IsReady(SoundConstants.CUESHEET_BGM)));
        Play(ThreeLines);
        Pass();
        // A piece of music is played through the story's own source, since that is the one whose
        // status is asked for.
        sounds.PlayCue((int)SoundManager.PlayType.Story, SoundConstants.CUESHEET_BGM, SoundConstants.BGM_BASE);
        Assert.Equal(SoundState.Playing, sounds.GetStoryVoicePlayStatus());
        // This is the answer to the question about skipping, called directly, so the story is left
        // at once.
        Player.OnSkipOKButton();
        Assert.Equal(SoundState.Stopped, sounds.GetStoryVoicePlayStatus());
    });

    /// <summary>Most people read faster than the voices speak.</summary>
    [Fact]
    public void The_next_voice_cuts_off_the_one_before() => OnStage(() =>
    {
        var sounds = SoundManager.Instance;
        Assert.True(GameScreens.WaitFor(() => sounds.IsReady(SoundConstants.CUESHEET_BGM)));
        var voice = ScriptDataManager.SCENARIO_VOICE_NAME;
        var line = new TextAllChangeData { _message = "……", _speed = 30, _voicePlay = 1 };
        // The voice takes its sounds from the sheet of the music. Each count command sets the cue
        // for the line after it: BGM_BASE for the first, BGM_QUEST for the second.
        Play(new SceneStateData { _clickFlag = 0, _List = [new() { _typeID = -1, _characterName = voice, _voiceID = SoundConstants.CUESHEET_BGM }] },
            new SoundVoiceCountChangeData { _clickFlag = 0, _charaName = voice, _charaSetCount = SoundConstants.BGM_BASE }, line,
            new SoundVoiceCountChangeData { _clickFlag = 0, _charaName = voice, _charaSetCount = SoundConstants.BGM_QUEST }, line);
        Pass(.5f);
        // Two letters are typed within half a second, so a single tap goes on to the second line
        // while the first cue is still playing.
        Player.TapOneStep();
        Pass(.5f);
        var source = sounds.GetSoundSource((int)SoundManager.PlayType.Story, "");
        // The whole list is compared, so a first cue that plays on beside the second one fails the
        // test.
        Assert.Equal([SoundConstants.BGM_QUEST], Sounds.Playing.Where(sound => sound.Source == source).Select(sound => sound.Cue.Id));
    });

    [Fact]
    public void The_backlog_keeps_who_said_what() => OnStage(() =>
    {
        Play(ThreeLines);
        Player.TapOneStep();
        Player.TapOneStep();
        Player.OnLogButton();
        var lines = Stage.Scene.Find("_textLogContents")!.Children;
        // Names and texts take turns. The second line is listed as soon as it begins, though it
        // isn't typed in full, and the third isn't there yet.
        Assert.Equal(["ティルネ", "一つめ。", "カガロ", "二つめ。"], lines.Select(line => line.Get<Label>()!.Text));
    });

    [Theory]
    [InlineData(1)]
    [InlineData(0)]
    public void A_deleted_object_stays_visible_until_the_story_continues(int selfDelete) => OnStage(() =>
    {
        // The title goes either by its own _selfDelete or by the order that names it. With
        // _selfDelete the order names nobody, so that it can't be what removes the title.
        Play(new TextData { _objectName = "title", _selfDelete = selfDelete, _message = "第一幕", _fontsize = 40, _speed = 30 },
            new DeleteOrderData { _deleteObjectName = selfDelete == 1 ? "" : "title" }, new ForceWaitData());
        Pass(1);
        Assert.NotNull(Stage.Scene.Find("title"));
        Player.TapOneStep();
        Pass(.1f);
        // It must be gone from the player's list as well as from the scene: a leftover in either
        // could be found by a later command.
        Assert.Null(Player.SeachNameObject("title"));
        Assert.Null(Stage.Scene.Find("title"));
    });

    [Fact]
    public void A_swaying_picture_sways_where_its_command_says() => OnStage(() =>
    {
        EditorStage.CopyContent("40/story/lantern.png");
        // Point 5 exists, but 5000 lies beyond the points of the picture. Its weight must be
        // dropped without harm to the rest.
        Play(new VertexAnimationImageData
        {
            _objectName = "lantern", _size = .5f, _fileTypeID = "40", _subFolder = "story", _fileName = "lantern",
            _vertexWeightList = [new() { _index = 5, _weight = .5f }, new() { _index = 5000, _weight = 1 }],
        }, new ForceWaitData());
        var lantern = Player.SeachNameObject("lantern")!;
        var sway = lantern.Get<VertexAnimationImage>()!;
        // The size depends on the picture, which is loaded in the background, so it's only known
        // after this. A _size of .5 gives half the width and height.
        Assert.True(GameScreens.WaitFor(() => sway.mainTexture != null));
        Assert.Equal(sway.mainTexture!.Size / 2, lantern.Size);
        Assert.Equal([(5, .5f)], sway._vertexWeight.Index().Where(point => point.Item > 0));
        Assert.Empty(lantern.Children);
    });

    [Fact]
    public void All_are_darkened_though_one_has_no_picture() => OnStage(() =>
    {
        // Searching for "one" also finds "one more". The first object, without a picture, must not
        // keep the second from being colored. #80 is 8 × 16 = 128.
        Play(new VertexAnimationImageData { _objectName = "one", _clickFlag = 0 }, new ImageData { _objectName = "one more", _clickFlag = 0 },
            new GroupChangeColorData { _changeSearchName = "one", _changeColor = "#808080" });
        Pass(.1f);
        Assert.Equal(128, Player.SeachNameObject("one more")!.Get<Image>()!.Color.R);
    });

    [Fact]
    public void Tags_in_the_players_name_are_shown_as_text() => OnStage(() =>
    {
        Play("ティルネ　[username]、[username]！");
        Pass(2);
        // The wide ＜ can't open a tag, so the size stays readable text instead of changing the
        // letters. Both places of the name are filled in.
        Assert.Equal("＜size=90>月見、＜size=90>月見！", TypedText);
    });

    [Fact]
    public void Listeners_are_darker_and_face_the_speaker() => OnStage(() =>
    {
        Play("""
            enter ティルネ left
            enter カガロ right
            ティルネ　ねえ、聞いて。
            カガロ　……聞いてる。
            """);
        Pass(1);
        // Without a tap the first line is still the current one, so its speaker is the brighter of
        // the two. The next line turns this around.
        Assert.True(Light("ティルネ") > Light("カガロ"));
        Player.TapOneStep();
        Pass(1);
        Assert.True(Light("ティルネ") < Light("カガロ"));
        // Figures are drawn facing left.
        Assert.Equal((-1, 1), (Figure("ティルネ").Scale.X, Figure("カガロ").Scale.X));

        // The player keeps a figure under "figure " and the character's name. A scale of -1
        // mirrors the one on the left, so that it looks right, towards the other.
        static SceneObject Figure(string name) => Player.SeachNameObject("figure " + name)!;
        static int Light(string name) => Figure(name).Find<Rig>()!.Color.R;
    });

    /// <summary>Scripts come from the network: a damaged one is played up to the damage.</summary>
    [Fact]
    public void A_damaged_story_is_played_as_far_as_it_goes() => OnStage(() =>
    {
        var script = ScriptFile.Write(StoryText.Read("test", ThreeLines).Commands);
        // The last 30 bytes are missing, which damages only the third line. The first two must
        // play as usual and without a message.
        Player.StorySceneStartLoadBinary(script[..^30]);
        Player.TapOneStep();
        Player.TapOneStep();
        Pass(1);
        Assert.Equal("二つめ。", TypedText);
        Assert.False(CommonLoading.Instance.Find<SystemPopup>()!.Shown);

        // The first four bytes give 151587081, which is no kind of command. With nothing to play,
        // the reader must be asked what to do.
        Player.StorySceneStartLoadBinary([9, 9, 9, 9, 1]);
        Assert.True(CommonLoading.Instance.Find<SystemPopup>()!.Shown);
        Assert.Contains("キャンセルでスキップ", SystemPopup.Instance.Object.Find("_BodyText")!.Get<Label>()!.Text);
    });

    /// <summary>A damaged command may ask for nonsense, but must do no harm.</summary>
    [Fact]
    public void The_game_survives_damaged_stories() => OnStage(() =>
    {
        var whole = ScriptFile.Write(StoryText.Read("test", Sources.Text("stories/demonstration.txt")).Commands);
        using var faults = new Faults();
        for (var seed = 0; seed < 30; seed++)
        {
            // The seed is the number of the round, so a failing round can be repeated with the
            // same damage.
            var chance = new Random(seed);
            var script = (byte[])whole.Clone();
            // Twelve bytes at random places get random values, in a fresh copy each time, so
            // damage doesn't add up over the rounds.
            for (var i = 0; i < 12; i++) script[chance.Next(script.Length)] = (byte)chance.Next(256);
            Player.StorySceneStartLoadBinary(script);
            for (var taps = 0; taps < 40; taps++)
            {
                // Ends a wait that a damaged number may have made very long; otherwise the taps
                // would be ignored and the rest of the script never reached.
                Player.SetForceWait(-1);
                Player.TapOneStep();
                Pass();
            }
        }
        // Other reported faults are allowed, as damaged scripts are expected to cause some. Only
        // exceptions fail the test.
        Assert.DoesNotContain(faults, fault => fault.Contains("Exception"));
        // An undamaged story must still play afterwards, which shows that the damaged ones left
        // nothing behind that blocks the player.
        Play(ThreeLines);
        Pass(1);
        Assert.Equal("一つめ。", TypedText);
    });
}
