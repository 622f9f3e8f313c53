/*
 * Paints one event scene in two passes, Back for the room and Front for the machine, while
 * Performers places the one figure. Front derives each coordinate from Left, Top, Wide and High,
 * so changing them moves the machine with its horn and lamp; the figure and the room use fixed
 * numbers and stay put.
 */
using MirelQuorin.Artist.Stages;
using SkiaSharp;
using static MirelQuorin.Artist.Shapes;
using static MirelQuorin.Artist.Tint;

namespace MirelQuorin.Artist;

/// <summary>アケボノ特訓中: ネジカ measures the rooster with a machine with ten needles. The game draws the needles.</summary>
sealed class TrainingHall() : EventScene("アケボノ特訓中", "セリフ、一行", "7a3b52")
{
    /// <summary>Position and size of the machine's front.</summary>
    const float Left = 528, Top = 268, Wide = 700, High = 506;

    /// <summary>
    /// x 1080 lies within the machine's span, 528 to 1228, so check the overlap when moving either.
    /// </summary>
    public override IEnumerable<Performer> Performers => [new("08000010", "08", 1080, 676, .72f)];

    public override void Back(Paper paper)
    {
        Rooms.Wall(paper, Hex("51385a"), 850, 148);
        Light(paper, 290, 560, 420, Hex("f0b25e"), Hex("5a3a58"), 4);
        Theatre.Podium(paper, 290, 762, 400, Hex("9a5a4c"));
        foreach (var (x, y, r) in new[] { (470f, 206f, 13f), (70, 300, 11), (640, 176, 10) }) Scenery.HangingSpark(paper, x, y, r);
        paper.Mirrored(() => Theatre.Curtain(paper, 560, 500, 570, 660, 8, true, .26f));
    }

    public override void Front(Paper paper)
    {
        SKColor iron = Hex("4d5d72"), brass = Palette.Gold;
        // A listening horn with a lamp that shows that it is on.
        using (var neck = Tube($"{Left + 70},{Top + 20},34 {Left + 34},{Top - 56},30 {Left - 40},{Top - 70},26"))
            paper.Lay(neck, brass, brass.Darker(.2f), 1.2f, 1.7f);
        using (var horn = Closed($"^{Left - 34},{Top - 86} ^{Left - 122},{Top - 136} {Left - 138},{Top - 70} ^{Left - 122},{Top - 6} ^{Left - 34},{Top - 56}"))
            paper.Lay(horn, brass.Lighter(.16f), brass.Darker(.16f), 1.4f, 1.8f);
        using (var mouth = Oval(Left - 124, Top - 71, 15, 66)) paper.Lay(mouth, Hex("5c3c2c"), .2f, 2);
        // Drawn after the neck to cover its root, which starts 20 below Top.
        using (var body = Ticket(Left, Top, Wide, High + 60, 26)) paper.Lay(body, iron.Lighter(.08f), iron.Darker(.26f), 2.6f, 2);
        using (var plate = Ticket(Left + 20, Top + 20, Wide - 40, High - 34, 18)) paper.Lay(plate, Hex("33303f"), Hex("282433"), 0, 2, .24f);
        using (var line = Ticket(Left + 28, Top + 28, Wide - 56, High - 50, 16)) paper.Line(line, brass.Fade(.6f), 2);
        // The factors 0 and 1 pick the corners: x is 562 or 1194, y is 279 or 767, just clear of
        // the plate, which spans 288 to 760.
        foreach (var (x, y) in new[] { (0f, 0f), (1, 0), (0, 1), (1, 1) })
        {
            using var bolt = Disc(Left + 34 + x * (Wide - 68), Top + 11 + y * (High - 18), 7);
            paper.Lay(bolt, brass.Lighter(.2f), .5f, 1.2f);
        }
        paper.Glow(Left + Wide - 60, Top - 18, 70, Hex("ff8a6a"), .6f);
        using (var bulb = Disc(Left + Wide - 60, Top - 14, 22)) paper.Lay(bulb, Hex("f0705a"), Hex("c84a44"), .8f, 1.6f);
        // Drawn last, centred under the bulb, so that it hides the bulb's lower edge.
        using var socket = Box(Left + Wide - 86, Top - 6, 52, 16, 4);
        paper.Lay(socket, brass.Darker(.1f), .8f, 1.4f);
    }
}
