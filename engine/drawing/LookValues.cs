using System.Numerics;

namespace Engine;

/// <summary>A look and a soft mask as the shader takes them.</summary>
readonly record struct LookValues(Vector4 Mask, Vector4 Softness, Vector4 Flash, Vector4 Over, Vector4 Amounts)
{
    public static LookValues Of(Look? look, in Clip clip)
    {
        var mask = clip.Mask;
        var soft = clip.Softness;
        return new(new(mask.Left, mask.Bottom, mask.Right, mask.Top),
            new(Slope(soft.Left), Slope(soft.Bottom), Slope(soft.Right), Slope(soft.Top)),
            look?.Flash.ToVector4().ToNumerics() ?? default,
            look == null ? default : new(look.Over.Left, look.Over.Bottom, look.Over.Width, look.Over.Height),
            look == null ? new(0, -1, 0, 0) : new(look.Grey, look.Shine, look.Dissolve, 0));
    }

    static float Slope(float softness) => softness > 0 ? 1 / softness : 1e6f;
}
