namespace MirelQuorin.Artist;

/// <summary>Rigs that belong to the program itself: curtains, blows, spells. They are stored with the theme, below ui/.</summary>
static class EffectWork
{
    static (string Name, Action<DrawnArchive> Save, float Seconds)[] Archives =>
    [
        ("curtains", Curtains.Save, 2), ("strikes", Strikes.Save, 1), ("spells", Spells.Save, 2), ("numbers", Numbers.Save, 1),
        ("announcements", Announcements.Save, 2), ("touch", Touch.Save, 1),
        ("rising", Rising.Save, 1), ("guide", Guide.Save, 6),
    ];

    public static IEnumerable<Work> All()
    {
        foreach (var (name, save, seconds) in Archives)
            yield return new("effects/" + name, folder =>
            {
                using var archive = new DrawnArchive(Path.Combine(folder, "ui", $"effect_{name}.aba"));
                save(archive);
            }, seconds);
    }
}
