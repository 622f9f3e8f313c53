/*
 * Deletes the content folders in a background task and reports the outcome in one popup.
 * OnCacheDelete raises the loading display, the task tries each folder, and the result is passed
 * back through Frame.Post, whose popup leads to OnFinish.
 */
namespace MirelQuorin;

/// <summary>Deletes all downloaded content, which the next start fetches again. The player's lists and settings stay.</summary>
public sealed class CacheDeleteView : SingletonComponentFast<CacheDeleteView>
{
    /// <summary>
    /// Union drops names found in both sources; a type numbered 5 gives "05" and 31 gives "31".
    /// </summary>
    static readonly List<string> folders =
        [.. FileConstants.localDirList.Union(Enum.GetValues<FileType>().Where(type => type > 0).Select(type => $"{(int)type:00}"))];

    public void OnCacheDelete()
    {
        SoundManager.Tap();
        CommonLoading.Instance.SetLoadingActive(true, true);
        Task.Run(() =>
        {
            // The prefix and the folder are joined without a separator. Counting goes on after a
            // failure, so one locked folder doesn't keep the others.
            var left = folders.Count(folder => !Delete(AppAssetsHelper.GetDownloadPath() + folder));
            Frame.Post(() =>
            {
                CommonLoading.Instance.SetLoadingActive(false, true);
                CommonLoading.Instance.SystemPopup("確認",
                    left == 0 ? "キャッシュファイルが削除されました。" : "一部のキャッシュファイルを\n削除できませんでした。", OnFinish);
            });
        });
    }

    static bool Delete(string folder)
    {
        try
        {
            // A folder that doesn't exist counts as deleted.
            if (Directory.Exists(folder)) Directory.Delete(folder, true);
            return true;
        }
        catch (Exception fault) when (fault is IOException or UnauthorizedAccessException)
        {
            Log.Error($"can't delete {folder}: {fault.Message}");
            return false;
        }
    }

    /// <summary>Closes this view and the title's menu.</summary>
    public void OnFinish()
    {
        Hide();
        StartMenuView.Instance.OnClose();
    }

    public void OnClose()
    {
        SoundManager.Tap();
        Hide();
    }
}
