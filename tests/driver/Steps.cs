/*
 * Splits a line of a script into a verb and words, and hands those words out as text or as finite
 * numbers. Read checks only the quotes. Word and Number check an argument when it is asked for,
 * and a missing or malformed one ends the step with StepFailed.
 */
namespace MirelQuorin.Tests;

/// <summary>One line of a script: a verb and its words; words with spaces stand in double quotes.</summary>
readonly record struct Line(int Place, string Verb, string[] Words)
{
    public static Line? Read(int number, string text)
    {
        var words = new List<string>();
        for (var i = 0; i < text.Length;)
        {
            if (char.IsWhiteSpace(text[i]))
            {
                i++;
                continue;
            }
            // A # starts a remark only where a word could start, so a#b stays one word.
            if (text[i] == '#') break;
            if (text[i] == '"')
            {
                var end = text.IndexOf('"', i + 1);
                if (end < 0) throw new StepFailed($"line {number}: a quote stays open");
                // Inside quotes, a backslash followed by n becomes a line break; outside them both
                // characters stay.
                words.Add(text[(i + 1)..end].Replace("\\n", "\n"));
                i = end + 1;
                continue;
            }
            var from = i;
            while (i < text.Length && !char.IsWhiteSpace(text[i])) i++;
            words.Add(text[from..i]);
        }
        return words.Count == 0 ? null : new(number, words[0], [.. words.Skip(1)]);
    }

    public string Word(int place, string what) => place < Words.Length ? Words[place] : throw new StepFailed($"{Verb} wants {what}");

    public float Number(int place, string what) =>
        float.TryParse(Word(place, what), System.Globalization.CultureInfo.InvariantCulture, out var number) && float.IsFinite(number)
            ? number : throw new StepFailed($"{Verb}: {what} is a number, not {Words[place]}");

    public override string ToString() => $"{Verb} {string.Join(' ', Words.Select(w => w.Contains(' ') ? $"\"{w}\"" : w))}".TrimEnd();
}

sealed class StepFailed(string why) : Exception(why);
