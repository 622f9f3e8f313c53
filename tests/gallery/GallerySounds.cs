/*
 * Lists the cues of two sound sheets, each with a button to hear it. Fill runs as a coroutine and
 * loads one sheet after the other, adding a row per cue. The rows share one source, so a new cue
 * replaces the last.
 */
using Engine;
using MirelQuorin.Desktop;

namespace MirelQuorin.Tests;

sealed class GallerySounds : Component
{
    static readonly string[] sheets = ["CS-SE-System", "CS-BGM-Main"];

    readonly SoundSource source = new() { Volume = .7f };
    SceneObject _Cues;
    Template _cueTemplate;

    protected internal override void OnCreate()
    {
        Run(Fill());
    }

    System.Collections.IEnumerator Fill()
    {
        foreach (var name in sheets)
        {
            var path = Path.Combine(House.Content, "Android", name);
            var sheet = CueSheet.Register(name, path + ".acb", path + ".awb");
            // The cues are read right after this, so the coroutine rests until the sheet is
            // loaded.
            yield return () => !sheet.Loading;
            foreach (var cue in sheet.Cues) Add(name, cue);
        }
    }

    void Add(string sheet, Cue cue)
    {
        var row = _cueTemplate.Copy();
        // The template needs at least two labels: the first takes the number, the second the name.
        var texts = row.FindAll<Label>();
        (texts[0].Text, texts[1].Text) = (cue.Id.ToString(), cue.Name);
        row.Find<Button>()!.Click = () =>
        {
            source.Stop();
            // The number is looked up in the source's current sheet, so the sheet is set before
            // playing.
            source.CueSheet = sheet;
            source.Play(cue.Id);
        };
    }

    public void OnVolume(float volume) => source.Volume = volume;
    public void OnStop() => source.Stop(.3f);

    protected internal override void OnDestroy() => source.Stop();
}
