namespace MirelQuorin.Backend;

/// <summary>
/// Numbers of calls that are over: they have changed something, or were asked after before they came. One that arrives late, or once more, does
/// nothing. Only the last ones are known, and only until the server ends: no request waits longer, and none outlives the server that it was sent to.
/// </summary>
public sealed class SpentNumbers
{
    const int Most = 1000;

    readonly Queue<string> numbers = [];

    /// <param name="number">"": the call has none, and may come again.</param>
    public void Add(string number)
    {
        if (number == "") return;
        numbers.Enqueue(number);
        if (numbers.Count > Most) numbers.Dequeue();
    }

    public bool Contains(string number) => numbers.Contains(number);
}
