/*
 * Binds a sound's type, cue sheet and cue number, and can play the sound from the inputs without
 * storing them. Accepts also demands a cue sheet and stops the editor's sounds once everything is
 * valid. PlayTest starts the coroutine Play, which loads the sheet before playing.
 */
using System.Collections;

namespace MirelQuorin.Stories.Editor;

/// <summary>The panel for playing or stopping a sound. The sound can be tested.</summary>
public sealed class SoundPlayConfig : BaseConfig<SoundPlayData>
{
    Input _type, _cueSheet, _cueID;

    protected override void BindFields(SoundPlayData data)
    {
        form.Int(_type, ref data._TypeID);
        form.Text(_cueSheet, ref data._cueSheetName);
        form.Int(_cueID, ref data._cueID);
    }

    protected override bool Accepts()
    {
        // Runs before the sheet is checked, so one attempt covers both checks. The warning below
        // appears only if the base check had passed.
        var good = base.Accepts();
        if (_cueSheet.Text == "")
        {
            form.MarkInvalid(_cueSheet);
            if (good) Log.Warn("入力不備");
            return false;
        }
        if (good) EditorToolsManager.Instance.EditorSoundPlayAllStop();
        return good;
    }

    public void PlayTest()
    {
        if (ConfigForm.Typed(_cueID) is not { } cue || ConfigForm.Typed(_type) is not { } type) return;
        // A negative cue can be bound as data, but the test refuses it with a warning.
        if (cue < 0) Log.Warn("CueID間違ってません？？？　停止とかの命令テストはできないですよ？");
        else Run(Play((int)type, _cueSheet.Text, (int)cue));
    }

    /// <summary>Loads the cue sheet first, because it may be one that only a story uses.</summary>
    static IEnumerator Play(int type, string sheet, int cue)
    {
        StoryViewManager.Instance.LoadCueSheet(sheet);
        // Background music is started by this call, before the wait for the sheet; other types
        // wait until the sheet is ready and then go through PlayCue.
        if (type == (int)SoundManager.PlayType.BGM) yield return SoundManager.Instance.BGMRegistToPlay(sheet, cue);
        while (!SoundManager.Instance.IsReady(sheet)) yield return null;
        if (type != (int)SoundManager.PlayType.BGM) SoundManager.Instance.PlayCue(type, sheet, cue);
    }
}
