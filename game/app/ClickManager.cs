namespace MirelQuorin;

/// <summary>Prevents double taps: after it has accepted a tap, it rejects others for half a second.</summary>
public sealed class ClickManager : SingletonComponentFast<ClickManager>
{
    const float Cooldown = .5f;

    static bool isClick = true;

    /// <summary>Whether the next tap will be accepted.</summary>
    public static bool CanTap => isClick;

    protected override void OnCreate() => isClick = true;

    public bool isClickEvent()
    {
        if (!isClick) return false;
        isClick = false;
        After(Cooldown, () => isClick = true);
        return true;
    }

    /// <summary>Returns whether the tap is accepted. If so, plays its sound.</summary>
    public static bool TryTap()
    {
        if (!Instance.isClickEvent()) return false;
        SoundManager.Tap();
        return true;
    }
}
