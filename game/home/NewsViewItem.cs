/*
 * Shows one article as a row with title and date, and keeps it so that a tap can open it in
 * NewsView.
 */
namespace MirelQuorin;

public sealed class NewsViewItem : Component
{
    Label _TitleText, _DateText;
    UserHomeDto.NewsInfo _NewsInfo;

    public void Init(UserHomeDto.NewsInfo news)
    {
        _NewsInfo = news;
        _TitleText.Text = news.title;
        _DateText.Text = news.display_date;
    }

    public void OnButtonSumit()
    {
        SoundManager.Tap();
        NewsView.Instance.RefreshNewsDesc(_NewsInfo);
    }
}
