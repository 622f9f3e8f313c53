/*
 * Draws hats, a headband, a wreath and animal ears straight on a Paper, without keeping any state.
 * The pieces of a hat are laid from back to front, so that a brim, band or knot hides the raw edge
 * of what was drawn before it. TopHat, Wreath and Ears draw round a local origin through Paper.At,
 * which places and tilts their pieces together.
 */
using SkiaSharp;

namespace MirelQuorin.Artist;

// Hats, in the frame of the head: the top of the hair is at y -184, the brows at -50.
static partial class Wardrobe
{
    /// <summary>Draws a pointed hat with a broad brim. Its tip hangs to the back.</summary>
    public static void WitchHat(this Paper paper, SKColor color, SKColor band, SKColor buckle)
    {
        paper.Sheet(Shapes.Closed("^-66,-138 -40,-190 0,-232 60,-252 120,-242 ^176,-206 130,-212 108,-196 ^104,-128 40,-150 -10,-150"), color, () =>
        {
            paper.Folds(color, "40,-236 30,-120,14; 74,-240 84,-110,12");
            // The band belongs to the cone's sheet and is drawn before the brim, which then covers
            // the cone's lower edge.
            paper.Line(Shapes.Open("-72,-146 0,-166 60,-162 112,-138"), band, 20, false);
        }, .9f, .06f);
        paper.Sheet(Shapes.Closed("-190,-84 -150,-122 -60,-146 20,-152 110,-136 190,-92 206,-64 180,-62 100,-96 10,-108 -90,-96 " +
            "-170,-66 -194,-68"), color.Darker(.06f), null, 1.1f, .1f);
        // Comes last because it has to lie on the band, whose middle runs near y -166 here.
        paper.Sheet(Shapes.Box(6, -176, 26, 24, 3), buckle, null, .5f);
    }

    /// <summary>Draws a tall white cook's hat.</summary>
    public static void Toque(this Paper paper, SKColor color, SKColor band)
    {
        paper.Sheet(Shapes.Closed("^-72,-130 -104,-176 -90,-214 -50,-222 -20,-244 30,-246 60,-226 104,-220 124,-180 ^98,-128 20,-150"),
            color, () => paper.Folds(color, "-40,-210 -34,-130,12; 10,-230 12,-130,12; 62,-212 54,-130,12"), 1, .08f);
        paper.Sheet(Shapes.Closed("^-82,-136 10,-164 ^104,-132 ^102,-96 10,-126 ^-82,-102"), band, null, .7f);
    }

    /// <summary>Draws a festival headband, tied at the near side.</summary>
    public static void Headband(this Paper paper, SKColor color, SKColor? mark = null)
    {
        // The two loose ends come first; the band and then the knot at (116, -86) cover the place
        // where they meet.
        paper.Sheet(Shapes.Closed("^112,-98 150,-118 ^178,-104 ^164,-92 ^168,-78 140,-86"), color.Darker(.06f), null, .5f);
        paper.Sheet(Shapes.Closed("^110,-92 138,-74 ^158,-44 ^144,-46 ^134,-36 120,-62"), color.Darker(.1f), null, .5f);
        paper.Sheet(Shapes.Closed("^-101,-78 -50,-106 10,-114 70,-110 ^124,-92 ^122,-70 70,-88 10,-92 -50,-84 ^-102,-56"), color, () =>
        {
            // Without a mark the band stays plain. The disc spans y -111 to -95, which just fits
            // the band at this place.
            if (mark is { } red) paper.Flat(Shapes.Disc(4, -103, 8), red);
        }, .8f, .05f);
        paper.Sheet(Shapes.Oval(116, -86, 12, 14), color, null, .5f);
    }

    public static void Beret(this Paper paper, SKColor color, SKColor band)
    {
        // The stalk starts at y -206, below the top of the cap at -212, so the cap drawn next
        // hides its foot.
        paper.Sheet(Shapes.Tube([(28, -206, 7), (34, -228, 8)], true), color.Darker(.1f), null, .3f);
        paper.Sheet(Shapes.Closed("-118,-120 -112,-168 -60,-204 20,-212 100,-198 150,-158 152,-120 120,-108 60,-132 0,-140 -70,-122"),
            color, () => paper.Folds(color, "20,-206 -50,-110,10; 40,-204 96,-110,10"), 1, .1f);
        paper.Sheet(Shapes.Closed("^-100,-116 -50,-142 10,-150 70,-142 ^122,-110 ^122,-96 70,-126 10,-134 -50,-126 ^-98,-102"), band, null, .5f);
    }

    /// <summary>
    /// Coordinates are relative to the foot of the crown, so the tilt of 10 turns crown, band and
    /// brim as one.
    /// </summary>
    public static void TopHat(this Paper paper, SKColor color, SKColor band) => paper.At(26, -128, () =>
    {
        paper.Sheet(Shapes.Closed("^-56,0 -54,-60 ^-66,-112 0,-122 ^68,-110 56,-60 ^58,0 0,-10"), color, () =>
            paper.Line(Shapes.Open("-60,-14 0,-26 62,-14"), band, 20, false), .9f, .06f);
        paper.Sheet(Shapes.Closed("-110,-14 -96,-24 -50,-14 0,-18 54,-14 98,-26 112,-16 96,8 40,20 -40,20 -94,8"), color.Darker(.04f), null, 1, .08f);
    }, 10);

    /// <summary>Draws a ring of leaves round the head. <paramref name="between"/> can draw flowers or fruit between them.</summary>
    public static void Wreath(this Paper paper, SKColor leaf, Action<int>? between = null, int count = 11, float size = 34, float thick = 20)
    {
        for (var i = 0; i < count; i++)
        {
            // Runs from 0 to 1 along the arc, so count has to be at least 2.
            var t = i / (count - 1f);
            // Half a sine wave over the head, sinking by 12 towards the right: (-96, -96) at the
            // start, (10, -152) in the middle, (116, -84) at the end.
            float x = -96 + 212 * t, y = -96 - 62 * MathF.Sin(MathF.PI * t) + 12 * t;
            paper.At(x, y, () =>
            {
                paper.Leaf(0, 4, -size * .5f, -size * .8f, thick, leaf.Darker(i % 2 * .08f), .4f);
                paper.Leaf(0, 4, size * .7f, -size * .5f, thick, leaf.Lighter(.05f), .4f);
                // Called after the two leaves and inside their turned frame, so whatever it draws
                // lies on top and is placed relative to (0, 0).
                between?.Invoke(i);
            }, -40 + 80 * t);
        }
    }

    /// <summary>Draws animal ears on the hair.</summary>
    public static void Ears(this Paper paper, SKColor color, SKColor inside, bool round)
    {
        foreach (var (x, turn) in new[] { (-56f, -24f), (78, 22) })
            paper.At(x, -150, () =>
            {
                var ear = round ? "^-28,16 -34,-22 -14,-46 14,-46 34,-22 ^28,16" : "^-30,16 -26,-30 ^0,-70 26,-30 ^30,16";
                paper.Sheet(Shapes.Closed(ear), color, null, .7f);
                // The same outline at .6 and 6 lower: a pointed tip goes from -70 to -36, while
                // the base, at 15.6, stays just inside the ear's 16.
                paper.Sheet(Shapes.Closed(ear).Placed(0, 6, .6f), inside, null, .3f);
            }, turn);
    }
}
