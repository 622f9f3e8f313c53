namespace Engine;

/// <summary>
/// A simple growing array. Generic lists of our own structs are JIT-compiled at each start, while the player waits;
/// this class is compiled in advance.
/// </summary>
sealed class FastList<T>(int size = 16) where T : struct
{
    public T[] Items = new T[size];
    public int Count;

    public ref T this[int i] => ref Items[i];
    public ref T Last => ref Items[Count - 1];

    public void Add(in T item)
    {
        Reserve(1);
        Items[Count++] = item;
    }

    public T Take() => Items[--Count];

    public void Clear() => Count = 0;

    public void Reserve(int more)
    {
        if (Count + more <= Items.Length)
            return;
        var items = new T[Math.Max(Items.Length * 2, Count + more)];
        Array.Copy(Items, items, Count);
        Items = items;
    }
}
