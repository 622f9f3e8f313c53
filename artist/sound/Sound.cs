namespace MirelQuorin.Artist;

/// <summary>Sound as the artist works with it: left and right, 44,100 samples a second.</summary>
public sealed class Sound(float[] left, float[] right)
{
    public const int Rate = 44100;

    public Sound(int samples) : this(new float[samples], new float[samples]) { }

    public float[] Left { get; } = left;
    public float[] Right { get; } = right;
    public int Length => Left.Length;
    public float Seconds => (float)Length / Rate;
}
