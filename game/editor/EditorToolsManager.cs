namespace MirelQuorin.Stories.Editor;

/// <summary>
/// The editor of stories. Files, the buttons of the commands and the list stand in parts of their own; here a script is tried out, and what
/// is in the way of the open panel steps aside.
/// </summary>
public sealed partial class EditorToolsManager : SceneManager<EditorToolsManager>
{
    /// <summary>The scene is no part of the game: only a start option leads here.</summary>
    public const string SceneName = "STORY_EDITOR";

    SceneObject _editorTapDisablePanelObject, _storyObjectDisablePanel;
    SceneObject _scriptEditControlButtonObjects, _scriptPanelScrollView, _scriptTestEndButton;
    Input _loadFilePath, _saveFilePath, _voiceTestIDRedistInput;

    /// <summary>Between the boards and the panels: what the open panel describes.</summary>
    public SceneObject _PreviewStage;

    static StoryViewManager Story => StoryViewManager.Instance;

    protected override void Begin()
    {
        SoundManager.Instance.RegisterCueSheet(SoundConstants.CUESHEET_BGM);
        // The story leads nowhere, and whoever skips it is back here.
        ApiCommonDto._storyToSceneName = null;
        Story.Left = TestPlayEndButton;
        // Asked for, the folder is made: a writer lays texts into it.
        Log.Info($"台本のフォルダ：{EditorFolder.Root}");
    }

    protected override void OnDestroy() => saving.Wait();

    /// <summary>Shows or hides what belongs to no panel.</summary>
    public void EditObjectSetActive(bool flag)
    {
        _scriptEditControlButtonObjects.Shown = _scriptPanelScrollView.Shown = flag;
        Object.State = flag ? "" : "alone";
        if (!flag) return;
        Story.ClearTextLog();
        Story.SetAutoModeOnOff(false);
        Story._uiObjectsTransform.Show();
    }

    /// <summary>The stage belongs to the script.</summary>
    public bool IsTrying => _scriptTestEndButton.Shown;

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
        SaveFile(DataTemplateConstants.TEST_PLAY_FILE_NAME, good =>
        {
            if (!good) TestPlayEndButton();
            else if (_scriptTestEndButton.Shown) Story.EditSceneLocalLoadBinaryFilePlayStart(DataTemplateConstants.TEST_PLAY_FILE_NAME);
        });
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
        // What a script has paused would otherwise go on with the next one.
        foreach (var type in Enum.GetValues<SoundManager.PlayType>()) SoundManager.Instance.Stop((int)type, true, "");
        SoundManager.Instance.VoiceStopAll();
    }

    /// <summary>Makes the voices of a story known, so that a script can be tried with them.</summary>
    public void PlayVoiceRedist()
    {
        SoundManager.Instance.RegisterCueSheet(SoundConstants.CUESHEET_STORY + TypedText.Narrow(_voiceTestIDRedistInput.Text));
        Log.Info("ボイス登録しました" + _voiceTestIDRedistInput.Text);
    }
}
