using SkiaSharp;
using static MirelQuorin.Artist.Shapes;
using static MirelQuorin.Artist.Tint;

namespace MirelQuorin.Artist;

/// <summary>
/// The floor of all fights: three lanes of three boards with gold hinges, seen slightly from the side. Boards
/// are numbered as in a fight: 1 to 3 are the front line, at the right.
/// </summary>
/// <param name="X">The middle of the fifth board.</param>
/// <param name="Column">Distance between two lines.</param>
/// <param name="Slant">Offset of each lane to the right.</param>
sealed record BattleFloor(float X, float Y, float Column, float Lane, float Slant)
{
    const float Gap = 12;

    float Width => Column - Gap;
    float Height => Lane - Gap;

    SKPath Sheet(float x, float y, float width, float height)
    {
        var lean = Slant * height / Lane / 2;
        float left = x - width / 2, right = x + width / 2, top = y - height / 2, foot = y + height / 2;
        return Polygon(new(left - lean, top), new(right - lean, top), new(right + lean, foot), new(left + lean, foot));
    }

    SKPoint Middle(int board)
    {
        int line = (board - 1) / 3, lane = (board - 1) % 3;
        return new(X + (1 - line) * Column + (lane - 1) * Slant, Y + (lane - 1) * Lane);
    }

    /// <summary>Draws all nine boards.</summary>
    public void Draw(Paper paper, SKColor wood, SKColor below)
    {
        using (var whole = Sheet(X, Y, 3 * Column + 6, 3 * Lane + 2)) paper.Lay(whole, below, below.Darker(.2f), 1.6f, 1.6f, .3f);
        for (var board = 1; board <= 9; board++)
        {
            var at = Middle(board);
            using var sheet = Sheet(at.X, at.Y, Width, Height);
            Plank(paper, sheet, at, wood.Darker(.05f * ((board * 5) % 3)), .3f);
        }
        for (var lane = 0; lane < 3; lane++)
            foreach (var line in new[] { 1, 2 })
                foreach (var down in new[] { -.3f, .3f }) Hinge(paper, Middle(lane + 1 + 3 * (line - 1)), down);
    }

    /// <summary>Returns one lit board, which is laid over the dark one of the floor.</summary>
    public ThemePicture Lit(string name, SKColor wood, SKColor thread)
    {
        var lean = Slant * Height / Lane;
        return ThemePicture.Fixed(name, Width + lean, Height, .2f, paper =>
        {
            var at = new SKPoint((Width + lean) / 2, Height / 2);
            using (var sheet = Sheet(at.X, at.Y, Width, Height)) Plank(paper, sheet, at, wood, 0);
            using var seam = Sheet(at.X, at.Y, Width - 18, Height - 16);
            using var sewn = new SKPaint
            {
                IsAntialias = true, Style = SKPaintStyle.Stroke, StrokeWidth = 2.4f, StrokeCap = SKStrokeCap.Round, Color = thread.Fade(.72f),
                PathEffect = SKPathEffect.CreateDash([11, 9], 0),
            };
            paper.Canvas.DrawPath(seam, sewn);
        });
    }

    void Plank(Paper paper, SKPath sheet, SKPoint at, SKColor wood, float height) =>
        paper.Cut(sheet, new Sheet(wood.Lighter(.05f), wood.Darker(.1f)) { Height = height, EdgeWidth = 1.5f, Edge = wood.Lighter(.3f) }, () =>
        {
            using var seam = new SKPaint { IsAntialias = true, Color = Hex("1c0f18").Fade(.3f), StrokeWidth = 1.6f };
            using var light = new SKPaint { IsAntialias = true, Color = wood.Lighter(.5f).Fade(.16f), StrokeWidth = 1.2f };
            foreach (var part in new[] { -.17f, .17f })
            {
                var y = at.Y + part * Height;
                paper.Canvas.DrawLine(at.X - Column, y, at.X + Column, y, seam);
                paper.Canvas.DrawLine(at.X - Column, y + 1.8f, at.X + Column, y + 1.8f, light);
            }
        });

    /// <summary>Draws a hinge on the gap at the left of a board.</summary>
    void Hinge(Paper paper, SKPoint at, float down)
    {
        float x = at.X - Column / 2 + down * Slant, y = at.Y + down * Lane;
        using var plate = Box(x - 10, y - 5.5f, 20, 11, 3);
        paper.Lay(plate, Hex("e3ad62"), Hex("b87c3a"), .5f, 1.2f);
    }
}
