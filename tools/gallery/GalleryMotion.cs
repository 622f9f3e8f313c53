/*
 * Plays a movie and a rigged figure, with one button for each clip of the rig. If the archive or
 * the rig can't be loaded, OnCreate stops after the movie is set, and no buttons appear.
 */
using Engine;
using MirelQuorin.Desktop;

namespace MirelQuorin.Tools;

sealed class GalleryMotion : Component
{
    Rig _Figure;
    Movie _Movie;
    Label _Event;
    Button _Shaken;
    SceneObject _Clips;
    Template _clipTemplate;

    protected internal override void OnCreate()
    {
        _Movie.Source = Path.Combine(Installation.Content, "files/50/gacha/gacha_loop_bg.usm");
        if (Archive.Open(Path.Combine(Installation.Content, "files/31/01/01000010_style.aba")) is not { } archive) return;
        if (RigModel.Load(archive, "01000010_style_SkeletonData") is not { } rig) return;
        _Figure.Data = rig;
        // Both listeners are attached before the first Play, so they hear it from its start.
        _Figure.State.Event += (_, name) => Note(name);
        _Figure.State.Complete += _ => Note("end");
        foreach (var clip in rig.Clips.Keys)
        {
            var button = _clipTemplate.Copy<Button>();
            button.Text = clip;
            button.Click = () => Play(clip);
        }
        Play("wait");
    }

    void Play(string clip)
    {
        _Event.Text = "";
        // Only these two clips loop; the others run once and log their events.
        _Figure.State.Play(0, clip, clip is "wait" or "abnormality");
    }

    void Note(string name)
    {
        // Looping clips are left out, or the text would grow with each round.
        if (_Figure.State.Playing(0) is { Loop: false }) _Event.Text += $" {name}";
    }

    public void OnShake()
    {
        var shake = _Shaken.Get<Shake>()!;
        shake.Replay();
    }
}
