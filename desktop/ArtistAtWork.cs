using Engine;

namespace MirelQuorin.Desktop;

/// <summary>Nothing is drawn yet, or not enough: a moon waxes until the title can open. This screen uses no picture.</summary>
public sealed class ArtistAtWork : Component
{
    public const string Scene = "ARTIST_AT_WORK";

    Moon _Moon;
    Label _Count;
    SceneObject _Working, _Failed;

    static (int Done, int Due)? known;

    /// <param name="known">What was done before. Null: nobody knows until the artist has looked.</param>
    internal static void Open((int Done, int Due)? known)
    {
        ArtistAtWork.known = known;
        Stage.Load(Scene);
    }

    protected override void OnStart()
    {
        if (!House.IsEmpty) Object.State = "check";
        if (known is { } works) Show(works);
    }

    public void Show((int Done, int Due) works)
    {
        if (Object.State == "check") Object.State = "again";
        _Moon.Light = works.Due == 0 ? 1 : (float)works.Done / works.Due;
        _Count.Text = $"{works.Done} / {works.Due}";
    }

    protected override void OnUpdate()
    {
        _Failed.Shown = ContentsMaking.Again != null;
        _Working.Shown = !_Failed.Shown;
    }

    public void OnAgain() => ContentsMaking.Again?.Invoke();
}
