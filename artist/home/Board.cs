/*
 * Paints the background of the missions in one pass from back to front: the room, the rabbit, the
 * framed cork, then the torn stubs under one pin. The rabbit comes before the frame, so the board
 * covers it where they meet.
 */
using MirelQuorin.Artist.Stages;
using static MirelQuorin.Artist.Shapes;
using static MirelQuorin.Artist.Stages.Scenery;
using static MirelQuorin.Artist.Tint;

namespace MirelQuorin.Artist;

/// <summary>The board of the missions, with 迷兎, who has just pinned them up and still holds a letter.</summary>
static class Board
{
    public static void Draw(Paper paper)
    {
        Rooms.Wall(paper, Hex("4a3646"), 960);
        Rooms.CeilingLamp(paper, 90, 196, 30, Hex("e9a94e"));
        paper.FloorShadow(214, 1030, 330);
        paper.At(-134, 338, () => Animals.Rabbit(paper), 0, .73f);
        using (var frame = Box(424, 128, 1484, 938, 14)) paper.Lay(frame, Hex("9a6a48"), Hex("74482f"), 2.2f, 2);
        using (var cork = Box(446, 150, 1440, 894, 6)) paper.Lay(cork, Hex("6b4d48"), Hex("57403f"), 0, 3);
        // Remains of torn-off tickets.
        foreach (var turn in new[] { 34f, 18, 2, -14, -30 })
            paper.At(540, 954, () =>
            {
                // The stub starts 12 above the turning point and ends 82 below, so the five spread
                // like a fan beneath the pin.
                using var stub = Ticket(-22, -12, 44, 94, 8);
                paper.Lay(stub, Hex("9c2f33"), 1, 1.4f);
                using var line = Ticket(-16, -6, 32, 82, 7);
                paper.Line(line, Hex("e9a0a0").Fade(.6f), 1.4f);
            }, turn);
        // Drawn after the stubs to cover the point they share.
        using var pin = Disc(540, 954, 8);
        paper.Lay(pin, Palette.LightGold, .7f, 1.4f);
        Vignette(paper, .4f, 0);
    }
}
