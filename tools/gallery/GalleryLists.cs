/*
 * Fills a grid with theme icons and an endless list with numbered rows. LongList sets up the
 * scroll and fills row objects on request; a click climbs to GalleryLists, which shows the row
 * number.
 */
using Engine;

namespace MirelQuorin.Tools;

sealed class GalleryLists : Component
{
    Scroll _Long, _Icons;
    InfiniteScroll _List;
    Label _Chosen;
    SceneObject _Grid;
    Template _iconTemplate;

    protected internal override void OnCreate()
    {
        foreach (var name in Pictures.ThemeNames.Where(n => n.StartsWith("icon_") && !n.EndsWith("_flat") && !n.EndsWith("_menu")))
            _iconTemplate.Copy<Image>().Picture = Pictures.Get(name);
    }

    public void OnFirst() => _Long.NormalizedPosition = new(0, 1);
    public void OnLast() => _Long.NormalizedPosition = new(0, 0);
    public void OnRow(int row) => _Chosen.Text = $"{row:#,0}行目";
}

/// <summary>Fills the rows of the long list.</summary>
sealed class LongList : Component, IInfiniteScrollSetup
{
    const int Rows = 100_000;
    static readonly string[] names = ["月灯りの占い師", "星を編む踊り子", "港町の太鼓打ち", "森の花売り", "雪国の絵師", "物語を継ぐ騎士"];

    public void OnPostSetupItems()
    {
        var list = Get<InfiniteScroll>()!;
        // Subscribed before SetRows, so that updates raised by that call aren't missed.
        list.onUpdateItem += OnUpdateItem;
        list.SetRows(Rows);
    }

    public void OnUpdateItem(int itemCount, SceneObject obj)
    {
        // Indices outside 0 to 99,999 only hide the object; a negative one would break the lookup
        // in names.
        obj.Shown = itemCount is >= 0 and < Rows;
        if (!obj.Shown) return;
        var texts = obj.FindAll<Label>();
        texts[0].Text = $"{itemCount + 1:#,0}";
        texts[1].Text = names[itemCount % names.Length];
        // Assigned, not added, so an object filled again reports only its current row.
        obj.Find<Button>()!.Click = () => Object.FindInParents<GalleryLists>()!.OnRow(itemCount + 1);
    }
}
