namespace MirelQuorin.Artist;

/// <summary>A piece of music as written. The notation is described in scores/how-to-write.txt.</summary>
public sealed class Score
{
    public required string Name { get; init; }

    /// <summary>Units (mostly eighths) in a bar and in a beat.</summary>
    public int Bar { get; set; } = 8;
    public int Beat { get; set; } = 2;

    /// <summary>Beats per minute.</summary>
    public float Tempo { get; set; } = 120;

    /// <summary>How much the last two bars of a section slow down.</summary>
    public float Ritardando { get; set; }

    public float Loudness { get; set; } = -18;
    public float Bright { get; set; } = 4;

    /// <summary>Half steps up or down for each of the seven letters, from the key signature.</summary>
    public Dictionary<char, int> KeySignature { get; } = [];

    public Dictionary<string, Player> Players { get; } = [];
    public Dictionary<string, Section> Sections { get; } = [];

    /// <summary>The sections in playing order. LoopFrom is the index of the one where the piece continues after its end (-1: it ends).</summary>
    public List<Section> Form { get; } = [];
    public int LoopFrom { get; set; } = -1;
}

/// <summary>A player with an instrument and a position on the stage.</summary>
public sealed class Player
{
    public required string Name { get; init; }
    public int Program { get; set; }
    public int Bank { get; set; }
    /// <summary>The key of the drum that "x" plays; 0 for other instruments.</summary>
    public int Drum { get; set; }
    /// <summary>Loudness of the player alone, in LUFS.</summary>
    public float Level { get; set; } = -25;
    public float Pan { get; set; }
    /// <summary>Level of the reverb in decibels.</summary>
    public float Room { get; set; } = -11;
    /// <summary>Frequencies below this (hertz) are cut; those above <see cref="AirAt"/> are raised by <see cref="Air"/> decibels.</summary>
    public float Low { get; set; } = 80;
    public float Air { get; set; }
    public float AirAt { get; set; } = 4500;
    /// <summary>Milliseconds by which the timing drifts. <see cref="Strum"/>: milliseconds between the notes of a chord.</summary>
    public float Loose { get; set; } = 6;
    public float Strum { get; set; }
    /// <summary>How much of its written length a note sounds.</summary>
    public float Legato { get; set; } = .95f;
    public float Swell { get; set; }
    public float Vibrato { get; set; }
    /// <summary>Half steps between the written and the sounding pitch.</summary>
    public float Shift { get; set; }
    /// <summary>If 1, notes that two chords share are held instead of played again.</summary>
    public float Hold { get; set; }
}

public sealed class Section
{
    public required string Name { get; init; }
    public List<(double At, Chord Chord)> Chords { get; } = [];
    public int BarCount { get; set; }
    public List<Line> Lines { get; } = [];
}

/// <summary>The part of some players in a section.</summary>
public sealed record Line(Player[] Players, int From, int To, List<Step> Steps);

/// <summary>A note, a chord or a stroke. Times are in units from the start of the section.</summary>
public readonly record struct Step(double At, double Length, WrittenTone[] Tones, bool Accent);

/// <param name="Sign">C for any note from A to G, or a note that depends on the chord: i j k for its upper voices, r for its bass, s for
/// its fifth, n for a step towards the next bass, x for a drum.</param>
/// <param name="Key">For C the key, for the others octaves up or down.</param>
public readonly record struct WrittenTone(char Sign, int Key);
