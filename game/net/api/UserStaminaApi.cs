/*
 * Sends an item and its count, then lets the stamina view initialise itself again. The values in
 * the answer aren't read here.
 */
namespace MirelQuorin;

/// <summary>Restores stamina (refills the lamp) with a bottle or for money.</summary>
public sealed class UserStaminaApi : Endpoint<UserStaminaApi, UserQuestDto.UserStamina>
{
    protected override string ApiName => ApiConstants.API_USER_STAMINA;
    protected override string ActionName => "スタミナの回復";

    public void PostData(string itemId, string itemCount) => Post((ApiConstants.ITEM_ID, itemId), (ApiConstants.ITEM_COUNT, itemCount));

    protected override void OnAnswer(UserQuestDto.UserStamina record)
    {
        // The player may have closed the view before the answer arrived, in which case there is
        // nothing to update.
        if (CommonView.Instance._StaminaView is { Alive: true } lamp) lamp.Init();
    }
}
