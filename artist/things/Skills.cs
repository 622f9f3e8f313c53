using SkiaSharp;

namespace MirelQuorin.Artist;

/// <summary>Signs of skills for the skill tickets, made of ivory and the second colour of the attribute.</summary>
static class Skills
{
    /// <summary>Returns id, name, attribute and sign of each skill from skills.txt.</summary>
    public static IEnumerable<(string Id, string Name, int Color, string Sign)> All() =>
        Sources.Text("things/skills.txt").Split('\n', StringSplitOptions.RemoveEmptyEntries).Where(line => line[0] != '#')
            .Select(line => line.Split('|')).Select(parts => (parts[0].Trim(), parts[3].Trim(), int.Parse(parts[1]), parts[2].Trim()));

    public static SKBitmap Draw(int color, string sign, int size) => Bitmaps.Draw(size, size, paper =>
    {
        var tone = color == 0 ? Palette.LightGold : Palette.Attributes[color - 1].Second;
        var room = size * .06f;
        if (sign.StartsWith('1'))
            Weapons.All().First(weapon => weapon.Id == sign).DrawBare(paper, room, room * .7f, size - 2 * room);
        else Icons.Draw(paper, sign, room, room * .7f, size - 2 * room, new(Tint.Hex("fdf4e4"), tone), .5f);
    });
}
