namespace MirelQuorin.Artist;

/// <summary>
/// A part of the content that is drawn, checked and deleted as a unit: a Style, a stage, a sheet of icons.
/// <see cref="Draw"/> gets a folder to write into, structured like out/content ("files/31/01/…", "ui/…").
/// Works run in parallel, so they must not share mutable state.
/// A work is drawn again when anything that it can reach changes. It should therefore capture only those table values that it shows.
/// </summary>
/// <param name="Name">A path such as "figures/01000010", unique among all works.</param>
/// <param name="Seconds">Approximate duration. The longest works start first.</param>
public sealed record Work(string Name, Action<string> Draw, float Seconds = 1)
{
    string? fingerprint;

    /// <summary>Changes whenever the result could change.</summary>
    public string Fingerprint => fingerprint ??= Artist.Fingerprint.Of(Draw);

    static readonly string[] titlePrefixes = ["sheets/", "effects/", "stages/title", "stages/journey", "sound/CS-BGM-Main", "sound/CS-SE-System"];

    /// <summary>Whether it is needed between the title screen and the download. The download waits for all other works.</summary>
    public bool ForTitle { get; } = titlePrefixes.Any(Name.StartsWith);

    static readonly string[] earlyPrefixes = ["movies/pv_30s", "sound/CS-BGM-PV", "figures/"];

    /// <summary>
    /// The order of drawing: the title screen, then the opening film and the figures that are shown while the rest is drawn, then everything else.
    /// </summary>
    public int Priority => ForTitle ? 0 : earlyPrefixes.Any(Name.StartsWith) ? 1 : 2;
}
