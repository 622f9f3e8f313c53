/*
 * Starts the background music of the mission screen and lets MissionView build the list. If the
 * mission data is null, a popup with an error message appears instead and no list is built.
 */
namespace MirelQuorin;

public sealed class MissionSceneManager : SceneManager<MissionSceneManager>
{
    protected override void Begin()
    {
        SoundManager.Instance.PlayCue((int)SoundManager.PlayType.BGM, SoundConstants.CUESHEET_BGM, SoundConstants.BGM_BASE);
        if (ApiCommonDto.userMissionInfo == null)
        {
            CommonLoading.Instance.SystemPopup("通信確認", UserMissionApi.Failure, ApiCommonDto.DataLoadError);
            return;
        }
        ViewType();
        Renew();
    }

    protected override bool ShowsDailyData => true;

    public override void Renew() => MissionView.Instance.Init();
}
