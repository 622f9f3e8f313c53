namespace MirelQuorin;

/// <summary>One tap acts once: after a tap that led somewhere, the next half second leads nowhere.</summary>
public sealed class ClickManager : SingletonComponentFast<ClickManager>
{
    const float Guard = .5f;

    static bool isClick = true;

    /// <summary>The next tap that leads somewhere will.</summary>
    public static bool IsOpen => isClick;

    protected override void OnCreate() => isClick = true;

    public bool isClickEvent()
    {
        if (!isClick) return false;
        isClick = false;
        After(Guard, () => isClick = true);
        return true;
    }

    /// <summary>A tap that may act, with its sound.</summary>
    public static bool Tapped()
    {
        if (!Instance.isClickEvent()) return false;
        SoundManager.Tap();
        return true;
    }
}
