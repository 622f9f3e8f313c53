/*
 * Lists jobs that render the dolls, their parts, moods, clips and portraits as pictures for
 * review. Pages only yields Work items; the drawing sits in their lambdas, which build new dolls
 * from the factories in Cast.Styles when they run. Clips go through DollRig and FilmStrip, while
 * the clips of Moment are first written to an archive and read back, so that the saved form is
 * what gets judged. Row and Moods lay out grids of still pictures, and Playbill puts the whole
 * cast on one stage.
 */
using MirelQuorin.Artist.Monsters;
using MirelQuorin.Artist.Stages;
using SkiaSharp;

namespace MirelQuorin.Artist;

/// <summary>Contact sheets of the figures, for judging them.</summary>
static class FigureBook
{
    static readonly SKColor ground = Tint.Hex("5e4560");

    public static IEnumerable<Work> Pages()
    {
        foreach (var (id, make) in Cast.Styles)
        {
            yield return new Work("figure/" + id, "", folder =>
                Picture.Draw(1000, 1000, paper => make().Draw(paper), 1, 1, true).Save($"{folder}/{id}.png"));
            // Saves the packed texture alone, to show how the doll was cut up.
            yield return new Work("parts/" + id, "", folder => DollRig.Make(make(), 1).Texture.Save($"{folder}/parts_{id}.png"));
        }
        // Only the first two characters of the id name the file, so they have to differ within
        // AsDrawn.
        foreach (var id in Cast.AsDrawn)
            yield return new Work("moods/" + id, "", folder => Moods(Cast.Styles[id]()).Save($"{folder}/moods_{id[..2]}.png"));
        // One strip for each pair of figure and shared clip. Clips that belong to a single doll
        // aren't in Names and don't appear here.
        foreach (var id in Cast.Styles.Keys)
            foreach (var clip in FigureClips.Names)
                yield return new Work($"clips/{id}_{clip}", "", folder =>
                    FilmStrip.Save($"{folder}/{id}_{clip}.png", FilmStrip.Fresh(DollRig.Make(Cast.Styles[id](), 1)), clip));
        yield return new Work("playbill", "", folder => Playbill($"{folder}/playbill.png"));
        foreach (var id in Cast.AsDrawn)
        {
            yield return Moment(id, "skill_cutin", [.08f, .2f, .6f, .92f], (archive, name, doll) =>
                CutIn.Save(archive, name, doll, FigureWork.Color(id)));
            yield return Moment(id, "gacha_newstyle", [.4f, .66f, .95f, 2.5f], (archive, name, doll) =>
                Reveal.Save(archive, name, doll, FigureWork.Color(id)));
            yield return Moment(id, "revolution_5", [.4f, 1.4f, 2.2f, 3.3f], (archive, name, doll) =>
                Reveal.Save(archive, name, doll, FigureWork.Color(id)));
            // The prepare step fills the slots for numbers with sample pictures, since the strip
            // is made without a game to set them. The second row, for example, gets plus, 4, dot
            // and 5.
            yield return Moment(id, "statusup_1", [.1f, .4f, .6f, 1.1f], Growth.Save, player =>
            {
                foreach (var (slot, picture) in new[] { ("fon_1", "fon_hp"), ("plus_1", "plus"), ("10_1", "1"), ("1_1", "2"), ("E_1", "8"),
                    ("fon_2", "fon_gd"),
                    ("plus_2", "plus"), ("1_2", "4"), ("dot_2", "dot"), ("E_2", "5"), ("fon_3", "fon_cri"), ("plus_3", "plus"),
                        ("E_3", "7") })
                    player.SetPicture(slot, picture);
            });
        }
        // Four groups times seven clips give 28 strips, each with a whole group at four moments of
        // the clip. The rigs are made at .42 to fit many figures in one picture.
        foreach (var (name, ids) in new[] { ("drawn", Cast.AsDrawn), ("red", Colored('1')), ("blue", Colored('2')),
            ("green", Colored('3')) })
            foreach (var (clip, moments) in new[] { ("attack", new[] { 0, .24f, .38f, .5f }), ("victory", [.17f, .36f, .7f, 1.4f]),
                ("down", [.08f, .3f, .52f, 1]),
                ("Move", [.14f, .43f, 1, 1.2f]), ("skill_1", [.27f, .7f, .95f, 1.1f]), ("skill_2", [.3f, .45f, .72f, .9f]),
                    ("damage", [.05f, .15f, .3f, .42f]) })
                yield return new Work($"cast/{name}_{clip}", "", folder =>
                    FilmStrip.Save($"{folder}/cast_{name}_{clip}.png",
                        ids.Select(id => FilmStrip.Fresh(DollRig.Make(Cast.Styles[id](), .42f))).ToList(), clip, moments));
        // Nine figures fill a page of three by three. The first id of the sorted group names the
        // page, so a new figure can shift the names of later pages.
        foreach (var group in Cast.Styles.Keys.Order().Chunk(9))
            yield return new Work("styles/" + group[0], "", folder => Row(group, 3, 560, "_m").Save($"{folder}/styles_{group[0]}.png"));
        foreach (var ending in new[] { "_s", "_xs", "_ss", "_icon" })
            yield return new Work("portraits/" + ending, "", folder =>
                Row([.. Cast.Styles.Keys.Order()], 13, 140, ending).Save($"{folder}/portraits{ending}.png"));
    }

    // All thirteen against the dragon, as a fight shows them.
    static void Playbill(string file)
    {
        (string Clip, float Time, float X, float Y, float Size)[] places =
        [
            ("attack", .4f, 640, 1005, .56f), ("attack", .44f, 735, 655, .39f), ("skill_1", .97f, 610, 640, .38f),
                ("attack", .42f, 1030, 990, .56f),
            ("attack", .4f, 190, 820, .47f), ("skill_1", 1, 90, 640, .38f), ("attack", .4f, 610, 810, .46f),
                ("attack", .26f, 170, 1010, .56f),
            ("attack", .4f, 885, 815, .47f), ("skill_1", .98f, 260, 650, .39f), ("attack", .42f, 390, 815, .46f),
                ("skill_1", .66f, 440, 1005, .55f),
            ("skill_1", .97f, 440, 640, .38f),
        ];
        // Places and figures are paired by index: the order of AsDrawn decides who stands where,
        // and it needs at least as many entries as there are places.
        var actors = places.Select((place, i) => new FilmStrip.Actor(FilmStrip.Fresh(DollRig.Make(Cast.Styles[Cast.AsDrawn[i]](), 1)),
            place.Clip, place.Time, place.X, place.Y, place.Size)).ToList();
        var dragon = MonsterWork.Enemies[5];
        actors.Add(new(FilmStrip.Fresh(MonsterRig.Make(dragon.Make(false), dragon.Name, 1)), "attack", .3f, 1590, 1010, .9f, false));
        using var stage = new Festival { Battle = true }.Flat();
        // All shadows are painted on the stage before any figure, so none falls across a figure.
        // They scale with the actor: at size .5 and x 600, turned to the right, the oval is
        // centred at 615 with radii 95 and 12.
        using (var canvas = new SKCanvas(stage))
        using (var soft = SKMaskFilter.CreateBlur(SKBlurStyle.Normal, 9))
        using (var shade = new SKPaint { Color = Tint.Shadow.Fade(.45f), MaskFilter = soft })
            foreach (var actor in actors) canvas.DrawOval(actor.X + (actor.ToTheRight ? 30 : -30) * actor.Size, actor.Y, 190 * actor.Size,
                24 * actor.Size, shade);
        // Actors further down the stage come later in the list. The sort is stable, so the dragon,
        // added last, stays behind the figure that shares its 1010 in the order.
        FilmStrip.Save(file, stage, [.. actors.OrderBy(actor => actor.Y)]);
    }

    /// <summary>
    /// Makes a job that saves one clip to a temporary archive, renders the given moments from it
    /// and deletes it.
    /// </summary>
    static Work Moment(string id, string clip, float[] moments, Action<Archive, string, Doll> save,
        Action<Engine.RigPlayer>? prepare = null) =>
        new($"moments/{id}_{clip}", "", folder =>
        {
            var file = $"{folder}/{id}_{clip}.aba";
            // The block closes the archive before FilmStrip opens the same file.
            using (var archive = new Archive(file)) save(archive, clip, Cast.Styles[id]());
            FilmStrip.Save($"{folder}/{id}_{clip}.png", FilmStrip.Written(file, clip), clip, moments, prepare);
            File.Delete(file);
        });

    /// <summary>
    /// Picks the figures by the seventh character of their id, so an id needs at least seven
    /// characters.
    /// </summary>
    static string[] Colored(char digit) => [.. Cast.Styles.Keys.Where(id => id[6] == digit).Order()];

    /// <summary>
    /// Draws one portrait per id into a grid, row by row. The ids must not be empty, because the
    /// page is created with the first picture. The caller owns the returned bitmap.
    /// </summary>
    static SKBitmap Row(string[] ids, int columns, int width, string ending)
    {
        SKBitmap? page = null;
        var cell = SKSizeI.Empty;
        for (var i = 0; i < ids.Length; i++)
        {
            var doll = Cast.Styles[ids[i]]();
            using var picture = ending == "_ss" ? Portraits.Square(doll, FigureWork.Color(ids[i])) : Portraits.Make(doll, ending);
            if (page == null)
            {
                // The first picture sets the cell for the whole page, and others are fitted into
                // it. With width 140, a picture of 280 by 210 gives cells of 146 by 111, including
                // a gap of 6.
                cell = new(width + 6, width * picture.Height / picture.Width + 6);
                // The number of rows is rounded up: ten ids in three columns take four rows.
                page = Picture.Clear(cell.Width * columns, cell.Height * ((ids.Length + columns - 1) / columns));
                page.Erase(ground);
            }
            using var canvas = new SKCanvas(page);
            using var image = SKImage.FromBitmap(picture);
            canvas.DrawImage(image, SKRect.Create(i % columns * cell.Width, i / columns * cell.Height, cell.Width - 6, cell.Height - 6),
                new SKSamplingOptions(SKFilterMode.Linear, SKMipmapMode.Linear));
        }
        return page!;
    }

    static SKBitmap Moods(Doll doll)
    {
        // The fifteen names fill the grid of five by three exactly, so a longer list needs a
        // larger page. Names must be known to Face.Mood; for a doll whose resting eyes aren't
        // open, half and shut look like rest.
        string[] moods = ["rest", "half", "shut", "bold", "cry", "hit", "sorrow", "laugh", "worry", "weary", "closed", "calm", "smile",
            "gasp", "anger"];
        var page = Picture.Clear(5 * 300, 3 * 300);
        page.Erase(ground);
        using var canvas = new SKCanvas(page);
        for (var i = 0; i < moods.Length; i++)
        {
            // Busts are 292 wide in cells of 300, which leaves a gap of 8 in the ground colour.
            using var face = SKImage.FromBitmap(Portraits.Bust(doll, 292, 292, 300, .62f, doll.Face.Mood(moods[i])));
            canvas.DrawImage(face, i % 5 * 300, i / 5 * 300, new SKSamplingOptions());
        }
        return page;
    }
}
