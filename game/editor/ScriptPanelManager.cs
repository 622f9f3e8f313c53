namespace MirelQuorin.Stories.Editor;

/// <summary>The script that is being written: its commands in the order in which they are played, and the list that shows them.</summary>
public sealed class ScriptPanelManager : SingletonComponentFast<ScriptPanelManager>
{
    Scroll _scrollViewObject;
    InfiniteScrollScriptPanel _scriptPanelInfiniteScroll;
    SceneObject _EmptyText;

    /// <summary>Static, because the scene is rebuilt whenever the file of a screen changes.</summary>
    static readonly List<ScriptBaseData> _scriptDataList = [];

    /// <summary>The file of which the script is only a part, because the rest couldn't be read. The script must not replace it.</summary>
    internal static string? IncompleteFile { get; set; }

    /// <summary>What the script was when it was last loaded or saved, in the format of a file.</summary>
    internal static byte[] StoredScript { get; set; } = [];

    /// <summary>The commands, also when the scene is being closed.</summary>
    internal static IReadOnlyCollection<ScriptBaseData> Script => _scriptDataList;

    /// <summary>Increases whenever commands are added, removed, moved or replaced.</summary>
    internal int Version { get; private set; }

    protected override void OnStart()
    {
        (_scrollViewObject.Elasticity, _scrollViewObject.Deceleration, _scrollViewObject.Sensitivity) = (.2f, .135f, 2);
        ResetList();
    }

    public List<ScriptBaseData> GetScriptDataList() => _scriptDataList;

    public void SetScriptDataListIndex(int index, ScriptBaseData data)
    {
        _scriptDataList[index] = WithFixedFlags(data);
        ResetList();
    }

    public void InsertScriptDataList(int insert_index, ScriptBaseData data)
    {
        _scriptDataList.Insert(insert_index, WithFixedFlags(data));
        ResetList();
    }

    public void AddScriptDataList(ScriptBaseData data, bool refresh)
    {
        _scriptDataList.Add(WithFixedFlags(data));
        if (refresh) ResetList();
    }

    static ScriptBaseData WithFixedFlags(ScriptBaseData data)
    {
        data.ApplyFixedFlags();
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
        IncompleteFile = null;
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

    /// <summary>Scrolls to the last command, after a new one was added.</summary>
    internal void ShowLast() => _scrollViewObject.NormalizedPosition = default;

    public void ResetList()
    {
        Version++;
        _EmptyText.Shown = _scriptDataList.Count == 0;
        _scriptPanelInfiniteScroll.Reset();
    }
}
