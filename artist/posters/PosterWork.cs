namespace MirelQuorin.Artist;

/// <summary>Banners of the home screen and pictures of the news.</summary>
static class PosterWork
{
    static readonly string fingerprint = Sources.Fingerprint("posters/", "figures/", "things/", "sheets/", "stages/scenery/");

    public static IEnumerable<Work> All()
    {
        foreach (var poster in Posters.All)
            yield return new("posters/" + poster.Id, fingerprint, folder =>
            {
                using (var small = poster.Draw(800, 450, true)) small.Save($"{folder}/files/12/{poster.Id}_s.png");
                using (var large = poster.Draw(1120, 420, true)) large.Save($"{folder}/files/12/{poster.Id}_l.png");
                using var news = poster.Draw(1200, 400, false);
                news.SaveOpaque($"{folder}/files/11/{poster.Id}.png");
            });
        foreach (var work in Summonings.All(fingerprint)) yield return work;
    }

    public static IEnumerable<Work> Book()
    {
        foreach (var poster in Posters.All)
            yield return new("posters/" + poster.Id, fingerprint, folder =>
            {
                using var picture = poster.Draw(800, 450, true);
                picture.Save($"{folder}/poster_{poster.Id}.png");
            });
        foreach (var work in Summonings.Book(fingerprint)) yield return work;
    }
}
