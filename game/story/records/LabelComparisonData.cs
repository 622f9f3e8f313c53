using static MirelQuorin.Stories.ScriptDataManager;

namespace MirelQuorin.Stories;

/// <summary>Compares a label with a value. If the comparison fails, the story skips to the end of the label.</summary>
public sealed class LabelComparisonData : ScriptData<LabelComparisonData, ScriptLabelComparison>
{
    public enum STATE_OPERATOR { BIGGER = 1, EQUAL = 2, SMALLER = 3 }

    public string _labelName = "";
    public int _labelComparison, _labelValue;

    public override SCRIPT_ID Kind => SCRIPT_ID.LABEL_COMPARISON;

    protected override void SerializeFields(ScriptSerializer serializer)
    {
        serializer.Utf16Text(ref _labelName);
        serializer.Int(ref _labelComparison);
        serializer.Int(ref _labelValue);
    }
}
