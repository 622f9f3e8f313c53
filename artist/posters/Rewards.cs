using SkiaSharp;

namespace MirelQuorin.Artist;

/// <summary>Pictures of all possible rewards, for the rigs of calendars and of the deep forest.</summary>
static class Rewards
{
    public static IEnumerable<Thing> Items => Currencies.All().Concat(Materials.All()).Concat(Gifts.All());

    /// <summary>Returns the thing that represents a reward, as in the game's lists: the first of several things, or a sign for a random one.</summary>
    public static Thing? Shown(string name)
    {
        if (Sources.Rows("data/bundles.txt").FirstOrDefault(row => row["name"] == name) is { } bundle)
            name = bundle["all"] == "yes" ? bundle["things"].Split(',')[0] : "どれかひとつ";
        return Items.FirstOrDefault(thing => thing.Name == name);
    }

    /// <summary>Returns the pictures of things without their ground, each under its id and an ending, centred on a point.</summary>
    public static IEnumerable<(string Name, Action<Paper> Draw)> Pictures(IEnumerable<Thing> things, string ending, float x, float y,
        float size) =>
        things.Select(thing => (thing.Id + ending, (Action<Paper>)(paper => thing.Draw(new Cutter(paper, x - size / 2, y - size / 2, size)))));

    /// <summary>Returns "×" and the digits of a count, for a row of slots with this spacing.</summary>
    /// <param name="comma">Width of the thousands separator, for which the digits leave space.</param>
    public static IEnumerable<(string Name, Action<Paper> Draw)> Digits(string before, float x, float y, float size, float comma = 0) =>
        Enumerable.Range(0, 11).Select(i => (before + (i < 10 ? i.ToString() : "x"), (Action<Paper>)(paper =>
        {
            if (comma > 0 && i < 10) Sign(paper, ",", x + size * .34f - comma / 2, y, size);
            Sign(paper, i < 10 ? i.ToString() : "×", i < 10 ? x - comma : x, y, size);
        })));

    public static void Sign(Paper paper, string text, float x, float y, float size) =>
        Numbers.Word(paper, text, x, y, size, Tint.Hex("fff6e6"), Tint.Hex("2d1d30"), size * .12f);

    /// <summary>Saves the end of a climb through the deep forest: a golden frame with the reward from the top.</summary>
    public static void SaveForest(DrawnArchive archive)
    {
        using var rig = new EffectRig(1100, .8f);
        var found = Items.Where(item => item.Id is "110102" or "500002" or "100002").Concat(Orbs.All()).ToList();
        rig.Part("frame", paper =>
        {
            (float Inset, SKColor Color)[] sheets = [(0, Palette.Gold.Darker(.12f)), (22, Palette.LightGold), (40, Palette.Gold), (58, Tint.Hex("2f4a44"))];
            foreach (var (inset, color) in sheets)
            {
                using var sheet = Shapes.Ticket(-450 + inset, -270 + inset, 900 - 2 * inset, 540 - 2 * inset, 30 - inset * .3f);
                paper.Cut(sheet, new Sheet(color) { Height = inset == 0 ? 2.4f : .5f });
            }
            for (var i = 0; i < 5; i++)
            {
                using var tree = Shapes.Svg($"M{-330 + i * 160} -150 L{-270 + i * 160} 190 H{-390 + i * 160} Z");
                paper.Cut(tree, new Sheet(Tint.Hex("3f6f58").Darker(.1f * (i % 3))) { Height = .7f });
            }
            using var plate = Shapes.Ticket(-190, 232, 380, 70, 12);
            paper.Cut(plate, new Sheet(Palette.Wine) { Height = 1 });
            Letters.Write(paper.Canvas, "踏破", 0, 282, 42, Tint.Hex("fff4dc"), "ExtraBold", .5f, 8);
        }, rim: true);
        foreach (var (name, x, text) in new[] { ("first", -190f, "初踏破"), ("clear", 190f, "踏破") })
        {
            rig.Bone(name, x, -10);
            var back = rig.Choice("result_reward_fon_" + name, name, [("result_reward_fon_" + name, paper =>
            {
                using var star = Shapes.Star(x, -10, 168, 144, 16);
                paper.Cut(star, new Sheet(Tint.Hex("fbe3b0")) { Height = 1.2f });
                using var band = Shapes.Ticket(x - 78, 92, 156, 46, 8);
                paper.Cut(band, new Sheet(Palette.Ribbon) { Height = .7f });
                Letters.Write(paper.Canvas, text, x, 126, 27, Tint.Hex("fff4dc"), "Bold", .5f);
            })]);
        }
        var first = rig.Choice("reward_first", "first", Pictures(found, "_ss", -190, -14, 170));
        rig.SharedSlot("reward_clear", "clear", first, 380);
        // The game fills the last slots first, so that the number always ends at the same place.
        var digit = rig.Choice("count_1", "clear", Digits("counter/count_no_", 92, 66, 40));
        for (var i = 2; i <= 8; i++) rig.SharedSlot("count_" + i, "clear", digit, (i - 1) * 27);
        Strikes.Scraps(rig, Palette.LightGold, 6);
        foreach (var clip in new[] { "first", "clear" })
        {
            rig.Clip($"[{clip} 1.6]");
            rig.Clip($"frame.y 0:-900 .34:0o .42:14 .52:0 1.6:0");
            // Centred if it is the only one.
            if (clip == "clear") rig.Clip($"clear.x 0:-190 1.6:-190");
            rig.Clip($"first.size 0:0 .5:0 .74:1b 1.6:1");
            rig.Clip($"clear.size 0:0 .66:0 .9:1b 1.6:1");
            Strikes.Throw(rig, 6, .7f, 1.5f, 420);
        }
        rig.Save(archive, "dungeon_reward_SkeletonData");
    }
}
