/*
 * Lays out exhibits as a grid of cells, each with a picture, a stage or a moving puppet, and
 * reports a tapped one through choose. If the first exhibit is a standing puppet, buttons above
 * the shared list of puppets play one clip on all of them. Open is meant to run once for each
 * sheet, as it adds cells and shrinks the scroll area; Book builds a new sheet each time.
 */
using Engine;
using Vector2 = System.Numerics.Vector2;

namespace MirelQuorin.Tools;

sealed class BookSheet : Component
{
    const float ClipsHeight = 64, NameHeight = 46;

    SceneObject _Clips;
    Scroll _All;
    Grid _Cells;
    Template _clipTemplate, _cellTemplate;

    readonly List<Rig> puppets = [];

    public void Open(IReadOnlyList<Exhibit> exhibits, Action<Exhibit> choose)
    {
        if (exhibits.Count == 0) return;
        _Cells.Cell = exhibits[0].Cell;
        // The first exhibit sets the cell size of the whole grid. The division is rounded down: a
        // width of 1000 and cells of 300 give 3 columns.
        _Cells.Columns = (int)(_All.Object.Width / exhibits[0].Cell.X);
        foreach (var exhibit in exhibits)
        {
            var cell = _cellTemplate.Copy();
            cell.Size = exhibit.Cell;
            cell.Tapped += () => choose(exhibit);
            // Without a caption the text would begin with an empty line, which Trim removes.
            cell.Find("name")!.Get<Label>()!.Text = $"{exhibit.Caption}\n{exhibit.Name}".Trim();
            if (exhibit is StillPicture still) cell.Find("picture")!.Get<Image>()!.Picture = still.Load();
            if (exhibit is PaperStage) cell.Find("stage")!.Get<Scenery>()!.Source = exhibit.Name;
            if (exhibit is Puppet puppet) Add(puppet, cell);
        }
        if (puppets.Count == 0 || !Stands(exhibits[0])) return;
        // Makes room for the row of clip buttons.
        _All.Object.Size -= new Vector2(0, ClipsHeight);
        foreach (var clip in puppets[0].Data?.Clips.Keys ?? Enumerable.Empty<string>())
        {
            if (clip.StartsWith("wait_")) continue;
            var button = _clipTemplate.Copy<Button>();
            button.Text = clip;
            button.Click = () => Play(clip);
        }
    }

    void Add(Puppet exhibit, SceneObject cell)
    {
        var rig = cell.Find("puppet")!.Get<Rig>()!;
        var room = exhibit.Cell - new Vector2(0, NameHeight);
        // A height of 1000 units fills the room above the name: a cell 346 high leaves 300, so the
        // scale is 0.3.
        if (Stands(exhibit)) rig.Object.Scale = new(room.Y / 1000);
        else
        {
            cell.Find("frame")!.Clips = true;
            (rig.Object.Scale, rig.Object.Position) = (new(room.X / exhibit.Rigs[0].Wide), new(0, room.Y / 2));
        }
        rig.Data = exhibit.Rigs[0].Load();
        if (rig.Data?.Clips.Keys.FirstOrDefault() is { } first) rig.State.Play(0, first, true);
        puppets.Add(rig);
    }

    static bool Stands(Exhibit exhibit) => exhibit is Puppet { Rigs: [{ Stands: true }, ..] };

    void Play(string clip)
    {
        // The names come from the first puppet, so the others must have these clips too. Each uses
        // its own Loop setting.
        foreach (var rig in puppets) rig.State.Play(0, clip, rig.Data!.Clips[clip].Loop);
    }
}
