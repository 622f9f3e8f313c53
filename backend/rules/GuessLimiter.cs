/*
 * Keeps the number of wrong guesses and the time of the last one for each key, in memory only.
 * Check must run before a guess is tested, and RecordWrong after it fails.
 */
namespace MirelQuorin.Backend;

/// <summary>Counts wrong guesses at secrets. After several of them, all further guesses are refused for a while.</summary>
public sealed class GuessLimiter
{
    const int MaxGuesses = 5;
    static readonly TimeSpan lockout = TimeSpan.FromMinutes(10);

    readonly Dictionary<string, (int Count, DateTime Last)> wrong = [];

    public void Check(DateTime now, params ReadOnlySpan<string> who)
    {
        foreach (var one in who)
            if (wrong.TryGetValue(one, out var guesses) && guesses.Count >= MaxGuesses && (now - guesses.Last).Duration() < lockout)
                throw new RefusedException("何度もまちがえたため、しばらく入力できません。\n10分ほど待ってから、もう一度お試しください。");
    }

    public void RecordWrong(DateTime now, params ReadOnlySpan<string> who)
    {
        foreach (var one in who)
        {
            // After 10 quiet minutes the count restarts at 1. Duration ignores the sign, so a
            // clock set back an hour also ends a lockout.
            var before = wrong.TryGetValue(one, out var guesses) && (now - guesses.Last).Duration() < lockout ? guesses.Count : 0;
            wrong[one] = (before + 1, now);
        }
    }
}
