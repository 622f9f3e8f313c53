using Engine;

namespace MirelQuorin.Tests;

public class QuickClickTests
{
    /// <summary>These buttons spend something, and appear while the player may still be clicking or pressing Enter.</summary>
    [Theory]
    [InlineData("StyleGiftView", "OnButtonGiftSubmit")]
    [InlineData("SkillSuccessionPanel", "OnButtonComfirmFix")]
    [InlineData("ShopConfirmPanel", "OKButton")]
    [InlineData("PaymentPage", "OnChoice(Paid)")]
    [InlineData("CacheDeleteView", "OnCacheDelete")]
    public void Quick_clicks_at_one_place_spend_nothing(string screen, string handler) => GameScreens.Play(stage =>
    {
        var button = ScreenDiff.WithDescendants(Screens.Build(screen, stage)!).First(thing => thing.Handler == handler);
        for (var at = button; at != stage; at = at.Parent!) at.Shown = true;
        Simulation.Pass(1);
        var place = button.Middle;
        button.Hide();
        Simulation.Tap(place);
        button.Show();
        for (var i = 0; i < 4; i++)
        {
            Simulation.Pass(.3f);
            Assert.False(Pointer.Accepts(place));
            Simulation.Tap(place);
        }
        Simulation.Pass(.6f);
        Assert.True(Pointer.Accepts(place));
    });
}
