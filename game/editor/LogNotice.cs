namespace MirelQuorin.Stories.Editor;

/// <summary>Shows the newest message of the log for a while, because writers look at the editor and not at a terminal.</summary>
public sealed class LogNotice : Component
{
    const float InfoTime = 3, WarningTime = 9;

    Label _LogNotice;
    LogLine? seen;
    double until;
    bool trouble;

    protected override void OnCreate() => seen = Log.Newest;

    protected override void OnLateUpdate()
    {
        if (Log.Newest != seen) ShowNewLines();
        // During a test only warnings and errors are shown.
        _LogNotice.Shown = Frame.RealTime < until && (trouble || !EditorToolsManager.Instance.IsTesting);
    }

    void ShowNewLines()
    {
        var lines = Log.RecentLines;
        var fresh = lines[(seen is { } last ? Array.LastIndexOf(lines, last) + 1 : 0)..];
        seen = lines[^1];
        // Warnings and errors come first. Other messages are only shown if they are from the editor.
        var bad = fresh.Where(line => line.Level > LogLevel.Info).ToList();
        if (bad.Count > 0) Show(bad[0].Text + (bad.Count > 1 ? $"　ほか{bad.Count - 1}件" : ""), true, WarningTime);
        else if (!EditorToolsManager.Instance.IsTesting && seen.Value.Place.StartsWith(nameof(EditorToolsManager))) Show(seen.Value.Text, false, InfoTime);
    }

    void Show(string text, bool bad, float seconds)
    {
        _LogNotice.Text = text.Replace('\n', ' ');
        _LogNotice.Object.State = (trouble = bad) ? "trouble" : "";
        until = Frame.RealTime + seconds;
    }
}
