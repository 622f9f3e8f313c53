namespace MirelQuorin.Backend;

/// <summary>A line that a character says on the home screen.</summary>
public class Line
{
    public required string line_id;
    [IdOf(typeof(Chara))] public required string chara_id;

    /// <summary>The sound in the character's voice sheet.</summary>
    public required int cue_id;
    [Fits(2, 12)] public required string voice_text;
}
