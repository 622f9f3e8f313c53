/*
 * Paints the editor's rehearsal stage as a single layer. Draw works from back to front: wall,
 * floor boards, tape marks, threads, side curtains and at last the front with its ruler. Threads
 * and ruler both measure from the middle of the stage with the same Step, so a number on the ruler
 * stands below its thread. Sizes and margins come from the base class.
 */
using MirelQuorin.Artist.Stages;
using SkiaSharp;
using static MirelQuorin.Artist.Shapes;
using static MirelQuorin.Artist.Tint;

namespace MirelQuorin.Artist;

/// <summary>
/// An empty rehearsal stage as large as the real one: a bare wall with threads every 160 pixels, tape on the boards, and a ruler at the front.
/// </summary>
sealed class RehearsalBoards : PaintedStage
{
    const float Floor = 771, Edge = 940, Rule = 1010, Step = 160, MiddleX = Width / 2, MiddleY = Height / 2;

    static readonly SKColor wall = Hex("413241"), wood = Hex("5d3c40"), thread = Palette.Wheat, gold = Palette.Gold;

    public override IEnumerable<StageLayer> CreateLayers()
    {
        yield return new("all", 0, Draw);
    }

    static void Draw(Paper paper)
    {
        using (var back = Box(Whole.Left, Whole.Top, Whole.Width, Whole.Height)) paper.Fill(back, new Sheet(wall.Darker(.16f), wall.Darker(.02f)));
        Theatre.Boards(paper, Floor, wood, Edge);
        Tape(paper, 720, 884, Hex("d8474a"));
        Tape(paper, 1140, 884, Hex("e6bf78"));
        Tape(paper, 1560, 884, Hex("4479bd"));
        Threads(paper);
        paper.OnBothSides(() => Theatre.Curtain(paper, 116, 104, 96, 640, 5, false, .22f));
        Front(paper);
    }

    static void Threads(Paper paper)
    {
        // Six threads to either side of the middle, which is gold. The vertical one is drawn
        // before the height is checked, so skipping a horizontal one never loses it.
        for (var i = -6; i <= 6; i++)
        {
            using var down = Open((MiddleX + i * Step, 0), (MiddleX + i * Step, Edge));
            paper.Line(down, i == 0 ? gold.Fade(.5f) : thread.Fade(.1f), i == 0 ? 2 : 1.6f);
            var y = MiddleY + i * Step;
            // Horizontal threads stay on the wall, with 0 and Floor themselves still allowed; the
            // vertical ones go on across the boards to Edge.
            if (y is < 0 or > Floor) continue;
            using var across = Open((-SideMargin, y), (Width + SideMargin, y));
            paper.Line(across, i == 0 ? gold.Fade(.5f) : thread.Fade(.1f), i == 0 ? 2 : 1.6f);
        }
    }

    /// <summary>Marks the position of a figure.</summary>
    static void Tape(Paper paper, float x, float y, SKColor color)
    {
        // Two strips make a cross. Each box is centred on 0, 0, so it turns around its own middle
        // once the canvas has moved there. Without the restore, the second turn would add to the
        // first.
        foreach (var turn in new[] { 24f, -24 })
        {
            paper.Canvas.Save();
            paper.Canvas.Translate(x, y);
            paper.Canvas.RotateDegrees(turn);
            using var strip = Box(-42, -8, 84, 16, 1);
            paper.Cut(strip, new Sheet(color) { Height = .3f, EdgeWidth = 1.2f });
            paper.Canvas.Restore();
        }
    }

    static void Front(Paper paper)
    {
        using (var edge = Box(Whole.Left, Edge, Whole.Width, 90)) paper.Cut(edge, new Sheet(Hex("6b3a3d"), Hex("55303a")) { Height = 1 });
        using (var line = Open((-SideMargin, Edge + 10), (Width + SideMargin, Edge + 10))) paper.Line(line, gold.Fade(.7f), 2);
        using (var rule = Box(Whole.Left, Rule, Whole.Width, 100)) paper.Cut(rule, new Sheet(Hex("2a1f2b"), Hex("221923")) { Height = 1 });
        // Marks come every 40, a quarter of Step, and every fourth is long. The range of 24 gives
        // 960 to each side, the same as the six threads.
        for (var i = -24; i <= 24; i++)
        {
            var (x, long_) = (MiddleX + i * Step / 4, i % 4 == 0);
            using var mark = Open((x, Rule + 2), (x, Rule + (long_ ? 20 : 11)));
            paper.Line(mark, thread.Fade(long_ ? .7f : .4f), 1.8f);
            // The two outermost marks stay without a number.
            if (!long_ || i == -24 || i == 24) continue;
            // Only multiples of 4 get here, so the whole division is exact: i = -8 gives -2 * 160
            // = -320. The hyphen is then replaced with a real minus sign.
            var text = $"{i / 4 * (int)Step}".Replace('-', '−');
            using var letters = Letters.Outline(text, 26, "SemiBold");
            // Subtracting the middle of the outline's bounds centres the text on its mark, with
            // the minus sign counted as part of it.
            using var placed = letters.Placed(x - letters.Bounds.MidX, Rule + 43 - letters.Bounds.MidY);
            paper.Flat(placed, i == 0 ? gold : thread.Fade(.85f));
        }
    }
}
