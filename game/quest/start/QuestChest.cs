namespace MirelQuorin;

/// <summary>A chest on the gauge of a chapter: it opens at so many aims.</summary>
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
