/*
 * Draws the still pictures from which OpeningFilm builds its scenes. Coordinates put 0, 0 in the
 * middle of a 1920 × 1080 screen, and art made for an origin in the top left corner goes through
 * Everywhere, which shifts it. The harbour is the one picture held by the object: it is rendered
 * on creation, Grey, Asleep and Awake draw it with its people through Town, and Dispose releases
 * it, so those three must run before that. The static methods keep nothing between calls and take
 * what varies, such as a colour index or a mood, as arguments.
 */
using MirelQuorin.Artist.Monsters;
using MirelQuorin.Artist.Stages;
using MirelQuorin.Artist.Stories;
using SkiaSharp;
using static MirelQuorin.Artist.Shapes;
using static MirelQuorin.Artist.Tint;

namespace MirelQuorin.Artist;

/// <summary>The pictures of the opening film, drawn with the origin in the middle of the screen.</summary>
sealed class FilmPictures : IDisposable
{
    /// <summary>The circle of light, the point of the harbour that it shows, and its zoom.</summary>
    public static readonly SKPoint Light = new(-150, -50), Met = new(-192, -30);
    /// <summary>
    /// Nearer enlarges the harbour inside the circle, while Radius is in screen units and is not
    /// enlarged. The film uses the same Light, Met and Nearer for the grey town around the circle,
    /// so inside and outside fit together only while both read these values.
    /// </summary>
    public const float Nearer = 1.75f, Radius = 452;
    /// <summary>
    /// Must equal the length of Title and of the list of widths, since the film adds one picture
    /// for each number below it and Letter looks up a width by that number.
    /// </summary>
    public const int Letters = 11;

    const string Title = "MIRELQUORIN";
    /// <summary>
    /// The widths of the letters of Title, in the same order and before scaling. With nine spaces
    /// of 20 and one gap of 62 they sum to 1098, which is about 1340 at the scale of 1.22, so a
    /// word starting at -669 is centred.
    /// </summary>
    static readonly float[] wide = [112, 27, 86, 68, 64, 102, 88, 102, 86, 27, 94];

    static readonly SKSamplingOptions soft = new(SKFilterMode.Linear, SKMipmapMode.Linear);
    static readonly SKRect screen = new(-960, -540, 960, 540);

    /// <summary>The people in the harbour who were stopped in the middle of a movement.</summary>
    static readonly (string Image, float X, float Floor, float Size, string Still, string Awake, bool Left)[] people =
    [
        ("sailor", -650, 360, 560, "gasp", "gasp", false), ("fishmonger", 360, 360, 540, "gasp", "gasp", true),
            ("grandmother", 700, 370, 500, "closed", "closed", true),
        ("baker", -250, 372, 590, "hit", "laugh", false), ("mimi", -40, 396, 390, "closed", "laugh", true),
    ];

    readonly SKImage harbour = SKImage.FromBitmap(new Harbour().Flatten());

    /// <summary>
    /// Moves the origin to the top left corner, so that a drawing made for 0 to 1920 and 0 to 1080
    /// falls on -960 to 960 and -540 to 540.
    /// </summary>
    static void Everywhere(Paper paper, Action draw) => paper.At(-960, -540, draw);

    /// <summary>
    /// The name must match exactly: First throws if no backdrop has it.
    /// </summary>
    static void Backdrop(Paper paper, string name) => Everywhere(paper, () => Backdrops.All.First(one => one.Name == name).Draw(paper));

    /// <summary>
    /// The canvas calls act on the doll in reverse order: its foot point goes to 0, 0, is scaled
    /// there and then moves to x and floor. So the soles stay on the floor at any size. A size of
    /// 540 gives a scale of .6.
    /// </summary>
    static void Stand(Paper paper, Doll doll, float x, float floor, float size, string mood, bool left)
    {
        var scale = size / 900;
        paper.Canvas.Save();
        paper.Canvas.Translate(x, floor);
        // The doll is used as drawn when it looks to the left. A negative width mirrors it about
        // its own middle, so it doesn't shift sideways.
        paper.Canvas.Scale(left ? scale : -scale, scale);
        paper.Canvas.Translate(-Doll.MiddleX, -Doll.Floor);
        doll.Draw(new Paper(paper.Canvas) { ShadowOnPaper = true }, Mood.All[mood]);
        paper.Canvas.Restore();
    }

    /// <summary>
    /// People are drawn in the order of the list, so a later one covers an earlier one where they
    /// overlap. Waking changes the mood of just the baker and mimi; the other three have the same
    /// mood twice.
    /// </summary>
    void Town(Paper paper, bool awake)
    {
        paper.Canvas.DrawImage(harbour, screen, soft);
        foreach (var (image, x, floor, size, still, wakes, left) in people)
        {
            paper.FloorShadow(x, floor, size * .4f);
            Stand(paper, Townsfolk.All.First(one => one.Image == image).Make(), x, floor, size, awake ? wakes : still, left);
        }
        // Things hang in the air only while the town stands still, so the awake picture ends here.
        if (awake) return;
        // Bread and pepper in the air.
        foreach (var (x, y, turn) in new[] { (-150f, -330f, -20f), (40, -400, 12), (130, -300, -34) })
            paper.At(x, y, () =>
            {
                using var loaf = Oval(0, 0, 62, 27);
                paper.Cut(loaf, new Sheet(Hex("d59a58")) { Height = 1.2f });
                for (var i = -1; i <= 1; i++) paper.Line(Open($"{i * 26 - 8},-14 {i * 26 + 8},12"), Hex("f0cf96"), 6);
            }, turn);
        // The starting number is fixed because Grey and Asleep show the same moment, one around
        // the circle and one inside it.
        var dice = new Dice(5);
        for (var i = 0; i < 46; i++)
        {
            using var corn = Oval(-230 + dice.Between(-190, 200), 60 + dice.Between(-250, 190), dice.Between(3, 7), dice.Between(3, 6));
            paper.Flat(corn, Hex("3a2a30"));
        }
    }

    /// <summary>Draws the harbour without colour.</summary>
    public void Grey(Paper paper)
    {
        // Each row mixes one output channel from red, green, blue and alpha, and its fifth number
        // is added. Black becomes .07, .07, .13 and white .79, .78, .94, so the greys lean towards
        // blue. The last row keeps alpha as it is.
        using var grey = SKColorFilter.CreateColorMatrix(
        [
            .22f, .4f, .1f, 0, .07f,
            .21f, .4f, .1f, 0, .07f,
            .24f, .44f, .13f, 0, .13f,
            0, 0, 0, 1, 0,
        ]);
        using var paint = new SKPaint { ColorFilter = grey };
        // The whole town is collected in a layer and the filter is applied once, when Restore lays
        // the layer down. Town itself needs to know nothing about grey.
        paper.Canvas.SaveLayer(screen, paint);
        Town(paper, false);
        paper.Canvas.Restore();
    }

    public void Asleep(Paper paper) => InLight(paper, false);
    public void Awake(Paper paper) => InLight(paper, true);

    /// <summary>
    /// Maps the point Met of the town to Light on the screen: the shift is -150 + 192 × 1.75 = 186
    /// across and -50 + 30 × 1.75 = 2.5 down, so Met lands at 186 - 336 = -150 and 2.5 - 52.5 =
    /// -50.
    /// </summary>
    void InLight(Paper paper, bool awake)
    {
        using var circle = Disc(Light.X, Light.Y, Radius);
        paper.Canvas.Save();
        // The clip comes before the shift and the zoom, so the circle stays in screen units. Set
        // after them, it would be moved and enlarged too.
        paper.Canvas.ClipPath(circle, antialias: true);
        paper.Canvas.Translate(Light.X - Met.X * Nearer, Light.Y - Met.Y * Nearer);
        paper.Canvas.Scale(Nearer);
        Town(paper, awake);
        paper.Canvas.Restore();
    }

    /// <summary>
    /// Uses the same centre and radius as InLight, so the line, 9 wide, lies over the edge of the
    /// cut circle.
    /// </summary>
    public static void Ring(Paper paper)
    {
        paper.Glow(Light.X, Light.Y, Radius * 1.1f, Hex("ffe2a8"), .22f);
        using var ring = Disc(Light.X, Light.Y, Radius);
        paper.Line(ring, Hex("ffe9bd"), 9);
    }

    public static void Achoo(Paper paper)
    {
        using (var burst = Star(330, -250, 250, 180, 15)) paper.Cut(burst, new Sheet(Hex("b8353c")) { Height = 1.4f });
        using (var inner = Star(330, -250, 232, 166, 15)) paper.Cut(inner, new Sheet(Hex("f6e3bd")) { Height = .4f });
        const string sound = "へっくし！";
        // The type needs its namespace here because the constant Letters of this class hides the
        // short name.
        using var letters = Artist.Letters.Outline(sound, 74, "Black", 1);
        // Subtracting the middle of the outline's bounds centres the word on the star at 330,
        // -250, whatever the shape of its glyphs.
        paper.At(330 - letters.Bounds.MidX, -250 - letters.Bounds.MidY, () => paper.Flat(letters, Hex("8c2a30")));
    }

    /// <summary>
    /// The lower edge is an arch whose ends are at 0 and whose middle is at -200, half the height
    /// of the curve's control point. The film doubles the lid and turns a copy upside down for the
    /// lower one, so its lid positions depend on these numbers.
    /// </summary>
    public static void Lid(Paper paper)
    {
        using var lid = Svg("M-560 -480 H560 V0 H505 Q0 -400 -505 0 H-560 Z");
        paper.Cut(lid, new Sheet(Hex("1b1424"), Hex("251b30")) { Height = 2, Edge = Hex("5a4468"), EdgeWidth = 1.4f });
    }

    public static void Night(Paper paper) => Everywhere(paper, () =>
    {
        // Larger than the screen on all sides, so that the edges of the sky and the hill stay out
        // of the picture.
        var whole = new SKRect(-60, -20, 1980, 1100);
        Theatre.Sky(paper, whole, 960, 430, 300, Hex("7f6a90"), Hex("1f1830"));
        foreach (var (x, y, wide) in new[] { (250f, 290f, 280f), (1640, 250, 260), (420, 470, 160) }) Scenery.Cloud(paper, x, y, wide, Hex("5b4a72"));
        foreach (var (x, y, r) in new[] { (170f, 420f, 12f), (560, 150, 12), (1380, 120, 11), (1500, 400, 15), (1780, 380, 10) })
            Scenery.HangingSpark(paper, x, y, r);
        foreach (var (x, high) in new[] { (120f, 260f), (230, 330), (1590, 240), (1700, 330), (1820, 280) })
            Theatre.Cypress(paper, x, 830, high, Hex("2c2142"));
        // Comes after the cypresses so that it covers whatever of them is below its edge.
        using var hill = Scenery.Hill(whole, 778, 26, 1.6f);
        paper.Cut(hill, new Sheet(Hex("4a3a63"), Hex("241a33")) { Height = 1.8f });
        Scenery.Vignette(paper, .35f, 0);
    });

    /// <summary>Draws the stage for all thirteen: boards, and a step for the second row.</summary>
    public static void Show(Paper paper)
    {
        Backdrop(paper, "battle/battle_statusup_bg");
        Everywhere(paper, () =>
        {
            paper.OnBothSides(() => Theatre.Curtain(paper, 190, 96, 120, 560, 4, true, .1f));
            Theatre.Boards(paper, 700, Hex("7a4c4c"));
            paper.LightPool(960, 900, 820, 130, Lighting.Lamp, .2f);
            // The front of the step starts at 735 and the top, laid over it, ends at 738, so no
            // gap shows between them. The film's second row has floors from 130 to 180, here 670
            // to 720, which is on the top.
            using (var front = Svg("M70 735 H1850 V775 Q1850 790 1835 790 H85 Q70 790 70 775 Z")) paper.Lay(front, Hex("6b3a42"), Hex("4c2834"), 1.8f, 1.8f);
            using (var top = Svg("M150 636 H1770 L1850 738 H70 Z")) paper.Lay(top, Hex("94605a"), Hex("7d4e4e"), .6f, 1.8f);
            Theatre.Swags(paper, 96);
        });
    }

    public static void Fair(Paper paper)
    {
        using var fair = new Festival { Battle = true }.Flatten();
        using var image = SKImage.FromBitmap(fair);
        paper.Canvas.DrawImage(image, screen, soft);
    }

    /// <summary>Draws a strip of torn paper with ティルネ in one of her roles.</summary>
    public static void Role(Paper paper, string style, int colour, float x)
    {
        // The index chooses the colours and must exist in Palette.Attributes; the film passes 0 to
        // 2.
        var (_, color, second) = Palette.Attributes[colour];
        // The left edge never comes further in than x - 322 and the right edge never than x + 318.
        // Strips whose middles are 640 apart therefore meet or overlap at every height.
        using var strip = Svg($"M{x - 352} -580 L{x - 330} -380 L{x - 346} -210 L{x - 322} -60 L{x - 344} 120 L{x - 326} 300 L{x - 350} 580 L{x + 318} 580 L{x + 344} 330 L{x + 322} 140 L{x + 346} -50 L{x + 324} -230 L{x + 348} -420 L{x + 326} -580 Z");
        using (var torn = strip.Grown(9)) paper.Cut(torn, new Sheet(Hex("f4ead8")) { Height = 2 });
        paper.Cut(strip, new Sheet(color.Darker(.12f)) { Height = .4f }, () =>
        {
            // Twelve rays of 15 degrees with equally wide spaces between them. They are 1100 long,
            // further than the corners of the strip.
            for (var i = 0; i < 24; i += 2)
            {
                var (from, to) = (Polar(x, -60, 1100, i * 15), Polar(x, -60, 1100, i * 15 + 15));
                using var ray = Polygon(new(x, -60), from, to);
                paper.Flat(ray, color.Darker(.24f));
            }
            using var sun = Disc(x + 40, -90, 260);
            paper.Cut(sun, new Sheet(second.Mix(Hex("f6e3b4"), .7f)) { Height = 1.6f });
            Actors.Face(paper, style, x - 10, -110, 1500, colour == 2 ? "laugh" : "smile");
        });
    }

    public static void Dragon(Paper paper)
    {
        using var whole = MonsterWork.Enemies[5].Make(false).Whole(1.06f);
        // The picture is already enlarged by 1.06, so the same factor is used to bring its height
        // 950 to 410 on the screen. Change both together.
        using var image = SKImage.FromBitmap(whole);
        // Mirrored, so that it looks at the troupe.
        paper.Mirrored(() => paper.Canvas.DrawImage(image, -90, 410 - 1.06f * 950, soft), 440);
    }

    public static void Blow(Paper paper, int colour)
    {
        using var blade = Svg("M-70 -330 C90 -180 110 190 -50 400 C10 210 20 -120 -70 -330 Z");
        paper.Cut(blade, new Sheet(Palette.Attributes[colour].Color) { Height = 1.4f });
        using var light = Svg("M-58 -270 C66 -140 82 160 -36 330 C40 170 38 -110 -58 -270 Z");
        paper.Cut(light, new Sheet(Palette.Attributes[colour].Second) { Height = .3f });
    }

    /// <summary>
    /// Lies around 300, -60, the point that the film uses as the pivot of the confetti. The
    /// remainder by 4 lets any number from 0 up choose a colour.
    /// </summary>
    public static void Scrap(Paper paper, int number)
    {
        using var scrap = Box(300 - 25, -60 - 14, 50, 28, 3);
        paper.Cut(scrap, new Sheet(new[] { Palette.Red, Palette.Blue, Palette.Green, Palette.LightGold }[number % 4]) { Height = .4f });
    }

    /// <summary>Draws the wagon's room, seen from the table.</summary>
    public static void Room(Paper paper)
    {
        // The clip is set first and so stays in screen units. Then the shift of 130 is enlarged
        // with the picture to 195, and the room covers -1440 to 1440 across, of which -1000 to
        // 1000 is kept.
        paper.Canvas.Save();
        paper.Canvas.ClipRect(new(-1000, -560, 1000, 560));
        paper.Canvas.Scale(1.5f);
        paper.Canvas.Translate(0, 130);
        Everywhere(paper, () => Rooms.Wagon(paper));
        paper.Canvas.Restore();
    }

    public static void Guest(Paper paper, string style, float x, float y, float size, string mood, bool left)
    {
        paper.Canvas.Save();
        // Heads are cut off flat at 430. The table, which the film adds later, hides the cut: its
        // edge is at about 340 where x is 430 and at about 397 where x is 790.
        paper.Canvas.ClipRect(new(-1000, -600, 1000, 430));
        Actors.Face(paper, style, x, y, size, mood, left);
        paper.Canvas.Restore();
    }

    public static void Table(Paper paper)
    {
        using var top = Oval(0, 600, 1150, 280);
        paper.Cut(top, new Sheet(Hex("c08a58"), Hex("8a5c40")) { Height = 2.2f });
        using var ring = Oval(0, 606, 1090, 252);
        paper.Line(ring, Hex("d9a872").Fade(.6f), 3);
    }

    /// <summary>
    /// Drawn from back to front: the cup covers the inner half of the handle, and the opening comes
    /// last, with the radius 170 that fits the cup's top edge.
    /// </summary>
    public static void Cup(Paper paper, bool full)
    {
        using (var saucer = Oval(0, 396, 232, 46)) paper.Cut(saucer, new Sheet(Hex("efe4d2")) { Height = 1.2f });
        using (var handle = Disc(164, 236, 62)) paper.Line(handle, Hex("e6d9c4"), 24);
        using (var cup = Svg("M-170 150 C-168 300 -120 388 -62 392 H62 C120 388 168 300 170 150 Z"))
            paper.Cut(cup, new Sheet(Hex("f6eddd"), Hex("dccbb2")) { Height = 1.4f }, () =>
            {
                using var band = Svg("M-180 222 Q0 268 180 222 V250 Q0 296 -180 250 Z");
                paper.Flat(band, Hex("b2474c"));
            });
        using (var mouth = Oval(0, 150, 170, 34)) paper.Cut(mouth, new Sheet(full ? Hex("a8562c") : Hex("cdbca4")) { Height = .3f, Edge = Hex("fff8ea") });
        if (full)
        {
            using var shine = Oval(-40, 146, 84, 11);
            paper.Flat(shine, Hex("d98a4e"));
        }
        using var spark = Spark(0, 328, 24);
        paper.Cut(spark, new Sheet(Palette.Gold) { Height = .3f });
    }

    public static void Steam(Paper paper)
    {
        for (var i = -1; i <= 1; i++)
            paper.Line(Open($"{i * 56},110 {i * 56 - 22},50 {i * 56 + 18},-20 {i * 56 - 14},-90 {i * 56 + 8},-150"), Hex("f6eee2").Fade(.72f), 9);
    }

    public static void Spotlight(Paper paper) => Backdrop(paper, "battle/battle_continue_bg");

    /// <summary>Draws 座長の席, an empty chair with a letter on it.</summary>
    public static void Chair(Paper paper)
    {
        foreach (var x in new[] { -112f, 88 })
        {
            using var leg = Box(x, 150, 24, 182, 5);
            paper.Cut(leg, new Sheet(Palette.Gold.Darker(.2f)) { Height = .8f });
        }
        // Each part hides the lower edge of the one before: the back ends at 150 and the cloth at
        // 140, both under the seat, which reaches from 118 to 184 and also covers the tops of the
        // legs.
        using (var back = Svg("M-118 150 V-190 Q-108 -318 0 -330 Q108 -318 118 -190 V150 Z")) paper.Cut(back, new Sheet(Palette.Gold) { Height = 1.6f });
        using (var cloth = Svg("M-92 140 V-180 Q-84 -286 0 -296 Q84 -286 92 -180 V140 Z")) paper.Cut(cloth, new Sheet(Hex("98383f")) { Height = .4f });
        using (var seat = Ticket(-146, 118, 292, 66, 16)) paper.Cut(seat, new Sheet(Hex("b2474c")) { Height = 1.3f });
        using (var spark = Spark(0, -150, 42)) paper.Cut(spark, new Sheet(Palette.LightGold) { Height = .5f });
        paper.At(4, 74, () =>
        {
            using var letter = Box(-78, -50, 156, 100, 5);
            paper.Cut(letter, new Sheet(Hex("f6ecd8")) { Height = 1.2f });
            paper.Line(Open("-76,-46 0,14 76,-46"), Hex("cbb692"), 4);
            using var seal = Wavy(0, 10, 17, 2, 9);
            paper.Cut(seal, new Sheet(Palette.Red) { Height = .5f });
        }, -5);
    }

    public static void Curtain(Paper paper) => Everywhere(paper, () => Theatre.Curtain(paper, 330, 290, 250, 760, 6, false, .1f));

    public static void End(Paper paper) => Everywhere(paper, () =>
    {
        Theatre.Sky(paper, new SKRect(-60, -20, 1980, 1100), 960, 440, 330, Hex("8a7396"), Hex("1f1830"));
        foreach (var (x, y, r) in new[] { (470f, 300f, 13f), (560, 180, 16), (1330, 170, 14), (1430, 330, 17) }) Scenery.HangingSpark(paper, x, y, r);
    });

    /// <summary>
    /// The crest is at 90 in the middle and the ground falls to 260 at the sides. The film places
    /// the feet of the troupe along this curve.
    /// </summary>
    public static void Hill(Paper paper)
    {
        using var hill = Svg("M-1040 260 Q0 -80 1040 260 V600 H-1040 Z");
        paper.Cut(hill, new Sheet(Hex("2c2140"), Hex("1c1428")) { Height = 1.8f });
    }

    public static void Swags(Paper paper) => Everywhere(paper, () => Theatre.Swags(paper, 130));

    /// <summary>Draws one letter of the name, cut out of the whole word.</summary>
    public static void Letter(Paper paper, int number)
    {
        const float scale = 1.22f, space = 20, gap = 62;
        // Adds up the widths and spaces before this letter. From the Q on, one space of 20 is
        // replaced by the gap of 62. For number 5 that is 1.22 × (357 + 100 + 42) = 608.78, so the
        // Q starts at about -60.
        var left = -669 + scale * (wide.Take(number).Sum(width => width + space) + (number >= Title.IndexOf('Q') ? gap - space : 0));
        paper.Canvas.Save();
        // The margins of 10 and 12 together are less than a scaled space of 24.4, so two
        // neighbouring clips don't overlap.
        paper.Canvas.ClipRect(new(left - 10, 200, left + scale * wide[number] + 12, 420));
        // The whole word is laid each time and the clip leaves one letter, so the letters fit
        // together exactly when the film sets them side by side.
        Lettering.Lay(paper, -669, 236, 100 * scale);
        paper.Canvas.Restore();
    }

    public void Dispose() => harbour.Dispose();
}
