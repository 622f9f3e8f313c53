/*
 * Gives the list its number of rows and labels the object for each index that the list reports,
 * hiding it when the index lies outside the rows.
 */
using Engine;

namespace MirelQuorin.Tests;

/// <summary>Fills the rows of the list that is measured.</summary>
sealed class BenchRows : Component, IInfiniteScrollSetup
{
    public int Rows { get; set; }

    public void OnPostSetupItems()
    {
        var list = Get<InfiniteScroll>()!;
        list.onUpdateItem += OnUpdateItem;
        list.SetRows(Rows);
    }

    public void OnUpdateItem(int itemCount, SceneObject obj)
    {
        obj.Shown = itemCount >= 0 && itemCount < Rows;
        // The number repeats after 100 rows: index 123 shows 23.
        obj.Find<Label>()!.Text = $"{itemCount % 100}番目の旅人";
    }
}
