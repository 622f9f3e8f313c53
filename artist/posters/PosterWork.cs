/*
 * Ties posters to the ids under which they are shown and makes each poster one unit of work. All
 * walks the table, fetches the drawing from Posters and yields a Work whose callback draws the
 * poster once for each size that has ids, then saves that picture under each id. Banners reads the
 * same table but leaves out the news.
 */
namespace MirelQuorin.Artist;

/// <summary>Banners of the home screen and pictures of the news.</summary>
static class PosterWork
{
    /// <summary>The banners and the news that show each poster.</summary>
    static readonly (string Poster, string[] Small, string[] Large, string[] News)[] places =
    [
        ("welcome", ["101"], ["301"], ["1001", "1002", "3001"]),
        ("summon", ["102"], [], ["1003", "2001"]),
        ("debut", ["107", "207"], [], ["2006"]),
        ("masks", ["103", "202"], ["304"], ["2002", "2009"]),
        ("soup", ["104", "203"], ["305"], ["2003"]),
        ("akebono", ["106", "206"], ["306"], ["2005"]),
        ("rabbit", ["105", "204"], ["307"], ["2004"]),
        ("meetings", ["108"], ["308"], ["2007"]),
        ("story", [], [], ["2008"]),
        ("missions", ["205"], [], []),
        ("forest", [], ["302"], []),
        ("royale", [], ["303"], ["3002"]),
        ("doors", [], [], ["1004"]),
        ("board", [], [], ["1005"]),
    ];

    public static IEnumerable<string> Banners => places.SelectMany(place => place.Small.Concat(place.Large));

    public static IEnumerable<Work> All()
    {
        foreach (var (name, small, large, news) in places)
        {
            // The lookup runs while the list is enumerated, not when the work draws, so a name
            // with no poster throws before its work exists.
            var poster = Posters.Get(name);
            yield return new("posters/" + name, folder =>
            {
                void Save(string[] files, int width, int height, bool ticket, float shown = 450)
                {
                    if (files.Length == 0) return;
                    using var picture = poster.Draw(width, height, ticket, shown);
                    foreach (var file in files)
                        if (ticket) picture.Save($"{folder}/files/12/{file}.png");
                        else picture.SaveJpeg($"{folder}/files/11/{file}.png");
                }
                // Banners shown at login are large, those on the home screen small.
                Save([.. small.Where(banner => banner[0] == '1').Select(banner => banner + "_s")], 800, 450, true);
                // The last number is the height on screen, by which Poster enlarges its letters.
                // Here 22 * 450 / 132 gives 75 for the words, more than their 28, so they are
                // dropped, and the title grows from 70 to about 143.
                Save([.. small.Where(banner => banner[0] != '1').Select(banner => banner + "_s")], 704, 264, true, 132);
                Save([.. large.Select(banner => banner + "_l")], 704, 396, true, 198);
                Save(news, 1200, 400, false);
            });
        }
    }
}
