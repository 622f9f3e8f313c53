using SkiaSharp;

namespace MirelQuorin.Artist;

/// <summary>Draws one eye from flat sheets round its own middle.</summary>
readonly struct Eye(Paper paper, Face face, Mood mood, float x, float y, float wide, bool far)
{
    public void Draw()
    {
        var canvas = paper.Canvas;
        canvas.Save();
        canvas.Translate(x, y);
        // The eye turns a little with the brow.
        canvas.RotateDegrees((far ? 1 : -1) * mood.Tilt * .42f);
        if (mood.Eyes == EyeShape.Open) canvas.Scale(1, face.EyeHeight);
        if (mood.Eyes == EyeShape.Open) DrawOpen();
        else DrawShut();
        canvas.Restore();
    }

    // All outlines are written for the near eye, with the nose at the left. The far eye is mirrored.
    SKPath Cut(string points)
    {
        using var path = Shapes.Closed(points);
        return Turned(path);
    }

    SKPath Turned(SKPath path)
    {
        var turned = new SKPath();
        path.Transform(SKMatrix.CreateScale(far ? -wide : wide, 1), turned);
        return turned;
    }

    void DrawOpen()
    {
        // Position of the upper lid: -32 in an open eye, near the lower lid in an almost closed one.
        float lid = 30 - 62 * MathF.Min(mood.Open, 1.08f), side = lid * .42f;
        var opening = far
            ? Cut($"-25,{side + 4} -17,{lid * .84f} 2,{lid} 17,{lid * .84f} 24.5,{side + 4} 23,16 10,30 -8,30 -23,17")
            : Cut($"-23,{side + 4} -15,{lid * .84f} 2,{lid} 20,{lid * .84f} 29,{side + 4} 27,16 12,30 -7,30 -20,17");
        paper.Canvas.Save();
        paper.Canvas.ClipPath(opening, SKClipOperation.Intersect, true);
        paper.Flat(opening, Tint.Hex("fffaf6"));
        DrawIris();
        // Shadow of the lid on the eyeball.
        paper.Line(Cut($"^-30,{side} -15,{lid * .84f} 2,{lid} 20,{lid * .84f} ^34,{side} ^34,-60 ^-30,-60"), Tint.Hex("7a6a8c").Fade(.35f), 9);
        paper.Canvas.Restore();
        DrawLashes(lid, side);
    }

    void DrawIris()
    {
        var iris = face.Iris;
        // Both eyes look to the left.
        var x = far ? -3f : -2f;
        float rx = 21f * (far ? .8f : 1), ry = 30;
        paper.Flat(Shapes.Oval(x, 1, rx, ry), iris.Darker(.74f));
        var ball = Shapes.Oval(x, 1, rx - 1.9f, ry - 2.2f);
        paper.Canvas.Save();
        paper.Canvas.ClipPath(ball, SKClipOperation.Intersect, true);
        paper.Flat(ball, iris);
        paper.Flat(Shapes.Closed($"^-40,-40 ^40,-40 ^40,-2 {x + rx * .5f},7 {x},9 {x - rx * .5f},7 ^-40,-2"), iris.Darker(.52f));
        paper.Flat(Shapes.Oval(x, 24, rx * .84f, 16), iris.Mix(Tint.Hex("f2f4ea"), .48f));
        paper.Canvas.Restore();
        paper.Flat(Shapes.Oval(x, -3, rx * .37f, 13.5f), iris.Darker(.88f));
        paper.Flat(Shapes.Oval(x - rx * .34f, -14.5f, far ? 6.9f : 7.4f, 8.4f), SKColors.White);
        paper.Flat(Shapes.Oval(x + rx * .36f, 12, 3.5f, 3.9f), SKColors.White);
    }

    void DrawLashes(float lid, float side)
    {
        var mid = lid * .84f;
        var tail = face.Lashes
            ? far ? $"^39,{side - 2} 35,{side + 5} ^33,{side + 14}"
                : $"^46,{side - 13} 42,{side - 4} 37,{side + 1} ^51,{side - 1} 45,{side + 7} 39,{side + 10} ^45,{side + 13} " +
                    $"38,{side + 17} ^30,{side + 18}"
            : $"^35,{side + 6} ^31,{side + 13}";
        paper.Flat(Cut($"^-28,{side + 17} -24,{side - 1} -14,{mid - 5} 2,{lid - 6.5f} 17,{mid - 5} 27,{side - 5} {tail} 26,{side + 3} " +
            $"18,{mid + 5} 3,{lid + 5.5f} -12,{mid + 5.5f} -21,{side + 4}"), face.Lash);
        // Fine lower lashes on the outer side, and the fold of the lid.
        paper.Line(Turned(Shapes.Open(far ? "8,31 18,27 23,17" : "8,33 19,31 27,20")), face.Lash.Fade(.85f), 2);
        paper.Line(Turned(Shapes.Open($"-12,{mid - 14} 3,{lid - 15.5f} 18,{mid - 13}")), face.Skin.Mix(Tint.Hex("8c3a30"), .5f), 1.4f);
    }

    void DrawShut()
    {
        switch (mood.Eyes)
        {
            case EyeShape.LaughArc:
                paper.Flat(Cut("^-27,12 -17,-9 1,-17 19,-9 ^29,12 16,-1 1,-7 -14,-1"), face.Lash);
                break;
            case EyeShape.ClosedArc:
                paper.Flat(Cut("^-27,3 -14,13 2,16 18,11 ^29,0 21,17 2,22 -16,18"), face.Lash);
                if (!face.Lashes) break;
                paper.Flat(Cut("^20,12 ^38,19 ^27,6"), face.Lash);
                paper.Flat(Cut("^10,18 ^27,30 ^19,14"), face.Lash);
                break;
            case EyeShape.Squeezed:
                // ">" and "<", both pointing to the nose.
                paper.Flat(Cut("^26,-14 ^-22,5 ^26,22 ^22,15 ^-6,5 ^22,-6"), face.Lash);
                break;
        }
    }
}
