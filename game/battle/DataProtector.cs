namespace MirelQuorin;

/// <summary>Masks numbers, so that their plain values can't be found in memory. Masking twice returns the number, bit for bit.</summary>
public sealed class DataProtector
{
    readonly long SEED;

    public DataProtector() : this(new Random()) { }

    public DataProtector(int seed) : this(new Random(seed)) { }

    DataProtector(Random random)
    {
        var high = (long)random.Next() << 32;
        SEED = high | (uint)random.Next();
    }

    public int Mask(int value) => value ^ (int)SEED;
    public uint Mask(uint value) => value ^ (uint)SEED;
    public float Mask(float value) => BitConverter.Int32BitsToSingle(Mask(BitConverter.SingleToInt32Bits(value)));
    public long Mask(long value) => value ^ SEED;
    public ulong Mask(ulong value) => value ^ (ulong)SEED;
    public double Mask(double value) => BitConverter.Int64BitsToDouble(Mask(BitConverter.DoubleToInt64Bits(value)));
}
