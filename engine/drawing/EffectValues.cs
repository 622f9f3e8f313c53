/*
 * Packs effects into vectors for the shader; With returns a changed copy, so nested effects build
 * on the outer values without altering them.
 */
using System.Numerics;

namespace Engine;

/// <summary>Effects in the form that the shader takes. Nested effects are combined.</summary>
struct EffectValues
{
    static readonly Vector4 everywhere = new(-1e6f, -1e6f, 1e6f, 1e6f);

    public Vector4 Mask, Slopes, Flash, EffectArea, Amounts, ChalkFill;

    /// <summary>True if nothing is changed, so that the plain shader can be used.</summary>
    public bool Plain => Slopes == default;

    public bool Same(in EffectValues other) =>
        Mask == other.Mask && Slopes == other.Slopes && Flash == other.Flash && EffectArea == other.EffectArea && Amounts == other.Amounts
        && ChalkFill == other.ChalkFill;

    public EffectValues With(ShaderEffects effects)
    {
        var values = this;
        // The first effect makes Slopes non-zero, which ends Plain, and starts with a mask
        // reaching a million units each way.
        if (Plain)
            (values.Mask, values.Slopes) = (everywhere, Vector4.One);
        if (effects.Mask is { } mask)
        {
            var soft = effects.Softness;
            // Replaces the outer mask; the two are not intersected here.
            values.Mask = new(mask.Min, mask.Max.X, mask.Max.Y);
            values.Slopes = new(Slope(soft.Left), Slope(soft.Bottom), Slope(soft.Right), Slope(soft.Top));
        }
        if (effects.Flash.A > 0)
            values.Flash = effects.Flash.ToVector4().ToNumerics();
        if (effects.ChalkFill.A > 0)
            values.ChalkFill = effects.ChalkFill.ToVector4().ToNumerics();
        if (effects.Shine > 0 || effects.Dissolve > 0)
            values.EffectArea = new(effects.EffectArea.Min, effects.EffectArea.Size.X, effects.EffectArea.Size.Y);
        // The larger amount wins in each component: Grey 0.3 inside 0.5 stays 0.5.
        values.Amounts = Vector4.Max(values.Amounts, new(effects.Grey, effects.Shine, effects.Dissolve, effects.Chalk));
        return values;
    }

    /// <summary>
    /// Softness 4 gives 0.25; zero gets a very steep slope instead of a division by zero.
    /// </summary>
    static float Slope(float softness) => softness > 0 ? 1 / softness : 1e6f;
}
