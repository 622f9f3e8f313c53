namespace MirelQuorin;

/// <summary>The scene of the ranked fights against other players' parties.</summary>
public sealed class PvpSceneManager : SceneManager<PvpSceneManager>
{
    Image _Background;
    public PvpRoyalPanel _PvpRoyalPanel;
    public PvpPartyPanel _PvpPartyPanel;
    PvpRankingPopupPanel _PvpRankingPopupPanel;
    PvpRewardPopupPanel _PvpRewardPopupPanel;

    protected override void Begin()
    {
        CommonView.Instance.MenuSetting();
        // The curtain that opens a rank-up fight needs these sounds before the battle scene has loaded them.
        SoundManager.Instance.RegisterCueSheet(SoundConstants.CUESHEET_BATTLE);
        SoundManager.Instance.PlayCue((int)SoundManager.PlayType.BGM, SoundConstants.CUESHEET_BGM, SoundConstants.BGM_BASE);
        if (ApiCommonDto.userBattle is not { } royale)
        {
            CommonLoading.Instance.SystemPopup("通信確認", UserBattleApi.Failure, ApiCommonDto.DataLoadError);
            return;
        }
        var wall = ContentPath.Picture(FileType.Background, "pvp_bg_top_v" + royale.battle_version, FileConstants.SUB_FOLDER_BATTLE);
        new Manager.HttpTextureManager(this).LoadTexture((int)FileLoadType.LOCAL, wall.Find(), _Background.Object, true, null);
        ViewType();
        CommonView.Instance.OnTutorial("tutorial_popup_pvp");
    }

    public override void ViewType()
    {
        _PvpPartyPanel.Hide();
        _PvpRoyalPanel.Show();
        _PvpRoyalPanel.Init();
    }

    protected override bool ShowsDailyData => true;

    public override void Renew()
    {
        _PvpRoyalPanel.Renew();
        if (_PvpPartyPanel.Shown) _PvpPartyPanel.Renew();
    }

    /// <summary>The back button closes the party of an opponent.</summary>
    public override bool StepBack()
    {
        if (!_PvpPartyPanel.Shown) return false;
        _PvpPartyPanel.Hide();
        return true;
    }

    public void OpenBattleUserPartyPanel(int battleUserIndex)
    {
        _PvpPartyPanel._battleUserListIndex = battleUserIndex;
        _PvpPartyPanel.Show();
        _PvpPartyPanel.Init();
    }

    public void OpenRankingPopupPanel() => UserBattleRankingApi.Instance.PostData();

    /// <summary>Called when the ranking is loaded.</summary>
    public void UserBattleApiCallBack()
    {
        _PvpRankingPopupPanel.Show();
        _PvpRankingPopupPanel.Init();
    }

    public void OpenRewardPopupPanel()
    {
        _PvpRewardPopupPanel.Show();
        _PvpRewardPopupPanel.Init((int)PvpRewardPopupPanel.PANEL_STATE_ID.ROYALRANK_REWARD);
    }

    /// <summary>Called when other opponents are loaded.</summary>
    public void CallbackBattlePlayerApi()
    {
        ShowMirrors();
        _PvpRoyalPanel.UpdatePvpEnemyFrame();
    }

    /// <summary>Called when the party view is closed.</summary>
    public void BackFromPartyView()
    {
        ShowMirrors();
        _PvpRoyalPanel.ShowPartyFrame();
    }

    void ShowMirrors()
    {
        _PvpRoyalPanel.Show();
        _PvpPartyPanel.Hide();
    }
}
