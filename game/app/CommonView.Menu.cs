namespace MirelQuorin;

// What the buttons of the menus do.
public sealed partial class CommonView
{
    SceneObject _SettingMenuView, _StyleMenuView, _EqMenuView, _SerialButton, _UpdateButton;

    /// <summary>Whether the player is in the summoning step of the tutorial, which can't be left.</summary>
    static bool IsSummonTutorial => ApiCommonDto.userGachaInfo?.user_info?.tutorial_flag == "0";

    /// <summary>Returns whether the tap is accepted. If so, plays its sound and closes the menus.</summary>
    bool TryTap()
    {
        if (!ClickManager.TryTap()) return false;
        _SettingMenuView.Hide();
        _StyleMenuView.Hide();
        _EqMenuView.Hide();
        return true;
    }

    /// <summary>Closes the party screen if the chosen view is directly below it. Returns whether the player is there then.</summary>
    /// <param name="view">The chosen view, if the scene has several.</param>
    bool CloseCoveringParty(string scene, int? view = null)
    {
        if (!IsPartyOpen || Stage.SceneName != scene || view != null && Scenes.Of(scene).View() != view) return false;
        CloseParty();
        // News cover the view, and their links may name something else in it, such as another draw.
        return !_NewsView.Shown;
    }

    /// <summary>Opens a scene. Its back button returns to the current view.</summary>
    public void OnScene(string scene)
    {
        if (!TryTap() || CloseCoveringParty(scene)) return;
        NextSceneManager.Instance.SaveNowView();
        NextSceneManager.Go(scene);
    }

    public void OnHome()
    {
        ApiCommonDto._itemIds = null;
        if (IsSummonTutorial || !TryTap()) return;
        ApiCommonDto._homeViewType = HomeViewType.HOME;
        NextSceneManager.Go(Scenes.Home);
    }

    public void OnQuest() => OnQuest((int)QuestViewType.QUEST_TYPE_SELECT);

    public void OnQuest(int questViewType)
    {
        if (!TryTap() || CloseCoveringParty(Scenes.Quest, questViewType)) return;
        NextSceneManager.Instance.SaveNowView();
        ApiCommonDto._questViewType = (QuestViewType)questViewType;
        NextSceneManager.Go(Scenes.Quest);
    }

    public void OnStyleMenu()
    {
        SoundManager.Tap();
        _SettingMenuView.Hide();
        _StyleMenuView.Show();
    }

    public void OnStyle(int styleViewType)
    {
        if (!TryTap() || CloseCoveringParty(Scenes.Style, styleViewType)) return;
        NextSceneManager.Instance.SaveNowView();
        ApiCommonDto._styleViewType = (StyleViewType)styleViewType;
        NextSceneManager.Go(Scenes.Style);
    }

    public void OnEqMenu()
    {
        SoundManager.Tap();
        _SettingMenuView.Hide();
        _EqMenuView.Show();
    }

    public void OnEquipment(int eqViewType)
    {
        if (!TryTap() || CloseCoveringParty(Scenes.Equipment, eqViewType)) return;
        NextSceneManager.Instance.SaveNowView();
        ApiCommonDto._eqViewType = (EqViewType)eqViewType;
        NextSceneManager.Go(Scenes.Equipment);
    }

    /// <summary>
    /// Opens the event that a link names, after downloading its pictures. The way back leads to the other quests, and then to the current view.
    /// </summary>
    public void OnQuestEventFromLink()
    {
        if (!TryTap()) return;
        var ways = NextSceneManager.Instance;
        ways.SaveNowView();
        ways.SaveView();
        ways.SaveNowView(Scenes.Quest, (int)QuestViewType.QUEST_TYPE_SELECT);
        ways.SaveView();
        ApiCommonDto._questViewType = QuestViewType.LANDING_PAGE;
        CommonLoading.Instance.SetLoadingActive(true, true);
        var pictures = ContentPath.Archive(
            FileType.Animation, ApiCommonDto._questGroupId + FileConstants.FILE_OPTION_QUEST, FileConstants.SUB_FOLDER_QUEST);
        Archives.Open(this, pictures, archive =>
        {
            if (archive == null) ApiCommonDto._questViewType = QuestViewType.QUEST_TYPE_SELECT;
            NextSceneManager.Go(Scenes.Quest);
        });
    }

    public void OnGacha() => OnScene(Scenes.Gacha);
    public void OnPvP() => OnScene(Scenes.Royale);

    /// <summary>Opens the exchange shop, which is a view of home.</summary>
    public void OnExchange()
    {
        if (!TryTap()) return;
        ApiCommonDto._homeViewType = HomeViewType.SHOP;
        NextSceneManager.Go(Scenes.Home);
    }

    public void OnProfile()
    {
        if (Stage.SceneName == Scenes.Home && HomeMenu.Exists) HomeMenu.Instance.OnProfile();
    }

    public void OnBack()
    {
        if (!IsSummonTutorial && TryTap()) BackScene();
    }

    public void OnSettingMenu()
    {
        if (IsSummonTutorial) return;
        SoundManager.Tap();
        _SettingMenuView.Show();
    }

    public void OnCloseSettingMenu() => _SettingMenuView.Hide();

    public void OnTitle()
    {
        if (TryTap()) NextSceneManager.Go(Scenes.Start);
    }
}
