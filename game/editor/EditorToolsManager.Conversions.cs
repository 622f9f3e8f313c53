using System.Text;

namespace MirelQuorin.Stories.Editor;

// Converts writers' texts to tables, and tables to scripts. In a whole folder, files newer than their source are kept: they may be edited by hand.
public sealed partial class EditorToolsManager
{
    public void OnCSVLoadAndCreateTemplateFile()
    {
        if (!Convert(_loadFilePath.Text + Template)) names.Refuse(_loadFilePath);
    }

    public void OnAllTXTFileToConVertCSVFile()
    {
        foreach (var name in EditorFolder.All(Template))
            if (!EditorFolder.IsNewer(Path.ChangeExtension(name, Table), name)) CSVLoadAndCreateTemplateFile(name);
        Log.Info("フォルダのtxtからcsv作成");
    }

    public void OnAllCSVFileToConVertBINFile()
    {
        saving.Wait();
        foreach (var name in EditorFolder.All(Table))
        {
            var (script, before) = (Path.ChangeExtension(name, Script), ScriptPanelManager.Instance.Version);
            damaged = false;
            LoadDataCSV(name, LoadScriptCSVFileCallBack);
            if (ScriptPanelManager.Instance.Version == before || Written() is not { } written) continue;
            if (damaged) ScriptPanelManager.Torso = script;
            _saveFilePath.Text = Path.ChangeExtension(name, null);
            if (!EditorFolder.IsNewer(script, name) && EditorFolder.Write(script, Whole(written), !damaged)) Log.Info("ファイルを保存しました");
        }
    }

    /// <summary>Converts a writer's text to the table of a story.</summary>
    public void CSVLoadAndCreateTemplateFile(string file_name) => Convert(file_name);

    static bool Convert(string file_name)
    {
        if (EditorFolder.ReadLines(file_name) is not { } lines) return false;
        var template = new TextTemplate(lines);
        foreach (var note in template.Notes) Log.Warn($"{file_name} {note}");
        foreach (var fault in template.Faults) Log.Error($"{file_name} {fault}");
        var table = new UTF8Encoding(true);
        byte[] content = [.. table.GetPreamble(), .. table.GetBytes(string.Concat(template.Rows.Select(row => row + Environment.NewLine)))];
        if (!EditorFolder.Write(Path.ChangeExtension(file_name, Table), content, template.Faults.Count == 0)) return false;
        if (template.Faults.Count == 0) Log.Info("ｃｓｖテンプレをつくりました");
        return true;
    }
}
