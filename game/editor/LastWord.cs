namespace MirelQuorin.Stories.Editor;

/// <summary>What the developers' log has just said, for a while: writers look at the editor, not at a terminal.</summary>
public sealed class LastWord : Component
{
    const float Seen = 3, TroubleSeen = 9;

    Label _LastWord;
    LogLine? told;
    double until;

    protected override void OnCreate() => told = Log.Newest;

    protected override void OnLateUpdate()
    {
        if (Log.Newest != told) Hear();
        _LastWord.Shown = Frame.RealTime < until;
    }

    void Hear()
    {
        var lines = Log.Last;
        var fresh = lines[(told is { } last ? Array.LastIndexOf(lines, last) + 1 : 0)..];
        told = lines[^1];
        // Trouble comes first, and what goes well elsewhere is no news here.
        var trouble = fresh.Where(line => line.Level > LogLevel.Info).ToList();
        if (trouble.Count > 0) Say(trouble[0].Text + (trouble.Count > 1 ? $"　ほか{trouble.Count - 1}件" : ""), "trouble", TroubleSeen);
        else if (told.Value.Place.StartsWith(nameof(EditorToolsManager))) Say(told.Value.Text, "", Seen);
    }

    void Say(string text, string state, float seconds)
    {
        _LastWord.Text = text.Replace('\n', ' ');
        _LastWord.Object.State = state;
        until = Frame.RealTime + seconds;
    }
}
