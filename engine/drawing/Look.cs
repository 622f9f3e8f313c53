using Microsoft.Xna.Framework;

namespace Engine;

/// <summary>What the shader does to everything drawn while the look is in use. Each change of look is a draw call more.</summary>
public sealed class Look
{
    /// <summary>0: colours as they are, 1: without colour.</summary>
    public float Grey;

    /// <summary>Colour that covers the shape by its alpha: a hit flashes white, a poisoned one is tinged.</summary>
    public Color Flash;

    /// <summary>A band of light at this part of <see cref="Over"/>, from the left (0) to the right (1); outside of that nothing is seen.</summary>
    public float Shine = -1;

    /// <summary>0: whole, 1: gone, in between eaten away along a grain.</summary>
    public float Dissolve;

    /// <summary>Where the object lies on the canvas: the way of the shine.</summary>
    public Area Over;
}
