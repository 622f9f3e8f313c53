namespace MirelQuorin.Stories;

// The buttons of the story screen.
public sealed partial class StoryViewManager
{
    const float AutoLook = .1f;

    /// <summary>Seconds that a text stays when it is complete: so many for any, and more for each of its letters.</summary>
    const float AutoPause = 1.1f, AutoLetter = .055f;

    /// <summary>The surface over the stage. A tap brings it back when it is hidden.</summary>
    public SceneObject _uiObjectsTransform;

    /// <summary>Lie over their buttons while the backlog is open, while the story goes on by itself, while there is sound.</summary>
    SceneObject _logOnButton, _autoOnButton, _soundOnButton;

    /// <summary>Keeps the timer that goes on by itself.</summary>
    SceneObject? _autoButtonStream;

    /// <summary>Since when nobody speaks and nothing is typed.</summary>
    double quietSince;

    protected override void OnStart() => ShowSound();

    public void SetAutoModeOnOff(bool on)
    {
        _autoButtonStream?.Destroy();
        _autoButtonStream = null;
        if (on)
        {
            _autoButtonStream = Holder("autoClickTimeObject");
            _autoButtonStream.Get<Box>()!.Every(AutoLook, AutoModeTimeAdvance);
        }
        quietSince = Frame.RealTime;
        _autoOnButton.Shown = on;
    }

    /// <summary>Goes on when the last words were heard and could be read.</summary>
    public void AutoModeTimeAdvance()
    {
        var texts = Living.Select(thing => thing.Get<ScriptText>()).OfType<ScriptText>().ToList();
        if (IsWaiting || texts.Exists(text => text.IsTyping) || SoundManager.Instance.GetStoryVoicePlayStatus() == SoundState.Playing)
            quietSince = Frame.RealTime;
        var read = texts.Select(text => text.Length).DefaultIfEmpty().Max() * AutoLetter;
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
        // Whoever reads on wants the way out of the log, not out of the story.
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
