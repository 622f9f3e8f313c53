/*
 * Joins Styles, equipment, orbs, items and gold into one text that stands for the scene's state,
 * and renews the scene.
 */
namespace MirelQuorin;

public sealed class UserStyleAgainApi : AgainApi<UserStyleAgainApi>
{
    protected override string State()
    {
        var room = ApiCommonDto.userStyleInfo!;
        return Json.Write(room.style_list) + Json.Write(room.eq_list) + Json.Write(room.user_orb_list) + Json.Write(ApiCommonDto.userItemList)
            + Possessions.Held(CommonConstants.ITEM_GOLD_ID);
    }

    protected override void Renew() => StyleSceneManager.Instance.Renew();
}
