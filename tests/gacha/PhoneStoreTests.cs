/*
 * Plays gem purchases from the tap in the shop to the credited balance, against a local server
 * whose accounts lie in the player's folder. A test starts a purchase with Shop.Buy, answers the
 * store's dialog through Tap, and compares the server's balance, the saved notes and the open
 * bills of PaymentLedger. Shop.Start then restarts the game to show what survives. The receipt
 * test needs no server: it hands texts straight to StoreIapHelper.
 */
using Engine;
using MirelQuorin.Backend;
using MirelQuorin.Tests.Backend;

namespace MirelQuorin.Tests;

/// <summary>Gems from a phone's store: its page, the notes of <see cref="StoreIapHelper"/>, and a game server that credits payments.</summary>
public class PhoneStoreTests
{
    const string Gems = "200001", MoreGems = "200002", Product = "gem_100";

    /// <summary>One player's folder, with a game that can be closed and started again.</summary>
    sealed class Shop : IDisposable
    {
        readonly LocalServer server;
        /// <summary>
        /// The game plays as the user of the first client, which has this device's id. The second
        /// client is the other device that an account can move to.
        /// </summary>
        readonly TestClient client, elsewhere;

        /// <summary>
        /// The order matters: both clients need the running server, and Start takes the user id
        /// that Begin has obtained.
        /// </summary>
        public Shop()
        {
            (EnvironmentManager.Environment, EnvironmentManager.PlatformId) = (EnvType.Development, PlatformType.Google);
            server = LocalServer.Start(new() { AccountFolder = PlayerFolder.Path + "/accounts", ContentFolder = PlayerFolder.Path + "/files", Seed = 1 });
            (client, elsewhere) = (new(server, DeviceHelper.Udid()), new(server));
            client.Begin().GetAwaiter().GetResult();
            Start();
        }

        /// <summary>The player goes on with another device, and somebody else begins on this one.</summary>
        public void Leave()
        {
            // The second device needs a login of its own before it can redeem the code. Once the
            // account has moved there, Begin gives this device a new player, and Start lets the
            // game go on as that one.
            elsewhere.Begin().GetAwaiter().GetResult();
            Transfer(client, elsewhere);
            client.Begin().GetAwaiter().GetResult();
            Start();
        }

        /// <summary>
        /// Brings the first player's account back to this device. Start is needed afterwards
        /// because the game still runs with the other player's id.
        /// </summary>
        public void Return()
        {
            Transfer(elsewhere, client);
            Start();
        }

        /// <summary>
        /// One side asks for a code under a password, and the other redeems both. The receiver then
        /// logs in again, so that its next calls are made for the account it took over.
        /// </summary>
        static void Transfer(TestClient from, TestClient to)
        {
            var code = from.Get<UserDeviceDto.DataCopyInfo>("user_data_pass", "pass", "abcd1234").GetAwaiter().GetResult();
            to.Get<UserDeviceDto.DataCopyInfo>("user_data_copy", "trancefar_id", code.trancefar_id, "pass", code.pass).GetAwaiter().GetResult();
            to.LogIn().GetAwaiter().GetResult();
        }

        /// <summary>Starts the game again, with only what was saved.</summary>
        public void Start()
        {
            // Scene, objects and settings are dropped, and the settings are read again from disk,
            // so a note that was only held in memory would be lost here.
            Stage.Clear();
            SceneObjectManager.Reset();
            Settings.Player = Settings.Open(Path.Combine(PlayerFolder.Path, "settings.json"));
            HttpManager._userId = client.UserId;
            // Each start restores the connection, so a test that has cut it needs only to start
            // again.
            Reach(true);
            ApiCommonDto.userGachaInfo = new() { user_info = new() { tutorial_flag = "1" }, gacha_group_list = [], style_list = [] };
            Stage.Load(Scenes.Gacha);
            Assert.True(GameScreens.WaitFor(() => GachaView.Exists));
            CommonView.Instance.OpenPurchaseView();
            // A purchase needs the store to be ready, so Start returns only when Buy can follow at
            // once.
            Assert.True(GameScreens.WaitFor(() => StoreIapHelper.Instance.IsInitialized()));
        }

        /// <summary>
        /// Looks the product up in the shop list that the game has loaded, so Start must have run.
        /// An id that isn't sold throws.
        /// </summary>
        public static void Buy(string id)
        {
            PurchaseView.Instance.shopInfo = ApiCommonDto.userShopInfo!.shop_group_list.SelectMany(group => group.shop_list).First(sold => sold.shop_id == id);
            PurchaseView.Instance.PurchaseBuy();
        }

        /// <summary>Connects the game to its server, or disconnects it.</summary>
        public void Reach(bool on) => Http.Redirect(new Uri(EnvironmentManager.Domain()).Host, on ? server.Port : 1);

        /// <summary>
        /// Asks the server and not the game, for whoever holds this device's account at the moment:
        /// after Leave that is the second player. Task.Run begins the request on a pool thread, so
        /// its continuations don't need the thread that is blocked here.
        /// </summary>
        public int Credited => Task.Run(() => client.Get<UserShopDto.UserShopInfo>("user_shop", "buy_type_id", "1"))
            .GetAwaiter().GetResult().user_info.charge_money;

        /// <summary>
        /// Gives "" if nothing was ever noted, but "[]" once a note was written and taken away
        /// again. The tests expect "[]", which tells a settled purchase from one that was never
        /// saved.
        /// </summary>
        public static string Noted => Settings.Player.Get(PrefsConstants.PENDING_LIST, "");

        public void Dispose()
        {
            client.Dispose();
            elsewhere.Dispose();
            server.Dispose();
        }
    }

    /// <summary>
    /// The shop is made inside the running stage, because its constructor already loads a scene,
    /// and it is disposed even if the test fails.
    /// </summary>
    static void Play(Action<Shop> test) => GameScreens.Play(_ =>
    {
        using var shop = new Shop();
        test(shop);
    });

    static void Tap(string button)
    {
        Assert.True(GameScreens.WaitFor(() => ScreenQuery.Find(button) != null), button);
        // The position is read only after this pause, so a button that is still moving when it is
        // first found is hit where it ends up.
        Simulation.Pass(.6f);
        Simulation.Tap(ScreenQuery.Aim(button));
    }

    /// <summary>A store that sells everything and never delivers.</summary>
    sealed class AnyStore : IStore
    {
        /// <summary>
        /// The listener is never told anything, so a test with this store has to call OnInitialized
        /// and ProcessPurchase itself.
        /// </summary>
        public void Initialize(List<string> productIds, IStore.IListener listener) { }
        public IStore.Product Find(string productId) => new(productId, "", 120, true);
        public void Buy(IStore.Product product, string payload) { }
        public void Confirm(IStore.Product product) { }
    }

    /// <summary>
    /// The two numbers are the balance after the dialog and after a restart. A payment that is
    /// delivered late gives 0 and then 100; an immediate one gives 100 both times.
    /// </summary>
    [Theory]
    [InlineData("支払う", "購入処理が完了しました。", 100, 100)]
    [InlineData("やめる", "", 0, 0)]
    [InlineData("支払いに失敗する", "購入処理に失敗しました。", 0, 0)]
    [InlineData("支払って、あとで届く", "お支払いは済みました。", 0, 100)]
    public void A_purchase_is_credited_as_it_ended(string button, string message, int now, int afterNextStart) => Play(shop =>
    {
        Shop.Buy(Gems);
        // The purchase is saved before the player can pay.
        Assert.Contains(Product, Settings.Open(Path.Combine(PlayerFolder.Path, "settings.json")).Get(PrefsConstants.PENDING_LIST, ""));
        Tap(button);
        // Giving up brings no message, so the end of the loading sign shows that the purchase is
        // over.
        Assert.True(GameScreens.WaitFor(() => message == "" ? ScreenQuery.Find("_LoadingGroup") == null : ScreenQuery.Find(message) != null));
        Assert.Equal((now, "[]"), (shop.Credited, Shop.Noted));
        if (message != "") Tap("OK");
        Assert.True(GameScreens.WaitFor(() => CommonLoading.Instance.CanTap), "the screen still ignores taps");
        // The first start may bring a late delivery; the second proves that nothing is credited
        // twice, so 100 stays 100.
        for (var start = 0; start < 2; start++)
        {
            shop.Start();
            Assert.True(GameScreens.WaitFor(() => PaymentLedger.Bills.Count == 0));
            Assert.Equal((afterNextStart, "[]"), (shop.Credited, Shop.Noted));
        }
    });

    [Fact]
    public void A_payment_without_a_connection_is_credited_at_the_next_start() => Play(shop =>
    {
        Shop.Buy(Gems);
        // The connection is cut after the purchase was noted but before it is paid, so the payment
        // succeeds and only the credit fails.
        shop.Reach(false);
        Tap("支払う");
        Assert.True(GameScreens.WaitFor(() => ScreenQuery.Find("通信状態をご確認の上") != null));
        // The note must outlive the failure, and is gone only when the next start has credited the
        // gems.
        Assert.Contains(Product, Shop.Noted);
        shop.Start();
        Assert.True(GameScreens.WaitFor(() => PaymentLedger.Bills.Count == 0));
        Assert.Equal((100, "[]"), (shop.Credited, Shop.Noted));
    });

    [Fact]
    public void A_purchase_waits_for_the_player_who_paid_while_another_buys_the_same() => Play(shop =>
    {
        Shop.Buy(Gems);
        Tap("支払って、あとで届く");
        Tap("OK");
        shop.Leave();
        // Gives the first player's delivery time to arrive, so that a credit to the wrong account
        // would show in the next check.
        Simulation.Pass(1);
        Assert.Equal(0, shop.Credited);
        Shop.Buy(Gems);
        Tap("支払う");
        Tap("OK");
        // The 100 gems are the second player's own purchase; the one bill left is still the first
        // player's.
        Assert.Equal((100, 1), (shop.Credited, PaymentLedger.Bills.Count));
        shop.Return();
        Assert.True(GameScreens.WaitFor(() => PaymentLedger.Bills.Count == 0));
        // The balance is now that of the first player again, whose bill was settled by the
        // restart.
        Assert.Equal(100, shop.Credited);
    });

    /// <summary>While the shop waits for one product, the store delivers another that was paid for long ago.</summary>
    [Fact]
    public void A_late_delivery_is_not_taken_for_what_is_being_bought() => Play(shop =>
    {
        Shop.Buy(Gems);
        Tap("支払って、あとで届く");
        Tap("OK");
        Shop.Buy(MoreGems);
        // Taken before the second purchase is paid, while the late bill is the only one.
        var late = PaymentLedger.Bills.Single();
        PaymentLedger.Report(late, () => StoreIapHelper.Instance.ProcessPurchase(new(IStore.Current.Find(Product)!, late.Receipt)));
        Assert.True(GameScreens.WaitFor(() => late.Told));
        Simulation.Pass(.5f);
        Tap("支払う");
        Assert.True(GameScreens.WaitFor(() => ScreenQuery.Find("購入処理が完了しました。") != null));
        // Only the 500 of the product being bought may be there now. The late 100 follow once the
        // ledger is empty, which makes 600.
        Assert.Equal(500, shop.Credited);
        Tap("OK");
        Assert.True(GameScreens.WaitFor(() => PaymentLedger.Bills.Count == 0));
        Assert.Equal((600, "[]"), (shop.Credited, Shop.Noted));
    });

    /// <summary>
    /// The first receipt carries JSON as text within JSON, with signature and order inside. The
    /// second has a plain payload, so its signature is empty. The last two can't be read and must
    /// give no proof at all.
    /// </summary>
    [Theory]
    [InlineData("""{"Payload":"{\"signature\":\"s\",\"json\":\"{\\\"orderId\\\":\\\"7\\\",\\\"purchaseState\\\":0}\"}","Store":"GooglePlay","TransactionID":"7"}""", "7", "s", "0")]
    [InlineData("""{"Store":"AppleAppStore","TransactionID":"8","Payload":"abc"}""", "8", "", null)]
    [InlineData("""{"Store":"GooglePlay","TransactionID":"9","Payload":"{"}""", null, null, null)]
    [InlineData("", null, null, null)]
    public void A_receipt_is_read_in_any_order_or_the_purchase_stays_open(string text, string? transaction, string? signature, string? state) =>
        GameScreens.Play(stage =>
    {
        var helper = stage.Add<StoreIapHelper>();
        helper.OnInitialized(new AnyStore());
        helper.BuyProductID(Product, Gems, "");
        StoreIapHelper.Receipt? proof = null;
        helper.OnPurchaseSuccess += (_, _, _, receipt) => proof = Json.Read<StoreIapHelper.Receipt>(receipt);
        // Pending is expected for good and bad receipts alike. They differ in whether
        // OnPurchaseSuccess is raised, so proof stays null for an unreadable one.
        Assert.Equal(IStore.Delivery.Pending, helper.ProcessPurchase(new(new(Product, "", 120, true), text)));
        Assert.Equal((transaction, signature), (proof?.transactionID, proof?.signature));
        if (state != null) Assert.Equal(("7", state),
            (Json.Read<StoreIapHelper.ReceiptInfo>(proof!.json)!.orderId, Json.Read<StoreIapHelper.ReceiptInfo>(proof.json)!.purchaseState));
    });
}
