/*
 * Holds a name and a count, and passes both by reference to the serializer, so that one list of
 * calls serves for reading and for writing.
 */
using static MirelQuorin.Stories.ScriptDataManager;

namespace MirelQuorin.Stories;

/// <summary>Sets which of the story's voices comes next.</summary>
public sealed class SoundVoiceCountChangeData : ScriptData<SoundVoiceCountChangeData, ScriptVoiceCountChange>
{
    public string _charaName = "";
    public int _charaSetCount;

    public override SCRIPT_ID Kind => SCRIPT_ID.CHARA_VOICE_COUNT_CHANGE;

    protected override void SerializeFields(ScriptSerializer serializer)
    {
        serializer.Utf8Text(ref _charaName);
        serializer.Int(ref _charaSetCount);
    }
}
