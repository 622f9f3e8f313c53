namespace MirelQuorin;

/// <summary>dezaの深い森: its paintings, or the climb that is under way.</summary>
public sealed class DungeonSceneManager : SceneManager<DungeonSceneManager>
{
    DungeonSelectView _DungeonSelectView;
    DungeonQuestView _DungeonQuestView;
    DungeonFrame _DungeonFrame;
    ShopView _ShopView;

    /// <summary>Pages of the help that have been dealt with.</summary>
    int _finishCount;

    static UserQuestDto.UserDungeonInfo Info => ApiCommonDto.userDungeonInfo!;

    public static string HelpPage(int page) => $"tutorial_popup_dungeon_{page}";

    protected override void Begin()
    {
        SoundManager.Instance.PlayCue(1, SoundConstants.CUESHEET_BGM, SoundConstants.BGM_QUEST);
        if (ApiCommonDto.userDungeonInfo != null) LoadInit();
        else CommonLoading.Instance.SystemPopup("通信確認", UserQuestDungeonApi.Failure, ApiCommonDto.DataLoadError);
    }

    /// <summary>The server has told how things stand.</summary>
    public void LoadInit()
    {
        var climbing = Info.play_flag != "0";
        ApiCommonDto._dungeonViewType = climbing ? DungeonViewType.DUNGEON_QUEST : DungeonViewType.DUNGEON_SELECT;
        var walksIn = climbing && _DungeonSelectView.Shown;
        (_DungeonSelectView.Shown, _DungeonQuestView.Shown) = (!climbing || walksIn, climbing);
        if (climbing) _DungeonQuestView.Init();
        else
        {
            _DungeonSelectView.Init();
            FetchHelp();
        }
        if (walksIn)
        {
            _DungeonSelectView.WalkInto(Info.quest_group_id);
            _DungeonQuestView.Object.Play("walkIn");
        }
        _DungeonFrame.Init();
        CommonView.Instance.MenuSetting();
    }

    /// <summary>On the first visit the help opens by itself, once all of its pages are here.</summary>
    void FetchHelp()
    {
        if (Settings.Player.Get(PrefsConstants.DUNGEON_HELP, 0) != 0) return;
        Settings.Player.Set(PrefsConstants.DUNGEON_HELP, 1);
        Settings.Player.Save();
        if (Info.popup_count < 1) return;
        CommonLoading.Instance.SetLoadingActive(true, true);
        for (var page = 0; page < Info.popup_count; page++)
        {
            var path = ContentPath.Picture(FileType.CpBanner, HelpPage(page)).Find();
            new Manager.HttpTextureManager(this).UrlDownload((int)FileLoadType.DOWNLOAD_TEXTURE, path, "", CallBackDownload);
        }
    }

    public void CallBackDownload(bool result)
    {
        if (++_finishCount != Info.popup_count) return;
        CommonLoading.Instance.SetLoadingActive(false, true);
        _DungeonSelectView.OnDungeonInfoView();
    }

    public void OnShopOpen()
    {
        NextSceneManager.Instance.SaveNowView();
        ApiCommonDto._dungeonViewType = DungeonViewType.SHOP;
        NextSceneManager.Instance.SaveView();
        _ShopView.Show();
        _ShopView.Init(Info.item_id);
    }

    public void OnShopClose()
    {
        _DungeonFrame.UpdateItem();
        _ShopView.Hide();
    }

    public override void ViewType() => OnShopClose();

    /// <summary>On the way up a day has no end.</summary>
    protected override bool TellsOfToday => ApiCommonDto._dungeonViewType == DungeonViewType.DUNGEON_SELECT;

    public override void Renew()
    {
        // A climb changes only by climbing.
        if (_DungeonQuestView.Shown && Info.play_flag != "0") _DungeonFrame.Init();
        else LoadInit();
    }
}
