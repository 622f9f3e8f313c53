/*
 * Makes one attempt to awaken a piece through EquipmentRaising, which reads the target and
 * materials from the request. A failed attempt is an ordinary answer, not a refusal, and the
 * result flag tells the two apart.
 */
namespace MirelQuorin.Backend;

/// <summary>Tries to awaken a piece of equipment. The server computes the chance from the materials.</summary>
sealed class UserEqAwake : Call
{
    public override string Name => ApiConstants.API_USER_EQ_AWAKE;

    public override object Answer(Account player, Request request)
    {
        var raising = new EquipmentRaising(Context, player, request, ItemType.EQ_AWAKE, Limits.ToAwaken);
        var awoke = raising.Awaken();
        // Only a success counts as an action.
        if (awoke) player.CountAction("eqawake");
        // Built after the attempt, so after a success the terms are already those of the following
        // awakening.
        return new UserEqDto.UserEqUpdateInfo
        {
            user_eq_list = RecordsOf(player).Equipment(),
            eq_awake_info = UserEqAwakeInfo.Terms(Context, player, raising.Target),
            eq_awake_rate_list = UserEqAwakeInfo.Rates(Context.Master),
            result = Flag(awoke),
        };
    }
}
