namespace MirelQuorin.Backend;

/// <summary>Tries to awaken a piece of equipment. The server computes the chance from the materials.</summary>
sealed class UserEqAwake : Call
{
    public override string Name => ApiConstants.API_USER_EQ_AWAKE;

    public override object Answer(Account player, Request request)
    {
        var bench = new Workbench(World, player, request, ItemType.EQ_AWAKE, Limits.ToAwaken);
        var awoke = bench.Awaken();
        if (awoke) player.Did("eqawake");
        return new UserEqDto.UserEqUpdateInfo
        {
            user_eq_list = RecordsOf(player).Equipment(),
            eq_awake_info = UserEqAwakeInfo.Terms(World, player, bench.Target),
            eq_awake_rate_list = UserEqAwakeInfo.Rates(World.Master),
            result = Flag(awoke),
        };
    }
}
