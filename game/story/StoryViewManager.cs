namespace MirelQuorin.Stories;

/// <summary>
/// Plays a story: runs its commands until one waits, and goes on when the reader taps, when a time is over or when a choice is made. The other files
/// of this class hold what the commands need from the story screen.
/// </summary>
public sealed partial class StoryViewManager : SingletonComponentFast<StoryViewManager>
{
    const string MissingData = "再生データが見つかりません\nキャンセルでスキップすることができます。";

    SceneObject _FirstStepFadeOutPanel;
    bool _dataLoadCheckOK;

    bool _sceneMoveDoubleClickCheck;

    /// <summary>Whether the story is being left. If the next scene can't open, this is false again, and the reader can retry.</summary>
    bool IsLeaving => _sceneMoveDoubleClickCheck && CommonLoading.Instance._isFeeder;

    int _scriptIndex;
    readonly List<ScriptBaseData> _scriptControlDataList = [];

    /// <summary>Removed before the next command runs.</summary>
    SceneObject? _beforeSceneObject;

    public void StorySceneStartLoadBinary(byte[]? loaded_data)
    {
        ClearStory();
        LoadScriptFileCallBack(loaded_data);
    }

    /// <summary>Plays a script that the editor has just written.</summary>
    public void EditSceneLocalLoadBinaryFilePlayStart(string filename)
    {
        ClearStory();
        LoadDataBinary(filename, LoadScriptFileCallBack);
    }

    /// <summary>Reads a script from the folder of the editor. If there is none, nothing happens.</summary>
    public static void LoadDataBinary(string filename, Action<byte[]> callbackfunction)
    {
        var path = Path.Combine(PlayerFolder.Of(DataTemplateConstants.BINARY_DATA_PATH), filename);
        if (File.Exists(path)) callbackfunction(File.ReadAllBytes(path));
    }

    void ClearStory()
    {
        _sceneStateConfig.Clear();
        ClearTextLog();
        ClearScriptList();
        ClearInitLabels();
    }

    public void LoadScriptFileCallBack(byte[]? loaded_data)
    {
        string? fault = null;
        var commands = loaded_data == null ? [] : ScriptFile.Read(loaded_data, out fault);
        if (fault != null) Log.Error($"the story {ApiCommonDto.userStoryInfo?.story_id} breaks off: {fault}");
        if (loaded_data == null || fault != null && commands.Count == 0)
        {
            CommonLoading.Instance.SystemPopup("確認", MissingData, CallbackError, CallbackErrorCancel);
            return;
        }
        _scriptControlDataList.AddRange(commands);
        _dataLoadCheckOK = true;
        LoadCueSheet(SoundConstants.CUESHEET_STAGE);
        FirstStepFadeOutPanelActive();
        MainStep();
    }

    public void CallbackError()
    {
        SoundManager.Tap();
        if (LeaveHandler != null) Leave();
        else StorySceneManager.Instance.Load();
    }

    public void CallbackErrorCancel()
    {
        SoundManager.Tap();
        Leave();
    }

    /// <summary>Runs commands until one waits, or to the end of the story.</summary>
    public void MainStep()
    {
        while (_scriptIndex < _scriptControlDataList.Count)
        {
            if (_beforeSceneObject) DeleteSceneObject();
            _newest = null;
            Run(_scriptControlDataList[_scriptIndex]);
            // The command may have jumped elsewhere. Then the flags of the command at the new place count.
            var command = _scriptControlDataList[_scriptIndex];
            _beforeSceneObject = command._selfDelete == 1 ? _newest : null;
            _scriptIndex++;
            if (command._clickFlag == 1) return;
        }
        // When the editor plays a story, there is no next scene.
        if (ApiCommonDto._storyToSceneName != null) Leave();
    }

    /// <summary>Runs a command. If it fails, the story goes on.</summary>
    void Run(ScriptBaseData command)
    {
        try
        {
            command.MainControlScript();
        }
        catch (Exception fault)
        {
            Log.Error($"command {_scriptIndex} ({command.Kind}) of the story {ApiCommonDto.userStoryInfo?.story_id}: {fault}");
        }
    }

    public void AdvanceStep()
    {
        if (!_uiObjectsTransform.Shown) _uiObjectsTransform.Show();
        else if (!IsWaiting) MainStep();
    }

    /// <summary>The first tap completes the text, the next one goes on. If the UI is hidden, a tap only shows it again.</summary>
    public void TapOneStep()
    {
        SetAutoModeOnOff(false);
        if (_uiObjectsTransform.Shown)
        {
            var text = _currentTextScriptCheck ? _currentTextScriptCheck!.Get<ScriptText>() : null;
            _currentTextScriptCheck = null;
            if (text?.TextShowInstantly() == true) return;
        }
        AdvanceStep();
    }

    /// <summary>Jumps to the end of the story.</summary>
    public void ForceEndScript() => _scriptIndex = _scriptControlDataList.Count - 1;

    /// <summary>Jumps to the next end of a label.</summary>
    public void SeachNameEndLabel(string label_name)
    {
        var end = _scriptControlDataList.FindIndex(_scriptIndex + 1, command => (command as LabelEndData)?._labelName == label_name);
        if (end >= 0)
        {
            _scriptIndex = end;
            return;
        }
        Log.Warn(label_name + "  ラベルの末端が見つかりませんでした スクリプト間違ってませんか?");
        ForceEndScript();
    }

    /// <summary>Clears the script, and removes everything that its commands have put on the stage.</summary>
    public void ClearScriptList()
    {
        _scriptIndex = 0;
        _scriptControlDataList.Clear();
        foreach (var thing in _scriptSceneObjectList) thing?.Destroy();
        _scriptSceneObjectList.Clear();
        ClearWindows();
        // Music whose cue sheet is still loading would otherwise start on the empty stage.
        while (Object.Find(ScriptSoundPlay.WaitingMusic) is { } waiting) waiting.Destroy();
    }

    /// <summary>Called when the story is left, instead of opening the next scene. The editor uses it.</summary>
    internal Action? LeaveHandler { get; set; }

    /// <summary>Returns to the scene from which the player opened the story.</summary>
    void Leave()
    {
        if (LeaveHandler is { } left)
        {
            left();
            return;
        }
        if (IsLeaving) return;
        _sceneMoveDoubleClickCheck = true;
        SoundManager.Instance.Stop((int)SoundManager.PlayType.Story, false, "");
        DeleteCueSheet();
        NextSceneManager.Go(ApiCommonDto._storyToSceneName is { Length: > 0 } scene ? scene : Scenes.Start);
    }

    public void DeleteCueSheet()
    {
        SoundManager.Instance.RemoveCueSheet(SoundConstants.CUESHEET_BGM_STORY);
        foreach (var sheet in ownSheets) SoundManager.Instance.RemoveCueSheet(sheet);
        if (ApiCommonDto.userStoryInfo is { sound_flag: "1" } story)
            SoundManager.Instance.RemoveCueSheet(SoundConstants.CUESHEET_STORY + story.story_id);
    }

    /// <summary>Cue sheets that were loaded for this story only.</summary>
    readonly List<string> ownSheets = [];

    /// <summary>Loads a cue sheet if it isn't there yet, and unloads it when the story is left.</summary>
    internal void LoadCueSheet(string sheet)
    {
        if (sheet == "" || SoundManager.Instance.IsCueSheet(sheet)) return;
        SoundManager.Instance.RegisterCueSheet(sheet);
        ownSheets.Add(sheet);
    }

    /// <summary>Fades out the cover over the stage.</summary>
    public void FirstStepFadeOutPanelActive()
    {
        _FirstStepFadeOutPanel.Show();
        if (_FirstStepFadeOutPanel.Get<Fade>() is not { } fade) return;
        fade.Replay();
    }

    /// <summary>Covers the stage again, for the next story.</summary>
    public void FirstStepFadeOutPanelReset()
    {
        _FirstStepFadeOutPanel.Show();
        _FirstStepFadeOutPanel.Get<Fade>()?.Restart();
    }

    public void OnTapFirstFadeOff()
    {
        if (_dataLoadCheckOK) _FirstStepFadeOutPanel.Hide();
    }
}
