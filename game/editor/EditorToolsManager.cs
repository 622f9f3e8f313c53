namespace MirelQuorin.Stories.Editor;

/// <summary>
/// The story editor. This file plays scripts as a test, and hides what would be in the way of an open panel. Files, conversions and the buttons of
/// the commands are in the other files of this class; the list is <see cref="ScriptPanelManager"/>.
/// </summary>
public sealed partial class EditorToolsManager : SceneManager<EditorToolsManager>
{
    /// <summary>The scene isn't part of the game: it can only be opened by a start option.</summary>
    public const string SceneName = "STORY_EDITOR";

    SceneObject _editorTapDisablePanelObject, _storyObjectDisablePanel;
    SceneObject _scriptEditControlButtonObjects, _scriptPanelScrollView, _scriptTestEndButton;
    Input _loadFilePath, _saveFilePath, _voiceTestIDRedistInput;

    /// <summary>The layer for the preview of the open panel.</summary>
    public SceneObject _PreviewStage;

    static StoryViewManager Story => StoryViewManager.Instance;

    protected override void Begin()
    {
        SoundManager.Instance.RegisterCueSheet(SoundConstants.CUESHEET_BGM);
        // There is no next scene: leaving the story only ends the test.
        ApiCommonDto._storyToSceneName = null;
        Story.LeaveHandler = TestPlayEndButton;
        // Reading Root also creates the folder, into which writers put their texts.
        Log.Info($"台本のフォルダ：{EditorFolder.Root}");
    }

    protected override void OnDestroy() => KeepUnsavedScript();

    /// <summary>Shows or hides the list and the buttons of the commands.</summary>
    public void EditObjectSetActive(bool flag)
    {
        _scriptEditControlButtonObjects.Shown = _scriptPanelScrollView.Shown = flag;
        Object.State = flag ? "" : "alone";
        if (!flag) return;
        Story.ClearTextLog();
        Story.SetAutoModeOnOff(false);
        Story._uiObjectsTransform.Show();
    }

    /// <summary>Whether a script is being played as a test.</summary>
    public bool IsTesting => _scriptTestEndButton.Shown;

    void SetTestPlay(bool plays)
    {
        EditObjectSetActive(!plays);
        _scriptTestEndButton.Shown = plays;
        _storyObjectDisablePanel.Shown = _editorTapDisablePanelObject.Shown = !plays;
    }

    public void TestPlayStartButton()
    {
        if (ScriptPanelManager.Instance.GetScriptDataList().Count == 0) return;
        SetTestPlay(true);
        if (SaveFile(DataTemplateConstants.TEST_PLAY_FILE_NAME)) Story.EditSceneLocalLoadBinaryFilePlayStart(DataTemplateConstants.TEST_PLAY_FILE_NAME);
        else TestPlayEndButton();
    }

    public void TestPlayEndButton()
    {
        SetTestPlay(false);
        Story.ClearScriptList();
        Story.ClearTextLog();
        Story.CloseBranchMessageWindow(null);
        Story.FirstStepFadeOutPanelReset();
        EditorSoundPlayAllStop();
    }

    public void EditorSoundPlayAllStop()
    {
        if (!SoundManager.Exists) return;
        // Sounds that a script has paused would otherwise continue with the next one.
        foreach (var type in Enum.GetValues<SoundManager.PlayType>()) SoundManager.Instance.Stop((int)type, true, "");
        SoundManager.Instance.VoiceStopAll();
    }

    /// <summary>Loads the voices of a story, so that its script can be tested with them.</summary>
    public void PlayVoiceRedist()
    {
        SoundManager.Instance.RegisterCueSheet(SoundConstants.CUESHEET_STORY + TypedText.ToHalfWidth(_voiceTestIDRedistInput.Text));
        Log.Info("ボイス登録しました" + _voiceTestIDRedistInput.Text);
    }
}
