using System.Numerics;

namespace Engine;

/// <summary>Looks as the shader takes them. One within another adds to it.</summary>
readonly record struct LookValues(Vector4 Mask, Vector4 Slopes, Vector4 Flash, Vector4 Over, Vector4 Amounts)
{
    static readonly Vector4 everywhere = new(-1e6f, -1e6f, 1e6f, 1e6f);

    public bool Plain => this == default;

    public LookValues With(Look look)
    {
        var values = Plain ? new LookValues { Mask = everywhere, Slopes = Vector4.One } : this;
        if (look.Mask is { } mask)
            values = values with
            {
                Mask = new(mask.Min, mask.Max.X, mask.Max.Y),
                Slopes = new(Slope(look.Softness.Left), Slope(look.Softness.Bottom), Slope(look.Softness.Right), Slope(look.Softness.Top)),
            };
        if (look.Flash.A > 0)
            values = values with { Flash = look.Flash.ToVector4().ToNumerics() };
        if (look.Shine > 0 || look.Dissolve > 0)
            values = values with { Over = new(look.Over.Min, look.Over.Size.X, look.Over.Size.Y) };
        var amounts = Vector4.Max(values.Amounts, new(look.Grey, look.Shine, look.Dissolve, 0));
        return values with { Amounts = amounts };
    }

    static float Slope(float softness) => softness > 0 ? 1 / softness : 1e6f;
}
