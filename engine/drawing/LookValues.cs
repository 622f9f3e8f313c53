/*
 * Folds nested looks into six vectors for the shader. With returns a changed copy for each further
 * look, so the values of the outer look stay as they were. Same compares all six.
 */
using System.Numerics;

namespace Engine;

/// <summary>Looks in the form that the shader takes. Nested looks are combined.</summary>
struct LookValues
{
    static readonly Vector4 everywhere = new(-1e6f, -1e6f, 1e6f, 1e6f);

    public Vector4 Mask, Slopes, Flash, Over, Amounts, Board;

    /// <summary>True if nothing is changed, so that the plain shader can be used.</summary>
    public bool Plain => Slopes == default;

    public bool Same(in LookValues other) =>
        Mask == other.Mask && Slopes == other.Slopes && Flash == other.Flash && Over == other.Over && Amounts == other.Amounts
        && Board == other.Board;

    public LookValues With(Look look)
    {
        var values = this;
        // The first look starts with a mask that cuts nothing off. The non-zero slopes also turn
        // Plain off, even if the look itself changes nothing.
        if (Plain)
            (values.Mask, values.Slopes) = (everywhere, Vector4.One);
        if (look.Mask is { } mask)
        {
            var soft = look.Softness;
            values.Mask = new(mask.Min, mask.Max.X, mask.Max.Y);
            values.Slopes = new(Slope(soft.Left), Slope(soft.Bottom), Slope(soft.Right), Slope(soft.Top));
        }
        if (look.Flash.A > 0)
            values.Flash = look.Flash.ToVector4().ToNumerics();
        if (look.Board.A > 0)
            values.Board = look.Board.ToVector4().ToNumerics();
        if (look.Shine > 0 || look.Dissolve > 0)
            values.Over = new(look.Over.Min, look.Over.Size.X, look.Over.Size.Y);
        // The stronger amount wins: grey .3 inside grey .5 stays .5. The mask and colours of an
        // inner look replace the outer ones.
        values.Amounts = Vector4.Max(values.Amounts, new(look.Grey, look.Shine, look.Dissolve, look.Chalk));
        return values;
    }

    /// <summary>
    /// A softness of 4 gives .25 per point; 0 gives a very steep edge.
    /// </summary>
    static float Slope(float softness) => softness > 0 ? 1 / softness : 1e6f;
}
