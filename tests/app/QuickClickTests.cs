using Engine;

namespace MirelQuorin.Tests;

public class QuickClickTests
{
    /// <summary>These buttons spend something, and appear while the player may still be clicking or pressing Enter.</summary>
    [Theory]
    [InlineData("StyleGiftView", "OnButtonGiftSubmit")]
    [InlineData("SkillSuccessionPanel", "OnButtonComfirmFix")]
    [InlineData("ShopConfirmPanel", "OKButton")]
    [InlineData("StaminaView", "OnClickStaminaMaxButton")]
    [InlineData("PaymentPage", "OnChoice(Paid)")]
    [InlineData("CacheDeleteView", "OnCacheDelete")]
    public void Quick_clicks_at_one_place_spend_nothing(string screen, string handler) => GameScreens.Play(stage =>
    {
        var button = ScreenDiff.WithDescendants(Screens.Build(screen, stage)!).First(thing => thing.Handler == handler);
        for (var at = button; at != stage; at = at.Parent!) at.Shown = true;
        Simulation.Pass(1);
        var place = button.Middle;
        button.Parent!.Hide();
        Simulation.Tap(place);
        button.Parent!.Show();
        for (var i = 0; i < 4; i++)
        {
            Simulation.Pass(.3f);
            Assert.False(Pointer.Accepts(place));
            Simulation.Tap(place);
        }
        Simulation.Pass(.6f);
        Assert.True(Pointer.Accepts(place));
    });

    /// <summary>These can't be undone or cost money, so Enter never answers them while it is pressed on and on.</summary>
    [Theory]
    [InlineData("EqConfirmView", "OnEqSellSendButton")]
    [InlineData("ItemConfirmPanel", "OKButton")]
    [InlineData("SkillSuccessionPanel", "OnButtonComfirm")]
    [InlineData("SkillSuccessionPanel", "OnButtonComfirmFix")]
    [InlineData("PaymentPage", "OnChoice(Paid)")]
    public void Pressing_Enter_on_and_on_answers_no_strict_question(string screen, string handler) => GameScreens.Play(stage =>
    {
        var opener = stage.Add("opener");
        opener.Key = Key.Enter;
        opener.Tapped += () => { };
        Simulation.Pass(1);
        Assert.True(Pointer.Press(Key.Enter));
        var button = ScreenDiff.WithDescendants(Screens.Build(screen, stage)!).First(thing => thing.Handler == handler);
        for (var at = button; at != stage; at = at.Parent!) at.Shown = true;
        for (var i = 0; i < 8; i++)
        {
            Simulation.Pass(.4f);
            Assert.False(Pointer.Press(Key.Enter));
        }
        Simulation.Pass(.6f);
        Assert.True(Pointer.Press(Key.Enter));
    });
}
