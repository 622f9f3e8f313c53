/*
 * Shows one page at a time: OnPage marks its tab, clears _Page and builds the named screen there.
 */
using Engine;

namespace MirelQuorin.Tools;

/// <summary>Shows every widget in every state.</summary>
sealed class Gallery : Component
{
    static readonly string[] pages =
        ["GalleryParts", "GalleryControls", "GalleryTexts", "GalleryLists", "GalleryPages", "GalleryLooks", "GalleryMotion"];

    SceneObject _Page;
    List<Button> _Tabs;

    protected internal override void OnCreate() => OnPage(0);

    public void OnPage(int page)
    {
        // Tab i stands for pages[i], so both must keep the same order.
        for (var i = 0; i < _Tabs.Count; i++) _Tabs[i].Selected = i == page;
        _Page.DestroyChildren();
        Screens.Build(pages[page], _Page);
    }
}
