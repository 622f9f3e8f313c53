/*
 * Describes the buttons of one event as pictures whose names start with the event's group.
 * EventWork.Draw takes All() for every event, adds Calls() when the event has a boss text, and
 * renders them into the event's archive. All() goes through Ticket, which has one layout for wide
 * buttons and another for small ones, while the battle and add buttons in Calls() are built on
 * Sheet. In Sheet and in the small layout the face ends 8 above the picture's lower edge, so that
 * a darker copy shows below it as thickness.
 */
using SkiaSharp;

namespace MirelQuorin.Artist;

/// <summary>The buttons of an event's page, as tickets with a word.</summary>
static class EventTickets
{
    /// <summary>
    /// Besides being a width this selects the layout: Ticket compares its width with it, so a wide
    /// button has to pass this constant.
    /// </summary>
    const float Wide = 560;
    static readonly SKColor ivory = Tint.Hex("fff4dc"), night = Tint.Hex("4a3a44"), wine = Tint.Hex("984144");

    public static IEnumerable<ThemePicture> All(string group, string boss)
    {
        IconColors onGold = new(Tint.Hex("b23b40"), Tint.Hex("6d4238"), Tint.Hex("fbe8c4")), onWine = new(Palette.LightGold, Palette.Gold, Tint.Hex("8a2f35")),
            onNight = new(Tint.Hex("f0dcc0"), Palette.Gold, night);
        yield return Ticket(group + "_btn_quest", "クエスト", "quest", Wide, 216, Palette.Gold, Palette.Ink, onGold);
        yield return Ticket(group + "_btn_story_l", "物語を読む", "book", Wide, 216, Palette.Gold, Palette.Ink, onGold);
        yield return Ticket(group + "_btn_boss", boss, "crown", Wide, 164, wine, ivory, onWine);
        yield return Ticket(group + "_btn_gacha", "召喚", "summon", Wide, 164, Tint.Hex("6a4a7c"), ivory, new(Tint.Hex("fbf0d8"), Palette.LightGold));
        yield return Ticket(group + "_btn_story_s", "物語", "book", 270, 140, night, ivory, onNight);
        yield return Ticket(group + "_btn_mission", "ミッション", "mission", 270, 140, night, ivory, onNight);
        yield return Ticket(group + "_btn_detail", "遊びかた", "help", 202, 160, night, ivory, onNight);
    }

    /// <summary>Lists the buttons that call a boss.</summary>
    public static IEnumerable<ThemePicture> Calls(string group)
    {
        var grey = Tint.Hex("6b5f66");
        yield return ThemePicture.Fixed(group + "_btn_battle", 536, 112, 1.3f, paper => Fight(paper, Palette.Gold, Palette.Ink));
        // The same drawing at the same size in other colours, so one picture can replace the other
        // without anything moving.
        yield return ThemePicture.Fixed(group + "_btn_battle_gray", 536, 112, 1.3f, paper => Fight(paper, grey, Tint.Hex("a99da3")));
        yield return ThemePicture.Fixed(group + "_btn_add", 152, 62, 1, paper =>
        {
            Sheet(paper, 152, 62, Palette.Tool, 10);
            Icons.Flat(paper, "plus", 60, 13, 32, Tint.Hex("e9ddcf"));
        });
        yield return ThemePicture.Fixed(group + "_btn_delete", 72, 72, .8f, paper =>
        {
            using (var disc = Shapes.Disc(36, 36, 36)) paper.Cut(disc, new Sheet(Tint.Hex("3d2e39")) { Height = .8f, Edge = Palette.Wheat.Fade(.4f) });
            Icons.Flat(paper, "minus", 20, 20, 32, Palette.LightGold);
        });
        yield return ThemePicture.Fixed(group + "_item_number_bg", 100, 40, 0, paper =>
            Buttons.Pill(paper, 0, 0, 100, 40, new Sheet(Tint.Hex("241a28")) { Height = 0, Edge = Palette.Wheat.Fade(.3f), EdgeWidth = 1.4f }));
    }

    static void Fight(Paper paper, SKColor color, SKColor textColor)
    {
        Sheet(paper, 536, 112, color, 14);
        Icons.Flat(paper, "fight", 184, 25, 54, textColor);
        Letters.Write(paper.Canvas, "挑む", 256, 70, 48, textColor, "ExtraBold", 0, 2);
    }

    /// <summary>
    /// With a height of 112 the face covers 0 to 104 and the darker sheet 8 to 112, so 8 remain
    /// visible below. The line runs from 8 to 96, which is 8 inside the face on each side, and its
    /// corner is 2 smaller than the face's.
    /// </summary>
    static void Sheet(Paper paper, float width, float height, SKColor color, float corner)
    {
        using (var below = Shapes.Ticket(0, 8, width, height - 8, corner)) paper.Cut(below, new Sheet(color.Darker(.48f)) { Height = 1.2f });
        using (var face = Shapes.Ticket(0, 0, width, height - 8, corner)) paper.Cut(face, new Sheet(color) { Height = 0, Edge = color.Lighter(.42f) });
        using var line = Shapes.Ticket(8, 8, width - 16, height - 24, corner - 2);
        paper.Line(line, color.Lighter(.6f).Fade(.5f), 1.6f);
    }

    static ThemePicture Ticket(string name, string text, string icon, float width, float height, SKColor color, SKColor textColor, IconColors colors) =>
        ThemePicture.Fixed(name, width, height, 1.3f, paper =>
        {
            var face = height - 8;
            if (width == Wide)
            {
                Tickets.Ticket(paper, width, height, color, icon, colors, 0);
                // The baseline lies .36 of the letter size below the middle of the face, which
                // centres the text. For a height of 216 that is 208 / 2 + 62 * .36 = 126.3, for
                // 164 it is 156 / 2 + 52 * .36 = 96.7.
                var letters = height > 200 ? 62 : 52;
                Letters.Write(paper.Canvas, text, 180, face / 2 + letters * .36f, letters, textColor, "ExtraBold", 0, 2);
                return;
            }
            using var shape = Shapes.Ticket(0, 0, width, face, 16);
            using (var below = shape.Placed(0, 8)) paper.Cut(below, new Sheet(color.Darker(.48f)) { Height = 1.3f });
            paper.Cut(shape, new Sheet(color) { Height = 0, Edge = color.Lighter(.42f) });
            using (var line = Shapes.Ticket(8, 8, width - 16, face - 16, 12)) paper.Line(line, Tint.Hex("8d7672").Fade(.62f), 1.6f);
            Icons.Draw(paper, icon, width / 2 - 31, 20, 62, colors, .5f);
            Letters.Write(paper.Canvas, text, width / 2, face - 22, 34, textColor, "Bold", .5f, 1);
        });
}
