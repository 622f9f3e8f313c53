/*
 * Adds the basic garments to a Doll: torso, petticoat, belt, scarves, collars and capes. Each
 * hands Doll.Add a layer and a drawing callback, and returns the result so that calls can be
 * chained. Bell computes the outline shared by skirts, petticoats and shoulder capes, and Pleated
 * lays folds on such an outline from its bounds. Bow draws on a Paper directly. Coordinates are
 * fixed to one body, centred near x 492, so changed numbers must still meet the neighbouring
 * garments.
 */
using SkiaSharp;

namespace MirelQuorin.Artist;

/// <summary>Clothes that several figures wear, in the body's frame: waist at y 566, shoulders at 455, soles at 950.</summary>
static partial class Wardrobe
{
    /// <summary>The cut of the lower edge of a sheet.</summary>
    public enum Edge { Plain, Waves, Points }

    public static Doll Torso(this Doll doll, SKColor color, Action<Paper>? details = null, float wide = 0, float foot = 598) =>
        doll.Add(Layer.Torso, paper =>
        {
            // The extra width counts fully at the shoulders, .7 at the waist and .6 at the foot:
            // 10 moves the left side from 454, 448 and 444 to 444, 441 and 438. The foot at 598
            // reaches below the waist, under whatever starts there.
            var shape = Shapes.Closed($"^{454 - wide},434 472,428 512,428 ^{532 + wide},434 {540 + wide},476 {534 + wide * .7f},540 " +
                $"^{538 + wide * .6f},{foot} ^{444 - wide * .6f},{foot} {448 - wide * .7f},540 {443 - wide},476");
            paper.Sheet(shape, color, () => details?.Invoke(paper), .5f, .1f);
        });

    /// <summary>Returns the outline of a skirt, coat tail or gown, narrow at the waist. Left and right are its corners at the hem.</summary>
    public static SKPath Bell(float top, float hem, float left, float right, float sag = 14, Edge edge = Edge.Plain, int count = 5, float depth = 12,
        float topLeft = 448, float topRight = 536, float bulge = .5f)
    {
        // The points go once round: along the waist to the right, down the right side, back along
        // the hem to the left, and up. Keep this order, or the outline crosses itself.
        var points = new List<PathPoint> { PathPoint.Corner(topLeft, top), ((topLeft + topRight) / 2, top + 4), PathPoint.Corner(topRight, top) };
        var side = top + (hem - top) * .5f;
        // A bulge of .5 puts this point on the straight line from waist to hem; more pushes the
        // side outwards. From 538 to 600, .78 gives about 586 instead of 569.
        points.Add((topRight + (right - topRight) * bulge, side));
        points.Add(PathPoint.Corner(right, hem));
        // A parabola that is 0 at both corners and the full sag in the middle: hem 778 with sag 14
        // gives 792 at t .5, and 788.5 at t .25.
        float At(float t) => hem + sag * 4 * t * (1 - t);
        // A plain edge needs only three points between the corners, at t .25, .5 and .75, whatever
        // the count.
        var steps = edge == Edge.Plain ? 4 : count;
        for (var i = 0; i < steps; i++)
        {
            float t = (i + .5f) / steps, next = (i + 1f) / steps;
            float X(float part) => right + (left - right) * part;
            if (edge == Edge.Plain)
            {
                if (i < steps - 1) points.Add((X(next), At(next)));
                continue;
            }
            // Waves hang below the hem line in the middle of each step, whereas points are cut
            // upwards there and leave their tips between the steps. With five steps, hem 778 and
            // sag 14, the first middle lies at 783; a depth of 6 makes a wave reach 789, and 16
            // raises the cut to 767.
            points.Add((X(t), At(t) + (edge == Edge.Waves ? depth : -depth)));
            // The last step ends at the left corner, which is added after the loop.
            if (i == steps - 1) continue;
            points.Add(edge == Edge.Waves ? (X(next), At(next) - depth * .2f) : PathPoint.Corner(X(next), At(next)));
        }
        points.Add(PathPoint.Corner(left, hem));
        points.Add((topLeft + (left - topLeft) * bulge, side));
        return Shapes.Closed([.. points]);
    }

    /// <summary>Draws evenly spaced folds from the waist to the hem of a bell.</summary>
    public static void Pleated(this Paper paper, SKPath bell, SKColor color, int count, float width = 24, float from = .1f, float spread = .86f)
    {
        var box = bell.Bounds;
        var middle = 492f;
        for (var i = 0; i < count; i++)
        {
            // Spreads the folds from -1 to 1: five give -1, -.5, 0, .5, 1. A single fold goes to
            // the middle, since count - 1 would be a division by zero.
            var t = count == 1 ? 0 : 2f * i / (count - 1) - 1;
            // At the waist the folds stay within 36 of the middle, inside the usual 448 to 536; at
            // the hem they fan out with the width of the bell.
            float top = middle + t * 36, foot = box.MidX + t * box.Width / 2 * spread;
            // Odd folds start a little lower and are narrower, which breaks the regular row. The
            // feet lie 8 below the bounds, so the folds do not stop short of a sagging hem.
            paper.Folds(color, $"{top},{box.Top + box.Height * (from + .04f * (i % 2))} " +
                $"{foot},{box.Bottom + 8},{width * (1 - .18f * (i % 2))}");
        }
    }

    /// <summary>
    /// The top is fixed at y 700, so hem must lie below it. The default swing has the skirt's bone
    /// and rates, so the two move together.
    /// </summary>
    public static Doll Petticoat(this Doll doll, SKColor color, float hem, float left, float right, int waves = 9, Swing? swing = null) =>
        doll.Add(Layer.Petticoat, paper => paper.Sheet(Bell(700, hem, left, right, 8, Edge.Waves, waves, 5), color, null, .4f, .1f), swing ?? Swing.Petticoat);

    public static Doll Belt(this Doll doll, SKColor color, SKColor? buckle = null, float y = 546, float height = 22, float left = 444, float right = 538,
        bool round = false) => doll.Add(Layer.Belt, paper =>
    {
        paper.Sheet(Shapes.Closed($"^{left},{y} 491,{y + 9} ^{right},{y} ^{right + 2},{y + height} 491,{y + height + 10} " +
            $"^{left - 2},{y + height}"), color, null, .5f);
        // Without a buckle the belt is finished here.
        if (buckle is not { } metal) return;
        // The 9 follows the sag of the belt's middle: y 546 and height 22 put the buckle at 566.
        // Its x is fixed and does not follow left and right.
        float x = 485, middle = y + height / 2 + 9;
        if (round)
        {
            paper.Sheet(Shapes.Disc(x, middle, 13), metal, null, .5f);
            // The belt's own colour, darkened, makes the metal look like an open ring.
            paper.Detail(Shapes.Disc(x, middle, 5.5f), color.Darker(.2f), .2f);
            return;
        }
        paper.Sheet(Shapes.Box(x - 13, middle - 12, 26, 24, 3), metal, null, .5f);
        paper.Detail(Shapes.Box(x - 6, middle - 5, 12, 10, 1.5f), color.Darker(.2f), .2f);
    });

    /// <summary>Adds a scarf round the neck, with or without an end that hangs on the near side.</summary>
    public static Doll Scarf(this Doll doll, SKColor color, SKColor? trim = null, bool tail = true) => doll.Add(Layer.Collar, paper =>
    {
        // Drawn before the roll, which hides its upper end. The trim goes on this end only.
        if (tail)
        {
            var end = Shapes.Closed("^520,440 ^546,434 560,452 574,500 ^592,556 ^577,549 ^561,565 546,520 530,478");
            paper.Sheet(end, color, () =>
            {
                if (trim is { } line) paper.Hem(end, line, 6);
            }, .8f);
        }
        var roll = Shapes.Closed("440,424 456,410 492,406 530,410 548,424 546,446 528,460 492,464 456,460 440,446");
        paper.Sheet(roll, color, () => paper.Folds(color, "472,434 468,470,9; 512,430 520,470,9"), .9f);
    });

    /// <summary>Adds a neckerchief: a loose ring, a second fold, and a short end.</summary>
    public static Doll Kerchief(this Doll doll, SKColor color, Action<Paper>? dots = null, bool end = true) =>
        doll.Add(Layer.Collar, paper =>
    {
        // Drawn from back to front: the end, the darker fold, and the lighter ring, which alone
        // carries the dots.
        if (end) paper.Sheet(Shapes.Closed("^474,462 ^504,462 ^506,498 ^491,490 ^480,504 ^466,492"), color.Darker(.12f), null, .5f);
        paper.Sheet(Shapes.Closed("438,432 452,414 476,424 492,420 510,424 532,412 546,432 542,458 518,474 492,478 464,474 442,456"),
            color.Darker(.16f), null, .7f);
        paper.Sheet(Shapes.Closed("444,430 456,416 476,428 492,430 510,428 530,416 540,430 532,448 510,456 492,452 472,458 452,448"),
            color.Lighter(.05f), () => dots?.Invoke(paper), .6f);
    });

    /// <summary>Adds the two halves of a shirt collar.</summary>
    public static Doll ShirtCollar(this Doll doll, SKColor color, float size = 1) => doll.Add(Layer.Collar, paper =>
    {
        // Scaling happens round (490, 424), so a larger collar stays fixed at the throat.
        paper.At(490, 424, () =>
        {
            paper.Sheet(Shapes.Closed("^-2,0 -14,-10 ^-34,-4 -40,12 ^-22,34 -10,18"), color, null, .5f, .08f);
            paper.Sheet(Shapes.Closed("^-2,0 16,-12 ^40,-8 46,8 ^28,32 10,20"), color, null, .5f, .08f);
        }, 0, size);
    });

    /// <summary>Draws a bow with two loops and two ends.</summary>
    public static void Bow(this Paper paper, float x, float y, SKColor color, float size = 1, float turn = 0) => paper.At(x, y, () =>
    {
        // The darker ends come first, so that the loops cover their tops. The origin is where the
        // loops meet, and turn and size act round it.
        paper.Sheet(Shapes.Closed("^-4,2 ^6,4 4,30 ^-2,56 ^-9,46 ^-22,54 -12,28"), color.Darker(.12f), null, .4f);
        paper.Sheet(Shapes.Closed("^-4,4 ^6,2 16,26 ^27,50 ^14,47 ^5,54 2,28"), color.Darker(.12f), null, .4f);
        paper.Sheet(Shapes.Closed("^0,-4 -18,-14 -42,-14 -50,2 -46,18 -32,26 ^-28,28 -12,16 ^0,6"), color, null, .6f);
        paper.Sheet(Shapes.Closed("^0,-4 18,-14 40,-15 50,0 46,18 ^30,28 14,16 ^0,6"), color, null, .6f);
    }, turn, size);

    /// <summary>Adds a cape over both shoulders.</summary>
    public static Doll ShoulderCape(this Doll doll, SKColor color, SKColor trim, float hem = 536, float width = 106, Edge edge = Edge.Plain, int count = 5,
        Action<Paper>? details = null, bool rich = false) => doll.Add(Layer.Cape, paper =>
    {
        // The bulge of .78 carries the sides out early, to go round the shoulders. The sag of 26
        // brings the middle to hem + 26, and the folds end just past it, at hem + 30.
        var cape = Bell(430, hem, 494 - width, 494 + width, 26, edge, count, 16, 450, 538, .78f);
        paper.Sheet(cape, color, () =>
        {
            paper.Folds(color, $"468,440 444,{hem + 30},22; 516,440 542,{hem + 30},22");
            if (rich) paper.RichHem(cape, trim, 7, 6);
            else paper.Hem(cape, trim, 5);
            details?.Invoke(paper);
        }, 1);
    }, Swing.ShoulderCape());

    /// <summary>Adds a long cape behind the body, visible at the near side.</summary>
    public static Doll BackCape(this Doll doll, SKColor color, SKColor trim,
        string shape = "^500,440 ^552,440 590,520 640,640 ^706,790 668,776 626,792 592,770 ^540,782 520,640") =>
        doll.Add(Layer.CapeBack, paper =>
        {
            var cape = Shapes.Closed(shape);
            var box = cape.Bounds;
            paper.Sheet(cape, color, () =>
            {
                // The positions come from the bounds, so another shape gets fitting folds: they
                // start at .22, .32 and .42 of the width and fan out to .35, .62 and .89.
                for (var i = 0; i < 3; i++)
                    paper.Folds(color, $"{box.Left + box.Width * (.22f + .1f * i)},{box.Top + 70} " +
                        $"{box.Left + box.Width * (.35f + .27f * i)},{box.Bottom + 6},{20}");
                paper.Hem(cape, trim, 8);
            }, .6f, .16f);
        }, Swing.LongCape);
}
