/*
 * Fetches the dungeon record without fields of its own and keeps it in
 * ApiCommonDto.userDungeonInfo.
 */
namespace MirelQuorin;

public sealed class UserQuestDungeonApi : SceneEndpoint<UserQuestDungeonApi, UserQuestDto.UserDungeonInfo>
{
    protected override string ApiName => ApiConstants.API_USER_QUEST_DUNGEON;

    public void PostData() => Post();

    protected override void Keep(UserQuestDto.UserDungeonInfo record) => ApiCommonDto.userDungeonInfo = record;
}
