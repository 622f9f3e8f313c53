/*
 * Sends the keys of UserDownloadContentsApi, stores the answer in ApiCommonDto.downloadInfo and
 * only then runs the caller's action, which can therefore read the new list; after an error the
 * game goes to the start scene.
 */
namespace MirelQuorin;

/// <summary>Requests the list of files again without leaving the download scene.</summary>
public sealed class ContentsListApi : Endpoint<ContentsListApi, UserDownloadDto.DownloadContentsInfo>
{
    Action then = () => { };

    protected override string ApiName => ApiConstants.API_DOWNLOAD_CONTENTS;

    public void PostData(Action then)
    {
        this.then = then;
        Post(UserDownloadContentsApi.Keys);
    }

    protected override void OnAnswer(UserDownloadDto.DownloadContentsInfo record)
    {
        ApiCommonDto.downloadInfo = record;
        then();
    }

    protected override void AfterError() => NextSceneManager.Go(Scenes.Start);
}
