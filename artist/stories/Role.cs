namespace MirelQuorin.Artist.Stories;

/// <summary>Somebody who can stand on the stage of a scene.</summary>
/// <param name="Voice">Under which they stand in speakers.txt.</param>
sealed record Role(string Name, string Folder, string Image, string Voice)
{
    static readonly Lazy<Dictionary<string, Role>> all = new(() => Thirteen().Concat(Enemies()).ToDictionary(role => role.Name));

    public static Role? Find(string name) => all.Value.GetValueOrDefault(name);

    static IEnumerable<Role> Thirteen() => Sources.Rows("data/characters.txt").Select(row =>
        new Role(row["chara_name"], row["chara_id"], Cast.AsDrawn.First(style => style.StartsWith(row["chara_id"])), row["chara_id"]));

    static IEnumerable<Role> Enemies() => Sources.Rows("data/enemies.txt").SelectMany(row => new[]
    {
        new Role(row["style_name"], "FF", $"FF0000{row["enemy_id"]}0", row["style_name"]),
        new Role(row["strong_name"], "FF", $"FF0001{row["enemy_id"]}0", row["style_name"]),
    });
}
