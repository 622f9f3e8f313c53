namespace MirelQuorin.Stories.Editor;

/// <summary>What the editor does with a command of the list.</summary>
public static class CommandEditing
{
    /// <summary>Opens the panel in which the command can be changed.</summary>
    public static void Edit(this ScriptBaseData command, int listindex) => CommandKind.Of(command.Kind).OpenPanel()?.Edit(command, listindex);

    /// <summary>Inserts a copy of the command before it.</summary>
    public static void Duplicate(this ScriptBaseData command, int copy_index)
    {
        if (CommandKind.Of(command.Kind).Panel == "") return;
        ScriptPanelManager.Instance.InsertScriptDataList(copy_index, command.Copy());
    }

    /// <summary>Writes the inputs of the open panel into the command. The name of its object and its two switches are edited in the row instead.</summary>
    public static void ConfigDataToObjectData(this ScriptBaseData command, BaseConfig panel)
    {
        command._id = (int)command.Kind;
        panel.Read(command);
    }

    public static void SetDescriptionScriptPanel(this ScriptBaseData command, ScriptDataPanel script_panel)
    {
        var kind = CommandKind.Of(command.Kind);
        script_panel.Describe(kind.Caption, Rgba.Parse(kind.Color), kind.Description(command).Replace('\n', ' '),
            kind.Click == RowSwitch.Shown, kind.Delete == RowSwitch.Shown);
    }

    /// <summary>Sets the two flags to the value that the kind prescribes, if it leaves no choice.</summary>
    public static void ApplyFixedFlags(this ScriptBaseData command)
    {
        var kind = CommandKind.Of(command.Kind);
        command._clickFlag = FixedFlag(kind.Click, command._clickFlag);
        command._selfDelete = FixedFlag(kind.Delete, command._selfDelete);
    }

    static int FixedFlag(RowSwitch choice, int now) => choice switch { RowSwitch.On => 1, RowSwitch.Off => 0, _ => now };
}
