namespace MirelQuorin.Stories.Editor;

/// <summary>Shows the newest message of the log for a while, because writers look at the editor and not at a terminal.</summary>
public sealed class LastWord : Component
{
    const float Seen = 3, TroubleSeen = 9;

    Label _LastWord;
    LogLine? told;
    double until;
    bool trouble;

    protected override void OnCreate() => told = Log.Newest;

    protected override void OnLateUpdate()
    {
        if (Log.Newest != told) Hear();
        // During a test only warnings and errors are shown.
        _LastWord.Shown = Frame.RealTime < until && (trouble || !EditorToolsManager.Instance.IsTrying);
    }

    void Hear()
    {
        var lines = Log.RecentLines;
        var fresh = lines[(told is { } last ? Array.LastIndexOf(lines, last) + 1 : 0)..];
        told = lines[^1];
        // Warnings and errors come first. Other messages are only shown if they are from the editor.
        var bad = fresh.Where(line => line.Level > LogLevel.Info).ToList();
        if (bad.Count > 0) Say(bad[0].Text + (bad.Count > 1 ? $"　ほか{bad.Count - 1}件" : ""), true, TroubleSeen);
        else if (!EditorToolsManager.Instance.IsTrying && told.Value.Place.StartsWith(nameof(EditorToolsManager))) Say(told.Value.Text, false, Seen);
    }

    void Say(string text, bool bad, float seconds)
    {
        _LastWord.Text = text.Replace('\n', ' ');
        _LastWord.Object.State = (trouble = bad) ? "trouble" : "";
        until = Frame.RealTime + seconds;
    }
}
