/*
 * Folds position, rotation and scale into one running hash, float by float, so that a caller can
 * compare two results instead of keeping the values themselves.
 */
using System.Numerics;
using Engine;

namespace UIExtention;

/// <summary>Combines an object's place into one number, to detect whether it has moved.</summary>
public static class HashUtility
{
    public static void RotateHashCode(ref int hash) => hash = (int)BitOperations.RotateLeft((uint)hash, 17);

    static void Merge(ref int hash, float component)
    {
        // Rotating first makes the order count: without it, equal X and Y would cancel out in the
        // XOR.
        RotateHashCode(ref hash);
        // Negative zero equals zero but has other bits, so both are merged as 0.
        hash ^= component == 0 ? 0 : BitConverter.SingleToInt32Bits(component);
    }

    public static void MergeValueHashCode(ref int hash, Vector3 value)
    {
        Merge(ref hash, value.X);
        Merge(ref hash, value.Y);
        Merge(ref hash, value.Z);
    }

    public static void MergeValueHashCode(ref int hash, Quaternion value)
    {
        Merge(ref hash, value.X);
        Merge(ref hash, value.Y);
        Merge(ref hash, value.Z);
        Merge(ref hash, value.W);
    }

    public static int GetValueHashCode(SceneObject rectTransform)
    {
        var hash = rectTransform.GetHashCode();
        MergeValueHashCode(ref hash, new Vector3(rectTransform.CanvasPosition, 0));
        MergeValueHashCode(ref hash, rectTransform.WorldRotation);
        MergeValueHashCode(ref hash, new Vector3(rectTransform.WorldScale, 1));
        return hash;
    }
}
