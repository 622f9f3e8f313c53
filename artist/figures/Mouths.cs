/*
 * Draws a mouth around a given point, either with lines alone or as a dark opening with a tongue
 * and sometimes teeth. Draw picks a line colour to suit the skin, moves the origin through At, and
 * gives the points of the chosen mouth to the local functions Line and Open.
 */
using SkiaSharp;

namespace MirelQuorin.Artist;

/// <summary>Mouths, cut from a dark sheet and a tongue.</summary>
static class Mouths
{
    public static void Draw(Paper paper, Mouth mouth, SKColor skin, float x, float y)
    {
        var dark = Tint.Hex("6e1f28");
        // Only the red channel is tested: a value below 208 gets the darker line, 208 itself the
        // lighter one.
        var line = skin.Red < 0xd0 ? Tint.Hex("7c2a2c") : Tint.Hex("9a3a3a");
        paper.At(x, y, () =>
        {
            void Line(string points, float width = 2.6f) => paper.Line(Shapes.Open(points), line, width);
            void Open(string points, string tongue, bool teeth = false)
            {
                var shape = Shapes.Closed(points);
                paper.Canvas.Save();
                // Tongue and teeth extend beyond the mouth and rely on this clip to trim them: in
                // Laugh the tongue reaches down to 18, but the opening ends at 13. Save and
                // Restore keep the clip from outlasting the opening.
                paper.Canvas.ClipPath(shape, SKClipOperation.Intersect, true);
                paper.Flat(shape, dark);
                paper.Flat(Shapes.Closed(tongue), Tint.Hex("e8827c"));
                if (teeth) paper.Flat(Shapes.Closed("^-20,-12 20,-12 ^20,-3 0,1 ^-20,-3"), Tint.Hex("fff8f0"));
                paper.Canvas.Restore();
            }
            switch (mouth)
            {
                case Mouth.Calm: Line("-8,1 0,3 8,1"); break;
                case Mouth.Smile:
                    Line("-14,-2 -6,5 6,5 14,-3");
                    paper.Line(Shapes.Open("-4,13 4,13"), line.Fade(.35f), 1.4f);
                    break;
                case Mouth.Smirk: Line("-13,2 -3,5 8,1 14,-5"); break;
                case Mouth.Happy: Open("^-14,-6 0,-3 ^13,-7 10,4 0,10 -10,5", "-11,9 0,1 11,9 0,14"); break;
                case Mouth.Laugh: Open("^-18,-8 0,-5 ^17,-9 13,6 0,13 -13,7", "-12,11 1,2 13,11 0,18", true); break;
                case Mouth.Shout: Open("^-15,-9 -2,-7 ^13,-11 14,4 6,14 -7,14 -15,4", "-12,15 0,5 12,15 0,20", true); break;
                case Mouth.Gasp: Open("-6,-5 0,-9 6,-5 7,5 0,10 -7,5", "-8,11 0,5 8,11 0,15"); break;
                case Mouth.Frown: Line("-11,6 -4,0 4,0 11,5"); break;
                case Mouth.Wavy: Line("-13,3 -7,0 -2,4 4,0 11,4"); break;
                case Mouth.Hurt: Open("^-12,7 0,-5 ^12,6 0,9", "-8,11 0,5 8,11 0,14", true); break;
            }
        });
    }
}
