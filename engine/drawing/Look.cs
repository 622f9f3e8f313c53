namespace Engine;

/// <summary>What the shader does to all that is drawn while the look is in use. Each change of look is a draw call more.</summary>
public sealed class Look
{
    /// <summary>0: colours as they are, 1: without colour.</summary>
    public float Grey;

    /// <summary>0: as it is; else only its outlines are left, drawn with chalk, and clearest at 1.</summary>
    public float Chalk;

    /// <summary>What is drawn with chalk hides with this colour, premultiplied, what lies behind it. None: one sees through it.</summary>
    public Color Board;

    /// <summary>Premultiplied colour that covers the shape by its alpha: a hit flashes white, a poisoned one is tinged.</summary>
    public Color Flash;

    /// <summary>Where a band of light runs over <see cref="Over"/>: from 0, left of it, to 1, right of it.</summary>
    public float Shine;

    /// <summary>0: whole, 1: gone, in between eaten away along a grain.</summary>
    public float Dissolve;

    /// <summary>Where the thing that shines or dissolves lies on the canvas.</summary>
    public Area Over;

    /// <summary>Rectangle of the canvas outside of which nothing is seen. Its edges are soft.</summary>
    public Area? Mask;

    /// <summary>So many points inwards the mask's edges take to fade.</summary>
    public Border Softness;

    /// <summary>Changes nothing now.</summary>
    internal bool Plain => Grey == 0 && Chalk == 0 && Flash.A == 0 && Shine <= 0 && Dissolve <= 0 && Mask == null;
}
