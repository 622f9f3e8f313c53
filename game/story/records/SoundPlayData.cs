using static MirelQuorin.Stories.ScriptDataManager;

namespace MirelQuorin.Stories;

/// <summary>Something is heard, or no longer.</summary>
public sealed class SoundPlayData : ScriptData<SoundPlayData, ScriptSoundPlay>
{
    /// <summary>The channel, a <see cref="SoundManager.PlayType"/>.</summary>
    public int _TypeID;
    public string _cueSheetName = "";
    /// <summary>A cue, or one of the orders that <see cref="SoundConstants"/> has for whatever plays there.</summary>
    public int _cueID;

    public override SCRIPT_ID Kind => SCRIPT_ID.SOUND_PLAY_ORDER;

    protected override void Fields(ScriptForm form)
    {
        form.Whole(ref _TypeID);
        form.Text(ref _cueSheetName);
        form.Whole(ref _cueID);
    }
}
