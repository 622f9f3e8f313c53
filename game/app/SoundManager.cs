using System.Collections;

namespace MirelQuorin;

/// <summary>Plays music, effects and voices, each on a channel of its own.</summary>
public sealed partial class SoundManager : SingletonComponentFast<SoundManager>
{
    public enum PlayType { BGM = 1, SE = 2, BATTLE = 3, SKILL = 4, Adult = 5, VOICE = 6, Story = 7 }

    /// <summary>Music that starts when its cue sheet is loaded.</summary>
    public sealed record BgmPlayInfo(string sheetName, int cueId);

    /// <summary>Whether voices are played in stories.</summary>
    public bool StoryVoice = true;

    const float MusicFade = .4f, SoundFade = .12f;
    const int maxVoicePlayCount = 12;

    readonly SoundSource sourceBgm = new() { Fade = MusicFade };
    readonly SoundSource sourceSystem = Channel(), sourceBattle = Channel(), sourceSkill = Channel(), sourceStory = Channel(), sourceAdult = Channel();
    readonly List<SoundSource> sourceVoiceList = [.. Enumerable.Range(0, maxVoicePlayCount).Select(_ => Channel())];
    BgmPlayInfo? _bgmPlayCueInfo;
    bool started;

    static SoundSource Channel() => new() { Fade = SoundFade };

    protected override void OnCreate()
    {
        sourceBgm.CueSheet = SoundConstants.CUESHEET_BGM;
        sourceSystem.CueSheet = SoundConstants.CUESHEET_SYSTEM;
        RegisterCueSheet(SoundConstants.CUESHEET_BGM);
        RegisterCueSheet(SoundConstants.CUESHEET_SYSTEM);
        ReadSettings();
    }

    protected override void OnStart() => started = true;

    protected override void OnUpdate()
    {
        if (_bgmPlayCueInfo is { } waiting) PlayCue((int)PlayType.BGM, waiting.sheetName, waiting.cueId);
    }

    /// <summary>Plays the sound of a tap, at most once per frame, even if several objects react to the same tap.</summary>
    public static void Tap()
    {
        if (lastTap == Frame.Count) return;
        lastTap = Frame.Count;
        Instance.PlayCue((int)PlayType.SE, SoundConstants.CUESHEET_SYSTEM, SoundConstants.SYSTEM_CLICK);
    }

    static long lastTap = -1;

    public void PlayCue(int playType, string cueSheetName, int cueId)
    {
        if (playType == (int)PlayType.BGM) PlayBgm(cueSheetName, cueId);
        else if (started) PlaySound(playType, cueSheetName, cueId);
    }

    void PlayBgm(string cueSheetName, int cueId)
    {
        _bgmPlayCueInfo = null;
        if (!started)
        {
            _bgmPlayCueInfo = new(cueSheetName, cueId);
            return;
        }
        var name = cueId.ToString();
        var playing = sourceBgm.State is not (SoundState.Stopped or SoundState.Ended);
        if (playing && sourceBgm.CueSheet == cueSheetName && sourceBgm.CueName == name)
        {
            sourceBgm.Held = false;
            return;
        }
        sourceBgm.CueSheet = cueSheetName;
        if (CueSheet.Find(cueSheetName) is not { } sheet) return;
        if (sheet.Loading)
        {
            StopSource(sourceBgm, false);
            _bgmPlayCueInfo = new(cueSheetName, cueId);
            return;
        }
        sourceBgm.Stop();
        sourceBgm.CueName = name;
        sourceBgm.Play(cueId);
    }

    void PlaySound(int playType, string cueSheetName, int cueId)
    {
        var scene = Stage.SceneName;
        if (scene == Scenes.Story && !StoryVoice && (PlayType)playType is PlayType.Adult or PlayType.VOICE or PlayType.Story) return;
        if (!IsReady(cueSheetName) || GetSoundSource(playType, cueSheetName) is not { } source) return;
        // Where the player taps through many voices, the new one cuts off the old.
        if (scene is Scenes.Gacha or Scenes.Home && source.State == SoundState.Playing) source.Stop();
        source.CueSheet = cueSheetName;
        source.CueName = cueId.ToString();
        source.Play(cueId);
    }

    public void Stop(int playType, bool isForce, string cueSheetName)
    {
        if (playType == (int)PlayType.BGM) _bgmPlayCueInfo = null;
        if (started && GetSoundSource(playType, cueSheetName) is { } source) StopSource(source, isForce);
    }

    /// <summary>Fades the music out. For moments that need silence before them, such as a fanfare.</summary>
    public void FadeOutMusic(float seconds)
    {
        _bgmPlayCueInfo = null;
        sourceBgm.CueName = "";
        sourceBgm.Stop(seconds);
    }

    static void StopSource(SoundSource source, bool isForce)
    {
        if (!isForce && source.State != SoundState.Playing) return;
        source.CueName = "";
        source.Stop();
    }

    public void Pause(int playType, bool isPlay, string cueSheetName)
    {
        if (GetSoundSource(playType, cueSheetName) is { } source) source.Held = isPlay;
    }

    public void VoiceStopAll()
    {
        foreach (var voice in sourceVoiceList) voice.Stop();
    }

    public bool IsVoicePlaying => sourceVoiceList.Exists(voice => voice.State == SoundState.Playing);

    public SoundState GetStoryVoicePlayStatus() => sourceStory.State;

    public SoundSource? GetSoundSource(int playType, string cueSheetName) => (PlayType)playType switch
    {
        PlayType.BGM => sourceBgm,
        PlayType.SE => sourceSystem,
        PlayType.BATTLE => sourceBattle,
        PlayType.SKILL => sourceSkill,
        PlayType.Adult => sourceAdult,
        PlayType.VOICE => VoiceOf(cueSheetName),
        PlayType.Story => sourceStory,
        _ => null,
    };

    /// <summary>Each speaker keeps a channel. When all are taken, all are freed.</summary>
    SoundSource? VoiceOf(string cueSheetName)
    {
        if (sourceVoiceList.Find(v => v.CueSheet == cueSheetName) is { } own) return own;
        if (sourceVoiceList.TrueForAll(v => v.CueSheet != "")) sourceVoiceList.ForEach(Free);
        return sourceVoiceList.Find(v => v.CueSheet == "");
    }

    static void Free(SoundSource voice) => (voice.CueSheet, voice.CueName) = ("", "");

    /// <summary>A routine that plays music as soon as its cue sheet is loaded, unless its owner is destroyed before that.</summary>
    public IEnumerator BGMRegistToPlay(string? cueSheet, int cueId)
    {
        if (string.IsNullOrEmpty(cueSheet))
        {
            Log.Info("CueSheetが未登録じぇけ\n登録お願いでごわす:" + cueId);
            yield break;
        }
        while (!IsReady(cueSheet)) yield return null;
        PlayCue((int)PlayType.BGM, cueSheet, cueId);
    }

    /// <summary>Pauses everything except the sounds of buttons while the player is away.</summary>
    protected override void OnPause(bool paused)
    {
        foreach (var source in sourceVoiceList.Concat([sourceBattle, sourceSkill, sourceStory, sourceAdult, sourceBgm]))
            source.Paused = paused;
    }
}
