namespace MirelQuorin;

/// <summary>
/// The day of which a view tells that lies over a scene and asks by itself. As soon as that one is over it asks anew, so that whoever has
/// stayed doesn't have to open it again. Scenes only say whether they tell of today.
/// </summary>
public sealed class ShownDay
{
    DateTime? day;

    /// <summary>The view shows how things stand today.</summary>
    public void Begin() => day = ServerClock.Now.Date;

    /// <summary>The shop and the parties have headers of their own, which the view below would take away.</summary>
    static bool IsCovered => PurchaseView.Exists || CommonView.Exists && CommonView.Instance.IsPartyOpen;

    /// <summary>True once for each new day, and only when the player is there and neither waits nor is asked something.</summary>
    public bool IsOver()
    {
        var today = ServerClock.Now.Date;
        if (day == null || day == today || !CommonLoading.Instance.IsFree || IsCovered) return false;
        day = today;
        return true;
    }
}
