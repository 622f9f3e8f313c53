using Engine;

namespace MirelQuorin.Artist;

/// <summary>Writes sounds as the cue sheets that the game loads.</summary>
static class CueSheets
{
    // These two are needed before the download, so they are stored with the program.
    static readonly string[] builtIn = ["CS-BGM-Main", "CS-SE-System"];

    const string SoundFolder = "3";
    /// <summary>Decibels by which the volume of a frequent sound varies.</summary>
    const float LoudnessVariation = 1;

    const float MusicQuality = .3f, EffectQuality = .4f, VoiceQuality = .1f;

    /// <summary>Lower than usual, since stories have more lines than everything else together.</summary>
    const float StoryQuality = -.1f;

    public static void Write(string folder, string sheet, IEnumerable<Cue> cues)
    {
        var path = builtIn.Contains(sheet)
            ? FileConstants.ATOM_LOAD_PATH + sheet
            : "files/" + new ContentPath((int)FileType.Sound, SoundFolder, sheet, "").ReadablePath;
        CueSheetFile.Write(Path.Combine(folder, path), [.. cues]);
    }

    public static Cue Music(int cue, Score score)
    {
        var music = ScoreRenderer.Render(score);
        return new() { Id = cue, Name = score.Name, Category = SoundCategory.Music, Loop = music.Loop, Waves = [Pack(music.Sound, MusicQuality)] };
    }

    public static Cue Effect(Effects.Effect effect) => new()
    {
        Id = effect.Cue,
        Name = effect.Name,
        Waves = [.. Enumerable.Range(0, effect.Variants).Select(variant => Pack(effect.Make(variant), EffectQuality))],
        LoudnessSpread = effect.Variants > 1 ? LoudnessVariation : 0,
        PitchSpread = effect.Variants > 1 ? .02f : 0,
    };

    /// <summary>Creates a cue of which each wave is one take.</summary>
    public static Cue Voice(int cue, string text, params Wave[] waves) => new()
    {
        Id = cue,
        Name = text,
        Category = SoundCategory.Voice,
        Waves = waves,
        LoudnessSpread = waves.Length > 1 ? LoudnessVariation : 0,
        PitchSpread = waves.Length > 1 ? .03f : 0,
    };

    /// <summary>Speaks a line, in mono, since the speaker stands in the middle. Its quality must be below .2, or it can't be decoded.</summary>
    public static Wave Speak(Speaker speaker, string text, float quality = VoiceQuality, int take = 0) =>
        new(Vorbis.Encode([Artist.Voice.Speak(speaker, text, take)], quality));

    /// <summary>
    /// Writes the voices of a story: its lines in the order of the script, which numbers them 1, 2, 3 … Speakers without a voice stay silent.
    /// </summary>
    public static void WriteStory(string folder, string story, IEnumerable<(string Speaker, string Text)> lines) =>
        Write(folder, "CS-SE-Story-" + story, lines.Select((line, i) => (Number: i + 1, line.Text, Speaker: Speaker.Find(line.Speaker)))
            .Where(line => line.Speaker != null).Select(line => Voice(line.Number, line.Text, Speak(line.Speaker!, line.Text, StoryQuality))));

    static Wave Pack(Sound sound, float quality) => new(Vorbis.Encode([sound.Left, sound.Right], quality));
}
