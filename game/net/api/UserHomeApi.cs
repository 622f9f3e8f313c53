/*
 * Requests the home data, stores it and marks storefront payments as delivered. An error leads to
 * Scenes.Start.
 */
namespace MirelQuorin;

public sealed class UserHomeApi : SceneEndpoint<UserHomeApi, UserHomeDto.UserHomeInfo>
{
    protected override string ApiName => ApiConstants.API_USER_HOME;
    protected override string ActionName => "";

    public void PostData() => Post();

    protected override void Store(UserHomeDto.UserHomeInfo record)
    {
        ApiCommonDto.userHomeInfo = record;
        StorefrontPayment.MarkAllDelivered();
        // The style is looked up by the icon's id in the local master list, so that file must have
        // been saved before.
        record.style_info = LocalTextHelper.LoadList<StyleEntity.StyleInfo>(FileConstants.LOCAL_MST_STYLE_LIST)
            .Find(style => style.style_id == record.user_info.icon_style_id);
    }

    protected override void AfterError() => SceneLoadManager.ContinueAfterCall(false, () => NextSceneManager.Go(Scenes.Start));
}
