using System.Text;

namespace MirelQuorin.Stories.Editor;

// Converts writers' texts to tables, and tables to scripts. In a whole folder, files newer than their source are kept: they may be edited by hand.
public sealed partial class EditorToolsManager
{
    public void OnCSVLoadAndCreateTemplateFile()
    {
        if (!Convert(_loadFilePath.Text + TextExtension)) fileNameForm.MarkInvalid(_loadFilePath);
    }

    public void OnAllTXTFileToConVertCSVFile()
    {
        foreach (var name in EditorFolder.All(TextExtension))
            if (!EditorFolder.IsNewer(Path.ChangeExtension(name, TableExtension), name)) CSVLoadAndCreateTemplateFile(name);
        Log.Info("フォルダのtxtからcsv作成");
    }

    public void OnAllCSVFileToConVertBINFile()
    {
        saving.Wait();
        foreach (var name in EditorFolder.All(TableExtension))
        {
            var (script, before) = (Path.ChangeExtension(name, ScriptExtension), ScriptPanelManager.Instance.Version);
            damaged = false;
            LoadDataCSV(name, LoadScriptCSVFileCallBack);
            if (ScriptPanelManager.Instance.Version == before || SerializeScript() is not { } written) continue;
            if (damaged) ScriptPanelManager.IncompleteFile = script;
            _saveFilePath.Text = Path.ChangeExtension(name, null);
            if (!EditorFolder.IsNewer(script, name) && EditorFolder.Write(script, Whole(written), !damaged)) Log.Info("ファイルを保存しました");
        }
    }

    /// <summary>Converts a writer's text to the table of a story.</summary>
    public void CSVLoadAndCreateTemplateFile(string file_name) => Convert(file_name);

    static bool Convert(string file_name)
    {
        if (EditorFolder.ReadLines(file_name) is not { } lines) return false;
        var converter = new TextToTableConverter(lines);
        foreach (var note in converter.Notes) Log.Warn($"{file_name} {note}");
        foreach (var fault in converter.Faults) Log.Error($"{file_name} {fault}");
        var table = new UTF8Encoding(true);
        byte[] content = [.. table.GetPreamble(), .. table.GetBytes(string.Concat(converter.Rows.Select(row => row + Environment.NewLine)))];
        if (!EditorFolder.Write(Path.ChangeExtension(file_name, TableExtension), content, converter.Faults.Count == 0)) return false;
        if (converter.Faults.Count == 0) Log.Info("ｃｓｖテンプレをつくりました");
        return true;
    }
}
