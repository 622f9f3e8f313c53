/*
 * Connects three sliders and switches to the volume groups of SoundManager. OnCreate builds the
 * groups, which Init and all handlers need; Init then sets the controls from SoundManager's
 * fields. A handler finds its group by play type and updates the field, the channels and the
 * player's settings, which are saved when the dialog is hidden.
 */
namespace MirelQuorin;

/// <summary>The dialog for the volumes of music, effects and voices.</summary>
public sealed class SoundSetting : Overlay<SoundSetting>
{
    /// <summary>One of the three groups, with its controls and the names of its settings.</summary>
    sealed record Group(int PlayType, Slider Slider, Label Volum, SceneObject Off, string SwitchKey, string VolumeKey);

    Label _BgmVolum, _VoiceVolum, _SEVolum;
    Slider _BgmSlider, _VoiceSlider, _SESlider;
    SceneObject _BgmButtonOff, _VoiceButtonOff, _SEButtonOff;
    Group[] groups;

    protected override void OnCreate() => groups =
    [
        new((int)SoundManager.PlayType.BGM, _BgmSlider, _BgmVolum, _BgmButtonOff,
            PrefsConstants.VOLUME_SWITCH_BGM, PrefsConstants.VOLUME_BGM),
        new((int)SoundManager.PlayType.SE, _SESlider, _SEVolum, _SEButtonOff,
            PrefsConstants.VOLUME_SWITCH_SYSTEM, PrefsConstants.VOLUME_SYSTEM),
        new((int)SoundManager.PlayType.VOICE, _VoiceSlider, _VoiceVolum, _VoiceButtonOff,
            PrefsConstants.VOLUME_SWITCH_VOICE, PrefsConstants.VOLUME_VOICE),
    ];

    /// <summary>
    /// Throws if the number belongs to none of the three groups.
    /// </summary>
    Group Of(int playType) => groups.First(group => group.PlayType == playType);

    public override void Init()
    {
        foreach (var group in groups)
        {
            group.Off.Shown = SoundManager.Instance.SwitchOf(group.PlayType) != 1;
            ref var volume = ref SoundManager.Instance.VolumeOf(group.PlayType);
            // The variable is a reference, so the default also replaces the negative value in
            // SoundManager's field. This line doesn't write it to the player's settings.
            if (volume < 0) volume = SoundConstants.DEFAULT_VOLUME;
            group.Slider.Value = volume;
            ShowPercent(group);
        }
    }

    // Without the small addition, 0.57 × 100 would be cut to 56.
    static void ShowPercent(Group group) => group.Volum.Text = $"{(int)(group.Slider.Value * 100 + .001f)}";

    public void OnSwitchOn(int playType) => Switch(Of(playType), true);
    public void OnSwitchOff(int playType) => Switch(Of(playType), false);

    static void Switch(Group group, bool on)
    {
        group.Off.Shown = !on;
        SoundManager.Instance.SwitchOf(group.PlayType) = on ? 1 : 0;
        // Switching off silences the channels but leaves the slider alone, so switching on again
        // returns to its volume.
        SoundManager.Instance.ChangeVolume(group.PlayType, on ? group.Slider.Value : 0);
        Settings.Player.Set(group.SwitchKey, on ? 1 : 0);
        // Audible if sounds were just switched on.
        SoundManager.Tap();
    }

    public void OnChangeVolum(int playType)
    {
        var group = Of(playType);
        SoundManager.Instance.VolumeOf(playType) = group.Slider.Value;
        ShowPercent(group);
        // While the group is off, a moved slider is only remembered; Switch applies it once the
        // group is turned on.
        if (SoundManager.Instance.SwitchOf(playType) == 1) SoundManager.Instance.ChangeVolume(playType, group.Slider.Value);
        Settings.Player.Set(group.VolumeKey, group.Slider.Value);
    }

    /// <summary>
    /// The handlers only set values, so one save here covers all changes, however often a slider
    /// moved.
    /// </summary>
    protected override void OnHide() => Settings.Player.Save();
}
