namespace MirelQuorin;

/// <summary>The chapters of the main story on the map of the land, in two difficulties.</summary>
public sealed class QuestMapView : QuestView<QuestMapView>
{
    public override void Init() { }
}
