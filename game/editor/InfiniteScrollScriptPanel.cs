namespace MirelQuorin.Stories.Editor;

/// <summary>The list of commands. It has thirty rows, however long the script is.</summary>
public sealed class InfiniteScrollScriptPanel : InfiniteScroll
{
    public InfiniteScrollScriptPanel() => instantateItemCount = 30;

    /// <summary>Updates the rows at once. The list keeps its scroll position.</summary>
    public new void Reset()
    {
        Get<ScriptOnUpdateItem>()!.SetMax(ScriptPanelManager.Instance.GetScriptDataList().Count);
        Refresh();
    }
}
