/*
 * Fills the page of one draw with its name, date and a row per reward.
 */
namespace MirelQuorin;

/// <summary>The rewards of one draw in the history.</summary>
public sealed class GachaDetailHistoryListView : Component
{
    Scroll _ListScrollView;
    Template _panelTemplate;
    Label _titleText, _date_text;

    public void Init(UserGachaDto.GachaLogInfo log)
    {
        (_titleText.Text, _date_text.Text) = (log.gacha_name, log.regist_date);
        _panelTemplate.Fill(log.gacha_loto_list, (GachaHistoryDetailPanel row, UserGachaDto.GachaLotoInfo lot) => row.Init(lot));
        // The page is reused, so it would otherwise keep the last draw's scroll position.
        _ListScrollView.ToBeginning();
    }
}
