namespace MirelQuorin;

/// <summary>The payment page of the local storefronts. It takes play money. Developers can choose how a payment ends.</summary>
public sealed class PaymentPage : SingletonComponentFast<PaymentPage>
{
    public enum Choice { Paid, Cancelled, Failed, Later }

    Label _ItemText, _PriceText;
    Action<Choice> done;

    public static void Ask(string item, string price, Action<Choice> done)
    {
        var page = Resources.Load("PaymentPage")!.Copy<PaymentPage>(Stage.Kept);
        (page._ItemText.Text, page._PriceText.Text, page.done) = (item, price, done);
        page.Object.State = EnvironmentManager.Environment == EnvType.Development ? "trial" : "";
        CommonLoading.Instance.UpdateBlocking();
    }

    public void OnChoice(Choice choice)
    {
        SoundManager.Tap();
        Object.Destroy();
        CommonLoading.Instance.UpdateBlocking();
        // A payment that can't be recorded must not be taken.
        var isNoted = choice is Choice.Cancelled or Choice.Failed || PaymentLedger.Save();
        done(isNoted ? choice : Choice.Cancelled);
        if (!isNoted) CommonLoading.Instance.Notice("空き容量が足りないため、\nお支払いを中止しました。\n\n代金はいただいていません。");
        else if (choice == Choice.Later) CommonLoading.Instance.Notice("お支払いは済みました。\n次にゲームを始めたときに届きます。");
    }
}
