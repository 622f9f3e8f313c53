namespace MirelQuorin.Artist;

/// <summary>A piece of music as it is written down. How it is written: scores/how-to-write.txt.</summary>
public sealed class Score
{
    public required string Name { get; init; }

    /// <summary>Units (mostly eighths) in a bar and in a beat.</summary>
    public int Bar { get; set; } = 8;
    public int Beat { get; set; } = 2;

    /// <summary>Beats a minute.</summary>
    public float Tempo { get; set; } = 120;

    /// <summary>By how much the last two bars of a section slow down.</summary>
    public float Rest { get; set; }

    public float Loudness { get; set; } = -18;
    public float Bright { get; set; } = 4;

    /// <summary>Steps up or down by the key's signs, for the seven letters.</summary>
    public Dictionary<char, int> Signs { get; } = [];

    public Dictionary<string, Player> Players { get; } = [];
    public Dictionary<string, Section> Sections { get; } = [];

    /// <summary>The sections in the order of playing, and the one where the piece goes on after its end (-1: it ends).</summary>
    public List<Section> Form { get; } = [];
    public int LoopFrom { get; set; } = -1;
}

/// <summary>Somebody with an instrument, and where on the stage they sit.</summary>
public sealed class Player
{
    public required string Name { get; init; }
    public int Program { get; set; }
    public int Bank { get; set; }
    /// <summary>The key of the one drum that "x" strikes; 0 for everybody else.</summary>
    public int Drum { get; set; }
    /// <summary>How loud they are heard by themselves, in LUFS.</summary>
    public float Level { get; set; } = -25;
    public float Pan { get; set; }
    /// <summary>How much of the room is heard with them, in decibels.</summary>
    public float Room { get; set; } = -11;
    /// <summary>What lies below (hertz) is cut off; what lies above <see cref="AirAt"/> is raised by <see cref="Air"/> decibels.</summary>
    public float Low { get; set; } = 80;
    public float Air { get; set; }
    public float AirAt { get; set; } = 4500;
    /// <summary>Milliseconds by which they drift, and by which the tones of a chord follow one another.</summary>
    public float Loose { get; set; } = 6;
    public float Strum { get; set; }
    /// <summary>How much of its written length a tone sounds.</summary>
    public float Legato { get; set; } = .95f;
    public float Swell { get; set; }
    public float Vibrato { get; set; }
    /// <summary>Half steps between what is written and what sounds.</summary>
    public float Shift { get; set; }
    /// <summary>1: tones that two chords share are held, not struck again.</summary>
    public float Hold { get; set; }
}

public sealed class Section
{
    public required string Name { get; init; }
    public List<(double At, Chord Chord)> Chords { get; } = [];
    public int Bars { get; set; }
    public List<Line> Lines { get; } = [];
}

/// <summary>What some players have to play in a section.</summary>
public sealed record Line(Player[] Players, int From, int To, List<Step> Steps);

/// <summary>Something that begins at one moment: a tone, a chord, a stroke. Times in units since the section began.</summary>
public readonly record struct Step(double At, double Length, Written[] Tones, bool Accent);

/// <param name="Sign">A letter from A to G, or what depends on the chord: i j k its upper voices, r its bass, s its fifth, n towards the
/// next bass, x a drum.</param>
/// <param name="Key">For letters the key, for others the octaves up or down.</param>
public readonly record struct Written(char Sign, int Key);
