/*
 * Draws copies of one picture along the lines between given points and reveals them over time. Sew
 * works out the centre and angle of each stitch once and resets the clock, which OnAnimate
 * advances; OnDraw derives from it how many stitches are visible.
 */
using Matrix3x2 = System.Numerics.Matrix3x2;

namespace MirelQuorin;

/// <summary>A thread that is sewn through several points, stitch by stitch.</summary>
public sealed class SewnThread : Component
{
    const float StitchLength = 26, Seconds = .4f;

    readonly List<(Vector2 At, float Turn)> stitches = [];
    float time;

    public Picture? Src { get; set; }

    /// <summary>Starts again with other points. An empty list removes the thread.</summary>
    public void Sew(IReadOnlyList<Vector2> points)
    {
        stitches.Clear();
        time = 0;
        for (var i = 1; i < points.Count; i++)
        {
            var segment = points[i] - points[i - 1];
            // A segment of length 100 gets 4 stitches, centred at 12.5, 37.5, 62.5 and 87.5. One
            // of length 13 or less rounds to 0 and gets none.
            var count = MathF.Round(segment.Length() / StitchLength);
            for (var k = 0; k < count; k++) stitches.Add((points[i - 1] + segment * (k + .5f) / count, MathF.Atan2(segment.Y, segment.X)));
        }
    }

    protected override void OnAnimate() => time += Frame.RealDelta;

    protected override void OnDraw(Batch batch, in Matrix3x2 place, float alpha)
    {
        if (Src == null) return;
        var area = new Area(-Src.Size / 2, Src.Size / 2);
        // The whole thread takes the same time however long it is: of 10 stitches, 2 are drawn
        // after .1 seconds.
        var sewn = (int)MathF.Min(stitches.Count, stitches.Count * time / Seconds);
        for (var i = 0; i < sewn; i++)
            Src.Draw(batch, Matrix3x2.CreateRotation(stitches[i].Turn) * Matrix3x2.CreateTranslation(stitches[i].At) * place,
                area, Rgba.White.Premultiplied(alpha));
    }
}
