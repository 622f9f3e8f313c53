/*
 * Adds skirts, coats, breeches and aprons to a Doll, and draws smaller details straight on a
 * Paper. The garment methods hand a drawing callback to Doll.Add with a layer and mostly a Swing,
 * while CoatTail, JacketFront, Patch and Fur draw at once and so belong inside such a callback.
 * Coordinates are those of the body, with y growing downwards, so a larger hem means a longer
 * garment. Within a garment the order of drawing matters, since later sheets and trims lie over
 * earlier ones.
 */
using SkiaSharp;

namespace MirelQuorin.Artist;

// Garments that vary in colour, length and cut.
static partial class Wardrobe
{
    /// <summary>Adds a pleated skirt centred on x 491.</summary>
    public static Doll Skirt(this Doll doll, SKColor color, SKColor trim, float hem = 778, float half = 112, Edge edge = Edge.Plain, int count = 5,
        int folds = 5, bool rich = false, float top = 562, Action<Paper, SKPath>? details = null, Swing? swing = null) => doll.Add(Layer.Skirt, paper =>
    {
        // Waves use a depth of 6 and points 16; a plain edge ignores both depth and count, because
        // Bell then places its own few points.
        var skirt = Bell(top, hem, 491 - half, 491 + half, 14, edge, count, edge == Edge.Waves ? 6 : 16);
        paper.Sheet(skirt, color, () =>
        {
            // Folds come first, so that the trim and the caller's details lie over them. Their
            // width follows the skirt: a half width of 112 gives 22.4.
            if (folds > 0) paper.Pleated(skirt, color, folds, half * .2f);
            if (rich) paper.RichHem(skirt, trim, 8, 7);
            else paper.Hem(skirt, trim, 7);
            details?.Invoke(paper, skirt);
        }, .7f, .14f);
    }, swing ?? Swing.Skirt);

    /// <summary>Adds two panels of a coat or an overskirt that are open at the front.</summary>
    public static Doll Panels(this Doll doll, SKColor color, SKColor trim, float hem = 736, float half = 116, float gap = .36f, Swing? swing = null) =>
        doll.Add(Layer.Skirt, paper =>
        {
            // The same points serve both panels: side mirrors them about x 491.
            foreach (var side in new[] { -1, 1 })
            {
                // Turns a share of the half width into an x: with half 116, X(1) is 375 on the
                // left and 607 on the right.
                float X(float part) => 491 + side * half * part;
                // The second list repeats the three inner points of the outline, so that the trim
                // runs exactly along the opening; change both together. Keep gap below .62, or the
                // corner at gap + .18 passes the next hem point at .8.
                paper.CoatTail(color, trim, [PathPoint.Corner(491 + side * 46, 560), (491 + side * 22, 566), PathPoint.Corner(491 + side * 5, 564),
                    (X(gap * .5f), (564 + hem) / 2), PathPoint.Corner(X(gap + .18f), hem + 16), (X(.8f), hem + 8), PathPoint.Corner(X(1), hem - 4),
                    (491 + side * (46 + half * .34f), (560 + hem) / 2)],
                    [(491 + side * 5, 564), (X(gap * .5f), (564 + hem) / 2), (X(gap + .18f), hem + 16)], null, 4.4f);
            }
        }, swing ?? Swing.Skirt with { Covers = false });

    /// <summary>Draws one side of an open coat: its outline, and the inner edge, which has the same trim as the hem.</summary>
    public static void CoatTail(this Paper paper, SKColor color, SKColor trim, string outline, string inner, string? folds = null, float line = 3,
        float hem = 6) => paper.CoatTail(color, trim, Shapes.ParsePoints(outline), Shapes.ParsePoints(inner), folds, line, hem);

    /// <summary>
    /// Both the public overload and Panels end here. The same path is used for the sheet and its
    /// hem, and the inner line is drawn before the hem, which covers its lower end.
    /// </summary>
    static void CoatTail(this Paper paper, SKColor color, SKColor trim, PathPoint[] outline, PathPoint[] inner, string? folds, float line, float hem = 6)
    {
        var tail = Shapes.Closed(outline);
        paper.Sheet(tail, color, () =>
        {
            if (folds != null) paper.Folds(color, folds);
            paper.Line(Shapes.Open(inner), trim, line);
            paper.Hem(tail, trim, hem);
        }, .8f, .12f);
    }

    /// <summary>Adds short trousers or the seat of long ones. The legs are drawn by <see cref="Leg"/>.</summary>
    public static Doll Breeches(this Doll doll, SKColor color, SKColor trim, float hem = 726) => doll.Add(Layer.Skirt, paper =>
    {
        // The points at hem - 32 and hem - 24 cut the notch between the legs: with hem 726 the
        // legs reach 730 and the notch rises to 694. The sides are fixed at y 640, so hem must
        // stay well below that.
        var legs = Shapes.Closed($"^444,560 ^540,560 560,640 ^568,{hem - 6} 532,{hem + 4} ^498,{hem - 2} 496,{hem - 24} 490,{hem - 32} " +
            $"484,{hem - 24} ^482,{hem - 2} 448,{hem + 4} ^414,{hem - 8} 424,640");
        paper.Sheet(legs, color, () => paper.Hem(legs, trim, 6), .5f, .1f);
    }, Swing.Trousers);

    /// <summary>Adds a festival coat: straight, open at the neck, with a broad collar band and a sash.</summary>
    public static Doll Happi(this Doll doll, SKColor color, SKColor band, SKColor sash, float hem = 660, Action<Paper>? pattern = null)
    {
        // The result is dropped here and at the next Add, which works because these calls change
        // the doll itself. The pattern is run once for the torso and once for the tail, so it has
        // to cover both, from the shoulders to the hem.
        doll.Torso(color, paper =>
        {
            paper.Sheet(Shapes.Closed("^468,430 ^514,430 ^490,500"), Tint.Hex("f1e9dc"), null, .2f);
            pattern?.Invoke(paper);
        }, 2);
        doll.Add(Layer.Skirt, paper =>
        {
            // Starts at y 560 while the torso goes down to 598, so the overlap hides the seam when
            // the tail swings.
            var tail = Shapes.Closed($"^444,560 ^540,560 560,620 ^566,{hem} 530,{hem + 8} ^496,{hem + 4} ^490,{hem - 14} " +
                $"^482,{hem + 4} 446,{hem + 8} ^416,{hem - 2} 426,620");
            paper.Sheet(tail, color, () =>
            {
                // Here the pattern comes after the hem and may run over the band, unlike the
                // details of an apron's or skirt's cloth, which have no such second pass on the
                // torso.
                paper.Hem(tail, band, 9);
                pattern?.Invoke(paper);
            }, .8f, .1f);
        }, Swing.Trousers);
        return doll.Add(Layer.Belt, paper =>
        {
            // The two collar bands cross on the chest: this one is drawn first and passes under
            // the next. The sash then covers the crossing's lower part, and the knot covers the
            // top of the sash's end.
            paper.Sheet(Shapes.Tube([(462, 430, 15), (482, 500, 16), (493, 596, 15)]), band, null, .5f);
            paper.Sheet(Shapes.Tube([(522, 430, 15), (500, 500, 16), (488, 596, 15)]), band, null, .6f);
            paper.Sheet(Shapes.Closed("^442,546 492,556 ^540,546 ^542,572 492,582 ^440,572"), sash, null, .6f);
            paper.Sheet(Shapes.Closed("^456,566 ^474,570 ^470,620 ^460,612 ^450,620"), sash.Darker(.08f), null, .5f);
            paper.Sheet(Shapes.Closed("452,552 466,550 474,562 466,576 452,574 446,562"), sash.Lighter(.06f), null, .5f);
        });
    }

    /// <summary>Adds an apron over the skirt, with or without a bib.</summary>
    public static Doll Apron(this Doll doll, SKColor color, SKColor trim, float hem = 740, bool bib = true, Action<Paper>? details = null)
    {
        // The bib reaches y 566 and the apron starts at about 560, so no gap opens at the waist.
        // The bib has no swing, while the apron takes the skirt's bone and rates and moves with
        // it.
        if (bib) doll.Add(Layer.Belt, paper =>
            paper.Sheet(Shapes.Closed("^458,478 492,484 ^526,478 ^532,566 ^450,566"), color, () =>
                paper.Line(Shapes.Open("^458,481 492,487 ^526,481"), trim, 4), .5f, .05f));
        doll.Add(Layer.Skirt, paper =>
        {
            var apron = Shapes.Closed($"^452,560 492,566 ^534,560 546,650 ^558,{hem - 14} 530,{hem + 4} 492,{hem + 8} 446,{hem + 2} " +
                $"^414,{hem - 16} 436,650");
            paper.Sheet(apron, color, () =>
            {
                paper.Hem(apron, trim, 6);
                details?.Invoke(paper);
            }, .8f, .07f);
        }, Swing.Skirt with { Covers = false });
        return doll;
    }

    /// <summary>Draws the front of a jacket: a row of buttons, and lapels that show the shirt.</summary>
    public static void JacketFront(this Paper paper, SKColor color, SKColor shirt, SKColor buttons, int count = 3)
    {
        // The shirt goes first and the lapels cover its slanting edges, meeting at (491, 512).
        // Buttons start just below, at 522, and follow every 18: three stand at 522, 540 and 558.
        paper.Sheet(Shapes.Closed("^466,430 ^516,430 ^490,510"), shirt, null, .2f);
        paper.Sheet(Shapes.Closed("^462,430 ^470,430 ^491,512 ^474,496 ^458,474"), color.Lighter(.1f), null, .5f);
        paper.Sheet(Shapes.Closed("^520,430 ^512,430 ^491,512 ^508,496 ^526,474"), color.Lighter(.1f), null, .5f);
        for (var i = 0; i < count; i++) paper.Detail(Shapes.Disc(492, 522 + i * 18, 4.6f), buttons, .3f);
    }

    /// <summary>Draws a patch with stitches.</summary>
    public static void Patch(this Paper paper, float x, float y, float size, SKColor color, float turn = 0) => paper.At(x, y, () =>
    {
        paper.Sheet(Shapes.Box(-size / 2, -size / 2, size, size, 2), color, null, .35f);
        // Three stitches on each of four sides. They run from .36 to .62 of the size and so cross
        // the edge at .5: on a patch of 20, from 7.2 to 12.4 across an edge at 10.
        for (var i = -1; i <= 1; i++)
            foreach (var side in new[] { -1, 1 })
            {
                paper.Line(Shapes.Open($"^{i * size * .3f},{side * size * .36f} ^{i * size * .3f},{side * size * .62f}"), Tint.Hex("f0dcc0"), 1.6f);
                paper.Line(Shapes.Open($"^{side * size * .36f},{i * size * .3f} ^{side * size * .62f},{i * size * .3f}"), Tint.Hex("f0dcc0"), 1.6f);
            }
    }, turn);

    /// <summary>Draws fur along a line, as overlapping soft balls.</summary>
    public static void Fur(this Paper paper, SKColor color, float r, string line)
    {
        var walk = Shapes.Sample([.. Shapes.ParsePoints(line).Select(point => (point.X, point.Y, 1f))]);
        // Lies far outside the figure, so that the first sample passes the distance test and gets
        // a ball.
        var last = new SKPoint(-999, 0);
        var number = 0;
        foreach (var (at, _, _) in walk)
        {
            // Skips samples until the next ball is at least 1.1 radii away, which still leaves
            // neighbours overlapping.
            if (SKPoint.Distance(last, at) < r * 1.1f) continue;
            last = at;
            // The arguments are evaluated from left to right, so number is already raised when it
            // is multiplied by 20: the first ball gets offset 0 and 20, the second .2 r and 40.
            paper.Sheet(Shapes.Wavy(at.X, at.Y + number++ % 2 * r * .2f, r, r * .09f, 7, number * 20), color, null, .35f, .08f);
        }
    }
}
