using System.Security.Cryptography;

namespace MirelQuorin.Backend;

/// <summary>The first call of a session: who plays on this device?</summary>
sealed class UserDevice : Call
{
    public override string Name => ApiConstants.API_USER_DEVICE;
    public override bool TellsSecret => true;

    public override SavedAccount Caller(Request request)
    {
        var (installation, device) = (request.Text(ApiConstants.UIID, 128), request.Text(ApiConstants.UDID));
        if (World.Accounts.DamagedFileOf(installation) is { } file)
            throw new Refusal($"セーブデータに読めないところが\nありました。\n\n元のデータは残してあります。\n<size=24>{file}</size>");
        // A member of a storefront may come from any device. Without one the device tells who it is, also when the game is installed anew.
        var member = installation.StartsWith(CommonConstants.DMM_ACCOUNT) || installation.StartsWith(CommonConstants.NIJI_ACCOUNT);
        return World.Accounts.Where(account => account.Installations.Contains(installation))
            ?? (member ? null : World.Accounts.Where(account => account.Knows(device)))
            ?? World.Accounts.Open(NewAccount());
    }

    public override object Answer(Account player, Request request)
    {
        Remember(player.Installations, request.Text(ApiConstants.UIID, 128));
        Remember(player.Devices, request.Text(ApiConstants.UDID));
        return new UserDeviceDto.UserDeviceInfo
        {
            user_name = player.Name,
            apply_flag = "0",
            serial_flag = "1",
            user_data_flag = Flag(player.Name != ""),
            tutorial_flag = Flag(player.TutorialDone),
            trancefar_id = player.TransferId,
            pass = Transfer.Pass(World, player),
        };
    }

    static void Remember(List<string> known, string id)
    {
        if (!known.Contains(id)) known.Add(id);
    }

    Account NewAccount() => new()
    {
        UserId = World.Accounts.NewId(),
        UserCode = RandomNumberGenerator.GetString("0123456789", 9),
        // Whoever knows this one and the password takes the account along, so it must not be guessed. No letters that look alike.
        TransferId = RandomNumberGenerator.GetString("ACDEFGHJKLMNPQRTUVWXY34679", 12),
    };
}
