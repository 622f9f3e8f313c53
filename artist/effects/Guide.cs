using SkiaSharp;

namespace MirelQuorin.Artist;

/// <summary>The pages on which ティルネ explains the game: "sequence_1" and on, as guide.txt tells.</summary>
static class Guide
{
    const float Wide = 1120, High = 250;

    public static void Save(Archive archive)
    {
        var part = "";
        var pages = new Dictionary<string, List<string[]>>();
        foreach (var line in Sources.Text("effects/guide.txt")
            .Split('\n', StringSplitOptions.RemoveEmptyEntries | StringSplitOptions.TrimEntries))
        {
            if (line[0] == '#') continue;
            if (line[0] == '[') pages[part = line.Trim('[', ']')] = [];
            else pages[part].Add(line.Split('|', StringSplitOptions.TrimEntries));
        }
        foreach (var (name, list) in pages) Pages(archive, "guide_" + name, list);
    }

    static void Pages(Archive archive, string name, List<string[]> pages)
    {
        using var rig = new EffectRig(1300);
        rig.Part("panel", paper =>
        {
            using var sheet = Shapes.Ticket(-Wide / 2, -High / 2, Wide, High, 26);
            paper.Cut(sheet, new Sheet(Palette.Cream) { Height = 2.6f, Edge = Palette.Cream.Lighter(.7f) });
            using var line = Shapes.Ticket(-Wide / 2 + 11, -High / 2 + 11, Wide - 22, High - 22, 26);
            paper.Line(line, Palette.Gold.Fade(.75f), 2);
        }, rim: true);
        rig.Bone("face", -390, 120, "panel");
        rig.Choice("face", "face", pages.Select(page => page[1]).Distinct().Select(mood => (mood, (Action<Paper>)(paper =>
        {
            // The panel's edge cuts the bust off.
            paper.Canvas.Save();
            paper.Canvas.ClipRect(new SKRect(-700, -400, 700, High / 2 - 12));
            Actors.Face(paper, "01000010", -436, -64, 660, mood);
            paper.Canvas.Restore();
        }))));
        rig.Bone("text", 0, 0, "panel");
        rig.Choice("text", "text", pages.Select(page => (page[0], (Action<Paper>)(paper =>
        {
            for (var i = 0; i < 2; i++) Letters.Write(paper.Canvas, page[2 + i], -186, -16 + i * 62, 38, Tint.Hex("3a2b30"), "Medium");
        }))));
        rig.Part("spark", paper =>
        {
            using var spark = Shapes.Spark(505, 76, 19);
            paper.Cut(spark, new Sheet(Tint.Hex("b57a35")) { Height = .4f, Grain = .3f });
        }, 505, 76, "panel");

        for (var i = 0; i < pages.Count; i++)
        {
            rig.Clip($"[sequence_{pages[i][0]} 1.6]");
            rig.Clip($"face.pic 0:{pages[i][1]}");
            rig.Clip($"text.pic 0:{pages[i][0]}");
            // The first page falls into place, on the others only the speaker moves.
            if (i == 0) rig.Clip($"panel.y 0:60 .27:0b 1.6:0");
            rig.Clip($"face.sy 0:.97 .12:1.012o .26:1 1.6:1");
            rig.Clip($"text.x 0:14 .16:0o 1.6:0");
            rig.Clip($"spark.y 0:0 .4:-6 .8:0 1.2:-6 1.6:0");
        }
        rig.Save(archive, name);
    }
}
