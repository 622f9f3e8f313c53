/*
 * Opens or skips a conditional part of the script. If the comparison holds, the script simply goes
 * on; if not, the story view looks for the end label of that name.
 */
using static MirelQuorin.Stories.LabelComparisonData;

namespace MirelQuorin.Stories;

public sealed class ScriptLabelComparison : ScriptControl<LabelComparisonData>
{
    public override void Init(LabelComparisonData data)
    {
        // A label that was never set fails every comparison, even one with 0.
        if (!Story.IsContainLabelName(data._labelName)) Story.SeachNameEndLabel(data._labelName);
        else Compare(Story.GetLabelValue(data._labelName), data);
        Done();
    }

    static void Compare(int value, LabelComparisonData data)
    {
        // Null stands for an unknown operator, apart from a failed comparison. With a value of 3,
        // BIGGER than 2 is true, but BIGGER than 3 is false.
        var agrees = (STATE_OPERATOR)data._labelComparison switch
        {
            STATE_OPERATOR.BIGGER => value > data._labelValue,
            STATE_OPERATOR.EQUAL => value == data._labelValue,
            STATE_OPERATOR.SMALLER => value < data._labelValue,
            _ => (bool?)null,
        };
        if (agrees == null)
        {
            Log.Warn("スクリプトの指定比較演算子の選択がおかしいです！");
            // With an unknown operator neither branch can be chosen, so the script ends.
            Story.ForceEndScript();
        }
        else if (agrees == false) Story.SeachNameEndLabel(data._labelName);
    }
}
