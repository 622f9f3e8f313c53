/*
 * Registers the sheet's sound files, waits until they are loaded, then adds a row with a play
 * button for each cue. The cues share one source, whose CueSheet also tells OnDestroy which sheet
 * to remove.
 */
using System.Collections;
using Engine;

namespace MirelQuorin.Tools;

sealed class BookSounds : Component, IPage
{
    readonly SoundSource source = new() { Volume = .7f };
    SceneObject _Cues;
    Template _cueTemplate;

    public void Open(Exhibit exhibit) => Run(Fill((SoundSheet)exhibit));

    IEnumerator Fill(SoundSheet exhibit)
    {
        var sheet = CueSheet.Register(exhibit.Name, exhibit.File + ".acb", exhibit.File + ".awb");
        source.CueSheet = exhibit.Name;
        // Resumes only when the sheet has loaded, because the loop below needs its cues.
        yield return () => !sheet.Loading;
        foreach (var cue in sheet.Cues)
        {
            var row = _cueTemplate.Copy();
            row.Find("id")!.Get<Label>()!.Text = cue.Id.ToString();
            row.Find("name")!.Get<Label>()!.Text = cue.Name;
            var button = row.Find("play")!.Get<Button>()!;
            button.Text = cue.Loop == null ? "鳴らす" : "流す";
            button.Click = () =>
            {
                // Ends the previous cue first, so that two never overlap.
                source.Stop();
                source.Play(cue.Id);
            };
        }
    }

    public void OnVolume(float volume) => source.Volume = volume;
    public void OnStop() => source.Stop(.3f);

    protected internal override void OnDestroy()
    {
        source.Stop();
        CueSheet.Remove(source.CueSheet);
    }
}
