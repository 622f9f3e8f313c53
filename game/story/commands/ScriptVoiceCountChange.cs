/*
 * Sets the number of a scene entry's next voice; an unknown name changes nothing.
 */
namespace MirelQuorin.Stories;

public sealed class ScriptVoiceCountChange : ScriptControl<SoundVoiceCountChangeData>
{
    public override void Init(SoundVoiceCountChangeData data)
    {
        if (Story.GetSceneCharacterData(data._charaName) is { } chara) chara._cueID = data._charaSetCount;
        Done();
    }
}
