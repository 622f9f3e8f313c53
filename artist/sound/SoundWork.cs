namespace MirelQuorin.Artist;

static class SoundWork
{
    public static IEnumerable<Work> All() => [];

    /// <summary>Pages to look at, drawn with --book DIR.</summary>
    public static IEnumerable<Work> Book() => [];
}
