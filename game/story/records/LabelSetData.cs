using static MirelQuorin.Stories.ScriptDataManager;

namespace MirelQuorin.Stories;

/// <summary>Sets a label, or adds to its value, for later comparisons.</summary>
public sealed class LabelSetData : ScriptData<LabelSetData, ScriptLabelSet>
{
    public string _labelName = "";
    public int _labelValue;
    /// <summary>1: the label gets the value; else the value is added to it.</summary>
    public int _setOrAdd;

    public override SCRIPT_ID Kind => SCRIPT_ID.LABEL_SET;

    protected override void SerializeFields(ScriptSerializer serializer)
    {
        serializer.Utf16Text(ref _labelName);
        serializer.Int(ref _labelValue);
        serializer.Int(ref _setOrAdd);
    }
}
