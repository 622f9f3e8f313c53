/*
 * Keeps the log of its draw, so that a tap can pass it to GachaHistoryView, which opens the
 * rewards.
 */
namespace MirelQuorin;

/// <summary>One draw in the history.</summary>
public sealed class GachaHistoryPanelObject : Component
{
    Label _titleText, _DateText;
    UserGachaDto.GachaLogInfo _info;

    public void Init(UserGachaDto.GachaLogInfo log)
    {
        _info = log;
        (_titleText.Text, _DateText.Text) = (log.gacha_name, log.regist_date);
    }

    public void OnOpenList()
    {
        if (ClickManager.TryTap()) GachaHistoryView.Instance.OpenDetail(_info);
    }
}
