using Engine;

namespace MirelQuorin.Desktop;

/// <summary>Nothing is drawn yet, or not enough: a moon waxes until the title can open. This screen uses no picture.</summary>
public sealed class ArtistAtWork : Component
{
    public const string Scene = "ARTIST_AT_WORK";

    Moon _Moon;
    Label _Count;
    SceneObject _Working, _Failed;

    /// <summary>How many are done of the works that the player waits for. Null: nobody knows until the artist has looked.</summary>
    internal static (int Done, int Due)? Works { get; set; }

    protected override void OnStart() => Object.State = House.IsEmpty ? "" : "check";

    protected override void OnUpdate()
    {
        _Failed.Shown = ContentsMaking.Again != null;
        _Working.Shown = !_Failed.Shown;
        if (Works is not var (done, due)) return;
        if (Object.State == "check") Object.State = "again";
        _Moon.Light = due == 0 ? 1 : (float)done / due;
        _Count.Text = $"{done} / {due}";
    }

    public void OnAgain() => ContentsMaking.Again?.Invoke();
}
