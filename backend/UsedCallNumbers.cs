namespace MirelQuorin.Backend;

/// <summary>
/// Numbers of calls that have changed something, and of calls that the client asked about before they arrived. A call with such a number does
/// nothing if it arrives late or again. The latest numbers are enough, and only in memory: no request is delayed for longer, or reaches a later server.
/// </summary>
public sealed class UsedCallNumbers
{
    const int MaxCount = 1000;

    readonly Queue<string> numbers = [];

    /// <param name="number">Empty for a call without a number, which may be repeated.</param>
    public void Add(string number)
    {
        if (number == "") return;
        numbers.Enqueue(number);
        if (numbers.Count > MaxCount) numbers.Dequeue();
    }

    public bool Contains(string number) => numbers.Contains(number);
}
