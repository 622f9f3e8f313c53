using System.Globalization;

namespace MirelQuorin.Stories.Editor;

/// <summary>A panel for a command that is a list. The author enters the number of entries, and gets a row for each.</summary>
public abstract class RowsConfig<T, TRow> : BaseConfig<T> where T : ScriptBaseData, new() where TRow : Component
{
    /// <summary>More than any scene has. Without a limit a typing error could fill the memory.</summary>
    const int MostRows = 100;

    protected readonly List<TRow> _nowEjectList = [];

    protected abstract Input Count { get; }
    protected abstract Template Row { get; }
    protected abstract SceneObject List { get; }

    /// <summary>Replaces the rows by as many empty ones as the author has entered.</summary>
    public void ResetList()
    {
        foreach (var row in _nowEjectList) row.Object.Destroy();
        _nowEjectList.Clear();
        if (Count.Text == "") return;
        if (!ConfigForm.ReadInt(Count.Text, out var count) || count is < 0 or > MostRows) form.MarkInvalid(Count);
        else for (var i = 0; i < count; i++) _nowEjectList.Add(Row.Copy<TRow>(List));
    }

    protected void Entries<TEntry>(List<TEntry> entries, Action<TRow, TEntry> fields) where TEntry : new()
    {
        if (form.IsReading)
        {
            entries.Clear();
            foreach (var _ in _nowEjectList) entries.Add(new());
        }
        else
        {
            Count.Text = entries.Count.ToString(CultureInfo.InvariantCulture);
            ResetList();
        }
        for (var i = 0; i < _nowEjectList.Count; i++) fields(_nowEjectList[i], entries[i]);
    }

    protected override bool Accepts()
    {
        if (_nowEjectList.Count > 0) return base.Accepts();
        form.MarkInvalid(Count);
        Log.Warn("入力不備");
        return false;
    }
}
