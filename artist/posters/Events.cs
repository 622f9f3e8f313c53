using MirelQuorin.Artist.Stages;
using SkiaSharp;

namespace MirelQuorin.Artist;

/// <summary>
/// One archive for each group of quests in the list: a poster that moves. Those of events also hold all pictures of their pages.
/// </summary>
static class Events
{
    sealed record Event(string Group, string Poster, string Light, string Night, string Boss, Page[] Pages, string[] Bosses);

    /// <summary>What a page explains, and the things that show it; the first page shows the poster.</summary>
    sealed record Page(string Text, params (string Sign, Action<Cutter>? Draw)[] Steps);

    static readonly (string Group, string Poster)[] groups =
        [("100000", "story"), ("200000", "projector"), ("400000", "doors"), ("500000", "forest"), ("300001", "masks"), ("300002", "soup"),
            ("300004", "rabbit")];

    static readonly Event[] events =
    [
        new("300001", "masks", "c4705a", "38203a", "邪鬼を呼ぶ",
        [
            new("クエストで、三つの面と\n屋台の木札が手に入ります。"),
            new("面をおそなえすると、\n邪鬼が一体、名のりをあげます。", Gift("120001"), Gift("120002"), Gift("120003")),
            new("面を多く使った顔ほど、\n出てきやすくなります。", Gift("120001"), Gift("120001"), ("rate", null)),
            new("邪鬼は、しっかり野次られたい役。\n倒すと、木札をたくさんくれます。", ("fight", null), Gift("110101")),
        ], ["3000011", "3000012", "3000013", "3000014"]),
        new("300002", "soup", "d98a4a", "402232", "",
        [
            new("塩か、味噌か。\n物語は、前半と後半に分かれています。"),
            new("前半を最後まで読むと、\n後半が開きます。", ("book", null), ("lock", null), ("book", null)),
            new("クエストでは屋台の木札が手に入り、\n交換所で使えます。", ("quest", null), Gift("110101"), ("shop", null)),
        ], []),
        new("300004", "rabbit", "7fa8c4", "24304e", "",
        [
            new("一晩だけ、迷兎がまにあいます。\n返事が、手紙より先に届きます。"),
            new("物語とクエストを、\n順番に進めてください。", ("book", null), ("quest", null), ("book", null)),
            new("クエストでは屋台の木札が手に入り、\n交換所で使えます。", ("quest", null), Gift("110101"), ("shop", null)),
        ], []),
    ];

    public static IEnumerable<Work> All(string fingerprint)
    {
        foreach (var (group, poster) in groups)
            yield return new("posters/group_" + group, fingerprint, folder =>
            {
                using var archive = new Archive($"{folder}/files/50/quest/{group}_quest.aba");
                Banner(archive, group + "_bn_SkeletonData", Posters.Get(poster));
                if (Array.Find(events, one => one.Group == group) is { } found) Pictures(found, archive.Add, archive.AddOpaque);
                if (group == "500000") Rewards.SaveForest(archive);
            }, 3);
    }

    static (string, Action<Cutter>?) Gift(string id) => Hints.Thing(Gifts.All(), id);

    /// <summary>The poster itself, with sparks that swing on their threads before it.</summary>
    static void Banner(Archive archive, string name, Poster poster)
    {
        const int wide = 720, high = 300;
        using var rig = new EffectRig(1000);
        rig.Part("sheet", paper =>
        {
            using var picture = poster.Draw(wide, high, true);
            using var image = SKImage.FromBitmap(picture);
            paper.Canvas.DrawImage(image, -wide / 2, -high / 2, new SKSamplingOptions());
        }, rim: true);
        (float X, float Y, float R)[] sparks = [(-330, -112, 12), (-30, -60, 13), (326, -30, 16), (40, 112, 9), (-150, 118, 10)];
        for (var i = 0; i < sparks.Length; i++)
        {
            var (x, y, r) = sparks[i];
            rig.Part("spark" + i, paper =>
            {
                using var spark = Shapes.Spark(x, y, r);
                paper.Cut(spark, new Sheet(Tint.Hex("fbeecb")) { Height = .5f, Grain = .3f, EdgeWidth = 1 });
            }, x, y);
        }
        rig.Clip($"[loop 4.8 loop]");
        for (var i = 0; i < sparks.Length; i++)
        {
            var late = .4f * i;
            rig.Clip($"spark{i}.r 0:0 {.6f + late}:9 {1.6f + late}:-9 {2.6f + late}:5 4.8:0");
            // Each catches the light once in a round.
            rig.Clip($"spark{i}.size 0:1 {.7f + late}:1 {.86f + late}:1.5 {1.05f + late}:1 4.8:1");
        }
        rig.Save(archive, name);
    }

    static void Pictures(Event one, Action<string, SKBitmap> add, Action<string, SKBitmap> opaque)
    {
        var poster = Posters.Get(one.Poster);
        void Put(string ending, SKBitmap picture, bool full = false)
        {
            using (picture) (full ? opaque : add)(one.Group + ending, picture);
        }

        Put("_bg", Ground(one, false), true);
        if (one.Group == "300002")
        {
            Put("_lp", (poster with { Title = "スープ戦争\n前半・塩", Words = "マズハ、塩" }).Draw(1100, 560, true));
            Put("_lp_2", (poster with { Title = "スープ戦争\n後半・味噌", Words = "ソシテ、味噌" }).Draw(1100, 560, true));
        }
        else Put("_lp", poster.Draw(1100, 560, true));
        for (var i = 0; i < one.Pages.Length; i++)
            Put($"_detail_{i + 1}", Leaflet.Draw((i + 1).ToString(), one.Pages[i].Text, one.Night, paper =>
            {
                if (one.Pages[i].Steps is { Length: > 0 } steps) Leaflet.Steps(paper, one.Light, one.Night, steps);
                else Leaflet.Scene(paper, poster);
            }), true);

        Put("_btn_quest", Button("クエスト", "quest", Palette.Gold, 420, 132));
        Put("_btn_detail", Button("遊びかた", "help", Palette.Tool, 300, 96));
        Put("_btn_mission", Button("ミッション", "mission", Palette.Tool, 300, 96));
        Put("_btn_story_l", Button("物語を読む", "book", Palette.Wine, 420, 132));
        Put("_btn_story_s", Button("物語", "book", Palette.Wine, 300, 96));
        Put("_btn_gacha", Button("召喚", "summon", Tint.Hex("6a4a7c"), 300, 96));
        if (one.Bosses.Length == 0) return;

        Put("_btn_boss", Button(one.Boss, "idea", Tint.Hex("98383f"), 420, 132));
        Put("_summon_bg", Ground(one, true), true);
        Put("_btn_add", Button("", "plus", Palette.Tool, 96, 96));
        Put("_btn_delete", Button("", "minus", Palette.Tool, 96, 96));
        Put("_btn_battle", Button("挑む", "fight", Palette.Gold, 300, 108));
        Put("_btn_battle_gray", Button("挑む", "fight", Tint.Hex("6b5f66"), 300, 108));
        Put("_item_number_bg", Picture.Draw(120, 44, paper =>
        {
            using var pill = Shapes.Box(1, 1, 118, 42, 21);
            paper.Cut(pill, new Sheet(Tint.Hex("241a28")) { Height = 0, Edge = Palette.Wheat.Fade(.3f) });
        }));
        Put("_balloon", Picture.Draw(190, 110, paper =>
        {
            using var star = Shapes.Star(95, 55, 52, 42, 16);
            using var wide = star.Placed(0, 0);
            paper.Canvas.Scale(1.7f, 1, 95, 55);
            paper.Cut(wide, new Sheet(Tint.Hex("c8443f")) { Height = 0, EdgeWidth = 1.4f });
        }));
        string[] masks = ["120001", "120002", "120003"];
        for (var i = 0; i < one.Bosses.Length; i++)
        {
            var shown = i < 3 ? [masks[i]] : masks;
            using var row = Mask(one, shown);
            add(one.Bosses[i] + "_list", row);
        }
    }

    /// <summary>Behind the pages of an event: calm sheets in its colours, a stage for what is called.</summary>
    static SKBitmap Ground(Event one, bool stage) => Picture.Draw(1920, 1080, paper =>
    {
        SKColor light = Tint.Hex(one.Light), night = Tint.Hex(one.Night);
        if (stage)
        {
            Backdrops.Summoning(paper, night, light.Lighter(.2f), true);
            return;
        }
        using (var back = Shapes.Box(-10, -10, 1940, 1100)) paper.Fill(back, new Sheet(night.Lighter(.05f), night.Darker(.25f)));
        for (var i = 0; i < 5; i++)
        {
            using var disc = Shapes.Wavy(1240, 560, 1020 - i * 170, 16, 11, i * 13);
            var color = night.Mix(light, .12f + i * .13f);
            paper.Cut(disc, new Sheet(color, color.Darker(.12f)) { Height = 3, Edge = color.Lighter(.2f) });
        }
        foreach (var (x, y, r) in new[] { (180f, 240f, 17f), (420, 150, 12), (1700, 260, 16), (1500, 160, 11), (90, 520, 10) })
            Scenery.HangingSpark(paper, x, y, r);
        Scenery.Vignette(paper, .4f, 0);
    });

    static SKBitmap Button(string text, string icon, SKColor face, int width, int height) => Picture.Draw(width, height, paper =>
    {
        var ink = face == Palette.Gold ? Palette.Ink : face == Tint.Hex("6b5f66") ? Tint.Hex("a99da3") : Tint.Hex("f3e9dc");
        using (var below = Shapes.Ticket(0, 8, width, height - 8, 14)) paper.Cut(below, new Sheet(face.Darker(.48f)) { Height = 0 });
        using (var sheet = Shapes.Ticket(0, 0, width, height - 8, 14))
            paper.Cut(sheet, new Sheet(face) { Height = 0, Edge = face.Lighter(.42f) });
        using (var line = Shapes.Ticket(8, 8, width - 16, height - 24, 14)) paper.Line(line, face.Lighter(.6f).Fade(.5f), 1.6f);
        float size = height * .36f, mark = size * 1.15f, wide = text == "" ? mark : mark + 14 + Letters.Width(text, size, "ExtraBold");
        float x = (width - wide) / 2, middle = (height - 8) / 2f;
        Icons.Flat(paper, icon, x, middle - mark / 2, mark, ink);
        if (text != "") Letters.Write(paper.Canvas, text, x + mark + 14, middle + size * .36f, size, ink, "ExtraBold");
    });

    static SKBitmap Mask(Event one, string[] masks) => Picture.Draw(420, 200, paper =>
    {
        using var sheet = Shapes.Ticket(0, 0, 420, 200, 14);
        var night = Tint.Hex(one.Night);
        paper.Cut(sheet, new Sheet(night.Lighter(.08f)) { Height = 0 }, () =>
        {
            using var disc = Shapes.Wavy(210, 104, 110, 5, 12);
            paper.Cut(disc, new Sheet(night.Mix(Tint.Hex(one.Light), .5f)) { Height = .8f });
            for (var i = 0; i < masks.Length; i++)
                Gifts.All().First(gift => gift.Id == masks[i]).Draw(new Cutter(paper, 135 + (i - (masks.Length - 1) / 2f) * 116,
                    masks.Length > 1 && i != 1 ? 44 : 24, 150));
        });
    });
}
