/*
 * Switches between the list of past draws and the rewards of one of them. Init fills the list from
 * the loaded log, a tapped row calls OpenDetail, and closing the details returns to the list
 * without filling it again.
 */
namespace MirelQuorin;

public sealed class GachaHistoryView : SingletonComponentFast<GachaHistoryView>
{
    SceneObject _historyPanelListScrollView, _EmptyText;
    Template _historyPanelTemplate;
    GachaDetailHistoryListView _historyPanelDetailList;

    public void Init()
    {
        ShowList(true);
        _historyPanelTemplate.Fill(ApiCommonDto.userGachaLog?.gacha_log_list,
            (GachaHistoryPanelObject row, UserGachaDto.GachaLogInfo log) => row.Init(log), none: _EmptyText);
    }

    /// <summary>
    /// Sets both parts and the state together, so that exactly one part is shown.
    /// </summary>
    void ShowList(bool list) =>
        (_historyPanelListScrollView.Shown, _historyPanelDetailList.Shown, Object.State) = (list, !list, list ? "" : "page");

    public void OpenDetail(UserGachaDto.GachaLogInfo log)
    {
        ShowList(false);
        _historyPanelDetailList.Init(log);
    }

    public void OnCloseButton()
    {
        if (ClickManager.TryTap()) Hide();
    }

    public void OnCloseDetailButton()
    {
        if (ClickManager.TryTap()) ShowList(true);
    }
}
