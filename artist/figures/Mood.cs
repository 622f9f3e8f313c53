namespace MirelQuorin.Artist;

enum EyeShape { Open, LaughArc, ClosedArc, Squeezed }

enum Mouth { Calm, Smile, Smirk, Happy, Laugh, Shout, Frown, Wavy, Gasp, Hurt }

/// <summary>
/// What a face shows. Brows: <see cref="Lift"/> in points upwards, <see cref="Tilt"/> in degrees:
/// minus is sorrow, plus is anger.
/// </summary>
sealed record Mood(EyeShape Eyes, float Open, float Lift, float Tilt, Mouth Mouth, float Blush = .5f, bool Tear = false)
{
    /// <summary>The moods that every figure has beside its own way of looking, "rest".</summary>
    public static readonly Dictionary<string, Mood> All = new()
    {
        ["bold"] = new(EyeShape.Open, .94f, -4, 12, Mouth.Smirk),
        ["cry"] = new(EyeShape.Open, .93f, -6, 22, Mouth.Shout),
        ["hit"] = new(EyeShape.Squeezed, 0, -3, 10, Mouth.Hurt, .7f),
        ["sorrow"] = new(EyeShape.Open, .88f, 2, -15, Mouth.Frown, .4f, true),
        ["laugh"] = new(EyeShape.LaughArc, 0, 5, 0, Mouth.Laugh, .8f),
        ["worry"] = new(EyeShape.Open, .96f, 2, -12, Mouth.Wavy, .4f),
        ["weary"] = new(EyeShape.Open, .42f, 0, -10, Mouth.Frown, .4f),
        ["closed"] = new(EyeShape.ClosedArc, 0, 2, -3, Mouth.Calm, .6f),
        ["calm"] = new(EyeShape.Open, 1, 0, 0, Mouth.Calm),
        ["smile"] = new(EyeShape.Open, 1, 2, 0, Mouth.Smile, .7f),
        ["gasp"] = new(EyeShape.Open, 1.1f, 10, -4, Mouth.Gasp, .4f),
        ["anger"] = new(EyeShape.Open, .9f, -5, 19, Mouth.Frown, .6f),
    };
}
