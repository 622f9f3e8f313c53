/*
 * Requests the mission card, stores it, adjusts the notices on the home view, and then shows the
 * panel and initialises it. An error hides the panel again.
 */
namespace MirelQuorin;

/// <summary>Requests the mission card, with what was completed since the last visit.</summary>
public sealed class UserPanelMissionApi : Endpoint<UserPanelMissionApi, UserMissionDto.UserPanelMissionInfo>
{
    protected override string ApiName => ApiConstants.API_USER_MISSION_PANEL;
    protected override string ActionName => "";

    public void PostData() => Post();

    protected override void OnAnswer(UserMissionDto.UserPanelMissionInfo record)
    {
        ApiCommonDto.userPanelMissionInfo = record;
        // One newly cleared cell is enough to switch the present notice on and the panel notice
        // off. A missing list gives null, which isn't true, so the notices stay as they are.
        if (record.mission_list?.Exists(cell => cell.status == PanelMissionView.NewlyCleared) == true)
        {
            HomeView.Instance.UpdatePresentNotify(true);
            HomeView.Instance.UpdatePanelMissionNotify(false);
        }
        PanelMissionView.Instance.Show();
        PanelMissionView.Instance.InitApiCallback();
    }

    protected override void AfterError()
    {
        PanelMissionView.Instance.Hide();
        SceneLoadManager.ApiToLoadScene(false);
    }
}
