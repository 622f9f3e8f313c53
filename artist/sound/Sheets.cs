using Engine;

namespace MirelQuorin.Artist;

/// <summary>Writes sounds as the cue sheets that the game asks for.</summary>
static class Sheets
{
    // The two that must sound before anything is downloaded lie with the program.
    static readonly string[] builtIn = ["CS-BGM-Main", "CS-SE-System"];

    const string Player = "3";
    /// <summary>Decibels by which a frequent sound may differ from itself.</summary>
    const float Louder = 1;

    const float MusicQuality = .3f, EffectQuality = .4f, VoiceQuality = .1f;

    /// <summary>Stories have more lines than all else together.</summary>
    const float StoryQuality = -.1f;

    public static void Write(string folder, string sheet, IEnumerable<Cue> cues)
    {
        var path = builtIn.Contains(sheet) ? FileConstants.ATOM_LOAD_PATH + sheet : "files/" + new ContentPath((int)FileType.Sound, Player, sheet, "").Plain;
        CueSheetFile.Write(Path.Combine(folder, path), [.. cues]);
    }

    public static Cue Music(int cue, Score score)
    {
        var music = Band.Play(score);
        return new() { Id = cue, Name = score.Name, Category = SoundCategory.Music, Loop = music.Loop, Waves = [Pack(music.Sound, MusicQuality)] };
    }

    public static Cue Effect(Effects.Effect effect) => new()
    {
        Id = effect.Cue,
        Name = effect.Name,
        Waves = [.. Enumerable.Range(0, effect.Forms).Select(form => Pack(effect.Make(form), EffectQuality))],
        LoudnessSpread = effect.Forms > 1 ? Louder : 0,
        PitchSpread = effect.Forms > 1 ? .02f : 0,
    };

    /// <summary>Each of the waves is one take.</summary>
    public static Cue Voice(int cue, string text, params Wave[] waves) => new()
    {
        Id = cue,
        Name = text,
        Category = SoundCategory.Voice,
        Waves = waves,
        LoudnessSpread = waves.Length > 1 ? Louder : 0,
        PitchSpread = waves.Length > 1 ? .03f : 0,
    };

    /// <summary>A line as a wave. One track is enough for somebody who stands in the middle, and the encoder takes no better quality with one.</summary>
    public static Wave Say(Speaker speaker, string text, float quality = VoiceQuality, int take = 0) =>
        new(Vorbis.Encode([Artist.Voice.Say(speaker, text, take)], quality));

    /// <summary>The voices of a story: its lines in the order of the script, which names them 1, 2, 3 … Who has no voice stays silent.</summary>
    public static void WriteStory(string folder, string story, IEnumerable<(string Speaker, string Text)> lines) =>
        Write(folder, "CS-SE-Story-" + story, lines.Select((line, i) => (Number: i + 1, line.Text, Speaker: Speaker.Find(line.Speaker)))
            .Where(line => line.Speaker != null).Select(line => Voice(line.Number, line.Text, Say(line.Speaker!, line.Text, StoryQuality))));

    static Wave Pack(Sound sound, float quality) => new(Vorbis.Encode([sound.Left, sound.Right], quality));
}
