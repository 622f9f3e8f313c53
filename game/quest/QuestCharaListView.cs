namespace MirelQuorin;

/// <summary>Whose stages are to be played.</summary>
public sealed class QuestCharaListView : QuestView<QuestCharaListView>
{
    public override void Init() { }
}
