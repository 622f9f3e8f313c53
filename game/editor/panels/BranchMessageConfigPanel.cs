/*
 * Binds one choice of a branch in either direction: while form.IsReading is true the inputs go
 * into the data, otherwise the data fills the inputs. The label's name, value and mode take part
 * only if the label switch is 1.
 */
namespace MirelQuorin.Stories.Editor;

/// <summary>The row for one of the choices.</summary>
public sealed class BranchMessageConfigPanel : Component
{
    const string NoLabel = "dummy";

    Input _messageInput, _labelNameInput, _labelValueInput;
    Toggle _isAddOrSet, _isSetLabelChange;
    SceneObject _labelObjects;

    internal void BindFields(BranchMessagePanelData choice, ConfigForm form)
    {
        form.Message(_messageInput, ref choice._message);
        form.Switch(_isSetLabelChange, ref choice._isSetLabel);
        // Comes after the switch is bound, because the visibility is taken from the toggle's
        // state.
        ChangeLabelSetOnOff();
        if (choice._isSetLabel != 1)
        {
            // Without a label change, reading stores the placeholder name, while showing clears
            // the three label inputs so that nothing of an earlier choice stays in them.
            if (form.IsReading) choice._labelName = NoLabel;
            else (_labelNameInput.Text, _labelValueInput.Text, _isAddOrSet.On) = ("", "", false);
            return;
        }
        form.Text(_labelNameInput, ref choice._labelName);
        // When reading, an empty value input skips the binding, so _labelValue keeps what the
        // entry already had.
        if (!form.IsReading || _labelValueInput.Text != "") form.Int(_labelValueInput, ref choice._labelValue);
        form.Switch(_isAddOrSet, ref choice._addOrSet);
    }

    public void ChangeLabelSetOnOff() => _labelObjects.Shown = _isSetLabelChange.On;
}
