/*
 * Binds the rows of the infinite list to the commands of the script, and hides rows whose index
 * lies outside it.
 */
namespace MirelQuorin.Stories.Editor;

/// <summary>Fills the rows of a script with its commands.</summary>
public sealed class ScriptOnUpdateItem : Component, IInfiniteScrollSetup
{
    int max;
    bool stands;

    public void SetMax(int count)
    {
        max = count;
        // Before the rows are set up the count is only stored; OnPostSetupItems then passes it on.
        if (stands) Get<InfiniteScroll>()!.SetRows(max);
    }

    public void OnPostSetupItems()
    {
        if (!stands) Get<InfiniteScroll>()!.onUpdateItem += OnUpdateItem;
        stands = true;
        SetMax(max);
    }

    public void OnUpdateItem(int itemCount, SceneObject obj)
    {
        obj.Shown = itemCount >= 0 && itemCount < max;
        if (obj.Shown) obj.Find<ScriptDataPanel>()!.Init(itemCount, ScriptPanelManager.Instance.GetScriptDataList()[itemCount]);
    }
}
