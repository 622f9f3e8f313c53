/*
 * Supplies the layers from which a drawn card and its hall are put together: backdrop, swags,
 * footlights, curtain, valance, seal, frame, light, grounds and one sun for each rarity from 3 to
 * 6. All yields them in turn, each with its size and a callback that draws it. The layers of a
 * card share the measures Wide and High, while the frame and the sun have sizes of their own. No
 * drawing depends on another having run before it.
 */
using MirelQuorin.Artist.Stages;
using SkiaSharp;
using static MirelQuorin.Artist.Shapes;
using static MirelQuorin.Artist.Tint;

namespace MirelQuorin.Artist;

/// <summary>The cards of a draw as little theatres: curtain, light, ground, and suns that show the rarity.</summary>
static class SummoningCards
{
    /// <summary>
    /// The frame is 16 larger in both directions, and its opening of 244 by 334 is 2 smaller than
    /// the card. Centred on a card, it therefore covers the edge by 1 on each side; keep this when
    /// changing the size.
    /// </summary>
    const float Wide = 246, High = 336;

    static readonly SKColor wine = Hex("8a3f43"), gold = Palette.Gold, light = Palette.LightGold;

    public static IEnumerable<ThemePicture> All()
    {
        yield return ThemePicture.Fixed("draw_hall", 1920, 1080, 0, Hall);
        yield return ThemePicture.Fixed("draw_swags", 1920, 104, 0, paper => Theatre.Swags(paper, 84));
        yield return ThemePicture.Fixed("draw_lights", 1920, 160, 0, paper =>
        {
            // Theatre draws at the heights of a full stage. Moving up by 920 shows its lowest
            // strip, so 1056 lands at 136 of 160.
            paper.Canvas.Translate(0, -920);
            Theatre.Footlights(paper, 1056);
            Theatre.Front(paper, 1056);
        });
        // The left half. The right one is mirrored.
        yield return ThemePicture.Fixed("draw_curtain", Wide / 2 + 4, High, .6f,
            paper => Theatre.Drape(paper, new(-6, -4, Wide / 2 + 4, High + 6), 3, wine.Lighter(.04f), 30, 5));
        yield return ThemePicture.Fixed("draw_valance", Wide, 52, .6f, Valance);
        yield return ThemePicture.Fixed("draw_seal", 92, 92, .8f, Seal);
        yield return ThemePicture.Fixed("draw_frame", 262, 352, 1, Frame);
        yield return ThemePicture.Fixed("draw_light", Wide, High, 0, Light);
        yield return ThemePicture.Fixed("draw_ground_0", Wide, High, 0, paper => Ground(paper, Hex("4a3a4c")));
        for (var i = 0; i < 3; i++)
        {
            var color = Hex("3a2a3c").Mix(Palette.Attributes[i].Color, .42f);
            yield return ThemePicture.Fixed($"draw_ground_{i + 1}", Wide, High, 0, paper => Ground(paper, color));
        }
        for (var rarity = 3; rarity <= 6; rarity++)
        {
            // A loop variable of for is shared by all passes. Without this copy, a callback that
            // runs after the loop would read 7 instead of its own rarity.
            var stars = rarity;
            yield return ThemePicture.Fixed($"draw_sun_{rarity}", 620, 620, 1, paper => Sun(paper, stars));
        }
    }

    /// <summary>Draws the dark hall from large folded sheets, darker than any card.</summary>
    static void Hall(Paper paper)
    {
        SKColor night = Hex("1f162b"), dusk = Hex("6b4170");
        using (var back = Box(-20, -20, 1960, 1120)) paper.Fill(back, night.Lighter(.06f), night);
        for (var i = 0; i < 7; i++)
        {
            // The sheets shrink from 1240 to 340 and go from dark to light, so each leaves a rim
            // of the one before. The remainders of i only shift the centres, by up to 46 and 34,
            // to make the rims uneven.
            var outer = 1240 - i * 150f;
            using var sheet = Star(960 + (i % 3 - 1) * 46, 500 + (i % 2 * 2 - 1) * 34, outer, outer * .84f, 5, i * 23);
            var color = night.Mix(dusk, (i + 1) / 7f);
            paper.Lay(sheet, color.Lighter(.02f), color.Darker(.14f), 2, 1.6f, .2f);
        }
        paper.Glow(960, 470, 760, Hex("c77d9c"), .16f);
        Scenery.Vignette(paper, .3f, 0);
    }

    static void Valance(Paper paper)
    {
        for (var i = 0; i < 3; i++)
        {
            float x = i * Wide / 3, w = Wide / 3;
            using var swag = Svg($"M{x} -6 H{x + w} V18 Q{x + w / 2} 62 {x} 18 Z");
            paper.Cut(swag, new Sheet(wine.Lighter(.05f), wine.Darker(.1f)) { Height = .8f, EdgeWidth = 1 });
            // The same curve as the lower edge of the swag. Its control point at 62 makes it sag
            // to 40, which leaves room for the line within the height of 52.
            using var hem = Svg($"M{x} 18 Q{x + w / 2} 62 {x + w} 18");
            paper.Line(hem, gold, 4);
        }
        // The beads cover the joints at 82 and 164. They need a loop of their own, since the next
        // swag would otherwise lie over half a bead.
        for (var i = 1; i < 3; i++)
        {
            using var bead = Disc(i * Wide / 3, 20, 6);
            paper.Lay(bead, Hex("f4dba8"), light, .5f, 1);
        }
    }

    static void Seal(Paper paper)
    {
        using (var rim = Star(46, 46, 45, 38, 20)) paper.Lay(rim, light, gold, 1, 1.4f);
        using (var disc = Disc(46, 46, 31)) paper.Lay(disc, wine.Darker(.25f), wine.Darker(.4f), .4f, 1.4f);
        using var spark = Spark(46, 46, 25);
        paper.Lay(spark, Hex("fff0cc"), Hex("f3d597"), .5f, 1.2f);
    }

    /// <summary>Draws the frame, which is the same for all cards until they open.</summary>
    static void Frame(Paper paper)
    {
        using var outer = Ticket(0, 0, 262, 352, 15);
        using var inner = Ticket(9, 9, 244, 334, 13);
        // Only the ring between the two outlines is cut, so the middle stays open for the card.
        using var band = outer.Without(inner);
        paper.Cut(band, new Sheet(Hex("5a2c38")) { Height = 1, EdgeWidth = 1.4f });
        using (var line = Ticket(6, 6, 250, 340, 13)) paper.Line(line, light, 2);
        foreach (var (x, y) in new[] { (9f, 9f), (253, 9), (9, 343), (253, 343) })
        {
            using var spark = Spark(x, y, 10);
            paper.Lay(spark, Hex("f6d79a"), light, .4f, .8f);
        }
    }

    static void Light(Paper paper)
    {
        using var sheet = Box(0, 0, Wide, High);
        paper.Cut(sheet, new Sheet(Hex("ffe6a8"), Hex("f6cf84")) { Height = 0, EdgeWidth = 0 }, () =>
        {
            // Every second sector of 18 degrees gets a ray, ten in all; the sheet shows between
            // them. The floor comes afterwards and covers their lower ends.
            for (var i = 0; i < 20; i += 2)
            {
                using var ray = Fan(Wide / 2, High * .44f, 0, 340, i * 18, i * 18 + 18, 1, 0);
                paper.Flat(ray, Hex("fff6dc").Fade(.8f));
            }
            using (var floor = Box(-4, High - 40, Wide + 8, 60)) paper.Cut(floor, new Sheet(Hex("d99a62"), Hex("b97848")) { Height = .5f, EdgeWidth = 1 });
            paper.Glow(Wide / 2, High * .44f, 190, Hex("fffaf0"), .5f);
        });
    }

    static void Ground(Paper paper, SKColor color)
    {
        using var sheet = Box(0, 0, Wide, High);
        paper.Cut(sheet, new Sheet(color) { Height = 0, EdgeWidth = 0 }, () =>
        {
            for (var i = 0; i < 2; i++)
            {
                using var disc = Disc(Wide / 2, 150, 116 - i * 26);
                paper.Cut(disc, new Sheet(color.Lighter(.09f + .08f * i)) { Height = .7f, EdgeWidth = 1.3f });
            }
        });
    }

    /// <summary>Draws the sun: ★3 blue, ★4 gold, ★5 all four colours, ★6 the same with a golden ring.</summary>
    static void Sun(Paper paper, int stars)
    {
        const float middle = 310;
        SKColor blue = Hex("5f86b8"), gild = Hex("efc063");
        // Five and six stars share the four colours and differ only in the ring of pleats below.
        SKColor[] colours = stars switch
        {
            3 => [blue, blue.Lighter(.3f)],
            4 => [gild, gild.Lighter(.34f)],
            _ => [Hex("c8443f"), gild, Hex("4f8f68"), Hex("4a6fa8")],
        };
        const int folds = 24;
        for (var i = 0; i < folds; i++)
        {
            using var fold = Fold(middle, middle, 60, 282, 0, 360, folds, i, .07f);
            // With two colours they alternate from fold to fold. With four, three folds in a row
            // share one: fold 13 gives 13 / 3 = 4, and 4 % 4 = 0, the first colour again. The 24
            // folds hold this pattern of 12 twice, so it closes without a break.
            paper.Cut(fold, new Sheet(colours[i / (stars > 4 ? 3 : 1) % colours.Length].Darker(i % 2 * .1f)) { Height = .8f, EdgeWidth = 1.2f });
        }
        if (stars > 5) paper.Pleats(middle, middle, 60, 232, 0, 360, 24, light, gild, 1.2f);
        else if (stars > 4) paper.Pleats(middle, middle, 60, 196, 0, 360, 24, Hex("fff0cc"), gild.Lighter(.4f), 1);
        paper.Glow(middle, middle, 300, Hex("fff0cc"), .5f);
    }
}
