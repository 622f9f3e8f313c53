namespace MirelQuorin;

// Where the menus lead.
public sealed partial class CommonView
{
    SceneObject _SettingMenuView, _StyleMenuView, _EqMenuView, _SerialButton, _UpdateButton;

    /// <summary>While the player learns to summon, nothing leads away from it.</summary>
    static bool LearnsToSummon => ApiCommonDto.userGachaInfo?.user_info?.tutorial_flag == "0";

    /// <summary>A tap that may act, with its sound. The menu that it came from has done its work.</summary>
    bool Tapped()
    {
        if (!ClickManager.Tapped()) return false;
        _SettingMenuView.Hide();
        _StyleMenuView.Hide();
        _EqMenuView.Hide();
        return true;
    }

    /// <summary>What was chosen lies right below the parties: it is enough to close them, and no step is left behind.</summary>
    /// <param name="view">One of its views, where it has several to choose from.</param>
    bool LiesBelow(string scene, int? view = null)
    {
        if (!IsPartyOpen || Stage.SceneName != scene || view != null && Scenes.Of(scene).View() != view) return false;
        CloseParty();
        return true;
    }

    /// <summary>Goes to a scene, from which the back button returns to this view.</summary>
    public void OnScene(string scene)
    {
        if (!Tapped() || LiesBelow(scene)) return;
        NextSceneManager.Instance.SaveNowView();
        NextSceneManager.Go(scene);
    }

    public void OnHome()
    {
        ApiCommonDto._itemIds = null;
        if (LearnsToSummon || !Tapped()) return;
        ApiCommonDto._homeViewType = HomeViewType.HOME;
        NextSceneManager.Go(Scenes.Home);
    }

    public void OnQuest() => OnQuest((int)QuestViewType.QUEST_TYPE_SELECT);

    public void OnQuest(int questViewType)
    {
        if (!Tapped() || LiesBelow(Scenes.Quest, questViewType)) return;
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
        if (!Tapped() || LiesBelow(Scenes.Style, styleViewType)) return;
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
        if (!Tapped() || LiesBelow(Scenes.Equipment, eqViewType)) return;
        NextSceneManager.Instance.SaveNowView();
        ApiCommonDto._eqViewType = (EqViewType)eqViewType;
        NextSceneManager.Go(Scenes.Equipment);
    }

    /// <summary>The event that a link names. Its pictures come first. The way back leads to the other quests, and then to this view.</summary>
    public void OnQuestEventFromLink()
    {
        if (!Tapped()) return;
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

    /// <summary>The exchange shop is a view of home.</summary>
    public void OnExchange()
    {
        if (!Tapped()) return;
        ApiCommonDto._homeViewType = HomeViewType.SHOP;
        NextSceneManager.Go(Scenes.Home);
    }

    public void OnProfile()
    {
        if (Stage.SceneName == Scenes.Home && HomeMenu.Exists) HomeMenu.Instance.OnProfile();
    }

    public void OnBack()
    {
        if (!LearnsToSummon && Tapped()) BackScene();
    }

    public void OnSettingMenu()
    {
        if (LearnsToSummon) return;
        SoundManager.Tap();
        _SettingMenuView.Show();
    }

    public void OnCloseSettingMenu() => _SettingMenuView.Hide();

    public void OnTitle()
    {
        if (Tapped()) NextSceneManager.Go(Scenes.Start);
    }
}
