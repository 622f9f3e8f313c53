namespace MirelQuorin;

/// <summary>Refills the lamp with a bottle, or for money.</summary>
public sealed class UserStaminaApi : Endpoint<UserStaminaApi, UserQuestDto.UserStamina>
{
    protected override string ApiName => ApiConstants.API_USER_STAMINA;
    protected override string Deed => "スタミナの回復";

    public void PostData(string itemId, string itemCount) => Post((ApiConstants.ITEM_ID, itemId), (ApiConstants.ITEM_COUNT, itemCount));

    protected override void Take(UserQuestDto.UserStamina record)
    {
        ApiCommonDto.userItemList = record.item_list;
        var player = record.user_info;
        if (ApiCommonDto.userQuestMainInfo is { } groups) groups.user_info = player;
        if (ApiCommonDto.userQuestInfo is { } quests) quests.user_info = player;
        if (ApiCommonDto.userDungeonInfo is { } forest) forest.user_info = player;
        CommonView.Instance.SetHeader(player);
        if (CommonView.Instance._StaminaView is { Alive: true } lamp) lamp.Init();
    }
}
