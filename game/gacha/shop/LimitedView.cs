/*
 * Shows a ticket for the 15-day pass and one for the 30-day pass, both from the home data in
 * ApiCommonDto. Init passes each pass's flag, time and objects to one static Show, so both follow
 * the same rules.
 */
namespace MirelQuorin;

/// <summary>The player's passes, shown as tickets below the header of the home screen.</summary>
public sealed class LimitedView : Component
{
    SceneObject _fifteenDaysPanel, _fifteenDaysPanelOn, _fifteenDaysPanelOff, _thirtyDaysPanel, _thirtyDaysPanelOn, _thirtyDaysPanelOff;
    Label _fifteenDaysPanelTimeText, _thirtyDaysPanelTimeText;

    public void Init()
    {
        // Without home data the tickets stay as they are.
        if (ApiCommonDto.userHomeInfo is not { } home) return;
        Show(home.limited_15_flag, home.limited_15_time, _fifteenDaysPanel, _fifteenDaysPanelOn, _fifteenDaysPanelOff, _fifteenDaysPanelTimeText);
        Show(home.limited_30_flag, home.limited_30_time, _thirtyDaysPanel, _thirtyDaysPanelOn, _thirtyDaysPanelOff, _thirtyDaysPanelTimeText);
    }

    static void Show(string flag, string time, SceneObject panel, SceneObject on, SceneObject off, Label text)
    {
        var bought = flag == "1";
        panel.Shown = bought;
        on.Shown = bought && !string.IsNullOrEmpty(time);
        // A bought pass shows exactly one of the two states: flag "1" with a time gives on, flag
        // "1" with an empty time gives off. Any other flag hides both.
        off.Shown = bought && !on.Shown;
        text.Text = on.Shown ? time : "";
    }

    public void ToShopButton() => CommonView.Instance.OnShopToSpecialTab();
}
