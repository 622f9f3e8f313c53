/*
 * Receives the player's lists and the master lists and writes them to the local files that other
 * calls, such as UserPartyApi and UserHomeApi, read later. OnAnswer starts SaveLists as a
 * coroutine, which waits for Save on a worker thread and then either moves DownloadView on or
 * fails the call.
 */
using System.Collections;

namespace MirelQuorin;

/// <summary>Downloads the large lists, which are stored as files on this machine.</summary>
public sealed class UserDownloadDataApi : Endpoint<UserDownloadDataApi, UserDownloadDto.DownloadDataInfo>
{
    protected override string ApiName => ApiConstants.API_DOWNLOAD_DATA;

    public void PostData() => Post();

    protected override void OnAnswer(UserDownloadDto.DownloadDataInfo record) => Run(SaveLists(record));

    IEnumerator SaveLists(UserDownloadDto.DownloadDataInfo record)
    {
        // The coroutine yields while the files are written, so the game isn't blocked. Result is
        // read only after the task has completed.
        var saving = Task.Run(() => Save(record));
        while (!saving.IsCompleted) yield return null;
        // The game continues only if all lists were saved. Otherwise its screens would show outdated ones.
        if (saving.Result) DownloadView.Instance.NextView();
        else Fail(ContentsManager.FailureToTitle);
    }

    /// <summary>
    /// The single &amp; runs each save even if an earlier one returned false; &amp;&amp; would skip
    /// the rest. The result is true only if all six succeed.
    /// </summary>
    static bool Save(UserDownloadDto.DownloadDataInfo record) =>
        LocalTextHelper.SaveList(FileConstants.LOCAL_USER_CHARA_LIST, record.user_chara_list)
        & LocalTextHelper.SaveList(FileConstants.LOCAL_USER_STYLE_LIST, record.user_style_list)
        & LocalTextHelper.SaveList(FileConstants.LOCAL_USER_EQ_LIST, record.user_eq_list)
        & LocalTextHelper.SaveList(FileConstants.LOCAL_MST_CHARA_LIST, record.chara_list)
        & LocalTextHelper.SaveList(FileConstants.LOCAL_MST_STYLE_LIST, record.style_list)
        & LocalTextHelper.SaveList(FileConstants.LOCAL_HELP_LIST, record.help_type_list);

    protected override void AfterError() => NextSceneManager.Go(Scenes.Start);
}
