/*
 * Holds the data of one mesh corner, with Flat dropping z for tests in the plane.
 */
using System.Numerics;

namespace UIExtention;

public struct UIVertex
{
    public Vector3 position, normal;
    public Vector4 tangent;
    public byte r, g, b, a;
    public Vector2 uv0, uv1, uv2, uv3;

    public Vector2 Flat => new(position.X, position.Y);

    public static UIVertex White => new() { r = 255, g = 255, b = 255, a = 255 };
}
