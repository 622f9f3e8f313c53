namespace MirelQuorin;

/// <summary>The exchange, without leaving the event.</summary>
public sealed class QuestShopView : QuestView<QuestShopView>
{
    public override void Init() { }
}
