using Engine;

namespace MirelQuorin.Desktop;

/// <summary>The progress screen while the content of the title is generated. It uses no pictures.</summary>
public sealed class ArtistAtWork : Component
{
    public const string Scene = "ARTIST_AT_WORK";

    Moon _Moon;
    Label _Count;
    SceneObject _Working, _Failed;

    /// <summary>The progress of the works that the player waits for; null until the artist has reported it.</summary>
    internal static (int Done, int Due)? Progress { get; set; }

    protected override void OnStart() => Object.State = Installation.IsEmpty ? "" : "check";

    protected override void OnUpdate()
    {
        _Failed.Shown = ContentGeneration.Resume != null;
        _Working.Shown = !_Failed.Shown;
        if (Progress is not var (done, due)) return;
        if (Object.State == "check") Object.State = "again";
        _Moon.Light = due == 0 ? 1 : (float)done / due;
        _Count.Text = $"{done} / {due}";
    }

    public void OnAgain() => ContentGeneration.Resume?.Invoke();
}
