/*
 * Looks up a typed code in capital letters, so small letters work as well, and sends each of its
 * rewards as a present.
 */
namespace MirelQuorin.Backend;

/// <summary>Accepts a campaign code. Its reward is sent to the present box.</summary>
sealed class UserSerialEntry : Call
{
    public override string Name => ApiConstants.API_USER_SERIAL_ENTRY;

    public override object Answer(Account player, Request request)
    {
        var typed = request.Code(ApiConstants.SERIAL_CODE, 256).ToUpperInvariant();
        if (Context.Master.SerialCodes.Find(typed) is not { } code)
            throw new RefusedException("このコードは見つかりません。\n文字をひとつずつお確かめください。");
        // Add both checks and marks the code: it returns false if this player has used it before.
        if (!player.Codes.Add(code.serial_code)) throw new RefusedException("このコードは、もう使いました。\n特典はプレゼントに送りました。");
        foreach (var reward in code.rewards) player.Send(reward.Draw(Context.Random), code.title, Context.Now);
        return new ApiRecords.BaseInfo();
    }
}
