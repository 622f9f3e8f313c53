namespace Engine;

/// <summary>
/// Makes a slot's picture bend: the picture is drawn hanging straight down, and its rows follow a line of points attached to bones.
/// In the file these members stand beside those of the slot:
/// <code>
/// "line": [bone, x, y, bone, x, y, …]      from the top down; x is the axis that stays in place when the width changes
/// "mesh": [columns, rows]                  points, not gaps
/// "round": 32                              limbs: corners are curves that begin and end that far from the joint
/// "soft": true                             cloth and hair: the direction changes evenly; the first piece stays with the body
/// "level": 0.62                            turns the rows of a skirt back towards the floor
/// "cover": [radius, thigh, shin, foot, thigh, shin, foot]     legs that the strip widens for
/// "paper": [left, right, left, right, …]   for each row, where the paper ends in the frame
/// "most": 1.8                              the largest factor by which a half is widened for a leg
/// "floor": 946                             a hem that would sink below this is pressed together and widened by as much
/// </code>
/// </summary>
public sealed class RigStrip
{
    public List<RigPoint> Line { get; init; } = [];
    public int Columns { get; init; } = 3;
    public int Rows { get; init; } = 7;
    public float Round { get; init; }
    public bool Soft { get; init; }
    public float Level { get; init; }
    public float CoverRadius { get; init; }
    public List<string> Cover { get; init; } = [];
    public List<float> Paper { get; init; } = [];
    public float Most { get; init; } = 1;
    public float? Floor { get; init; }
}

/// <summary>A point of the frame that moves with a bone.</summary>
public readonly record struct RigPoint(string Bone, float X, float Y);
