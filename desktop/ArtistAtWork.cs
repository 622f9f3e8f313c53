using Engine;

namespace MirelQuorin.Desktop;

/// <summary>On the first start nothing is drawn yet: a moon waxes until the title can open. This screen uses no picture.</summary>
public sealed class ArtistAtWork : SingletonComponentFast<ArtistAtWork>
{
    public const string Scene = "ARTIST_AT_WORK";

    Moon _Moon;
    Label _Count;
    SceneObject _Working, _Failed;

    /// <summary>Lets the artist try once more.</summary>
    internal static Action Again { get; set; } = () => { };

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

    public void OnAgain() => Again();
}
