using static MirelQuorin.Stories.ScriptDataManager;

namespace MirelQuorin.Stories;

/// <summary>Marks the end of the part that a label comparison can skip.</summary>
public sealed class LabelEndData : ScriptData<LabelEndData, ScriptLabelEnd>
{
    public string _labelName = "";

    public override SCRIPT_ID Kind => SCRIPT_ID.LABEL_END;
    protected override int? FixedClickFlag => 0;

    protected override void SerializeFields(ScriptSerializer serializer) => serializer.Utf16Text(ref _labelName);
}
