namespace MirelQuorin.Stories.Editor;

/// <summary>The script that is being written: its commands in the order in which they are played, and the list that shows them.</summary>
public sealed class ScriptPanelManager : SingletonComponentFast<ScriptPanelManager>
{
    Scroll _scrollViewObject;
    InfiniteScrollScriptPanel _scriptPanelInfiniteScroll;
    SceneObject _EmptyText;

    /// <summary>It outlives the scene, which is built anew whenever somebody changes a screen.</summary>
    static readonly List<ScriptBaseData> _scriptDataList = [];

    /// <summary>The file of which this script is only a part, since the rest couldn't be read: it isn't to be replaced by it.</summary>
    internal static string? Torso { get; set; }

    /// <summary>Another number whenever another script or another order stands here.</summary>
    internal int Version { get; private set; }

    protected override void OnStart()
    {
        (_scrollViewObject.Elasticity, _scrollViewObject.Deceleration, _scrollViewObject.Sensitivity) = (.2f, .135f, 2);
        ResetList();
    }

    public List<ScriptBaseData> GetScriptDataList() => _scriptDataList;

    public void SetScriptDataListIndex(int index, ScriptBaseData data)
    {
        _scriptDataList[index] = Settled(data);
        ResetList();
    }

    public void InsertScriptDataList(int insert_index, ScriptBaseData data)
    {
        _scriptDataList.Insert(insert_index, Settled(data));
        ResetList();
    }

    public void AddScriptDataList(ScriptBaseData data, bool refresh)
    {
        _scriptDataList.Add(Settled(data));
        if (refresh) ResetList();
    }

    static ScriptBaseData Settled(ScriptBaseData data)
    {
        data.Settle();
        return data;
    }

    public void DeleteScriptDataList(int index, ScriptBaseData data)
    {
        _scriptDataList.RemoveAt(index);
        ResetList();
    }

    public void ClearAllScriptDataList()
    {
        _scriptDataList.Clear();
        Torso = null;
        ResetList();
    }

    public void MoveIndexData(int index, int moveIndex)
    {
        if (moveIndex < 0 || moveIndex >= _scriptDataList.Count)
        {
            Log.Warn("存在しない場所に移動させようとしてます！！");
            return;
        }
        var data = _scriptDataList[index];
        _scriptDataList.RemoveAt(index);
        _scriptDataList.Insert(moveIndex, data);
        ResetList();
    }

    public void UpMoveData(int index)
    {
        if (index < 1) Log.Warn("一番上のパネルです！");
        else MoveIndexData(index, index - 1);
    }

    public void DownMoveData(int index)
    {
        if (index >= _scriptDataList.Count - 1) Log.Warn("一番下のパネルです！");
        else MoveIndexData(index, index + 1);
    }

    /// <summary>Whoever adds a command wants to see it.</summary>
    internal void ShowLast() => _scrollViewObject.NormalizedPosition = default;

    public void ResetList()
    {
        Version++;
        _EmptyText.Shown = _scriptDataList.Count == 0;
        _scriptPanelInfiniteScroll.Reset();
    }
}
