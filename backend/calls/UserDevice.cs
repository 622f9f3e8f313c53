namespace MirelQuorin.Backend;

sealed class UserDevice : Call
{
    public override string Name => ApiConstants.API_USER_DEVICE;

    public override SavedAccount Caller(Request request)
    {
        var installation = request.Text(ApiConstants.UIID);
        return World.Accounts.Where(account => account.Installations.Contains(installation))
            ?? World.Accounts.Open(new Account { UserId = "1", Installations = [installation], Devices = [request.Text(ApiConstants.UDID)] });
    }

    public override object Answer(Account player, Request request) => new UserDeviceDto.UserDeviceInfo { user_id = player.UserId };
}
