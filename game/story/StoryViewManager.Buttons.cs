namespace MirelQuorin.Stories;

// The buttons of the story screen.
public sealed partial class StoryViewManager
{
    const float FirstAutoTick = 1, AutoTick = 2;

    /// <summary>The surface over the stage. A tap brings it back when it is hidden.</summary>
    SceneObject _uiObjectsTransform;

    /// <summary>Lie over their buttons while the backlog is open, while the story goes on by itself, while there is sound.</summary>
    SceneObject _logOnButton, _autoOnButton, _soundOnButton;

    /// <summary>Keeps the timer that goes on by itself.</summary>
    SceneObject? _autoButtonStream;

    /// <summary>A voice has just ended: one more moment.</summary>
    bool _autoModeTimeResetOnce;

    protected override void OnStart() => ShowSound();

    public void SetAutoModeOnOff(bool on)
    {
        _autoButtonStream?.Destroy();
        _autoButtonStream = null;
        if (on)
        {
            _autoButtonStream = Holder("autoClickTimeObject");
            var keeper = _autoButtonStream.Get<Box>()!;
            keeper.After(FirstAutoTick, () =>
            {
                keeper.Every(AutoTick, AutoModeTimeAdvance);
                AutoModeTimeAdvance();
            });
        }
        _autoModeTimeResetOnce = false;
        _autoOnButton.Shown = on;
    }

    public void AutoModeTimeAdvance()
    {
        if (SoundManager.Instance.GetStoryVoicePlayStatus() == SoundState.Playing) _autoModeTimeResetOnce = true;
        else if (_autoModeTimeResetOnce) _autoModeTimeResetOnce = false;
        else AdvanceStep();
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
