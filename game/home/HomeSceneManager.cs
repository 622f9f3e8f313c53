namespace MirelQuorin;

/// <summary>The home scene, from which all others are reached. On the first visit of a day it shows the login bonus, posters and news first.</summary>
public sealed class HomeSceneManager : SceneManager<HomeSceneManager>
{
    /// <summary>Sound sheets of other scenes, which are unloaded here.</summary>
    static readonly string[] sheetsToUnload =
    [
        SoundConstants.CUESHEET_BGM_GACHA, SoundConstants.CUESHEET_GACHA, SoundConstants.CUESHEET_BATTLE,
        SoundConstants.CUESHEET_BGM_BATTLE_CLEAR,
        .. Enumerable.Range(1, 5).Select(number => $"{SoundConstants.CUESHEET_BGM_BATTLE}{number:00}"),
    ];

    public HomeView _HomeView;
    public LoginBonusView _LoginBonusView;
    public LoginBannerView _BannerListView;
    public PanelMissionView _PanelMissionView;

    /// <summary>Whether login bonus, posters or news are still open.</summary>
    public static bool IsShowingLoginViews =>
        Exists && (Instance._LoginBonusView.Shown || Instance._BannerListView.Shown || NewsView.Exists && NewsView.Instance.Shown);

    protected override void Begin()
    {
        var sound = SoundManager.Instance;
        sound.RegisterCueSheet(SoundConstants.CUESHEET_STYLE_EQ);
        foreach (var sheet in sheetsToUnload) sound.RemoveCueSheet(sheet);
        sound.PlayCue((int)SoundManager.PlayType.BGM, SoundConstants.CUESHEET_BGM, SoundConstants.BGM_BASE);
        if (ApiCommonDto.userHomeInfo is not { } home)
        {
            CommonLoading.Instance.SystemPopup("通信確認", UserHomeApi.Failure, ApiCommonDto.DataLoadError);
            return;
        }
        sound.RegisterCueSheet(SoundConstants.CUESHEET_UNIT + home.user_info.icon_image_id);
        CommonView.Instance.MenuSetting();
        if (!OpenLoginBonus()) SetHomeInfo();
    }

    /// <summary>Opens the login bonus on the first visit of a day. Returns false if there is none.</summary>
    bool OpenLoginBonus()
    {
        if (ApiCommonDto.userHomeInfo?.login_bonus_list is not { Count: > 0 }) return false;
        _LoginBonusView.Show();
        _LoginBonusView.Init();
        return true;
    }

    /// <summary>The home screen is reloaded after midnight, but only while nothing covers it.</summary>
    protected override bool ShowsDailyData => SceneObject.HitTest(_HomeView._Touch.Middle) == _HomeView._Touch;

    /// <summary>Updates what has changed. The character on the screen isn't interrupted.</summary>
    public override void Renew()
    {
        if (OpenLoginBonus()) return;
        _HomeView.ShowWhatIsNew();
        if (HomeMenu.Instance._ProfileView.Shown) HomeMenu.Instance._ProfileView.Init();
        if (HomeMenu.Instance._ItemView.Shown) HomeMenu.Instance._ItemView.Renew();
    }

    public void SetHomeInfo()
    {
        if (ApiCommonDto.userHomeInfo?.new_info.banner_flag == "1") OnBannerView();
        _HomeView.Show();
        _HomeView.Init();
        Reopen();
    }

    /// <summary>Opens the view that another scene asked for, or that was open when the player left.</summary>
    static void Reopen()
    {
        var view = ApiCommonDto._homeViewType;
        ApiCommonDto._homeViewType = HomeViewType.HOME;
        var menu = HomeMenu.Instance;
        if (view == HomeViewType.SHOP) menu.OpenShop();
        else if (view == HomeViewType.ITEM) menu.OpenItem();
        else if (view == HomeViewType.PROFILE) menu.OpenProfile();
    }

    public void OnBannerView() => _BannerListView.Init();

    public void ShowNewsOnLogin()
    {
        if (ApiCommonDto.userHomeInfo?.new_info?.news_flag == "1") CommonView.Instance.ShowNews();
    }

    /// <summary>Shows the view that the back button returned to.</summary>
    public override void ViewType()
    {
        var view = ApiCommonDto._homeViewType;
        var menu = HomeMenu.Instance;
        if (view == HomeViewType.HOME && menu.IsActiveShopView()) menu._ShopView.ResetSelection();
        menu.SetShopView(false);
        menu.SetPresentView(false);
        menu.SetItemView(view == HomeViewType.ITEM);
        menu.SetProfileView(view == HomeViewType.PROFILE);
        if (!Possessions.IsCurrent(ApiCommonDto.userHomeInfo)) MarkOutdated();
        if (view == HomeViewType.SHOP)
        {
            ApiCommonDto._homeViewType = HomeViewType.HOME;
            menu.OpenShop();
            return;
        }
        CommonView.Instance.MenuSetting();
    }

    /// <summary>Goes back to the title screen, so that the files are checked again at the next start.</summary>
    public void OnUpdateFile()
    {
        SoundManager.Tap();
        NextSceneManager.Go(Scenes.Start);
    }

    public void ShowPanelMission()
    {
        _PanelMissionView.Show();
        _PanelMissionView.Init();
    }
}
