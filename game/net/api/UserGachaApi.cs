/*
 * Prepares the gacha scene. The answer is stored together with the local style list, then its
 * content files are downloaded, and DownloadComplete starts the banner downloads and opens the
 * scene without waiting for them. Fetch also serves UserOmikuziApi, which does wait, by counting
 * the calls of done.
 */
using Manager;

namespace MirelQuorin;

/// <summary>Requests what can be drawn. The download of its pictures begins before the scene opens.</summary>
public sealed class UserGachaApi : Endpoint<UserGachaApi, UserGachaDto.UserGachaInfo>
{
    protected override string ApiName => ApiConstants.API_USER_GACHA;
    protected override bool HidesLoading => false;

    public void PostData() => Post();

    protected override void OnAnswer(UserGachaDto.UserGachaInfo record)
    {
        StoreRecord(record);
        ContentsManager.Instance.ContentsDownload(record.contents_list, DownloadComplete, CallbackError);
    }

    internal static void StoreRecord(UserGachaDto.UserGachaInfo record)
    {
        ApiCommonDto.userGachaInfo = record;
        // The styles come from the file that UserDownloadDataApi writes, not from this answer.
        record.style_list = LocalTextHelper.LoadList<StyleEntity.StyleInfo>(FileConstants.LOCAL_MST_STYLE_LIST);
    }

    void DownloadComplete()
    {
        foreach (var group in ApiCommonDto.userGachaInfo?.gacha_group_list ?? [])
        {
            var id = group.gacha_group_id;
            // Only a group with tab_id "0" or its own id gets this picture: group 7 with tab_id
            // "3" gets none.
            if (group.tab_id == "0" || group.tab_id == id) Fetch(id + FileConstants.FILE_OPTION_SS, FileLoadType.LOCAL);
            // Without pickups one picture is named after the group. Otherwise there is one for
            // each pickup: group 12 with rewards 5 and 8 asks for names that begin with 12_5 and
            // 12_8.
            if (group.pickup_list is not { Count: > 0 } stars) Fetch(id + FileConstants.FILE_OPTION_L, FileLoadType.DOWNLOAD_TEXTURE);
            else foreach (var star in stars) Fetch($"{id}_{star.reward_id}{FileConstants.FILE_OPTION_L}", FileLoadType.DOWNLOAD_TEXTURE);
            if (!string.IsNullOrEmpty(group.option_image)) Fetch(id + group.option_image, FileLoadType.DOWNLOAD_TEXTURE);
        }
        SceneLoadManager.ApiToLoadScene(true);
    }

    /// <summary>Downloads a picture that isn't on this machine. It may arrive after the scene has closed.</summary>
    /// <param name="done">Called when the picture is there or has failed.</param>
    internal static void Fetch(string name, FileLoadType to, Action? done = null)
    {
        var picture = ContentPath.Picture(FileType.GachaBanner, name);
        var path = picture.Find();
        // A path that isn't an address, or whose texture already loads, needs no download. Here
        // done runs before Fetch returns, so a caller that counts must set its total first.
        if (!HttpManager.IsAddress(path) || ContentsSaveManager.TextureLoad(path) != null)
        {
            done?.Invoke();
            return;
        }
        // Only LOCAL names a place on disk; other load types pass an empty one.
        var place = to == FileLoadType.LOCAL ? EnvironmentManager.UrlToLocalPath(path) : "";
        new HttpTextureManager(CommonLoading.Instance).UrlDownload((int)to, path, place, _ => done?.Invoke());
    }

    protected override void AfterError() => SceneLoadManager.ApiToLoadScene(false);
}
