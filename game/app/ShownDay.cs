namespace MirelQuorin;

/// <summary>
/// The day of which a view tells. What is counted by the day is brought up to date as soon as that one is over, so that whoever has stayed
/// doesn't have to open it anew.
/// </summary>
public sealed class ShownDay
{
    DateTime? day;
    object? shown;

    /// <summary>The view shows how things stand today.</summary>
    /// <param name="answer">What it shows. Drawn once more that is still of the day on which it came.</param>
    public void Begin(object? answer = null)
    {
        if (answer != null && answer == shown) return;
        (shown, day) = (answer, ServerClock.Now.Date);
    }

    /// <summary>The shop and the parties have headers of their own, which the view below would take away.</summary>
    static bool IsCovered => PurchaseView.Exists || CommonView.Exists && CommonView.Instance.IsPartyOpen;

    /// <summary>True once for each new day, and only when the player is there and neither waits nor is asked something.</summary>
    /// <param name="touched">If given, nothing may lie over it.</param>
    public bool IsOver(SceneObject? touched = null)
    {
        var today = ServerClock.Now.Date;
        if (day == null || day == today || !CommonLoading.Instance.IsFree || IsCovered) return false;
        if (touched != null && SceneObject.Under(touched.Middle) != touched) return false;
        day = today;
        return true;
    }
}
