using SkiaSharp;

namespace MirelQuorin.Artist;

/// <summary>The colours of an icon: the main one, the second one, and the one that shows in its cut-outs. Without the last, cut-outs are transparent.</summary>
readonly record struct IconColors(SKColor Main, SKColor Second, SKColor? Below = null);

/// <summary>The icons of the game, made of at most three colours.</summary>
static class Icons
{
    static readonly Dictionary<string, List<(char Paper, SKPath Shape)>> theme = Read("sheets/icons.txt");
    static readonly Dictionary<string, List<(char Paper, SKPath Shape)>> all = theme.Concat(Read("things/signs.txt")).ToDictionary();

    /// <summary>The icons that screens may use. The others belong to single skills.</summary>
    public static IEnumerable<string> Names => theme.Keys;

    public static readonly IconColors
        OnDark = new(Tint.Hex("f0dcc0"), Palette.Gold),
        InMenu = new(Palette.Wheat, Tint.Hex("a99a92"));

    /// <summary>Draws an icon in a square, with shadows and all of its colours.</summary>
    public static void Draw(Paper paper, string name, float x, float y, float size, IconColors colors, float height = .5f)
    {
        var hole = Hole(name);
        foreach (var (kind, shape) in all[name])
        {
            if (kind == 'd')
            {
                if (colors.Below is not { } below) continue;
                using var inset = shape.Placed(x, y, size / 100);
                paper.Flat(inset, below);
                continue;
            }
            using var open = colors.Below == null && hole != null ? shape.Without(hole) : new SKPath(shape);
            using var placed = open.Placed(x, y, size / 100);
            var color = kind switch { 'b' => colors.Second, 'w' => colors.Main.Lighter(.55f), _ => colors.Main };
            paper.Cut(placed, new Sheet(color) { Height = height, Grain = .3f, EdgeWidth = size < 40 ? .8f : 1.2f });
        }
    }

    /// <summary>
    /// Draws an icon in one colour without shadows, for buttons and text. Upper parts are separated
    /// from lower ones by a gap, since they would otherwise be invisible.
    /// </summary>
    public static void Flat(Paper paper, string name, float x, float y, float size, SKColor color)
    {
        var parts = all[name];
        for (var i = 0; i < parts.Count; i++)
        {
            var (kind, shape) = parts[i];
            if (kind == 'd') continue;
            var open = new SKPath(shape);
            foreach (var (above, other) in parts.Skip(i + 1))
            {
                using var gap = above == 'w' ? other.Grown(4) : new SKPath(other);
                var less = open.Without(gap);
                open.Dispose();
                open = less;
            }
            using var placed = open.Placed(x, y, size / 100);
            open.Dispose();
            paper.Flat(placed, kind == 'b' ? color.Fade(.72f * color.Alpha / 255) : color);
        }
    }

    static SKPath? Hole(string name) => all[name].Find(part => part.Paper == 'd').Shape;

    static Dictionary<string, List<(char, SKPath)>> Read(string file)
    {
        var icons = new Dictionary<string, List<(char, SKPath)>>();
        foreach (var line in Sources.Text(file).Split('\n', StringSplitOptions.RemoveEmptyEntries))
        {
            if (line[0] == '#') continue;
            var colon = line.IndexOf(':');
            icons[line[..colon]] = [.. line[(colon + 1)..].Split('|').Select(part => part.Trim())
                .Select(part => (part[0], Shapes.Svg(part[2..])))];
        }
        return icons;
    }
}
