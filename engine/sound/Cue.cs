namespace Engine;

public enum SoundCategory { Effect, Music, Voice }

/// <summary>A sound that can be played by its id, with its variants and settings.</summary>
public sealed class Cue
{
    public required int Id { get; init; }
    public string Name { get; init; } = "";
    public SoundCategory Category { get; init; } = SoundCategory.Effect;

    /// <summary>Variants: one is chosen at random, never the same twice in a row.</summary>
    public required Wave[] Waves { get; init; }

    /// <summary>Decibels, at most 0.</summary>
    public float Loudness { get; init; }

    /// <summary>Random variation of each playing, in decibels and as a fraction of the pitch, so that a frequent sound doesn't become tiresome.</summary>
    public float LoudnessSpread { get; init; }
    public float PitchSpread { get; init; }

    /// <summary>Loop points in samples: at the end it continues from the start. Null: it plays once.</summary>
    public (int Start, int End)? Loop { get; init; }

    int last = -1;

    internal Wave Choose()
    {
        if (Waves.Length == 1) return Waves[0];
        var next = SoundSource.Random.Next(last < 0 ? Waves.Length : Waves.Length - 1);
        if (last >= 0 && next >= last) next++;
        return Waves[last = next];
    }
}
