/*
 * Builds the jobs that paint the pictures of the draw groups: tickets, stages, leaflets, flags and
 * tab strips. Groups drives the first loop of All, whose jobs call Ticket and SummoningStage,
 * while Strips lists the groups that share tabs and feeds Tabs. Find turns the id of a thing into
 * its drawing, and Lowest reads the rates from which the names of one strip are made. The helpers
 * that draw hand back a bitmap, and the job that asked for it saves and disposes of it.
 */
using MirelQuorin.Artist.Stages;
using SkiaSharp;

namespace MirelQuorin.Artist;

/// <summary>The pictures of each 召喚: its ticket in the list, its stage, and the tabs of those that share a place.</summary>
static class Summonings
{
    /// <param name="Group">Its gacha_group_id.</param>
    /// <param name="Color">The colour of the ticket; the stage has a darker one.</param>
    /// <param name="Stars">They alternate in front of the moon. If things are drawn, they present them.</param>
    sealed record Summoning(string Group, string Title, string Color, string[] Stars, string[] Things);

    /// <summary>
    /// The array is built anew at each access. A group with things needs one star, which presents
    /// them; a group without things needs exactly three, because All counts round them modulo 3.
    /// </summary>
    static Summoning[] Groups =>
    [
        new("10000", "はじめての\n召喚", "8a3f43", ["0A000020", "07000030", "0D000020"], []),
        new("10001", "旗あげの\n招待状", "a8703a", ["05000030", "01000010", "0B000030"], []),
        new("10002", "月夜の\n招待状", "5d4a8c", ["06000020", "01000030", "04000010"], []),
        new("20001", "赤の\n招待状", "98383f", ["04000010", "0A000010", "0C000010"], []),
        new("20002", "青の\n招待状", "3a5f96", ["06000020", "09000020", "0D000020"], []),
        new("20003", "緑の\n招待状", "3f7050", ["0C000030", "01000030", "07000030"], []),
        new("30001", "召喚チケット", "8f4440", ["0C000010"], ["200001"]),
        new("30002", "月夜の召喚\nチケット", "40589c", ["06000020"], ["200002"]),
        new("30003", "満月の召喚\nチケット", "6f4a86", ["0A000020"], ["200003"]),
        new("40001", "小道具箱", "7a5a3a", ["08000010"], ["1006", "2006", "3005"]),
        new("50001", "月夜の招待状\n十連", "5d4a8c", ["06000020", "0A000020", "0D000020"], []),
        new("70001", "おみくじ", "4a6a70", ["06000020"], ["500006"]),
    ];

    /// <summary>Groups that share a place in the list, and so have tabs.</summary>
    static (string[] Groups, string[] Names, string[] Colors, bool Stars)[] Strips =>
    [
        (["20001", "20002", "20003"], ["赤", "青", "緑"], ["c8443f", "#blue", "#green"], false),
        (["30001", "30002", "30003"], [.. new[] { "30001", "30002", "30003" }.Select(group => $"{Lowest(group)}から")], ["b5603f", "4f68ac", "7f589a"], true),
    ];

    /// <summary>Returns the lowest number of stars in a group.</summary>
    static int Lowest(string group)
    {
        var rates = Sources.Rows("data/gacha-groups.txt").First(row => row["gacha_group_id"] == group);
        // Tries the columns star3 to star6 in order and takes the first whose text is not exactly
        // "0". With star3 and star4 at "0" and star5 at "3" the result is 5; if all four are "0",
        // First throws.
        return Enumerable.Range(3, 4).First(stars => rates[$"star{stars}"] != "0");
    }

    public static IEnumerable<Work> All()
    {
        foreach (var one in Groups)
            yield return new("posters/summoning_" + one.Group, folder =>
            {
                using (var ticket = Ticket(one)) ticket.Save($"{folder}/files/13/{one.Group}_ss.png");
                // ユエナ has her own stall for lots.
                if (one.Group == "70001") return;
                // With things, the first star stands on the stage and presents them, and this is
                // the group's only stage. Without things the same call gets no star and no things,
                // so it gives the bare stage.
                using (var stage = SummoningStage.Draw(one.Things.Length > 0 ? one.Stars[0] : null, [], [.. one.Things.Select(Find)]))
                    stage.SaveJpeg($"{folder}/files/13/{one.Group}_l.png");
                if (one.Things.Length > 0) return;
                // The arrows follow this order, so the previous star stands on the left and the next one on the right.
                string[] stars = [.. one.Stars.Order()];
                // For group 10000 the sorted stars are 07, 0A and 0D. At i = 0 the neighbours are
                // stars[2], 0D, and stars[1], 0A, so the row closes into a ring. The test for '2'
                // picks 20001 to 20003; the tabbed groups 30001 to 30003 have things and have
                // already returned.
                for (var i = 0; i < stars.Length; i++)
                {
                    // Groups with tabs have no animated figure, so the star is part of the picture.
                    using var stage = SummoningStage.Draw(one.Group[0] == '2' ? stars[i] : null, [stars[(i + 2) % 3], stars[(i + 1) % 3]], []);
                    stage.SaveJpeg($"{folder}/files/13/{one.Group}_{stars[i]}_l.png");
                }
            }, 3);
        yield return new("posters/summoning_leaflets", folder =>
        {
            // Leaflets is lazy, so each picture is saved and disposed of before the next one is
            // drawn.
            foreach (var (name, picture) in Leaflets())
                using (picture) picture.Save($"{folder}/files/13/summoning_{name}.png");
            using var flags = Flags();
            flags.Save($"{folder}/files/13/10001_flags.png");
        }, 2);
        yield return new("posters/summoning_strips", folder =>
        {
            foreach (var (groups, names, colors, stars) in Strips)
                for (var i = 0; i < groups.Length; i++)
                {
                    // Each group gets its own copy of the whole strip, in which only the tab at
                    // its own index is lit.
                    using var strip = Tabs(names, colors, stars, i);
                    strip.Save($"{folder}/files/13/{groups[i]}_tab.png");
                }
            foreach (var name in new[] { "dmm_gacha", "niji_gacha" })
            {
                using var pay = Posters.Get("summon").Draw(800, 450, false);
                pay.SaveJpeg($"{folder}/files/13/{name}.png");
            }
        });
    }

    /// <summary>Lists the leaflets that explain the draws. Several groups share each.</summary>
    static IEnumerable<(string Name, SKBitmap Picture)> Leaflets()
    {
        yield return ("free", Leaflet.Draw("?", "1日に1回、無料で召喚できます。\nだれが来るかは、袖が暗くて見えません。", "2a2148", paper =>
            Leaflet.Scene(paper, Posters.Get("summon"))));
        yield return ("stub", Leaflet.Draw("?", "1着召喚するごとに、半券が1枚たまります。\n交換所で、まだいないイデアを選べます。", "3a2440", paper =>
            Leaflet.Steps(paper, "d9907a", "3a2440", "05000030", "laugh", ("summon", null), Hints.Thing(Currencies.All(), "100009"), ("idea", null))));
        yield return ("pattern", Leaflet.Draw("?", "持っているイデアがまた来ると、台本か型紙になります。\nどちらも、イデアを育てる素材です。", "24304e", paper =>
            Leaflet.Steps(paper, "7f9fc4", "24304e", "01000010", "smile", ("idea", null), Hints.Thing(Materials.All(), "400002"), ("up", null))));
    }

    /// <summary>Draws pennants between the name and the side of the stage, for the celebration of the troupe's first evening.</summary>
    static SKBitmap Flags() => Bitmaps.Draw(1920, 1080, paper =>
    {
        Scenery.Flags(paper, new(1000, 112), new(1300, 190), new(1640, 108), 2);
        using (var cloth = Shapes.Ticket(502, 226, 396, 54, 8)) paper.Cut(cloth, new Sheet(Palette.Ribbon) { Height = 1, Edge = Palette.LightGold.Fade(.5f) });
        Letters.Write(paper.Canvas, "旗あげのお祝い　1回だけ", 700, 264, 30, Tint.Hex("fff4dc"), "Bold", .5f);
    });

    static SKBitmap Ticket(Summoning one) => Bitmaps.Draw(380, 190, paper =>
    {
        var color = Tint.Hex(one.Color);
        using (var rim = Shapes.Ticket(0, 0, 380, 190, 14)) paper.Cut(rim, new Sheet(color.Darker(.3f)) { Height = 0 });
        using var face = Shapes.Ticket(2, 2, 376, 186, 14);
        paper.Cut(face, new Sheet(color) { Height = 0, EdgeWidth = 1.4f }, () =>
        {
            // Two discs round one centre make the moon: radius 98 first, then 70 in a lighter tone
            // on top.
            for (var i = 0; i < 2; i++)
            {
                using var disc = Shapes.Disc(286, 96, 98 - i * 28);
                paper.Cut(disc, new Sheet(color.Lighter(.1f + .1f * i)) { Height = .6f, EdgeWidth = 1.2f });
            }
            // This takes the first star as written in Groups, not the lowest id, so the order
            // there decides whose face is on the ticket.
            Actors.Face(paper, one.Stars[0], 290, 98, 330);
            if (one.Things.Length > 0) Find(one.Things[0]).Draw(new Cutter(paper, 152, 50, 84));
            // The strip runs from -4 to 386 and down to 196, beyond the 380 × 190 picture, so that
            // only its upper edge is seen. It comes after the face and the thing and covers their
            // lower parts.
            using var strip = Shapes.Box(-4, 146, 390, 50);
            paper.Cut(strip, new Sheet(Tint.Hex("2c2028")) { Height = .5f, EdgeWidth = 1.2f });
        });
        // Two lines stand at 47 and 88, a single one at 62, nearer the middle. A third line would
        // land at 129, close above the strip at 146.
        var y = one.Title.Contains('\n') ? 47f : 62;
        foreach (var line in one.Title.Split('\n'))
        {
            Poster.WriteRimmed(paper, line, 20, y, 32, 4.5f, "ExtraBold", 210);
            y += 41;
        }
    });

    static SKBitmap Tabs(string[] names, string[] colors, bool stars, int current) => Bitmaps.Draw(760, 96, paper =>
    {
        for (var i = 0; i < names.Length; i++)
        {
            var on = i == current;
            // Tabs are 240 wide at steps of 250, so three fill the picture from 8 to 748 and a
            // fourth would fall outside. Their height of 140 pushes the lower edge out of the
            // picture, and the lit tab stands 6 higher.
            using var tab = Shapes.Ticket(8 + i * 250, on ? 6 : 12, 240, 140, 14);
            var color = Tint.Hex(colors[i]);
            paper.Cut(tab, new Sheet(on ? color : color.Darker(.52f)) { Height = .8f });
            if (stars)
            {
                // The star takes room on the left, so the name moves from the tab's middle, 128,
                // to 140. Both sink by 4 on an unlit tab, to go with its lower top.
                using var star = Shapes.Star(66 + i * 250, on ? 47 : 51, 17, 8, 5);
                paper.Cut(star, new Sheet(Palette.Spark) { Height = .3f, Grain = .3f, EdgeWidth = 1 });
            }
            Letters.Write(paper.Canvas, names[i], (stars ? 140 : 128) + i * 250, on ? 58 : 62, 32, on ? Tint.Hex("fff4dc") : Palette.Wheat,
                "ExtraBold", .5f, 2);
        }
        // Drawn after the loop so that it lies across the feet of all tabs, in a lighter tone of
        // the current one.
        using var bar = Shapes.Box(0, 86, 760, 10);
        paper.Cut(bar, new Sheet(Tint.Hex(colors[current]).Lighter(.1f)) { Height = .4f });
    });

    /// <summary>
    /// The lists are searched in this order and the first match wins, so an id must not occur in
    /// two of them. An unknown id makes First throw, and with it the job that asked.
    /// </summary>
    static Thing Find(string id) => Currencies.All().Concat(Gifts.All()).Concat(Weapons.All()).Concat(Protectors.All()).Concat(Accessories.All())
        .First(thing => thing.Id == id);
}
