using Engine;

namespace MirelQuorin.Tests;

public class PanelTests
{
    /// <summary>One table lists what all panels show of their records, and what a tap on each of their buttons and each answer does.</summary>
    [Fact]
    public void A_panel_shows_what_its_record_says_and_a_button_does_what_it_says() => GameScreens.Play(_ =>
    {
        Settings.Player.Set(PrefsConstants.QUEST_DECK_ID, 0);
        var (first, other, answered) = (new PanelRecorder(new(false)), new PanelRecorder(new(true)), new PanelRecorder(new(false)));
        first.RecordAll();
        other.RecordAll();
        answered.RecordAll(true);
        var rows = first.Rows.Concat(answered.Rows).Select(panel => $"{panel.Key}  {panel.Value}")
            .Concat(other.Rows.Except(first.Rows).Select(panel => $"other {panel.Key}  {panel.Value}")).ToList();
        RecordedTable.Compare("tests/app/panels.txt", rows);
    });
}
