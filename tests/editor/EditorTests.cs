/*
 * Tests the story editor as its writers use it: loading and saving scripts, moving and copying
 * commands, editing them in panels, converting tables and texts, and trying a script out. All but
 * the last test run in EditorStage.Play, which begins with an empty list. They fill the list
 * directly or from files, act through handlers, fields and simulated input, and compare the list,
 * the bytes of files or the descriptions of commands. Many effects reach the scene only with a
 * frame, hence the calls of Pass before a check.
 */
using Engine;
using MirelQuorin.Artist.Stories;
using MirelQuorin.Desktop;
using MirelQuorin.Stories;
using MirelQuorin.Stories.Editor;
using static MirelQuorin.Tests.EditorStage;
using static MirelQuorin.Tests.Simulation;
using File = System.IO.File;
using Sources = MirelQuorin.Artist.Sources;

namespace MirelQuorin.Tests;

public class EditorTests
{
    /// <summary>
    /// Each command carries its own index as its message, so Lines(3) reads "012" in TextOf and any
    /// change of order shows.
    /// </summary>
    static ScriptBaseData[] Lines(int count) => [.. Enumerable.Range(0, count).Select(i => new TextAllChangeData { _message = $"{i}" })];

    /// <summary>
    /// The cast throws on another kind of command, so a stray one fails the test, too.
    /// </summary>
    static string TextOf(IEnumerable<ScriptBaseData> script) => string.Concat(script.Cast<TextAllChangeData>().Select(line => line._message));

    [Fact]
    public void Every_story_of_the_game_is_unchanged_after_loading_and_saving() => Play(stage =>
    {
        var stories = Directory.GetFiles(Path.Combine(Installation.Content, "files"), "*.bin", SearchOption.AllDirectories);
        // Without any story the loop would pass and prove nothing.
        Assert.NotEmpty(stories);
        foreach (var story in stories)
        {
            var script = File.ReadAllBytes(story);
            stage["in.bin"] = script;
            stage.Load("in");
            Pass();
            stage.Save("out");
            // Compared byte for byte; the path as the message tells which story differs.
            Assert.True(script.SequenceEqual(stage["out.bin"]!), story);
        }
    });

    /// <summary>Values that a panel can't show are kept, too.</summary>
    [Fact]
    public void A_panel_that_is_opened_and_closed_with_OK_changes_nothing() => Play(stage =>
    {
        foreach (var command in StoryFileTests.OneOfEach()) stage.List.AddScriptDataList(command, true);
        var opened = 0;
        for (var i = 0; i < stage.Script.Count; i++)
        {
            // Its weights depend on a picture.
            if (stage.Script[i] is VertexAnimationImageData) continue;
            var before = StoryFileTests.Describe(stage.Script[i]);
            stage.Script[i].Edit(i);
            if (stage.Panel is not { } panel) continue;
            opened++;
            panel.EditOKButton();
            Pass();
            // A refused value would leave the panel open, so this shows that OK accepted what the
            // panel itself had filled in.
            Assert.Null(stage.Panel);
            Assert.Equal(before, StoryFileTests.Describe(stage.Script[i]));
        }
        // Commands without a panel are passed over above, so only this count notices a panel that
        // no longer opens. It changes when a command gains or loses its panel.
        Assert.Equal(21, opened);
    });

    /// <summary>
    /// The target is the index that the command has afterwards: 2 moved to 5 gives 01345267, with 2
    /// at index 5. With eight commands, 8 and -1 are out of range and change nothing.
    /// </summary>
    [Theory]
    [InlineData(2, 5, "01345267")]
    [InlineData(5, 2, "01523467")]
    [InlineData(2, 8, "01234567")]
    [InlineData(2, -1, "01234567")]
    public void A_command_is_moved(int from, int to, string order) => Play(stage =>
    {
        foreach (var line in Lines(8)) stage.List.AddScriptDataList(line, false);
        stage.List.MoveIndexData(from, to);
        Assert.Equal(order, TextOf(stage.Script));
    });

    [Fact]
    public void Commands_cannot_move_past_the_ends_and_a_copy_stands_before_its_original() => Play(stage =>
    {
        foreach (var line in Lines(3)) stage.List.AddScriptDataList(line, false);
        stage.List.UpMoveData(0);
        stage.List.DownMoveData(2);
        Assert.Equal("012", TextOf(stage.Script));
        var model = stage.Script[1];
        model.Duplicate(1);
        Assert.Equal("0112", TextOf(stage.Script));
        // "0112" reads the same whichever of the two is the copy, so the identity is checked: the
        // copy took index 1 and pushed the original to 2.
        Assert.Same(model, stage.Script[2]);
    });

    [Fact]
    public void A_copy_has_all_values_and_can_be_changed_without_its_original() => Play(stage =>
    {
        // Files omit the type of a picture that has no name yet.
        var picture = new ImageData { _fileTypeID = "3" };
        var choices = new BranchMessageData { _branchList = [new() { _message = "はい" }] };
        foreach (var original in new ScriptBaseData[] { picture, choices })
        {
            stage.List.AddScriptDataList(original, false);
            // The copy goes to the index that is passed, here the head of the list, so Script[0]
            // is the newest copy even when its original was added at the end.
            original.Duplicate(0);
            Assert.Equal(StoryFileTests.Describe(original), StoryFileTests.Describe(stage.Script[0]));
        }
        ((BranchMessageData)stage.Script[0])._branchList[0]._message = "いいえ";
        // The text was changed in a nested object. A copy that shared the list or its entries
        // would have changed the original as well.
        Assert.Equal("はい", choices._branchList[0]._message);
    });

    [Fact]
    public void Thirty_rows_show_a_long_script() => Play(stage =>
    {
        foreach (var line in Lines(500)) stage.List.AddScriptDataList(line, false);
        stage.List.ResetList();
        Pass();
        var view = stage.List.Find<Scroll>()!;
        // The default is (0, 0), the end of the list, so the last command, number 499, must come
        // into view.
        view.NormalizedPosition = default;
        Pass();
        var rows = Stage.Scene.FindAll<ScriptDataPanel>(false);
        // There are far fewer rows than the 500 commands, so rows have to be given other commands
        // as the list scrolls.
        Assert.InRange(rows.Count, 12, 30);
        Assert.Contains(rows, row => row.Object.Find("_number")!.Get<Label>()!.Text == "499");
    });

    [Fact]
    public void A_script_that_was_only_partly_read_does_not_replace_its_file() => Play(stage =>
    {
        var whole = ScriptFile.Write(Lines(5));
        // Three bytes are missing from the fifth command, so only the first four can be read.
        stage["a.bin"] = whole[..^3];
        stage.Load("a");
        Assert.Equal("0123", TextOf(stage.Script));
        // Saving under the same name would lose the rest of the file, so it is refused. Under
        // another name the four commands are written.
        stage.Save("a");
        Assert.Equal(whole[..^3], stage["a.bin"]);
        stage.Save("b");
        Assert.Equal(ScriptFile.Write(Lines(4)), stage["b.bin"]);

        // Nothing in the file could be read: the script in the list stays.
        stage["c.bin"] = [9, 9, 9, 9];
        stage.Load("c");
        stage.Load("missing");
        Assert.Equal("0123", TextOf(stage.Script));
    });

    [Fact]
    public void A_script_replaces_the_file_under_whose_name_it_is_saved() => Play(stage =>
    {
        stage["b.bin"] = ScriptFile.Write(Lines(2));
        foreach (var line in Lines(5)) stage.List.AddScriptDataList(line, false);
        stage.Save("a");
        stage.Load("b");
        // If the last name stayed in the field, saving would overwrite the last script by mistake.
        Assert.Equal("b", Field("_saveFilePath").Text);
        // By now a.bin holds five commands and the list holds the two of b. The name was typed
        // anew, so the two replace the five.
        stage.Save("a");
        Assert.Equal(ScriptFile.Write(Lines(2)), stage["a.bin"]);
    });

    /// <summary>Another file is opened, or the window is closed, in the middle of the work.</summary>
    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void An_unsaved_script_is_kept_in_a_file_of_its_own(bool closes) => Play(stage =>
    {
        stage["a.bin"] = ScriptFile.Write(Lines(2));
        stage.Load("a");
        stage.Load("a");
        // The script was loaded twice without a change in between, so there was nothing to keep.
        Assert.Null(stage["Unsaved.bin"]);
        stage.List.AddScriptDataList(Lines(1)[0], true);
        // Taken before the list is cleared or replaced, as the bytes to expect in the file.
        var unsaved = ScriptFile.Write(stage.Script);
        if (closes) Stage.Clear();
        else stage.Load("a");
        Assert.Equal(unsaved, stage["Unsaved.bin"]);
        if (closes) return;

        // Another unsaved script is replaced by this one. Both are kept.
        stage.List.AddScriptDataList(Lines(2)[1], true);
        var next = ScriptFile.Write(stage.Script);
        // Loading replaces the changed list, which goes to Unsaved2.bin because Unsaved.bin is
        // taken. The script that is loaded now is unchanged, so clearing the stage adds no
        // Unsaved3.bin.
        stage.Load("Unsaved");
        Stage.Clear();
        Assert.Equal([unsaved, next, null], new[] { "", "2", "3" }.Select(number => stage[$"Unsaved{number}.bin"]));
    });

    [Fact]
    public void Scrolling_while_a_name_is_typed_does_not_rename_another_command() => Play(stage =>
    {
        foreach (var line in Lines(60)) stage.List.AddScriptDataList(line, false);
        stage.List.ResetList();
        Pass();
        Stage.Scene.FindAll<ScriptDataPanel>(false)[0].Object.Find("_objectName")!.Get<Input>()!.Focus();
        TextInput.Type("a");
        // The row with the focus scrolls out of view and may come to show another command. The "b"
        // must then reach neither that command nor the first one, which keeps "a".
        stage.List.Find<Scroll>()!.NormalizedPosition = new(0, .5f);
        Pass();
        TextInput.Type("b");
        Assert.Equal(["a"], stage.Script.Select(command => command._objectName).Where(name => name != ""));
    });

    [Fact]
    public void An_empty_list_replaces_no_script() => Play(stage =>
    {
        stage["a.bin"] = ScriptFile.Write(Lines(2));
        // The list is empty here, so saving must leave the two commands in the file.
        stage.Save("a");
        Assert.Equal(ScriptFile.Write(Lines(2)), stage["a.bin"]);
    });

    [Theory]
    [InlineData("")]
    [InlineData("../out")]
    [InlineData("/tmp/out")]
    [InlineData("a\\b")]
    [InlineData(" ")]
    [InlineData("a\u200b")]
    public void Names_that_leave_the_folder_are_refused(string name) => Play(stage =>
    {
        foreach (var line in Lines(2)) stage.List.AddScriptDataList(line, false);
        stage.Save(name);
        // The search covers the player's whole folder, so a script that landed outside the
        // editor's own folder, but still within the player's, would be found.
        Assert.Empty(Directory.GetFiles(PlayerFolder.Path, "*.bin", SearchOption.AllDirectories));
    });

    [Fact]
    public void A_table_names_its_bad_cells_and_gives_the_rest() => Play(stage =>
    {
        using var faults = new Faults();
        stage.Write("a.csv", "8,1,0,,0.5\n\n,8,これは飛ばす\n8,1,0,,half\n77,0,0\n2,0,0,x,0\n14,1,1,,path\r\n");
        Field("_loadFilePath").Text = "a";
        stage.Editor.OnLoadCSVFileButton();
        Assert.Equal([typeof(ForceWaitData), typeof(LabelEndData)], stage.Script.Select(command => command.GetType()));
        Assert.Collection(faults, fault => Assert.Contains("4行目：5番目の「half」", fault), fault => Assert.Contains("5行目", fault),
            fault => Assert.Contains("6行目：6番目", fault));
    });

    [Fact]
    public void Tables_become_scripts_each_in_its_folder_and_one_that_fails_stops_no_other() => Play(stage =>
    {
        Directory.CreateDirectory(Path.Combine(PlayerFolder.Of(DataTemplateConstants.BINARY_DATA_PATH), "sub"));
        // Only the last ending is replaced, so this table becomes a.b.bin and not a.bin.
        stage.Write("a.b.csv", "8,1,0,,1");
        stage.Write("bad.csv", "x");
        stage.Write("half.csv", "8,1,0,,1\nx");
        stage.Write("sub/c.csv", "8,1,0,,2");
        stage["half.bin"] = stage["sub/old.bin"] = stage["mine.bin"] = [1];
        stage.Write("sub/old.csv", "8,1,0,,3");
        stage.Write("mine.csv", "8,1,0,,3");
        // The file times decide. The script sub/old.bin is older than its table and is replaced,
        // while mine.bin is newer and stays. Although half.bin is older, too, it stays because
        // only one of its table's two lines can be read.
        stage.MakeOlder("half.bin", "sub/old.bin", "mine.csv");
        stage.Editor.OnAllCSVFileToConVertBINFile();
        Assert.Equal(ScriptFile.Write([new ForceWaitData { _waitTime = 1 }]), stage["a.b.bin"]);
        Assert.Equal(ScriptFile.Write([new ForceWaitData { _waitTime = 2 }]), stage["sub/c.bin"]);
        Assert.Equal(ScriptFile.Write([new ForceWaitData { _waitTime = 3 }]), stage["sub/old.bin"]);
        // Files that hold more, or were changed since, stay.
        Assert.Equal([1], stage["half.bin"]);
        Assert.Equal([1], stage["mine.bin"]);
        // No line of this table gives a command, so no script is written.
        Assert.Null(stage["bad.bin"]);
    });

    /// <summary>The table may have been edited by hand. But a text that was copied here can be older, too, so the writer is told.</summary>
    [Theory]
    [InlineData("分岐終了,a", 0)]
    [InlineData("分岐終了,b", 1)]
    public void A_table_that_is_newer_than_its_text_stays(string later, int warnings) => Play(stage =>
    {
        stage.Write("older.txt", "分岐終了,a");
        stage.Editor.OnAllTXTFileToConVertCSVFile();
        var table = stage.Read("older.csv");
        stage.Write("older.txt", later);
        // The text was just written, so it has to be dated back for the table to be the newer one.
        // If it still says "a", the table matches it and nothing is reported; with "b" they
        // differ, and one warning is due.
        stage.MakeOlder("older.txt");
        var before = Warnings();
        stage.Editor.OnAllTXTFileToConVertCSVFile();
        Assert.Equal((table, warnings), (stage.Read("older.csv"), Warnings() - before));

        // The log is shared, so only warnings about this table count, and the test compares the
        // number before and after.
        static int Warnings() => Log.RecentLines.Count(line => line.Level == LogLevel.Warning && line.Text.StartsWith("older.csv"));
    });

    /// <summary>If the list showed the older table under the script's name, the next save would replace the script.</summary>
    [Fact]
    public void Converting_all_tables_shows_a_script_that_was_changed_since() => Play(stage =>
    {
        stage.Write("a.csv", "8,1,0,,1");
        stage.MakeOlder("a.csv");
        stage["a.bin"] = ScriptFile.Write(Lines(2));
        stage.Editor.OnAllCSVFileToConVertBINFile();
        // The table would give one command and the script holds two, so the count tells which of
        // them is shown.
        Assert.Equal(2, stage.Script.Count);
    });

    [Fact]
    public void A_choice_without_a_label_opens_with_empty_fields() => Play(stage =>
    {
        stage.List.AddScriptDataList(new BranchMessageData { _branchList = [new() { _message = "はい", _labelName = "dummy" }] }, true);
        stage.Script[0].Edit(0);
        var row = Stage.Find<BranchMessageConfigPanel>()!.Object;
        // The label name "dummy" counts as no label: the fields stay empty instead of showing the
        // word, and the toggle is off.
        Assert.Equal(("", "", false), (row.Find("_labelNameInput")!.Get<Input>()!.Text, row.Find("_labelValueInput")!.Get<Input>()!.Text,
            row.Find("_isAddOrSet")!.Get<Toggle>()!.On));
    });

    /// <summary>The system reports typed characters in the middle of a frame.</summary>
    [Fact]
    public void What_is_typed_is_seen_in_the_same_frame() => Play(stage =>
    {
        new TextData { _message = "題", _x = 4, _sizex = 90, _sizey = 50, _fontsize = 30 }.Edit(0);
        Assert.NotNull(stage.Panel);
        var preview = Stage.Scene.Find("テキスト作成")!;
        Field("_x").Focus();
        // Posted, so that the typing happens inside the next frame and not before it. The single
        // Pass below must then both take the character and move the preview.
        Frame.Post(() => TextInput.Type("2"));
        Pass();
        // The field held 4, and the 2 was typed behind it.
        Assert.Equal(42, preview.Position.X);
    });

    [Fact]
    public void Dragging_the_preview_changes_the_position_without_rounding_errors() => Play(stage =>
    {
        stage.List.AddScriptDataList(new TextData { _message = "題", _x = 300, _sizex = 90, _sizey = 50, _fontsize = 30 }, true);
        stage.Script[0].Edit(0);
        Pass();
        Drag(new(300, 0), new(103.4f, -50.7f));
        Pass();
        stage.Panel.EditOKButton();
        // The drag adds its distance to the start: 300 + 103.4 is 403.4 and 0 - 50.7 is -50.7. The
        // fractions are dropped only in the stored values, which gives 403 and -50.
        Assert.Equal((403, -50), (((TextData)stage.Script[0])._x, ((TextData)stage.Script[0])._y));
    });

    [Fact]
    public void Weights_that_are_painted_with_the_right_button_are_saved() => Play(stage =>
    {
        CopyContent("40/story/lantern.png");
        stage.List.AddScriptDataList(new VertexAnimationImageData
        {
            _size = 1, _fileTypeID = "40", _subFolder = "story", _fileName = "lantern", _x = 200,
            _vertexWeightList = [new() { _index = 5, _weight = .5f }, new() { _index = 5000, _weight = 1 }],
        }, true);
        var data = (VertexAnimationImageData)stage.Script[0];
        data.Edit(0);
        Assert.True(GameScreens.WaitFor(() => Stage.Scene.Find("vertextest") != null));
        Pass();
        // One frame with the right button down over the picture, which stands at x = 200, then one
        // without input to release it.
        Frame.Step(FrameTime, new(new(200, 0), false, Right: true));
        Frame.Step(FrameTime, default);
        stage.Panel.EditOKButton();
        Pass();
        // The point at index 5 lies outside the painted spot and keeps its .5. No index of 900 or
        // more may remain, so the entry for 5000 is gone, and a weight of 1 can come only from
        // painting.
        Assert.Contains(data._vertexWeightList, point => point is { _index: 5, _weight: .5f });
        Assert.True(data._vertexWeightList.Count(point => point._weight == 1) > 0);
        Assert.DoesNotContain(data._vertexWeightList, point => point._index >= 900);
    });

    /// <summary>Pasting with the middle button into a field of the panel, with the picture behind it.</summary>
    [Fact]
    public void A_press_on_the_panel_neither_moves_nor_paints_the_picture() => Play(stage =>
    {
        CopyContent("40/story/lantern.png");
        var data = new VertexAnimationImageData { _size = 1, _fileTypeID = "40", _subFolder = "story", _fileName = "lantern", _x = -700 };
        stage.List.AddScriptDataList(data, true);
        data.Edit(0);
        Assert.True(GameScreens.WaitFor(() => Stage.Scene.Find("vertextest") != null));
        Pass();
        // The picture stands at x = -700, behind the panel, so this point lies on both. The press
        // belongs to the panel alone.
        Frame.Step(FrameTime, new(new(-700, 20), false, Right: true, Middle: true));
        Frame.Step(FrameTime, default);
        stage.Panel.EditOKButton();
        Pass();
        // The command began without weights, so a single entry would mean that the press had
        // painted.
        Assert.Equal((-700, 0, 0), (data._x, data._y, data._vertexWeightList.Count));
    });

    /// <summary>A name was mistyped, and corrected before the first search had failed.</summary>
    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void The_picture_that_was_asked_for_last_counts(bool sways) => Play(stage =>
    {
        CopyContent("40/story/lantern.png");
        ContentPath.TryParse("40/story/lamp.png", out var broken);
        // So large that it isn't read within a frame.
        File.WriteAllBytes(broken.OnThisMachine, new byte[16 << 20]);
        if (sways) stage.Editor.VertexAnimationEditConfigButton();
        else stage.Editor.ImageEditConfigButton();
        var panel = stage.Panel;
        (Field("_fileTypeID").Text, Field(sways ? "_subfolder" : "_subFolder").Text, Field("_size").Text) = ("40", "story", "1");
        // The search for the lantern starts while the large file is still being read, so the older
        // search ends later. Its failure must neither remove the lantern nor mark the field.
        foreach (var name in new[] { "lamp", "lantern" })
        {
            Field("_filename").Text = name;
            if (panel is ImageConfig image) image.InitImage();
            else ((VertexAnimationImageConfig)panel).InitImage();
        }
        // The unreadable file is deleted when its search fails, so its absence shows that the
        // older search is over. Before that, an unmarked field would prove nothing.
        Assert.True(GameScreens.WaitFor(() => !File.Exists(broken.OnThisMachine) && Stage.Scene.Find(sways ? "vertextest" : "画像作成") is { Width: > 0 }));
        Assert.Equal("", Field("_filename").Object.State);
    });

    [Theory]
    [InlineData("_waitTime", "half", typeof(ForceWaitData))]
    [InlineData("_cueSheet", "", typeof(SoundPlayData))]
    [InlineData("_labelName", "Adult", typeof(LabelSetData))]
    [InlineData("_NumberInput", "0", typeof(SceneStateData))]
    public void A_panel_refuses_invalid_values_and_leaves_the_command_unchanged(string field, string typed, Type kind) => Play(stage =>
    {
        var command = StoryFileTests.OneOfEach().Find(one => one.GetType() == kind)!;
        stage.List.AddScriptDataList(command, true);
        var before = StoryFileTests.Describe(command);
        command.Edit(0);
        var panel = stage.Panel;
        Field(field).Text = typed;
        if (panel is SceneStateConfig scene) scene.ResetList();
        panel.EditOKButton();
        Pass();
        Assert.True(panel.Alive);
        Assert.Equal("wrong", Field(field).Object.State);
        // This is the very object in the list, so a value that the panel stored before it refused
        // another would show here.
        Assert.Equal(before, StoryFileTests.Describe(command));
        panel.Close();
    });

    /// <summary>The writer couldn't correct a field that is hidden.</summary>
    [Theory]
    [InlineData("_depthInput", "_depthChange", typeof(PositionMoveData))]
    [InlineData("_redInput", "_nowOrFrom", typeof(ChangeColorData))]
    public void A_hidden_field_is_not_checked(string field, string offers, Type kind) => Play(stage =>
    {
        stage.List.AddScriptDataList(StoryFileTests.OneOfEach().Find(one => one.GetType() == kind)!, true);
        stage.Script[0].Edit(0);
        var panel = stage.Panel;
        Field(field).Text = "?";
        // The order matters. With the toggle on, the field counts, "?" is refused and the panel
        // stays open for the second round. With the toggle off, the field is hidden and OK closes
        // the panel.
        foreach (var counts in new[] { true, false })
        {
            Stage.Scene.Find(offers)!.Get<Toggle>()!.On = counts;
            Pass();
            panel.EditOKButton();
            Pass();
            Assert.Equal(counts, panel.Alive);
        }
    });

    /// <summary>Writers don't look at a terminal. Other tests may log something at the same time.</summary>
    [Fact]
    public void A_warning_is_shown_for_a_while() => Play(_ =>
    {
        var notice = Stage.Scene.Find("_LogNotice")!;
        // The notice is checked before anything is logged. Warn returns false, so the wait goes on
        // and logs again until the notice shows this warning, even if a line of another test took
        // its place.
        Assert.True(GameScreens.WaitFor(() => Warns() || Warn()));
        Pass(10);
        Assert.False(Warns());

        bool Warns() => notice.Shown && notice.Get<Label>()!.Text.StartsWith("a warning");

        static bool Warn()
        {
            Log.Warn("a warning");
            return false;
        }
    });

    /// <summary>A screen file is changed while a script is being written.</summary>
    [Fact]
    public void A_scene_that_is_built_anew_still_has_the_script() => Play(stage =>
    {
        foreach (var line in Lines(3)) stage.List.AddScriptDataList(line, true);
        Stage.Load(EditorToolsManager.SceneName);
        Pass(.2f);
        // The list is looked up through its Instance at each use, so this reads the one in the
        // newly built scene.
        Assert.Equal("012", TextOf(stage.Script));
        Assert.Equal(3, Stage.Scene.FindAll<ScriptDataPanel>(false).Count);
    });

    [Fact]
    public void The_editor_survives_damaged_scripts() => Play(stage =>
    {
        var whole = ScriptFile.Write(StoryText.Read("test", Sources.Text("stories/demonstration.txt")).Commands);
        using var faults = new Faults();
        // The seeds are fixed, so a failure can be repeated. Each round overwrites up to 40 bytes
        // of a fresh copy, as a position may be drawn twice.
        for (var seed = 0; seed < 8; seed++)
        {
            var chance = new Random(seed);
            var script = (byte[])whole.Clone();
            for (var i = 0; i < 40; i++) script[chance.Next(script.Length)] = (byte)chance.Next(256);
            stage["wild.bin"] = script;
            stage.Load("wild");
            for (var i = 0; i < stage.Script.Count; i += 3)
            {
                stage.Script[i].Edit(i);
                stage.Panel?.EditOKButton();
                // OK may refuse the damaged values, so a panel that is still open is closed before
                // the next command is edited.
                Stage.Find<BaseConfig>()?.Close();
                Pass();
            }
        }
        // Faults about the damage are expected; only a fault that mentions an exception fails the
        // test.
        Assert.DoesNotContain(faults, fault => fault.Contains("Exception"));
    });

    [Fact]
    public void A_tried_script_leaves_an_empty_stage() => Play(stage =>
    {
        foreach (var command in new ScriptBaseData[]
        {
            new SceneStateData(), new SoundPlayData { _TypeID = 1, _cueSheetName = "CS-BGM-Nowhere", _clickFlag = 0 },
            new TextData { _objectName = "title", _message = "題", _fontsize = 40, _speed = 9, _clickFlag = 0 },
            new BranchMessageData { _branchList = [new() { _message = "はい" }] },
        }) stage.List.AddScriptDataList(command, true);
        stage.Editor.TestPlayStartButton();
        Assert.True(GameScreens.WaitFor(() => Stage.Scene.Find("title") != null));
        stage.Editor.TestPlayEndButton();
        Pass(1);
        // The trial must take along what its commands brought to the stage: the text, the waiting
        // music, the message and the choice. The list is shown again and still holds its four
        // commands.
        Assert.Null(Stage.Scene.Find("title"));
        Assert.Null(Stage.Scene.Find(ScriptSoundPlay.WaitingMusic));
        Assert.Null(Stage.Find<ScriptDefaultMessageObject>());
        Assert.False(Stage.Scene.Find("_branchMessagePanelObject")!.Shown);
        Assert.True(stage.List.Object.Active);
        Assert.Equal(4, stage.Script.Count);
    });

    /// <summary>
    /// The path stands first because RecordedDiary finds a diary only for arguments that begin with
    /// the script.
    /// </summary>
    [Fact]
    public void A_scene_is_written_tried_and_saved_by_hand() =>
        DrivenGame.Play("tests/editor/writing.txt --size 1280x720 --speed 8");
}
