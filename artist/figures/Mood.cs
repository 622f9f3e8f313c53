namespace MirelQuorin.Artist;

enum EyeShape { Open, LaughArc, ClosedArc, Squeezed }

enum Mouth { Calm, Smile, Smirk, Happy, Laugh, Shout, Frown, Wavy, Gasp, Hurt }

/// <summary>
/// The expression of a face. <see cref="Lift"/> raises the brows, <see cref="Tilt"/> turns them in degrees: negative for sorrow, positive for anger.
/// </summary>
sealed record Mood(EyeShape Eyes, float Open, float Lift, float Tilt, Mouth Mouth, float Blush = .5f, bool Tear = false, bool Winks = false)
{
    /// <summary>The moods that every figure has besides its own neutral one, "rest".</summary>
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
        // For great skills.
        ["glad"] = new(EyeShape.ClosedArc, 0, 6, -4, Mouth.Smile, .85f),
        ["proud"] = new(EyeShape.ClosedArc, 0, 3, 7, Mouth.Smirk, .7f),
        ["moved"] = new(EyeShape.LaughArc, 0, 6, -9, Mouth.Laugh, .9f, true),
        ["shy"] = new(EyeShape.Open, .78f, 6, -7, Mouth.Smile, 1.2f),
        ["eager"] = new(EyeShape.Open, 1, 3, 6, Mouth.Laugh, .8f),
        ["wink"] = new(EyeShape.Open, .98f, 5, 2, Mouth.Happy, .8f, false, true),
        ["singing"] = new(EyeShape.ClosedArc, 0, 8, -6, Mouth.Shout, .7f),
        ["yawn"] = new(EyeShape.ClosedArc, 0, 8, -9, Mouth.Gasp, .5f, true),
        ["anger"] = new(EyeShape.Open, .9f, -5, 19, Mouth.Frown, .6f),
    };
}
