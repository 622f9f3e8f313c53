namespace MirelQuorin.Artist;

/// <summary>Movies are rigs with one clip, drawn for 1920 × 1080 pixels with the origin in the middle.</summary>
static class MovieWork
{
    public static IEnumerable<Work> All()
    {
        foreach (var (name, save) in SummoningMovies.All())
            yield return new("movies/" + name, folder => Save($"{folder}/files/50/gacha/{name}.usm", name, save));
        yield return new("movies/pv_30s", folder => Save($"{folder}/files/50/tutorial/pv_30s.usm", "pv_30s", OpeningFilm.Save), 9);
    }

    static void Save(string file, string name, Action<DrawnArchive, string> save)
    {
        using var archive = new DrawnArchive(file);
        save(archive, name);
    }
}
