namespace MirelQuorin.Backend;

/// <summary>Locks a piece of equipment, so that it can't be sold, or unlocks it.</summary>
sealed class UserEqLock : Call
{
    public override string Name => ApiConstants.API_USER_EQ_LOCK;

    public override object Answer(Account player, Request request)
    {
        EquipmentRaising.Find(player, request.Text(ApiConstants.USER_EQ_ID)).Locked = request.Flag(ApiConstants.LOCK_FLAG);
        return new ApiRecords.BaseInfo { result = "1", message = "" };
    }
}
