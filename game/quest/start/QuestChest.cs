namespace MirelQuorin;

/// <summary>A chest on the gauge of a chapter. It opens when enough missions in the chapter's fights are completed.</summary>
public sealed class QuestChest : Component
{
    SceneObject _Close, _Open;
    Label _ClearCount;

    public void Init(int points, bool open)
    {
        (_Open.Shown, _Close.Shown) = (open, !open);
        _ClearCount.Text = $"{points}";
    }
}
