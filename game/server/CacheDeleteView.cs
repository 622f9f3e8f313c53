/*
 * Empties the download folders away from the screen's thread, then reports the outcome in a popup
 * whose button hides this view.
 */
namespace MirelQuorin;

/// <summary>Deletes all downloaded content, which the next start fetches again. The player's lists and settings stay.</summary>
public sealed class CacheDeleteView : SingletonComponentFast<CacheDeleteView>
{
    public void OnCacheDelete()
    {
        CommonLoading.Instance.SetLoadingActive(true, true);
        Task.Run(() =>
        {
            // Count does the deleting as it goes: a folder that fails is counted and the others
            // are still tried. With one of them locked, left is 1 and the second message appears.
            var left = FileConstants.localDirList.Count(folder => !Delete(AppAssetsHelper.GetDownloadPath() + folder));
            // The popup and the loading display belong to the screen, so they are posted back from
            // the task.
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
            // A folder that isn't there counts as deleted, so a second run reports success too.
            if (Directory.Exists(folder)) Directory.Delete(folder, true);
            return true;
        }
        catch (Exception fault) when (fault is IOException or UnauthorizedAccessException)
        {
            Log.Error($"can't delete {folder}: {fault.Message}");
            return false;
        }
    }

    public void OnFinish() => Hide();

    public void OnClose()
    {
        SoundManager.Tap();
        Hide();
    }
}
