namespace MirelQuorin.Artist;

/// <summary>
/// A piece of the content that is drawn, checked and removed as one: a Style, a stage, a sheet of icons.
/// <see cref="Draw"/> gets a folder and writes there as below out/content ("files/31/01/…", "ui/…").
/// It must not share anything changeable with other works: they run beside each other.
/// It is drawn again when anything changes that it can reach. So it brings along what it shows of the game's tables, and no more.
/// </summary>
/// <param name="Name">Like a path: "figures/01000010". No two works have the same.</param>
/// <param name="Seconds">About how long it takes. The longest begin first.</param>
public sealed record Work(string Name, Action<string> Draw, float Seconds = 1)
{
    string? fingerprint;

    /// <summary>Changes whenever the result would.</summary>
    public string Fingerprint => fingerprint ??= Artist.Fingerprint.Of(Draw);

    static readonly string[] ofTitle = ["sheets/", "effects/", "stages/title", "stages/journey", "sound/CS-BGM-Main", "sound/CS-SE-System"];

    /// <summary>It is seen or heard between the title and the download, which waits for all others.</summary>
    public bool First { get; } = ofTitle.Any(Name.StartsWith);

    static readonly string[] soon = ["movies/pv_30s", "sound/CS-BGM-PV", "figures/"];

    /// <summary>In the order in which a player meets things: after the title the film, and those who keep them company while the rest is made.</summary>
    public int Turn => First ? 0 : soon.Any(Name.StartsWith) ? 1 : 2;
}
