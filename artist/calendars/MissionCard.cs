using SkiaSharp;

namespace MirelQuorin.Artist;

/// <summary>A card with nine missions: its picture with their words, and the rig that stamps what is done.</summary>
static class MissionCard
{
    const float Wide = 352, High = 226, Gap = 14;
    static readonly (string Title, string Color, string Star)[] cards =
        [("はじめの舞台", "98383f", "01000010"), ("旅なれた一座", "3f6f78", "07000030"), ("座長の顔", "6a4a7c", "09000010")];

    static SKPoint Cell(int panel) => new((panel - 1) % 3 * (Wide + Gap) - Wide - Gap, (panel - 1) / 3 * (High + Gap) - High - Gap + 56);

    public static void Save(string folder, int card)
    {
        using var archive = new Archive($"{folder}/files/50/mission/panelmission_{card}.aba");
        using (var picture = Ground(card)) archive.AddOpaque($"panelmission_bg_{card}", picture);

        using var rig = new EffectRig(1300);
        var stamp = rig.Choice("mission_clear1", "root", [("mission_clear", paper => Stamp(paper, Cell(1)))]);
        for (var panel = 2; panel <= 9; panel++)
            rig.Like("mission_clear" + panel, "root", stamp, Cell(panel).X - Cell(1).X, Cell(panel).Y - Cell(1).Y);
        rig.Bone("fresh");
        rig.Choice("clear_mission", "fresh", Enumerable.Range(1, 9).Select(panel => ("clear_mission_" + panel, (Action<Paper>)(paper =>
        {
            var at = Cell(panel);
            using var outer = Shapes.Ticket(at.X - Wide / 2 - 9, at.Y - High / 2 - 9, Wide + 18, High + 18, 15);
            using var inner = Shapes.Ticket(at.X - Wide / 2, at.Y - High / 2, Wide, High, 14);
            using var frame = outer.Without(inner);
            paper.Cut(frame, new Sheet(Palette.LightGold) { Height = 1 });
            Numbers.Word(paper, "達成！", at.X - 44, at.Y - 30, 58, Tint.Hex("fff0c8"), Tint.Hex("8a2f35"), 9);
        }))));
        rig.Clip($"[update 1.2]");
        rig.Clip($"clear_mission.a 0:0 .1:1 1:1 1.2:1");
        rig.Clip($"fresh.y 0:-26 .2:0b 1.2:0");
        rig.Clip($"[noupdate .1]");
        rig.Clip($"clear_mission.a 0:0");
        rig.Save(archive, $"panelmission_{card}_SkeletonData");
    }

    public static SKBitmap Ground(int card) => Picture.Draw(1180, 880, paper =>
    {
        paper.Canvas.Translate(590, 440);
        var (title, color, star) = cards[card - 1];
        using (var sheet = Shapes.Box(-594, -444, 1188, 888)) paper.Fill(sheet, Palette.Cream);
        using (var line = Shapes.Ticket(-579, -429, 1158, 858, 26)) paper.Line(line, Palette.Gold.Fade(.7f), 2);
        using (var plate = Shapes.Ticket(-250, -418, 500, 92, 14)) paper.Cut(plate, new Sheet(Tint.Hex(color)) { Height = 1.2f });
        using (var line = Shapes.Ticket(-242, -410, 484, 76, 14)) paper.Line(line, Palette.LightGold.Fade(.75f), 1.8f);
        Letters.Write(paper.Canvas, title, 0, -355, 46, Tint.Hex("fff4dc"), "ExtraBold", .5f, 4);
        foreach (var row in Sources.Rows("data/panel-cells.txt").Where(row => row["panel_mission_id"] == card.ToString()))
        {
            var panel = int.Parse(row["panel_id"]);
            var at = Cell(panel);
            var last = panel == 9;
            using (var cell = Shapes.Ticket(at.X - Wide / 2, at.Y - High / 2, Wide, High, 14))
                paper.Cut(cell, new Sheet(last ? Tint.Hex("f0cf92") : Tint.Hex("44343d")) { Height = 1 });
            var ink = last ? Palette.Ink : Tint.Hex("f3e9dc");
            var reward = row["rewards"].Split(',')[0].Split('×');
            if (Picked(reward[0].Trim()) is { } thing) thing.Draw(new Cutter(paper, at.X - 52, at.Y - 84, 104));
            if (reward.Length > 1) Numbers.Word(paper, "×" + reward[1], at.X + 74, at.Y + 4, 30, Tint.Hex("fff6e6"), Tint.Hex("2d1d30"), 4);
            var size = Math.Min(30, 30 * (Wide - 30) / Letters.Width(row["text"], 30));
            Letters.Write(paper.Canvas, row["text"], at.X, at.Y + 82, size, ink, "Bold", .5f);
        }
    });

    static Thing? Picked(string name) => name switch
    {
        "贈り物" => Gifts.All().First(),
        "みがき素材" => Materials.All().First(thing => thing.Id == "600001"),
        "宝珠" => Orbs.All().First(),
        _ when name.StartsWith("三色の") => Materials.All().First(thing => thing.Name == "赤の" + name[3..]),
        _ => Rewards.Items.FirstOrDefault(thing => thing.Name == name),
    };

    static void Stamp(Paper paper, SKPoint at)
    {
        float x = at.X + Wide / 2 - 58, y = at.Y - High / 2 + 58;
        using (var veil = Shapes.Ticket(at.X - Wide / 2, at.Y - High / 2, Wide, High, 14)) paper.Flat(veil, Tint.Hex("140c18").Fade(.34f));
        using (var disc = Shapes.Wavy(x, y, 52, 3, 18)) paper.Cut(disc, new Sheet(Tint.Hex("b23b40")) { Height = 1 });
        using (var ring = Shapes.Disc(x, y, 41)) paper.Line(ring, Tint.Hex("f3c9b4"), 2.4f);
        Icons.Flat(paper, "check", x - 27, y - 27, 54, Tint.Hex("fff4dc"));
    }
}
