/*
 * Loads the awakening terms of a Style, stores them and opens the view that the caller's flag
 * selects.
 */
namespace MirelQuorin;

public sealed class UserStyleAwakeInfoApi : Endpoint<UserStyleAwakeInfoApi, UserStyleDto.UserStyleAwakeInfo>
{
    /// <summary>Whether the Style is fully awakened, so that it can be remade.</summary>
    bool _fromStyleDetailToRevolution;

    protected override string ApiName => ApiConstants.API_USER_STYLE_AWAKE_INFO;

    public void PostData(string styleId, string userStyleId, bool forRevolution)
    {
        // Must be set before Post, because OnAnswer reads it.
        _fromStyleDetailToRevolution = forRevolution;
        Post((ApiConstants.STYLE_ID, styleId), (ApiConstants.USER_STYLE_ID, userStyleId));
    }

    protected override void OnAnswer(UserStyleDto.UserStyleAwakeInfo record)
    {
        ApiCommonDto.userStyleAwakeInfo = record;
        // True opens the awakening view directly; false opens the item view.
        if (_fromStyleDetailToRevolution) StyleSceneManager.Instance.OpenStyleAwake();
        else StyleSceneManager.Instance.OpenStyleAwakeItem();
    }
}
