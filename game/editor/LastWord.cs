namespace MirelQuorin.Stories.Editor;

/// <summary>The newest line of the developers' log, for a while: writers look at the editor, not at a terminal.</summary>
public sealed class LastWord : Component
{
    const float Seen = 3, TroubleSeen = 9;

    Label _LastWord;
    LogLine? told;
    double since;

    protected override void OnCreate() => told = Log.Newest;

    protected override void OnLateUpdate()
    {
        if (Log.Newest != told)
        {
            told = Log.Newest;
            var line = told!.Value;
            // What goes well elsewhere is no news here.
            if (line.Level <= LogLevel.Info && !line.Place.StartsWith(nameof(EditorToolsManager))) return;
            since = Frame.RealTime;
            _LastWord.Text = line.Text.Replace('\n', ' ');
            _LastWord.Object.State = line.Level > LogLevel.Info ? "trouble" : "";
        }
        _LastWord.Shown = since > 0 && Frame.RealTime - since < (_LastWord.Object.State == "" ? Seen : TroubleSeen);
    }
}
