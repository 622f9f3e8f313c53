using SkiaSharp;
using MirelQuorin.Artist.Stages;
using static MirelQuorin.Artist.Shapes;
using static MirelQuorin.Artist.Tint;

namespace MirelQuorin.Artist;

/// <summary>The rooms in which Styles are looked after.</summary>
static class DressingRooms
{
    static readonly SKColor gold = Palette.Gold;

    /// <summary>Draws the wall of the dressing room. The mirror is a picture of its own.</summary>
    public static void Wall(Paper paper)
    {
        Rooms.Wall(paper, Hex("54394c"), 900, 120);
        paper.Glow(600, 480, 760, Hex("ffb860"), .16f);
        // Beside the mirror, where the list doesn't cover the floor.
        paper.Canvas.Save();
        paper.Canvas.Translate(500, 0);
        BehindTheScenes.Baggage(paper);
        paper.Canvas.Restore();
        Scenery.Vignette(paper, .42f, 0);
    }

    /// <summary>Draws the troupe's stage from the front row: the moon behind the middle, boards, and the strip for the footlights.</summary>
    public static void Stage(Paper paper)
    {
        const float x = 668, y = 420;
        var sheet = new SKRect(-80, -20, 2000, 1100);
        using (var back = Box(-80, -20, 2080, 1120)) paper.Fill(back, Hex("7a5a80"), Hex("6a4c70"));
        paper.Glow(x, y, 700, Hex("ffdca8"), .4f);
        using (var moon = Disc(x, y, 282)) paper.Lay(moon, Hex("f3deb0"), Hex("e9c88e"), 1.8f, 2);
        var color = Hex("5c4262");
        for (var i = 0; i < 3; i++)
        {
            using var hole = Scenery.Opening(sheet, x, y, 620 + i * 150, 440 + i * 110, .04f, 71 + i);
            var tone = color.Mix(Hex("2a1c30"), .3f + i * .3f);
            paper.DropShadow(hole, 5, 13, .4f);
            paper.Fill(hole, tone.Lighter(.02f), tone.Darker(.1f));
            paper.Rim(hole, tone.Lighter(.2f), 1.5f);
        }
        foreach (var (hangs, at, r) in new[] { (272f, 246f, 13f), (368, 330, 9), (998, 212, 12), (1086, 150, 9) })
            Scenery.HangingSpark(paper, hangs, at, r);
        Theatre.Boards(paper, 764, Hex("6c4547"));
        paper.Mirrored(() => Theatre.Curtain(paper, 600, 596, 604, 560, 7, false, .3f));
        Theatre.Curtain(paper, 30, 20, 34, 560, 2, false, .3f);
        Theatre.Front(paper, 946);
        Scenery.Vignette(paper, .3f, 0);
    }

    /// <summary>Draws the inside of 月見号 for visits. The visited character stands in front of the round window.</summary>
    public static void Visit(Paper paper)
    {
        const float x = 452, y = 450;
        Rooms.Wall(paper, Hex("744650"), 900, 120);
        using (var frame = Disc(x, y, 330)) paper.Lay(frame, Hex("b07a50"), Hex("8a5a3e"), 1.8f, 2);
        using (var sky = Disc(x, y, 292))
            paper.Cut(sky, new Sheet(Hex("4a4468"), Hex("7d5c7c")) { Height = 0, EdgeWidth = 4, Edge = Hex("2a1c2c") }, () =>
            {
                paper.Glow(x + 20, y - 30, 380, Hex("ffdca8"), .45f);
                using (var moon = Disc(x + 20, y - 30, 190)) paper.Lay(moon, Hex("f0dfb8"), Hex("e6c894"), 1.6f, 2);
                using var hill = Scenery.Hill(new(x - 320, 0, x + 320, 900), y + 190, 14, 1);
                paper.Lay(hill, Hex("4a3550"), 1, 1.5f);
                foreach (var (dx, high) in new[] { (-250f, 170f), (-206, 120), (214, 150), (254, 190) })
                    Theatre.Cypress(paper, x + dx, y + 216, high, Hex("3f2d48"));
            });
        Theatre.Curtain(paper, 96, 40, 80, 620, 3, true, .04f);
        Rooms.CeilingLamp(paper, 838, 214, 30, Hex("e9a94e"));
        Scenery.Vignette(paper, .36f, 0);
    }

    /// <summary>Draws the prop room: a rail for the tags, and boxes below it.</summary>
    public static void Props(Paper paper)
    {
        Rooms.Wall(paper, Hex("46404f"), 900, 148);
        foreach (var (x, w, h) in new[] { (60f, 210f, 130f), (300, 150, 96), (480, 190, 120), (720, 240, 140) })
        {
            paper.FloorShadow(x + w / 2, 1040, w * 1.1f);
            using var box = Box(x, 1040 - h, w, h, 4);
            paper.Lay(box, Hex("5f4346"), Hex("48323a"), 1.5f, 1.7f);
            using var slat = Box(x, 1040 - h * .86f, w, h * .16f);
            paper.Lay(slat, Hex("7f5c54"), .5f, 1.3f);
        }
        using (var rail = Box(-20, 146, 1044, 16, 7)) paper.Lay(rail, gold, Hex("a8743c"), 1.4f, 1.6f);
        Scenery.Vignette(paper, .46f, 0);
    }
}
