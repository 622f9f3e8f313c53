using Manager;

namespace MirelQuorin;

/// <summary>The home screen: the player's favourite Mirel on the stage, banners, and badges for what is new.</summary>
public sealed partial class HomeView : SingletonComponentFast<HomeView>, IIntroductionHost
{
    const int SmallBanner = 2, LargeBanner = 3;

    /// <summary>Voice cues for the day, and for the evening and night.</summary>
    const int DayCue = 45, NightCue = 67;

    static readonly string[] tickets =
    [
        CommonConstants.ITEM_GACHA_TICKET_NORMAL_ID, CommonConstants.ITEM_GACHA_TICKET_4STAR_ID,
        CommonConstants.ITEM_GACHA_TICKET_5STAR_ID,
    ];

    HomeStage _Stage;
    Image _HomeBg;
    CommonImage _StyleImage;
    Figure _StyleAnimation;
    Label _StyleName, _VoiceText;
    Image _SmallBanner, _LargeBanner;
    SceneObject _BannerButton;
    SceneObject _FriendNotify, _MissionNotify, _PresentNotify, _PanelMissionNotify, _GachaNotify;
    SceneObject _PvPButton, _PvPButtonOff, _PvPButtonSoon;
    SceneObject _PanelMissionButton, _RecommendButton, _OmikuziButton;
    RecommendView _RecommendView;
    OmikuziView _OmikuziView;

    /// <summary>The background for the introduction of a new Style.</summary>
    SceneObject _CharaBackground;
    public SceneObject CharaBackground => _CharaBackground;

    /// <summary>The area in which a tap makes the Mirel speak.</summary>
    public SceneObject _Touch;

    static UserHomeDto.UserHomeInfo Home => ApiCommonDto.userHomeInfo!;

    public void Init()
    {
        InitDebug();
        ShowWhatIsNew();
        ShowBackground();
        if (Home.user_info.icon_style_id != "0" && Home.style_info is { } style) ShowStyle(style);
        ShowBanner(_SmallBanner, SmallBanner, FileConstants.FILE_OPTION_S);
        ShowBanner(_LargeBanner, LargeBanner, FileConstants.FILE_OPTION_L);
    }

    /// <summary>Shows which features are open, and badges where something is new.</summary>
    public void ShowWhatIsNew()
    {
        _PvPButtonOff.Shown = Home.battle_open_flag == "0";
        _PvPButtonSoon.Shown = Home.battle_open_flag == "1";
        _PvPButton.Shown = Home.battle_open_flag == "2";
        _PanelMissionButton.Shown = Home.panel_open_flag == "1";
        _RecommendButton.Shown = Home.post_open_flag == "1";
        _OmikuziButton.Shown = Home.omikuzi_open_flag == "1";
        _BannerButton.Shown = Home.banner_list?.Exists(banner => banner.banner_type_id == LoginBannerView.ListedType) == true;
        var news = Home.new_info;
        (_FriendNotify.Shown, _MissionNotify.Shown) = (news.friend_flag == "1", news.mission_flag == "1");
        (_PanelMissionNotify.Shown, _PresentNotify.Shown) = (news.panel_mission_flag == "1", news.present_flag == "1");
        UpdateGachaNotify();
    }

    /// <summary>Loads the background as a flat picture, unless it is the one that the stage builds from layers.</summary>
    void ShowBackground()
    {
        _HomeBg.Color = Rgba.White.Fade(0);
        if (Home.home_bg == _Stage.Source) return;
        var path = ContentPath.Picture(FileType.Background, Home.home_bg, "home").Find();
        new HttpTextureManager(this).LoadTexture((int)FileLoadType.LOCAL, path, _HomeBg.Object, true, null);
    }

    public void UpdateGachaNotify() =>
        _GachaNotify.Shown = ApiCommonDto.userItemList?.Exists(item => tickets.Contains(item.item_id) && item.item_count >= 1) == true;

    public void UpdatePresentNotify(bool isPresent)
    {
        Home.new_info.present_flag = isPresent ? "1" : "0";
        _PresentNotify.Shown = isPresent;
    }

    public void UpdatePanelMissionNotify(bool isPanelMissionBadgeEnable)
    {
        Home.new_info.panel_mission_flag = isPanelMissionBadgeEnable ? "1" : "0";
        _PanelMissionNotify.Shown = isPanelMissionBadgeEnable;
    }

    void ShowStyle(StyleEntity.StyleInfo style)
    {
        _StyleImage.SetImage((int)FileType.Unit, style.image_id, style.chara_id, FileConstants.FILE_OPTION_M, true);
        // The still picture is shown until the animated figure is loaded.
        _StyleAnimation.Load(style.image_id, style.chara_id, done => _StyleImage.Shown = !done);
        _StyleName.Text = $"{style.chara_name}/{style.style_name}";
        if (Home.voice_list is { Count: > 0 } lines) ShowVoiceText(lines[GameRandom.Any.Next(lines.Count)].voice_text);
    }

    void ShowVoiceText(string text)
    {
        _VoiceText.Text = text;
        _VoiceText.Show();
        _VoiceText.Object.Play("say");
    }

    /// <summary>Called when the Mirel is tapped.</summary>
    public void OnVoice()
    {
        var sheet = SoundConstants.CUESHEET_UNIT + Home.user_info.icon_image_id;
        if (Home.voice_list is { Count: > 0 } lines)
        {
            var line = lines[GameRandom.Any.Next(lines.Count)];
            ShowVoiceText(line.voice_text);
            SoundManager.Instance.PlayCue((int)SoundManager.PlayType.VOICE, sheet, line.cue_id);
        }
        else SoundManager.Instance.PlayCue((int)SoundManager.PlayType.VOICE, sheet, CueAt(DateTime.Now));
        _StyleAnimation.PlayVictory();
    }

    public static int CueAt(DateTime time) => time.Hour * 100 + time.Minute is > 600 and < 1800 ? DayCue : NightCue;

    /// <summary>Shows the banner's picture from the server, or the default one if there is none. Nothing is shown until it is loaded.</summary>
    void ShowBanner(Image image, int type, string option)
    {
        var banners = Home.banner_list?.FindAll(banner => banner.banner_type_id == type) ?? [];
        image.Color = Rgba.White.Fade(banners.Count == 0 ? 1 : 0);
        foreach (var banner in banners)
        {
            var address = ContentPath.Picture(FileType.HomeBanner, banner.banner_id + option).FindOnHost();
            new HttpTextureManager(this).LoadTexture((int)FileLoadType.DOWNLOAD, address, image.Object, true, done =>
            {
                if (!done) image.Color = Rgba.White;
            });
        }
    }

    public void OnBanner(int bannerTypeId)
    {
        if (Home.banner_list?.Find(banner => banner.banner_type_id == bannerTypeId) is not { } banner) return;
        SoundManager.Tap();
        CommonLink.Instance.LinkButton(banner.link_type_id, banner.load_url);
    }

    public void OnBannerView()
    {
        SoundManager.Tap();
        // Otherwise the news would open again when the posters are closed.
        Home.new_info.news_flag = "0";
        HomeSceneManager.Instance.OnBannerView();
    }

    public void OnRecommend()
    {
        if (ClickManager.TryTap()) UserCharaRecommendApi.Instance.PostData();
    }

    public void OnRecommendView()
    {
        _RecommendView.Show();
        _RecommendView.Init();
    }

    public void OnOmikuzi()
    {
        if (ClickManager.TryTap()) UserOmikuziApi.Instance.PostData();
    }

    public void OnOmikuziView()
    {
        _OmikuziView.Show();
        _OmikuziView.Init();
    }

    public void OnDungeon() => CommonView.Instance.OnScene(Scenes.Dungeon);
}
