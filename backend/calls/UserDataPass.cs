namespace MirelQuorin.Backend;

/// <summary>Sets the password with which the account can be taken to another device.</summary>
sealed class UserDataPass : Call
{
    const int Shortest = 4, Longest = 32;

    public override string Name => ApiConstants.API_USER_DATA_PASS;

    public override object Answer(Account player, Request request)
    {
        var pass = request.Text(ApiConstants.PASS, Longest);
        if (pass.Length < Shortest || !pass.All(char.IsAsciiLetterOrDigit)) throw new Refusal("パスワードは、半角の英数字で\n入力してください。");
        player.TransferPass = pass;
        return Transfer.Tell(player);
    }
}

/// <summary>Takes an account over from another device, which loses it.</summary>
sealed class UserDataCopy : Call
{
    public override string Name => ApiConstants.API_USER_DATA_COPY;
    public override bool NeedsPlayer => false;

    public override object Answer(Account player, Request request)
    {
        var (id, pass, device) = (request.Text(ApiConstants.TRANCEFAR_ID).Trim().ToUpperInvariant(), request.Text(ApiConstants.PASS), request.Text(ApiConstants.UUID));
        World.Guesses.Check(World.Now, id, device);
        // An account without a password is on no journey.
        var saved = World.Accounts.Where(account => account.TransferId == id && account.TransferPass != "" && account.TransferPass == pass);
        if (saved == null)
        {
            World.Guesses.Wrong(World.Now, id, device);
            throw new Refusal("引き継ぎコードまたはパスワードの入力をご確認ください。");
        }
        var account = saved.Account;
        // It has come already, and only the answer was lost.
        var isHere = account.Knows(device) && player.Installations.Count == 0;
        if (account == player || isHere) return Transfer.Tell(account);
        (account.Installations, player.Installations) = (player.Installations, []);
        // The device stays known to the account that was played here, so that a lost answer can be asked for again.
        account.Devices = [device];
        new AbandonedFight(World, account).CallOff();
        saved.Keep("", []);
        return Transfer.Tell(account);
    }
}

static class Transfer
{
    public static UserDeviceDto.DataCopyInfo Tell(Account account) => new()
    {
        user_id = account.UserId,
        user_data_flag = Flag(account.Name != ""),
        tutorial_flag = Flag(account.TutorialDone),
        trancefar_id = account.TransferId,
        pass = account.TransferPass,
    };
}
