/*
 * Strengthens a piece through EquipmentRaising and returns the equipment with its new state. The
 * action is counted afterwards, so a request that is refused with an exception doesn't count.
 */
namespace MirelQuorin.Backend;

/// <summary>Raises the level of a piece of equipment.</summary>
sealed class UserEqStrength : Call
{
    public override string Name => ApiConstants.API_USER_EQ_STRENGTH;

    public override object Answer(Account player, Request request)
    {
        new EquipmentRaising(Context, player, request, ItemType.EQ_STR, Limits.ToStrengthen).Strengthen();
        player.CountAction("eqstrength");
        return new UserEqDto.UserEqUpdateInfo { user_eq_list = RecordsOf(player).Equipment(), result = "1" };
    }
}
