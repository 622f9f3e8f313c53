namespace MirelQuorin;

/// <summary>
/// Accepts only one tap every half second, so that a double tap doesn't do anything twice. If another button is tapped too early, this takes effect when the
/// half second is over. Of several such taps, only the last one counts.
/// </summary>
public sealed class ClickManager : SingletonComponentFast<ClickManager>
{
    const float Cooldown = .5f;

    static bool isClick = true;

    /// <summary>What the last accepted tap has hit, and what was tapped too early since.</summary>
    static SceneObject? accepted, early;

    /// <summary>Whether the next tap will be accepted.</summary>
    public static bool CanTap => isClick;

    protected override void OnCreate() => isClick = true;

    public bool isClickEvent()
    {
        if (!isClick)
        {
            early = Pointer.LastTapped;
            return false;
        }
        (isClick, accepted, early) = (false, Pointer.LastTapped, null);
        After(Cooldown, EndCooldown);
        return true;
    }

    static void EndCooldown()
    {
        isClick = true;
        if (early != accepted) Pointer.Repeat(early);
    }

    /// <summary>Returns whether the tap is accepted. If so, plays its sound.</summary>
    public static bool TryTap()
    {
        if (!Instance.isClickEvent()) return false;
        SoundManager.Tap();
        return true;
    }
}
