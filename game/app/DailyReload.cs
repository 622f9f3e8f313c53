namespace MirelQuorin;

/// <summary>
/// The day whose data is shown by a view that lies over a scene and loads its own data. It tells the view when to reload after midnight, so that the
/// player needn't open it again. A scene itself doesn't need this class: it overrides <c>ShowsDailyData</c>.
/// </summary>
public sealed class DailyReload
{
    DateTime? day;

    /// <summary>Must be called when the view shows today's data.</summary>
    public void MarkLoaded() => day = ServerClock.Now.Date;

    /// <summary>Whether the shop or the party screen is open. Reloading the view below would replace their headers.</summary>
    static bool IsCovered => PurchaseView.Exists || CommonView.Exists && CommonView.Instance.IsPartyOpen;

    /// <summary>Returns true once for each new day, but only while the player can tap and neither the shop nor the party screen is open.</summary>
    public bool IsDue()
    {
        var today = ServerClock.Now.Date;
        if (day == null || day == today || !CommonLoading.Instance.CanTap || IsCovered) return false;
        day = today;
        return true;
    }
}
