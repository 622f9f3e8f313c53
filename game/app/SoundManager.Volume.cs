/*
 * Keeps a switch and a volume for each of three groups and applies them to the channels.
 * ReadSettings loads both from the player's settings and sets the channels through ChangeVolume.
 * Writing through SwitchOf or VolumeOf changes only the field, so the caller must also call
 * ChangeVolume to make it audible and store the setting itself.
 */
namespace MirelQuorin;

// The player's volume settings for music, effects and voices.
public sealed partial class SoundManager
{
    public int _soundSwitchBgm, _soundSwitchSE, _soundSwitchVoice;

    /// <summary>The volumes as stored: below 0 until the player has chosen one.</summary>
    public float _soundVolumBgm, _soundVolumSE, _soundVolumVoice;

    /// <summary>
    /// Returns a reference, so that callers can assign to the field. Every number except BGM and SE
    /// leads to the voices.
    /// </summary>
    public ref int SwitchOf(int playType)
    {
        if (playType == (int)PlayType.BGM) return ref _soundSwitchBgm;
        return ref playType == (int)PlayType.SE ? ref _soundSwitchSE : ref _soundSwitchVoice;
    }

    public ref float VolumeOf(int playType)
    {
        if (playType == (int)PlayType.BGM) return ref _soundVolumBgm;
        return ref playType == (int)PlayType.SE ? ref _soundVolumSE : ref _soundVolumVoice;
    }

    void ReadSettings()
    {
        (_soundSwitchBgm, _soundVolumBgm) = Read(PlayType.BGM, PrefsConstants.VOLUME_SWITCH_BGM, PrefsConstants.VOLUME_BGM);
        (_soundSwitchSE, _soundVolumSE) = Read(PlayType.SE, PrefsConstants.VOLUME_SWITCH_SYSTEM, PrefsConstants.VOLUME_SYSTEM);
        (_soundSwitchVoice, _soundVolumVoice) = Read(PlayType.VOICE, PrefsConstants.VOLUME_SWITCH_VOICE, PrefsConstants.VOLUME_VOICE);
    }

    (int, float) Read(PlayType group, string switchKey, string volumeKey)
    {
        var on = Settings.Player.Get(switchKey, 1);
        var volume = Settings.Player.Get(volumeKey, -1f);
        // A group that is off plays at 0, yet its stored volume is returned unchanged: switch 0
        // with .57 silences the channels and keeps .57. Switch 1 with -1 plays at the default.
        ChangeVolume((int)group, on != 1 ? 0 : volume is >= 0 and <= 1 ? volume : SoundConstants.DEFAULT_VOLUME);
        return (on, volume);
    }

    public void ChangeVolume(int playType, float volume)
    {
        // A group can span several channels. Numbers that name no group, such as BATTLE, change
        // nothing.
        IEnumerable<SoundSource> group = (PlayType)playType switch
        {
            PlayType.BGM => [sourceBgm],
            PlayType.SE => [sourceSystem, sourceBattle, sourceSkill, sourceAdult],
            PlayType.VOICE => [sourceStory, .. sourceVoiceList],
            _ => [],
        };
        foreach (var source in group) source.Volume = volume;
    }

    /// <summary>Switches all sounds on or off. Stories and fights have a single button for this.</summary>
    public void SwitchAll(bool on)
    {
        foreach (var key in new[] { PrefsConstants.VOLUME_SWITCH_BGM, PrefsConstants.VOLUME_SWITCH_SYSTEM, PrefsConstants.VOLUME_SWITCH_VOICE })
            Settings.Player.Set(key, on ? 1 : 0);
        Settings.Player.Save();
        // Brings fields and channels in line with the new switches; the stored volumes were not
        // touched.
        ReadSettings();
    }
}
