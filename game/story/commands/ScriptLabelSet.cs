/*
 * Changes a label's value: a _setOrAdd of 1 sets it, any other number adds to it.
 */
namespace MirelQuorin.Stories;

public sealed class ScriptLabelSet : ScriptControl<LabelSetData>
{
    public override void Init(LabelSetData data)
    {
        if (data._setOrAdd == 1) Story.SetLabelValue(data._labelName, data._labelValue);
        else Story.AddLabelValue(data._labelName, data._labelValue);
        Done();
    }
}
