namespace MirelQuorin;

/// <summary>How players of an event stand, and what the places bring.</summary>
public sealed class QuestEventRankingPopupPanel : SingletonComponentFast<QuestEventRankingPopupPanel>
{
    public void Init(int panelID, string questGroupId) { }

    /// <summary>The ranking has come.</summary>
    public void UpdateDisplay() { }
}
