namespace MirelQuorin.Stories;

/// <summary>One of the choices that a player has.</summary>
public sealed class BranchMessagePanelData
{
    public string _message = "", _labelName = "";
    public int _labelValue;
    /// <summary>1: the label gets the value; else the value is added to it.</summary>
    public int _addOrSet;
    /// <summary>1: the choice is noted in a label.</summary>
    public int _isSetLabel;

    internal void Fields(ScriptForm form)
    {
        form.Name(ref _message, true);
        form.Whole(ref _isSetLabel);
        if (_isSetLabel != 1 && form is ScriptTableReader line)
        {
            line.Skip(3);
            return;
        }
        form.Name(ref _labelName);
        form.Whole(ref _labelValue);
        if (form is ScriptFileWriter && _addOrSet != 1) _addOrSet = 0;
        form.Whole(ref _addOrSet);
    }
}
