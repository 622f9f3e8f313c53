namespace MirelQuorin;

/// <summary>Home, from where everything is reached.</summary>
public sealed class HomeSceneManager : SceneManager<HomeSceneManager>
{
    HomeView _HomeView;
    PanelMissionView _PanelMissionView;

    protected override void Begin()
    {
        SoundManager.Instance.PlayCue((int)SoundManager.PlayType.BGM, SoundConstants.CUESHEET_BGM, SoundConstants.BGM_BASE);
        if (ApiCommonDto.userHomeInfo is not { } home)
        {
            CommonLoading.Instance.SystemPopup("通信確認", UserHomeApi.Failure, () => NextSceneManager.Go("SCENE_START"));
            return;
        }
        CommonView.Instance.MenuSetting();
        CommonView.Instance.SetHeader(home.user_info);
        _HomeView.Init(home);
    }

    public void ShowPanelMission()
    {
        _PanelMissionView.Show();
        _PanelMissionView.Init();
    }
}
