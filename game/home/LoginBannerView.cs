/*
 * Lists the posters of the day and shows the chosen one large. Init builds the cells and page
 * marks from the same banners, so an index means the same poster in both lists.
 * LoadingImageRoutine then blocks taps until the downloads have ended and clicks the first cell.
 * Taps and the up and down buttons both go through a cell's OnClickBannerButton, which calls back
 * ResetDisplayObjects. The close buttons end in Leave, which hands over to the news.
 */
using System.Collections;

namespace MirelQuorin;

/// <summary>The posters of the day: a list, and the chosen one large, with a button to what it announces.</summary>
public sealed class LoginBannerView : SingletonComponentFast<LoginBannerView>
{
    /// <summary>The type of the banners that are listed here; other types are shown on the home screen.</summary>
    public const int ListedType = 1;

    const string DefaultButtonText = "イベントへ";

    SceneObject _tapDisablePanel;
    Image _bigBannerImageTemplate;
    Scroll _scroll;
    SceneObject _scrollContents, _toggleList;
    Template _bannerButtonImageTemplate, _toggleTemplate;
    Button _eventButton;
    SceneObject _closeButton, _closeOnNoLinkButton;
    UserHomeDto.BannerInfo? _currentBannerInfo;

    /// <summary>The text of the button for each link type.</summary>
    readonly Dictionary<int, string> _dicButtonText = new()
    {
        [1] = "ホームへ", [2] = "ミッションへ", [11] = "召喚へ",
        [21] = "不思議の国へ", [22] = "調査スル", [23] = QuestNames.Doors + "へ", [24] = QuestNames.Projector + "へ", [25] = DefaultButtonText,
        [26] = QuestNames.Forest.Replace("の", "の\n") + "へ",
        [31] = "イデア強化へ", [32] = "イデア覚醒へ", [33] = "贈り物へ", [34] = "イデア装備へ",
        [41] = "装備強化へ", [42] = "装備覚醒へ", [43] = "装備売却へ",
        [51] = "ショップへ", [52] = "交換所へ", [53] = "ショップへ", [61] = "パーティへ", [71] = "コロシアイに行ク", [99] = "詳細を見ル",
    };

    List<LoginBannerPanelControl> cells = [];

    /// <summary>Marks below the large poster, one for each. Only that of the current poster is shown.</summary>
    List<Image> pageMarks = [];

    public void Init()
    {
        var banners = ApiCommonDto.userHomeInfo?.banner_list?.FindAll(banner => banner.banner_type_id == ListedType) ?? [];
        Show();
        cells = _bannerButtonImageTemplate.Fill(
            banners, (LoginBannerPanelControl cell, UserHomeDto.BannerInfo banner) => cell.Init(banner), _scrollContents);
        pageMarks = _toggleTemplate.Fill(banners, (Image mark, UserHomeDto.BannerInfo _) => mark.Hide(), _toggleList);
        _scroll.ToBeginning();
        // Stays null until a poster is chosen, so the up, down and event buttons do nothing before
        // that.
        _currentBannerInfo = null;
        _bigBannerImageTemplate.Color = Rgba.White.Fade(0);
        _eventButton.Hide();
        _closeButton.Hide();
        _closeOnNoLinkButton.Hide();
        // The routine below uses cells[0], so an empty list has to leave here.
        if (banners.Count == 0)
        {
            Leave();
            return;
        }
        Run(LoadingImageRoutine());
    }

    IEnumerator LoadingImageRoutine()
    {
        _tapDisablePanel.Show();
        CommonLoading.Instance.SetLoadingActive(true, true);
        while (cells.Exists(cell => !cell.IsImageLoaded())) yield return .01f;
        foreach (var cell in cells) cell.ImageShow();
        // Chooses the first poster just as a tap would, including the sound and, if its picture is
        // missing, a second download.
        cells[0].OnClickBannerButton();
        _tapDisablePanel.Hide();
        CommonLoading.Instance.SetLoadingActive(false, true);
    }

    public void ResetDisplayObjects(Picture? picture, UserHomeDto.BannerInfo banner)
    {
        _bigBannerImageTemplate.Picture = picture;
        // Without a picture the large image is transparent, but the buttons and marks below still
        // follow the banner.
        _bigBannerImageTemplate.Color = Rgba.White.Fade(picture == null ? 0 : 1);
        _bigBannerImageTemplate.Object.Play("choose");
        // Link type 0 means that there is nothing to open: the event button is hidden and the
        // other close button takes over.
        var hasLink = banner.link_type_id != 0;
        _eventButton.Text = _dicButtonText.GetValueOrDefault(banner.link_type_id, DefaultButtonText);
        // Two lines need smaller letters.
        _eventButton.Object.State = _eventButton.Text.Contains('\n') ? "two" : "";
        _eventButton.Shown = _closeButton.Shown = hasLink;
        _closeOnNoLinkButton.Shown = !hasLink;
        // Posters are matched by banner_id, so the ids must differ for a single mark to show and
        // for Choose to find its place.
        for (var i = 0; i < cells.Count; i++)
            cells[i].SelectFrame.Shown = pageMarks[i].Shown = cells[i].BannerInfo.banner_id == banner.banner_id;
        _currentBannerInfo = banner;
    }

    public void OnUpButton() => Choose(-1);
    public void OnDownButton() => Choose(1);

    void Choose(int step)
    {
        if (_currentBannerInfo is not { } current) return;
        var next = cells.FindIndex(cell => cell.BannerInfo.banner_id == current.banner_id) + step;
        // The list doesn't wrap: a step past either end does nothing.
        if (next < 0 || next >= cells.Count) return;
        cells[next].OnClickBannerButton();
        // Runs from 1 at the first cell to 0 at the last: with 5 cells, next = 1 gives 1 - 1/4 =
        // 0.75. A single cell never gets here, as a step from it has already returned, so the
        // divisor isn't 0.
        _scroll.NormalizedPosition = new(0, 1 - next / (cells.Count - 1f));
    }

    /// <summary>
    /// Doesn't go through Leave, so following a link doesn't start the news.
    /// </summary>
    public void OnEventButton()
    {
        if (_currentBannerInfo is not { } banner) return;
        CommonLink.Instance.LinkButton(banner.link_type_id, banner.load_url);
        // The shop and the parties open in this scene, below the posters.
        if (CommonLink.OpensHere(banner.link_type_id)) Hide();
    }

    public void OnCloseButton()
    {
        SoundManager.Tap();
        Leave();
    }

    void Leave()
    {
        HomeSceneManager.Instance.ShowNewsOnLogin();
        Hide();
    }
}
