namespace MirelQuorin;

/// <summary>Ranked fights against other troupes, who look out of their dressing-room mirrors.</summary>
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
        // The curtain of a fight for the next rank sounds before that fight has begun.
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

    protected override bool TellsOfToday => true;

    public override void Renew()
    {
        _PvpRoyalPanel.Renew();
        if (_PvpPartyPanel.Shown) _PvpPartyPanel.Renew();
    }

    /// <summary>From an opponent's party the way back leads to the mirrors.</summary>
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

    /// <summary>The ranking has come.</summary>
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

    /// <summary>Other opponents have come.</summary>
    public void CallbackBattlePlayerApi()
    {
        ShowMirrors();
        _PvpRoyalPanel.UpdatePvpEnemyFrame();
    }

    /// <summary>The player has looked at the parties.</summary>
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
