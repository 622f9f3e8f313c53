/*
 * Yields two fixed pictures for each row of the cast table: a plate with the written name, and a
 * gold-rimmed disc with the face. The code ends both picture names, and it also finds the style
 * from which the portrait is drawn.
 */
namespace MirelQuorin.Artist;

/// <summary>Name plates and round portraits of the thirteen characters. The game selects them by character code.</summary>
static class CastSprites
{
    static readonly (string Code, string Name)[] all =
    [
        ("01", "ティルネ"), ("02", "カガロ"), ("03", "モルシェ"), ("04", "ラゼル"), ("05", "ポコト"), ("06", "ユエナ"), ("07", "ハウロ"),
        ("08", "ネジカ"), ("09", "ボルダン"), ("0A", "カナリエ"), ("0B", "ムギロ"), ("0C", "コルン"), ("0D", "シオルナ"),
    ];

    public static IEnumerable<ThemePicture> All()
    {
        foreach (var (code, name) in all)
        {
            yield return ThemePicture.Fixed("chara_select_name_" + code, 420, 100, 1.6f, paper =>
            {
                using (var plate = Shapes.Ticket(0, 0, 420, 100, 16)) paper.Cut(plate, new Sheet(Tint.Hex("7a4645")) { Height = 1.6f });
                using (var line = Shapes.Ticket(9, 9, 402, 82, 16)) paper.Line(line, Palette.LightGold.Fade(.75f), 2);
                Letters.Write(paper.Canvas, name, 210, 69, 52, Tint.Hex("fff4dc"), "ExtraBold", .5f, 4);
            });
            yield return ThemePicture.Fixed("cha_select_icon_" + code, 116, 116, .9f, paper =>
            {
                // The first style whose id begins with the code. First throws if there is none, so
                // a new row needs a default style as well.
                var style = Cast.DefaultStyles.First(id => id[..2] == code);
                // The seventh character of the id is a digit counted from 1: '1' takes the first
                // attribute, '3' the third.
                var ground = Palette.Attributes[style[6] - '1'].Color.Mix(Tint.Hex("3a2a3c"), .45f);
                using (var rim = Shapes.Disc(58, 58, 58)) paper.Cut(rim, new Sheet(Palette.Gold) { Height = .9f });
                using var disc = Shapes.Disc(58, 58, 52);
                paper.Cut(disc, new Sheet(ground) { Height = 0, EdgeWidth = 1.4f }, () => Actors.Face(paper, style, 58, 62, 300));
            });
        }
    }
}
