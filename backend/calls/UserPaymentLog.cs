/*
 * Turns the stored payments into rows of text for the client. They are reversed as a sequence,
 * because the list's own Reverse would turn round the stored payments themselves.
 */
using System.Globalization;

namespace MirelQuorin.Backend;

/// <summary>Returns what the player has bought for money, the latest first.</summary>
sealed class UserPaymentLog : Call
{
    public override string Name => ApiConstants.API_USER_PAYMENT_LOG;

    public override object Answer(Account player, Request request) => new ApiRecords.UserPaymentLog
    {
        payment_list =
        [
            .. from payment in player.Payments.AsEnumerable().Reverse()
            select new ApiRecords.PaymentLogInfo
            {
                payment_date = payment.Since.ToString("yyyy年M月d日 H:mm", CultureInfo.InvariantCulture),
                platform_name = payment.Platform.ToString(),
                price = payment.Price.ToString("#,0", CultureInfo.InvariantCulture),
                item_name = NameOf(payment.Sold),
            },
        ],
    };

    /// <summary>
    /// What was sold can be a product or a gacha button. Products are tried first, then the title
    /// of the button's group is used. An id found in neither gives an empty name.
    /// </summary>
    string NameOf(string sold) => Context.Master.Products.Find(sold)?.item_name
        ?? (Context.Master.GachaButtons.Find(sold) is { } button ? Context.Master.GachaGroups[button.gacha_group_id].gacha_title : "");
}
