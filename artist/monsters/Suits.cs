/*
 * Draws playing cards and the signs on them from four given colours. Card lays the sheet and its
 * gold line, then either puts the suit's sign in the middle and in two corners or hands over to
 * Back for the patterned reverse. Sign builds its shapes at unit size and places them, so one
 * outline serves at each size. The colour called paper is the card's own; the surface to draw on
 * is the parameter on.
 */
using SkiaSharp;
using static MirelQuorin.Artist.Shapes;

namespace MirelQuorin.Artist.Monsters;

/// <summary>
/// Back is not a suit but marks a card lying face down, which Card treats separately.
/// </summary>
enum Suit { Heart, Diamond, Club, Spade, Back }

/// <summary>The playing cards that ソノヨン is made of.</summary>
sealed class Suits(SKColor paper, SKColor red, SKColor ink, SKColor gold)
{
    /// <summary>Returns the sign of a suit. r is half its height.</summary>
    public static SKPath Sign(Suit suit, float x, float y, float r, float turn = 0) => (suit switch
    {
        Suit.Heart => Closed(PathPoint.Corner(0, -.55f), (.3f, -.92f), (.82f, -.82f), (.95f, -.3f), (.6f, .34f), PathPoint.Corner(0, 1),
            (-.6f, .34f), (-.95f, -.3f), (-.82f, -.82f), (-.3f, -.92f)),
        Suit.Diamond => Svg("M0 -1 Q.22 -.34 .84 0 Q.22 .34 0 1 Q-.22 .34 -.84 0 Q-.22 -.34 0 -1 Z"),
        Suit.Spade => Closed(PathPoint.Corner(0, -1), (.36f, -.5f), (.84f, .02f), (.74f, .5f), (.3f, .52f), PathPoint.Corner(.07f, .3f),
            PathPoint.Corner(.34f, .92f), PathPoint.Corner(-.34f, .92f), PathPoint.Corner(-.07f, .3f), (-.3f, .52f), (-.74f, .5f), (-.84f, .02f),
            (-.36f, -.5f)),
        _ => Disc(0, -.5f, .42f).Union(Disc(.47f, .18f, .42f)).Union(Disc(-.47f, .18f, .42f)).Union(Disc(0, .02f, .2f))
            .Union(Svg("M0 .1 Q.06 .6 .34 .92 L-.34 .92 Q-.06 .6 0 .1 Z")),
    }).Placed(x, y, r, turn);

    /// <summary>
    /// Anything but hearts and diamonds gets the ink colour.
    /// </summary>
    public SKColor Of(Suit suit) => suit is Suit.Heart or Suit.Diamond ? red : ink;

    /// <summary>Draws a card centred on x, y. <paramref name="shade"/>: how much darker it is.</summary>
    public void Card(Paper on, float x, float y, float width, float height, float turn, Suit suit, float shade = 0, float elevation = 1)
    {
        on.Canvas.Save();
        // Moving before turning makes the card rotate about its own centre. From here to Restore,
        // 0, 0 is that centre.
        on.Canvas.Translate(x, y);
        on.Canvas.RotateDegrees(turn);
        float w = width / 2, h = height / 2;
        var colour = paper.Darker(shade);
        using var card = Box(-w, -h, width, height, width * .09f);
        on.Lay(card, colour.Lighter(.03f), colour.Darker(.06f), elevation, 1.6f, .4f);
        // The line keeps an even margin: a card 100 wide has it from -43 to 43.
        using var line = Box(-w * .86f, -h * .9f, width * .86f, height * .9f, width * .06f);
        on.Line(line, gold.Fade(.6f), 1.6f);
        if (suit == Suit.Back) Back(on, w, h, shade);
        else
        {
            var tone = Of(suit).Darker(shade * .8f);
            using var sign = Sign(suit, 0, 0, width * .27f);
            on.Lay(sign, tone, .4f, 1.1f);
            foreach (var side in new[] { -1, 1 })
            {
                // The sign at the upper left stands upright; the one at the lower right is turned
                // by 180 degrees, as on a real card.
                using var small = Sign(suit, side * w * .66f, side * h * .76f, width * .095f, side > 0 ? 180 : 0);
                on.Lay(small, tone, .2f, 0);
            }
        }
        on.Canvas.Restore();
    }

    void Back(Paper on, float w, float h, float shade)
    {
        var cloth = red.Darker(.36f + shade);
        // Covers the same rectangle as the gold line in Card, now given in halves: 1.72 * w is .86
        // of the width.
        using var field = Box(-w * .86f, -h * .9f, w * 1.72f, h * 1.8f, w * .08f);
        on.Cut(field, new Sheet(cloth) { Height = 0, EdgeWidth = 1.4f }, () =>
        {
            using var thread = new SKPaint { IsAntialias = true, Color = gold.Darker(shade).Fade(.75f), StrokeWidth = 1.6f };
            // Nineteen diagonals each way, .34 of the half width apart, make the lattice. They
            // reach 3.06 * w to either side at mid-height, which fills the corners of cards up to
            // about 2.4 times as high as wide.
            for (var i = -9; i < 10; i++)
            {
                on.Canvas.DrawLine(i * w * .34f - h, -h, i * w * .34f + h, h, thread);
                on.Canvas.DrawLine(i * w * .34f + h, -h, i * w * .34f - h, h, thread);
            }
        });
        using var disc = Disc(0, 0, w * .38f);
        on.Lay(disc, gold.Darker(shade), .6f, 1.3f);
        // Has the colour of the cloth, so it looks like a hole in the gold disc.
        using var heart = Sign(Suit.Heart, 0, w * .02f, w * .25f);
        on.Lay(heart, cloth, .3f, 1);
    }
}
