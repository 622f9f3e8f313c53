/*
 * Builds each capital from path pieces in a space 100 high and paints the word from left to right.
 * Lay asks Cut for a letter's shape and width, places it at the current x, paints it and moves x
 * on. Stem and Ring supply the common pieces, and Joined merges them into one outline.
 */
using SkiaSharp;
using static MirelQuorin.Artist.Shapes;
using static MirelQuorin.Artist.Tint;

namespace MirelQuorin.Artist.Stages;

/// <summary>The game's name in hand-cut capitals with flared ends: 100 high, stems 18 wide, thin strokes 9.</summary>
static class Lettering
{
    const float Space = 20, Gap = 62;

    /// <summary>Draws the name. x and y: its upper left corner.</summary>
    public static void Lay(Paper paper, float x, float y, float height)
    {
        var scale = height / 100;
        foreach (var letter in "MIREL QUORIN")
        {
            if (letter == ' ')
            {
                // The letter before has already added Space, so only the rest is added here: 20 +
                // 42 gives the gap of 62.
                x += (Gap - Space) * scale;
                continue;
            }
            var (cut, width) = Cut(letter);
            // Cut builds a new path on each call and Placed gives the scaled one, so both are
            // released per letter.
            using (cut)
            using (var shape = cut.Placed(x, y, scale))
            {
                var gold = letter is 'M' or 'Q';
                paper.DropShadow(shape, 7, 6, .6f);
                paper.Fill(shape, Hex(gold ? "f4c27a" : "f9f1e3"), Hex(gold ? "#gold" : "e6d6c0"));
                paper.Rim(shape, Hex(gold ? "ffe2b0" : "fffaf0"), 1.8f);
            }
            x += (width + Space) * scale;
        }
    }

    /// <summary>
    /// Width is the advance without Space. N is the default case, so a character without a case of
    /// its own also becomes an N.
    /// </summary>
    static (SKPath Shape, float Width) Cut(char letter) => letter switch
    {
        'M' => (Joined(Stem(4.5f, 9), Polygon(new(0, 0), new(23, 0), new(62, 90), new(41, 90)),
            Polygon(new(52, 90), new(62, 90), new(99, 2), new(88, 2)),
            Stem(89, 18)), 112),
        'I' => (Stem(4.5f, 18), 27),
        'R' => (Joined(Stem(4.5f, 18), Svg("M13 0 C42 -4 67 2 67 27 C67 49 46 55 22 55 L22 47 C37 47 48 42 48 27 C48 12 37 7 22 8 L13 8 Z"),
            Svg("M30 53 L49 49 C60 66 68 88 88 99 C76 103 63 100 56 89 C48 76 42 62 30 55 Z")), 86),
        'E' => (Joined(Stem(4.5f, 18), Svg("M13 0 L64 0 C62 6 63 12 66 19 C58 9 46 8.5 22 9 L13 9 Z"),
            Svg("M20 43 C40 43 49 42 54 36 C53 44 53 52 55 59 C50 53 40 52 20 52 Z"), Svg("M13 91 C46 91 58 92 68 80 C66 88 65 94 65 100 L13 100 Z")), 68),
        'L' => (Joined(Stem(4.5f, 18), Svg("M13 91 C42 91 54 92 64 80 C62 88 61 94 61 100 L13 100 Z")), 64),
        'Q' => (Joined(Ring(), Svg("M38 98 C56 89 67 96 79 108 C93 121 108 118 121 105 C119 120 106 127 94 126 C73 124 65 108 38 104 " +
            "Z")), 102),
        'U' => (Svg("M0 0 Q13 3 27 0 C24 10 23 22 23 34 L23 62 C23 84 35 93 50 93 C66 93 74 81 74 62 L74 34 C74 22 73 10 70 0 Q79 3 88 0 " +
            "C84 10 83 22 83 34 L83 62 C83 88 68 102 45 102 C21 102 4.5 88 4.5 62 L4.5 34 C4.5 22 3 10 0 0 Z"), 88),
        'O' => (Ring(), 102),
        _ => (Joined(Stem(4.5f, 9), Polygon(new(0, 0), new(23, 0), new(88, 100), new(66, 100)), Stem(80, 9)), 94),
    };

    /// <summary>
    /// x and width describe the waist; both ends flare by 4.5 on each side. Stem(4.5, 18) has its
    /// waist from 4.5 to 22.5 and its ends from 0 to 27, the width of the I.
    /// </summary>
    static SKPath Stem(float x, float width)
    {
        float right = x + width, middle = x + width / 2;
        return Svg($"M{x - 4.5f} 0 Q{middle} 3 {right + 4.5f} 0 C{right + 1} 12 {right} 26 {right} 40 L{right} 60 C{right} 74 " +
            $"{right + 1} 88 " +
            $"{right + 4.5f} 100 Q{middle} 97 {x - 4.5f} 100 C{x - 1} 88 {x} 74 {x} 60 L{x} 40 C{x} 26 {x - 1} 12 {x - 4.5f} 0 Z");
    }

    static SKPath Ring()
    {
        using SKPath outer = Oval(51, 50, 50, 52), inner = Oval(51, 50, 31, 43);
        // The strokes are 50 - 31 = 19 thick at the sides and 52 - 43 = 9 at top and bottom.
        return outer.Without(inner);
    }

    static SKPath Joined(params ReadOnlySpan<SKPath> parts)
    {
        // Needs at least one part. The union removes inner edges, so that the rim follows only the
        // outline of the whole letter.
        var whole = parts[0];
        foreach (var part in parts[1..]) whole = whole.Union(part);
        return whole;
    }
}
