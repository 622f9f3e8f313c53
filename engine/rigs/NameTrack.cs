namespace Engine;

/// <summary>The keys for a slot's picture, or for the slot after which it is drawn. The name "~" restores the slot's default.</summary>
sealed class NameTrack(int slot, List<RigKey> keys, Func<string, int> find)
{
    public readonly int Slot = slot;
    readonly float[] times = [.. keys.Select(key => key.Time)];
    readonly int[] values = [.. keys.Select(key => key.Name == null ? -1 : find(key.Name))];

    public int At(float time, ref int at)
    {
        at = KeyTrack.Find(times, time, at);
        return values[Math.Max(at, 0)];
    }
}
