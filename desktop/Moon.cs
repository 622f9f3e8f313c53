using Engine;
using Microsoft.Xna.Framework;
using Matrix3x2 = System.Numerics.Matrix3x2;
using Vector2 = System.Numerics.Vector2;

namespace MirelQuorin.Desktop;

/// <summary>A moon of paper, drawn from nothing but lines. It waxes with <see cref="Light"/>.</summary>
public sealed class Moon : Component
{
    const float Step = 2, Soft = 1.5f;

    static readonly Ink dark = Ink.Parse("#47334c"), bright = Ink.Parse("#f0dfc3"), crater = Ink.Parse("#ddc39a");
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
            Row(batch, place, y, -half, half, dark.Premultiplied(alpha));
            // The border of the light is half an ellipse, which moves from the right edge to the left one.
            var from = half * (1 - 2 * shown);
            Row(batch, place, y, from, half, bright.Premultiplied(alpha));
            foreach (var (x, up, size) in craters)
            {
                var width = Half(size * radius, y + Step / 2 - up * radius);
                var (left, right) = (Math.Max(from, x * radius - width), x * radius + width);
                if (width > 0) Row(batch, place, y, left, right, crater.Premultiplied(alpha));
            }
        }
    }

    static float Half(float radius, float y) => MathF.Sqrt(Math.Max(0, radius * radius - y * y));

    static void Row(Batch batch, in Matrix3x2 place, float y, float from, float to, Color color)
    {
        if (to - from < .1f) return;
        batch.Fill(place, new(new Vector2(from, y), new Vector2(to, y + Step)), color);
        // Soft ends, or the edge shows steps.
        batch.Fill(place, new(new Vector2(from - Soft, y), new Vector2(from, y + Step)), color * .4f);
        batch.Fill(place, new(new Vector2(to, y), new Vector2(to + Soft, y + Step)), color * .4f);
    }
}
