namespace MirelQuorin;

/// <summary>The quests of an event.</summary>
public sealed class QuestEventView : QuestView<QuestEventView>
{
    public override void Init() { }

    /// <summary>The quests have come.</summary>
    public void RefreshView() { }

    public void RefreshStamina() { }
}
