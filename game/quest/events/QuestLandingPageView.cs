namespace MirelQuorin;

/// <summary>The first page of an event.</summary>
public sealed class QuestLandingPageView : QuestView<QuestLandingPageView>
{
    public override void Init() { }
}
