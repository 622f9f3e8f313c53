/*
 * Draws one of a fixed set of hand shapes from paper cut-outs and thin lines. Draw derives a
 * crease colour, then its switch builds one shape through the local functions Part and Crease,
 * which pass straight on to the Paper. Later sheets lie on earlier ones, so the order within a
 * case decides which finger covers which. A hand value without a case draws nothing and raises no
 * error.
 */
using SkiaSharp;

namespace MirelQuorin.Artist;

/// <summary>Hands that hang down from the wrist at the origin. The grip of a fist is 14 below it.</summary>
static class Hands
{
    public static void Draw(Paper paper, Hand hand, SKColor color, bool glove)
    {
        // A bare hand gets creases mixed .45 towards a red tone; for a glove that share is 0, and
        // stronger darkening sets the line apart instead.
        var line = color.Darker(glove ? .3f : .12f).Mix(Tint.Hex("b0503f"), glove ? 0 : .45f);
        void Part(string points) => paper.Sheet(Shapes.Closed(points), color, null, .35f, .08f);
        void Crease(string points) => paper.Line(Shapes.Open(points), line, 1.1f);
        switch (hand)
        {
            case Hand.Fist:
                Part("-11,-6 11,-6 17,6 17,20 11,31 0,34 -11,31 -17,21 -17,7");
                Crease("-15,13 -4,13.5");
                Crease("-16,20 -4,20.5");
                Crease("-13,27 -3,27");
                // The thumb comes last so that it lies on top of the fist; the creases stop at x
                // -4 or -3, just short of its left end at -2.
                Part("16,4 17,16 8,25 0,23 -2,16 5,11 9,3");
                break;
            case Hand.Rest:
                Part("-10,-6 10,-6 15,8 15,24 8,37 -4,38 -12,30 -13,10");
                Crease("0,22 -.5,32");
                Crease("7,21 6.5,31");
                Part("-8,2 -15,8 -20,20 -17,28 -11,26 -7,16 -2,9");
                break;
            case Hand.Open:
                // Each finger is drawn pointing straight down and turned about its root, where a
                // positive angle swings the tip left: the first one, 17 long at 24 degrees, ends
                // near -17,38. The palm follows and hides the roots.
                foreach (var (x, y, angle, length) in new[] { (-10f, 22f, 24f, 17f), (-3f, 25f, 8f, 21f), (5f, 25f, -8f, 20f),
                    (11f, 21f, -24f, 16f) })
                    paper.At(x, y, () => Part($"-4.6,-6 4.6,-6 5,{length * .6f} 0,{length} -5,{length * .6f}"), angle);
                Part("-9,-6 9,-6 15,8 14,25 0,30 -14,25 -15,8");
                Part("-12,8 -20,13 -27,24 -24,30 -17,27 -9,21 -5,12");
                break;
            case Hand.Point:
                Part("-5,6 5,6 6,34 4,52 -3,53 -6,34");
                Part("-10,-6 10,-6 16,8 16,22 8,32 -2,32 -12,26 -14,8");
                Crease("15,16 4,17");
                Crease("13,24 4,24.5");
                Part("-8,2 -16,9 -17,20 -8,24 2,20 2,13 -3,6");
                break;
            case Hand.Flat:
                Part("-9,-6 9,-6 13,8 12,26 5,42 -3,43 -10,30 -12,8");
                Crease("2,26 1,38");
                Part("-7,2 -14,10 -17,22 -13,27 -7,18 -2,9");
                break;
            case Hand.Three:
                foreach (var (x, angle, length) in new[] { (-10f, 17f, 26f), (0f, 0f, 30f), (10f, -17f, 26f) })
                    paper.At(x, 24, () => Part($"-5.4,-6 5.4,-6 5.6,{length * .6f} 0,{length} -5.6,{length * .6f}"), angle);
                Part("-9,-6 9,-6 16,8 16,24 0,31 -15,25 -15,8");
                Part("-14,6 -17,15 -8,23 6,24 9,18 0,13 -6,6");
                break;
            case Hand.Thumb:
                Part("-4,0 -20,4 -34,22 -43,38 -37,46 -27,42 -14,28 -4,20");
                Part("-11,-6 11,-6 17,6 17,20 11,31 0,34 -11,31 -16,21 -15,7");
                Crease("15,13 0,13.5");
                Crease("16,20 0,20.5");
                Crease("13,27 0,27");
                break;
            case Hand.Fox:
                // The shadow animal's two ears, and a snout that points ahead.
                foreach (var (x, angle) in new[] { (-11f, 14f), (9f, -8f) })
                    paper.At(x, 22, () => Part("-5.4,-6 5.4,-6 5.8,16 0,29 -5.8,16"), angle);
                Part("-9,-6 9,-6 16,6 15,24 0,30 -15,25 -15,8");
                Part("-2,14 14,10 34,12 42,17 34,24 14,28 -2,26");
                Part("0,2 14,2 32,9 40,16 22,16 4,14");
                break;
            case Hand.Spell:
                Part("-9,8 8,8 9,36 7,52 0,56 -8,52 -10,34");
                Crease("-.5,30 -.5,53");
                // The crease between the fingers starts at 30 and this sheet reaches down to 32,
                // so cutting it afterwards hides the start of the crease.
                Part("-11,-6 11,-6 16,8 16,22 9,32 -4,32 -13,26 -15,8");
                Crease("15,16 4,17");
                Crease("13,24 4,24.5");
                Part("-10,2 -17,9 -16,19 -6,24 5,20 4,13 -3,6");
                break;
        }
    }
}
