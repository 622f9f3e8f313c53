using Manager;

namespace MirelQuorin;

/// <summary>Announcements in three tabs, and the article that is open.</summary>
public sealed class NewsView : SingletonComponentFast<NewsView>
{
    const string BrowserLink = "99";

    SceneObject _EventOff, _InfoOff, _UpdateOff;
    SceneObject _NewsListPanel, _NewsDescPanel;
    Scroll _NewsScrollView, _NewsDescScrollView;
    SceneObject _NewsDescContent;
    Template _ItemNews;
    Label _NewsTitle, _NewsBody;
    Image _BannerImage;
    SceneObject _BannerSign, _LinkButton, _EmptyText;
    string _newsLinkId = "", _newsLinkUrl = "";
    NewsType _CurrentNewsType;

    public void Init()
    {
        _CurrentNewsType = NewsType.EVENT;
        RefreshToggles();
        ShowList(true);
        _EmptyText.Hide();
        UserNewsApi.Instance.PostData();
    }

    void ShowList(bool list) => (_NewsListPanel.Shown, _NewsDescPanel.Shown, Object.State) = (list, !list, list ? "" : "page");

    /// <summary>Called when the news is loaded. Opens the first tab that has new articles.</summary>
    public void ApiCallBack()
    {
        var firstNewTab = ApiCommonDto.userNewsInfo?.new_list?.IndexOf("1") ?? -1;
        if (Enum.IsDefined((NewsType)(firstNewTab + 1))) _CurrentNewsType = (NewsType)(firstNewTab + 1);
        RefreshToggles();
        RefreshNewsList();
    }

    public void RefreshToggles()
    {
        _EventOff.Shown = _CurrentNewsType != NewsType.EVENT;
        _InfoOff.Shown = _CurrentNewsType != NewsType.INFO;
        _UpdateOff.Shown = _CurrentNewsType != NewsType.UPDATE;
    }

    public void RefreshNewsList()
    {
        ShowList(true);
        var listed = ApiCommonDto.userNewsInfo?.news_list?.Where(news => news.news_type_id == $"{(int)_CurrentNewsType}");
        // If the call has failed, nobody knows whether there is any news.
        _ItemNews.Fill(listed, (NewsViewItem row, UserHomeDto.NewsInfo news) => row.Init(news), none: ApiCommonDto.userNewsInfo == null ? null : _EmptyText);
        _NewsScrollView.ToBeginning();
    }

    /// <param name="newsInfo">If it is null, the page is empty.</param>
    public void RefreshNewsDesc(UserHomeDto.NewsInfo? newsInfo)
    {
        ShowList(false);
        newsInfo ??= new() { title = "" };
        // On the title screen only links to the browser work.
        var hasLink = !string.IsNullOrEmpty(newsInfo.link_id) && (Stage.SceneName != Scenes.Start || newsInfo.link_id == BrowserLink);
        (_newsLinkId, _newsLinkUrl) = hasLink ? (newsInfo.link_id, newsInfo.link_url ?? "") : ("", "");
        _NewsTitle.Text = newsInfo.title;
        var hasPicture = !string.IsNullOrEmpty(newsInfo.image_url);
        _NewsBody.Text = (hasPicture ? "\n" : "") + newsInfo.detail_text;
        _BannerImage.Shown = hasPicture;
        // With a picture, the picture is the link.
        _LinkButton.Shown = hasLink && !hasPicture;
        _BannerSign.Hide();
        if (hasPicture) ShowPicture(newsInfo.image_url);
        _NewsDescScrollView.ToBeginning();
    }

    void ShowPicture(string address)
    {
        _BannerImage.Color = Rgba.White.Fade(0);
        new HttpTextureManager(this).LoadTexture((int)FileLoadType.DOWNLOAD, address, _BannerImage.Object, true, done =>
        {
            if (!done || _BannerImage.Picture is not { } picture) return;
            var width = _BannerImage.Object.Width;
            _BannerImage.Object.Size = new(width, width * picture.Height / picture.Width);
            _BannerSign.Shown = _newsLinkId != "";
        });
    }

    public void OnButtonEventToggle() => SelectTab(NewsType.EVENT);
    public void OnButtonInfoToggle() => SelectTab(NewsType.INFO);
    public void OnButtonUpdateToggle() => SelectTab(NewsType.UPDATE);

    void SelectTab(NewsType tab)
    {
        if (_CurrentNewsType == tab) return;
        SoundManager.Tap();
        _CurrentNewsType = tab;
        RefreshToggles();
        RefreshNewsList();
    }

    public void OnBackNewsList()
    {
        SoundManager.Tap();
        ShowList(true);
    }

    public void OnClickNewsLink()
    {
        // A picture can only be tapped once it is loaded.
        if (_BannerImage.Shown && !_BannerSign.Shown || !int.TryParse(_newsLinkId, out var link)) return;
        // The shop and the parties open in this scene, below the news.
        if (CommonLink.OpensHere(link)) Hide();
        CommonLink.Instance.LinkButton(link, _newsLinkUrl);
    }

    public void OnClose()
    {
        SoundManager.Tap();
        Hide();
        _ItemNews.Clear();
    }
}
