namespace Engine;

public enum SoundCategory { Effect, Music, Voice }

/// <summary>One thing that can be asked to sound, and all that belongs to it.</summary>
public sealed class Cue
{
    public required int Id { get; init; }
    public string Name { get; init; } = "";
    public SoundCategory Category { get; init; } = SoundCategory.Effect;

    /// <summary>One of them is played, never the same twice in a row.</summary>
    public required Wave[] Waves { get; init; }

    /// <summary>Decibels, at most 0.</summary>
    public float Loudness { get; init; }

    /// <summary>Decibels and part of the pitch by which each playing may differ, so that a frequent sound doesn't tire.</summary>
    public float LoudnessSpread { get; init; }
    public float PitchSpread { get; init; }

    /// <summary>In samples: having reached the end, it goes on from the start. None: it plays once.</summary>
    public (int Start, int End)? Loop { get; init; }

    int last = -1;

    internal Wave Choose()
    {
        if (Waves.Length == 1) return Waves[0];
        var next = SoundSource.Chance.Next(last < 0 ? Waves.Length : Waves.Length - 1);
        if (last >= 0 && next >= last) next++;
        return Waves[last = next];
    }
}
