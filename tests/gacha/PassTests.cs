/*
 * Checks how a shop pass is offered, both in the panel of a single product and in the purchase
 * dialog. The tests build the widgets on a stage, hand them a product whose buy_flag is "1" or
 * "0", and then read the texts that a player would see.
 */
using Engine;

namespace MirelQuorin.Tests;

public class PassTests
{
    /// <summary>The pass can still be tapped to see its poster.</summary>
    [Theory]
    [InlineData("1", true)]
    [InlineData("0", false)]
    public void A_pass_that_is_valid_has_no_price(string buys, bool priced) => GameScreens.Play(stage =>
    {
        Stage.Kept.Build<SoundManager>("KeptObjects");
        var row = stage.Build<PurchaseItemPanel>("PurchaseItemPanel");
        row.Init(new()
        {
            price = "610", buy_flag = buys, image_flag = "1", item_id = "", item_name = "", limit_count = "",
            file_type_id = (int)FileType.Shop, target_type_id = "1", image_id = "pass_15",
        });
        // One of the two texts must be there and the other must not: "1" shows 610 without the
        // notice, "0" shows the notice without 610.
        Assert.Equal((priced, !priced), (ScreenQuery.Find("610") != null, ScreenQuery.Find("有効な通し券があります") != null));
        Assert.True(row.Object.Find("_purchaseButton")!.Get<Button>()!.Enabled);
    });

    /// <summary>Prices come from a table that may change.</summary>
    [Fact]
    public void A_pass_can_be_bought_whatever_it_costs() => GameScreens.Play(stage =>
    {
        var shop = stage.Build<PurchaseView>("PurchaseView");
        foreach (var (price, flag, offer) in new[] { ("980", "1", "980円で購入"), ("12000", "1", "12,000円で購入"), ("980", "0", "有効な通し券があります") })
        {
            shop.PurchaseLimitedItemConfirmOpen(new() { price = price, buy_flag = flag, image_id = "pass_15", file_type_id = (int)FileType.Shop });
            var said = shop.Object.VisibleDescendants().Select(thing => thing.Get<Label>()?.Text ?? thing.Get<Button>()?.Text).ToList();
            // The same view is opened three times, so an offer left over from the round before
            // would be a second match and fail here.
            Assert.Single(said, text => text?.Contains("購入") == true && text.Contains('円') || text == "有効な通し券があります");
            Assert.Contains(offer, said);
        }
    });
}
