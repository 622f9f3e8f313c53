/*
 * Checks that LongTapCheck adds one step for a tap and a steady flow while the button is held,
 * whether the press comes from the simulated pointer or from direct calls.
 */
using Engine;

namespace MirelQuorin.Tests;

public class LongTapTests
{
    [Fact]
    public void A_button_counts_once_when_tapped_and_steadily_while_held() => Simulation.OnStage(stage =>
    {
        var button = stage.Place("plus", 100, 100).Add<Button>();
        var check = button.Object.Add<LongTapCheck>();
        var count = 0f;
        (check._deltaOneTapValue, check._deltaValue, check._longTapDelegate) = (1, 20, step => count += step);

        Simulation.Tap(default);
        Assert.Equal(1, count);

        Simulation.Press(default);
        Simulation.Pass(1);
        // The tap and the press give 1 each, then 20 a second flow for three quarters of the
        // second: 2 + 15 = 17.
        Assert.Equal(2 + .75f * 20, count, tolerance: 2f);

        // A button that is hidden while it is held is released.
        button.Hide();
        button.Show();
        var before = count;
        Simulation.Pass(1);
        Assert.Equal(before, count);
        Simulation.Release();

        check.PointerDown();
        Simulation.Pass(1);
        check.PointerUp();
        Assert.Equal(before + 1 + .75f * 20, count, tolerance: 2f);
    });
}
