using Engine;

namespace MirelQuorin.Tests;

public class HeaderTests
{
    [Theory]
    [InlineData(50, 0, 0, 0, "50 -- : --")]
    [InlineData(10, 125, 7325, 0, "10 02:05")]
    [InlineData(10, 125, 7325, 5, "10 02:00")]
    // A point comes back, and the next one takes three minutes.
    [InlineData(10, 1, 7021, 1, "11 03:00")]
    [InlineData(10, 1, 7021, 2, "11 02:59")]
    [InlineData(49, 1, 1, 1, "50 -- : --")]
    [InlineData(10, 0, 7200, 0, "10 -- : --")]
    public void Stamina_comes_back_point_by_point(int points, int next, int full, int seconds, string shown) => GameScreens.Play(stage =>
    {
        var header = stage.Build<CommonHeader>("CommonView");
        header.SetStamina(new() { stamina = points, stamina_max = 50, stamina_time = next, stamina_full_time = full });
        for (var i = 0; i < seconds; i++) header.UpdateStamina();
        Assert.Equal(shown, $"{Text("_Stamina")} {Text("_StaminaTime")}");

        string Text(string label) => header.Object.Find(label)!.Get<Label>()!.Text;
    });

    /// <summary>After a sale both the call and the screen pass the new amount to the header.</summary>
    [Fact]
    public void A_number_that_is_set_twice_still_counts_up() => GameScreens.Play(stage =>
    {
        var gold = stage.Add<AnimatedNumber>();
        gold.Show(1000);
        Assert.Equal("1,000", gold.Text);
        gold.Show(2000);
        gold.Show(2000);
        Simulation.Pass(gold.Seconds / 2);
        Assert.InRange(int.Parse(gold.Text.Replace(",", "")), 1001, 1999);
        Simulation.Pass(gold.Seconds);
        Assert.Equal("2,000", gold.Text);
    });

    /// <summary>A page that is opened again may show something else. No number may begin at the old value there.</summary>
    [Fact]
    public void A_number_that_was_hidden_shows_its_new_value_at_once() => GameScreens.Play(stage =>
    {
        var page = stage.Build<StyleParameterList>("StylePreview");
        var hp = page.Find<StatLabel>()!;
        hp.Show(9000);
        hp.Show(8000);
        Assert.Equal(("9,000", false), (hp.Text, hp.Bar!.AtOnce));
        page.Hide();
        page.Show();
        hp.Show(2000);
        Assert.Equal(("2,000", true), (hp.Text, hp.Bar.AtOnce));
    });
}
