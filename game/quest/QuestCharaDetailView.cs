namespace MirelQuorin;

/// <summary>Somebody from the list of the stages, seen close.</summary>
public sealed class QuestCharaDetailView : QuestView<QuestCharaDetailView>
{
    public override void Init() { }
}
