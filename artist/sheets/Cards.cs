/*
 * Describes the pictures that make up a card and the things round it: rarity frames, backs,
 * attribute marks, skill tickets and item squares. All yields each with a name, a size and a
 * function that draws it later; the other methods either build such a picture from colours or do
 * the drawing. Most shapes are cut from Shapes.Ticket, and rings come from taking a smaller ticket
 * out of a larger one. Mark is public and scales with its radius, so it can be drawn at other
 * sizes too.
 */
using SkiaSharp;

namespace MirelQuorin.Artist;

/// <summary>Frames, backs and marks of cards, skill tickets, and squares for things.</summary>
static class Cards
{
    static readonly SKColor silver = Tint.Hex("b9b3b6"), ivory = Tint.Hex("f6ecdc"), red = Tint.Hex("b23b40");

    public static IEnumerable<ThemePicture> All()
    {
        // The number becomes part of the name and also selects the design in Frame.
        foreach (var rarity in new[] { 3, 4, 5, 6 })
            yield return ThemePicture.Sliced("frame_" + rarity, 44, .5f, (paper, width, height) => Frame(paper, width, height, rarity), 64) with
            { Shaded = false };
        yield return ThemePicture.Fixed("frame_crest", 60, 27, .6f, Crest);
        yield return ThemePicture.Sliced("card_chosen", 30, 0, (paper, width, height) =>
        {
            using var sheet = Shapes.Ticket(0, 0, width, height, 15);
            // The blurred light goes under a sheet of the same shape, so it shows only as a halo
            // outside the edge, for which the margin of 26 leaves room.
            using (var blur = SKMaskFilter.CreateBlur(SKBlurStyle.Normal, 10))
            using (var light = new SKPaint { Color = Tint.Hex("ffdca8").Fade(.6f), MaskFilter = blur }) paper.Canvas.DrawPath(sheet, light);
            paper.Cut(sheet, new Sheet(Tint.Hex("fff0d0")) { Height = 0, EdgeFade = 30 });
        }, 64) with
        { Margin = new(26), Shaded = false };

        foreach (var (name, color, second) in Palette.Attributes)
        {
            // A dark ground with 34 percent of the attribute's colour. It is declared inside the
            // loop, so each drawing function keeps its own value although it runs later.
            var back = Tint.Hex("3a2a3c").Mix(color, .34f);
            yield return ThemePicture.Fixed("card_" + name, 216, 276, 0, paper => Back(paper, 216, 276, back));
            yield return ThemePicture.Sliced("back_" + name, 29, 0, (paper, width, height) =>
            {
                using var sheet = Shapes.Ticket(0, 0, width, height, 15);
                paper.Cut(sheet, Buttons.Flat(back, 0, 29, .2f));
            });
            // The attribute's name is also the name of its icon, so a new attribute needs an icon
            // of that name.
            yield return ThemePicture.Fixed("mark_" + name, 60, 60, .5f, paper => Mark(paper, 30, 30, 30, name, color));
            yield return Skill("skill_" + name, color.Darker(.28f), .34f);
            yield return Skill("skill_" + name + "_down", color.Darker(.4f), .34f);
        }
        yield return Skill("skill_off", Tint.Hex("4a3f47"), .2f);
        yield return Skill("skill_ability", Tint.Hex("6b4f34"), .34f);
        yield return Skill("skill_cover", Tint.Hex("1d141f"), .1f);
        // A ring 4 wide with an empty middle, so that a ticket beneath it stays visible.
        yield return ThemePicture.Sliced("skill_chosen", 24, .6f, (paper, width, height) =>
        {
            using var outer = Shapes.Ticket(0, 0, width, height, 10);
            using var inner = Shapes.Ticket(4, 4, width - 8, height - 8, 10);
            using var frame = outer.Without(inner);
            paper.Cut(frame, new Sheet(Palette.LightGold) { Height = .6f, EdgeWidth = 1, EdgeFade = 24, Grain = .3f });
        }, 32) with
        { Shaded = false };
        yield return ThemePicture.Fixed("number_disc", 32, 32, .5f, paper =>
        {
            using var disc = Shapes.Disc(16, 16, 16);
            paper.Cut(disc, new Sheet(Tint.Hex("f6ecdc")) { Height = .5f, Grain = .3f, EdgeWidth = 1 });
        });
        yield return Thing("thing", Tint.Hex("3a2a3c"), Palette.Gold);
        yield return Thing("thing_empty", Tint.Hex("2c2028"), Tint.Hex("6b5f66"));
        yield return ThemePicture.Fixed("star", 40, 38, .3f, paper => Star(paper, Palette.Spark));
        yield return ThemePicture.Fixed("star_off", 40, 38, .3f, paper => Star(paper, Tint.Hex("6b5f66")));
    }

    /// <summary>
    /// The border of 24 is also the run of the edge light. Pressed tickets differ from those at
    /// rest in colour only.
    /// </summary>
    static ThemePicture Skill(string name, SKColor color, float edge) => ThemePicture.Sliced(name, 24, .5f, (paper, width, height) =>
    {
        using var sheet = Shapes.Ticket(0, 0, width, height, 10);
        paper.Cut(sheet, Buttons.Flat(color, .5f, 24, edge));
    }, 64);

    static ThemePicture Thing(string name, SKColor color, SKColor line) => ThemePicture.Sliced(name, 25, .5f, (paper, width, height) =>
    {
        // The whole square is cut in the line colour first. The inner sheet then covers all but a
        // rim of 3.5.
        using (var outer = Shapes.Ticket(0, 0, width, height, 11)) paper.Cut(outer, Buttons.Flat(line, .5f, 25, .3f));
        using var inner = Shapes.Ticket(3.5f, 3.5f, width - 7, height - 7, 11);
        paper.Cut(inner, Buttons.Flat(color, 0, 25, .16f));
    }, 64);

    static void Star(Paper paper, SKColor color)
    {
        // The centre is at y 21 and not in the middle, since a five-pointed star standing on two
        // tips reaches 20 up but only about 16 down.
        using var star = Shapes.Star(20, 21, 20, 9.6f, 5);
        paper.Cut(star, new Sheet(color) { Height = .3f, Grain = .3f, EdgeWidth = 1.2f });
    }

    static void Back(Paper paper, float width, float height, SKColor color)
    {
        using var sheet = Shapes.Ticket(0, 0, width, height, 15);
        paper.Cut(sheet, new Sheet(color) { Height = 0, EdgeWidth = 0 }, () =>
        {
            // For a height of 276 and a width of 216, the centre is at y 127 and the radius about
            // 91. The disc thus ends near y 218, and the strip, which begins at 201, covers its
            // foot.
            using (var disc = Shapes.Disc(width / 2, height * .46f, width * .42f))
                paper.Cut(disc, new Sheet(color.Lighter(.14f)) { Height = .5f, EdgeWidth = 1.2f });
            // Reaches 4 past both sides and 15 past the bottom, so that its edge line shows only
            // at the top. The surrounding cut trims the rest.
            using var strip = Shapes.Box(-4, height - 75, width + 8, 90);
            paper.Cut(strip, new Sheet(Tint.Hex("2c2028")) { Height = .4f, Edge = Tint.Hex("2c2028").Lighter(.3f), EdgeWidth = 1.2f });
        });
    }

    /// <summary>Draws a coloured disc on an ivory one, with a sign, so that the mark can be read without its colour.</summary>
    public static void Mark(Paper paper, float x, float y, float r, string sign, SKColor color)
    {
        using (var rim = Shapes.Disc(x, y, r)) paper.Cut(rim, new Sheet(ivory) { Height = .5f, EdgeWidth = 0, Grain = .3f });
        // The ivory rim is a tenth of the radius but at least 2, so small marks keep a visible
        // one: 3 for a radius of 30, and 2 instead of 1.5 for 15.
        using (var disc = Shapes.Disc(x, y, r - MathF.Max(2, .1f * r)))
            paper.Cut(disc, new Sheet(color) { Height = 0, EdgeWidth = 1.2f, Grain = .3f });
        // The icon's square has a side of 1.12 r and begins .56 r before the centre, which centres
        // it. For r 30 it runs from 13.2 to 46.8 in a picture of 60.
        Icons.Draw(paper, sign, x - .56f * r, y - .56f * r, 1.12f * r, new(ivory, color, color), .25f);
    }

    static void Frame(Paper paper, float width, float height, int rarity)
    {
        // Cuts a ring between two insets from the picture's edge. The corners get smaller with the
        // inset, except that an inner edge beyond 12 takes a fixed 13.5: an inset of 9 gives 12,
        // while 14 gives 13.5.
        void Band(float outer, float inner, SKColor color, float high, float edge = 1.4f)
        {
            using var from = Shapes.Ticket(outer, outer, width - 2 * outer, height - 2 * outer, 15 - outer / 4);
            using var to = Shapes.Ticket(inner, inner, width - 2 * inner, height - 2 * inner, inner > 12 ? 13.5f : 15 - inner / 3);
            using var band = from.Without(to);
            paper.Cut(band, new Sheet(color) { Height = high, EdgeWidth = edge, EdgeFade = 44, Grain = .4f });
        }

        // Puts a spark in each corner, on a fan-shaped piece if fan is above zero.
        void Corners(float fan, SKColor light, float spark)
        {
            foreach (var (x, y) in new[] { (0f, 0f), (width, 0), (width, height), (0, height) })
            {
                // Signs that point from the corner into the picture, so one description serves all
                // four. At the upper right they are -1 and 1, and At(23, 0) lies 32 left of the
                // edge and 9 below it.
                float insideX = x == 0 ? 1 : -1, insideY = y == 0 ? 1 : -1;
                if (fan > 0)
                {
                    SKPoint At(float across, float down) => new(x + insideX * (9 + across), y + insideY * (9 + down));
                    using var path = new SKPathBuilder();
                    path.MoveTo(At(0, 0));
                    path.LineTo(At(fan, 0));
                    // The control point is close to the corner, which makes the long side of the
                    // fan hollow.
                    path.QuadTo(At(fan * .3f, fan * .3f), At(0, fan));
                    path.Close();
                    using var corner = path.Detach();
                    paper.Cut(corner, new Sheet(Palette.LightGold.Darker(.06f)) { Height = .35f, Grain = .3f, EdgeWidth = 1 });
                }
                // Comes after the fan so as to lie on it.
                using var star = Shapes.Spark(x + insideX * 11, y + insideY * 11, spark);
                paper.Cut(star, new Sheet(light) { Height = .35f, Grain = .3f, EdgeWidth = .8f });
            }
        }

        // Later bands lie on earlier ones, and corners on both. Any value other than 3, 4 or 5
        // gets the red frame.
        switch (rarity)
        {
            case 3:
                Band(0, 9, silver, .5f);
                break;
            case 4:
                Band(0, 9, Palette.Gold, .5f);
                Corners(0, Tint.Hex("f6d79a"), 9.5f);
                break;
            case 5:
                Band(0, 14, Palette.Gold, .5f);
                // Lies within the gold band of 0 to 14, leaving 4 of gold on either side.
                Band(4, 10, ivory, 0, 1);
                Corners(23, Tint.Hex("fdf4e4"), 11);
                break;
            default:
                Band(0, 15, red, .5f);
                Band(4.5f, 11, Palette.LightGold, 0, 1);
                Corners(25, Tint.Hex("fdf4e4"), 11);
                break;
        }
    }

    /// <summary>Draws the crest at the middle of the upper edge of the highest frame.</summary>
    static void Crest(Paper paper)
    {
        // Only the upper halves of two rosettes, since the lower ones would cover the picture.
        using var upper = Shapes.Box(-10, -10, 80, 37);
        // Both rosettes are centred at y 28, just below the cut at 27, so a little less than half
        // of each remains. Gold, red and spark must follow in this order, each being smaller than
        // the last.
        using (var star = Shapes.Star(30, 28, 29, 22.5f, 12))
        using (var gold = star.Intersect(upper)) paper.Cut(gold, new Sheet(Palette.Gold) { Height = .6f, Grain = .3f, EdgeWidth = 1.2f });
        using (var star = Shapes.Star(30, 28, 20, 16, 12))
        using (var inner = star.Intersect(upper)) paper.Cut(inner, new Sheet(red) { Height = .3f, Grain = .3f, EdgeWidth = 1 });
        using var spark = Shapes.Spark(30, 17, 8.5f);
        paper.Cut(spark, new Sheet(Tint.Hex("fdf4e4")) { Height = .3f, Grain = .3f, EdgeWidth = .6f });
    }
}
