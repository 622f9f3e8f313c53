namespace MirelQuorin.Artist.Stories;

/// <summary>A character that can stand on the stage of a scene.</summary>
/// <param name="Picture">Characters without a figure have a picture among the places of the stories.</param>
/// <param name="Voice">The name in speakers.txt.</param>
/// <param name="Lift">How much higher the character stands, so that the message doesn't cover a low face or a lamp in the belly.</param>
/// <param name="Size">Relative to the others.</param>
sealed record Role(string Name, string Folder, string Image, string Voice, string? Picture = null, int Lift = 0, float Size = 1)
{
    public const string Enemy = "FF";

    static readonly Role[] Animals = [new("迷兎", "", "", "迷兎", "rabbit"), new("アケボノ", "", "", "アケボノ", "rooster")];
    static readonly Lazy<Dictionary<string, Role>> all = new(() =>
        Thirteen().Concat(Enemies()).Concat(Animals).Concat(People()).ToDictionary(role => role.Name));

    public static Role? Find(string name) => all.Value.GetValueOrDefault(name);

    static IEnumerable<Role> Thirteen() => Sources.Rows("data/characters.txt").Select(row =>
        new Role(row["chara_name"], row["chara_id"], Cast.DefaultStyles.First(style => style.StartsWith(row["chara_id"])), row["chara_id"]));

    static IEnumerable<Role> People() => Townsfolk.All.Select(person => new Role(person.Name, Townsfolk.Folder, person.Image, person.Name));

    static IEnumerable<Role> Enemies()
    {
        foreach (var row in Sources.Rows("data/enemies.txt"))
        {
            // Titles are left out in stories: 幕引き竜オワリ is called オワリ.
            var name = row["style_name"];
            while (name != "" && Speaker.Find(name) == null) name = name[1..];
            // Characters without a voice don't occur in stories yet.
            if (name == "" || !int.TryParse(row["enemy_id"], out var number)) continue;
            var (lift, size) = name switch { "マル男爵" => (205, .9f), "ちょうちんガ" => (270, .78f), _ => (0, 1) };
            yield return new(name, Enemy, ContentPath.EnemyId(number), name, null, lift, size);
            yield return new(row["strong_name"], Enemy, ContentPath.EnemyId(number, 1), name, null, lift, size);
        }
    }
}
