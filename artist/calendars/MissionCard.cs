/*
 * Draws a mission card as one archive: a background picture with nine cells, and a rig with the
 * pictures that go over it as missions are completed. Save paints the poster once into an image,
 * and the pictures for the single cells and for the whole card are all cut from that image. Corner
 * gives the place of a cell to the background and to the rig alike, so both halves of the archive
 * line up. Ground shifts its canvas by the margin and the rig's pictures shift theirs by half a
 * sheet to reach the same coordinates.
 */
using MirelQuorin.Artist.Stages;
using SkiaSharp;
using static MirelQuorin.Artist.Stages.Theatre;

namespace MirelQuorin.Artist;

/// <summary>A card with nine missions. Each completed one reveals its part of a poster.</summary>
static class MissionCard
{
    /// <summary>
    /// Three cells and two gaps are 3 * 444 + 2 * 10 = 1352 wide, which leaves 44 on either side of
    /// the 1440 wide sheet. In height they take 860, from 70 to 930. Corner starts from these 44
    /// and 70, so a change to the sizes here needs new offsets there.
    /// </summary>
    const float Wide = 444, High = 280, Gap = 10, Margin = 50, SheetWide = 1440, SheetHigh = 980;

    /// <summary>
    /// Light and Night are hex colours for the sky. The troupe is drawn in the order of the array,
    /// so the last and largest figure stands in front of the others; X is measured on the sheet.
    /// </summary>
    sealed record Card(string Title, string Light, string Night, (string Style, float X, float Size, string Mood, bool Left)[] Troupe);

    // Faces must stay clear of the gaps at x 446 and 900 and of the stamps in the upper left corners.
    static Card[] Cards =>
    [
        new("はじめの舞台", "d9a58a", "3a2844",
            [("02000010", 205, 560, "smile", false), ("03000030", 350, 520, "laugh", true),
                ("0B000030", 1130, 560, "laugh", true), ("01000010", 676, 760, "smile", false)]),
        new("旅なれた一座", "7fa8b4", "22344a",
            [("04000010", 226, 560, "bold", false), ("08000010", 1128, 540, "laugh", true), ("07000030", 676, 760, "smile", false)]),
        new("座長の顔", "b49ac4", "2c2148",
            [("06000020", 226, 560, "smile", false), ("0D000020", 1128, 550, "smile", true), ("09000010", 676, 740, "laugh", false)]),
    ];

    /// <summary>Returns the upper left corner of a cell on the sheet.</summary>
    static SKPoint Corner(int panel) => new(44 + (panel - 1) % 3 * (Wide + Gap), 70 + (panel - 1) / 3 * (High + Gap));

    /// <param name="cells">The cells' rows in the game's table.</param>
    public static void Save(string folder, int number, List<Dictionary<string, string>> cells)
    {
        // Cards are counted from 1, and a number without an entry in Cards fails here, before an
        // archive is opened.
        var card = Cards[number - 1];
        using var archive = new DrawnArchive($"{folder}/files/50/mission/panelmission_{number}.aba");
        using (var picture = Ground(card, cells)) archive.Add($"panelmission_bg_{number}", picture);

        // The callbacks given to the rig draw from this image, so it has to live until the rig is
        // saved. The using declarations end in reverse order: rig, image, bitmap and then the
        // archive.
        using var drawn = Bitmaps.Draw((int)SheetWide, (int)SheetHigh, paper => Poster(paper, card));
        using var poster = SKImage.FromBitmap(drawn);
        // The origin of the rig is the middle of the sheet.
        using var rig = new EffectRig(1500, .8f);
        // Moves the origin from the middle of the sheet to its upper left corner for one drawing.
        // The callback can then use sheet coordinates: panel 5 gets 498, 360.
        void At(Paper paper, int panel, Action<SKPoint> draw)
        {
            paper.Canvas.Save();
            paper.Canvas.Translate(-SheetWide / 2, -SheetHigh / 2);
            draw(Corner(panel));
            paper.Canvas.Restore();
        }
        for (var panel = 1; panel <= 9; panel++)
        {
            // A for loop has a single variable for all its rounds. Without this copy, a callback
            // that runs after the loop would see 10 and draw in a fourth row.
            var n = panel;
            rig.Choice("mission_clear" + n, "root", [("mission_clear", paper => At(paper, n, at => Part(paper, poster, at)))]);
        }
        // The complete poster has no gaps.
        rig.Choice("whole", "root", [("whole", paper => At(paper, 1, at =>
        {
            // The shape reaches 3 beyond the nine cells on all sides: it starts at 41, 67 and
            // measures 1358 × 866, so it covers the edges of the single parts.
            using var sheet = Shapes.Ticket(at.X - 3, at.Y - 3, 3 * Wide + 2 * Gap + 6, 3 * High + 2 * Gap + 6, 14);
            paper.Cut(sheet, new Sheet(Palette.Ink) { Height = .8f, EdgeWidth = 1.8f }, () => paper.Canvas.DrawImage(poster, 0, 0, new SKSamplingOptions()));
        }))]);
        rig.Bone("fresh");
        // The nine pictures share one choice, unlike the parts above, which have a choice each.
        // The parameter of Select is new for each panel and needs no copy. The cast gives the
        // lambda a type, which a tuple can't infer.
        rig.Choice("clear_mission", "fresh", Enumerable.Range(1, 9).Select(panel => ("clear_mission_" + panel, (Action<Paper>)(paper => At(paper, panel, at =>
        {
            // The frame is 9 wide and so stays within the gap of 10 between cells. Taking out the
            // inner shape leaves the revealed part visible.
            using var outer = Shapes.Ticket(at.X - 9, at.Y - 9, Wide + 18, High + 18, 15);
            using var inner = Shapes.Ticket(at.X, at.Y, Wide, High, 14);
            using var frame = outer.Without(inner);
            paper.Cut(frame, new Sheet(Palette.LightGold) { Height = 1 });
            Numbers.Word(paper, "達成！", at.X + Wide / 2, at.Y + High - 60, 58, Tint.Hex("fff0c8"), Tint.Hex("8a2f35"), 9);
        })))));
        // The keys of this clip end at 1.2, the same figure as in its heading, with clear_mission
        // still at 1. The second clip puts it at 0 from the start.
        rig.Clip($"[update 1.2]");
        rig.Clip($"clear_mission.a 0:0 .1:1 1:1 1.2:1");
        rig.Clip($"fresh.y 0:-26 .2:0b 1.2:0");
        rig.Clip($"[noupdate .1]");
        rig.Clip($"clear_mission.a 0:0");
        rig.Save(archive, $"panelmission_{number}_SkeletonData");
    }

    static SKBitmap Ground(Card card, List<Dictionary<string, string>> cells) =>
        Bitmaps.Draw((int)(SheetWide + 2 * Margin), (int)(SheetHigh + 2 * Margin), paper =>
    {
        // From here on the sheet's corner is 0, 0, as Corner expects. The margin leaves room for
        // the title plate, which begins at -46, only 4 below the top edge of the bitmap.
        paper.Canvas.Translate(Margin, Margin);
        using (var sheet = Shapes.Ticket(0, 0, SheetWide, SheetHigh, 26)) paper.Cut(sheet, new Sheet(Palette.Cream) { Height = 3 });
        using (var line = Shapes.Ticket(11, 11, SheetWide - 22, SheetHigh - 22, 26)) paper.Line(line, Palette.Gold.Fade(.7f), 2);
        foreach (var cell in cells) Cell(paper, cell);
        using (var plate = Shapes.Ticket(SheetWide / 2 - 258, -46, 516, 92, 14)) paper.Cut(plate, new Sheet(Tint.Hex("7a4645")) { Height = 1.6f });
        using (var line = Shapes.Ticket(SheetWide / 2 - 250, -38, 500, 76, 14)) paper.Line(line, Palette.LightGold.Fade(.75f), 1.8f);
        Letters.Write(paper.Canvas, card.Title, SheetWide / 2, 18, 48, Tint.Hex("fff4dc"), "ExtraBold", .5f, 4);
    });

    static void Cell(Paper paper, Dictionary<string, string> row)
    {
        var panel = int.Parse(row["panel_id"]);
        var at = Corner(panel);
        var last = panel == 9;
        // A cell with a link keeps more room at its bottom: its text is written at 184 below the
        // corner, against 24 + 196 = 220 without one. The ninth cell counts as having no link,
        // whatever its row says.
        var leads = row["link_type_id"] != "0" && !last;
        using (var cell = Shapes.Ticket(at.X, at.Y, Wide, High, 14))
            paper.Cut(cell, new Sheet(last ? Tint.Hex("f0cf92") : Tint.Hex("44343d")) { Height = .6f });
        using (var line = Shapes.Ticket(at.X + 9, at.Y + 9, Wide - 18, High - 18, 14))
            paper.Line(line, last ? Palette.Gold : Tint.Hex("8d7672").Fade(.5f), 1.8f);
        var (middle, y) = (at.X + Wide / 2, at.Y + (leads ? 0 : 24));
        using (var round = Shapes.Disc(middle, y + 82, 64))
            paper.Cut(round, new Sheet(last ? Tint.Hex("fbe9c4") : Tint.Hex("574650")) { Height = .4f, EdgeWidth = 1.2f });
        // Only the first reward is shown. From "a×1500,b×2" come "a" and "1500"; without a × there
        // is no number to write.
        var reward = row["rewards"].Split(',')[0].Split('×');
        if (Rewards.Shown(reward[0].Trim()) is { } thing) thing.Draw(new Cutter(paper, middle - 56, y + 26, 112));
        if (reward.Length > 1)
            Numbers.Word(paper, $"×{int.Parse(reward[1]):#,0}", middle + 74, y + 126, 30, Tint.Hex("fff6e6"), Tint.Hex("2d1d30"), 4);
        var text = Placeholders.Fill(row["text"], row.GetValueOrDefault);
        // Text wider than 404 at size 32 is scaled down to fit: a width of 505 gives 32 * 404 /
        // 505 = 25.6. Shorter text keeps 32, and so does a width of 0, because the division then
        // gives infinity.
        var size = Math.Min(32, 32 * (Wide - 40) / Letters.Width(text, 32));
        Letters.Write(paper.Canvas, text, middle, y + (leads ? 184 : 196), size, last ? Palette.Ink : Tint.Hex("f3e9dc"), "Bold", .5f);
    }

    /// <summary>Draws the poster that the complete card shows.</summary>
    static void Poster(Paper paper, Card card)
    {
        // The scene reaches 40 beyond the sheet so that the edges of its layers stay out of sight.
        // It is built from back to front, with the curtains and swags over the troupe.
        var whole = new SKRect(-40, -40, SheetWide + 40, SheetHigh + 40);
        Sky(paper, whole, 690, 410, 250, Tint.Hex(card.Light), Tint.Hex(card.Night));
        using (var hill = Scenery.Hill(whole, 730, 20, 1.4f)) paper.Lay(hill, Tint.Hex(card.Night).Lighter(.12f), 1.2f, 1.8f);
        Boards(paper, 800, Tint.Hex("6a4544"), SheetHigh + 20);
        foreach (var (style, x, size, mood, left) in card.Troupe) Actors.Stand(paper, style, x, 930, size, mood, left);
        paper.OnBothSides(() => Curtain(paper, 190, 100, 130, 620, 5, true), SheetWide / 2);
        Swags(paper);
    }

    static void Part(Paper paper, SKImage poster, SKPoint at)
    {
        // The whole poster is drawn at the sheet's origin and the cell's outline picks the part:
        // panel 5 shows x 498 to 942 and y 360 to 640.
        using var cell = Shapes.Ticket(at.X, at.Y, Wide, High, 14);
        paper.Cut(cell, new Sheet(Palette.Ink) { Height = .5f, EdgeWidth = 1.4f }, () => paper.Canvas.DrawImage(poster, 0, 0, new SKSamplingOptions()));
        using (var disc = Shapes.Wavy(at.X + 44, at.Y + 46, 36, 2.4f, 18)) paper.Cut(disc, new Sheet(Tint.Hex("b23b40")) { Height = 1 });
        using (var ring = Shapes.Disc(at.X + 44, at.Y + 46, 28)) paper.Line(ring, Tint.Hex("f3c9b4"), 2);
        // With a size of 36 the tick has its middle at 26 + 18 = 44 and 28 + 18 = 46, the centre
        // of the stamp.
        Icons.Flat(paper, "check", at.X + 26, at.Y + 28, 36, Tint.Hex("fff4dc"));
    }
}
