namespace MirelQuorin;

/// <summary>The quests of one Style.</summary>
public sealed class QuestStyleListView : QuestView<QuestStyleListView>
{
    public override void Init() { }

    /// <summary>The quests have come.</summary>
    public void RefreshView() { }

    public void RefreshStamina() { }
}
