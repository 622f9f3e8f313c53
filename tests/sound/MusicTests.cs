using MirelQuorin.Artist;

namespace MirelQuorin.Tests.Artist;

public class MusicTests
{
    public static TheoryData<string> Scores => [.. SoundWork.Scores];

    /// <summary>
    /// Clashing half steps, melodies that leap out of their chord, and bars with a wrong length: scores are checked here, since nobody listens to them all
    /// before players do.
    /// </summary>
    [Theory, MemberData(nameof(Scores))]
    public void A_score_has_no_wrong_notes(string name) => Assert.Empty(ScoreCheck.FindWrongNotes(SoundWork.Read(name)));

    [Fact]
    public void A_wrong_note_is_found() => Assert.Equal(["A 1: tune B4 against pad C5 (F)", "A 2: tune C#5 leaps out of G"], ScoreCheck.FindWrongNotes(ScoreReader.Read("test", """
        bar 4
        tempo 100 2
        play tune program=71
        play pad program=49
        section A
        chords F | G
        tune mf B4 | ^c2 g2
        pad  p  c4 | [GB]4
        form A
        """)));

    /// <summary>A seventh sounds like a mistake where a step is possible. Other instruments keep to their octave.</summary>
    [Theory]
    [InlineData("Em | D | C | B7", "E2 D2 C2 B1", "E2 D3 C3 B2")]
    [InlineData("Em | Am | B7 | Em", "E1 A1 B1 E2", "E2 A2 B2 E2")]
    [InlineData("G | D/F# | Em | G", "G1 F#1 E1 G1", "G2 F#2 E2 G2")]
    public void A_bass_moves_by_steps_where_possible(string chords, string bass, string harp)
    {
        var score = ScoreReader.Read("test", $"bar 4\nplay bass program=32\nplay harp program=46\nsection A\nchords {chords}\nbass mf r4\nharp mf r'4\nform A");
        var performance = new ScorePerformance(score);
        Assert.Equal([bass, harp], new[] { "bass", "harp" }.Select(player =>
            string.Join(' ', performance.NotesOf(score.Players[player]).Select(tone => ScoreCheck.KeyName(tone.Key)))));
    }

    [Theory]
    [InlineData("tune mf c3 | c4", "bar 1 (\"c3\") has 3 units, not 4")]
    [InlineData("flute mf c4 | c4", "flute")]
    [InlineData("tune loud c4 | c4", "loud")]
    public void A_mistake_in_a_score_is_reported_with_its_place(string line, string message) => Assert.Contains(message, Assert.Throws<FormatException>(() =>
        ScoreReader.Read("test", $"bar 4\nplay tune program=71\nsection A\nchords F | G\n{line}\nform A")).Message);

    /// <summary>The standard test tone for broadcasting: a full-scale sine of 997 Hz on one side is -3.01 LUFS.</summary>
    [Theory]
    [InlineData(1, -3.01)]
    [InlineData(.1f, -23.01)]
    public void Loudness_follows_the_broadcasting_standard(float peak, double lufs)
    {
        var sound = new Sound(5 * Sound.Rate);
        for (var i = 0; i < sound.Length; i++) sound.Left[i] = peak * MathF.Sin(MathF.Tau * 997 * i / Sound.Rate);
        Assert.Equal(lufs, Loudness.Of(sound), .1);
        Assert.Equal(Sound.Decibels(peak), Sound.Decibels(Enumerable.Range(0, sound.Length).Max(i => Loudness.PeakAt(sound.Left, i))), .2);
    }

    [Theory]
    [InlineData("しゃしん、きれーだね！", "ain ieae")]
    [InlineData("……ミレル？　って", "ieu  e")]
    [InlineData("。！", "")]
    public void A_voice_keeps_the_vowels_of_the_text(string text, string vowels) =>
        Assert.Equal(vowels, string.Concat(Mora.Read(text).Select(mora => mora.Vowel)));
}
