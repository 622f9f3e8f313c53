using static MirelQuorin.Stories.ScriptDataManager;

namespace MirelQuorin.Stories;

/// <summary>Makes the story wait, even if the player taps.</summary>
public sealed class ForceWaitData : ScriptData<ForceWaitData, ScriptForceWait>
{
    /// <summary>Seconds; 0: until a choice is made; negative: ends a wait.</summary>
    public float _waitTime;

    public override SCRIPT_ID Kind => SCRIPT_ID.FORCE_WAIT;
    protected override int? FixedClickFlag => 1;

    protected override void SerializeFields(ScriptSerializer serializer) => serializer.Float(ref _waitTime);
}
