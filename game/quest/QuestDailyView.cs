namespace MirelQuorin;

/// <summary>The seven doors, and the quests behind one of them.</summary>
public sealed class QuestDailyView : QuestView<QuestDailyView>
{
    public override void Init() { }

    /// <summary>The quests of the door have come.</summary>
    public void OpenQuestList() { }

    /// <summary>The doors were asked for again.</summary>
    public void RefreshViewBack() { }

    /// <summary>A key has opened the door.</summary>
    public void OnQuestUnclok() { }

    public void RefreshStamina() { }
}
