namespace MirelQuorin.Artist;

/// <summary>The settings of a voice, see speakers.txt.</summary>
/// <param name="Name">The code of a character, or another speaker's name.</param>
public sealed record Speaker(string Name, float Hertz, float Mouth, float Mora, float Range, float Bright, string Sounds)
{
    static readonly Lazy<Dictionary<string, Speaker>> all = new(() => Sources.Text("sound/voices/speakers.txt").Split('\n')
        .Select(line => line.Split('#')[0].Split(' ', StringSplitOptions.RemoveEmptyEntries)).Where(words => words.Length > 6)
        .Select(words => new Speaker(words[0], float.Parse(words[1]), float.Parse(words[2]), float.Parse(words[3]),
            float.Parse(words[4]), float.Parse(words[5]), string.Concat(words[6..])))
        .ToDictionary(speaker => speaker.Name));

    /// <summary>Returns null if there is no voice of that name.</summary>
    public static Speaker? Find(string name) => all.Value.GetValueOrDefault(name);
}
