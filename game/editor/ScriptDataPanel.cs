/*
 * Shows one command in a row of the list and passes what is done there back to it. Init binds the
 * row to a command and its index, and runs again with other pairs because a few rows serve a
 * script of any length. The name and the toggles write straight into the bound command, while the
 * buttons use the stored index, so Init must have run first.
 */
using System.Globalization;

namespace MirelQuorin.Stories.Editor;

/// <summary>A row of the list, with one command. Changes in the row take effect at once.</summary>
public sealed class ScriptDataPanel : Component
{
    Label _number, _IDText, _description;
    Image _backgroundPanel;
    Input _objectName, _moveIndexInputField;
    Toggle _clickwait, _autoDelete;
    ScriptBaseData _scriptData;
    int index;

    static ScriptPanelManager List => ScriptPanelManager.Instance;

    public void Init(int index, ScriptBaseData script_data)
    {
        if (_scriptData != script_data)
        {
            // Otherwise the author would go on typing into the name of another command.
            _objectName.RemoveFocus();
            _moveIndexInputField.RemoveFocus();
            _moveIndexInputField.Text = "";
        }
        (this.index, _scriptData) = (index, script_data);
        _number.Text = index.ToString(CultureInfo.InvariantCulture);
        _objectName.Text = script_data._objectName;
        (_clickwait.On, _autoDelete.On) = (script_data._clickFlag == 1, script_data._selfDelete == 1);
        script_data.SetDescriptionScriptPanel(this);
    }

    /// <summary>
    /// The two flags only decide whether the toggles are visible; Init has set whether they are on.
    /// </summary>
    internal void Describe(string caption, Rgba color, string description, bool click, bool delete)
    {
        _IDText.Text = caption;
        _IDText.Color = color;
        (_backgroundPanel.Picture, _backgroundPanel.Color) = (Pictures.White, color);
        _description.Text = description;
        (_clickwait.Shown, _autoDelete.Shown) = (click, delete);
    }

    /// <summary>The tools of a row light up while the pointer is on it.</summary>
    protected override void OnUpdate() => Object.State = Object.IsUnderPointer ? "near" : "";

    public void OnObjectName(string name) => _scriptData._objectName = name;
    public void OnClickWait(bool on) => _scriptData._clickFlag = on ? 1 : 0;
    public void OnAutoDelete(bool on) => _scriptData._selfDelete = on ? 1 : 0;

    public void EditButton() => _scriptData.Edit(index);
    public void DuplicateButton() => _scriptData.Duplicate(index);
    /// <summary>
    /// The manager removes by index alone, so the index must still be the one of this command.
    /// </summary>
    public void DeleteButton() => List.DeleteScriptDataList(index, _scriptData);
    public void UpButton() => List.UpMoveData(index);
    public void DownButton() => List.DownMoveData(index);

    public void MoveIndexButton()
    {
        // The target counts from 0, like the number shown: moving row 1 of A, B, C, D to 3 gives
        // A, C, D, B.
        if (ConfigForm.ReadInt(_moveIndexInputField.Text, out var to)) List.MoveIndexData(index, to);
    }
}
