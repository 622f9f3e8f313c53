using static MirelQuorin.Stories.ScriptDataManager;

namespace MirelQuorin.Stories;

/// <summary>Plays a sound, or pauses or stops what is playing.</summary>
public sealed class SoundPlayData : ScriptData<SoundPlayData, ScriptSoundPlay>
{
    /// <summary>The channel, a <see cref="SoundManager.PlayType"/>.</summary>
    public int _TypeID;
    public string _cueSheetName = "";
    /// <summary>A cue, or one of the orders of <see cref="SoundConstants"/> for what is playing on the channel.</summary>
    public int _cueID;

    public override SCRIPT_ID Kind => SCRIPT_ID.SOUND_PLAY_ORDER;

    protected override void SerializeFields(ScriptSerializer serializer)
    {
        serializer.Int(ref _TypeID);
        serializer.Utf8Text(ref _cueSheetName);
        serializer.Int(ref _cueID);
    }
}
