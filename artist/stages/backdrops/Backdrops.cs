/*
 * Maps the names of menu pictures to the methods that paint them, and holds the scenes that need
 * no class of their own. StageWork.All walks through the table, draws each entry on a bitmap and
 * saves it under its name. Scenes are painted from back to front, usually ending in a vignette, so
 * the order of the calls decides what covers what. Holes is the common ground of Backstage, Halo
 * and Spotlight, while Summoning, Road and Halo are reused with other colours and switches.
 * Numbers are picture coordinates with 960 as the middle, and shapes often run past the edges so
 * that no border shows.
 */
using SkiaSharp;
using static MirelQuorin.Artist.Shapes;
using static MirelQuorin.Artist.Stages.Scenery;
using static MirelQuorin.Artist.Stages.Theatre;
using static MirelQuorin.Artist.Tint;

namespace MirelQuorin.Artist.Stages;

/// <summary>The pictures behind the menus. They are calm in the middle and dark enough for light text.</summary>
static class Backdrops
{
    /// <summary>The backdrops by the folder and name under which the screens load them.</summary>
    public static readonly (string Name, Action<Paper> Draw)[] All =
    [
        ("common/common_bg", BehindTheScenes.Draw),
        ("common/shop_bg", Rooms.Shop),
        ("common/gacha_bg", paper => Summoning(paper, Hex("251c3c"), Hex("e0a35c"), true)),
        ("common/gacha_curtain_bg", Closed),
        ("common/style_detail_light_bg1", paper => Halo(paper, 560, Hex("8a5a66"), Hex("2c1c2e"))),
        ("common/style_detail_light_bg2", paper => Halo(paper, 560, Hex("5f7fa8"), Hex("1e2238"))),
        ("style/style_bg_1", Rooms.Wardrobe),
        ("style/revolution_status_bg", paper => Halo(paper, 560, Hex("8f6a50"), Hex("2a1a2a"))),
        ("style/revolution_bg", paper => Summoning(paper, Hex("3a1830"), Hex("f0c070"), false)),
        ("quest/worldmap_bg_1", paper => WorldMap.Draw(paper, false)),
        ("quest/worldmap_bg_2", paper => WorldMap.Draw(paper, true)),
        ("quest/chara_quest_select_bg", Rooms.Projector),
        ("battle/battle_continue_bg", Spotlight),
        ("battle/battle_result_bg_frame", Frame),
        ("battle/battle_statusup_bg", paper => Summoning(paper, Hex("2c1c40"), Hex("e9b45c"), false)),
        ("battle/royale_won", Royale.Cheering),
        ("battle/royale_lost", Royale.Empty),
        ("battle/rankup_bg", Royale.FaceToFace),
        ("battle/pvp_bg_top_v1", paper => Royale.Wall(paper, Hex("4a5690"), Hex("1a1a30"))),
        ("battle/pvp_bg_top_v2", paper => Royale.Wall(paper, Hex("8a3f46"), Hex("2a1626"))),
        ("story/story_100030", paper => Road(paper, Hex("6f6488"), Hex("1c1a2b"), raised: 140)),
        ("story/wagon", Rooms.Wagon),
        ("story/road", paper => Road(paper, Hex("6f6488"), Hex("1c1a2b"))),
        ("story/stage", Open),
        ("story/curtain", Closed),
        ("story/behind_moon", BehindMoon),
        ("story/morning", paper => Road(paper, Hex("f6c68c"), Hex("b0688a"), true)),
        ("story/supper", Supper.Draw),
        ("story/night", paper => Backstage(paper, Hex("33243a"), Hex("150d18"))),
    ];

    /// <summary>
    /// SKRect takes edges, not sizes: this is 2080 wide and 1120 high. The field is initialised
    /// after All, which does no harm because the delegates in All read it only when they paint.
    /// </summary>
    static readonly SKRect whole = new(-80, -20, 2000, 1100);

    /// <summary>Draws dark sheets with large round holes, and the edge of a curtain.</summary>
    static void Backstage(Paper paper, SKColor light, SKColor night)
    {
        // Gives the left part of the picture a hole around 520, 620, while the curtain below is
        // drawn in left-hand coordinates and lands on the right through Mirrored.
        Holes(paper, 520, 620, 420, light, night);
        foreach (var (x, y, r) in new[] { (150f, 260f, 12f), (1130, 200, 14), (1230, 420, 10) }) HangingSpark(paper, x, y, r);
        paper.Mirrored(() => Curtain(paper, 640, 560, 640, 700, 9, false, .3f));
        Vignette(paper, .4f, 0);
    }

    static void Holes(Paper paper, float x, float y, float r, SKColor light, SKColor night)
    {
        // Box wants width and height, hence the conversion from the edges of the rectangle.
        using (var back = Box(whole.Left, whole.Top, whole.Width, whole.Height)) paper.Fill(back, light.Lighter(.04f), light);
        // The sheet with the smallest hole is laid first and each later one has a wider hole, so a
        // ring of every sheet stays visible. In the other order the last sheet would hide the
        // rest. For r = 330 the holes measure about 330, 469, 607 and 746, and the share of night
        // rises from .3 to .99 towards the viewer.
        for (var i = 0; i < 4; i++)
        {
            using var sheet = Opening(whole, x, y, r * (1 + i * .42f), r * (1 + i * .42f), .06f, 50 + i);
            var color = light.Mix(night, .3f + i * .23f);
            // The shadow falls on the sheets already laid, so it must come before the fill of its
            // own sheet.
            paper.DropShadow(sheet, 5, 13, .4f);
            paper.Fill(sheet, color.Lighter(.02f), color.Darker(.1f));
            paper.Rim(sheet, color.Lighter(.2f), 1.5f);
        }
    }

    /// <summary>Draws paper discs behind a figure that stands on its podium at x.</summary>
    static void Halo(Paper paper, float x, SKColor light, SKColor night)
    {
        // Everything but the boards is placed relative to x, so the scene can be shifted to
        // wherever the figure stands. The hole has a radius of 330 and the disc 232, which leaves
        // a ring of 98 between them. The hole ends at 800, above the boards at 850.
        Holes(paper, x, 470, 330, light, night);
        using (var disc = Disc(x, 470, 232)) paper.Lay(disc, light.Lighter(.34f), light.Lighter(.16f), 1.4f, 1.8f);
        foreach (var (dx, y, r) in new[] { (-420f, 250f, 15f), (-330, 420, 10), (360, 190, 12), (450, 360, 16), (780, 230, 11),
            (-520, 130, 10) })
            HangingSpark(paper, x + dx, y, r);
        // The boards go over the lower part of the sheets, and the podium then stands on the
        // boards.
        Boards(paper, 850, night.Mix(Hex("7a5a58"), .55f));
        Podium(paper, x, 900, 600, light.Mix(Hex("8a4f4c"), .5f));
        Vignette(paper, .4f, 0);
    }

    /// <summary>Draws six paper stars behind each other, each rotated by half a point, from the night to the light in the middle.</summary>
    public static void Summoning(Paper paper, SKColor night, SKColor gold, bool stage)
    {
        using (var back = Box(whole.Left, whole.Top, whole.Width, whole.Height)) paper.Fill(back, night.Lighter(.12f), night);
        SKColor middle = Hex("8c4f70"), warm = Hex("c4785e");
        // Runs seven times, from the widest star to the smallest, so each one leaves the points of
        // those before it visible. On the stage the outer radius falls from 800 to 272, otherwise
        // from 980 to 308.
        for (var i = 0; i < 7; i++)
        {
            var u = i / 6f;
            // Blends in three spans that join without a jump: night to middle below .5, middle to
            // warm below .8, then warm to gold. For i = 3, u is .5 and the colour is exactly
            // middle; i = 5 is a sixth of the way from warm to gold, and i = 6 is gold.
            var color = u < .5f ? night.Lighter(.08f).Mix(middle, u * 2) : u < .8f ? middle.Mix(warm, (u - .5f) / .3f)
                : warm.Mix(gold, (u - .8f) / .2f);
            float outer = (stage ? 800 : 980) - i * (stage ? 88 : 112);
            // Sixteen points are 22.5 degrees apart, so 11.25 puts the points of every second star
            // into the gaps of its neighbours.
            using var star = Star(1000 - (stage ? 0 : 40), 432 + (stage ? 0 : 60), outer, outer * .86f, 16, i % 2 * 11.25f);
            paper.Lay(star, color.Lighter(.03f), color.Darker(.08f), 2.2f, 1.8f, .2f);
        }
        // Must name the same middle as the stars above, 1000, 432 on the stage and 960, 492
        // otherwise, or the moon sits off centre. Its radius of 214 stays inside the notches of
        // the smallest star, which lie at about 234 on the stage.
        float x = stage ? 1000 : 960, y = stage ? 432 : 492;
        using (var moon = Disc(x, y, 214)) paper.Lay(moon, Hex("f4dfae"), Hex("ecc987"), 1.8f, 2);
        paper.Glow(x, y, 620, Hex("ffdca8"), .3f);
        // These sparks have fixed places and do not follow the middle when stage changes.
        foreach (var (sx, sy, r) in new[] { (560f, 400f, 14f), (632, 366, 17), (612, 520, 10), (608, 582, 9), (1660, 430, 11),
            (1668, 472, 14), (1650, 690, 10), (420, 250, 12), (1540, 220, 13) })
            HangingSpark(paper, sx, sy, r);
        if (stage)
        {
            Boards(paper, 800, Hex("634048"));
            paper.OnBothSides(() => Curtain(paper, 470, 420, 450, 720, 7, false, .2f));
        }
        Vignette(paper, .38f, 0);
    }

    /// <summary>Draws the closed curtain, with a spark where its halves meet. A draw starts with the same picture.</summary>
    static void Closed(Paper paper)
    {
        Curtains.Shut(paper, Curtains.Wine);
        // Rosette, disc and spark share the middle 960, 520 and shrink from 128 to 92 to 76, so
        // each leaves a rim of the one below.
        using var rosette = Star(960, 520, 128, 112, 24);
        paper.Lay(rosette, Palette.Gold, Hex("b47c38"), 1.8f, 2);
        using var disc = Disc(960, 520, 92);
        paper.Lay(disc, Hex("7a2c3a"), Hex("5c2030"), .8f, 1.8f);
        using var spark = Spark(960, 520, 76);
        paper.Lay(spark, Hex("f8e6bc"), Hex("e9c27a"), 1, 1.8f);
    }

    /// <summary>Draws sides, upper edge and front of the stage. Whatever stands in the middle must end at 876, where the boards begin.</summary>
    static void Frame(Paper paper)
    {
        // No step here fills the whole picture, because the middle has to stay open. A background
        // would cover the opening and also change how StageWork.All saves the file.
        paper.OnBothSides(() => Curtain(paper, 190, 96, 150, 640, 5, true, .04f));
        Swags(paper);
        Boards(paper, 876, Hex("75504a"), 1060, 380);
        // The footlights light the boards and, more weakly, the figures behind them.
        using (var rising = SKShader.CreateLinearGradient(new(0, 1010), new(0, 640),
            [Lighting.Lamp.Fade(.18f), Lighting.Lamp.Fade(.05f), Lighting.Lamp.Fade(0)],
            [0, .4f, 1], SKShaderTileMode.Clamp))
        using (var light = new SKPaint { Shader = rising, IsDither = true }) paper.Canvas.DrawRect(-20, 640, 1960, 370, light);
        // The rising light spans 640 to 1010, so its strongest edge meets the footlights here. Its
        // middle stop lies at 862, just above the start of the boards at 876. Move these heights
        // together. The lamps are painted after the light so that it does not veil them.
        Footlights(paper, 1010);
        Front(paper, 1010);
    }

    static void Open(Paper paper)
    {
        Sky(paper, whole, 960, 380, 220, Hex("7c5a70"), Hex("1d1622"));
        // The hill lies behind the boards, which start at 800 and cover its foot.
        using (var far = Hill(whole, 700, 22, 2.1f)) paper.Lay(far, Hex("6b4d64"), Hex("543b51"), 1.2f, 1.8f);
        foreach (var (x, y, r) in new[] { (520f, 300f, 15f), (660, 190, 11), (1290, 210, 12), (1430, 330, 16) })
            HangingSpark(paper, x, y, r);
        Boards(paper, 800, Hex("6a4544"));
        paper.OnBothSides(() => Curtain(paper, 420, 150, 240, 640, 8, true));
        Swags(paper);
        Vignette(paper, .36f, 0);
    }

    /// <summary>Draws the closing curtain, with a last pool of light between its halves.</summary>
    static void Spotlight(Paper paper)
    {
        Holes(paper, 960, 300, 380, Hex("463458"), Hex("1d1428"));
        foreach (var (x, y, r) in new[] { (640f, 470f, 12f), (1290, 420, 14) }) HangingSpark(paper, x, y, r);
        Boards(paper, 640, Hex("4a323e"));
        paper.Beam(960, -20, 118, 960, 788, 520, 112, Hex("ffd8a0"), .4f);
        // The curtain halves follow the beam and cover its sides, leaving the light only in the
        // gap.
        paper.OnBothSides(() => Hanging(paper, 884));
        Swags(paper);
        Vignette(paper, .42f, 0);
    }

    /// <summary>Draws half a curtain that ends above the floor, with a fringe.</summary>
    static void Hanging(Paper paper, float hem)
    {
        paper.Canvas.Save();
        // Cuts the curtain at hem - 20, which is 864 for a hem of 884. The clip must be lifted
        // before the fringe, as that hangs below the cut.
        paper.Canvas.ClipRect(new(-40, -40, 960, hem - 20));
        Curtain(paper, 516, 470, 400, 560, 7, false, .16f);
        paper.Canvas.Restore();
        using var fringe = new SKPaint { IsAntialias = true, Color = Hex("c98f48"), StrokeWidth = 3 };
        // The threads start at hem - 8, under the band, and reach 15 below the hem.
        for (var x = -20f; x < 412; x += 7) paper.Canvas.DrawLine(x, hem - 8, x, hem + 15, fringe);
        // Covers both seams: it starts 2 above the cut of the curtain and ends 4 below the upper
        // ends of the threads. That is why it is painted last.
        using var band = Box(-40, hem - 22, 456, 18);
        paper.Lay(band, Hex("e3ad62"), Hex("b9803c"), 1, 1.5f);
    }

    /// <summary>Draws the wagon on its way below the moon, or in one picture below the sun.</summary>
    /// <param name="raised">How much higher the land is, for screens with text at the foot.</param>
    static void Road(Paper paper, SKColor light, SKColor night, bool morning = false, float raised = 0)
    {
        Sky(paper, whole, 1180, morning ? 560 : 380, morning ? 190 : 230, light, night, morning ? .8f : .42f);
        if (morning)
        {
            // Glow and disc repeat the middle that was passed to Sky for the morning, 1180, 560,
            // and the disc also its radius of 190. The glow comes first so that the sun keeps a
            // clear edge.
            paper.Glow(1180, 560, 900, Hex("fff0c0"), .6f);
            using var sun = Disc(1180, 560, 190);
            paper.Lay(sun, Hex("fff6d8"), Hex("ffdc8c"), 1, 2);
        }
        var land = morning ? Hex("b98a78") : Hex("4d4a68");
        Cloud(paper, 620, 250, 260, light.Mix(night, morning ? .12f : .3f));
        Cloud(paper, 1560, 200, 220, light.Mix(night, morning ? .2f : .4f));
        // The land is moved up by raised, so its lower edge is extended by the same amount. With
        // raised = 140 the hills reach 1240 before the move and still end at 1100 in the picture;
        // without this a gap would open at the foot.
        var ground = whole with { Bottom = whole.Bottom + raised };
        paper.Canvas.Save();
        paper.Canvas.Translate(0, -raised);
        // Tones darken towards the viewer: 0 and .2 here, then .42 for the near hill.
        foreach (var (y, h, phase, tone) in new[] { (690f, 30f, 1.2f, 0f), (760, 34, 3.1f, .2f) })
        {
            using var hill = Hill(ground, y, h, phase);
            paper.Lay(hill, land.Darker(tone).Lighter(.04f), land.Darker(tone + .12f), 1.3f, 1.8f);
        }
        foreach (var (x, y, h) in new[] { (180f, 790f, 190f), (270, 800, 150), (420, 796, 120), (1500, 790, 140), (1620, 800, 200),
            (1740, 806, 170) })
            Cypress(paper, x, y, h, land.Darker(.36f));
        using (var near = Hill(ground, 860, 26, 5.2f)) paper.Lay(near, land.Darker(.42f), land.Darker(.56f), 1.6f, 2);
        // Follows the near hill, which would otherwise cover it, and stays inside the moved canvas
        // so that it rises with the land.
        Stages.Wagon.Draw(paper, 800, 890, 420);
        paper.Canvas.Restore();
        // Waits for Restore, because the vignette belongs to the picture and must not move with
        // the land.
        Vignette(paper, morning ? .16f : .38f, 0);
    }

    /// <summary>Draws the child's room behind the sky: a hole, a stool, threads, and the plain back of the paper.</summary>
    static void BehindMoon(Paper paper)
    {
        using (var back = Box(-20, -20, 1960, 1120)) paper.Fill(back, Hex("2c3560"), Hex("6f5a86"));
        paper.Glow(960, 470, 520, Hex("ffdca8"), .3f);
        using (var far = Hill(whole, 600, 18, 1)) paper.Lay(far, Hex("664860"), Hex("3c2a48"), .8f, 1.6f);
        foreach (var (x, s) in new[] { (820f, .8f), (905, .7f), (1010, .84f), (1110, .7f) }) House(paper, x, 612, s, Hex("6b5068"));
        // With the even-odd rule the circle inside the rectangle counts as outside, which cuts the
        // hole. Sky, hill and houses are already painted and show through it.
        using var wall = new SKPathBuilder { FillType = SKPathFillType.EvenOdd };
        wall.AddRect(new(-80, -20, 2000, 1100));
        wall.AddCircle(960, 470, 330);
        using var sheet = wall.Detach();
        paper.DropShadow(sheet, 8, 18, .55f);
        paper.Fill(sheet, Hex("e6dacb"), Hex("b8a4a4"));
        paper.Rim(sheet, Hex("fff6e8"), 4);
        // Lies 22 outside the edge of the hole, so the line is on the paper wall.
        using var ring = Disc(960, 470, 352);
        paper.Line(ring, Hex("8a6f74").Fade(.35f), 2);
        using var thread = new SKPaint { IsAntialias = true, Color = Hex("8a6f74").Fade(.5f), StrokeWidth = 1.6f };
        foreach (var (x, y, r) in new[] { (180f, 420f, 26f), (300, 300, 18), (420, 520, 15), (1500, 360, 20), (1640, 500, 28), (1760, 290, 17) })
        {
            // The thread runs from above the picture to the upper tip of its spark, for example
            // down to 394 for y = 420 and r = 26.
            paper.Canvas.DrawLine(x, -10, x, y - r, thread);
            using var spark = Spark(x, y, r);
            paper.Lay(spark, Hex("d9a862"), .8f, 1.4f);
        }
        using (var floor = Hill(whole, 900, 8, 2)) paper.Lay(floor, Hex("cdbbb2"), Hex("9c8890"), 1.6f, 2.4f);
        // The stool is built upwards around x = 1330: shadow, legs, seat, cushion. The seat hides
        // the tops of the legs at 860, so it has to follow them.
        paper.FloorShadow(1330, 960, 190);
        using (var legs = Polygon(new(1262, 860), new(1282, 860), new(1270, 960), new(1250, 960)))
        using (var other = Polygon(new(1378, 860), new(1398, 860), new(1410, 960), new(1390, 960)))
        {
            paper.Lay(legs, Hex("9a6a50"), 1, 1.5f);
            paper.Lay(other, Hex("9a6a50"), 1, 1.5f);
        }
        using (var seat = Oval(1330, 856, 96, 22)) paper.Lay(seat, Hex("c08a5c"), 1.3f, 1.8f);
        using (var cushion = Oval(1330, 842, 80, 18)) paper.Lay(cushion, Hex("b0525a"), 1, 1.8f);
        Vignette(paper, .3f, 0);
    }
}
