namespace MirelQuorin.Stories;

// The buttons of the story screen.
public sealed partial class StoryViewManager
{
    const float AutoLook = .1f;

    /// <summary>How long auto mode shows a complete text: seconds for any text, and more for each of its letters.</summary>
    const float AutoPause = 1.1f, AutoLetter = .055f;

    /// <summary>The UI over the stage. If it is hidden, a tap shows it again.</summary>
    public SceneObject _uiObjectsTransform;

    /// <summary>Shown over their buttons while the backlog is open, while auto mode is on, and while sound is on.</summary>
    SceneObject _logOnButton, _autoOnButton, _soundOnButton;

    /// <summary>Holds the timer of auto mode.</summary>
    SceneObject? _autoButtonStream;

    /// <summary>Since when no voice is playing and no text is being typed.</summary>
    double quietSince;

    protected override void OnStart() => ShowSound();

    public void SetAutoModeOnOff(bool set_auto_flag)
    {
        _autoButtonStream?.Destroy();
        _autoButtonStream = null;
        if (set_auto_flag)
        {
            _autoButtonStream = AddTimerHolder("autoClickTimeObject");
            _autoButtonStream.Get<Box>()!.Every(AutoLook, AutoModeTimeAdvance);
        }
        quietSince = Frame.RealTime;
        _autoOnButton.Shown = set_auto_flag;
    }

    /// <summary>Goes on when the voice has ended and there was enough time to read the text.</summary>
    public void AutoModeTimeAdvance()
    {
        if (IsWaiting || IsCovered || IsTyping || SoundManager.Instance.GetStoryVoicePlayStatus() == SoundState.Playing) quietSince = Frame.RealTime;
        var read = Texts.Select(text => text.Length).DefaultIfEmpty().Max() * AutoLetter;
        if (Frame.RealTime - quietSince < AutoPause + read) return;
        quietSince = Frame.RealTime;
        AdvanceStep();
    }

    public void OnAutoPlayButton()
    {
        SoundManager.Tap();
        SetAutoModeOnOff(!_autoOnButton.Shown);
    }

    public void OnLogButton()
    {
        SoundManager.Tap();
        _logOnButton.Shown = _textLogScrollViewObject.Shown = !_textLogScrollViewObject.Shown;
        // While the backlog is open, Escape must close it and not skip the story.
        _uiObjectsTransform.State = _textLogScrollViewObject.Shown ? "log" : "";
        if (_textLogScrollViewObject.Shown) _textLogScrollRect.NormalizedPosition = default;
        SetAutoModeOnOff(false);
    }

    public void OnSoundButton(bool isSound)
    {
        SoundManager.Tap();
        SoundManager.Instance.SwitchAll(isSound);
        ShowSound();
    }

    void ShowSound() => _soundOnButton.Shown =
        SoundManager.Instance is { _soundSwitchBgm: 1 } or { _soundSwitchSE: 1 } or { _soundSwitchVoice: 1 };

    public void OnCloseButton()
    {
        SoundManager.Tap();
        _uiObjectsTransform.Hide();
        SetAutoModeOnOff(false);
    }

    public void OnSkipButton()
    {
        SoundManager.Tap();
        CommonLoading.Instance.SystemSkipPopup("確認", "このストーリーをスキップしますか？", OnSkipOKButton, OnSkipCancelButton);
        SetAutoModeOnOff(false);
    }

    public void OnSkipOKButton()
    {
        SoundManager.Tap();
        Leave();
    }

    public void OnSkipCancelButton() => SoundManager.Tap();
}
