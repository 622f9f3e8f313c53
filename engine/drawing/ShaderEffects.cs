namespace Engine;

/// <summary>Shader effects for everything that is drawn while they are in use. Each change of them costs a draw call.</summary>
public sealed class ShaderEffects
{
    /// <summary>0: colours as they are, 1: without colour.</summary>
    public float Grey;

    /// <summary>0: off. Otherwise only the outlines are drawn, as with chalk, most clearly at 1.</summary>
    public float Chalk;

    /// <summary>Premultiplied colour that fills a chalk drawing and hides what lies behind it. If unset, the drawing is transparent.</summary>
    public Color ChalkFill;

    /// <summary>Premultiplied colour that covers the shape by its alpha: white for a hit, a tint for poison.</summary>
    public Color Flash;

    /// <summary>Position of a band of light that crosses <see cref="EffectArea"/>: from 0, left of it, to 1, right of it.</summary>
    public float Shine;

    /// <summary>0: whole, 1: gone. In between, irregular spots of the shape are missing.</summary>
    public float Dissolve;

    /// <summary>The canvas area to which <see cref="Shine"/> and <see cref="Dissolve"/> apply.</summary>
    public Area EffectArea;

    /// <summary>The only part of the canvas that is visible. Its edges are soft.</summary>
    public Area? Mask;

    /// <summary>Width of the mask's soft edges in points, inwards.</summary>
    public Border Softness;

    /// <summary>True if nothing is changed.</summary>
    internal bool Plain => Grey == 0 && Chalk == 0 && Flash.A == 0 && Shine <= 0 && Dissolve <= 0 && Mask == null;
}
