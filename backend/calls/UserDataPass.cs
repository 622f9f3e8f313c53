namespace MirelQuorin.Backend;

/// <summary>Sets the password for taking the account to another device.</summary>
sealed class UserDataPass : Call
{
    const int Shortest = 4, Longest = 32;

    public override string Name => ApiConstants.API_USER_DATA_PASS;
    public override bool HasSecret => true;

    public override object Answer(Account player, Request request)
    {
        var pass = request.Code(ApiConstants.PASS, Longest);
        if (pass.Length < Shortest || !pass.All(char.IsAsciiLetterOrDigit)) throw new RefusedException("パスワードは、半角の英数字で\n入力してください。");
        player.TransferPass = Convert.ToBase64String(Context.Secrets.Encrypt(player.UserId, pass));
        return Transfer.Describe(Context, player);
    }
}

/// <summary>Takes an account over from another device, which loses it.</summary>
sealed class UserDataCopy : Call
{
    public override string Name => ApiConstants.API_USER_DATA_COPY;
    public override bool HasSecret => true;
    public override bool NeedsPlayer => false;

    /// <summary>Returns the account to transfer. It is the only one that changes, so the transfer succeeds completely or not at all.</summary>
    public override SavedAccount FindCaller(Request request)
    {
        base.FindCaller(request);
        var (id, pass, device) = (request.Code(ApiConstants.TRANCEFAR_ID).ToUpperInvariant(),
            request.Code(ApiConstants.PASS), request.Text(ApiConstants.UUID));
        Context.GuessLimiter.Check(Context.Now, id, device);
        // An account without a password can't be transferred.
        var saved = Context.Accounts.FindLatest(account => account.TransferId == id && pass != "" && Transfer.ReadPassword(Context, account) == pass);
        if (saved != null) return saved;
        Context.GuessLimiter.RecordWrong(Context.Now, id, device);
        throw new RefusedException("引き継ぎコードまたはパスワードの入力をご確認ください。\n\n"
            + "別のパソコンのデータは、コードでは移せません。\nそのパソコンのゲームで、ヘルプの\n「データの引き継ぎ」をお読みください。");
    }

    public override object Answer(Account player, Request request)
    {
        var here = Context.Accounts.Find(request.Text(ApiConstants.USER_ID))!.Account;
        if (here != player)
        {
            player.Moves = Context.Accounts.NextTransferNumber;
            (player.Installations, player.Devices) = ([.. here.Installations], [request.Text(ApiConstants.UUID)]);
            new AbandonedFight(Context, player).Cancel();
        }
        return Transfer.Describe(Context, player);
    }
}

static class Transfer
{
    /// <summary>Returns the password of an account, or "" if there is none.</summary>
    public static string ReadPassword(ServerContext context, Account account) =>
        account.TransferPass == "" ? "" : context.Secrets.Decrypt(account.UserId, Convert.FromBase64String(account.TransferPass));

    public static UserDeviceDto.DataCopyInfo Describe(ServerContext context, Account account) => new()
    {
        user_id = account.UserId,
        user_data_flag = Flag(account.Name != ""),
        tutorial_flag = Flag(account.TutorialDone),
        trancefar_id = account.TransferId,
        pass = ReadPassword(context, account),
    };
}
