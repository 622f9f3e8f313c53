namespace MirelQuorin.Tests;

public class NameLayoutTests
{
    /// <summary>The end of a long text, which may be a number, was hidden behind the panel beside the stage.</summary>
    [Theory]
    [InlineData(500, 0)]
    [InlineData(120, -100)]
    public void A_name_moves_away_from_a_panel_that_would_hide_a_part_of_it(int panelAt, int expected) => GameScreens.Play(stage =>
    {
        var name = stage.Place("name", 200, 40);
        var places = new NameLayout();
        places.AddCover(stage.Place("panel", 100, 400, panelAt));
        places.AddName(name, stage, default, new(-100, 0));
        places.Apply();
        Assert.Equal(expected, name.Position.X);
    });
}
