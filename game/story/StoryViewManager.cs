namespace MirelQuorin.Stories;

/// <summary>
/// Tells a story: runs its commands one after the other until one waits for the reader, and goes on when they tap, when a time is over
/// or when they have chosen. What the commands need of the story screen stands in the other parts of this class.
/// </summary>
public sealed partial class StoryViewManager : SingletonComponentFast<StoryViewManager>
{
    const string MissingData = "再生データが見つかりません\nキャンセルでスキップすることができます。";

    SceneObject _FirstStepFadeOutPanel;
    bool _dataLoadCheckOK;

    bool _sceneMoveDoubleClickCheck;

    /// <summary>The story is being left, by whichever way. If the next scene can't open, the reader is back and may try again.</summary>
    bool IsLeaving => _sceneMoveDoubleClickCheck && CommonLoading.Instance._isFeeder;

    int _scriptIndex;
    readonly List<ScriptBaseData> _scriptControlDataList = [];

    /// <summary>Goes before the next command runs.</summary>
    SceneObject? _beforeSceneObject;

    public void StorySceneStartLoadBinary(byte[]? loaded_data)
    {
        Forget();
        LoadScriptFileCallBack(loaded_data);
    }

    /// <summary>The editor tries a script that it has just written.</summary>
    public void EditSceneLocalLoadBinaryFilePlayStart(string filename)
    {
        Forget();
        LoadDataBinary(filename, LoadScriptFileCallBack);
    }

    /// <summary>Reads a script from the folder of the editor. If there is none, nothing happens.</summary>
    public static void LoadDataBinary(string filename, Action<byte[]> callbackfunction)
    {
        var path = Path.Combine(PlayerFolder.Of(DataTemplateConstants.BINARY_DATA_PATH), filename);
        if (File.Exists(path)) callbackfunction(File.ReadAllBytes(path));
    }

    void Forget()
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
        NeedSheet(SoundConstants.CUESHEET_STAGE);
        FirstStepFadeOutPanelActive();
        MainStep();
    }

    public void CallbackError()
    {
        SoundManager.Tap();
        if (Left != null) Leave();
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
            // It may have led elsewhere: what waits or goes is said by the command that the story stands at now.
            var command = _scriptControlDataList[_scriptIndex];
            _beforeSceneObject = command._selfDelete == 1 ? _newest : null;
            _scriptIndex++;
            if (command._clickFlag == 1) return;
        }
        // The editor plays a story that leads nowhere.
        if (ApiCommonDto._storyToSceneName != null) Leave();
    }

    /// <summary>One command that fails doesn't end the story.</summary>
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

    /// <summary>The first tap completes what is being said, the next one goes on. Nothing is completed that is hidden.</summary>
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

    /// <summary>The story goes on with its last command, and then ends.</summary>
    public void ForceEndScript() => _scriptIndex = _scriptControlDataList.Count - 1;

    /// <summary>Goes on behind the next end of a label.</summary>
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

    /// <summary>Everything that the commands brought leaves the stage.</summary>
    public void ClearScriptList()
    {
        _scriptIndex = 0;
        _scriptControlDataList.Clear();
        foreach (var thing in _scriptSceneObjectList) thing?.Destroy();
        _scriptSceneObjectList.Clear();
        ClearWindows();
        // Music that still waits for its sheet would begin on an empty stage.
        while (Object.Find(ScriptSoundPlay.WaitingMusic) is { } waiting) waiting.Destroy();
    }

    /// <summary>Whoever plays stories in a scene of their own takes the reader back when the story is left.</summary>
    internal Action? Left { get; set; }

    /// <summary>Back to where the player came from.</summary>
    void Leave()
    {
        if (Left is { } left)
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

    /// <summary>Sheets that only this story plays.</summary>
    readonly List<string> ownSheets = [];

    /// <summary>Brings a sheet that stories don't usually have; it goes with the story.</summary>
    internal void NeedSheet(string sheet)
    {
        if (sheet == "" || SoundManager.Instance.IsCueSheet(sheet)) return;
        SoundManager.Instance.RegisterCueSheet(sheet);
        ownSheets.Add(sheet);
    }

    /// <summary>The cover over the stage clears.</summary>
    public void FirstStepFadeOutPanelActive()
    {
        _FirstStepFadeOutPanel.Show();
        if (_FirstStepFadeOutPanel.Get<Fade>() is not { } fade) return;
        fade.Replay();
    }

    /// <summary>The stage lies in the dark again, for the next story.</summary>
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
