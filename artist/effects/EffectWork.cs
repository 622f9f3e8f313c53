namespace MirelQuorin.Artist;

/// <summary>Rigs that belong to the program itself: curtains, blows, spells. They lie beside the theme, below ui/.</summary>
static class EffectWork
{
    static readonly (string Name, Action<Archive> Save, float Seconds)[] archives =
    [
        ("curtains", Curtains.Save, 2), ("strikes", Strikes.Save, 1), ("spells", Spells.Save, 2), ("numbers", Numbers.Save, 1),
        ("announcements", Announcements.Save, 2), ("touch", Touch.Save, 1), ("guide", Guide.Save, 6),
    ];

    public static IEnumerable<Work> All()
    {
        var fingerprint = Sources.Fingerprint("effects/", "figures/PartSheet", "figures/Skyline", "stages/scenery/Theatre", "sheets/",
            "things/signs");
        var shown = Sources.Fingerprint("figures/", "posters/Actors", "monsters/InkDrop", "monsters/Features", "monsters/Monster.cs");
        foreach (var (name, save, seconds) in archives)
            yield return new("effects/" + name, name == "guide" ? fingerprint + shown : fingerprint, folder =>
            {
                using var archive = new Archive(Path.Combine(folder, "ui", $"effect_{name}.aba"));
                save(archive);
            }, seconds);
    }
}
