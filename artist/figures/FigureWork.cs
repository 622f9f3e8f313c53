namespace MirelQuorin.Artist;

static class FigureWork
{
    public static IEnumerable<Work> All() => [];

    /// <summary>Pages to look at, drawn with --book DIR.</summary>
    public static IEnumerable<Work> Book() => [new Work("figures", "", folder =>
    {
        var watch = System.Diagnostics.Stopwatch.StartNew();
        Picture.Draw(1000, 1000, paper => Tilne.Red().Draw(paper), 1, 1, true).Save(folder + "/01.png");
        Console.WriteLine($"{watch.ElapsedMilliseconds} ms");
    })];
}
