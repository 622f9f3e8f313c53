namespace MirelQuorin;

/// <summary>What one level of closeness unlocks. It looks different for Styles that have a story of their own.</summary>
public sealed class StyleVoiceStoryItem : Component
{
    SceneObject _Lock;
    SceneObject? _HighItem, _LowItem, _HighLockDesc, _LowLockDesc;

    public void Init(bool isLock, bool isHigh)
    {
        _Lock.Shown = isLock;
        Object.State = isLock ? "closed" : "";
        if (isLock)
        {
            _HighLockDesc.Show(isHigh);
            _LowLockDesc.Show(!isHigh);
        }
        foreach (var button in Object.FindAll<Button>()) button.Enabled = !isLock;
        _HighItem.Show(isHigh);
        _LowItem.Show(!isHigh);
    }

    public void OnButtonStyle() { }
}
