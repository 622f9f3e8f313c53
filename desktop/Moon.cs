using Engine;
using Microsoft.Xna.Framework;
using Matrix3x2 = System.Numerics.Matrix3x2;
using Vector2 = System.Numerics.Vector2;

namespace MirelQuorin.Desktop;

/// <summary>A paper moon, drawn line by line without a picture. <see cref="Light"/> sets its phase.</summary>
public sealed class Moon : Component
{
    const float Step = 1;

    static readonly Rgba dark = Rgba.Parse("#47334c"), bright = Rgba.Parse("#f0dfc3"), crater = Rgba.Parse("#ddc39a");
    static readonly (float X, float Y, float R)[] craters =
        [(-.42f, .3f, .2f), (.32f, .52f, .12f), (.5f, -.1f, .25f), (-.62f, -.22f, .1f), (.06f, .12f, .07f)];

    float light, shown;

    /// <summary>0: new moon, 1: full moon.</summary>
    public float Light { get => light; set => light = Math.Clamp(value, 0, 1); }

    protected override void OnUpdate() => shown += (light - shown) * Math.Min(1, Frame.RealDelta * 3);

    protected override void OnDraw(Batch batch, in Matrix3x2 place, float alpha)
    {
        var radius = Object.Size.X / 2;
        for (var y = -radius; y < radius; y += Step)
        {
            var half = Half(radius, y + Step / 2);
            var slope = Slope(radius, y);
            Row(batch, place, y, -half, half, slope, slope, dark.Premultiplied(alpha));
            // The edge of the light is half an ellipse that moves from right to left.
            var from = half * (1 - 2 * shown);
            Row(batch, place, y, from, half, slope * Math.Abs(1 - 2 * shown), slope, bright.Premultiplied(alpha));
            foreach (var (x, up, size) in craters)
            {
                var width = Half(size * radius, y + Step / 2 - up * radius);
                if (width <= 0) continue;
                var (left, right) = (x * radius - width, x * radius + width);
                var bend = Slope(size * radius, y - up * radius);
                Row(batch, place, y, Math.Max(from, left), right, left > from ? bend : 0, bend, crater.Premultiplied(alpha));
            }
        }
    }

    /// <summary>How far the edge of a circle moves sideways within a row.</summary>
    static float Slope(float radius, float y) => Math.Abs(Half(radius, y + Step) - Half(radius, y));

    static float Half(float radius, float y) => MathF.Sqrt(Math.Max(0, radius * radius - y * y));

    /// <summary>Draws a row of the moon. Its ends are half transparent where the edge runs through it, which avoids visible steps.</summary>
    static void Row(Batch batch, in Matrix3x2 place, float y, float from, float to, float softLeft, float softRight, Color color)
    {
        var matrix = place;
        (softLeft, softRight) = (Math.Max(1, softLeft) / 2, Math.Max(1, softRight) / 2);
        if (to - from <= softLeft + softRight) return;
        Fill(from - softLeft, from + softLeft, color * .5f);
        Fill(from + softLeft, to - softRight, color);
        Fill(to - softRight, to + softRight, color * .5f);

        void Fill(float left, float right, Color color) => batch.Fill(matrix, new(new Vector2(left, y), new Vector2(right, y + Step)), color);
    }
}
