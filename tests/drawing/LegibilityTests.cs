/*
 * Places labels on a simulated stage and compares the complete list that Legibility.Faults
 * returns, so an unexpected extra report fails a test too. The cases cover overlapping texts,
 * texts that are cut, and texts that overlap but can't be seen properly. Names given to Place
 * return in the messages as paths such as Scene/below.
 */
using Engine;

namespace MirelQuorin.Tests;

/// <summary>Which unreadable texts are reported, and which are allowed.</summary>
public class LegibilityTests
{
    /// <summary>
    /// The boxes are 400 by 60, so those shifted by 34 up or 36 to the right still overlap. No
    /// fault is expected there, since the drawn letters count and not the boxes.
    /// </summary>
    [Theory]
    [InlineData("装備品", "20 / 20", 0, 0, false, "「20 / 20」 (Scene/above) lies over 「装備品」 (Scene/below)")]
    [InlineData("装備品", "20 / 20", 0, 0, true)]
    [InlineData("装備品", "20 / 20", 0, 34)]
    [InlineData("Lv", "80", 36, 0)]
    public void Texts_lie_over_each_other_unless_a_picture_is_between(string below, string above, float right, float up, bool covered = false,
        params string[] faults) => Simulation.OnStage(stage =>
    {
        stage.Place("below", 400, 60).Add<Label>().Text = below;
        // Placed between the two labels and larger than both, so it hides the lower text
        // completely.
        if (covered) stage.Place("sheet", 500, 90).Background = Backdrop.Parse("#ffffff");
        stage.Place("above", 400, 60, right, up).Add<Label>().Text = above;
        Assert.Equal(faults, Legibility.Faults());
    });

    [Theory]
    [InlineData("月夜の召喚チケット", 120, true)]
    [InlineData("月夜の召喚チケット", 400, false)]
    // A number is made smaller instead of being cut.
    [InlineData("1,234,567", 40, false)]
    public void A_text_that_is_cut_is_reported(string text, float width, bool cut) => Simulation.OnStage(stage =>
    {
        var label = stage.Place("name", width, 40).Add<Label>();
        (label.Cut, label.Text) = (true, text);
        Assert.Equal(cut ? [$"「{text}」 (Scene/name) is cut"] : [], Legibility.Faults());
    });

    [Fact]
    public void Hidden_faint_and_scrolled_away_texts_are_not_reported() => Simulation.OnStage(stage =>
    {
        stage.Place("below", 400, 60).Add<Label>().Text = "装備品";
        var list = stage.Place("list", 400, 100, 0, 100);
        list.Clips = true;
        // The offset of -100 cancels the list's 100, which puts the row over the lower label but
        // outside its list. Only the clipping keeps it from being reported.
        list.Place("row", 400, 60, 0, -100).Add<Label>().Text = "星飾りの杖";
        var fading = stage.Place("fading", 400, 60);
        fading.Add<Label>().Text = "20 / 20";
        fading.Alpha = .2f;
        Assert.Empty(Legibility.Faults());
    });
}
