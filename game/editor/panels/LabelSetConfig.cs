namespace MirelQuorin.Stories.Editor;

/// <summary>The panel for setting a label.</summary>
public sealed class LabelSetConfig : BaseConfig<LabelSetData>
{
    Input _labelName, _labelValue;
    Toggle _setOrAdd;

    protected override void BindFields(LabelSetData data)
    {
        form.Text(_labelName, ref data._labelName);
        form.Int(_labelValue, ref data._labelValue);
        form.Switch(_setOrAdd, ref data._setOrAdd);
    }

    /// <summary>Refuses the label "Adult": the game sets it itself at the start of every story.</summary>
    protected override bool Accepts()
    {
        if (_labelName.Text != StoryViewManager.ADULT_LABEL_NAME) return base.Accepts();
        form.MarkInvalid(_labelName);
        Log.Warn("だからそのラベル名をセットにつかうなって　比較と終了判定だけ");
        return false;
    }
}
