using Engine;

namespace MirelQuorin.Tests;

public class PanelTests
{
    /// <summary>One table lists what all panels show of their records, and what a tap on each of their buttons and each answer does.</summary>
    [Fact]
    public void A_panel_shows_what_its_record_says_and_a_button_does_what_it_says() => GameScreens.Play(_ =>
    {
        using var player = new AnotherPlayer();
        Settings.Player.Set(PrefsConstants.QUEST_DECK_ID, 0);
        var (first, other, answered) = (new PanelWalk(new(false)), new PanelWalk(new(true)), new PanelWalk(new(false)));
        first.GoRound();
        other.GoRound();
        answered.GoRound(true);
        var rows = first.Told.Concat(answered.Told).Select(panel => $"{panel.Key}  {panel.Value}")
            .Concat(other.Told.Except(first.Told).Select(panel => $"other {panel.Key}  {panel.Value}")).ToList();
        KnownTable.Compare("tests/app/panels.txt", rows);
    });
}
