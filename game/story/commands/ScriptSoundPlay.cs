/*
 * Plays a sound, or pauses, resumes or stops its channel: three special cue IDs are orders instead
 * of sounds.
 */
namespace MirelQuorin.Stories;

public sealed class ScriptSoundPlay : ScriptControl<SoundPlayData>
{
    public const string WaitingMusic = "BGMThreadWait";

    public override void Init(SoundPlayData data)
    {
        var sounds = SoundManager.Instance;
        switch (data._cueID)
        {
            case SoundConstants.STORY_SCRIPT_CONTROL_SOUND_PAUSE_OFF: sounds.Pause(data._TypeID, false, ""); break;
            case SoundConstants.STORY_SCRIPT_CONTROL_SOUND_PAUSE_ON: sounds.Pause(data._TypeID, true, ""); break;
            case SoundConstants.STORY_SCRIPT_CONTROL_SOUND_STOP: sounds.Stop(data._TypeID, false, ""); break;
            // The orders are matched first, so they work for music too. Music must be matched
            // before the general case, which would play it as a plain cue.
            case var cue when data._TypeID == (int)SoundManager.PlayType.BGM:
                Story.LoadCueSheet(data._cueSheetName);
                // The object isn't removed here, because it runs the start of the music. It moves
                // below the story view under the name WaitingMusic.
                Object.Name = WaitingMusic;
                Object.MoveTo(Story.Object);
                Run(sounds.BGMRegistToPlay(data._cueSheetName, cue));
                return;
            case var cue: sounds.PlayCue(data._TypeID, data._cueSheetName, cue); break;
        }
        Done();
    }
}
