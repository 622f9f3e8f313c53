/*
 * Paints a desk front with five panels, then the top, three books and a bell. Draw first shifts
 * the canvas down by Room, so things on the desk may use negative y.
 */
using static MirelQuorin.Artist.Shapes;
using static MirelQuorin.Artist.Tint;

namespace MirelQuorin.Artist;

/// <summary>The help desk of シオルナ, with its bell.</summary>
static class Desk
{
    /// <summary>Space for the things on the desk.</summary>
    const int Room = 44;
    /// <summary>
    /// HomeWork takes this as the height of the picture; it includes Room, because the shift in
    /// Draw would otherwise push the foot of the desk out.
    /// </summary>
    public const int Height = 300 + Room;

    public static void Draw(Paper paper)
    {
        paper.Canvas.Translate(0, Room);
        using (var front = Box(-10, 92, 700, 230)) paper.Lay(front, Hex("8a5a4c"), Hex("6d4238"), 1.4f, 1.8f);
        for (var i = 0; i < 5; i++)
        {
            using var panel = Ticket(16 + i * 136, 124, 120, 200, 14);
            paper.Line(panel, Hex("c48f7f").Fade(.5f), 2.4f);
        }
        using (var top = Box(-10, 62, 716, 34, 3)) paper.Lay(top, Hex("c58a52"), Hex("a56c3c"), 1.6f, 1.8f);
        // The books are 26 high and 26 apart, listed from the lowest up, so they touch without a
        // gap.
        foreach (var (x, y, width, color) in new[] { (18f, 36f, 176f, "3f6aa5"), (34, 10, 160, "9c3038"), (20, -16, 168, "3f7c58") })
        {
            using var book = Box(x, y + 2, width, 26, 3);
            paper.Lay(book, Hex(color), .9f, 1.4f);
            using var pages = Box(x + width - 30, y + 6, 26, 18);
            paper.Lay(pages, Hex("efe4d2"), 0, 1);
        }
        using (var foot = Box(446, 50, 124, 14, 6)) paper.Lay(foot, Hex("8a5a34"), .8f, 1.4f);
        using (var bell = Svg("M456 52 Q456 -2 508 -2 Q560 -2 560 52 Z")) paper.Lay(bell, Palette.LightGold, Hex("c58a3c"), 1, 1.8f);
        using var knob = Disc(508, -2, 10);
        paper.Lay(knob, Hex("f6dcae"), .5f, 1.3f);
    }
}
