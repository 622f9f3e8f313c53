namespace MirelQuorin;

/// <summary>What kind of quest it is to be: a little theatre for each.</summary>
public sealed class QuestTypeSelectView : QuestView<QuestTypeSelectView>
{
    public override void Init() { }

    /// <summary>The kinds have come.</summary>
    public void QuestEventApiResult() => QuestSceneManager.Instance.ResetDoInitView();
}
