/*
 * Lists the work that produces the dressing screens: one unit for each full-screen room, one for
 * the wings with their loose pictures, and one that gathers the small things of four classes into
 * a single archive. The units only hold callbacks, so nothing is painted until one is run with its
 * output folder.
 */
namespace MirelQuorin.Artist;

/// <summary>Rooms for trying on, mending and visiting Styles, and the things from which the screens build them.</summary>
static class DressingWork
{
    /// <summary>
    /// The name becomes the file name of the picture, so it has to match what the screens load.
    /// </summary>
    static readonly (string Name, Action<Paper> Draw)[] rooms =
    [
        ("style_bg_3", DressingRooms.Wall), ("chara_select_bg", DressingRooms.Stage), ("gift_bg", DressingRooms.Visit),
        ("style_eq_bg", DressingRooms.Props),
    ];

    public static IEnumerable<Work> All()
    {
        foreach (var (name, draw) in rooms)
            yield return new("dressing/" + name, folder =>
            {
                using var picture = Bitmaps.Draw(1920, 1080, draw);
                picture.SaveJpeg($"{folder}/files/40/style/{name}.png");
            }, 2);
        yield return new("dressing/wings", folder =>
        {
            using (var room = Bitmaps.Draw(1920, 1080, Wings.Room)) room.SaveJpeg($"{folder}/files/40/style/wings.png");
            Save("hanger", 240, 150, paper => Wings.Hanger(paper, 120));
            Save("words_tail", 200, 250, Wings.Tail);
            // The first two characters of the style name the file: "02000010" becomes costume_02.
            // Two default styles with the same start would overwrite each other.
            foreach (var style in Cast.DefaultStyles) Save("costume_" + style[..2], Wings.Width, Wings.Height, paper => Wings.Costume(paper, style));

            void Save(string name, int width, int height, Action<Paper> draw)
            {
                using var picture = Bitmaps.Draw(width, height, draw);
                picture.Save($"{folder}/files/40/style/{name}.png");
            }
        }, 3);
        yield return new("dressing/things", folder =>
            SheetWork.Write($"{folder}/ui/dressing.aba", Mirrors.All().Concat(SewingTable.All()).Concat(Programme.All()).Concat(Visits.All())), 2);
    }
}
