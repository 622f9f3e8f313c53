using System.Text;

namespace MirelQuorin.Stories.Editor;

// Converts writers' texts to tables, and tables to scripts. In a whole folder, files newer than their source are kept: they may be edited by hand.
public sealed partial class EditorToolsManager
{
    public void OnCSVLoadAndCreateTemplateFile()
    {
        if (!CSVLoadAndCreateTemplateFile(_loadFilePath.Text + TextExtension)) fileNameForm.MarkInvalid(_loadFilePath);
    }

    public void OnAllTXTFileToConVertCSVFile()
    {
        foreach (var name in EditorFolder.All(TextExtension)) CSVLoadAndCreateTemplateFile(name, keepsNewer: true);
        Log.Info("フォルダのtxtからcsv作成");
    }

    public void OnAllCSVFileToConVertBINFile()
    {
        foreach (var name in EditorFolder.All(TableExtension))
        {
            var (script, before) = (Path.ChangeExtension(name, ScriptExtension), ScriptPanelManager.Instance.Version);
            damaged = false;
            LoadDataCSV(name, LoadScriptCSVFileCallBack);
            if (ScriptPanelManager.Instance.Version == before || SerializeScript() is not { } written) continue;
            _saveFilePath.Text = Path.ChangeExtension(name, null);
            // The list must show what the file contains, because the next save replaces it.
            if (EditorFolder.IsNewer(script, name, Whole(written))) LoadDataBinary(script, LoadScriptFileCallBack);
            else if (EditorFolder.Write(script, Whole(written), !damaged)) Log.Info("ファイルを保存しました");
            if (damaged) ScriptPanelManager.IncompleteFile = script;
        }
    }

    /// <summary>Converts a writer's text to the table of a story. Returns false if one of them can't be read or written.</summary>
    public bool CSVLoadAndCreateTemplateFile(string file_name, bool keepsNewer = false)
    {
        if (EditorFolder.ReadLines(file_name) is not { } lines) return false;
        var converter = new TextToTableConverter(lines);
        var (name, table) = (Path.ChangeExtension(file_name, TableExtension), new UTF8Encoding(true));
        byte[] content = [.. table.GetPreamble(), .. table.GetBytes(string.Concat(converter.Rows.Select(row => row + Environment.NewLine)))];
        if (keepsNewer && EditorFolder.IsNewer(name, file_name, content)) return true;
        foreach (var note in converter.Notes) Log.Warn($"{file_name} {note}");
        foreach (var fault in converter.Faults) Log.Error($"{file_name} {fault}");
        if (!EditorFolder.Write(name, content, converter.Faults.Count == 0)) return false;
        if (converter.Faults.Count == 0) Log.Info("ｃｓｖテンプレをつくりました");
        return true;
    }
}
