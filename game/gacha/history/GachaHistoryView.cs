namespace MirelQuorin;

/// <summary>The last draws, and what each has brought.</summary>
public sealed class GachaHistoryView : SingletonComponentFast<GachaHistoryView>
{
    SceneObject _historyPanelListScrollView, _EmptyText;
    Template _historyPanelTemplate;
    GachaDetailHistoryListView _historyPanelDetailList;

    public void Init()
    {
        _historyPanelListScrollView.Show();
        _historyPanelDetailList.Hide();
        _historyPanelTemplate.Fill(ApiCommonDto.userGachaLog?.gacha_log_list,
            (GachaHistoryPanelObject row, UserGachaDto.GachaLogInfo log) => row.Init(log), none: _EmptyText);
    }

    public void OpenDetail(UserGachaDto.GachaLogInfo log)
    {
        _historyPanelListScrollView.Hide();
        _historyPanelDetailList.Show();
        _historyPanelDetailList.Init(log);
    }

    public void OnCloseButton()
    {
        if (ClickManager.Tapped()) Hide();
    }

    public void OnCloseDetailButton()
    {
        if (!ClickManager.Tapped()) return;
        _historyPanelDetailList.Hide();
        _historyPanelListScrollView.Show();
    }
}
