namespace MirelQuorin.Stories.Editor;

public delegate void LoadBinaryFinishCallBack(byte[] data);
public delegate void LoadCSVFinishCallBack(List<string[]> data);

// Loads and saves scripts.
public sealed partial class EditorToolsManager
{
    const string ScriptExtension = FileConstants.EXTENTION_BIN, TableExtension = ".csv", TextExtension = FileConstants.EXTENTION_TXT;

    /// <summary>Marks a file name that couldn't be loaded or saved.</summary>
    readonly ConfigForm fileNameForm = new();

    protected override void OnLateUpdate() => fileNameForm.UnmarkEditedInputs();

    /// <summary>Whether the last file that was read has faults. They have been logged.</summary>
    bool damaged;

    public void LoadBinaryFileButton() => Load(_loadFilePath.Text, () => LoadDataBinary(_loadFilePath.Text + ScriptExtension, LoadScriptFileCallBack));
    public void OnLoadCSVFileButton() => Load(_loadFilePath.Text, () => LoadDataCSV(_loadFilePath.Text + TableExtension, LoadScriptCSVFileCallBack));

    public void SaveFileButton()
    {
        if (!SaveFile(_saveFilePath.Text + ScriptExtension)) fileNameForm.MarkInvalid(_saveFilePath);
    }

    void Load(string name, Action load)
    {
        damaged = false;
        var before = ScriptPanelManager.Instance.Version;
        load();
        if (ScriptPanelManager.Instance.Version == before)
        {
            fileNameForm.MarkInvalid(_loadFilePath);
            return;
        }
        if (damaged) ScriptPanelManager.IncompleteFile = name + ScriptExtension;
        // Otherwise this script could be saved under the name of the previous one.
        _saveFilePath.Text = name;
        if (!IsOverwritten(name + ScriptExtension)) return;
        _saveFilePath.Text = "";
        ScriptPanelManager.StoredScript = [];
    }

    /// <summary>Whether the next test overwrites this file. A script that is in no other file doesn't count as saved.</summary>
    static bool IsOverwritten(string filename) => filename == DataTemplateConstants.TEST_PLAY_FILE_NAME;

    public void LoadDataBinary(string filename, LoadBinaryFinishCallBack callbackfunction)
    {
        if (EditorFolder.Read(filename) is { } content) callbackfunction(content);
    }

    public void LoadDataCSV(string filename, LoadCSVFinishCallBack callbackfunction)
    {
        if (EditorFolder.ReadLines(filename) is not { } lines) return;
        Log.Info("one path = " + EditorFolder.Find(filename));
        callbackfunction([.. lines.Select(line => line.Split(','))]);
    }

    void LoadScriptFileCallBack(byte[] loaded_data)
    {
        var commands = ScriptFile.Read(loaded_data, out var fault);
        ReplaceScript(commands, fault == null ? [] : [fault], "ファイルを読み込みました");
    }

    void LoadScriptCSVFileCallBack(List<string[]> loaded_data)
    {
        var faults = new List<string>();
        ReplaceScript(ScriptTable.Read(loaded_data, faults), faults, "csvファイルを読み込みました");
    }

    /// <summary>Shows the commands that could be read. If faults have left none, the current script stays.</summary>
    void ReplaceScript(List<ScriptBaseData> commands, List<string> faults, string done)
    {
        damaged = faults.Count > 0;
        foreach (var fault in faults) Log.Error(fault);
        if (damaged && commands.Count == 0) return;
        KeepUnsavedScript();
        var list = ScriptPanelManager.Instance;
        list.ClearAllScriptDataList();
        foreach (var command in commands) list.AddScriptDataList(command, false);
        list.ResetList();
        if (SerializeScript() is { } script) MarkAsStored(script);
        if (!damaged) Log.Info(done);
    }

    static void MarkAsStored(MemoryStream script) => ScriptPanelManager.StoredScript = Whole(script).ToArray();

    /// <summary>Called before the script is closed or replaced: if it has unsaved changes, it is written into a new file.</summary>
    void KeepUnsavedScript()
    {
        if (ScriptPanelManager.Script.Count == 0 || SerializeScript() is not { } script) return;
        if (Whole(script).Span.SequenceEqual(ScriptPanelManager.StoredScript)) return;
        var name = EditorFolder.FindUnusedName("Unsaved", ScriptExtension);
        if (!EditorFolder.Write(name, Whole(script))) return;
        MarkAsStored(script);
        Log.Warn($"保存していない台本を{name}に残しました");
    }

    /// <summary>The script in the format of a file. It is reused, because allocating a large one each time would delay the frame.</summary>
    readonly MemoryStream file = new(1 << 20);

    /// <summary>Returns the script in the format of a file. Returns null if a command can't be written, and logs why.</summary>
    MemoryStream? SerializeScript()
    {
        file.SetLength(0);
        try
        {
            ScriptFile.Write(ScriptPanelManager.Script, file);
            return file;
        }
        catch (InvalidDataException fault)
        {
            Log.Error(fault.Message);
            return null;
        }
    }

    static ReadOnlyMemory<byte> Whole(MemoryStream file) => file.GetBuffer().AsMemory(0, (int)file.Length);

    bool SaveFile(string filename)
    {
        if (SerializeScript() is not { } script || !EditorFolder.Write(filename, Whole(script), filename != ScriptPanelManager.IncompleteFile)) return false;
        if (!IsOverwritten(filename)) MarkAsStored(script);
        Log.Info("ファイルを保存しました");
        return true;
    }
}
