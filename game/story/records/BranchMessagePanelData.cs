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

    internal BranchMessagePanelData Copy() => (BranchMessagePanelData)MemberwiseClone();

    internal void SerializeFields(ScriptSerializer serializer)
    {
        serializer.Utf16Text(ref _message, true);
        serializer.Int(ref _isSetLabel);
        if (_isSetLabel != 1 && serializer is ScriptTableReader line)
        {
            line.Skip(3);
            return;
        }
        serializer.Utf16Text(ref _labelName);
        serializer.Int(ref _labelValue);
        if (serializer is ScriptFileWriter && _addOrSet != 1) _addOrSet = 0;
        serializer.Int(ref _addOrSet);
    }
}
