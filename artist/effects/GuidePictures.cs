/*
 * Paints the six scenes, and the frame round them, that the guide shows on its hanging board. All
 * pairs each page id with a delegate that runs Window, which cuts the inner pane, lays discs of
 * light and then runs the scene on top. Later sheets cover earlier ones, so a scene with a floor
 * begins with it and adds nearer figures after farther ones. Coordinates count from the middle of
 * the board, with y growing downward.
 */
using SkiaSharp;
using static MirelQuorin.Artist.Shapes;
using static MirelQuorin.Artist.Tint;

namespace MirelQuorin.Artist;

/// <summary>The painted boards that are lowered while ティルネ explains a fight, one for each page. 0,0 is the middle of a board.</summary>
static class GuidePictures
{
    public const float Wide = 1080, High = 540;

    const float Ground = 150;

    /// <summary>
    /// The page ids become the picture names that the guide's clips ask for, so they have to agree
    /// with the ids in the section "opening".
    /// </summary>
    static readonly (string Page, string Night, string Light, Action<Paper> Scene)[] all =
    [
        ("1", "35244a", "a8708a", Arrival), ("2", "1d1428", "4a3450", NineBoards), ("3", "3a2440", "c4876a", Bow),
        ("4", "4a2030", "d9815a", Cue), ("5", "2a2148", "6f6aa4", Colours), ("6", "42202e", "d9a06a", Places),
    ];

    public static IEnumerable<(string Page, Action<Paper> Draw)> All() => all.Select(board =>
        (board.Page, (Action<Paper>)(paper => Window(paper, Hex(board.Night), Hex(board.Light), board.Scene))));

    /// <summary>Draws two ropes and a wooden frame.</summary>
    public static void Frame(Paper paper)
    {
        foreach (var x in new[] { -390f, 390 })
        {
            // Each rope runs from -420 to -250 and so ends 20 below the board's upper edge; the
            // frame is laid afterwards and covers that end.
            using var rope = Box(x - 4, -High / 2 - 150, 8, 170);
            paper.Lay(rope, Hex("c9a878"), Hex("8a6a4a"), .6f, 1.2f);
        }
        using var frame = Ticket(-Wide / 2, -High / 2, Wide, High, 22);
        paper.Lay(frame, Palette.LightGold, Palette.DeepGold, 2, 2);
    }

    /// <summary>Draws sheets of light behind the scene.</summary>
    static void Window(Paper paper, SKColor night, SKColor light, Action<Paper> scene)
    {
        using var window = Ticket(-Wide / 2 + 14, -High / 2 + 14, Wide - 28, High - 28, 20);
        // The scene is passed in as content of the window instead of being drawn after it, because
        // scenes run past the pane: the floor reaches down to 690, the pane only to 256.
        paper.Cut(window, new Sheet(night) { Height = 0 }, () =>
        {
            // The discs shrink from 430 over 320 to 210 while the share of light grows from .3 to
            // .9. The widest has to come first, or it would hide the others.
            for (var i = 0; i < 3; i++)
            {
                using var disc = Disc(0, -20, 430 - i * 110);
                paper.Lay(disc, night.Mix(light, .3f + .3f * i), 1.4f, 1.6f);
            }
            scene(paper);
        });
    }

    static void Floor(Paper paper)
    {
        using var floor = Box(-Wide / 2, Ground, Wide, High);
        paper.Lay(floor, Hex("7a5350"), Hex("4a333c"), 1.2f, 1.8f);
        using var seam = new SKPaint { IsAntialias = true, Color = Hex("1c0f18").Fade(.4f), StrokeWidth = 2 };
        // The seams are 80 apart at the back and 116 at the front, so they fan out from the middle
        // as in perspective.
        for (var i = -8; i <= 8; i++) paper.Canvas.DrawLine(i * 80, Ground, i * 116, High / 2, seam);
    }

    /// <summary>Draws マル男爵 mirrored, since he stands at the right.</summary>
    static void Villain(Paper paper, float x, float foot, float size, float turn)
    {
        using var whole = new Monsters.InkDrop(false).Whole();
        using var image = SKImage.FromBitmap(whole);
        paper.Canvas.Save();
        // The steps reach the image in reverse order: its point (500, 950) is put on 0,0, then it
        // is scaled and mirrored by the negative width, turned about that foot point and moved to
        // its place. Since the mirror comes before the turn, a negative turn leans the figure to
        // the left on the canvas.
        paper.Canvas.Translate(x, foot);
        paper.Canvas.RotateDegrees(turn);
        paper.Canvas.Scale(-size / 1000, size / 1000);
        paper.Canvas.DrawImage(image, -500, -950, new SKSamplingOptions(SKCubicResampler.Mitchell));
        paper.Canvas.Restore();
    }

    static void Arrival(Paper paper)
    {
        Floor(paper);
        Villain(paper, 130, 226, 440, 0);
        Actors.Stand(paper, "05000030", -320, 226, 270, "gasp");
        Actors.Stand(paper, "01000010", -190, 236, 330, "gasp");
        using var bang = Star(-250, -170, 74, 44, 11, 8);
        paper.Lay(bang, Hex("f8e3a8"), Palette.LightGold, 1.2f, 1.6f);
        Letters.Write(paper.Canvas, "!", -250, -144, 74, Palette.Ribbon, "Black");
    }

    /// <summary>The nine lit boards on which everybody can move.</summary>
    static void NineBoards(Paper paper)
    {
        Floor(paper);
        // Maps grid columns and rows to the canvas, with rows growing wider and deeper towards the
        // viewer. The far edge, row 0, is 3 * 190 = 570 wide at y -70; the near edge, row 3, is 3
        // * 292 = 876 wide at -70 + 276 + 36 = 242.
        static SKPoint At(float column, float row)
        {
            var wide = 190 + 34 * row;
            return new((column - 1.5f) * wide, -70 + 92 * row + 4 * row * row);
        }
        paper.Glow(0, 60, 470, Hex("ffe2a0"), .5f);
        for (var row = 0; row < 3; row++)
            for (var column = 0; column < 3; column++)
            {
                using var tile = Polygon(At(column + .03f, row + .04f), At(column + .97f, row + .04f),
                    At(column + .97f, row + .96f), At(column + .03f, row + .96f));
                var tone = (row + column) % 2 == 0 ? Hex("e8c590") : Hex("d3a871");
                paper.Lay(tile, tone, tone.Darker(.1f), .8f, 1.6f);
            }
        // The far row is listed first, so that nearer figures overlap those behind them.
        foreach (var (id, column, row, size) in new[] { ("09000010", 0, 0, 210f), ("02000020", 2, 0, 200),
            ("01000010", 1, 1, 225), ("05000030", 0, 2, 220), ("0C000010", 2, 2, 240) })
        {
            var foot = At(column + .5f, row + .62f);
            Actors.Stand(paper, id, foot.X, foot.Y, size, "smile");
        }
        Icons.Draw(paper, "eye", -60, -266, 120, new(Hex("fff4dc"), Palette.LightGold, Hex("1d1428")), 1);
    }

    /// <summary>A villain bows after the fight and gets flowers.</summary>
    static void Bow(Paper paper)
    {
        Floor(paper);
        for (var i = 0; i < 5; i++)
            foreach (var side in new[] { -1, 1 })
            {
                // Folds are 60 wide but 44 apart, going inwards, so each covers 16 of the one
                // before. On the right the first spans 480 to 540 and the last 304 to 364.
                using var fold = Box(side * (Wide / 2 - 30 - i * 44) - 30, -High / 2, 60, High - 60 + i % 2 * 8);
                var tone = Hex("8c3440").Darker(i % 2 * .12f);
                paper.Lay(fold, tone, tone.Darker(.25f), 1, 1.6f);
            }
        Villain(paper, 10, 226, 400, -17);
        // x also serves as the angle below, which turns each flower differently.
        foreach (var (x, y, color) in new[] { (-250f, 196f, "d84040"), (-190, 232, "f2a07a"),
            (230, 222, "#gold_light"), (290, 190, "d84040"), (-120, 150, "a9d4f0"), (240, -60, "d84040") })
            paper.At(x, y, () =>
            {
                paper.Leaf(0, 0, 52, 26, 12, Palette.Green);
                using var flower = Wavy(0, 0, 20, 5, 6);
                paper.Lay(flower, Hex(color), .8f, 1.4f);
                using var heart = Disc(0, 0, 7);
                paper.Lay(heart, Hex("f8e3a8"), .3f, 1);
            }, x);
    }

    /// <summary>The skill button: attacks happen by themselves, a skill needs a tap.</summary>
    static void Cue(Paper paper)
    {
        Floor(paper);
        Villain(paper, 20, 226, 330, 8);
        Actors.Stand(paper, "04000010", -300, 232, 350, "bold");
        Icons.Draw(paper, "slash", -210, -130, 200, new(Hex("ffe9c0"), Hex("f2a07a")), 1);
        paper.Glow(330, -40, 240, Hex("ffd890"), .6f);
        using (var rim = Ticket(232, -166, 196, 232, 18)) paper.Lay(rim, Hex("fff4dc"), Palette.LightGold, 2, 1.6f);
        using (var ticket = Ticket(242, -156, 176, 212, 16)) paper.Lay(ticket, Palette.Red.Lighter(.06f), Palette.Red.Darker(.3f), .4f, 1.4f);
        Icons.Draw(paper, "burst", 264, -146, 132, new(Hex("fdf4e4"), Hex("f2a07a")), .8f);
        Letters.Write(paper.Canvas, "58", 330, 42, 54, Hex("fff4dc"), "Bold");
        // The pointer hangs down from its tip, so it points up at the button, 18 below the rim
        // that ends at 66.
        paper.At(330, 84, () => Guide.Pointer(paper));
    }

    /// <summary>The attributes: the arrow of each disc points to the one that it beats.</summary>
    static void Colours(Paper paper)
    {
        (float X, float Y, string Sign, SKColor Color)[] marks =
            [(0, -120, "red", Palette.Red), (230, 130, "green", Palette.Green), (-230, 130, "blue", Palette.Blue)];
        for (var i = 0; i < 3; i++)
        {
            // The remainder closes the circle red, green, blue, red. The arrow from red to green
            // sits halfway, at (115, 5), and is turned by atan2(250, 230), about 47 degrees, which
            // is clockwise since y grows downward.
            var (from, to) = (marks[i], marks[(i + 1) % 3]);
            var turn = MathF.Atan2(to.Y - from.Y, to.X - from.X) * 180 / MathF.PI;
            paper.At((from.X + to.X) / 2, (from.Y + to.Y) / 2, () =>
            {
                using var arrow = Polygon(new(-56, -13), new(14, -13), new(14, -38), new(60, 0), new(14, 38), new(14, 13), new(-56, 13));
                paper.Lay(arrow, Hex("fff0cc"), Palette.LightGold, 1.2f, 1.6f);
            }, turn);
        }
        foreach (var (x, y, sign, color) in marks) Cards.Mark(paper, x, y, 98, sign, color);
        Actors.Face(paper, "04000010", -420, -60, 380, "bold", true);
        Actors.Face(paper, "07000030", 420, -60, 380, "gasp");
    }

    static void Places(Paper paper)
    {
        Floor(paper);
        foreach (var (id, x, foot, size, mood) in new[] { ("09000010", -370f, 214f, 350f, "calm"),
            ("0C000010", 360, 214, 330, "laugh"), ("02000020", -200, 226, 350, "smile"),
            ("05000030", 200, 230, 290, "bold"), ("01000010", 0, 240, 390, "laugh") })
            Actors.Stand(paper, id, x, foot, size, mood);
        for (var i = 0; i < 12; i++)
        {
            // Each swag is 100 wide at steps of 94, so neighbours overlap by 6, and the row runs
            // from -550 to 584, past both edges of the board.
            using var swag = Closed($"^{-550 + i * 94},-280 ^{-450 + i * 94},-280 {-456 + i * 94},-212 {-500 + i * 94},-190 {-544 + i * 94},-212");
            var tone = Hex("a03a44").Darker(i % 2 * .1f);
            paper.Lay(swag, tone, tone.Darker(.2f), 1.2f, 1.6f);
        }
    }
}
