namespace MirelQuorin.Stories.Editor;

/// <summary>Notes something for later.</summary>
public sealed class LabelSetConfig : BaseConfig<LabelSetData>
{
    Input _labelName, _labelValue;
    Toggle _setOrAdd;

    protected override void Fields(LabelSetData data)
    {
        form.Text(_labelName, ref data._labelName);
        form.Whole(_labelValue, ref data._labelValue);
        form.Switch(_setOrAdd, ref data._setOrAdd);
    }

    /// <summary>One label belongs to the player, who sets it at the start of every story.</summary>
    protected override bool Accepts()
    {
        if (_labelName.Text != StoryViewManager.ADULT_LABEL_NAME) return base.Accepts();
        form.Refuse(_labelName);
        Log.Warn("だからそのラベル名をセットにつかうなって　比較と終了判定だけ");
        return false;
    }
}
