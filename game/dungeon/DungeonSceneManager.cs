/*
 * Decides which view of the dungeon scene is visible, based on play_flag in the server's answer.
 * Begin calls LoadInit if that answer exists and otherwise shows an error popup. LoadInit switches
 * between selection and climb and initialises the one needed, with a walking animation when a
 * climb begins from the visible selection. Renew repeats this unless a climb is already on screen,
 * and the shop opens over either view.
 */
namespace MirelQuorin;

/// <summary>The scene of the dungeon dezaの深い森: the choice of a painting, or the current climb.</summary>
public sealed class DungeonSceneManager : SceneManager<DungeonSceneManager>
{
    DungeonSelectView _DungeonSelectView;
    DungeonQuestView _DungeonQuestView;
    DungeonFrame _DungeonFrame;
    ShopView _ShopView;

    /// <summary>The number of help pages whose download has ended.</summary>
    int _finishCount;

    static UserQuestDto.UserDungeonInfo Info => ApiCommonDto.userDungeonInfo!;

    public static string HelpPage(int page) => $"tutorial_popup_dungeon_{page}";

    protected override void Begin()
    {
        SoundManager.Instance.PlayCue(1, SoundConstants.CUESHEET_BGM, SoundConstants.BGM_QUEST);
        if (ApiCommonDto.userDungeonInfo != null) LoadInit();
        else CommonLoading.Instance.SystemPopup("通信確認", UserQuestDungeonApi.Failure, ApiCommonDto.DataLoadError);
    }

    /// <summary>Shows the current state from the server's answer.</summary>
    public void LoadInit()
    {
        var climbing = Info.play_flag != "0";
        ApiCommonDto._dungeonViewType = climbing ? DungeonViewType.DUNGEON_QUEST : DungeonViewType.DUNGEON_SELECT;
        // Must be read before the next statement changes what is shown. The selection then stays
        // visible beside the climb, because its paintings are needed for the animation.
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

    /// <summary>Opens the help on the first visit, after all of its pages are downloaded.</summary>
    void FetchHelp()
    {
        if (Settings.Player.Get(PrefsConstants.DUNGEON_HELP, 0) != 0) return;
        // Saved before the downloads start, so the help opens by itself at most once, even if a
        // download fails or there are no pages.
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
        // The result is ignored: a failed page counts too, so it can't leave the loading screen
        // open. With three pages, the third call opens the help.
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

    /// <summary>A climb isn't interrupted by a new day.</summary>
    protected override bool ShowsDailyData => ApiCommonDto._dungeonViewType == DungeonViewType.DUNGEON_SELECT;

    public override void Renew()
    {
        // A climb only changes through its own fights.
        if (_DungeonQuestView.Shown && Info.play_flag != "0") _DungeonFrame.Init();
        else LoadInit();
    }
}
