/*
 * Splits a line of a script into a verb and words, and converts the words when a step asks for
 * them. Read returns null for a line that is blank or only a comment. Word, Number and Seconds
 * build on each other, and each throws a StepFailedException that names the verb.
 */
using System.Globalization;

namespace MirelQuorin.Tools;

/// <summary>One line of a script: a verb and its words. Words with spaces are in double quotes, and so are texts that look like a number.</summary>
readonly record struct Line(int LineNumber, string Verb, string[] Words, bool Quoted)
{
    public static Line? Read(int number, string text)
    {
        var words = new List<string>();
        var quoted = false;
        for (var i = 0; i < text.Length;)
        {
            if (char.IsWhiteSpace(text[i]))
            {
                i++;
                continue;
            }
            // Only seen where a word would begin, so a#b stays one word.
            if (text[i] == '#') break;
            if (text[i] == '"')
            {
                var end = text.IndexOf('"', i + 1);
                if (end < 0) throw new StepFailedException("a quote stays open");
                // Only the verb has been read at this point, so this marks a quoted first word,
                // which Pause then doesn't take for a time.
                quoted |= words.Count == 1;
                words.Add(text[(i + 1)..end].Replace("\\n", "\n"));
                i = end + 1;
                continue;
            }
            var from = i;
            while (i < text.Length && !char.IsWhiteSpace(text[i])) i++;
            words.Add(text[from..i]);
        }
        return words.Count == 0 ? null : new(number, words[0], [.. words.Skip(1)], quoted);
    }

    public string Word(int place, string what) => place < Words.Length ? Words[place] : throw new StepFailedException($"{Verb} needs {what}");

    public float Number(int place, string what) =>
        Read(Word(place, what)) ?? throw new StepFailedException($"{Verb}: {what} is a number, not {Words[place]}");

    /// <summary>
    /// Pause ends here too, so a lone -1 throws instead of counting as no pause.
    /// </summary>
    public float Seconds(int place) =>
        Number(place, "seconds") is >= 0 and var seconds ? seconds : throw new StepFailedException($"{Verb}: the time can't be negative");

    /// <summary>How long to wait, if the first word is a number.</summary>
    public float? Pause => Words.Length == 1 && !Quoted && Read(Words[0]) != null ? Seconds(0) : null;

    /// <summary>
    /// The invariant culture keeps the point as decimal separator on every machine; NaN and
    /// infinity are refused.
    /// </summary>
    static float? Read(string word) =>
        float.TryParse(word, NumberStyles.Float, CultureInfo.InvariantCulture, out var number) && float.IsFinite(number) ? number : null;

    public override string ToString() => $"{Verb} {string.Join(' ', Words.Select(w => w.Contains(' ') ? $"\"{w}\"" : w))}".TrimEnd();
}
