/*
 * Turns the sections of guide.txt into rigs, one for each section, and adds a separate rig for a
 * pointing arrow. Save groups the text lines by section; Pages then builds the panel, face, text
 * and spark of one section and writes a clip for each page that picks face and text by name. The
 * section "opening" also gets a hanging board with scenes from GuidePictures, and "battle" a
 * smaller panel with a portrait card. Pointer draws from its own tip, so both the arrow's rig and
 * a painted scene can use it.
 */
using SkiaSharp;

namespace MirelQuorin.Artist;

/// <summary>The pages on which ティルネ explains the game: "sequence_1" and so on, described in guide.txt.</summary>
static class Guide
{
    const float Wide = 1120, High = 250;

    /// <summary>Height of the middle of the painted boards above the text panel.</summary>
    const float Board = -510;

    public static void Save(DrawnArchive archive)
    {
        var part = "";
        var pages = new Dictionary<string, List<string[]>>();
        foreach (var line in Sources.Text("effects/guide.txt")
            .Split('\n', StringSplitOptions.RemoveEmptyEntries | StringSplitOptions.TrimEntries))
        {
            if (line[0] == '#') continue;
            // A header makes its section the current one with a new list, so a repeated header
            // replaces the earlier pages, and a page line above the first header fails because no
            // list exists yet. The fields of a page are its id, the mood of the face and two lines
            // of text.
            if (line[0] == '[') pages[part = line.Trim('[', ']')] = [];
            else pages[part].Add(line.Split('|', StringSplitOptions.TrimEntries));
        }
        foreach (var (name, list) in pages) Pages(archive, "guide_" + name, list);
        Arrow(archive);
    }

    /// <summary>Between scenes she stands in the middle of the stage, during a fight in the corner that has no skill buttons.</summary>
    static void Pages(DrawnArchive archive, string name, List<string[]> pages)
    {
        var corner = name == "guide_battle";
        var (wide, high, textX, textY) = corner ? (846f, 234f, -172f, -26f) : (Wide, High, -186f, -16f);
        var boards = name == "guide_opening";
        // The ropes of the board reach up to -510 - 270 - 150 = -930, so the area needs more than
        // 930 on that side of 0; half of 1900 is 950.
        using var rig = new EffectRig(boards ? 1900 : 1300);
        if (boards)
        {
            // The pivot is at -1050, above the upper ends of the ropes, so board.r swings the
            // board like a pendulum instead of turning it on the spot.
            rig.Bone("board", 0, Board - GuidePictures.High);
            rig.Part("frame", paper => paper.At(0, Board, () => GuidePictures.Frame(paper)), 0, Board, "board", rim: true);
            rig.Bone("scene", 0, Board, "board");
            rig.Choice("scene", "scene", GuidePictures.All().Select(picture =>
                (picture.Page, (Action<Paper>)(paper => paper.At(0, Board, () => picture.Draw(paper))))));
        }
        rig.Part("panel", paper =>
        {
            using var sheet = Shapes.Ticket(-wide / 2, -high / 2, wide, high, 26);
            paper.Cut(sheet, new Sheet(Palette.Cream) { Height = 2.6f, Edge = Palette.Cream.Lighter(.7f) });
            using var line = Shapes.Ticket(-wide / 2 + 11, -high / 2 + 11, wide - 22, high - 22, 26);
            paper.Line(line, Palette.Gold.Fade(.75f), 2);
            if (!corner) return;
            using var card = Card(6);
            paper.Cut(card, new Sheet(Palette.Gold) { Height = .8f });
        }, rim: true);
        // The pivot lies near the lower edge of the panel, so face.sy stretches the bust upward
        // while its cut edge hardly moves.
        rig.Bone("face", -390, 120, "panel");
        rig.Choice("face", "face", pages.Select(page => page[1]).Distinct().Select(mood => (mood, (Action<Paper>)(paper =>
        {
            paper.Canvas.Save();
            if (corner)
            {
                using var card = Card(0);
                paper.Canvas.ClipPath(card, antialias: true);
                paper.Canvas.DrawColor(Tint.Hex("b2474c"));
                Actors.Face(paper, "01000010", -290, 6, 470, mood);
            }
            else
            {
                // The bust is cut off at the edge of the panel.
                paper.Canvas.ClipRect(new SKRect(-700, -400, 700, High / 2 - 12));
                Actors.Face(paper, "01000010", -436, -64, 660, mood);
            }
            paper.Canvas.Restore();
        }))));
        rig.Bone("text", 0, 0, "panel");
        rig.Choice("text", "text", pages.Select(page => (page[0], (Action<Paper>)(paper =>
        {
            // Two lines are drawn, from fields 2 and 3, so a page with fewer than four fields
            // fails here.
            for (var i = 0; i < 2; i++) Letters.Write(paper.Canvas, page[2 + i], textX, textY + i * 62, 38, Palette.OnCream, "Medium");
        }))));
        var (sparkX, sparkY) = (wide / 2 - 55, high / 2 - 42);
        rig.Part("spark", paper =>
        {
            using var spark = Shapes.Spark(sparkX, sparkY, 19);
            paper.Cut(spark, new Sheet(Tint.Hex("b57a35")) { Height = .4f, Grain = .3f });
        }, sparkX, sparkY, "panel");

        for (var i = 0; i < pages.Count; i++)
        {
            rig.Clip($"[sequence_{pages[i][0]} 1.6]");
            rig.Clip($"face.pic 0:{pages[i][1]}");
            rig.Clip($"text.pic 0:{pages[i][0]}");
            if (boards)
            {
                rig.Clip($"scene.pic 0:{pages[i][0]}");
                if (i == 0) rig.Clip($"board.y 0:-760 .45:0o 1.6:0");
                // Later pages start tilted by 1.1, which makes the board swing at a change of
                // scene; the first starts level, as it is still coming down. Both are back at 0
                // when the clip ends.
                rig.Clip($"board.r 0:{(i == 0 ? 0 : 1.1f)} .4:-.7 .8:.4 1.2:-.15 1.6:0");
            }
            // The panel itself moves on the first page only.
            if (i == 0) rig.Clip($"panel.y 0:60 .27:0b 1.6:0");
            if (!corner) rig.Clip($"face.sy 0:.97 .12:1.012o .26:1 1.6:1");
            rig.Clip($"text.x 0:14 .16:0o 1.6:0");
            rig.Clip($"spark.y 0:0 .4:-6 .8:0 1.2:-6 1.6:0");
            // This looks for a whole field equal to "cue", at any place in the line, not for a
            // text that contains it.
            rig.Clip($"spark.a 0:{(pages[i].Contains("cue") ? 0 : 1)}");
        }
        rig.Save(archive, name);
    }

    static SKPath Card(float edge) => Shapes.Ticket(-398 - edge, -94 - edge, 196 + 2 * edge, 188 + 2 * edge, 14);

    /// <summary>Somebody in the front row holds up an arrow. Its tip is the effect's position.</summary>
    static void Arrow(DrawnArchive archive)
    {
        using var rig = new EffectRig(420);
        rig.Part("arrow", Pointer, rim: true);
        rig.Clip($"[point .8]");
        rig.Clip($"arrow.y 0:0 .4:8 .8:0");
        rig.Clip($"[drop .15]");
        rig.Clip($"arrow.y 0:0 .15:190i");
        rig.Save(archive, "guide_arrow");
    }

    /// <summary>
    /// The arm comes first, the arrow over it and the toes last, so that the stem seems to be
    /// gripped.
    /// </summary>
    public static void Pointer(Paper paper)
    {
        using (var arm = Shapes.Box(-36, 82, 72, 130, 30)) paper.Cut(arm, new Sheet(Tint.Hex("e3cfae")) { Height = .9f });
        using (var arrow = Shapes.Polygon(new(0, 0), new(62, 48), new(31, 48), new(31, 96), new(-31, 96), new(-31, 48), new(-62, 48)))
        {
            using var rim = arrow.Grown(6);
            paper.Cut(rim, new Sheet(Palette.Ivory) { Height = 1.4f });
            paper.Cut(arrow, new Sheet(Palette.Red) { Height = .3f });
        }
        // The toes hold the stem.
        for (var i = -1; i <= 1; i++)
        {
            using var toe = Shapes.Oval(i * 22, 92, 13, 17);
            paper.Cut(toe, new Sheet(Tint.Hex("ead9bb")) { Height = .5f });
        }
    }
}
