/*
 * Fills one ticket from the data of a mission and passes taps on its buttons on. The mission's
 * status decides the look of the ticket and which button is shown. The ticket keeps its mission,
 * so that MissionView can request the reward and later find the tickets whose stubs it has to tear
 * off.
 */
namespace MirelQuorin;

/// <summary>A mission, shown as a ticket with a stub.</summary>
public sealed class MissionPanel : Component
{
    /// <summary>How long the animation of a falling stub takes, in seconds.</summary>
    public const float TearSeconds = .3f;

    Label _MissionNameText, _RewardNameText, _MissionCountText, _LimitDateText;
    Gauge _MissionCountSliderFill;
    SceneObject _CompleteImage, _ReceiveButton, _AlreadyReceivedButton;
    CommonImage _MissionIcon;
    UserMissionDto.MissionInfo _data;

    public void Init(UserMissionDto.MissionInfo mission)
    {
        _data = mission;
        var status = (MissionStatus)mission.mission_status;
        Object.State = status switch { MissionStatus.RECEIVE => "ready", MissionStatus.RECEIVED => "taken", _ => "" };
        _MissionIcon.SetImage(mission.reward_type_id, mission.reward_id, FileConstants.FILE_OPTION_SS, true);
        (_MissionNameText.Text, _RewardNameText.Text, _LimitDateText.Text) = (mission.mission_name, mission.reward_name, mission.limit_date);
        _MissionCountText.Text = $"{mission.mission_count:#,0} / {mission.complete_count:#,0}";
        var (count, goal) = (mission.mission_count, mission.complete_count);
        // The cast avoids an integer division: 3 of 10 gives 0.3, not 0. A goal of 0 leaves the
        // gauge empty instead of dividing by zero.
        _MissionCountSliderFill.Fill = goal > 0 && count >= 0 && count <= goal ? (float)count / goal : 0;
        _CompleteImage.Shown = status == MissionStatus.RECEIVED && goal > 0 && count == goal;
        _ReceiveButton.Shown = status == MissionStatus.RECEIVE;
        _AlreadyReceivedButton.Shown = status == MissionStatus.RECEIVED;
    }

    public void OnReceiveButton()
    {
        // The tap is checked here, because GetMissionReward sends its request without a check of
        // its own.
        if (ClickManager.TryTap()) MissionView.Instance.GetMissionReward(_data);
    }

    public bool IsOneOf(List<string> missionIds) => missionIds.Contains(_data.mission_id);

    /// <summary>
    /// Only starts the animation. MissionView waits TearSeconds longer before it rebuilds the list.
    /// </summary>
    public void TearOff(float delay) => After(delay, () => Object.Play("tear"));

    public void OnChallengeButton() => CommonLink.Instance.LinkButton(_data.link_type_id, _data.load_url);
}
