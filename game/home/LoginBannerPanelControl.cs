/*
 * Loads the small picture of one poster and hands it to LoginBannerView when tapped. Init starts
 * the download, and the view polls IsImageLoaded before it calls ImageShow.
 */
using Manager;

namespace MirelQuorin;

/// <summary>A poster in the list of the day's posters.</summary>
public sealed class LoginBannerPanelControl : Component
{
    Image _bannerImage;
    SceneObject _selectFrame;
    UserHomeDto.BannerInfo _bannerInfo;
    bool _isLoadFinish;

    public SceneObject SelectFrame => _selectFrame;
    public UserHomeDto.BannerInfo BannerInfo => _bannerInfo;
    public bool IsImageLoaded() => _isLoadFinish;

    public void Init(UserHomeDto.BannerInfo banner)
    {
        _isLoadFinish = false;
        _bannerInfo = banner;
        Load(() => _isLoadFinish = true);
    }

    void Load(Action done)
    {
        var address = ContentPath.Picture(FileType.HomeBanner, _bannerInfo.banner_id + FileConstants.FILE_OPTION_S).FindOnHost();
        // The result is ignored, so a failed download also counts as finished and doesn't keep the
        // view waiting.
        new HttpTextureManager(this).LoadTexture((int)FileLoadType.DOWNLOAD, address, _bannerImage.Object, true, _ => done());
    }

    public void ImageShow() => _bannerImage.Color = Rgba.White.Fade(_bannerImage.Picture == null ? 0 : 1);

    /// <summary>Shows this poster large. Loads the picture again if that failed before.</summary>
    public void OnClickBannerButton()
    {
        SoundManager.Tap();
        Choose();
        if (_bannerImage.Picture != null) return;
        Load(() =>
        {
            // Another poster may have been chosen during the download; the frame is shown only on
            // the current one.
            if (_selectFrame.Shown) Choose();
        });
    }

    void Choose() => LoginBannerView.Instance.ResetDisplayObjects(_bannerImage.Picture, _bannerInfo);
}
