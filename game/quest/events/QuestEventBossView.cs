namespace MirelQuorin;

/// <summary>Calling the boss of an event.</summary>
public sealed class QuestEventBossView : QuestView<QuestEventBossView>
{
    public override void Init() { }

    /// <summary>The events have come.</summary>
    public void InitQuestInfo() { }

    /// <summary>The quests have come.</summary>
    public void RefreshView() { }
}
