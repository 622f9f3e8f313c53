namespace MirelQuorin.Artist;

static class FigureWork
{
    public static IEnumerable<Work> All() => [];

    public static IEnumerable<Work> Book() => [];
}
