/*
 * Drives the payments of DMM and Niji through their pages, and the ledger that keeps bills on
 * disk. The payment calls return before the player has decided, so the tests press a button with
 * Tap and then wait with GameScreens.WaitFor for a status or a callback. Play prepares the
 * environment and the sound for each test.
 */
using Engine;

namespace MirelQuorin.Tests;

/// <summary>
/// Payments, as the shop and the summoning request them. Here, they can't be reported to the game server, which makes no difference to the player.
/// </summary>
public class StorefrontTests
{
    static void Play(Action test) => GameScreens.Play(stage =>
    {
        EnvironmentManager.Environment = EnvType.Development;
        Stage.Kept.Build<SoundManager>("KeptObjects");
        test();
    });

    /// <summary>
    /// A button that doesn't appear fails the test here, before anything is tapped.
    /// </summary>
    static void Tap(string button)
    {
        Assert.True(GameScreens.WaitFor(() => ScreenQuery.Find(button) != null));
        Simulation.Pass(.5f);
        Simulation.Tap(ScreenQuery.Aim(button));
    }

    [Theory]
    [InlineData("支払う", true)]
    [InlineData("やめる", false)]
    [InlineData("支払いに失敗する", false)]
    public void On_DMM_a_page_takes_the_money_or_not(string button, bool paid) => Play(() =>
    {
        var dmm = DmmApiHelper.Instance;
        dmm.PaymentApi(new() { shopId = "501", itemName = "ジェム", point = "300", quantity = 1, description = "", imageUrl = "" });
        // The call has returned, but there is no result until a button is pressed.
        Assert.Equal(DmmApiHelper.ApiStatus.Loading, dmm._apiConnection);
        Tap(button);
        Assert.True(GameScreens.WaitFor(() => dmm._apiConnection == DmmApiHelper.ApiStatus.Result));
        Assert.Equal((paid, paid), (dmm._apiResult, dmm.paymentId != ""));
        // A cancelled and a failed payment both leave no result and no payment id; this flag tells
        // them apart.
        Assert.Equal(button == "やめる", dmm.IsCancelled);
    });

    /// <summary>Without the copy, the payment would never be reported. The first players' files have no checksum.</summary>
    [Theory]
    [InlineData("https", "httpt", true)]
    [InlineData("}]", "", true)]
    [InlineData("Callback", "Calmback", false)]
    public void A_damaged_bill_is_brought_back_by_its_copy(string whole, string damaged, bool hasChecksum) => Play(() =>
    {
        const string callback = "https://nobody.example/";
        PaymentLedger.Add(new() { Callback = callback });
        var books = Path.Combine(PlayerFolder.Path, "storefront.json");
        // The first row leaves valid JSON with a wrong address, which the checksum has to reveal.
        // The second breaks the JSON. The third renames a property in a file without a checksum.
        var text = System.IO.File.ReadAllText(books).Replace(whole, damaged);
        // Cutting off what precedes the list gives a file like those of the first players.
        System.IO.File.WriteAllText(books, hasChecksum ? text : text[text.IndexOf('[')..]);
        PaymentLedger.Read();
        Assert.Equal(callback, Assert.Single(PaymentLedger.Bills).Callback);
    });

    [Fact]
    public void On_Niji_coins_are_spent_until_there_are_too_few() => Play(() =>
    {
        var coins = Coins();
        // Stays null until the callback has run, which is what the waits below look for.
        IStorefront.Payment? paid = null;
        CommonLoading.Instance.SetLoadingActive(true, true);
        NijiGamesManager.SendPurchaseApi(Item("500"), payment => paid = payment);
        Tap("支払う");
        Assert.True(GameScreens.WaitFor(() => paid != null));
        Assert.Equal(IStorefront.PaymentStatus.Confirmed, paid!.status);
        // The point value is the whole price: 500 coins go, although the quantity is 3.
        Assert.Equal(coins - 500, Coins());

        // Cleared, so that a callback for the second purchase would be noticed. That one must end
        // at the offer to buy coins, without a callback and with the loading display gone.
        paid = null;
        NijiGamesManager.SendPurchaseApi(Item("1000000"), payment => paid = payment);
        Assert.True(GameScreens.WaitFor(() => ScreenQuery.Find("コインを購入しますか？") != null));
        Assert.Null(paid);
        Assert.Null(ScreenQuery.Find("_LoadingGroup"));

        static NijiEntity.PaymentItemInfo Item(string point) =>
            new() { shopId = "501", itemName = "ジェム", point = point, quantity = 3, description = "", imageUrl = "" };

        // The balance arrives by callback, so myNijiCoin is read only after that has run.
        static int Coins()
        {
            var counted = false;
            NijiGamesManager.SendCoinApi(Item("500"), _ => counted = true);
            Assert.True(GameScreens.WaitFor(() => counted));
            return NijiGamesManager.myNijiCoin;
        }
    });
}
