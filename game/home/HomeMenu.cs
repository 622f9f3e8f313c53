/*
 * Opens the profile, shop, items and presents within the home scene, and passes the other menu
 * entries on to CommonView. The On methods of those four views answer taps and go through
 * ClickManager, while the Open methods do the work and are also called by HomeSceneManager to
 * reopen a view without a tap. Profile, shop and items first go through Enter, which records the
 * change of view. The Set methods only show or hide a view, without initialising it or recording
 * anything.
 */
namespace MirelQuorin;

/// <summary>The menu of the home screen and the views that it opens there.</summary>
public sealed class HomeMenu : SingletonComponentFast<HomeMenu>
{
    public ProfileView _ProfileView;
    public ShopView _ShopView;
    public PresentView _PresentView;
    public ItemView _ItemView;

    public void SetProfileView(bool isActive) => _ProfileView.Shown = isActive;
    public void SetShopView(bool isActive) => _ShopView.Shown = isActive;
    public void SetPresentView(bool isActive) => _PresentView.Shown = isActive;
    public void SetItemView(bool isActive) => _ItemView.Shown = isActive;

    /// <summary>
    /// HomeSceneManager asks this before it hides the shop, to decide whether the shop's selection
    /// has to be reset.
    /// </summary>
    public bool IsActiveShopView() => _ShopView.Shown;
    public bool IsActivePresentView() => _PresentView.Shown;
    public bool IsActiveItemView() => _ItemView.Shown;

    public void OnProfile()
    {
        if (ClickManager.TryTap()) OpenProfile();
    }

    public void OnShop()
    {
        if (ClickManager.TryTap()) OpenShop();
    }

    public void OnItem()
    {
        if (ClickManager.TryTap()) OpenItem();
    }

    public void OnPresent()
    {
        if (ClickManager.TryTap()) OpenPresent();
    }

    public void OpenProfile()
    {
        Enter(HomeViewType.PROFILE);
        SetProfileView(true);
        _ProfileView.Init();
    }

    public void OpenShop()
    {
        // Enter comes first, so that the new view is recorded and the menu set before the shop
        // appears and fills itself.
        Enter(HomeViewType.SHOP);
        SetShopView(true);
        _ShopView.Init();
    }

    public void OpenItem()
    {
        Enter(HomeViewType.ITEM);
        SetItemView(true);
        _ItemView.Init();
    }

    /// <summary>The presents open over everything else, and leave header and menus as they are.</summary>
    public void OpenPresent()
    {
        SetPresentView(true);
        _PresentView.Init();
    }

    /// <summary>
    /// The order matters: the first save runs while _homeViewType still names the old view, the
    /// second when it names the new one. MenuSetting comes last, so that it also runs with the new
    /// view set.
    /// </summary>
    static void Enter(HomeViewType view)
    {
        NextSceneManager.Instance.SaveNowView();
        ApiCommonDto._homeViewType = view;
        NextSceneManager.Instance.SaveView();
        CommonView.Instance.MenuSetting();
    }

    /// <summary>
    /// Missions, friends and characters are reached through CommonView and not through Enter, so
    /// _homeViewType isn't changed here.
    /// </summary>
    public void OnMission() => CommonView.Instance.OnScene(Scenes.Mission);
    public void OnFriend() => CommonView.Instance.OnScene(Scenes.Friend);
    public void OnChara() => CommonView.Instance.OnStyle((int)StyleViewType.CHARA_LIST);

    public void OnNews() => CommonView.Instance.OnNews();
    public void OnStyleMenu() => CommonView.Instance.OnStyleMenu();
    public void OnEqMenu() => CommonView.Instance.OnEqMenu();
    public void OnHome() => CommonView.Instance.OnHome();
    public void OnQuest() => CommonView.Instance.OnQuest();
    public void OnParty() => CommonView.Instance.OnParty();
    public void OnGacha() => CommonView.Instance.OnGacha();
    public void OnPvP() => CommonView.Instance.OnPvP();
    public void OnPanelMission() => CommonView.Instance.OnPanelMission();
}
