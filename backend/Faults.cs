using System.Globalization;

namespace MirelQuorin.Backend;

/// <summary>Simulates faults of the network and the server, to see how the game handles them.</summary>
public sealed class Faults(Action start, Action stop)
{
    const double Longest = 3600;

    readonly Dictionary<string, string> failing = [];
    readonly HashSet<string> dropped = [], swallowed = [];

    /// <summary>Answers the next such call with this error code, without carrying it out.</summary>
    public void Fail(string call, string code)
    {
        lock (failing) failing[call] = code;
    }

    /// <summary>Carries out the next such call, but loses its answer.</summary>
    public void Drop(string call)
    {
        lock (dropped) dropped.Add(call);
    }

    /// <summary>Loses the next such call before it is carried out.</summary>
    public void Swallow(string call)
    {
        lock (dropped) swallowed.Add(call);
    }

    /// <summary>Seconds by which every answer is delayed.</summary>
    public double Slow { get; set; }

    /// <summary>Stops listening until <see cref="Start"/> is called.</summary>
    public void Stop() => stop();

    public void Start() => start();

    /// <summary>Applies a fault that is written as text: fail CALL CODE, drop CALL, swallow CALL, slow SECONDS, stop or start.</summary>
    public void Apply(params string[] words)
    {
        switch (words)
        {
            case ["fail" or "drop" or "swallow", var call, ..] when Call.All().All(known => known.Name != call):
                throw new ArgumentException($"there is no call {call}");
            case ["fail", var call, var code]: Fail(call, code); break;
            case ["drop", var call]: Drop(call); break;
            case ["swallow", var call]: Swallow(call); break;
            case ["slow", var text] when double.TryParse(text, CultureInfo.InvariantCulture, out var seconds) && seconds is >= 0 and <= Longest:
                Slow = seconds;
                break;
            case ["stop"]: Stop(); break;
            case ["start"]: Start(); break;
            default:
                throw new ArgumentException(
                    $"\"{string.Join(' ', words)}\" is none of: fail CALL CODE, drop CALL, swallow CALL, slow SECONDS, stop, start.");
        }
    }

    internal string? TakeFailure(string call)
    {
        lock (failing) return failing.Remove(call, out var code) ? code : null;
    }

    internal bool TakeDrop(string call)
    {
        lock (dropped) return dropped.Remove(call);
    }

    internal bool TakeSwallow(string call)
    {
        lock (dropped) return swallowed.Remove(call);
    }
}
