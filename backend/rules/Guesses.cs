/*
 * Check reads and Wrong updates one in-memory tally per string, so a single blocked string refuses
 * the whole call.
 */
namespace MirelQuorin.Backend;

/// <summary>Counts wrong guesses at secrets. After several of them, all further guesses are refused for a while.</summary>
public sealed class Guesses
{
    const int Most = 5;
    static readonly TimeSpan rest = TimeSpan.FromMinutes(10);

    readonly Dictionary<string, (int Count, DateTime Last)> wrong = [];

    public void Check(DateTime now, params ReadOnlySpan<string> who)
    {
        // Duration() drops the sign: if the clock is set back an hour, the entry counts as expired
        // instead of blocking for over an hour.
        foreach (var one in who)
            if (wrong.TryGetValue(one, out var guesses) && guesses.Count >= Most && (now - guesses.Last).Duration() < rest)
                throw new RefusedException("何度もまちがえたため、しばらく入力できません。\n10分ほど待ってから、もう一度お試しください。");
    }

    public void Wrong(DateTime now, params ReadOnlySpan<string> who)
    {
        foreach (var one in who)
        {
            // Each wrong guess restarts the ten minutes; a fifth, nine minutes after the fourth,
            // makes 5, but after ten it makes 1.
            var before = wrong.TryGetValue(one, out var guesses) && (now - guesses.Last).Duration() < rest ? guesses.Count : 0;
            wrong[one] = (before + 1, now);
        }
    }
}
