/*
 * Appends a message to a text file in the accounts folder, as one line of JSON. The other fields
 * are read while that line is built, which is still before the write, so a refused request adds
 * nothing to the file.
 */
using System.Text.Encodings.Web;
using System.Text.Json;

namespace MirelQuorin.Backend;

/// <summary>Sends a message to the operators of the game. On this machine it is saved beside the accounts.</summary>
sealed class UserInquiry : Call
{
    const long MaxFileSize = 1_000_000;

    /// <summary>The file is read by people, so Japanese isn't escaped.</summary>
    static readonly JsonSerializerOptions readable = new() { Encoder = JavaScriptEncoder.UnsafeRelaxedJsonEscaping };

    public override string Name => ApiConstants.API_USER_INQUIRY;
    public override bool NeedsPlayer => false;

    public override object Answer(Account player, Request request)
    {
        // The length is left open here, so that a long text reaches the check below and the player
        // is told the limit.
        var body = request.Text(ApiConstants.BODY_TEXT, int.MaxValue);
        if (body.Trim() == "") throw new RefusedException("メッセージが空です。");
        if (body.Length > Limits.Inquiry) throw new RefusedException($"メッセージは{Limits.Inquiry:#,0}文字までです。\n短くしてから、もう一度お送りください。");
        var file = new FileInfo(Path.Combine(Context.Accounts.Folder, "inquiries.txt"));
        // Looks at the size before the new message is added, so the last one accepted can take the
        // file past the maximum.
        if (file.Exists && file.Length > MaxFileSize) throw new RefusedException("お便りの箱が、いっぱいになりました。");
        // The serializer escapes line breaks within the message, which keeps each inquiry on one
        // line.
        System.IO.File.AppendAllText(file.FullName, JsonSerializer.Serialize(new
        {
            time = Date(Context.Now), player = player.UserId, type = request.Text(ApiConstants.INQUIRY_TYPE_ID), reply = request.Flag(ApiConstants.REPLY_FLAG),
            mail = request.Code(ApiConstants.MAIL_ADDRESS, Limits.Mail), body, device = request.Text(ApiConstants.DEVICE_MODEL, 200),
        }, readable) + "\n");
        player.CountAction("inquiry");
        return new ApiRecords.BaseInfo { message = "お問い合わせを受けつけました。\nシオルナが、順番に読んでいます。" };
    }
}
