/*
 * Shows an event's title with one icon per reward, and closes itself again when Init is handed no
 * list.
 */
namespace MirelQuorin;

/// <summary>The rewards for completing an event.</summary>
public sealed class QuestEventRewardPanel : SingletonComponentFast<QuestEventRewardPanel>
{
    Label _TitleText;
    SceneObject _Contents;
    Template _IconPanel;

    public void Init(string title, List<RewardEntity.RewardInfo>? rewardList)
    {
        _TitleText.Text = title;
        _IconPanel.Fill(rewardList, (RewardIcon cell, RewardEntity.RewardInfo reward) => cell.Init(reward), _Contents);
        // Only null closes the panel; an empty list leaves it open under its title.
        if (rewardList != null) return;
        Log.Info("受け取りリストない");
        Hide();
    }

    public void OnCloseButton()
    {
        SoundManager.Tap();
        Hide();
    }
}
