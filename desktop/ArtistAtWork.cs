using Engine;

namespace MirelQuorin.Desktop;

/// <summary>Nothing is drawn yet, or not enough: a moon waxes until the title can open. This screen uses no picture.</summary>
public sealed class ArtistAtWork : SingletonComponentFast<ArtistAtWork>
{
    public const string Scene = "ARTIST_AT_WORK";

    Moon _Moon;
    Label _Count;
    SceneObject _Working, _Failed;

    static (int Done, int Due)? known;
    static Action again = () => { };

    /// <param name="known">What was done before. Null: nobody knows until the artist has looked.</param>
    /// <param name="again">Lets the artist try once more.</param>
    internal static void Open((int Done, int Due)? known, Action again)
    {
        (ArtistAtWork.known, ArtistAtWork.again) = (known, again);
        Stage.Load(Scene);
    }

    protected override void OnStart()
    {
        if (!House.IsEmpty) Object.State = "again";
        if (known is { } works) Show(works);
    }

    public void Show((int Done, int Due) works)
    {
        _Moon.Light = works.Due == 0 ? 1 : (float)works.Done / works.Due;
        _Count.Text = $"{works.Done} / {works.Due}";
    }

    public void Fail()
    {
        _Working.Hide();
        _Failed.Show();
    }

    public void OnAgain() => again();
}
