using Engine;

namespace MirelQuorin.Tests;

public class PassTests
{
    /// <summary>Prices stand in a table that anybody may change.</summary>
    [Fact]
    public void A_pass_can_be_bought_whatever_it_costs() => GameScreens.Play(stage =>
    {
        var shop = stage.Build<PurchaseView>("PurchaseView");
        foreach (var (price, flag, offer) in new[] { ("980", "1", "980円で購入"), ("12000", "1", "12,000円で購入"), ("980", "0", "有効な通し券があります") })
        {
            shop.PurchaseLimitedItemConfirmOpen(new() { price = price, buy_flag = flag, image_id = "pass_15", file_type_id = (int)FileType.Shop });
            var said = shop.Object.Below().Select(thing => thing.Get<Label>()?.Text ?? thing.Get<Button>()?.Text).ToList();
            Assert.Single(said, text => text?.Contains("購入") == true && text.Contains('円') || text == "有効な通し券があります");
            Assert.Contains(offer, said);
        }
    });
}
