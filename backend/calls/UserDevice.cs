using System.Security.Cryptography;

namespace MirelQuorin.Backend;

/// <summary>The first call of a session: finds the account that is played on this device, or creates one.</summary>
sealed class UserDevice : Call
{
    public override string Name => ApiConstants.API_USER_DEVICE;
    public override bool HasSecret => true;

    /// <summary>The id that a device without a number sends: the MD5 hash of an empty text.</summary>
    static readonly string emptyId = Convert.ToHexStringLower(MD5.HashData([]));

    public override SavedAccount FindCaller(Request request)
    {
        var (installation, device) = (request.Text(ApiConstants.UIID, 128), request.Text(ApiConstants.UDID));
        // All players without an id would share one account.
        if (device is "" || device == emptyId || installation is "" or CommonConstants.DMM_ACCOUNT or CommonConstants.NIJI_ACCOUNT)
            throw new RefusedException("この端末を見分けられませんでした。\nゲームを起動しなおしてください。") { Reason = "the device or the player has no id" };
        var saved = Find(installation, device);
        ReportDamage(saved);
        return saved ?? Context.Accounts.Add(new() { UserId = Context.Accounts.NewId() });
    }

    SavedAccount? Find(string installation, string device)
    {
        // Storefront members can play on any device. Other players are recognised by their device, even after the game was reinstalled.
        var member = installation.StartsWith(CommonConstants.DMM_ACCOUNT) || installation.StartsWith(CommonConstants.NIJI_ACCOUNT);
        return Context.Accounts.FindLatest(account => account.Installations.Contains(installation))
            ?? (member ? null : Context.Accounts.FindLatest(account => account.HasDevice(device)))
            // A new account has no ids yet if a full disk kept it from being saved.
            ?? Context.Accounts.FindLatest(account => account.Installations.Count == 0 && account.Devices.Count == 0);
    }

    /// <summary>Reports damaged data once, before anything else.</summary>
    void ReportDamage(SavedAccount? saved)
    {
        if (Context.Accounts.TakeDamagedFile(saved) is { } file)
            throw new RefusedException((saved != null ? "セーブデータが傷んでいたので、\n控えから元に戻しました。" : "セーブデータが傷んでいて、\n読み込めませんでした。")
                + $"\n\n傷んだデータは残してあります。\n{file}");
        if (saved == null || saved.Account.TransferPass == "" || Transfer.ReadPassword(Context, saved.Account) != "") return;
        saved.Account.TransferPass = "";
        saved.Save();
        throw new RefusedException("引き継ぎのパスワードを\n読めなくなりました。\n\nメニューの「コード発行」で、\nもう一度お決めください。");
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
            pass = Transfer.ReadPassword(Context, player),
        };
    }

    static void Remember(List<string> known, string id)
    {
        if (!known.Contains(id)) known.Add(id);
    }
}
