/*
 * Fetches the story named by ApiCommonDto._storyId, which must be set beforehand, and keeps its
 * record along with separate copies of the next map's flag and text.
 */
namespace MirelQuorin;

/// <summary>What a story consists of, as the story scene opens.</summary>
public sealed class UserStoryApi : SceneEndpoint<UserStoryApi, UserStoryDto.UserStoryInfo>
{
    protected override string ApiName => ApiConstants.API_USER_STORY;

    public void PostData() => Post((ApiConstants.STORY_ID, ApiCommonDto._storyId ?? ""));

    protected override void Keep(UserStoryDto.UserStoryInfo record)
    {
        ApiCommonDto.userStoryInfo = record;
        (ApiCommonDto._nextMapFlag, ApiCommonDto._nextMapText) = (record.next_map_flag, record.next_map_text);
    }
}
