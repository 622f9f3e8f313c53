using SkiaSharp;

namespace MirelQuorin.Artist;

/// <summary>Signs of skills: cut from ivory and the second paper of their colour, to lie on a skill ticket.</summary>
static class Skills
{
    /// <summary>Id, name, attribute and sign of each, from skills.txt.</summary>
    public static IEnumerable<(string Id, string Name, int Color, string Sign)> All() =>
        Sources.Text("things/skills.txt").Split('\n', StringSplitOptions.RemoveEmptyEntries).Where(line => line[0] != '#')
            .Select(line => line.Split('|')).Select(parts => (parts[0].Trim(), parts[3].Trim(), int.Parse(parts[1]), parts[2].Trim()));

    public static SKBitmap Draw(int color, string sign, int size) => Picture.Draw(size, size, paper =>
    {
        var tone = color == 0 ? Palette.LightGold : Palette.Attributes[color - 1].Second;
        var room = size * .06f;
        if (sign.StartsWith('1'))
            Weapons.All().First(weapon => weapon.Id == sign).Draw(new Cutter(paper, room, room * .7f, size - 2 * room));
        else Icons.Draw(paper, sign, room, room * .7f, size - 2 * room, new(Tint.Hex("fdf4e4"), tone), .5f);
    });

    public static void Page(string file)
    {
        var all = All().ToList();
        using var page = Picture.Draw(1900, (all.Count + 12) / 13 * 150 + 20, paper =>
        {
            using (var back = Shapes.Box(0, 0, 4000, 4000)) paper.Fill(back, Palette.Panel);
            for (var i = 0; i < all.Count; i++)
            {
                var (id, name, color, sign) = all[i];
                float x = i % 13 * 145 + 30, y = i / 13 * 150 + 16;
                using (var ticket = Shapes.Ticket(x, y, 96, 96, 10))
                    paper.Cut(ticket, color == 0 ? Palette.Tool : Palette.Attributes[color - 1].Color.Darker(.28f));
                using var picture = Draw(color, sign, 80);
                using var image = SKImage.FromBitmap(picture);
                paper.Canvas.DrawImage(image, x + 8, y + 8, new SKSamplingOptions());
                Letters.Write(paper.Canvas, id, x + 48, y + 114, 12, Palette.Wheat, align: .5f);
                Letters.Write(paper.Canvas, name, x + 48, y + 129, 12, Palette.Wheat, align: .5f);
            }
        });
        page.Save(file);
    }
}
