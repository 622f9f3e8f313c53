namespace MirelQuorin.Stories.Editor;

/// <summary>The rows of a script: thirty of them, however long it is.</summary>
public sealed class InfiniteScrollScriptPanel : InfiniteScroll
{
    public InfiniteScrollScriptPanel() => instantateItemCount = 30;

    /// <summary>Shows at once what stands in the script now. The list stays where it was scrolled to.</summary>
    public new void Reset()
    {
        Get<ScriptOnUpdateItem>()!.SetMax(ScriptPanelManager.Instance.GetScriptDataList().Count);
        Refresh();
    }
}
